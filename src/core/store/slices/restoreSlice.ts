import { isMap, isOrderedMap, Map, OrderedMap } from 'immutable';
import type { AppState } from '@/core/store/state/AppState';
import type { AppAction } from '@/core/store/types';

/** Restores what the device kept: its payload holds the stored slices by key, as plain records. */
export const REHYDRATE = 'persist/REHYDRATE';

/** Gives a stored value the kind of collection that its place in the slice has. */
const restoreValue = (initial: unknown, stored: unknown): unknown => {
  if (!isMap(initial)) return stored;
  const entries = Object.entries((stored ?? {}) as Readonly<Record<string, unknown>>);
  return isOrderedMap(initial) ? OrderedMap(entries) : Map(entries);
};

/**
 * The slice as it was kept, laid field by field over `initial`; nothing when the device kept none. A map inside a map
 * stays plain here: the few slices that have one turn it themselves.
 */
export const restoreSlice = <Key extends keyof AppState>(
  key: Key,
  initial: AppState[Key],
  action: AppAction,
): AppState[Key] | undefined => {
  const stored = action.payload?.[key] as Readonly<Record<string, unknown>> | undefined;
  if (!stored || typeof stored !== 'object') return undefined;
  const restored: Record<string, unknown> = { ...initial };
  for (const [field, value] of Object.entries(stored)) {
    if (value !== null && value !== undefined) {
      restored[field] = restoreValue((initial as unknown as Readonly<Record<string, unknown>>)[field], value);
    }
  }
  return restored as unknown as AppState[Key];
};
