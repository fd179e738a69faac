/*
 * Builds the root reducer of the store from a map with one reducer per state slice. buildReducers
 * wraps each of them in withPendingRestored under its own key before combineReducers joins them,
 * so the slices need not know of the wrapper. The key of an entry decides which field of AppState
 * the reducer fills.
 */
import { combineReducers } from 'redux';
import { withPendingRestored } from './persistence/restorePending';
import { appContext } from './slices/appContext';
import { appContextNatif } from './slices/appContextNatif';
import { appEvents } from './slices/appEvents';
import { appParams } from './slices/appParams';
import { lessonsActive } from './slices/lessonsActive';
import { loadingStatus } from './slices/loadingStatus';
import { notificationSystem } from './slices/notificationSystem';
import { portalSystem } from './slices/portalSystem';
import { userProfile } from './slices/userProfile';
import type { AppState } from './state/AppState';
import type { AppAction, Reducer } from './types';

/**
 * The compiler refuses a key that AppState doesn't have and a reducer whose state is of another
 * type. The keys are optional, so it accepts a map that leaves a slice out.
 */
type ReducersMap = { readonly [Key in keyof AppState]?: Reducer<AppState[Key]> };

/** One reducer a slice. */
export const reducersMap: ReducersMap = {
  appEvents,
  appContextNatif,
  notificationSystem,
  portalSystem,
  appParams,
  appContext,
  lessonsActive,
  userProfile,
  loadingStatus,
};

export const buildReducers = (): ((state: AppState | undefined, action: AppAction) => AppState) => {
  const entries = Object.entries(reducersMap) as [keyof AppState, Reducer<unknown>][];
  // The key goes in with the reducer, since the wrapper has to know which slice it stands before.
  const reducers = Object.fromEntries(
    entries.map(([key, reducer]) => [key, withPendingRestored(key, reducer)]),
  );
  // Object.fromEntries loses the tie between a key and its state type, so the cast has to state it
  // again.
  return combineReducers(reducers) as unknown as (state: AppState | undefined, action: AppAction) => AppState;
};
