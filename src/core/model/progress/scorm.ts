/*
 * Reads what a packaged course has reported about a learner and turns it into a score in percent
 * and a verdict. Each question first finds the page that holds the package, then the tracking
 * stored under that page's id. The verdict rests on the reported success, else on completion when
 * there is no usable score, else on the score against a threshold.
 */
import { memo } from '@/helpers/memo';
import type { Chapter } from '../records/lessons';
import type { LessonActive, ScormTracking } from '../records/progress';

type MaybeChapter = Chapter | null | undefined;
type MaybeRecord = LessonActive | null | undefined;

const PACKAGE = 'scorm-offline';
/**
 * Being done is not being successful: a failed course has also come to its end.
 */
const DONE: ReadonlySet<string | undefined> = new Set(['completed', 'passed', 'failed', 'success']);
const DEFAULT_THRESHOLD = 0.5;
/** 100 times 0.55 is a little more than 55: whoever reaches the threshold exactly has passed. */
const ROUNDING_ERROR = 1e-9;

/**
 * The package is either the chapter itself or the first of its content pages of that type. The id
 * of what is found here is the key to the tracking.
 */
const findPackagePage = (chapter: MaybeChapter) =>
  chapter?.type === PACKAGE ? chapter : chapter?.contentPages?.find(({ type }) => type === PACKAGE);

/** Does the chapter hold a packaged course? */
export const isScorm = (chapter: MaybeChapter): boolean => Boolean(findPackagePage(chapter));

export const getScormMaxPoints = (chapter: MaybeChapter): number => chapter?.scormContent?.scormMaxScore || 0;

export const getScormTrackingForChapter = memo(
  (lessonActive: MaybeRecord, chapter: MaybeChapter): ScormTracking | undefined => {
    const page = findPackagePage(chapter);
    // The tracking's _chapterId is compared with the id of the page found, which is a content
    // page's id when the package sits inside a chapter.
    return page && lessonActive?.scormTrackings?.find(({ _chapterId }) => _chapterId === page._id);
  },
);

const isFiniteNumber = (value: unknown): value is number => Number.isFinite(value);

/** The score reached. Packages report it from 0 to 1 or from `min` to `max`; above 100 is possible. */
export const getScaledScoreInPercent = (lessonActive: MaybeRecord, chapter: MaybeChapter): number => {
  const score = getScormTrackingForChapter(lessonActive, chapter)?.score;
  const min = score?.min || 0;
  const max = score?.max || 1;
  const scaled = score?.scaled;
  if (!isFiniteNumber(scaled)) return 0;
  // Some packages announce a maximum of 100 but send a share: 0.8 means 80 here, where the formula
  // below would make it 0.8. A value of exactly 1 is read as the full score.
  if (scaled > 0 && scaled <= 1 && max === 100) return scaled * 100;
  if (!isFiniteNumber(max) || !isFiniteNumber(min)) return 0;
  // An empty range would divide by zero below.
  if (max === min) return scaled >= max ? 100 : 0;
  // From 10 to 60, a score of 35 gives 50 percent. Scores under the minimum are held at 0.
  return Math.max(0, (100 * (scaled - min)) / (max - min));
};

/**
 * Stricter than getScaledScoreInPercent, which assumes a maximum of 1: here the package must have
 * reported the maximum itself.
 */
export const hasScaledScore = (lessonActive: MaybeRecord, chapter: MaybeChapter): boolean => {
  const score = getScormTrackingForChapter(lessonActive, chapter)?.score;
  return isFiniteNumber(score?.max) && isFiniteNumber(score?.scaled);
};

export const isScormCompleted = (chapter: MaybeChapter, lessonActive: MaybeRecord): boolean => {
  const tracking = getScormTrackingForChapter(lessonActive, chapter);
  return (
    tracking !== undefined &&
    (tracking.success === 'passed' || DONE.has(tracking.completion) || tracking.progression === 1)
  );
};

export const isScormSuccess = (chapter: MaybeChapter, lessonActive: MaybeRecord): boolean => {
  const { success, completion } = getScormTrackingForChapter(lessonActive, chapter) ?? {};
  if (success === 'passed') return true;
  const isWithoutVerdict = success === 'unknown' || Boolean(completion && completion !== 'failed');
  // With no verdict and no usable score, completion is all there is to go by.
  if (isWithoutVerdict && !hasScaledScore(lessonActive, chapter))
    return isScormCompleted(chapter, lessonActive);
  const threshold = chapter?.scormContent?.validationThreshold;
  // A threshold of 0 is a real setting and is kept, which `||` would replace by the default.
  const needed = isFiniteNumber(threshold) ? threshold : DEFAULT_THRESHOLD;
  return getScaledScoreInPercent(lessonActive, chapter) >= 100 * needed - ROUNDING_ERROR;
};

/**
 * Stays false when completion or the score has already made an unknown verdict a success.
 */
export const isScormSuccessUnknown = (chapter: MaybeChapter, lessonActive: MaybeRecord): boolean =>
  Boolean(chapter && lessonActive) &&
  !isScormSuccess(chapter, lessonActive) &&
  getScormTrackingForChapter(lessonActive, chapter)?.success === 'unknown';
