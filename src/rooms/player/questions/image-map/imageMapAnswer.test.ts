/*
 * Checks placing, naming and judging on one shared question with two zones to find, one that
 * misleads and one to name. Touches are replayed through changePins from an empty answer, each on
 * the result of the one before, so their order matters. Most expectations compare just the values,
 * where 9999 stands for a pin that hit no zone.
 */
import { isAnswerValid } from '@/core/model/answers/questionAnswers';
import type { AnswerResult } from '@/core/model/records/progress';
import { makeAnswer, makeQuestion } from '@/core/model/testing/makers';
import { changePins, getTypedZones, getZoneName, judgePins, nameZone } from './imageMapAnswer';

/**
 * With sides of 500, the three choices cover 0 to 500, 1000 to 1500 and 2000 to 2500 from the
 * left, with gaps between them for misses.
 */
const box = (left: number, top: number) => ({ left, top, width: 500, height: 500 });
const question = makeQuestion({
  type: 'image-map',
  choices: [
    { _id: 'door', value: 1, good: true, position: box(0, 0) },
    { _id: 'alarm', value: 2, good: true, position: box(1000, 0) },
    { _id: 'decoy', value: 3, position: box(2000, 0) },
  ],
  freeText: { acceptedAnswers: [{ _id: 'hose', value: 'hose', position: box(400, 400) }] },
});

const press = (...spots: readonly (readonly [number, number])[]): readonly AnswerResult[] =>
  spots.reduce<readonly AnswerResult[]>(
    (results, [left, top]) => changePins({ question, results, spot: { left, top }, reach: 150 }),
    [],
  );
const valuesOf = (results: readonly AnswerResult[]) => results.map(({ value }) => value);

// The edge case also lies in the zone to name, which starts at 400, yet the zone to find wins.
// With a reach of 150, a touch 149 away removes the pin and one 150 away adds another. Three
// choices allow three pins, so the fourth touch changes nothing.
it.each([
  ['on the edge of a zone', [[500, 500]], [1]],
  ['beside every zone', [[900, 2500]], [9999]],
  [
    'on a pin again',
    [
      [250, 250],
      [399, 250],
    ],
    [],
  ],
  [
    'beside a pin',
    [
      [250, 250],
      [400, 250],
    ],
    [1, 1],
  ],
  [
    'more often than there are zones',
    [
      [250, 250],
      [1250, 250],
      [900, 2500],
      [900, 1500],
    ],
    [1, 2, 9999],
  ],
] as const)('a touch %s', (_name, spots, values) => {
  expect(valuesOf(press(...spots))).toEqual(values);
});

it('a zone keeps one name, behind the pins', () => {
  const [zone] = getTypedZones(question);
  if (!zone) throw new Error('The question has a zone to name.');
  // The second name replaces the first instead of joining it. The pin placed afterwards still
  // comes before the name in the results.
  const named = nameZone(zone, nameZone(zone, press([250, 250]), 'pipe'), 'hose');
  const results = changePins({ question, results: named, spot: { left: 1250, top: 250 }, reach: 150 });
  expect(valuesOf(results)).toEqual([1, 2, 'hose']);
  expect(getZoneName(zone, results)).toBe('hose');
  expect(isAnswerValid(question, makeAnswer('question', ...results))).toBe(true);
  expect(isAnswerValid(question, makeAnswer('question', ...nameZone(zone, results, 'pipe')))).toBe(false);
});

it('shows what was found and missed, and never asks for a zone that is only there to mislead', () => {
  // The pin on the misleading zone keeps its value 3 but is a miss, just like the one beside every
  // zone.
  const { found, missed, misses } = judgePins(question, press([250, 250], [2250, 250], [900, 2500]));
  expect([found, missed].map((zones) => zones.map(({ _id }) => _id))).toEqual([['door'], ['alarm']]);
  expect(valuesOf(misses)).toEqual([3, 9999]);
});
