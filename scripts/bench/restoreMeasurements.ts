import { parseStoredText } from '@/platform/keyValueStore/parseStoredText';
import { buildReducers } from '@/store/reducers';
import { REHYDRATE } from '@/store/slices/restoreSlice';
import { inMilliseconds, type Measurement, median } from './measurement';
import { buildLargeOrganisation } from './organisation';

const ROUNDS = 9;
const WANTED_BYTES = 5_000_000;

/** What the device kept of a learner, grown to the size of the largest organisations. */
const buildStoredTexts = (): readonly (readonly [string, string])[] => {
  const texts = Object.entries(buildLargeOrganisation()).map(
    ([key, slice]) => [key, JSON.stringify(slice)] as const,
  );
  const size = texts.reduce((sum, [, text]) => sum + text.length, 0);
  const filler = 'x'.repeat(200);
  const records = Object.fromEntries(
    Array.from({ length: Math.max(0, Math.ceil((WANTED_BYTES - size) / 260)) }, (_, index) => [
      `tip-${index}`,
      { _id: `tip-${index}`, title: filler, rank: index },
    ]),
  );
  return [...texts.filter(([key]) => key !== 'tips'), ['tips', JSON.stringify({ tips: records })]];
};

export const measure = (): readonly Measurement[] => {
  const texts = buildStoredTexts();
  const reducer = buildReducers();
  const initial = reducer(undefined, { type: 'START' });
  const times = Array.from({ length: ROUNDS }, () => {
    const start = performance.now();
    const payload = Object.fromEntries(texts.map(([key, text]) => [key, parseStoredText(key, text)]));
    reducer(initial, { type: REHYDRATE, payload });
    return performance.now() - start;
  });
  const megabytes = Math.round(texts.reduce((sum, [, text]) => sum + text.length, 0) / 100_000) / 10;
  return [inMilliseconds(`${megabytes} MB of state restored`, median(times), 40)];
};
