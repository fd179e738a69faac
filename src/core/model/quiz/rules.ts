/*
 * Works out, from a quiz and the learner's record of a lesson, what is asked, how far the learner
 * got, and what was right. Most answers start from selectedQuestions, which applies the random
 * draw, while tests go by the start and end times kept in the record. An iterative quiz past its
 * attempts is a case of its own: it asks nothing and counts as done. Nothing here changes the quiz
 * or the record, and either may be absent.
 */
import { memo } from '@/helpers/memo';
import {
  getPoints as getQuestionPoints,
  hasQuestionBeenAnswered,
  isQuestionAnswerValid,
} from '../answers/questionAnswers';
import { sumBy } from '../collections';
import type { Id, Ms } from '../records/common';
import type { LessonActive } from '../records/progress';
import type { Quizz, QuizzQuestion } from '../records/questions';
import { NEUTRAL_QUESTION_TYPES } from './vocabularies';

/**
 * Hides TypeScript's built-in `Record<K, V>` in this module.
 */
type Record = LessonActive | null | undefined;
type MaybeQuizz = Quizz | undefined;

/**
 * One shared array, so a missing quiz gives the same reference at each call.
 */
const NO_QUESTIONS: readonly QuizzQuestion[] = [];

/** A fair draw of some of the questions, in the order drawn. */
export const getRandomQuestions = (quizz: MaybeQuizz, count: number): readonly QuizzQuestion[] => {
  // An inside-out Fisher-Yates shuffle into a new array, which leaves the quiz's own list as it
  // was.
  const drawn: QuizzQuestion[] = [];
  for (const question of quizz?.questions ?? []) {
    // Goes from 0 up to and including the current length. With a, b drawn and c coming, 0, 1 and 2
    // are equally likely; 0 moves a to the end and gives c, b, a.
    const position = Math.floor(Math.random() * (drawn.length + 1));
    const displaced = drawn[position];
    // At the position just past the end nothing is displaced, and the assignment below lengthens
    // the list by itself.
    if (displaced) drawn.push(displaced);
    drawn[position] = question;
  }
  // A negative count would make slice cut from the end, hence the floor of 0; a count above the
  // length gives the whole list.
  return drawn.slice(0, Math.max(0, count));
};

/** The questions that this learner plays: those drawn for the attempt, in the author's order, or all of them. */
export const selectedQuestions = memo((quizz: MaybeQuizz, lessonActive: Record): readonly QuizzQuestion[] => {
  const questions = quizz?.questions ?? NO_QUESTIONS;
  const drawn = lessonActive?.drawQuestions;
  // An absent or empty draw means that the whole quiz is played, not that nothing is.
  if (!quizz?.random || !quizz.questionNumber || !drawn?.length) return questions;
  const drawnIds = new Set(drawn);
  // Filtering the author's list, rather than mapping the draw, keeps the author's order and drops
  // ids that belong to other quizzes.
  return questions.filter(({ _id }) => drawnIds.has(_id));
});

/**
 * `||` rather than `??`: a stored 0 also gives one life.
 */
export const nbLife = (quizz: MaybeQuizz): number => quizz?.lifeNumber || 1;
export const hasManyLife = (quizz: MaybeQuizz): boolean => nbLife(quizz) > 1;
export const isQuizNeutral = (quizz: MaybeQuizz): boolean => quizz?.isNeutral === true;

/** An iterative quiz may be for the first attempts only. */
export const isIterationLimitReached = (quizz: MaybeQuizz, lessonActive: Record): boolean =>
  quizz?.type === 'iterative' &&
  Boolean(quizz.iterativeMaxRetry) &&
  (lessonActive?.attemptNumber ?? 1) > (quizz.iterativeMaxRetry ?? 0);

/**
 * selectedQuestions knows nothing of the attempt limit, so the limit is tested here first.
 */
export const nbQuestions = (quizz: MaybeQuizz, lessonActive: Record): number =>
  isIterationLimitReached(quizz, lessonActive) ? 0 : selectedQuestions(quizz, lessonActive).length;

const findEvaluation = (lessonActive: Record, quizzId: Id | undefined) =>
  lessonActive?.evaluations?.find(({ _quizzId }) => _quizzId === quizzId);

/**
 * Gives 0 when the test was not started; callers compare with 0 instead of checking for undefined.
 */
export const getQuizzStartTimeStamp = (at: { lessonActive: Record; quizzId: Id | undefined }): Ms =>
  findEvaluation(at.lessonActive, at.quizzId)?.startTimeStamp ?? 0;

export const getQuizzEndTimeStamp = (at: { lessonActive: Record; quizzId: Id | undefined }): Ms =>
  findEvaluation(at.lessonActive, at.quizzId)?.endTimeStamp ?? 0;

export const isEvaluationQuizzCompleted = (at: { lessonActive: Record; quizzId: Id | undefined }): boolean =>
  getQuizzEndTimeStamp(at) !== 0;

export const isEvaluationCompleted = ({
  quizz,
  lessonActive,
}: {
  readonly quizz: MaybeQuizz;
  readonly lessonActive: Record;
}): boolean => isEvaluationQuizzCompleted({ lessonActive, quizzId: quizz?._id });

/**
 * The quiz holds seconds and the clock milliseconds: 60 becomes 60000. Zero or absent means no
 * time limit.
 */
