/*
 * Checks that the host gives each waiting banner its full time, even when two are alike.
 */
import { act, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { addNotification } from '@/core/context/bannerThunks';
import { buildReducers } from '@/core/store/reducers';
import { configureStore } from '@/core/store/store';
import { NotificationSystemHost } from './NotificationSystemHost';

it('shows equal banners one after the other, each for its own time', () => {
  jest.useFakeTimers();
  const store = configureStore()(buildReducers());
  const banner = { title: 'Nothing to revise', duration: 5000, children: <Text>Learn first</Text> };
  store.dispatch(addNotification(banner));
  // The very same object is queued again, so nothing in the banner itself tells the two apart.
  store.dispatch(addNotification(banner));
  render(
    <Provider store={store}>
      <NotificationSystemHost />
    </Provider>,
  );
  // Wrapped in act so that React has closed one banner and started the next one's timer before the
  // clock moves on.
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time));

  wait(5000);
  expect(screen.getByRole('alert').textContent).toBe('Nothing to reviseLearn first');
  // The second banner has now stood for 4900 of its 5000, 9900 in all. The last 100 must close it.
  wait(4900);
  expect(screen.queryByRole('alert')).not.toBeNull();
  wait(100);
  expect(screen.queryByRole('alert')).toBeNull();
});
