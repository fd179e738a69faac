/*
 * Narrows the organisation's lessons to what the chosen categories, groups, tracks, members and
 * search text leave. Selectors start from the stored or the title-sorted lessons, run them through
 * the shared filters one after the other, then search or group the rest. Where dates matter,
 * sorting comes before the member filter, because that filter puts created lessons ahead of those
 * merely helped with.
 */
import type { BackOfficeState, CreatorGroup } from '@/core/back-office/backOfficeState';
import {
  type Choosable,
  filterDeletedLessons,
  filterFromCreatorGroup,
  filterLessonsFromCategories,
  filterLessonsFromGroups,
  filterLessonsFromMembers,
  filterLessonsFromTracks,
  type Lessons,
  type Member,
  type OpenTrack,
} from '@/core/back-office/lessons/lessonFilters';
import { creatorGroup } from '@/core/back-office/rights/actingAccount';
import { canAccessForumOnLesson } from '@/core/back-office/rights/animationChecks';
import type { AnimationRights } from '@/core/back-office/rights/authorisationRecords';
import { getAnimationRights } from '@/core/back-office/rights/memberRights';
import { type Collection, listOf } from '@/core/model/collections';
import { matchSearchValue } from '@/core/model/lesson/sources';
import type { Id } from '@/core/model/records/common';
import type { AppState } from '@/core/store/state/AppState';
import { memo } from '@/helpers/memo';
import { getMemberUserProfile } from '../editing/editorState';
import type { AuthoredLesson } from '../records';
import { getSortedLessonList, selectLessons } from './editorLists';
import { type GroupedLessons, groupByUserGroups } from './groupings';

// What the filters of the editor's pages leave of the organisation's lessons.

type Members = readonly Member[] | null | undefined;
type Found = readonly AuthoredLesson[];

/**
 * Starts from the stored collection rather than the sorted list, so no order by title is applied
 * here.
 */
export const selectLessonsFromGroupsAndCategories = (
  state: AppState,
  categories: Choosable,
  groups: Choosable,
): Found => filterLessonsFromGroups(filterLessonsFromCategories(selectLessons(state), categories), groups);

/**
 * A lesson must be online, must not have its forum switched off and must be within the given
 * rights. The rights, group and user are arguments because the memo can only take account of what
 * it is passed.
 */
const keepWithForum = memo(
  (
    lessons: Found,
    rights: AnimationRights,
    actingGroup: CreatorGroup | undefined,
    userId: Id | undefined,
  ): Found =>
    lessons.filter(
      (lesson) =>
        lesson.status === 'online' &&
        !lesson.forumDisable &&
        canAccessForumOnLesson(rights, actingGroup, userId, lesson),
    ),
);

const keepFromCreatorGroup = memo(filterFromCreatorGroup);

/**
 * Applies the choices of the page first and the forum rights last. The track parameters go to the
 * group filter, since a lesson can also reach a group through a track open to it.
 */
export const selectLessonsFromForum = (
  state: AppState,
  categories: Choosable,
  groups: Choosable,
  tracks: Collection<OpenTrack> | null | undefined,
  wantedCreatorGroup: CreatorGroup | null | undefined,
  track?: OpenTrack | null,
): Found => {
  // This is the member's own identifier, even while acting for another account; the group acted
  // for is passed beside it.
  const userId = getMemberUserProfile(state).profile?._id;
  const actingGroup = creatorGroup(state as BackOfficeState);
  const inCategories = filterLessonsFromCategories(getSortedLessonList(state), categories);
  const inGroups = filterLessonsFromGroups(inCategories, groups, tracks, track);
  const inCreatorGroup = keepFromCreatorGroup(inGroups, wantedCreatorGroup, actingGroup, userId);
  return keepWithForum(inCreatorGroup, getAnimationRights(state as BackOfficeState), actingGroup, userId);
};

/**
 * The part shared by the selections by date and by track. It keeps the order of the sorted list,
 * by title from Z to A.
 */
const filterByContent = (
  state: AppState,
  categories: Choosable,
  groups: Choosable,
  tracks: Choosable,
): Found =>
  filterLessonsFromGroups(
    filterLessonsFromCategories(filterLessonsFromTracks(getSortedLessonList(state), tracks), categories),
    groups,
  );

const keepFromMembers = memo(filterLessonsFromMembers);

/**
 * Without a search text the list itself is returned, not a copy, so later steps still receive the
 * same reference.
 */
const keepMatching = memo(
  (lessons: Found, searchText: string | undefined): Found =>
    searchText ? lessons.filter((lesson) => matchSearchValue(lesson, searchText)) : lessons,
);

/**
 * Spreads into a new array before sorting, as the list received is a memoised result that other
 * selectors share.
 */
const sortByCreation = memo(
  (lessons: Lessons): Found =>
    [...listOf(lessons)].sort(({ creationDate: one = '' }, { creationDate: other = '' }) => {
      // Dates are compared as text: '2025-01-01' is less than '2025-02-01', gives -1 and comes
      // first.
      if (one === other) return 0;
      return one < other ? -1 : 1;
    }),
);

/**
 * The sort has to come before the member filter. Reversed, it would mix the lessons that members
 * created with those they helped with, and the former would no longer lead.
 */
const filterByDate = (
  state: AppState,
  categories: Choosable,
  groups: Choosable,
  tracks: Choosable,
  members: Members,
): Found =>
  filterDeletedLessons(
    keepFromMembers(sortByCreation(filterByContent(state, categories, groups, tracks)), members),
  );

/** The oldest first. */
export const selectLessonsFromGroupsAndCategoriesAndMembersAndSortByDate = (
  state: AppState,
  categories: Choosable,
  groups: Choosable,
  tracks: Choosable,
  members: Members,
  searchText?: string,
): Found => keepMatching(filterByDate(state, categories, groups, tracks, members), searchText);

/**
 * Grouping by track is left to the caller: this returns a flat list, still by title unless the
 * member filter rearranges it.
 */
export const selectLessonsFromGroupsAndCategoriesAndMembersAndSortByTracks = (
  state: AppState,
  categories: Choosable,
  groups: Choosable,
  tracks: Choosable,
  members: Members,
  searchText?: string,
): Found =>
  keepMatching(keepFromMembers(filterByContent(state, categories, groups, tracks), members), searchText);

/**
 * An empty choice means no restriction. From the groups g and h, choosing nothing gives both, and
 * choosing g gives g alone. The order follows the user groups, not the choice.
 */
const chooseIds = memo((userGroups: Choosable, wanted: Choosable): readonly Id[] => {
  const wantedIds = new Set(listOf(wanted).map(({ _id }) => _id));
  // Returning an empty array from flatMap drops the entry, which also removes groups without an
  // identifier.
  return listOf(userGroups).flatMap(({ _id }) => (_id && (!wantedIds.size || wantedIds.has(_id)) ? _id : []));
});

/**
 * The chosen groups are used twice: to filter the lessons, and to limit the groups under which the
 * rest is listed. Within a group the order by date is that of filterByDate.
 */
export const selectLessonsFromGroupsAndCategoriesAndMembersAndSortByGroups = (
  state: AppState,
  categories: Choosable,
  groups: Choosable,
  tracks: Choosable,
  members: Members,
  userGroups: Choosable,
): GroupedLessons =>
  groupByUserGroups(filterByDate(state, categories, groups, tracks, members), chooseIds(userGroups, groups));
