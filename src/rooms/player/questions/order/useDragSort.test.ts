/*
 * Checks that disabling the list during a drag ends that drag without reporting a new order.
 */
import { act, renderHook } from '@testing-library/react';
import { useDragSort } from './useDragSort';

it('lets go of a row when the time runs out under the finger, and keeps the answer as it was', () => {
  const onReorder = jest.fn();
  const scrollRef = { current: null };
  const { result, rerender } = renderHook(
    ({ isDisabled }) => useDragSort({ keys: ['one', 'two'], scrollRef, isDisabled, onReorder }),
    { initialProps: { isDisabled: false } },
  );
  act(() => result.current.start('one', 0));
  expect(result.current.activeKey).toBe('one');

  // The effect drops the drag here, so the later end finds none and returns before it reaches
  // onReorder.
  rerender({ isDisabled: true });
  expect(result.current.activeKey).toBeUndefined();
  act(() => result.current.end());
  expect(onReorder).not.toHaveBeenCalled();
});
