/*
 * Lays a chapter or a lesson out as flat summary rows and works out which rows the learner may
 * open. A chapter's rows keep one order: questions of the entry quizz, content pages, then
 * questions of the quizz. The unlocking rules search these same rows by id, so the row ids have to
 * be the activity ids that the progression helpers use. Counts and the position in a lesson come
 * straight from those helpers, not from the rows.
 */
import type { Page } from '@/core/model/chapter/contentPages';
import { isChapterSeen } from '@/core/model/chapter/progress';
import { getChapterContentPages } from '@/core/model/chapter/steps';
import { getLessonChapters } from '@/core/model/lesson/getters';
import {
  getAllChapterContentsAndQuestions,
  getAllLessonContentsAndQuestions,
  getFirstIncompleteActivityOfChapter,
  type StepKind,
} from '@/core/model/lesson/progression';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { isAchieved } from '@/core/model/progress/scoring';
import { isQuizzCompleted, selectedQuestions } from '@/core/model/quiz/rules';
import type { QuizzName } from '@/core/model/quiz/vocabularies';
import type { Id } from '@/core/model/records/common';
import type { Chapter } from '@/core/model/records/lessons';
import type { LessonActive } from '@/core/model/records/progress';
import type { Quizz, QuizzQuestion } from '@/core/model/records/questions';
import { memo } from '@/helpers/memo';
import { getContentTypeLabel } from './contentTypes';

type MaybeRecord = LessonActive | null | undefined;
type MaybeLesson = DecoratedLesson | null | undefined;

export const CONTENT_TYPES = {
  ENTRY_QUIZZ: 'entryQuizz',
  QUIZZ: 'quizz',
  CONTENT_PAGES: 'contentPage',
} as const;

/** One row of a chapter's summary. */
export interface ActivityListEntry {
  readonly _id: string;
  readonly contentType: StepKind;
  /**
   * The quizz that the row belongs to, absent on content pages. Unlocking compares it by reference
   * to find the rows of one quizz.
   */
  readonly content?: Quizz;
  /**
   * Counts from 0 within the row's own quizz or page list, so it starts again in each part of the
   * chapter.
   */
  readonly activityIndex: number;
  readonly activity: QuizzQuestion | Page | { readonly _id: string; readonly type: 'diagnostic' };
}

export const isQuizzContent = (contentType: string | undefined): boolean =>
  contentType === CONTENT_TYPES.ENTRY_QUIZZ || contentType === CONTENT_TYPES.QUIZZ;

export const getQuizzActivities = ({
  chapter,
  quizzName,
  lessonActive,
}: {
  readonly chapter: Chapter;
  readonly quizzName: QuizzName;
  readonly lessonActive: MaybeRecord;
}): readonly ActivityListEntry[] => {
  const content = chapter[quizzName];
  const rows = selectedQuestions(content, lessonActive).map((activity, activityIndex) => ({
    _id: activity._id,
    contentType: quizzName,
    content,
    activityIndex,
    activity,
  }));
  // A diagnostic quizz gets one more row for its results, unless no question is selected. With
  // three questions at 0 to 2, the results row has index 3.
  if (!rows.length || content?.type !== 'diagnostic') return rows;
  const _id = `diagnostic-${content._id}`;
  const results = { _id, type: 'diagnostic' } as const;
  return [...rows, { _id, contentType: quizzName, content, activityIndex: rows.length, activity: results }];
};

export const getChapterActivityListData = memo(
  (chapter: Chapter, lessonActive: MaybeRecord): readonly ActivityListEntry[] => [
    ...getQuizzActivities({ chapter, quizzName: 'entryQuizz', lessonActive }),
    ...getChapterContentPages(chapter).map((activity, activityIndex) => ({
      _id: activity._id ?? '',
      contentType: 'contentPage' as const,
      activityIndex,
      activity,
    })),
    ...getQuizzActivities({ chapter, quizzName: 'quizz', lessonActive }),
  ],
);

export const getLessonActivityListData = memo(
  (lesson: MaybeLesson, lessonActive: MaybeRecord): readonly ActivityListEntry[] =>
    getLessonChapters(lesson).flatMap((chapter) => getChapterActivityListData(chapter, lessonActive)),
);

/**
 * An evaluation is under way while the record holds an entry for it without an endTimeStamp. One
 * that was never begun has no entry and does not count.
 */
