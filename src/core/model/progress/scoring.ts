/*
 * Turns a learner's record of a lesson into points, a verdict of success and the number of lives
 * left. Points build up from question to quizz to chapter to lesson and end in pointsWon, on which
 * the completion rate and getPointsAtEnd rest. Success is decided in isLessonSucceeded, which
 * looks at the score or at the chapters according to the lesson's validation type. Lives are
 * counted from the answers that the record has set aside. The functions work from their arguments
 * alone, and nearly all of them accept a missing lesson or record.
 */
import { memo } from '@/helpers/memo';
import {
  getPoints,
  isQuestionAnswered,
  isQuestionAnswerValid,
  isQuestionNeutral,
} from '../answers/questionAnswers';
import { chapterSuccessPoints, isChapterSuccess } from '../chapter/progress';
import { chapterHasEndQuizz, chapterHasEntryQuizz } from '../chapter/rules';
import { sumBy } from '../collections';
import * as lessonGetters from '../lesson/getters';
import type { DecoratedLesson } from '../lesson/types';
import * as quizzRules from '../quiz/rules';
import { QUIZZ_NAMES, type QuizzName } from '../quiz/vocabularies';
import type { Ms } from '../records/common';
import type { Chapter } from '../records/lessons';
import type { Answer, LessonActive } from '../records/progress';
import type { Quizz, QuizzQuestion } from '../records/questions';
import { isFinished } from './achievement';
import { getScaledScoreInPercent, isScorm } from './scorm';

type MaybeRecord = LessonActive | null | undefined;
type MaybeLesson = DecoratedLesson | null | undefined;

/** The record given, else the lesson's own. */
export const isAchieved = (lesson: MaybeLesson, lessonActive?: MaybeRecord): boolean =>
  isFinished(lessonActive ?? lesson?.lessonActive);

/**
 * The flag in the record's stats is taken over, not worked out here, and it counts only once the
 * attempt is finished.
 */
export const isPerfectScore = (lessonActive: MaybeRecord): boolean =>
  isFinished(lessonActive) && lessonActive?.stats?.isPerfectScore === true;

// Bonus for fast answers

export const SUPERFAST_BONUS = 2;
export const FAST_BONUS = 1;
/** Colour stops of the bar that shows the time left. */
export const SUPERFAST_DELAY_MS = 10_000;
/**
 * These delays are fixed, while getBonusPoints scales its limits with the question's own time. The
 * two agree only for a reference of 45 000 ms.
 */
export const FAST_DELAY_MS = 15_000;
export const READ_DELAY_MS = 30_000;

/**
 * Used for a question without a maxDelay, or with one of 0. It puts the limits of the bonus at 45
 * 000 / 4.5 = 10 000 ms and 45 000 / 3 = 15 000 ms.
 */
const DEFAULT_REFERENCE_MS = 45_000;

/**
 * Both limits are exclusive. With a reference of 45 000 ms, 9 999 ms gives 2 points, 10 000 ms
 * gives 1, and 15 000 ms gives 0.
 */
export const getBonusPoints = (elapsed: Ms, reference: Ms): number => {
  if (elapsed < reference / 4.5) return SUPERFAST_BONUS;
  return elapsed < reference / 3 ? FAST_BONUS : 0;
};

/** In a lesson session every answer may earn it, elsewhere only where the question says so. */
export const getBonusForQuestion = (
  question: QuizzQuestion,
  lessonActive: MaybeRecord,
  isEntryQuizz = false,
): number => {
  const isInSession = Boolean(lessonActive?._lessonSessionId);
  const mayEarnIt = isInSession || (question.maxDelay && question.areBonusPointsEnabled);
  // The two quizzes keep their answers in separate lists, so a wrong isEntryQuizz finds no answer
  // here and the bonus silently becomes 0.
  const answers = isEntryQuizz ? lessonActive?.entryQuizzAnswers : lessonActive?.answers;
  const answer = answers?.find(({ _questionId }) => _questionId === question._id);
  // Without both time stamps there is no elapsed time to measure, so a question that is still open
  // earns nothing. Whether the answer is right is not checked here: getPointsForQuestion does that
  // before it asks for the bonus.
  if (!mayEarnIt || !answer?.endTimeStamp || !answer.startTimeStamp || isQuestionNeutral(question)) return 0;
  return getBonusPoints(
    answer.endTimeStamp - answer.startTimeStamp,
    question.maxDelay || DEFAULT_REFERENCE_MS,
  );
};

