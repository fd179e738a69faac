/*
 * Checks that a screen wrapped by `restBeneath` ignores store changes while it is covered and
 * shows them once it is on top again. Focus and the next frame are mocked, so the test decides
 * when the screen rests.
 */
import { act, render, screen } from '@testing-library/react';
import { Provider, useSelector } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { restBeneath } from './RestingBeneath';

/**
 * Not React state: a change shows only after the next `rerender`.
 */
let mockIsOnTop = true;
jest.mock('@react-navigation/native', () => ({ useIsFocused: () => mockIsOnTop }));
// Runs the work at once, so waking is over before `rerender` returns.
jest.mock('@/platform/scheduler/scheduler', () => ({
  onNextFrame: (work: () => void) => {
    work();
    return () => {};
  },
}));

const Count = () => <p>{useSelector(({ count }: { count: number }) => count)}</p>;

it('leaves a covered screen as it was, and brings it up to date when it is back on top', () => {
  const store = createStore(({ count }: { count: number } = { count: 0 }, { type }: { type: string }) => ({
    count: type === 'ADD' ? count + 1 : count,
  }));
  const draw = () => <Provider store={store}>{restBeneath({ children: <Count /> })}</Provider>;
  const { rerender } = render(draw());
  const add = () => act(() => void store.dispatch({ type: 'ADD' }));
  add();
  expect(screen.getByText('1')).toBeTruthy();

  mockIsOnTop = false;
  rerender(draw());
  // The store now holds 2, while the screen must still show 1.
  add();
  expect(screen.getByText('1')).toBeTruthy();

  mockIsOnTop = true;
  rerender(draw());
  expect(screen.getByText('2')).toBeTruthy();
});
