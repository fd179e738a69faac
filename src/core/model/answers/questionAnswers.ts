/*
 * Finds a learner's answer in a lesson record, judges it, derives points from it and builds the
 * results an answer is made of. Judging runs through isAnswerValid, which settles missing input,
 * unscored questions, forced verdicts and empty answers before handing over to the check that
 * CHECKS lists for the question's type. Building and judging share NO_ANSWER_VALUE: a choice or
 * number without a usable value is stored as -1, which judging later recognizes as empty. The
 * remaining functions select choices and pictures, with an optional seed to shuffle the choices.
 */
import { sortListRandomSeed } from '@/helpers/collectionHelpers';
import { getStringHash } from '@/helpers/getStringHash';
import { memo } from '@/helpers/memo';
import { END_QUIZZ_POINTS, ENTRY_QUIZZ_POINTS, NEUTRAL_QUESTION_TYPES } from '../quiz/vocabularies';
import type { Id, Images } from '../records/common';
import type { Answer, AnswerResult, LessonActive, ResultPosition } from '../records/progress';
import type { Choice, QuizzQuestion } from '../records/questions';
import { getOrderedGaps, isAnswerValidGapFill } from './gapFillAnswers';
import { isAnswerValidImageMap } from './imageMapAnswers';
import { isAnswerValidLabelMatching } from './labelMatchingAnswers';
import { isAnswerValidSwipeCards } from './swipeCardAnswers';
import { isAnswerValidFreeNumber, isAnswerValidFreeText, toNumber } from './textAnswers';

type MaybeQuestion = QuizzQuestion | undefined;
type MaybeRecord = LessonActive | null | undefined;

const NO_CHOICES: readonly Choice[] = [];

/** What a skipped question, or one whose time ran out, is answered with. */
export const NO_ANSWER_VALUE = -1;

/**
 * Lets a stored '1' match a choice value of 1. Text that doesn't start with a number becomes NaN.
 */
const toInteger = (value: unknown): number => Number.parseInt(String(value), 10);

// Finding an answer

export const getAnswer = (lessonActive: MaybeRecord, questionId: Id | undefined): Answer | undefined => {
  const isOfQuestion = ({ _questionId }: Answer) => _questionId === questionId;
  // An answer from the entry quiz wins over one to the same question in the main list.
  return lessonActive?.entryQuizzAnswers?.find(isOfQuestion) ?? lessonActive?.answers?.find(isOfQuestion);
};

export const getQuestionAnswer = (question: MaybeQuestion, lessonActive: MaybeRecord): Answer | undefined =>
  question && getAnswer(lessonActive, question._id);

export const getAnswerResults = (lessonActive: MaybeRecord, questionId: Id | undefined) =>
  getAnswer(lessonActive, questionId)?.results;

/** A question that was only shown has an answer without results. */
export const isQuestionAnswered = (answer: Answer | undefined): boolean => Boolean(answer?.results?.length);

export const hasQuestionBeenAnswered = (lessonActive: MaybeRecord, questionId: Id | undefined): boolean =>
  isQuestionAnswered(getAnswer(lessonActive, questionId));

/** Skipped, or out of time. */
export const isQuestionAnsweredEmpty = (answer: Answer | undefined): boolean => {
  // Only a lone -1 of type choice or number counts as empty; a -1 among several results, or in a
  // text result, does not.
  const [result, ...others] = answer?.results ?? [];
  return (
    others.length === 0 &&
    result?.value === NO_ANSWER_VALUE &&
    (result.type === 'choice-ref' || result.type === 'number')
  );
};

export const isAnswerForcedValid = (answer: Answer | undefined): boolean =>
  answer?.validation?.isForcedValid === true;

// Is it right?

export const validChoices = (question: MaybeQuestion): readonly Choice[] =>
  (question?.choices ?? NO_CHOICES).filter(({ good }) => good);

/** Exactly the good choices, and no other. A question without one can't be answered right. */
export const isAnswerValidStandard = (question: MaybeQuestion, answer: Answer | undefined): boolean => {
  const results = answer?.results ?? [];
  if (!question || !results.length) return false;
  const good = validChoices(question).map(({ value }) => toInteger(value));
  const hits = results.filter(({ value }) => good.includes(toInteger(value)));
  // Both lengths are needed. With good choices 1 and 3, the answer 1, 2, 3 has two hits but three
  // results and fails, while 3, 1 passes because order plays no part.
  return hits.length === good.length && results.length === good.length;
};

export {
  isAnswerValidStandard as isAnswerValidMultiple,
  isAnswerValidStandard as isAnswerValidSimple,
  isAnswerValidStandard as isAnswerValidTrueFalse,
};

