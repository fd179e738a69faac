/*
 * Checks the way back against the test browser's real history. The second test relies on the first
 * having called watchWayBack, whose listener and replaced `go` stay in place.
 */
import { waitFor } from '@testing-library/react';
import { takeWayBack, watchWayBack } from './wayBack.web';

it('takes the app back by as many pages as it asks for in a browser that names no entries', async () => {
  watchWayBack();
  for (const page of ['/one', '/two', '/three']) window.history.pushState(null, '', page);
  const arrival = new Promise((arrive) => {
    window.addEventListener('popstate', arrive, { once: true });
  });
  // The pushed states are null and give no names, so travelByName falls back to the browser's own
  // `go`.
  window.history.go(-2);
  await arrival;
  expect(window.location.pathname).toBe('/one');
});

it('closes a dialog with its page for whoever goes back right after the app itself did', async () => {
  for (const page of ['/list', '/page']) window.history.pushState(null, '', page);
  window.history.go(-1);
  await waitFor(() => expect(window.location.pathname).toBe('/list'));
  const leave = jest.fn();
  takeWayBack(leave);
  window.history.back();
  await waitFor(() => expect(leave).toHaveBeenCalled());
});
