/*
 * Supplies the starting content of questions and of their answer formats. Most factories return
 * constant shapes; the two that compute something are the survey flag, taken from the type of the
 * quiz, and the value of an image map choice, taken from the choices already there.
 */
import { QUIZZ_TYPES } from '@/core/model/quiz/vocabularies';
import type { Id } from '@/core/model/records/common';
import type { QuestionType } from '@/core/model/records/questions';
import { createObjectId } from '@/platform/identifiers/identifiers';
import type {
  AuthoredChoice,
  AuthoredFreeNumber,
  AuthoredFreeText,
  AuthoredQuestion,
  AuthoredQuizz,
  AuthoredSwipeCards,
} from '../records';

/**
 * The element type admits undefined so that a quiz without a type can be looked up directly; it is
 * not in the set and gives false.
 */
const SURVEY_QUIZZ_TYPES: ReadonlySet<string | undefined> = new Set([
  QUIZZ_TYPES.SURVEY,
  QUIZZ_TYPES.DIAGNOSTIC,
]);

const NB_DEFAULT_CHOICES = 4;

interface ValuedChoice {
  readonly value: number;
}

export const createDefaultChoices = (): readonly ValuedChoice[] =>
  Array.from({ length: NB_DEFAULT_CHOICES }, (_, value) => ({ value }));

/**
 * Values start at 1 here, whereas the plain default choices start at 0: two names get the values 1
 * and 2.
 */
export const createDefaultChoicesSatisfaction = (
  names: readonly string[] = [],
): readonly (ValuedChoice & { readonly name: string })[] =>
  names.map((name, position) => ({ name, value: position + 1 }));

export const createTrueFalseChoice = (): readonly (ValuedChoice & { readonly label: string })[] => [
  { value: 0, label: 'True' },
  { value: 1, label: 'False' },
];

export const createSwipeCardsChoice = (): AuthoredSwipeCards => ({
  choices: [
    { value: 0, label: '' },
    { value: 1, label: '' },
  ],
  cards: [{ name: '', choice: 0 }],
});

export const createFreeNumberChoice = (): AuthoredFreeNumber => ({ label: '', value: 0, validationRange: 0 });

export const createFreeTextChoice = (): AuthoredFreeText => ({ acceptedAnswers: [] });

/** A zone drawn on the picture of an image map. */
type VirtualPoint = Pick<AuthoredChoice, '_id' | 'label' | 'position'>;

/**
 * The new value is one above the highest in use, so it cannot repeat an existing one: 0, 3 and 2
 * give 4. The leading 0 keeps Math.max from returning -Infinity when there are no choices, which
 * makes the first value 1. A choice without a value counts as 0.
 */
export const createChoiceFromVirtualPoint = ({
  question,
  virtualPoint: { _id, label, position },
}: {
  readonly question: Pick<AuthoredQuestion, 'choices'>;
  readonly virtualPoint: VirtualPoint;
}): AuthoredChoice => ({
  value: Math.max(0, ...(question.choices ?? []).map(({ value = 0 }) => value)) + 1,
  _id,
  label,
  position,
  good: true,
});

export const createDefaultQuestion = (
  quizz?: Pick<AuthoredQuizz, 'type'>,
): { readonly _id: Id; readonly survey: boolean } => ({
  _id: createObjectId(),
  survey: SURVEY_QUIZZ_TYPES.has(quizz?.type),
});

/** The service gives it its identifier. */
export const createDefaultQuestionWithoutId = (): {
  readonly type: QuestionType;
  readonly choices: readonly ValuedChoice[];
} => ({ type: 'simple', choices: createDefaultChoices() });

export const createEmptyQuestion = (): { readonly choices: readonly AuthoredChoice[] } => ({ choices: [] });
