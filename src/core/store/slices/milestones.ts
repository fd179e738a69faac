import { Map } from 'immutable';
import type { Milestone } from '@/core/model/records/coaching';
import {
  CHANGE_OWNER_MEMBER_ID,
  CREATE_MILESTONE,
  EVALUATE_MILESTONE,
  FETCH_MILESTONES_BY_USER_GROUP,
  FETCH_USER_MILESTONES,
  LOGOUT,
  UPDATE_MILESTONE,
} from '@/core/store/actions/generalActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { MilestonesState } from '@/core/store/state/team';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';
import { replaceRecords } from './sliceHelpers';

const initialState: MilestonesState = { milestones: Map(), status: null };

const REQUESTS = [FETCH_USER_MILESTONES, CREATE_MILESTONE, UPDATE_MILESTONE, EVALUATE_MILESTONE];
const STARTS: ReadonlySet<string> = new Set(REQUESTS);
const ANSWERS: ReadonlySet<string> = new Set([...REQUESTS, FETCH_MILESTONES_BY_USER_GROUP].map(resolve));
const FAILURES: ReadonlySet<string> = new Set([...REQUESTS, FETCH_MILESTONES_BY_USER_GROUP].map(reject));

export const milestones = (state = initialState, action: AppAction): MilestonesState => {
  if (STARTS.has(action.type)) return { ...state, status: 'loading' };
  if (FAILURES.has(action.type)) return { ...state, status: 'loading-error' };
  if (ANSWERS.has(action.type)) {
    const received: readonly Milestone[] = [action.payload ?? []].flat();
    return { milestones: replaceRecords(state.milestones, received), status: 'loading-success' };
  }
  switch (action.type) {
    case LOGOUT:
    case CHANGE_OWNER_MEMBER_ID:
      return initialState;
    case REHYDRATE: {
      const restored = restoreSlice('milestones', initialState, action);
      // An earlier shape of the slice left a list of groups among the milestones.
      return restored ? { milestones: restored.milestones.delete('userGroups'), status: null } : state;
    }
    default:
      return state;
  }
};
