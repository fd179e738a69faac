/*
 * Reads the ids of handed-out lessons from the state, for everyone, by group or by user, and pairs
 * them with the lessons available now. The id selectors come first; the lesson selectors pass
 * their result to one memoised lookup, which keeps the order of the ids. Lists merged from several
 * groups drop repeated ids. Map here is immutable's, not the built-in one.
 */
import { Map, OrderedMap } from 'immutable';
import { createSelector } from 'reselect';
import type { AppState } from '@/core/store/state/AppState';
import { memo } from '@/helpers/memo';
import { getAllAvailableLessons, type LessonsById } from '../lesson/sources';
import type { DecoratedLesson } from '../lesson/types';
import type { Id } from '../records/common';

// Lessons that managers handed out to learners and groups.

type Found = OrderedMap<Id, DecoratedLesson | undefined>;

/**
 * One shared list for every missing entry: a fresh [] on each call would look like a change to
 * whatever compares by reference.
 */
const NO_IDS: readonly Id[] = [];
const NO_USERS: Map<Id, readonly Id[]> = Map();

export const selectAllDistributedContentIds = (state: AppState) =>
  state.distributedContents.distributedContentIds;
export const selectDistributedContentIdsByGroup = (state: AppState) =>
  state.distributedContents.distributedContentIdsByGroup;
/**
 * The map by user can be absent from the state, unlike the one by group, which is read without a
 * fallback.
 */
export const selectDistributedContentIdsByUser = (state: AppState) =>
  state.distributedContents.distributedContentIdsByUser ?? NO_USERS;
export const selectDistributedContentIdsByGroupId = (state: AppState, groupId: Id) =>
  selectDistributedContentIdsByGroup(state).get(groupId) ?? NO_IDS;
export const selectDistributedContentIdsByUserId = (state: AppState, userId: Id) =>
  selectDistributedContentIdsByUser(state).get(userId) ?? NO_IDS;

/** An id without an available lesson stays, with no lesson. */
const findLessons = memo(
  (ids: readonly Id[], lessons: LessonsById): Found => OrderedMap(ids.map((id) => [id, lessons.get(id)])),
);

export const selectDistributedContents = (state: AppState): Found =>
  findLessons(selectAllDistributedContentIds(state), getAllAvailableLessons(state));

/**
 * An id given to several groups stays once, where it first appears: [a, b] and [b, c] give [a, b,
 * c]. Worked out anew only when the map by group is replaced.
 */
export const getGroupDistributedLessonsIds: (state: AppState) => readonly Id[] = createSelector(
  [selectDistributedContentIdsByGroup],
  (byGroup) => [...new Set([...byGroup.values()].flat())],
);

/**
 * Until the profile has an _id there is nobody to look up, and the list is empty.
 */
export const selectOwnDistributedContentIds = (state: AppState): readonly Id[] =>
  state.userProfile._id ? selectDistributedContentIdsByUserId(state, state.userProfile._id) : NO_IDS;

export const getOwnDistributedLessons = (state: AppState): Found =>
  findLessons(selectOwnDistributedContentIds(state), getAllAvailableLessons(state));

/** What reaches the user through groups that somebody else manages. */
export const getUnmanagedGroupDistributedLessonIds: (state: AppState) => readonly Id[] = createSelector(
  [selectDistributedContentIdsByGroup, (state: AppState) => state.manager.userGroups],
  (byGroup, managedGroups) => [
    ...new Set(
      [...byGroup.entries()].flatMap(([groupId, ids]) =>
        groupId && !managedGroups?.has(groupId) ? (ids ?? NO_IDS) : NO_IDS,
      ),
    ),
  ],
);

/**
 * Drops the ids that have no available lesson, which the other lookups here keep as undefined.
 * While the managed groups are unknown, every group with an id counts as unmanaged.
 */
export const getLessonsDistributedToUnmanagedGroups = (state: AppState): Found =>
  findLessons(getUnmanagedGroupDistributedLessonIds(state), getAllAvailableLessons(state)).filter(Boolean);

/**
 * Values may be undefined, so callers must check each lesson; an unknown group gives an empty map.
 */
export const getDistributedLessonsByGroupId = (state: AppState, groupId: Id): Found =>
  findLessons(selectDistributedContentIdsByGroupId(state, groupId), getAllAvailableLessons(state));
export const getDistributedLessonsByUserId = (state: AppState, userId: Id): Found =>
  findLessons(selectDistributedContentIdsByUserId(state, userId), getAllAvailableLessons(state));
