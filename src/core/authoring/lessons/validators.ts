/*
 * Answers yes or no on whether a part of a lesson is fit for use. Lessons, chapters, quizzes and
 * questions are put through their quality reports and pass when no line has the status ERROR, so
 * warnings don't block them. Choices, gaps, cards, slides and the general information are tested
 * directly on the record, without a report. Nothing here is stored or changed.
 */
import type { QuizzName } from '@/core/model/quiz/vocabularies';
import { getQuestionQualityReport } from '../quality/questionReport';
import { getChapterQualityReport, getLessonQualityReport, getQuizzQualityReport } from '../quality/report';
import type { QualityReportLine } from '../quality/reportLines';
import type {
  AuthoredChapter,
  AuthoredChoice,
  AuthoredFlashCard,
  AuthoredGap,
  AuthoredLesson,
  AuthoredQuestion,
  AuthoredSlide,
} from '../records';

type Choices = readonly AuthoredChoice[];

/** Advice holds nothing back. */
const hasNoError = (report: readonly QualityReportLine[]): boolean =>
  report.every(({ status }) => status !== 'ERROR');

export const isLessonValid = (lesson: AuthoredLesson): boolean => hasNoError(getLessonQualityReport(lesson));

export const isChapterValid = (
  chapter: AuthoredChapter,
  chapterIndex?: number,
  contentPageIndex?: number,
  isSubChapter?: boolean,
): boolean => hasNoError(getChapterQualityReport({ chapter, chapterIndex, contentPageIndex, isSubChapter }));

/**
 * The chapter index may be undefined but still has to be passed, since the quiz key comes after
 * it.
 */
export const isQuizzValid = (
  chapter: AuthoredChapter,
  chapterIndex: number | undefined,
  quizzKey: QuizzName,
): boolean => hasNoError(getQuizzQualityReport({ chapter, chapterIndex, quizzKey }));

/** The question alone: what a quiz would excuse counts. */
export const isQuestionValid = (question: AuthoredQuestion, questionIndex?: number): boolean =>
  hasNoError(getQuestionQualityReport({ question, questionIndex }));

/**
 * An empty list passes, as there is no choice without a name.
 */
export const quizzAnswersValid = (choices: Choices): boolean => choices.every(({ name }) => Boolean(name));

export const quizzAnswersImagesValid = (choices: Choices): boolean =>
  choices.every(({ icons }) => Boolean(icons?.length));

/** The right answer itself, which counts as true. */
export const quizzHasCorrectAnswer = (
  choices: Choices | null | undefined,
): AuthoredChoice | false | undefined => (choices ? choices.find(({ good }) => good) : false);

export const LessonValidators = {
  isLessonValid,
  isChapterValid,
  isQuizzValid,
  isQuestionValid,
  isQuestionChoicesValid: quizzAnswersValid,
};

/**
 * A gap without a tag fails whatever else it holds.
 */
export const isGapValid = (gap: AuthoredGap | null | undefined): boolean => {
  if (!gap?.tag) return false;
  if (gap.type === 'free-text')
    return Boolean(gap.freeText?.acceptedAnswers?.every(({ value }) => Boolean(value)));
  // A single good choice isn't enough: there must be at least two, one of them good and all
  // labelled.
  const { choices = [] } = gap;
  return choices.length > 1 && choices.some(({ good }) => good) && choices.every(({ label }) => label);
};

/**
 * The bound itself is excluded: 5 characters fail, 6 pass.
 */
const LEAST_TEXT = 5;
const isLongEnough = (text: string | undefined): boolean => (text?.length ?? 0) > LEAST_TEXT;

/**
 * Both sides need text; images don't make up for it.
 */
export const isFlashCardValid = (card: AuthoredFlashCard): boolean =>
  isLongEnough(card.frontContent?.text) && isLongEnough(card.backContent?.text);

export const isSlideValid = ({ value, icons }: AuthoredSlide): boolean =>
  isLongEnough(value) || Boolean(icons?.length);

/**
 * One user group or one track is enough; everything else in the chain is required.
 */
export const generalInfosCompleted = (lesson: AuthoredLesson): boolean =>
  Boolean(
    lesson.title &&
      lesson.level &&
      lesson.summary &&
      (lesson._accessingUserGroupIds?.length || lesson._accessingTrackIds?.length) &&
      lesson.category &&
      lesson.visibility,
  );
