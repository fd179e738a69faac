/*
 * Derives what leaderboards need from the store: sorted scores, a person's entry or position, a
 * picture, and the groups and lessons that have a ranking. A missing board is accepted throughout
 * and leads to an empty list, undefined or -1. sortByScore copies the array before sorting,
 * because Array.sort works in place and would otherwise reorder the caller's data.
 */
import type { Map } from 'immutable';
import { createSelector } from 'reselect';
import { type GroupsById, getUserGroupsWithRankingMode } from '@/core/context/configuration/groups';
import { getImageWithType } from '@/core/model/images';
import { getLessonsWithRankingEnabled } from '@/core/model/lesson/lists';
import { sortLessonsByTitle } from '@/core/model/lesson/sorts';
import { getAllAvailableLessons } from '@/core/model/lesson/sources';
import type { Id, Images } from '@/core/model/records/common';
import type { UserGroup } from '@/core/model/records/organisation';
import type { ScoreEntry } from '@/core/model/records/people';
import type { AppState } from '@/core/store/state/AppState';
import type { GroupScore } from '@/core/store/state/activity';
import { memo } from '@/helpers/memo';
import { alphabeticStringComparator, numberComparator } from '@/i18n/comparators';

type Scores = readonly ScoreEntry[] | undefined;

/**
 * The cut comes after the sorting. Somebody below it is absent from the sorted board, so looking
 * up their rank there finds nothing.
 */
const SHOWN_SCORES = 30;

/** The best of a board. Equal scores keep the order in which the service gave them. */
export const sortByScore = memo((scores: Scores): readonly ScoreEntry[] =>
  [...(scores ?? [])]
    .sort((one, other) =>
      numberComparator({ number1: one.score, number2: other.score, sortDirection: 'DESC' }),
    )
    .slice(0, SHOWN_SCORES),
);

/**
 * Gives the whole entry, not a number. The optional chaining on the entry lets the search pass
 * over gaps in the list.
 */
export const getUserRank = memo((scores: Scores, userId: Id | undefined): ScoreEntry | undefined =>
  scores?.find((entry) => entry?._userId === userId),
);
/**
 * Counted from zero: the third entry gives 2. Both an unknown user and a missing board give -1, so
 * test for that before adding 1.
 */
export const getUserRankPosition = memo(
  (scores: Scores, userId: Id | undefined): number =>
    scores?.findIndex((entry) => entry?._userId === userId) ?? -1,
);

/**
 * Prefers the picture of type 'small', then the first one whatever its type, then null.
 */
export const getScoreboardUserImageUrl = memo(
  (entry: { readonly userImg?: Images } | undefined): string | null =>
    (getImageWithType(entry?.userImg, 'small') ?? entry?.userImg?.[0])?.url ?? null,
);

/**
 * Sorts by group name, with nameless groups at the end. Immutable's sort returns a new map, so the
 * one in the store keeps its order.
 */
export const sortedScoresGroups: (state: AppState) => Map<Id, GroupScore> = createSelector(
  [({ score }: AppState) => score.scores],
  (scores) =>
    scores.sort(({ groupName: one }, { groupName: other }) => {
      // Also covers two nameless groups, which count as equal.
      if (one === other) return 0;
      if (one === undefined) return 1;
      // At this point the first name is known and differs from the other. 'A' against undefined
      // gives -1, and 'B' against 'A' gives 1.
      return other === undefined || one < other ? -1 : 1;
    }),
);

/**
 * Undefined both without a lesson id and when the store holds no scores for that lesson.
 */
export const scoreByCapsule = ({ score }: AppState, lessonId: Id | undefined): Scores =>
  lessonId ? score.scoreByCapsule.get(lessonId) : undefined;

// What has a leaderboard

export const sortGroupsAlphabeticaly = memo(
  (groups: GroupsById | undefined): readonly UserGroup[] | undefined =>
    groups && [
      ...groups
        .sort((one, other) => alphabeticStringComparator({ string1: one.title, string2: other.title }))
        .values(),
    ],
);

/**
 * Turns the undefined that sorting returns for missing groups into an empty list, so callers can
 * loop without a check.
 */
export const getRankedGroups = (state: AppState): readonly UserGroup[] =>
  sortGroupsAlphabeticaly(getUserGroupsWithRankingMode(state)) ?? [];

/**
 * Filtered and sorted again only when the available lessons change.
 */
export const getRankedLessons = createSelector([getAllAvailableLessons], (lessons) =>
  sortLessonsByTitle(getLessonsWithRankingEnabled(lessons)),
);
