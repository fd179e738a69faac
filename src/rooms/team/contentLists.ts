/*
 * Prepares the data behind the manager's lists and reports, without any drawing. Group contents
 * are first merged with what was recommended, then searched, filtered and sorted; learners'
 * records are summed up into percentages or turned into one completion status. Missing lists count
 * as empty throughout. The functions that build lists or figures are memoized, so callers should
 * pass the same arrays again rather than copies, and must not change the results.
 */
import type { Id, Images, Ms, Txt } from '@/core/model/records/common';
import type { Chapter } from '@/core/model/records/lessons';
import type { LearnerLesson, LearnerStatus, LearnerTrack } from '@/core/model/records/team';
import { sortIterableByAlphabeticalOrder } from '@/core/model/user/sorts';
import { memo } from '@/helpers/memo';
import { getAverage, getPercentage } from '@/helpers/numberHelpers';
import { matchSearchValue } from '@/i18n/searchHelpers';

// Capsules and tracks as a manager follows them.

export interface GroupContent {
  readonly _id: Id;
  readonly title?: Txt;
  readonly images?: Images;
  readonly icons?: Images;
  readonly chapters?: readonly Chapter[];
  readonly nbLessons?: number;
  readonly nbStarted?: number;
  readonly nbCompleted?: number;
  readonly nbSucceeded?: number;
  /** Somebody gave it to the group. */
  readonly recommended?: boolean;
}
type Contents = readonly GroupContent[];

/** What the group did and what it was given, each once. What it was given comes without the group's figures. */
export const addRecommandedToLessonList = memo(
  (recommended: Contents | undefined, lessons: Contents | undefined): Contents => {
    // Keyed by id, so a repeated id leaves one entry. The group's own lessons come first and keep
    // their places.
    const all = new Map((lessons ?? []).map((lesson) => [lesson._id, lesson]));
    // Fields of the recommended one win, the others survive: { _id: 'a', nbStarted: 5 } and { _id:
    // 'a', title: 'T' } become one entry with nbStarted 5, the title and recommended true. Ids
    // that are new go to the end.
    for (const lesson of recommended ?? [])
      all.set(lesson._id, { ...all.get(lesson._id), ...lesson, recommended: true });
    return [...all.values()];
  },
);

export const CONTENT_FILTERS = ['completed', 'not-completed', 'succeeded', 'not-succeeded'] as const;
export type ContentFilter = (typeof CONTENT_FILTERS)[number];

/**
 * The figures count learners, so one who succeeded is enough for "succeeded". A missing figure
 * counts as 0, which puts contents without figures under both "not" filters.
 */
const RULES: Readonly<Record<ContentFilter, (content: GroupContent) => boolean>> = {
  completed: ({ nbCompleted = 0 }) => nbCompleted > 0,
  'not-completed': ({ nbCompleted = 0 }) => nbCompleted <= 0,
  succeeded: ({ nbSucceeded = 0 }) => nbSucceeded > 0,
  'not-succeeded': ({ nbSucceeded = 0 }) => nbSucceeded <= 0,
};

const NO_CONTENTS: Contents = [];

/**
 * A content has to match the search and the filter; without a filter the search alone decides.
 */
export const filterContents = memo(
  (contents: Contents | undefined, searchText: string, filter: ContentFilter | undefined): Contents =>
    sortIterableByAlphabeticalOrder<GroupContent>(contents ?? NO_CONTENTS, 'title').filter(
      (content) =>
        matchSearchValue({ obj: content, keyName: 'title', searchText }) &&
        (!filter || RULES[filter](content)),
    ),
);

const NO_TRACKS: readonly LearnerTrack[] = [];

/**
 * Unlike the two lesson filters, this one keeps the order it is given.
 */
export const selectTracksStatsFromSearch = memo(
  (tracks: readonly LearnerTrack[] | undefined, searchText: string): readonly LearnerTrack[] =>
    (tracks ?? NO_TRACKS).filter((obj) => matchSearchValue({ obj, keyName: 'trackTitle', searchText })),
);

interface ReportFigures {
  readonly nbUsers: number;
  /** Per cent of all learners, also of those who never began. */
  readonly started: number;
  readonly completed: number;
  readonly succeeded: number;
  readonly averageTime: Ms;
}

/** Sums up a report: of a lesson or, with other names, of a track. */
export const getReportFigures = memo(
  (learners: readonly LearnerStatus[] | undefined = []): ReportFigures => {
    // A parameter with a default value doesn't count in a function's length, so the memo below is
    // given a length of 1 explicitly.
    const nbUsers = learners.length;
    // Always measured against all learners: with 4 of them, 3 started and 1 succeeded, the shares
    // are 3 of 4 and 1 of 4, not 1 of 3.
    const share = (flag: 'isStarted' | 'isCompleted' | 'isSucceeded'): number =>
      getPercentage(learners.filter((learner) => learner[flag]).length, nbUsers);
    // Takes whichever name the record uses. A timeSpent of 0 is kept, and a learner with neither
    // adds nothing to the sum but still counts in the average.
    const time = learners.reduce(
      (sum, { timeSpent, totalTimeSpent }) => sum + (timeSpent ?? totalTimeSpent ?? 0),
      0,
    );
    return {
      nbUsers,
      started: share('isStarted'),
      completed: share('isCompleted'),
      succeeded: share('isSucceeded'),
      averageTime: getAverage(time, nbUsers),
    };
  },
  { length: 1 },
);

export type CompletionStatus = 'succeeded' | 'failed' | 'in-progress' | 'not-started';

/**
 * The furthest step is tested first, because the flags can be set together. Started and completed
 * without success gives "failed"; testing isStarted earlier would report that learner as in
 * progress.
 */
export const getCompletionStatus = ({
  isStarted,
  isCompleted,
  isSucceeded,
}: Pick<LearnerStatus, 'isStarted' | 'isCompleted' | 'isSucceeded'>): CompletionStatus => {
  if (isSucceeded) return 'succeeded';
  if (isCompleted) return 'failed';
  return isStarted ? 'in-progress' : 'not-started';
};

/**
 * Lesson records name the same three flags differently; mapping them here keeps one set of rules
 * for both.
 */
export const getLearnerLessonStatus = ({ started, completed, succeeded }: LearnerLesson): CompletionStatus =>
  getCompletionStatus({ isStarted: started, isCompleted: completed, isSucceeded: succeeded });

const NO_LESSONS: readonly LearnerLesson[] = [];

/** In the order of their titles. */
export const filterLearnerLessons = memo(
  (
    lessons: readonly LearnerLesson[] | undefined,
    searchText: string,
    status?: CompletionStatus,
  ): readonly LearnerLesson[] =>
    sortIterableByAlphabeticalOrder<LearnerLesson>(lessons ?? NO_LESSONS, 'title').filter(
      (lesson) =>
        (!status || getLearnerLessonStatus(lesson) === status) &&
        matchSearchValue({ obj: lesson, keyName: 'title', searchText }),
    ),
  { length: 3 },
);
