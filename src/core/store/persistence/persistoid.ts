/*
 * Writes the allowed slices of the store to a key-value storage, one entry for each slice, and
 * reads them back together. A slice counts as changed when its reference differs from the one in
 * lastState, so a slice mutated in place would not be written. Each update takes the new state as
 * saved before its writes begin, and a failed write takes its slice out again.
 */
import { defer, type Observable } from 'rxjs';
import type { AppState } from '@/core/store/state/AppState';
import { captureException } from '@/platform/crashReporting/crashReporting';
import type { KeyValueStore } from '@/platform/keyValueStore/types';
import { afterInteractions } from '@/platform/scheduler/scheduler';
import { beforeSliceSave } from './journal';
import { getKeyStorageName, PERSISTANCE_KEY, removeKeyStorageName } from './storageKeys';

export type StoredSlices = Readonly<Record<string, unknown>>;

export interface Persistoid {
  /** Writes the saved slices that changed since the last write. */
  readonly update: (state: AppState | undefined, immediate?: boolean) => void;
  readonly getAll: () => Observable<StoredSlices>;
  /** Takes a state as written: only slices that change from now on are. */
  readonly markAsSaved: (state: AppState) => void;
}

interface PersistoidOptions {
  readonly storage: KeyValueStore;
  readonly storageKey?: string;
  readonly allowedKeys: ReadonlySet<keyof AppState>;
}

export const createPersistoid = ({
  storage,
  storageKey = PERSISTANCE_KEY,
  allowedKeys,
}: PersistoidOptions): Persistoid => {
  let lastState: Partial<AppState> = {};
  let hasReportedFailure = false;

  const writeSlice = async (key: keyof AppState): Promise<void> => {
    // Read when the write begins, not when update was called, so a write put off by
    // afterInteractions takes the newest slice.
    const slice = lastState[key];
    let text: string;
    try {
      text = JSON.stringify(slice);
    } catch (error) {
      console.error('createPersistoid: error serializing state', key);
      captureException(error, { slice: key });
      return;
    }
    const afterSave = beforeSliceSave(key);
    try {
      await storage.setItem(getKeyStorageName(storageKey, key), text);
      hasReportedFailure = false;
      afterSave();
    } catch (error) {
      // Not written is not saved: the slice goes along with the next change, whatever that one touches.
      if (lastState[key] === slice) lastState = { ...lastState, [key]: undefined };
      // One report covers a row of failures, across the slices; the next successful write allows a
      // new one.
      if (!hasReportedFailure) captureException(error, { slice: key });
      hasReportedFailure = true;
    }
  };

  return {
    update: (state, immediate = false) => {
      if (!state) return;
      const changed = [...allowedKeys].filter((key) => key in state && state[key] !== lastState[key]);
      // Set before the writes end, so that a second update with the same state finds nothing
      // changed and does not write it twice.
      lastState = state;
      if (!changed.length) return;
      const write = (): void => {
        for (const key of changed) writeSlice(key);
      };
      if (immediate) write();
      else afterInteractions(write);
    },
    getAll: () =>
      defer(async () => {
        const keys = [...allowedKeys].map((key) => getKeyStorageName(storageKey, key));
        const pairs = await storage.getMultipleItems(keys);
        return Object.fromEntries(
          pairs.map(([key, value]) => [removeKeyStorageName(storageKey, key), value]),
        );
      }),
    markAsSaved: (state) => {
      lastState = state;
    },
  };
};
