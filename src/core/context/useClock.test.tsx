import { renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { configureStore } from '@/core/store/store';
import { useClock } from './useClock';

it('tells the time of the morning as soon as somebody looks at a phone that slept', () => {
  jest.useFakeTimers();
  const store = configureStore()((state = {}, action) =>
    'timestamp' in action ? { now: action.timestamp } : state,
  );
  renderHook(useClock, { wrapper: ({ children }) => <Provider store={store as never}>{children}</Provider> });
  // The timer stands still meanwhile.
  const morning = Date.now() + 8 * 3_600_000;
  jest.setSystemTime(morning);
  document.dispatchEvent(new Event('visibilitychange'));
  expect(store.getState()).toEqual({ now: morning });
  expect(jest.getTimerCount()).toBe(1);
});
