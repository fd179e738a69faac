import { Map } from 'immutable';
import type { AppState } from '@/core/store/state/AppState';
import type { Reducer } from '@/core/store/types';

/** Brings back the unsent work that the journal kept. */
export const RESTORE_PENDING = 'persist/RESTORE_PENDING';

export interface RestoredCollection {
  readonly slice: string;
  readonly field: string;
  readonly records: Readonly<Record<string, unknown>>;
  /** Nothing else waits in this collection. */
  readonly isWhole?: boolean;
}

const restoreCollection = (
  current: Map<string, unknown>,
  { records, isWhole }: RestoredCollection,
  isStart: boolean,
): Map<string, unknown> => {
  if (isWhole) return Map(records);
  // At the start the journal is newer than the saved slice; later on the user may already have gone on.
  return isStart ? current.merge(records) : Map(records).merge(current);
};

/** Gives every slice's reducer the answer to the one action that concerns them all in the same way. */
export const withPendingRestored = <SliceState>(
  sliceKey: keyof AppState,
  reducer: Reducer<SliceState>,
): Reducer<SliceState> => {
  return (state, action) => {
    if (action.type !== RESTORE_PENDING || state === undefined) return reducer(state, action);
    const restored: Record<string, unknown> = { ...(state as Readonly<Record<string, unknown>>) };
    for (const collection of action.collections as readonly RestoredCollection[]) {
      if (collection.slice !== sliceKey) continue;
      const current = (restored[collection.field] ?? Map()) as Map<string, unknown>;
      restored[collection.field] = restoreCollection(current, collection, action.isStart === true);
    }
    return restored as SliceState;
  };
};
