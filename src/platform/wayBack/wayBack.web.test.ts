import { watchWayBack } from './wayBack.web';

it('takes the app back by as many pages as it asks for in a browser that names no entries', async () => {
  watchWayBack();
  for (const page of ['/one', '/two', '/three']) window.history.pushState(null, '', page);
  const arrival = new Promise((arrive) => {
    window.addEventListener('popstate', arrive, { once: true });
  });
  window.history.go(-2);
  await arrival;
  expect(window.location.pathname).toBe('/one');
});
