/*
 * Pins down how typed text is cleaned, which number it stands for and when a stored -1 counts as
 * an answer.
 */
import { makeQuestion } from '@/core/model/testing/makers';
import { cleanNumberText, getAnsweredNumber, getNumberResults } from './typedNumber';

// Undefined stands for an empty result list. 400 nines stay in the field, but are too large for a
// finite number and give no answer.
it.each([
  ['1,5', '1.5', 1.5],
  ['12a', '12', 12],
  ['-3', '3', 3],
  ['1e3', '13', 13],
  ['1,.5', '1.5', 1.5],
  ['1.2.3', '1.23', 1.23],
  ['007', '007', 7],
  ['0', '0', 0],
  [',5', '5', 5],
  ['1.', '1.', 1],
  ['.', '', undefined],
  ['9'.repeat(400), '9'.repeat(400), undefined],
])('typing %j shows %j and answers %j', (typed, shown, value) => {
  expect(cleanNumberText(typed)).toBe(shown);
  expect(getNumberResults(shown)).toEqual(value === undefined ? [] : [{ type: 'number', value }]);
});

it('takes -1 for an answer only where it is the right one', () => {
  const outOfTime = [{ type: 'number', value: -1 }] as const;
  const asking = (value: number) => makeQuestion({ type: 'free-number', freeNumber: { value } });
  expect(getAnsweredNumber(asking(10), outOfTime)).toBeUndefined();
  expect(getAnsweredNumber(asking(-1), outOfTime)).toBe(-1);
});