/** The order in which the author wrote the choices is the right one. */
export const isAnswerValidOrder = (question: MaybeQuestion, answer: Answer | undefined): boolean => {
  const results = answer?.results ?? [];
  const choices = question?.choices ?? NO_CHOICES;
  return (
    choices.length > 0 &&
    results.length > 0 &&
    results.every(({ value }, position) => value === choices[position]?.value)
  );
};

/**
 * The length test is needed because every() is true for an empty list, which would make a choice
 * with no infos count as diagnostic. One choice whose infos all carry a theme is enough.
 */
export const anyChoiceHaveDiagnosticInfos = (question: MaybeQuestion): boolean =>
  (question?.choices ?? NO_CHOICES).some(
    ({ diagnosticInfos }) =>
      Boolean(diagnosticInfos?.length) && diagnosticInfos?.every(({ _themeId }) => _themeId),
  );

/** Not scored: always right, worth nothing. */
export const isQuestionNeutral = memo(
  (question: MaybeQuestion): boolean =>
    question?.survey === true ||
    (question !== undefined && NEUTRAL_QUESTION_TYPES.has(question.type)) ||
    anyChoiceHaveDiagnosticInfos(question),
);

/**
 * A type without an entry here is judged wrong by isAnswerValid, unless the question is neutral or
 * the answer forced valid.
 */
const CHECKS: Readonly<Record<string, (question: QuizzQuestion, answer: Answer) => boolean>> = {
  simple: isAnswerValidStandard,
  multiple: isAnswerValidStandard,
  truefalse: isAnswerValidStandard,
  order: isAnswerValidOrder,
  swipecards: isAnswerValidSwipeCards,
  'gap-fill': isAnswerValidGapFill,
  'image-map': isAnswerValidImageMap,
  'label-matching': isAnswerValidLabelMatching,
  'free-number': isAnswerValidFreeNumber,
  'free-text': isAnswerValidFreeText,
};

/** A question about a frost may well expect -1. */
const isMinusOneExpected = (question: QuizzQuestion): boolean =>
  question.freeNumber?.value === NO_ANSWER_VALUE ||
  validChoices(question).some(({ value }) => value === NO_ANSWER_VALUE);

export const isAnswerValid = memo((question: MaybeQuestion, answer: Answer | undefined): boolean => {
  if (!question || !answer) return false;
  // This must precede the empty-answer rule, so that a skipped survey question still counts as
  // valid.
  if (isQuestionNeutral(question) || isAnswerForcedValid(answer)) return true;
  // Without this, a timeout could fall into a number's range: with 2 expected and a range of 5, -1
  // is only 3 away.
  if (isQuestionAnsweredEmpty(answer) && !isMinusOneExpected(question)) return false;
  return CHECKS[question.type]?.(question, answer) ?? false;
});

export const isQuestionAnswerValid = (question: MaybeQuestion, lessonActive: MaybeRecord): boolean =>
  isAnswerValid(question, getQuestionAnswer(question, lessonActive));

/**
 * An answered neutral question earns 1 here, since it counts as valid, although getPoints gives it
 * 0.
 */
export const getNbRevisionPoints = (question: MaybeQuestion, answer: Answer | undefined): 0 | 1 =>
  isAnswerValid(question, answer) ? 1 : 0;

export const getPoints = (question: MaybeQuestion, isEntryQuizz = false): number => {
  if (isQuestionNeutral(question)) return 0;
  const points = question?.points;
  // Points of 0 are kept; only a missing, non-numeric or infinite value falls back to the quiz
  // default.
  if (typeof points === 'number' && Number.isFinite(points)) return points;
  return isEntryQuizz ? ENTRY_QUIZZ_POINTS : END_QUIZZ_POINTS;
};

// Choices and pictures

export const getCorrectChoicesMultipleFromResults = (
  choices: readonly Choice[] | undefined,
  results: readonly AnswerResult[] | undefined,
  isByResults = false,
): readonly Choice[] => {
  if (!choices?.length || !results?.length) return NO_CHOICES;
  // By default this returns the good choices, and the results only show that there was an answer;
  // with isByResults it returns the choices the learner picked.
  return choices.filter(({ good, value }) =>
    isByResults ? results.some((result) => result.value === value) : good,
  );
};

/**
 * Only the first result counts. Without choices the outcome is an empty object, but an answer that
 * matches no choice gives undefined.
 */
