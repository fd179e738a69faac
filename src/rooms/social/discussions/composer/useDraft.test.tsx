/*
 * Mounts the hook twice under one key and one store, and moves fake timers past the pause in
 * typing, so that text from one field reaches the other through the store. A cleared draft must
 * stay empty even after both fields have unmounted.
 */
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { makeState } from '@/core/model/testing/makers';
import { comment } from '@/core/store/slices/comment';
import { configureStore } from '@/core/store/store';
import { useDraft } from './useDraft';

it('gives two fields of one place the same text, which is gone from both once it was sent', () => {
  jest.useFakeTimers();
  const store = configureStore()((state = makeState(), action) => ({
    ...state,
    comment: comment(state.comment, action),
  }));
  const wrapper = ({ children }: { readonly children: ReactNode }) => (
    <Provider store={store as never}>{children}</Provider>
  );
  const open = () => renderHook(() => useDraft('lesson'), { wrapper });
  const write = (field: ReturnType<typeof open>, text: string): void =>
    act(() => field.result.current.setDraft({ text, linked: [] }));
  // 1000 ms outlasts the hook's pause of 400 ms, so a waiting draft is kept.
  const rest = (): void => act(() => void jest.advanceTimersByTime(1000));

  const atTheEnd = open();
  write(atTheEnd, 'Well');
  rest();
  const inThePanel = open();
  expect(inThePanel.result.current.draft.text).toBe('Well');

  write(inThePanel, 'Well done');
  write(inThePanel, 'Well done!');
  rest();
  expect(atTheEnd.result.current.draft.text).toBe('Well done!');

  // No rest follows: clearing has to reach the store without the timer.
  act(() => inThePanel.result.current.clearDraft());
  inThePanel.unmount();
  expect(atTheEnd.result.current.draft.text).toBe('');
  // Unmounting keeps what the field last held, so a stale 'Well done!' here would come back in the
  // next one.
  atTheEnd.unmount();
  expect(open().result.current.draft.text).toBe('');
});
