/*
 * Holds lesson activity records by _id, together with ratings that still wait for the service's
 * answer. The list fetch and the single-record fetch feed the same map. A new rating goes into
 * lessonRatingsTemp first and leaves it once the service has confirmed that same score.
 */
import { Map } from 'immutable';
import {
  ADD_LESSON_RATING,
  FETCH_LESSONS_ACTIVITY,
  FETCH_SINGLE_LESSON_ACTIVITY,
  RATE_LESSON,
} from '@/core/store/actions/generalActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { LessonsActivityState } from '@/core/store/state/activity';
import type { AppAction } from '@/core/store/types';
import { keepSame } from '@/helpers/keepSame';
import { REHYDRATE, restoreSlice } from './restoreSlice';
import { keyById } from './sliceHelpers';

const initialState: LessonsActivityState = {
  lessonsActivity: Map(),
  lessonRatingsTemp: Map(),
  hasFetchLessonsActivity: false,
  status: null,
};

export const lessonsActivity = (state = initialState, action: AppAction): LessonsActivityState => {
  switch (action.type) {
    case FETCH_LESSONS_ACTIVITY:
      return { ...state, status: 'loading' };
    case resolve(FETCH_LESSONS_ACTIVITY):
      return action.payload
        ? {
            ...state,
            lessonsActivity: keepSame(state.lessonsActivity, keyById(action.payload)),
            hasFetchLessonsActivity: true,
            status: null,
          }
        : state;
    case resolve(FETCH_SINGLE_LESSON_ACTIVITY):
      return { ...state, lessonsActivity: state.lessonsActivity.set(action.payload._id, action.payload) };
    // The flag tells that an attempt has ended, not that it went well, so a failure sets it too.
    // Records already held stay.
    case reject(FETCH_LESSONS_ACTIVITY):
      return { ...state, status: 'loading-error', hasFetchLessonsActivity: true };
    case REHYDRATE: {
      const restored = restoreSlice('lessonsActivity', initialState, action);
      // A request does not outlive a restart, so its status and flag start afresh. Without this a
      // stored 'loading' would stay with no request behind it.
      return restored ? { ...restored, status: null, hasFetchLessonsActivity: false } : state;
    }
    case ADD_LESSON_RATING: {
      const lessonRatingsTemp = state.lessonRatingsTemp.set(action.rating._lessonId, action.rating);
      return { ...state, lessonRatingsTemp };
    }
    case resolve(RATE_LESSON): {
      // Say score 3 is sent and 5 is chosen before the answer: the answer for 3 finds 5 waiting
      // and keeps it, and the answer for 5 then deletes the entry.
      const { _lessonId, score } = action.originalData;
      // Whoever has changed their mind meanwhile is heard once more.
      return state.lessonRatingsTemp.get(_lessonId)?.score === score
        ? { ...state, lessonRatingsTemp: state.lessonRatingsTemp.delete(_lessonId) }
        : state;
    }
    default:
      return state;
  }
};