export const getEvaluationQuizzMaxDelay = (quizz: MaybeQuizz): Ms | undefined =>
  quizz?.maxDelay ? quizz.maxDelay * 1000 : undefined;

export const isEvaluationQuizzElapsed = ({
  lessonActive,
  quizz,
}: {
  readonly lessonActive: Record;
  readonly quizz: MaybeQuizz;
}): boolean => {
  const allowed = getEvaluationQuizzMaxDelay(quizz);
  if (!allowed) return false;
  const start = getQuizzStartTimeStamp({ lessonActive, quizzId: quizz?._id });
  // Without the check on `start`, a test not yet begun would seem to have run since 1970 and be
  // over at once. Exactly the allowed time already counts as elapsed.
  return start > 0 && Date.now() - start >= allowed;
};

const isAnsweredIn = (lessonActive: Record) => (question: QuizzQuestion) =>
  hasQuestionBeenAnswered(lessonActive, question._id);

export const isQuizzStarted = (quizz: MaybeQuizz, lessonActive: Record): boolean => {
  if (!lessonActive) return false;
  // Opening a test starts it, even with no answer given; other quizzes start with the first
  // answer.
  return quizz?.type === 'evaluation'
    ? getQuizzStartTimeStamp({ lessonActive, quizzId: quizz._id }) > 0
    : selectedQuestions(quizz, lessonActive).some(isAnsweredIn(lessonActive));
};

export const isQuizzCompleted = (quizz: MaybeQuizz, lessonActive: Record): boolean => {
  if (!lessonActive) return false;
  // Must come before the questions are looked at: they are still listed after the last allowed
  // attempt, and unanswered ones would keep the quiz open for good.
  if (isIterationLimitReached(quizz, lessonActive)) return true;
  // `every` is true of an empty list, so once there is a record a quiz without questions is
  // complete and can't block the learner.
  const questions = selectedQuestions(quizz, lessonActive);
  // A test that asks nothing can't be handed in.
  return quizz?.type === 'evaluation' && questions.length
    ? isEvaluationCompleted({ quizz, lessonActive })
    : questions.every(isAnsweredIn(lessonActive));
};

export const memoIsQuizzCompleted = memo(isQuizzCompleted);

/** Where to resume, among the questions played; -1 when nothing is left. */
export const getFirstUnansweredQuizzQuestion = (quizz: MaybeQuizz, lessonActive: Record): number =>
  isIterationLimitReached(quizz, lessonActive) || isEvaluationCompleted({ quizz, lessonActive })
    ? -1
    : selectedQuestions(quizz, lessonActive).findIndex(
        ({ _id }) => !hasQuestionBeenAnswered(lessonActive, _id),
      );

/**
 * Counts among the questions played, so with two drawn out of four the result is at most 2.
 */
export const getNbQuestionAnsweredInQuizz = ({
  quizz,
  lessonActive,
}: {
  readonly quizz: MaybeQuizz;
  readonly lessonActive: Record;
}): number =>
  lessonActive ? selectedQuestions(quizz, lessonActive).filter(isAnsweredIn(lessonActive)).length : 0;

/**
 * A neutral quiz passes whatever was answered, and neutral questions never make another quiz fail.
 */
export const isQuizzValid = (quizz: MaybeQuizz, lessonActive: Record): boolean =>
  isQuizNeutral(quizz) ||
  selectedQuestions(quizz, lessonActive).every(
    (question) => NEUTRAL_QUESTION_TYPES.has(question.type) || isQuestionAnswerValid(question, lessonActive),
  );

export const getNbQuestionSucceededInQuizz = (quizz: MaybeQuizz, lessonActive: Record): number =>
  (quizz?.questions ?? []).filter((question) => isQuestionAnswerValid(question, lessonActive)).length;

/**
 * A question without an answer is not a failure yet: it must be both answered and wrong.
 */
export const getNbQuestionFailedInQuizz = (quizz: MaybeQuizz, lessonActive: Record): number =>
  isQuizNeutral(quizz)
    ? 0
    : (quizz?.questions ?? []).filter(
        (question) =>
          hasQuestionBeenAnswered(lessonActive, question._id) &&
          !isQuestionAnswerValid(question, lessonActive),
      ).length;

export const baseQuizzPoints = (quizz: MaybeQuizz): number => quizz?.points || 0;

/** The most that the quiz can give. */
export const getPoints = (quizz: MaybeQuizz, isEntryQuizz = false): number => {
  if (!quizz) return 0;
  const { questions = [], questionNumber = 0 } = quizz;
  const counted = questionNumber > 0 ? questions.slice(0, questionNumber) : questions;
  return baseQuizzPoints(quizz) + sumBy(counted, (question) => getQuestionPoints(question, isEntryQuizz));
};

/**
 * Without the check on `question`, an empty quiz would compare undefined with undefined and answer
 * true.
 */
export const isLastQuestionDiagnostic = (quizz: MaybeQuizz, question: QuizzQuestion | undefined): boolean =>
  quizz?.type === 'diagnostic' && Boolean(question) && quizz.questions.at(-1)?._id === question?._id;

export const quizzHasADiagnosticTheme = (quizz: MaybeQuizz): boolean =>
  Boolean(quizz?.diagnostic?.themes?.some(({ name }) => name));
