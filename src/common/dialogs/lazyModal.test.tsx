/*
 * Checks the waiting screens of `lazyModal` and `lazyPortal` against the same raised portal:
 * Escape must remove it for the second and leave it for the first. Fake timers step over the delay
 * before the screen dims.
 */
import { act, fireEvent, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { getCurrentPortal } from '@/common/dialogs/portals/modalSelectors';
import { PORTALS, showPortal } from '@/common/dialogs/portals/portals';
import { buildReducers } from '@/core/store/reducers';
import { configureStore } from '@/core/store/store';
import { lazyModal, lazyPortal } from './lazyModal';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each([
  ['what a screen raised can be given up', lazyPortal, undefined],
  ['what the account asks for can not', lazyModal, PORTALS.LESSON_SHARE_MODAL],
])('while a modal never comes, %s', async (_case, makeLazy, left) => {
  const store = configureStore()(buildReducers());
  // A promise that never settles keeps the placeholder on screen for the whole test.
  const Modal = makeLazy<'Never'>(() => new Promise(() => {}), 'Never');
  store.dispatch(showPortal(PORTALS.LESSON_SHARE_MODAL));
  render(
    <Provider store={store}>
      <Modal />
    </Provider>,
  );
  // Goes well past the 300 ms after which the veil is mounted. Only the veil listens for leaving,
  // so an earlier Escape would do nothing in either case.
  await act(() => jest.advanceTimersByTimeAsync(1000));
  fireEvent.keyDown(document.body, { key: 'Escape' });
  expect(getCurrentPortal(store.getState())?.type).toBe(left);
});
