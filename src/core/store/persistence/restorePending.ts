import { Map } from 'immutable';
import type { AppState } from '@/core/store/state/AppState';
import type { AppAction, Reducer } from '@/core/store/types';

/** Brings back the unsent work that the journal keeps. */
export const RESTORE_PENDING = 'persist/RESTORE_PENDING';

/** Gives up one record that waits: nobody needs it, or it can never be taken. */
const FORGET_PENDING = 'persist/FORGET_PENDING';

export const forgetPending = (slice: keyof AppState, field: string, id: string): AppAction => ({
  type: FORGET_PENDING,
  slice,
  field,
  id,
});

export interface RestoredCollection {
  readonly slice: keyof AppState;
  readonly field: string;
  readonly records: Readonly<Record<string, unknown>>;
  /** Records that another page has sent meanwhile. */
  readonly removed?: readonly string[];
}

type Collections = Readonly<Record<string, Map<string, unknown>>>;

/** Gives every slice's reducer the answers to the actions that concern them all in the same way. */
export const withPendingRestored =
  <SliceState>(sliceKey: keyof AppState, reducer: Reducer<SliceState>): Reducer<SliceState> =>
  (state, action) => {
    if (state === undefined) return reducer(state, action);
    const slice = state as unknown as Collections;
    if (action.type === FORGET_PENDING && action.slice === sliceKey)
      return { ...state, [action.field]: slice[action.field]?.delete(action.id) };
    if (action.type !== RESTORE_PENDING) return reducer(state, action);

    const collections = (action.collections as readonly RestoredCollection[]).filter(
      (collection) => collection.slice === sliceKey,
    );
    if (!collections.length) return state;
    const restored = collections.map(({ field, records, removed = [] }) => [
      field,
      (slice[field] ?? Map()).merge(records).deleteAll(removed),
    ]);
    // What waited may have to give way to what the slice knows.
    return reducer({ ...state, ...Object.fromEntries(restored) }, action);
  };
