/*
 * Times how long it takes to bring a large saved state back into the store: parsing the stored
 * texts and running the reducers on the result. The texts are made once from a built organisation
 * and padded to a wanted size, then used for all rounds, of which the median counts.
 */
import { getSavedSlices } from '@/core/store/persistence/savedSlices';
import { buildReducers } from '@/core/store/reducers';
import { REHYDRATE } from '@/core/store/slices/restoreSlice';
import type { AppState } from '@/core/store/state/AppState';
import { parseStoredText } from '@/platform/keyValueStore/parseStoredText';
import { inMilliseconds, type Measurement, median } from './measurement';
import { buildLargeOrganisation } from './organisation';

const ROUNDS = 9;
const WANTED_BYTES = 5_000_000;

/** What the browser kept of a learner, filled up with tips. */
const buildStoredTexts = (): readonly (readonly [string, string])[] => {
  const state = buildLargeOrganisation();
  const texts = [...getSavedSlices(Object.keys(state) as (keyof AppState)[], true)].map(
    (key) => [key, JSON.stringify(state[key])] as const,
  );
  const size = texts.reduce((sum, [, text]) => sum + text.length, 0);
  const filler = 'x'.repeat(200);
  // The gap is filled at 260 characters a tip: 1,000,000 characters of state leave 4,000,000, so
  // 15,385 tips. A state that is large enough already gets none.
  const records = Object.fromEntries(
    Array.from({ length: Math.max(0, Math.ceil((WANTED_BYTES - size) / 260)) }, (_, index) => [
      `tip-${index}`,
      { _id: `tip-${index}`, title: filler, rank: index },
    ]),
  );
  // The padded tips replace any that the state had, so the key occurs once.
  return [...texts.filter(([key]) => key !== 'tips'), ['tips', JSON.stringify({ tips: records })]];
};

export const measure = (): readonly Measurement[] => {
  const texts = buildStoredTexts();
  const reducer = buildReducers();
  // Made outside the timing, and each round starts from this same state.
  const initial = reducer(undefined, { type: 'START' });
  const times = Array.from({ length: ROUNDS }, () => {
    const start = performance.now();
    // Parsing belongs inside the timing, as it is part of each restore.
    const payload = Object.fromEntries(texts.map(([key, text]) => [key, parseStoredText(key, text)]));
    reducer(initial, { type: REHYDRATE, payload });
    return performance.now() - start;
  });
  const megabytes = Math.round(texts.reduce((sum, [, text]) => sum + text.length, 0) / 100_000) / 10;
  return [inMilliseconds(`${megabytes} MB of state restored`, median(times), 40)];
};
