/*
 * Judges the general data of a lesson: title, summary, chapters, category, access and the chapters
 * to validate. Each builder gives checkLesson a function from a lesson to a finding, and the
 * resulting check turns that finding into a report line. The checks don't depend on one another
 * and can be run in any order.
 */
import { ILessonRegistrationMode } from '@/core/model/session/vocabularies';
import type { AuthoredLesson } from '../records';
import {
  buildQualityReportLine,
  error,
  type Finding,
  holds,
  judgeText,
  needs,
  type QualityCheck,
  warning,
} from './reportLines';

interface LessonArgument {
  readonly lesson: AuthoredLesson;
}
type LessonCheck = QualityCheck<LessonArgument>;

interface LeastItems {
  readonly minItemCount: number;
}

/**
 * Sets the edit type after the finding is spread, so every line made here points to the lesson.
 */
const checkLesson =
  (judge: (lesson: AuthoredLesson) => Finding): LessonCheck =>
  ({ lesson }) =>
    buildQualityReportLine({ ...judge(lesson), editType: 'LESSON' });

export const buildLessonTitleCheck = (limits: { readonly maxLength: number }): LessonCheck =>
  checkLesson(({ title }) =>
    judgeText(title, limits, {
      empty: error('LESSON_TITLE_EMPTY'),
      tooLong: warning('LESSON_TITLE_TOO_LONG'),
    }),
  );

/**
 * With the limits below, 49 characters are too short, 50 to 300 pass and 301 are too long.
 */
export const buildLessonSummaryCheck = (limits: {
  readonly maxLength: number;
  readonly minLength: number;
}): LessonCheck =>
  checkLesson(({ summary }) =>
    judgeText(summary, limits, {
      empty: error('LESSON_SUMMARY_EMPTY'),
      tooLong: warning('LESSON_SUMMARY_TOO_LONG'),
      tooShort: warning('LESSON_SUMMARY_TOO_SHORT'),
    }),
  );

/** What is taught in sessions may have no chapters. */
export const buildLessonChaptersCheck = ({ minItemCount }: LeastItems): LessonCheck =>
  checkLesson(({ registrationMode, chapters }) =>
    needs(
      registrationMode === ILessonRegistrationMode.WITH_SESSION || holds(chapters, minItemCount),
      error('LESSON_NOT_ENOUGH_CHAPTERS'),
    ),
  );

/**
 * Either form is enough: with `category` set, an empty `categories` list does no harm.
 */
export const buildLessonCategoryCheck = ({ minItemCount }: LeastItems): LessonCheck =>
  checkLesson(({ category, categories }) =>
    needs(category || holds(categories, minItemCount), error('LESSON_CATEGORY_EMPTY')),
  );

/** Lessons of another system are reached through it. */
export const buildLessonAccessingTracksCheck = ({ minItemCount }: LeastItems): LessonCheck =>
  checkLesson((lesson) =>
    needs(
      holds(lesson._accessingTrackIds, minItemCount) ||
        holds(lesson._accessingCatalogTrackIds, minItemCount) ||
        Object.hasOwn(lesson, '_externalId'),
      error('LESSON_ACCESSING_TRACK_EMPTY'),
    ),
  );

/**
 * Without validation parameters there are no chapter ids to count, which is an error.
 */
export const buildLessonChaptersToValidateCheck = ({ minItemCount }: LeastItems): LessonCheck =>
  checkLesson(({ validationParams }) =>
    needs(holds(validationParams?._chapterIds, minItemCount), error('LESSON_NOTIONS_TO_VALIDATE_EMPTY')),
  );

/**
 * `_accessingTrackIds` is also met by catalog tracks, or by the mere presence of the `_externalId`
 * key, even when it holds null.
 */
export const LESSON_QUALITY = {
  title: buildLessonTitleCheck({ maxLength: 60 }),
  summary: buildLessonSummaryCheck({ maxLength: 300, minLength: 50 }),
  chapters: buildLessonChaptersCheck({ minItemCount: 1 }),
  category: buildLessonCategoryCheck({ minItemCount: 1 }),
  _accessingTrackIds: buildLessonAccessingTracksCheck({ minItemCount: 1 }),
  chaptersToValidate: buildLessonChaptersToValidateCheck({ minItemCount: 1 }),
};
