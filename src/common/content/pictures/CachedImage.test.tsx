/*
 * Renders CachedImage over a small Redux store whose reducer knows one action, the removal of a
 * device copy. Load and error events are fired by hand, and the src attribute then tells which
 * source is in use. The component's module remembers loaded addresses for as long as it lives, so
 * the tests keep to different addresses.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Map } from 'immutable';
import { Provider } from 'react-redux';
import { applyMiddleware, legacy_createStore } from 'redux';
import { thunk } from 'redux-thunk';
import { makeState } from '@/core/model/testing/makers';
import { OFFLINE_DIR } from '@/core/offline/localCopies';
import { REMOVE_OFFLINE_FILE_DEFINITLY } from '@/core/store/actions/generalActionTypes';
import type { AppState } from '@/core/store/state/AppState';
import type { StoredFile } from '@/core/store/state/offline';
import type { AppAction } from '@/core/store/types';
import { CachedImage } from './CachedImage';

const copy: StoredFile = { localFileName: 'copy.jpg', ids: [], priority: false, size: 1, date: 1 };

/** A device that holds copies of some pictures. */
const open = (pictures: Parameters<typeof CachedImage>[0], copiedUrls: readonly string[] = []) => {
  const usual = makeState();
  const start: AppState = {
    ...usual,
    offlineFiles: { ...usual.offlineFiles, files: Map(copiedUrls.map((url) => [url, copy])) },
  };
  // The store gets no preloaded state, so the default parameter supplies the first one.
  const reduce = (state: AppState = start, { type, payload }: AppAction): AppState =>
    type === REMOVE_OFFLINE_FILE_DEFINITLY
      ? { ...state, offlineFiles: { ...state.offlineFiles, files: state.offlineFiles.files.delete(payload) } }
      : state;
  const store = legacy_createStore(reduce, undefined, applyMiddleware(thunk) as never);
  const draw = (next: typeof pictures) => (
    <Provider store={store as never}>
      <CachedImage accessibilityLabel="A lift" {...next} />
    </Provider>
  );
  const { rerender } = render(draw(pictures));
  // Rerendering keeps the tree mounted, so a test sees how the component takes new props and not a
  // fresh start.
  return { store, change: (next: typeof pictures) => rerender(draw(next)) };
};

/**
 * Finds the broken view as well, because it carries the same role and label. Having no src, it
 * makes source() return null.
 */
const picture = () => screen.getByRole('img', { name: 'A lift' });
const source = () => picture().getAttribute('src');

it('turns to the address when the copy on the device fails, which goes once the address can be shown', async () => {
  const { store } = open({ url: 'site/a.jpg' }, ['site/a.jpg']);
  expect(source()).toBe(`${OFFLINE_DIR}/copy.jpg`);
  await act(async () => fireEvent.error(picture()));
  expect(source()).toBe('site/a.jpg');
  // The failed copy is still there: it goes only after the address has loaded, as the next steps
  // show.
  expect((store.getState() as AppState).offlineFiles.files.size).toBe(1);

  await act(async () => fireEvent.load(picture()));
  expect(source()).toBe('site/a.jpg');
  expect((store.getState() as AppState).offlineFiles.files.size).toBe(0);
});

it('is broken only when the address itself failed, and starts afresh with the next one', () => {
  const { change } = open({ url: 'site/b.jpg' });
  fireEvent.error(picture());
  expect(source()).toBeNull();
  // The address is the key of the inner component, so a new one mounts it anew and drops the
  // failure.
  change({ url: 'site/c.jpg' });
  expect(source()).toBe('site/c.jpg');
});

it('tries again by itself: the line may be back', () => {
  // Set before rendering, so that the retry timer is already a fake one when it starts.
  jest.useFakeTimers();
  open({ url: 'site/e.jpg' });
  fireEvent.error(picture());
  // 2000 is the first of the retry pauses, and the timer sets state, which is why act wraps it.
  act(() => jest.advanceTimersByTime(2000));
  expect(source()).toBe('site/e.jpg');
  jest.useRealTimers();
});

it('shows the thumbnail until the picture has loaded once, and tells of the first layer only', () => {
  const onAnyImageLoad = jest.fn();
  const urls = { url: 'site/d.jpg', thumbnailUrl: 'mobile/d.jpg' };
  const { change } = open({ ...urls, onAnyImageLoad });
  // The thumbnail has no label, so it is looked up by its address.
  const thumbnail = document.querySelector('[src="mobile/d.jpg"]');
  if (!thumbnail) throw new Error('No thumbnail');
  fireEvent.load(thumbnail);
  fireEvent.load(picture());
  expect(onAnyImageLoad).toHaveBeenCalledTimes(1);

  // Going to another address and back mounts the picture anew. Its address has been remembered as
  // loaded, so no fade starts and no thumbnail is drawn.
  change({ url: 'site/other.jpg' });
  change(urls);
  expect(document.querySelector('[src="mobile/d.jpg"]')).toBeNull();
});
