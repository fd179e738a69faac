/*
 * Pins down the edge cases of the small date, number, search and list helpers: missing values,
 * halves, unit borders, spacing and unknown keys. Each case calls the helpers directly with
 * literal input, and no state passes from one case to the next.
 */
import { dateComparator, numberComparator } from '../i18n/comparators';
import {
  compareCalendarDates,
  convertDateDaysToYearsMonthsDays,
  getLastFromTwoStringDates,
  stringToDate,
} from '../i18n/dateHelpers';
import { matchSearchValue, matchSearchValueMultiFields, searchEqual } from '../i18n/searchHelpers';
import { changeTwoItemsPlaces, sortListRandomSeed } from './collectionHelpers';
import { formatNumberWithSpaces, formatNumberWithUnits, getPercentage, roundInteger } from './numberHelpers';

it('sorts what is missing last in both directions', () => {
  const dates = [undefined, '2020-01-01', '2021-01-01'];
  // Each date is wrapped in a record because Array.sort puts bare undefined items last without
  // calling the comparator, which would then go untested.
  const sortDates = (sortDirection: 'ASC' | 'DESC') =>
    [...dates.map((date) => ({ date }))]
      .sort((a, b) => dateComparator({ date1: a.date, date2: b.date, sortDirection }))
      .map(({ date }) => date);
  expect(sortDates('DESC')).toEqual(['2021-01-01', '2020-01-01', undefined]);
  expect(sortDates('ASC')).toEqual(['2020-01-01', '2021-01-01', undefined]);
  // NaN counts as missing, so the positive result puts it after 1.
  expect(numberComparator({ number1: Number.NaN, number2: 1, sortDirection: 'ASC' })).toBe(1);
  // The direction is -1 here and on the next line, yet it turns round two real dates and not the
  // place of a missing one.
  expect(compareCalendarDates({ date1: '2020-01-01', date2: undefined, sortDirectionNumber: -1 })).toBe(-1);
  expect(compareCalendarDates({ date1: '2020-01-01', date2: '2021-01-01', sortDirectionNumber: -1 })).toBe(1);
});

it('reads dates and milliseconds, and keeps the later of two', () => {
  expect(stringToDate('12 monkeys')?.getTime()).toBe(12);
  expect(stringToDate('monkeys')).toBeUndefined();
  expect(getLastFromTwoStringDates('2021-01-01', '2020-01-01')).toBe('2021-01-01');
  // 400 days are 365 + 30 + 5.
  expect(convertDateDaysToYearsMonthsDays(400)).toEqual({ years: 1, months: 1, days: 5 });
});

// The rows sit at the borders between units: 2.75 is cut to 2.7, and 999,999 / 1000 = 999.999 is
// cut to 999. From a quotient of 100 on, the decimal goes.
it.each([
  [0.5, '0'],
  [2.75, '2.7'],
  [999, '999'],
  [1500, '1.5k'],
  [100_000, '100k'],
  [999_999, '999k'],
  [1_000_000, '1M'],
])('writes %d as %s', (num, text) => {
  expect(formatNumberWithUnits({ num })).toBe(text);
});

it('rounds and groups numbers', () => {
  // 2500 leaves a remainder of 500, exactly half the step, so the flag alone decides between 3000
  // and 2000.
  expect([roundInteger(2500, 1000), roundInteger(2500, 1000, true)]).toEqual([3000, 2000]);
  expect([getPercentage(3, 2), getPercentage(1, 3), getPercentage(-1, 4), getPercentage(0, 5)]).toEqual([
    100, 33, -25, 0,
  ]);
  // The fraction is split off before grouping, so 8912 gets no space.
  expect([formatNumberWithSpaces(-1234), formatNumberWithSpaces(1234567.8912)]).toEqual([
    '-1 234',
    '1 234 567.8912',
  ]);
});

it('searches a field and its translations whatever the spacing and case', () => {
  const obj = { title: 'Fire   safety', title_i18n: [{ lang: 'fr', value: 'Sécurité' }] };
  expect(searchEqual('one two', '  ONE  two ')).toBe(true);
  expect(searchEqual('onetwo', 'one two')).toBe(false);
  // The match comes from the French translation, as the title has no "séc". The next line shows
  // that accents count.
  expect(matchSearchValue({ obj, keyName: 'title', searchText: 'séc' })).toBe(true);
  expect(matchSearchValue({ obj, keyName: 'title', searchText: 'sec' })).toBe(false);
  expect(matchSearchValueMultiFields({ obj, searchText: '' })).toBe(false);
});

it('shuffles the same way for the same seed, and moves items', () => {
  const list = [1, 2, 3, 4, 5, 6, 7, 8];
  expect(sortListRandomSeed(list, 0)).toEqual(list);
  expect(sortListRandomSeed([...list], 7)).toEqual(sortListRandomSeed(list, 7));
  // This would also fail if the list were shuffled in place and returned, as it would then be
  // compared with itself.
  expect(sortListRandomSeed(list, 7)).not.toEqual(list);

  const items = ['a', 'b', 'c'].map((_id) => ({ _id }));
  const move = (item1Key: string, item2Key: string, switchMode?: 'before') =>
    changeTwoItemsPlaces({ list: items, item1Key, item2Key, switchMode })
      .map(({ _id }) => _id)
      .join('');
  // The moves share one list, and each expects to start from "abc", so a helper that changed its
  // input would fail here. An unknown key leaves the order alone.
  expect([move('a', 'c'), move('c', 'a', 'before'), move('a', 'x')]).toEqual(['bca', 'cab', 'abc']);
});
