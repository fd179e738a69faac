import { Map } from 'immutable';
import type { AppState } from '@/core/store/state/AppState';
import type { Reducer } from '@/core/store/types';

/** Brings back the unsent work that the journal keeps. */
export const RESTORE_PENDING = 'persist/RESTORE_PENDING';

export interface RestoredCollection {
  readonly slice: string;
  readonly field: string;
  readonly records: Readonly<Record<string, unknown>>;
  /** Records that another page has sent meanwhile. */
  readonly removed?: readonly string[];
}

/** Gives every slice's reducer the answer to the one action that concerns them all in the same way. */
export const withPendingRestored = <SliceState>(
  sliceKey: keyof AppState,
  reducer: Reducer<SliceState>,
): Reducer<SliceState> => {
  return (state, action) => {
    if (action.type !== RESTORE_PENDING || state === undefined) return reducer(state, action);
    const restored: Record<string, unknown> = { ...(state as Readonly<Record<string, unknown>>) };
    for (const {
      slice,
      field,
      records,
      removed = [],
    } of action.collections as readonly RestoredCollection[]) {
      if (slice !== sliceKey) continue;
      const current = (restored[field] ?? Map()) as Map<string, unknown>;
      restored[field] = current.merge(records).deleteAll(removed);
    }
    return restored as SliceState;
  };
};
