/*
 * Drives the sessions' place through a series of loading statuses and checks whether grey rows or
 * the sessions show. Each test gets a function that sets a status, lets time pass and returns the
 * text on the page.
 */
import { act, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { makeState } from '@/core/model/testing/makers';
import type { LoadingStatus } from '@/core/store/state/common';
import { SessionsPlace } from './SessionsPlace';

jest.mock('./SessionWidgets', () => ({ SessionWidgets: () => 'the sessions' }));
jest.mock('@/common/page/GreyRows', () => ({ GreyRows: () => 'grey rows' }));

const draw = (first: LoadingStatus, isFetchingAll = true) => {
  // The type of an action is the next status. Redux starts a store with an action of its own whose
  // type begins with "@@"; that one yields the first status.
  const store = createStore((_state: unknown, { type }: { type: string }) =>
    makeState({
      lessonSession: { status: (type.startsWith('@@') ? first : type) as LoadingStatus },
      appContextNatif: { 'global-loading': isFetchingAll },
    }),
  );
  const { container } = render(
    <Provider store={store}>
      <SessionsPlace margin={16} gap={24} />
    </Provider>,
  );
  return (status: NonNullable<LoadingStatus>, wait = 0): string | null => {
    act(() => {
      store.dispatch({ type: status });
    });
    // A second act, so that timers set by effects of the new status exist before the clock moves.
    act(() => {
      jest.advanceTimersByTime(wait);
    });
    return container.textContent;
  };
};

beforeEach(() => jest.useFakeTimers());

it('keeps a place for the first sessions, and closes it once when there are none', () => {
  const turn = draw(null);
  expect(turn('loading')).toBe('grey rows');
  expect(turn('loading-success', 400)).toBe('the sessions');
  expect(turn('loading')).toBe('the sessions');
});

it('keeps none for who is known to have no sessions', () => {
  expect(draw('loading-success')('loading')).toBe('the sessions');
});

it('keeps none for a request that the page of the sessions gave up', () => {
  expect(draw(null, false)('loading')).toBe('the sessions');
});
