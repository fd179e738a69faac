/*
 * Switches a question to another type and gives it the answers that type starts with.
 * `selectQuestionType` clears the pictures, then looks up the function for the type in
 * `startingPoints` and lays its result over the cleared question. Types with a choice of answers
 * keep the old ones as far as possible through `withNumberedChoices`; the others start afresh.
 */
import type { QuizzName } from '@/core/model/quiz/vocabularies';
import type { QuestionType } from '@/core/model/records/questions';
import { createDefaultGapFill } from '../factories/gaps';
import {
  createDefaultChoices,
  createDefaultChoicesSatisfaction,
  createFreeNumberChoice,
  createFreeTextChoice,
  createSwipeCardsChoice,
  createTrueFalseChoice,
} from '../factories/questions';
import type { AuthoredChoice, AuthoredLesson, AuthoredQuestion } from '../records';
import { changeQuestion } from './changes';
import { resetChoices } from './cleanup';
import { editOperation } from './lessonChanges';

// Another type of question begins with the answers usual for it.

type Choices = readonly AuthoredChoice[];

const FOUR_EMPTY_LABELS: readonly string[] = ['', '', '', ''];

/**
 * Answers are told apart by `value`, so this is asked before a number is given out.
 */
const isNumbered = (choices: Choices, value: number): boolean =>
  choices.some((choice) => choice.value === value);

/** Two answers of one number could not be told apart: the later one takes the first that is free. */
const withOwnNumber = (choices: Choices, choice: AuthoredChoice): Choices => {
  // A number still free is kept. An answer without one goes on to the search below.
  if (choice.value !== undefined && !isNumbered(choices, choice.value)) return [...choices, choice];
  let value = 0;
  // Ends because the list is finite: at most one step per answer is needed before a number is
  // free.
  while (isNumbered(choices, value)) value += 1;
  return [...choices, { ...choice, value }];
};

/** The answers stay, none of them right; there are at least four, and the first four are numbered anew. */
const withNumberedChoices = ({ choices }: AuthoredQuestion): AuthoredQuestion => {
  const kept: Choices = resetChoices(choices);
  // The fields of the default win, which sets the numbers 0 to 3; what else a kept answer holds
  // survives. With fewer than four answers the defaults fill the gaps.
  const numbered: Choices = createDefaultChoices().map((choice, position) => ({
    ...kept[position],
    ...choice,
  }));
  // The numbers 4, 5, 0, 1, 2, 3, 9 show the steps: the first four become 0 to 3. Of the rest, 2
  // is taken and becomes 4, 3 is taken and becomes 5, and 9 is free and stays.
  return { choices: kept.slice(numbered.length).reduce(withOwnNumber, numbered) };
};

/**
 * Takes the question just to fit the signature of the table: the answers of a scale come from the
 * labels and not from earlier ones.
 */
const withScale = (_question: AuthoredQuestion, labels: readonly string[]): AuthoredQuestion => ({
  choicesOrderType: 'ordered',
  choices: createDefaultChoicesSatisfaction(labels),
});

/**
 * The record type demands an entry for each question type, so a new type without one fails to
 * compile.
 */
const startingPoints: Readonly<
  Record<QuestionType, (question: AuthoredQuestion, labels: readonly string[]) => AuthoredQuestion>
> = {
  simple: withNumberedChoices,
  multiple: withNumberedChoices,
  order: withNumberedChoices,
  truefalse: () => ({ choices: createTrueFalseChoice() }),
  swipecards: () => ({ choices: [], swipeCards: createSwipeCardsChoice() }),
  satisfaction: withScale,
  evaluation: withScale,
  'image-map': () => ({ choices: [] }),
  'gap-fill': () => ({ choices: [], gapFill: createDefaultGapFill(), title: '' }),
  'free-number': () => ({ choices: [], freeNumber: createFreeNumberChoice() }),
  'free-text': () => ({ choices: [], freeText: createFreeTextChoice() }),
  'label-matching': () => ({
    labels: [],
    zones: [],
    icons: [],
    quizzConfig: { isLabelRandomized: true, shouldShowZonesName: true },
  }),
};

export const selectQuestionType = editOperation(
  (
    lesson: AuthoredLesson,
    notionIndex: number,
    questionIndex: number,
    quizzName: QuizzName,
    type: QuestionType,
    labels: readonly string[] = FOUR_EMPTY_LABELS,
  ) =>
    changeQuestion(lesson, { notionIndex, quizzName, questionIndex }, (question, quizz) => {
      // In a diagnostic the answers go before the new type begins, so there is nothing to keep and
      // a question with six answers starts again with four.
      const cleared: AuthoredQuestion = {
        ...question,
        icons: [],
        ...(quizz.type === 'diagnostic' && { choices: [] }),
      };
      const begin = startingPoints[type];
      // The order of the spreads matters: the fields of the starting point come last, so
      // 'gap-fill' can empty the title. A type that is not in the table when running leaves the
      // question cleared and of its former type.
      return begin ? { ...cleared, type, ...begin(cleared, labels) } : cleared;
    }),
);
