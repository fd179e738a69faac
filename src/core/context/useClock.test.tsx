/*
 * Checks that useClock dispatches the present time as soon as the page reports a change of
 * visibility, and keeps a single timer.
 */
import { renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { makeState } from '@/core/model/testing/makers';
import { CLOCK_MOVED } from '@/core/store/actions/appActionTypes';
import { configureStore } from '@/core/store/store';
import { useClock } from './useClock';

it('tells the time of the morning as soon as somebody looks at a phone that slept', () => {
  jest.useFakeTimers();
  const times: unknown[] = [];
  const store = configureStore()((state = makeState(), action) => {
    if (action.type === CLOCK_MOVED) times.push(action.timestamp);
    return state;
  });
  renderHook(useClock, { wrapper: ({ children }) => <Provider store={store as never}>{children}</Provider> });
  // The timer stands still meanwhile.
  const morning = Date.now() + 8 * 3_600_000;
  // This moves the date but fires no timers, so the last time can only come from the event.
  jest.setSystemTime(morning);
  document.dispatchEvent(new Event('visibilitychange'));
  expect(times.at(-1)).toBe(morning);
  // A second timer would go on rescheduling itself beside the first.
  expect(jest.getTimerCount()).toBe(1);
});
