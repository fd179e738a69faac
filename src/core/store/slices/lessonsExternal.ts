/*
 * Keeps external private lessons by id and the state of the request that loads them. One answer
 * can bring both records and ids to delete, while STORE_CONTENT and playlist changes touch lessons
 * already loaded or stored one by one. A failed request changes the status and leaves the lessons.
 */
import { Map } from 'immutable';
import {
  ADD_LESSON_TO_PLAYLIST_TRACK,
  FETCH_ALL_EXTERNAL_PRIVATE_LESSONS,
  STORE_CONTENT,
} from '@/core/store/actions/generalActionTypes';
import { REMOVE_LESSON_FROM_PLAYLIST_TRACK } from '@/core/store/actions/memberActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { LessonsExternalState } from '@/core/store/state/lessons';
import type { AppAction } from '@/core/store/types';
import { replaceKnown, replaceRecords } from './sliceHelpers';

const initialState: LessonsExternalState = { lessons: Map(), status: null };

export const lessonsExternal = (state = initialState, action: AppAction): LessonsExternalState => {
  switch (action.type) {
    case FETCH_ALL_EXTERNAL_PRIVATE_LESSONS:
      return { ...state, status: 'loading' };
    case resolve(FETCH_ALL_EXTERNAL_PRIVATE_LESSONS):
      // Deletion comes after the records are put in, so an id named in both results and deleted
      // ends up absent. A missing deleted list removes nothing.
      return {
        lessons: replaceRecords(state.lessons, action.payload?.results).deleteAll(
          action.payload?.deleted ?? [],
        ),
        status: 'loading-success',
      };
    case reject(FETCH_ALL_EXTERNAL_PRIVATE_LESSONS):
      return { ...state, status: 'loading-error' };
    case STORE_CONTENT:
      return action.subType === 'lessonExternal'
        ? { ...state, lessons: state.lessons.set(action.payload._id, action.payload) }
        : state;
    case resolve(ADD_LESSON_TO_PLAYLIST_TRACK):
    case resolve(REMOVE_LESSON_FROM_PLAYLIST_TRACK): {
      const lessons = replaceKnown(state.lessons, action.payload);
      // The old state object is kept if no lesson changed, so a comparison by reference sees no
      // update.
      return lessons === state.lessons ? state : { ...state, lessons };
    }
    default:
      return state;
  }
};
