/*
 * Runs isAnswerable over a table in which each row holds a case name, a draft and the expected
 * verdict, with two shared lists of choices to build from.
 */
import { isAnswerable } from './draftQuestion';

/**
 * "Right" has no `good` at all, which counts as wrong, so the pair has one right and one wrong
 * answer.
 */
const choices = [
  { value: 0, name: 'Left', good: true },
  { value: 1, name: 'Right' },
];

/**
 * These carry `label` and no `name`; they pass because a true-or-false question skips the check on
 * names.
 */
const trueFalse = [
  { value: 0, label: 'True' },
  { value: 1, label: 'False' },
];

it.each([
  ['with nothing in it', { type: 'simple', choices: [{ value: 0 }, { value: 1 }] }, false],
  ['with a title and a right answer', { type: 'simple', title: 'Where?', choices }, true],
  ['with a blank title', { type: 'simple', title: ' ', choices }, false],
  ['with an empty answer', { type: 'simple', title: 'Where?', choices: [...choices, { value: 2 }] }, false],
  ['with one answer', { type: 'simple', title: 'Where?', choices: choices.slice(0, 1) }, false],
  ['without a right answer', { type: 'truefalse', title: 'So?', choices: trueFalse }, false],
  [
    'that is true or false',
    {
      type: 'truefalse',
      title: 'So?',
      choices: trueFalse.map((one) => ({ ...one, good: !one.value })),
    },
    true,
  ],
] as const)('a question %s is ready: %#', (_case, question, isReady) => {
  expect(isAnswerable(question)).toBe(isReady);
});
