/*
 * Pins down the rules that decide where a form starts, which fields it shows and which values it
 * refuses. Each table row is a case of its own, with the expected answer last. The definitions are
 * built by one helper, and only the start values depend on the clock.
 */
import type { FieldDefinition } from '@/core/model/records/organisation';
import { getInitialValues, matchDisplayCondition, validateFields } from './fieldRules';

const field = (type: FieldDefinition['type'], more: Partial<FieldDefinition> = {}): FieldDefinition => ({
  fieldDefinitionName: 'field',
  type,
  ...more,
});

// Values are compared strictly, without conversion: the text "5" doesn't match the number 5, and
// undefined doesn't match null. For a list, one shared item is enough, here "b".
it.each<[string, unknown, readonly unknown[], boolean]>([
  ['one of several chosen values', ['a', 'b'], ['b', 'c'], true],
  ['nothing chosen', [], ['b'], false],
  ['a typed number against a number', '5', [5], false],
  ['nothing, which is asked for', null, [null], true],
  ['a field that is not there', undefined, [null], false],
])('shows a field by what another one holds: %s', (_case, value, values, isShown) => {
  const displayConditions = [{ targetFieldName: 'other', values }];
  expect(matchDisplayCondition({ displayConditions, values: { other: value } })).toBe(isShown);
});

it('starts a date at its distance from now, and everything else at its default', () => {
  // The clock stands still so that the offset gives an exact text: -86,400,000 ms is 24 hours
  // back, from 10 March 09:30 to 9 March 09:30 UTC.
  jest.useFakeTimers().setSystemTime(new Date('2026-03-10T09:30:00.000Z'));
  const fields = [
    field('date', { fieldDefinitionName: 'day', defaultDateOffsetTime: -86_400_000 }),
    field('enum', { fieldDefinitionName: 'site', defaultValue: 'office' }),
    field('string', { fieldDefinitionName: 'name' }),
  ];
  expect(getInitialValues(fields)).toEqual({
    day: '2026-03-09T09:30:00.000Z',
    site: 'office',
    name: null,
  });
  jest.useRealTimers();
});

// In the last row the values hold no "site", so the condition fails, the field is hidden and its
// missing value is no error.
it.each<[string, FieldDefinition, unknown, boolean]>([
  ['an empty required text', field('string', { required: true }), '', true],
  ['no choice where one is required', field('enum-multi', { required: true }), [], true],
  ['a required box without its tick', field('boolean', { required: true }), false, true],
  ['half an address', field('email'), 'ana@example', true],
  ['a number with letters', field('number'), '12b', true],
  ['a number', field('number'), '120', false],
  ['an optional number that is left empty', field('number'), null, false],
  ['an optional address that is left empty', field('email'), '', false],
  [
    'a required field that is hidden',
    field('string', { required: true, displayConditions: [{ targetFieldName: 'site', values: ['a'] }] }),
    null,
    false,
  ],
])('checks %s', (_case, definition, value, isWrong) => {
  // A field that passes gets no key at all, so the presence of the key is the result.
  expect('field' in validateFields([definition], { field: value })).toBe(isWrong);
});
