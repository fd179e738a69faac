/*
 * Reduces the three stages of the private lessons request to one status, null until the first
 * request starts; each stage replaces the whole object, so a second field would need to be carried
 * over in each case.
 */
import { FETCH_ALL_PRIVATE_LESSONS } from '@/core/store/actions/generalActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { LoadingStatusState } from '@/core/store/state/appContext';
import type { AppAction } from '@/core/store/types';

const initialState: LoadingStatusState = { lessons: null };

export const loadingStatus = (state = initialState, action: AppAction): LoadingStatusState => {
  switch (action.type) {
    case FETCH_ALL_PRIVATE_LESSONS:
      return { lessons: 'loading' };
    case resolve(FETCH_ALL_PRIVATE_LESSONS):
      return { lessons: 'loading-success' };
    case reject(FETCH_ALL_PRIVATE_LESSONS):
      return { lessons: 'loading-error' };
    default:
      return state;
  }
};
