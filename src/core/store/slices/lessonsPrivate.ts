/*
 * Keeps the private lessons a learner can open, the cursor for fetching changes to them, and the
 * ids whose access was withdrawn. A fetch only drives the flags here: the lessons themselves come
 * through SAVE_LESSON_SHELL, and SAVE_LESSON_MAX_LAST_UPDATE then moves the cursor and marks the
 * state as up to date. Withdrawn and returned access also act on the cursor, since a returned
 * lesson has to be fetched anew. Most changes to the lesson map pass through withLessons.
 */
import { Map } from 'immutable';
import type { Id } from '@/core/model/records/common';
import type { Lesson } from '@/core/model/records/lessons';
import {
  ADD_LESSON_TO_PLAYLIST_TRACK,
  FETCH_ALL_PRIVATE_LESSONS,
  FETCH_ALL_PRIVATE_LESSONS_COMPLETED,
  FETCH_LATEST_ACCESSIBLE_LESSONS,
  FETCH_LESSONS_ACCESS,
  REMOVE_LESSONS_ACCESS,
  SAVE_LESSON_MAX_LAST_UPDATE,
  SAVE_LESSON_SHELL,
  SETTLE_LESSONS_DATE,
  STORE_CONTENT,
} from '@/core/store/actions/generalActionTypes';
import {
  FETCH_LESSON,
  INVALIDATE_CACHE,
  REMOVE_LESSON_FROM_PLAYLIST_TRACK,
} from '@/core/store/actions/memberActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { LessonsPrivateState } from '@/core/store/state/lessons';
import type { AppAction } from '@/core/store/types';
import { keepSame, mergeSame } from '@/helpers/keepSame';
import { REHYDRATE, restoreSlice } from './restoreSlice';
import { moveCursor } from './sinceCursor';
import { replaceKnown } from './sliceHelpers';

const initialState: LessonsPrivateState = {
  lessonsPrivate: Map(),
  latestAccessibleLessonIds: [],
  since: null,
  loading: false,
  hasFetchLessons: false,
  isUpToDate: false,
};

/**
 * Returns the very same state when the map is the same object. This works because an Immutable map
 * returns itself from a set or delete that changes nothing.
 */
const withLessons = (
  state: LessonsPrivateState,
  lessonsPrivate: LessonsPrivateState['lessonsPrivate'],
): LessonsPrivateState => (lessonsPrivate === state.lessonsPrivate ? state : { ...state, lessonsPrivate });

const storeLesson = (state: LessonsPrivateState, lesson: Lesson): LessonsPrivateState =>
  withLessons(state, state.lessonsPrivate.set(lesson._id, lesson));

/**
 * Drops the lessons and remembers their ids, each once: [a, b] with [b, c] gives [a, b, c].
 * giveBack needs these ids later to recognise a lesson that returns.
 */
const withdraw = (state: LessonsPrivateState, ids: readonly Id[]): LessonsPrivateState => {
  const withdrawnIds = [...new Set([...(state.withdrawnIds ?? []), ...ids])];
  return { ...withLessons(state, state.lessonsPrivate.deleteAll(ids)), withdrawnIds };
};

/** A lesson that comes back is no change of the lesson: only the whole list names it again. */
const giveBack = (state: LessonsPrivateState, accessible: readonly Id[]): LessonsPrivateState => {
  // With a and b withdrawn and b and c accessible, only b has returned: a stays withdrawn, and
  // since becomes null. The lesson itself is not put back here. If none returned, the cursor must
  // stay, or each access check would force a whole fetch.
  const withdrawn = new Set(state.withdrawnIds);
  const returned = new Set(accessible.filter((id) => withdrawn.has(id)));
  if (!returned.size) return state;
  return { ...state, since: null, withdrawnIds: state.withdrawnIds?.filter((id) => !returned.has(id)) };
};

export const lessonsPrivate = (state = initialState, action: AppAction): LessonsPrivateState => {
  switch (action.type) {
    case FETCH_LATEST_ACCESSIBLE_LESSONS:
    case FETCH_ALL_PRIVATE_LESSONS:
      return { ...state, loading: true };
    case resolve(FETCH_LATEST_ACCESSIBLE_LESSONS):
      return {
        ...state,
        loading: false,
        latestAccessibleLessonIds: keepSame(state.latestAccessibleLessonIds, action.payload ?? []),
      };
    case reject(FETCH_LATEST_ACCESSIBLE_LESSONS):
      return { ...state, loading: false };
    // With three results loading ends, but hasFetchLessons keeps its value until
    // FETCH_ALL_PRIVATE_LESSONS_COMPLETED. With no results it turns true at once.
    case resolve(FETCH_ALL_PRIVATE_LESSONS):
      // Lessons arrive on their own right after; a learner without any must not wait for them.
      return {
        ...state,
        loading: false,
        hasFetchLessons: state.hasFetchLessons || !action.payload?.results?.length,
      };
    case reject(FETCH_ALL_PRIVATE_LESSONS):
    case FETCH_ALL_PRIVATE_LESSONS_COMPLETED:
      return { ...state, loading: false, hasFetchLessons: true };
    case SAVE_LESSON_SHELL:
      return withLessons(state, mergeSame(state.lessonsPrivate, action.lessons));
    case REMOVE_LESSONS_ACCESS:
      return withdraw(state, action.payload ?? []);
    case resolve(FETCH_LESSONS_ACCESS):
      return giveBack(state, action.payload ?? []);
    case SAVE_LESSON_MAX_LAST_UPDATE: {
      // moveCursor reads its date from a list of records, so the single date is wrapped as a list
      // of one, with 'since' as the field to read.
      const cursor = moveCursor(state, action, [{ since: action.since }], 'since');
      const wholeTrackIds = keepSame(state.wholeTrackIds, action.trackIds ?? []);
      return { ...state, ...cursor, wholeTrackIds, isUpToDate: true };
    }
    case SETTLE_LESSONS_DATE:
      // The device may lack the chapters of tracks that came after that day.
      return { ...state, since: action.since, wholeTrackIds: [] };
    case INVALIDATE_CACHE:
      // Lessons and withdrawn ids stay; only the starting point for the next fetch is lost.
      return { ...state, since: null };
    case resolve(FETCH_LESSON):
      return storeLesson(state, action.payload);
    case STORE_CONTENT:
      return action.subType === 'lessonPrivate' ? storeLesson(state, action.payload) : state;
    case resolve(ADD_LESSON_TO_PLAYLIST_TRACK):
    case resolve(REMOVE_LESSON_FROM_PLAYLIST_TRACK):
      return withLessons(state, replaceKnown(state.lessonsPrivate, action.payload));
    case REHYDRATE: {
      const restored = restoreSlice('lessonsPrivate', initialState, action);
      // These three flags describe the running session. A restored isUpToDate would claim a sync
      // that this session has not made.
      return restored ? { ...restored, loading: false, hasFetchLessons: false, isUpToDate: false } : state;
    }
    default:
      return state;
  }
};
