/*
 * Checks how planNextTry turns a failure into the number of tries and the time of the next one.
 * The time is handed in as a fixed NOW, so no clock has to be faked. A table takes the kinds of
 * failure one by one, and a second test follows how the waits grow with the tries.
 */
import { BadPackage, Declined, Interrupted, InVain, planNextTry, Refusal } from './failures';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const NOW = 100 * DAY;
const fresh = { extension: 'jpg', tries: 0, refusedAt: null, isUrgent: 0 };

it.each([
  ['the line fails', fresh, new Error(), { tries: 0, nextTry: NOW + MINUTE }],
  ['somebody waits', { ...fresh, isUrgent: 1 }, new Error(), { tries: 0, nextTry: NOW + 5000 }],
  ['a part has come', { ...fresh, tries: 3 }, new Interrupted(), { tries: 0, nextTry: 0 }],
  ['a part has come for nothing', fresh, new InVain(), { tries: 1, nextTry: NOW + MINUTE }],
  ['there is no room', fresh, new Declined(), { nextTry: NOW + MINUTE }],
  ['a network refuses', { ...fresh, tries: 2 }, new Refusal(403), { tries: 3, nextTry: NOW + 4 * MINUTE }],
  ['it refuses for weeks', { ...fresh, tries: 40 }, new Refusal(403), { nextTry: NOW + DAY }],
  ['it is missing', fresh, new Refusal(404), { refusedAt: NOW, isHopeless: false }],
  [
    'it is missing on a second day',
    { ...fresh, refusedAt: NOW - DAY },
    new Refusal(404),
    { isHopeless: true },
  ],
  ['a package is missing', { ...fresh, extension: 'zip' }, new Refusal(404), { isHopeless: true }],
  ['a package is no package', { ...fresh, extension: 'zip' }, new BadPackage(), { isHopeless: true }],
])('when %s it plans the next try', (_name, file, failure, expected) => {
  // Compares just the fields that a row names, so a row may leave out tries or refusedAt.
  expect(planNextTry(file, failure, { now: NOW })).toMatchObject(expected);
});

it('asks ever more rarely for what fails while others of its host come', () => {
  const getWaits = (circumstances: object) =>
    [0, 1, 5, 30].map((tries) => {
      const next = planNextTry({ ...fresh, tries }, new Error(), { now: NOW, ...circumstances });
      return (next.nextTry - NOW) / MINUTE;
    });
  // With others coming, tries go up before the wait is worked out: 5 becomes 6, and 2 ** 5 gives
  // 32 minutes. After 30 tries the limit of one day holds.
  expect(getWaits({ doOthersCome: true })).toEqual([1, 2, 32, 24 * 60]);
  // The last one of its host: nothing else is to come.
  expect(getWaits({ hasLine: true })).toEqual([1, 1, 32, 24 * 60]);
  // Here tries stay as they are, so 5 gives 2 ** 4, or 16 minutes.
  expect(getWaits({})).toEqual([1, 1, 16, 24 * 60]);
});