const isEvaluationUnderWay = (quizz: Quizz | undefined, lessonActive: MaybeRecord): boolean =>
  quizz?.type === 'evaluation' &&
  Boolean(
    lessonActive?.evaluations?.some(({ _quizzId, endTimeStamp }) => _quizzId === quizz._id && !endTimeStamp),
  );

/** The rows that the learner may open now. */
export const getUnlockedChapterActivities = memo(
  (chapter: Chapter, lessonActive: MaybeRecord, activityId: Id | undefined): ReadonlySet<string> => {
    const rows = getChapterActivityListData(chapter, lessonActive);
    const idsOf = (entries: readonly ActivityListEntry[]) => new Set(entries.map(({ _id }) => _id));
    // An achieved lesson or a seen chapter opens every row, whichever activity was asked for.
    if (isAchieved(undefined, lessonActive) || isChapterSeen(chapter, lessonActive)) return idsOf(rows);

    // Both searches give -1 when nothing matches, and rows[-1] is undefined. The choice therefore
    // falls from the requested row to the first incomplete one, and then to none.
    const requested = rows.findIndex(({ _id }) => _id === activityId);
    const incompleteId = getFirstIncompleteActivityOfChapter(chapter, lessonActive).activityId;
    const incomplete = rows.findIndex(({ _id }) => _id === incompleteId);
    const chosen = rows[requested] ?? rows[incomplete];
    // During an evaluation all of its own rows open and no others, so the learner can move among
    // its questions only. This has to come before the checks on order below, which would narrow
    // the choice further.
    if (isEvaluationUnderWay(chosen?.content, lessonActive))
      return idsOf(rows.filter(({ content }) => content === chosen?.content));
    // Asking for a row past the first incomplete one opens nothing. With row 2 incomplete, a
    // request for row 4 gives an empty set, while one for row 1 goes on.
    if (requested > incomplete) return new Set();
    // With neither row found, only the first row opens; a chapter without rows gives an empty set.
    if (!chosen) return idsOf(rows.slice(0, 1));
    // Within an unfinished quizz only the chosen question opens, and a results row stays shut.
    // Otherwise everything up to the first incomplete row opens: with row 2 incomplete, the slice
    // takes rows 0, 1 and 2. The index cannot be -1 here, because the two checks above have
    // returned in that case.
    return chosen.content && !isQuizzCompleted(chosen.content, lessonActive)
      ? idsOf([chosen].filter(({ activity }) => activity.type !== 'diagnostic'))
      : idsOf(rows.slice(0, incomplete + 1));
  },
);

export const getActivityLabelToDisplay = ({
  activity,
  contentType,
}: Pick<ActivityListEntry, 'activity' | 'contentType'>): string => {
  // Questions and results rows are labelled by their type. A content page shows its name, then its
  // title, and falls back to the type when both are missing or empty.
  if (contentType !== 'contentPage' || activity.type === 'diagnostic')
    return getContentTypeLabel(activity.type);
  const { name, title } = activity as Page & { readonly title?: string };
  return name || title || getContentTypeLabel(activity.type);
};

export const getNumberOfActivitiesInChapter = ({
  chapter,
  lessonActive,
}: {
  readonly chapter?: Chapter;
  readonly lessonActive: MaybeRecord;
}): number => getAllChapterContentsAndQuestions(chapter, lessonActive).length;

interface LessonAndRecord {
  readonly lesson: MaybeLesson;
  readonly lessonActive: MaybeRecord;
}

export const getNumberOfActivitiesInLesson = ({ lesson, lessonActive }: LessonAndRecord): number =>
  getAllLessonContentsAndQuestions(lesson, lessonActive).length;

/**
 * Gives -1 when no id is passed or none matches. Without the test for undefined, an entry lacking
 * one of the two ids would match a missing activityId.
 */
export const getCurrentActivityIndexInLesson = ({
  lesson,
  lessonActive,
  activityId,
}: LessonAndRecord & { readonly activityId: Id | undefined }): number =>
  getAllLessonContentsAndQuestions(lesson, lessonActive).findIndex(
    ({ contentPageId, questionId }) =>
      activityId !== undefined && (contentPageId === activityId || questionId === activityId),
  );

/** A lesson of one plain chapter opens without a cover page. */
export const shouldHideNotions = (lesson: MaybeLesson): boolean => {
  // Without a chapter list the answer is false, while an empty list gives true. A single chapter
  // keeps its cover only when it has both a mainTitle and a description.
  const chapters = lesson?.chapters;
  const first = chapters?.[0];
  return Boolean(chapters && chapters.length <= 1) && !(first?.mainTitle && first.description);
};
