/*
 * Keeps the profile of the user together with the state of the requests that bring it. Login,
 * creation and profile fetch share one loading flag, and their answers are spread over the state.
 * A rejected login or creation leaves its payload as the error, while a rejected fetch shows in
 * the status.
 */
import { CREATE_USER, FETCH_USER_PROFILE, LOGIN, LOGOUT } from '@/store/actions/generalActionTypes';
import { reject, resolve } from '@/store/request/suffixes';
import type { UserProfileState } from '@/store/state/users';
import type { AppAction } from '@/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';

const initialState: UserProfileState = {
  loading: false,
  status: null,
  acceptedTosVersionsLocal: [],
  timeSpentStats: {},
  timeSpentFilters: {},
  timeSpentStatsLoadingStatus: null,
};

export const userProfile = (state = initialState, action: AppAction): UserProfileState => {
  switch (action.type) {
    case LOGIN:
    case CREATE_USER:
      // A new attempt wipes the error of the last one.
      return { ...state, loading: true, error: undefined };
    case FETCH_USER_PROFILE:
      return { ...state, loading: true };
    case resolve(LOGIN):
    case resolve(CREATE_USER):
    case resolve(FETCH_USER_PROFILE):
      // Fields that the answer lacks keep their value. The flag comes last so that the payload
      // can't leave it set.
      return { ...state, ...action.payload, loading: false };
    case reject(LOGIN):
    case reject(CREATE_USER):
      return { ...state, loading: false, error: action.payload };
    case reject(FETCH_USER_PROFILE):
      return { ...state, loading: false, status: 'loading-error' };
    case LOGOUT:
      return initialState;
    case REHYDRATE:
      // With nothing to restore, the current state stays.
      return restoreSlice('userProfile', initialState, action) ?? state;
    default:
      return state;
  }
};
