/*
 * Sorts lessons into groups keyed by track, category, department or user group, and ranks lessons
 * by how much they are discussed. The groupings by several keys share one helper: each passes its
 * keys, a test for belonging to a key and a test for belonging nowhere, so a change in the helper
 * reaches them all. The two tests are independent of each other, which means a lesson can fail
 * both and appear in no group.
 */
import { type Map, OrderedMap, Seq } from 'immutable';
import { includesSome, type Lessons } from '@/core/back-office/lessons/lessonFilters';
import { type Collection, listOf } from '@/core/model/collections';
import type { Id } from '@/core/model/records/common';
import type { Discussion } from '@/core/model/records/social';
import { memo } from '@/helpers/memo';
import type { AuthoredLesson } from '../records';

/** Lessons by what they belong to. A lesson that belongs to several stands under each. */
export type GroupedLessons = OrderedMap<string, readonly AuthoredLesson[]>;
type ById = Map<Id, unknown>;

/** Where the lessons stand that belong to nothing. */
const ELSEWHERE = 'default';

/**
 * Makes one group per key, in the order of the keys, and keeps a key without lessons as an empty
 * group. With lesson A in 1 and 2, B in none and keys 1, 2, 3, the result is 1: [A], 2: [A], 3:
 * [], default: [B].
 */
const groupLessons = <Key extends string>(
  lessons: Lessons,
  keys: Iterable<Key>,
  belongs: (lesson: AuthoredLesson, key: Key) => boolean,
  isElsewhere: (lesson: AuthoredLesson) => boolean,
): GroupedLessons =>
  OrderedMap<string, readonly AuthoredLesson[]>(
    [...keys].map((key) => [key, listOf(lessons).filter((lesson) => belongs(lesson, key))]),
  ).set(ELSEWHERE, listOf(lessons).filter(isElsewhere));

export const isLessonInOneOfUsersTracks = ({ _accessingTrackIds }: AuthoredLesson): boolean =>
  Boolean(_accessingTrackIds?.length);

/**
 * Unlike the check above, this needs an id that is among the given tracks, so a lesson whose
 * tracks are all unknown here counts as elsewhere in groupByTracks.
 */
export const isLessonInOneOfUsersExistingTracks = (
  { _accessingTrackIds }: AuthoredLesson,
  tracks: ById,
): boolean => Boolean(_accessingTrackIds?.some((id) => tracks.has(id)));

export const isLessonInOneOfCategories = ({ categories }: AuthoredLesson): boolean =>
  Boolean(categories?.length);

export const isLessonInOneOfDepartments = ({ _creatorGroupId }: AuthoredLesson, departments: ById): boolean =>
  Boolean(_creatorGroupId && departments.has(_creatorGroupId));

/**
 * Missing lessons give undefined, while a list without a match gives an empty array, so callers
 * can tell the two apart.
 */
export const groupByTrack = memo((lessons: Lessons, trackId: Id): readonly AuthoredLesson[] | undefined =>
  lessons
    ? listOf(lessons).filter(({ _accessingTrackIds }) => _accessingTrackIds?.includes(trackId))
    : undefined,
);

/**
 * Each group is turned from a list into a map from lesson id to lesson. Lessons with the same id
 * collapse into one entry that holds the last of them.
 */
export const groupByTracks = memo((lessons: Lessons, tracks: ById) =>
  groupLessons(
    lessons,
    tracks.keys(),
    ({ _accessingTrackIds }, trackId) => Boolean(_accessingTrackIds?.includes(trackId)),
    (lesson) => !isLessonInOneOfUsersExistingTracks(lesson, tracks),
  ).map((group) => OrderedMap(group.map((lesson) => [lesson._id ?? '', lesson]))),
);

export const groupByCategories = memo((lessons: Lessons, categories: ById) =>
  groupLessons(
    lessons,
    categories.keys(),
    (lesson, categoryId) => Boolean(lesson.categories?.includes(categoryId)),
    (lesson) => !isLessonInOneOfCategories(lesson),
  ),
);

/**
 * A lesson has a single creator group, so it stands under one department at most. One whose
 * department is not among the given ones goes to the default group.
 */
export const groupByDepartment = memo((lessons: Lessons, departments: ById) =>
  groupLessons(
    lessons,
    departments.keys(),
    ({ _creatorGroupId }, departmentId) => _creatorGroupId === departmentId,
    (lesson) => !isLessonInOneOfDepartments(lesson, departments),
  ),
);

/** A lesson open to no group is open to everybody, and stands apart. */
export const groupByUserGroups = memo((lessons: Lessons, groupIds: readonly Id[]) =>
  groupLessons(
    lessons,
    groupIds,
    ({ _accessingUserGroupIds }, groupId) => includesSome(_accessingUserGroupIds, new Set([groupId])),
    ({ _accessingUserGroupIds }) => !_accessingUserGroupIds?.length,
  ),
);

type Discussions = Collection<Discussion> | null | undefined;

const isAboutWholeLesson = ({ _notionId, context }: Discussion): boolean => !_notionId && !context;

export const filterFromLesson = (discussions: Discussions, lessonId: Id | undefined): readonly Discussion[] =>
  listOf(discussions).filter(
    (discussion) => discussion._lessonId === lessonId && isAboutWholeLesson(discussion),
  );

/** The most discussed first. */
export const sortByNumberOfDiscussions = memo(
  (discussions: Discussions, lessons: Lessons): readonly AuthoredLesson[] => {
    // Counting once up front spares a pass over all discussions for each comparison in the sort.
    const counts = Seq(listOf(discussions))
      .filter(isAboutWholeLesson)
      .countBy(({ _lessonId }) => _lessonId);
    const count = ({ _id }: AuthoredLesson): number => counts.get(_id, 0);
    // Sorting works in place, hence the copy. Equal counts end up in reverse list order: with A 1,
    // B 0, C 1 the sort gives B, A, C and the result is C, A, B.
    return [...listOf(lessons)].sort((one, other) => count(one) - count(other)).reverse();
  },
);