// Points won

export const getBasePointsForQuestion = (
  question: QuizzQuestion,
  lessonActive: MaybeRecord,
  isEntryQuizz = false,
): number => (isQuestionAnswerValid(question, lessonActive) ? getPoints(question, isEntryQuizz) : 0);

export const getPointsForQuestion = memo(
  (question: QuizzQuestion, lessonActive: MaybeRecord, isEntryQuizz?: boolean): number => {
    const base = getBasePointsForQuestion(question, lessonActive, isEntryQuizz);
    // A base of 0 is returned as it is, so a wrong answer gets no bonus however fast it came. A
    // right one worth 10 points, given in 9 s of 45 s where the bonus is allowed, makes 12.
    return base && base + getBonusForQuestion(question, lessonActive, isEntryQuizz);
  },
);

/**
 * The quizz's own points come on top of those of its questions and need the whole quizz to be
 * valid. The questions count one by one, so a quizz that is not valid still brings the points of
 * its right answers.
 */
export const getPointsForQuizz = (
  quizz: Quizz | undefined,
  lessonActive: MaybeRecord,
  isEntryQuizz = false,
): number =>
  (quizzRules.isQuizzValid(quizz, lessonActive) ? quizzRules.baseQuizzPoints(quizz) : 0) +
  sumBy(quizz?.questions, (question) => getPointsForQuestion(question, lessonActive, isEntryQuizz));

/** A packaged course gives its points by the share of its score, success or not. */
export const getChapterPoints = (
  chapter: Chapter,
  lessonActive: MaybeRecord,
  isWithoutSuccess = false,
): number => {
  // For a package, 20 success points at a score of 75 percent make 15, and isWithoutSuccess has no
  // effect on them. Any other chapter gives all of its success points or none.
  const successPoints = isScorm(chapter)
    ? (chapterSuccessPoints(chapter) * getScaledScoreInPercent(lessonActive, chapter)) / 100
    : !isWithoutSuccess && isChapterSuccess(chapter, lessonActive)
      ? chapterSuccessPoints(chapter)
      : 0;
  // Quizz points are added even with isWithoutSuccess, which only holds back what success itself
  // brings. A quizz counts only where the chapter's rules say that it has one.
  return (
    successPoints +
    (chapterHasEntryQuizz(chapter) ? getPointsForQuizz(chapter.entryQuizz, lessonActive, true) : 0) +
    (chapterHasEndQuizz(chapter) ? getPointsForQuizz(chapter.quizz, lessonActive) : 0)
  );
};

export const getChaptersPoints = (
  lesson: MaybeLesson,
  lessonActive: MaybeRecord,
  isWithoutSuccess = false,
): number =>
  sumBy(lessonGetters.getLessonChapters(lesson), (chapter) =>
    getChapterPoints(chapter, lessonActive, isWithoutSuccess),
  );

/** In a session nothing is given for finishing: its end is the presenter's. */
export const getFinishPoints = (lesson: MaybeLesson, lessonActive: MaybeRecord): number =>
  isFinished(lessonActive) && !lessonActive?._lessonSessionId
    ? lessonGetters.pointsForCompletingLesson(lesson)
    : 0;

/**
 * With isWithoutSuccess both the chapters' success points and the points for finishing are left
 * out. Quizz points and the share of a packaged course remain.
 */
export const pointsWon = (
  lesson: MaybeLesson,
  lessonActive: MaybeRecord,
  isWithoutSuccess = false,
): number => {
  // An external result replaces the whole calculation, so chapters, finishing and isWithoutSuccess
  // play no part. A record without a score counts as 0.
  if (lesson?.useExternalResults) return lessonActive?.score ?? 0;
  return (
    getChaptersPoints(lesson, lessonActive, isWithoutSuccess) +
    (isWithoutSuccess ? 0 : getFinishPoints(lesson, lessonActive))
  );
};

/**
 * Counts the points of the questions alone, without those of the quizz itself, which
 * getPointsAtEnd therefore leaves in its difference. If pointsWon is 100 and the answers brought
 * 30, the end adds 70.
 */
