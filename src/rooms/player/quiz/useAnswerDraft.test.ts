/*
 * Checks that a draft outlives its unmounted hook under its own key, and that without a key
 * nothing outlasts it.
 */
import { act, renderHook } from '@testing-library/react';
import { useAnswerDraft } from './useAnswerDraft';

it('keeps an answer that is being made while its question is off the screen, until it is given', () => {
  const written = [{ type: 'text', value: 'Lift with your legs' }] as const;
  const open = (key?: string) => renderHook(() => useAnswerDraft(key));
  const first = open('attempt question');
  act(() => first.result.current.change(written));
  first.unmount();
  expect(open('other attempt question').result.current.results).toEqual([]);
  const again = open('attempt question');
  // The very same array comes back, not a copy.
  expect(again.result.current.results).toBe(written);
  again.result.current.forget();
  // Forgetting removes only the kept draft: the mounted hook still shows its results, while the
  // next one to mount starts empty.
  expect(again.result.current.results).toBe(written);
  expect(open('attempt question').result.current.results).toEqual([]);

  const unnamed = open();
  act(() => unnamed.result.current.change(written));
  expect(open().result.current.results).toEqual([]);
});
