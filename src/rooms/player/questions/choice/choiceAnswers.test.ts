/*
 * Replays a row of presses, feeding each result into the next, and compares the values left at the
 * end.
 */
import { makeQuestion } from '@/core/model/testing/makers';
import { selectChoice } from './choiceAnswers';

const choice = (value: number) => ({ _id: String(value), value, good: false });
const press = (type: 'simple' | 'multiple', ...values: readonly number[]) =>
  values
    .reduce(
      (results, value) => selectChoice(makeQuestion({ type }), results, choice(value)),
      [] as ReturnType<typeof selectChoice>,
    )
    .map(({ value }) => value);

// A second press takes a value away with several choices, but keeps it with one.
it.each([
  ['multiple', [1, 2, 3, 2], [1, 3]],
  ['multiple', [2, 2], []],
  ['simple', [1, 2], [2]],
  ['simple', [2, 2], [2]],
] as const)('%s: pressing %j gives %j', (type, presses, selected) => {
  expect(press(type, ...presses)).toEqual(selected);
});