const getAnswerPoints = (
  quizz: Quizz | undefined,
  lessonActive: MaybeRecord,
  isEntryQuizz: boolean,
): number =>
  quizzRules.isQuizNeutral(quizz)
    ? 0
    : sumBy(quizz?.questions, (question) => getPointsForQuestion(question, lessonActive, isEntryQuizz));

/** What the end of an attempt adds to the points that came with its answers. */
export const getPointsAtEnd = (lesson: MaybeLesson, lessonActive: MaybeRecord): number =>
  pointsWon(lesson, lessonActive) -
  sumBy(
    lessonGetters.getLessonChapters(lesson),
    ({ entryQuizz, quizz }) =>
      getAnswerPoints(entryQuizz, lessonActive, true) + getAnswerPoints(quizz, lessonActive, false),
  );

// Success

export const getLessonCompletionScoreRate = (lesson: MaybeLesson, lessonActive: MaybeRecord): number =>
  pointsWon(lesson, lessonActive) / lessonGetters.getLessonPoints(lesson, lessonActive);

/**
 * A share from 0 to 1. A lesson without chapters would divide by zero: isLessonSucceeded returns
 * before it gets here, and getLessonCompletionPercentage turns NaN into 0.
 */
const getChapterSuccessRate = (lesson: MaybeLesson, lessonActive: MaybeRecord): number =>
  lessonGetters.getNbChapterSucceeded(lesson, lessonActive) / lessonGetters.getNbChapters(lesson);

/** The signature proves that the learner was there. */
export const doesUserHaveSignSession = (lessonActive: MaybeRecord): boolean =>
  Boolean(lessonActive?.signature && 'signatureBase64' in lessonActive.signature);
export const getUserSessionSignatureBase64 = (lessonActive: MaybeRecord): string | undefined =>
  lessonActive?.signature?.signatureBase64;

/**
 * The order of the checks matters, since the first that applies decides: missing data, then the
 * signature, then the minimum time, then the stored verdict, and last the rates worked out here.
 */
export const isLessonSucceeded = (lessonActive: MaybeRecord, lesson: MaybeLesson): boolean => {
  if (!lessonActive || !lesson) return false;
  const { session } = lesson;
  // In a signed session without a live part the signature alone decides. Neither the score nor the
  // end of the attempt is looked at.
  if (lessonGetters.isSessionLesson(lesson) && session?.isSignedSession && !session.hasLive)
    return doesUserHaveSignSession(lessonActive);
  // While a minimum time is asked for, an attempt that is still running cannot succeed, even if
  // its score already would.
  if (lesson.timeManagement?.hasMinimumTimeToFinish && !isFinished(lessonActive)) return false;

  const validationType = lessonGetters.getValidationType(lesson);
  const { progressInPercent, success } = lessonActive.stats ?? {};
  const isJudgedByService =
    lessonGetters.getNbChapters(lesson) === 0 ||
    lesson.useExternalResults ||
    (progressInPercent === 100 && validationType === 'notions-success-with-threshold');
  // The verdict is read from stats.success, and a missing one means no success. With a threshold
  // on notions this holds only at exactly 100 percent of progress; below that the rate is worked
  // out further down.
  if (isJudgedByService) return Boolean(success);

  const threshold = lessonGetters.getValidationThreshold(lesson);
  // The rates are compared unrounded and the threshold is inclusive: 8 chapters out of 10 reach
  // 0.8. Validation types not named here are judged by their chapters.
  if (validationType === 'score-success-with-threshold')
    return getLessonCompletionScoreRate(lesson, lessonActive) >= threshold;
  return validationType === 'selected-notions-success'
    ? lessonGetters.areAllChaptersToValidateSucceeded(lesson, lessonActive)
    : getChapterSuccessRate(lesson, lessonActive) >= threshold;
};

export const getLessonCompletionPercentage = (lesson: MaybeLesson, lessonActive: MaybeRecord): number => {
  // The rates are wrapped in functions so that only the one the validation type asks for is worked
  // out.
  const rates: Readonly<Record<string, () => number>> = {
    'notions-success-with-threshold': () => getChapterSuccessRate(lesson, lessonActive),
    'score-success-with-threshold': () => getLessonCompletionScoreRate(lesson, lessonActive),
  };
  // A type that is not in the table gives 0. Rounding makes 0.996 show as 100, so this number is
  // for display and cannot replace the comparison in isLessonSucceeded.
  const percentage = Math.round((rates[lessonGetters.getValidationType(lesson)]?.() ?? 0) * 100);
  // 0 points out of 0 gives NaN, which would otherwise pass through Math.min. Rates above 1 are
  // cut to 100.
  return Number.isNaN(percentage) ? 0 : Math.min(100, percentage);
};