export const getAnsweredChoiceSurvey = (
  choices: readonly Choice[] | undefined,
  answer: Answer | undefined,
): Partial<Choice> | undefined =>
  choices?.length ? choices.find(({ value }) => value === answer?.results?.[0]?.value) : {};

export const isChoiceSelectedAnswer = memo(
  (choice: Choice | undefined, answer: Answer | undefined): boolean =>
    Boolean(choice && answer?.results?.some(({ value }) => value === choice.value)),
);

const findImageUrl = (icons: Images | undefined, type = 'mobile'): string | undefined =>
  icons?.find((image) => image?.type === type)?.url;

export const selectQuestionImage = memo((question: MaybeQuestion, type?: string): string | undefined =>
  findImageUrl(question?.icons, type),
);

export const selectAnswerImage = memo(
  (record: { readonly icons?: Images } | undefined, type?: string): string | undefined =>
    findImageUrl(record?.icons, type),
);

/** One attempt always shows the same order, the next attempt another one. */
export const getQuestionHashFromLessonActive = ({
  question,
  lessonActive,
}: {
  readonly question: MaybeQuestion;
  /**
   * Without a record the text hashed is just '-' and the question's id, so the number then depends
   * on the question alone.
   */
  readonly lessonActive: MaybeRecord;
}): number => getStringHash(`${lessonActive?.clientId ?? ''}-${question?._id ?? ''}`);

export const getQuestionChoices = (question: MaybeQuestion, seed?: number): readonly Choice[] => {
  const choices = question?.choices ?? NO_CHOICES;
  // A seed of 0 or undefined, like the 'ordered' setting, leaves the choices as authored.
  return seed && question?.choicesOrderType !== 'ordered' ? sortListRandomSeed(choices, seed) : choices;
};

/** An answered order question shows the learner's own order. */
export const getQuestionOrderChoices = memo(
  (
    question: MaybeQuestion,
    results: readonly AnswerResult[] | undefined,
    seed: number | undefined,
  ): readonly Choice[] => {
    const choices = question?.choices ?? NO_CHOICES;
    if (!results?.length) return getQuestionChoices(question, seed);
    // Results that match no choice are dropped: choices 2, 0, 1 with results 1, 9, 2 give the
    // choices 1 and 2.
    return results.flatMap(({ value }) => choices.find((choice) => choice.value === value) ?? []);
  },
);

// Building results

interface ResultSource {
  readonly question: MaybeQuestion;
  readonly value?: unknown;
  /** Kind of an image map's zone. */
  readonly choiceType?: string;
  /** Place of a gap in its text. */
  readonly choiceIndex?: number;
  readonly position?: ResultPosition;
}

const getGapResultType = (question: MaybeQuestion, index: number | undefined): AnswerResult['type'] => {
  // The index counts gaps in getOrderedGaps' order. With no index or no such gap, the type falls
  // back to 'choice-ref'.
  const gap = index === undefined ? undefined : getOrderedGaps(question)[index];
  if (gap?.type === 'free-text') return 'text';
  return gap?.type === 'free-number' ? 'number' : 'choice-ref';
};

const getResultType = ({ question, choiceType, choiceIndex }: ResultSource): AnswerResult['type'] => {
  switch (question?.type) {
    case 'free-number':
      return 'number';
    case 'free-text':
    case 'label-matching':
      return 'text';
    case 'gap-fill':
      return getGapResultType(question, choiceIndex);
    case 'image-map':
      return choiceType === 'free-text' ? 'text' : 'choice-ref';
    default:
      return 'choice-ref';
  }
};

export const buildAnswerResult = (source: ResultSource): AnswerResult => {
  const type = getResultType(source);
  const { value, position } = source;
  // Numeric text is converted, so '3' becomes 3 and 0 stays 0, while a blank or unreadable value
  // becomes -1. A missing text becomes an empty string instead.
  return {
    type,
    value: type === 'text' ? ((value || '') as string | number) : (toNumber(value) ?? NO_ANSWER_VALUE),
    ...(position && { position }),
  };
};

/**
 * For gap-fill, selectedChoices must be in the order of getOrderedGaps, because each item's index
 * decides its result type. No selection gives an empty list, which counts as unanswered.
 */
export const buildAnswersResultsArray = ({
  selectedChoices,
  question,
}: {
  readonly selectedChoices:
    | readonly { readonly value?: unknown; readonly type?: string; readonly position?: ResultPosition }[]
    | undefined;
  readonly question: MaybeQuestion;
}): readonly AnswerResult[] =>
  (selectedChoices ?? []).map(({ value, type, position }, choiceIndex) =>
    buildAnswerResult({ question, value, choiceType: type, choiceIndex, position }),
  );
