import { Map } from 'immutable';
import type { UserGroup } from '@/core/model/records/organisation';
import {
  FETCH_DEMO_GROUPS,
  FETCH_USER_GROUPS,
  FETCH_USER_GROUPS_AUTO_REGISTER,
} from '@/core/store/actions/generalActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { UserGroupsState } from '@/core/store/state/users';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';
import { moveCursor } from './sinceCursor';
import { mergeRecords } from './sliceHelpers';

const initialState: UserGroupsState = {
  userGroups: Map(),
  since: null,
  status: null,
  demoGroups: [],
  demoStatus: null,
  userGroupsAutoRegister: [],
};

/** The answer is whole: a group that it lacks is no longer the user's. */
const receiveGroups = (state: UserGroupsState, answer: AppAction): UserGroupsState => {
  const fetched: readonly UserGroup[] | undefined = answer.payload?.results;
  if (!fetched) return { ...state, status: 'loading-success' };
  const ids = new Set(fetched.map(({ _id }) => _id));
  return {
    ...state,
    userGroups: mergeRecords(
      state.userGroups.filter(({ _id }) => ids.has(_id)),
      fetched,
    ),
    ...moveCursor(state, answer, fetched, 'lastUpdate'),
    status: 'loading-success',
  };
};

export const userGroups = (state = initialState, action: AppAction): UserGroupsState => {
  switch (action.type) {
    case FETCH_USER_GROUPS:
      return { ...state, status: 'loading' };
    case resolve(FETCH_USER_GROUPS):
      return receiveGroups(state, action);
    case reject(FETCH_USER_GROUPS):
      return { ...state, status: 'loading-error' };
    case FETCH_DEMO_GROUPS:
      return { ...state, demoStatus: 'loading' };
    case resolve(FETCH_DEMO_GROUPS):
      return { ...state, demoGroups: action.payload ?? [], demoStatus: 'loading-success' };
    case reject(FETCH_DEMO_GROUPS):
      return { ...state, demoStatus: 'loading-error' };
    case resolve(FETCH_USER_GROUPS_AUTO_REGISTER):
      return { ...state, userGroupsAutoRegister: action.payload ?? [] };
    case REHYDRATE: {
      const restored = restoreSlice('userGroups', initialState, action);
      return restored ? { ...restored, status: null, demoStatus: null } : state;
    }
    default:
      return state;
  }
};
