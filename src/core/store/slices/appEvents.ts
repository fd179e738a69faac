import {
  ADD_CLICK_OUTSIDE_DATA,
  LOGOUT,
  REMOVE_CLICK_OUTSIDE_DATA,
} from '@/core/store/actions/appActionTypes';
import type { AppEventsState } from '@/core/store/state/appContext';
import type { AppAction } from '@/core/store/types';

const initialState: AppEventsState = {};

export const appEvents = (state = initialState, action: AppAction): AppEventsState => {
  switch (action.type) {
    case ADD_CLICK_OUTSIDE_DATA:
      return { clickOutsideData: action.payload };
    case REMOVE_CLICK_OUTSIDE_DATA:
    case LOGOUT:
      return initialState;
    default:
      return state;
  }
};