/** Nothing left to validate is a full success. */
export const getSuccessRate = (lesson: MaybeLesson, lessonActive: MaybeRecord): number => {
  if (!lessonGetters.isSelectedNotionsSuccessValidationType(lesson))
    return getLessonCompletionPercentage(lesson, lessonActive);
  // Only the chapters chosen for validation count here, whatever the others brought: 2 out of 3
  // validated gives 67.
  const needed = lessonGetters.getLessonChaptersToValidate(lesson).length;
  return needed
    ? Math.round((lessonGetters.countValidatedChapters(lesson, lessonActive) / needed) * 100)
    : 100;
};

/**
 * The count function is called for both quizzes without a check that the chapter has them, so it
 * must cope with a missing one.
 */
const sumOverQuizzes = (
  lesson: MaybeLesson,
  lessonActive: MaybeRecord,
  count: typeof quizzRules.getNbQuestionSucceededInQuizz,
): number =>
  sumBy(
    lessonGetters.getLessonChapters(lesson),
    ({ entryQuizz, quizz }) => count(entryQuizz, lessonActive) + count(quizz, lessonActive),
  );

export const getNbQuestionSucceeded = (lesson: MaybeLesson, lessonActive: MaybeRecord): number =>
  sumOverQuizzes(lesson, lessonActive, quizzRules.getNbQuestionSucceededInQuizz);
export const getNbQuestionFailed = (lesson: MaybeLesson, lessonActive: MaybeRecord): number =>
  sumOverQuizzes(lesson, lessonActive, quizzRules.getNbQuestionFailedInQuizz);

// Lives: each wrong answer set aside costs one.

export const getArchivedAnswers = (lessonActive: MaybeRecord, quizzName: QuizzName): readonly Answer[] =>
  (quizzName === QUIZZ_NAMES.BEFORE
    ? lessonActive?.archivedEntryQuizzAnswers
    : lessonActive?.archivedAnswers) ?? [];

/**
 * The archive is one list for the whole record, so it is narrowed to the questions of this quizz.
 * Repeats count each time: with questions a and b, an archive of a, a and x gives 2. Without a
 * quizz the result is 0.
 */
export const nbAttempt = memo(
  (quizz: Quizz | undefined, quizzName: QuizzName, lessonActive: MaybeRecord): number => {
    const ids = new Set(quizz?.questions?.map(({ _id }) => _id));
    return getArchivedAnswers(lessonActive, quizzName).filter(({ _questionId }) => ids.has(_questionId))
      .length;
  },
);

/**
 * The quizz and its name must belong together, because the name picks the archive to count in. The
 * result is not held at 0: 3 lives and 4 archived answers give -1, so compare with > 0 as
 * hasLifeLeft does.
 */
export const nbLifeLeft = (
  quizz: Quizz | undefined,
  quizzName: QuizzName,
  lessonActive: MaybeRecord,
): number => quizzRules.nbLife(quizz) - nbAttempt(quizz, quizzName, lessonActive);

export const hasLifeLeft = ({
  chapter,
  quizzName,
  lessonActive,
}: {
  readonly chapter: Chapter | undefined;
  /**
   * It serves twice: as the field of the chapter that holds the quizz, and as the choice of
   * archive. The names must therefore stay equal to the chapter's field names.
   */
  readonly quizzName: QuizzName;
  readonly lessonActive: MaybeRecord;
}): boolean => nbLifeLeft(chapter?.[quizzName], quizzName, lessonActive) > 0;

// Has the learner answered anything?

export const doesUserHaveAnsweredAtleastOneQuestionInQuizz = (
  answers: readonly Answer[] | undefined,
): boolean => Boolean(answers?.some(isQuestionAnswered));

export const doesUserHaveAnsweredAtleastOneQuestion = (lessonActive: MaybeRecord): boolean =>
  doesUserHaveAnsweredAtleastOneQuestionInQuizz(lessonActive?.entryQuizzAnswers) ||
  doesUserHaveAnsweredAtleastOneQuestionInQuizz(lessonActive?.answers);
