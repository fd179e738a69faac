/*
 * Checks that the toast shortcuts fall back on their own type and text when the options lack
 * usable ones, and that equal toasts are merged. The tests share the module's one list, which
 * isn't emptied between them, so the first reads only its last entry.
 */
import { initCommonI18nBundle } from '@/design-system/strings/initCommonI18nBundle';
import { defaultErrorToast, defaultSuccessToast, getToasts, showToast } from './toasts';

beforeAll(() => initCommonI18nBundle({}));

const usualText = 'An error occurred, please try again later';

it.each([
  ['nothing', undefined, { type: 'error', text: usualText }],
  ['another type', { type: 'success' }, { type: 'success', text: usualText }],
  ['a text', { text: 'No network' }, { type: 'error', text: 'No network' }],
  [
    'a failure as it came',
    { type: 'FETCH_REJECTED', text: { code: 1 }, title: 7 },
    { type: 'error', text: usualText },
  ],
])('a failed operation that gives %s says what went wrong', (_name, options, expected) => {
  defaultErrorToast(options as Parameters<typeof defaultErrorToast>[0]);
  const { type, title, text } = getToasts().at(-1) ?? {};
  expect({ type, title, text }).toEqual({ title: undefined, ...expected });
});

// The second success toast replaces the first, and "Saved" differs in its text, so 2 are left. The
// filter leaves out the success toast with the error text, which an earlier case put in the list.
it('says once what several say together', () => {
  defaultSuccessToast();
  defaultSuccessToast();
  showToast({ type: 'success', text: 'Saved' });
  expect(getToasts().filter(({ type, text }) => type === 'success' && text !== usualText)).toHaveLength(2);
});
