/*
 * Keeps the lesson catalogue by lesson id, with a cursor in since that lets later fetches build on
 * earlier ones. An answer either stands for the full catalogue or is merged into it, and the
 * cursor moves in the same step. Single lessons also come in through STORE_CONTENT and through
 * playlist changes, which leave the cursor alone.
 */
import { Map } from 'immutable';
import type { Lesson } from '@/core/model/records/lessons';
import {
  ADD_LESSON_TO_PLAYLIST_TRACK,
  FETCH_LESSON_CATALOG,
  STORE_CONTENT,
} from '@/core/store/actions/generalActionTypes';
import { INVALIDATE_CACHE, REMOVE_LESSON_FROM_PLAYLIST_TRACK } from '@/core/store/actions/memberActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { LessonsCatalogState } from '@/core/store/state/lessons';
import type { AppAction } from '@/core/store/types';
import { keepSame, mergeSame } from '@/helpers/keepSame';
import { isWhole, moveCursor } from './sinceCursor';
import { keyById, replaceKnown } from './sliceHelpers';

/** The service answers with so many lessons at most. */
const PAGE = 200;

const initialState: LessonsCatalogState = {
  lessons: Map(),
  since: null,
  loading: false,
  hasFetchLessons: false,
};

export const lessonsCatalog = (state = initialState, action: AppAction): LessonsCatalogState => {
  switch (action.type) {
    case FETCH_LESSON_CATALOG:
      return { ...state, loading: true };
    case resolve(FETCH_LESSON_CATALOG): {
      const fetched: readonly Lesson[] = action.payload?.results ?? [];
      // Of a larger catalogue the answer is only a page.
      const namesAll = isWhole(action) && fetched.length < PAGE;
      // A whole answer of 140 lessons is below 200 and replaces the list, so lessons it no longer
      // names drop out. One of exactly 200 may be cut off and is merged. The object is built
      // without the old state, so a new field must be listed here to outlast a fetch.
      return {
        lessons: (namesAll ? keepSame : mergeSame)(state.lessons, keyById(fetched)),
        ...moveCursor(state, action, fetched, 'lastUpdate'),
        wholeAt: isWhole(action) ? Date.now() : state.wholeAt,
        loading: false,
        hasFetchLessons: true,
      };
    }
    case reject(FETCH_LESSON_CATALOG):
      return { ...state, loading: false, hasFetchLessons: true };
    case INVALIDATE_CACHE:
      // Only the cursor is cleared: the lessons stay readable until the next answer.
      return { ...state, since: null };
    case STORE_CONTENT:
      return action.subType === 'lessonCatalog'
        ? { ...state, lessons: state.lessons.set(action.payload._id, action.payload) }
        : state;
    case resolve(ADD_LESSON_TO_PLAYLIST_TRACK):
    case resolve(REMOVE_LESSON_FROM_PLAYLIST_TRACK): {
      const lessons = replaceKnown(state.lessons, action.payload);
      // Handing back the same state object when no lesson changed spares those who compare by
      // reference an update.
      return lessons === state.lessons ? state : { ...state, lessons };
    }
    default:
      return state;
  }
};
