/*
 * Keeps a clock that moves in whole minutes, and the data of a click outside while there is any.
 */
import {
  ADD_CLICK_OUTSIDE_DATA,
  CLOCK_MOVED,
  LOGOUT,
  REMOVE_CLICK_OUTSIDE_DATA,
} from '@/core/store/actions/appActionTypes';
import type { AppEventsState } from '@/core/store/state/appContext';
import type { AppAction } from '@/core/store/types';

const MINUTE = 60_000;
/**
 * Rounds down: 125000 becomes 120000. Ticks within one minute then compare equal, and CLOCK_MOVED
 * can return the same state without waking subscribers.
 */
const toMinute = (time: number): number => Math.floor(time / MINUTE) * MINUTE;

const createInitialState = (): AppEventsState => ({ now: toMinute(Date.now()) });

export const appEvents = (state = createInitialState(), action: AppAction): AppEventsState => {
  switch (action.type) {
    case ADD_CLICK_OUTSIDE_DATA:
      return { ...state, clickOutsideData: action.payload };
    case REMOVE_CLICK_OUTSIDE_DATA:
    case LOGOUT:
      return { now: state.now };
    case CLOCK_MOVED: {
      const now = toMinute(action.timestamp);
      return now === state.now ? state : { ...state, now };
    }
    default:
      return state;
  }
};
