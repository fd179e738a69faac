/*
 * Runs the form state hook against a real store to show how drafts outlive a form and how a
 * conflict with a newer record is settled. Each test opens forms one after another on the same
 * store and under the same draft key; unmounting the earlier one writes its pending draft at once,
 * so no test waits for the typing pause.
 */
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { INIT_USER_FROM_TOKEN } from '@/core/store/actions/generalActionTypes';
import { buildReducers } from '@/core/store/reducers';
import { configureStore } from '@/core/store/store';
import { keepFormDraft } from './useFormDraft';
import { useFormState } from './useFormState';

// Jest lifts this call above the imports, so whatever loads the device storage gets the mock,
// whose reads find nothing.
jest.mock('@/platform/keyValueStore/keyValueStore', () => ({
  deviceStorage: { getItem: async () => undefined },
}));

const open = (store: object, initialValues: Readonly<Record<string, unknown>>, onSubmit = jest.fn()) =>
  renderHook(() => useFormState({ initialValues, onSubmit, draftKey: 'user' }), {
    wrapper: ({ children }: { readonly children: ReactNode }) => (
      <Provider store={store as never}>{children}</Provider>
    ),
  });

const makeStore = () => {
  const store = configureStore()(buildReducers());
  // keepFormDraft writes nothing without a user token, so every draft here depends on this
  // sign-in.
  store.dispatch({ type: INIT_USER_FROM_TOKEN, token: 'sam' });
  return store;
};

it('brings back only what was touched, and only where the record is still the same', () => {
  const store = makeStore();
  const first = open(store, { name: 'Tom', email: 'tom@a', locker: '1' });
  act(() => first.result.current.change('email', 'tom@b'));
  act(() => first.result.current.change('locker', '2'));
  first.unmount();

  // The email was changed from "tom@a", but the record now says "thomas@c", so that change is left
  // out. The locker is still "1" in the record, so the typed "2" returns.
  const later = open(store, { name: 'Thomas', email: 'thomas@c', locker: '1' });
  expect(later.result.current.values).toEqual({ name: 'Thomas', email: 'thomas@c', locker: '2' });
  expect(later.result.current.isBroughtBack).toBe(true);
  act(() => later.result.current.drop());
  expect(later.result.current.values.locker).toBe('1');
  later.unmount();
  // drop also removed the kept draft, so a form opened afterwards starts from its record alone.
  expect(open(store, { locker: '1' }).result.current.isBroughtBack).toBe(false);
});

it('takes over what an earlier version kept, which was all values', () => {
  const store = makeStore();
  // This older shape has no "mine" and "base", so it is compared with the record: the name is
  // equal and counts as untouched, while the emptied email counts as a change.
  store.dispatch(keepFormDraft('user', { name: 'Tom', email: '' }));
  const { result, unmount } = open(store, { name: 'Tom', email: 'tom@a', locker: '1' });
  expect(result.current.values).toEqual({ name: 'Tom', email: '', locker: '1' });
  act(() => result.current.change('locker', '2'));
  unmount();
  const later = open(store, { name: 'Thomas', email: 'tom@a', locker: '1' });
  expect(later.result.current.values).toEqual({ name: 'Thomas', email: '', locker: '2' });
});

it.each([
  ['mine', { name: 'Mine', locker: '9' }],
  ['theirs', { name: 'Theirs', locker: '9' }],
] as const)('asks which version counts where both changed the same: %s', (version, expected) => {
  // Answers each sending at once with a newer record, in which both the name and the locker differ
  // from what the form started with.
  const submit = jest.fn((_values, _setSubmitting, { askWhich }) =>
    askWhich({ name: 'Theirs', locker: '9' }),
  );
  const store = makeStore();
  const { result: form, unmount } = open(store, { name: 'Old', locker: '1' }, submit);
  act(() => form.current.change('name', 'Mine'));
  act(() => form.current.submit());
  expect([form.current.mustChoose, form.current.isSubmitting]).toEqual([true, false]);
  act(() => form.current.choose(version));
  expect(form.current.values).toEqual(expected);
  act(() => form.current.submit());
  // After the choice the newest record is the base. "Mine" still differs from it and is sent as a
  // change; with "theirs" nothing differs.
  const { changes } = submit.mock.lastCall?.[2] ?? {};
  expect(changes?.mine).toEqual(version === 'mine' ? { name: 'Mine' } : {});
  // What was chosen is still there when the answer gets lost.
  unmount();
  expect(open(store, { name: 'Theirs', locker: '9' }).result.current.values).toEqual(expected);
});
