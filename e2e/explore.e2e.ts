/*
 * Walks through the explore tab, the search, the code entry and the tracks as a signed-in user.
 * Each test signs in through `app` first and then judges only what the page shows or what its
 * address says. Several tests bend the network to reach a state: they cut the line, rewrite or
 * abort answers by pattern, or have one path answered with an error. Such a change has to be in
 * place before the step whose requests it is meant to catch.
 */
import { expect, test } from './support/app';

test('a category leads to a track, and the track to one of its capsules', async ({ app, page }) => {
  await app.signInToHome();
  await page.getByRole('tab', { name: /Explore/ }).click();
  const safety = page.getByRole('group', { name: 'Safety' });
  await safety.scrollIntoViewIfNeeded();
  await safety.getByRole('button', { name: /^Tracks/ }).click();
  // Names given as strings match by substring, so more than one button may fit; `.last()` settles
  // on one, where a plain click would fail on several.
  await page.getByRole('button', { name: 'Track Safe at work' }).last().click();

  await page.getByRole('button', { name: /^Machines/ }).click();
  await page.getByRole('button', { name: 'Forklift basics: the test' }).click();
  await expect(page).toHaveURL(/start/);
  await page.goBack();
  // The section was opened by hand before the capsule was entered, so the way back has to restore
  // that state and not just the address.
  await expect(page.getByRole('button', { name: /^Machines/ })).toHaveAttribute('aria-expanded', 'true');
});

test('a search answers from the device while the line is dead', async ({ app, page }) => {
  await app.signInToHome();
  await page.getByRole('button', { name: 'Search', exact: true }).click();
  await expect(page.getByRole('textbox', { name: 'Search' })).toBeFocused();
  // The line is cut only once the field has the focus, so the search screen is loaded and the
  // typed word has to be answered from what the device holds.
  await page.context().setOffline(true);
  await page.keyboard.type('fire');
  await expect(page.getByText('2 capsules', { exact: true })).toBeVisible();
  await expect(page.getByRole('status').filter({ hasText: '1 tip, 2 capsules' })).toBeAttached();
  // The hint stays as long as the service can't be asked, and has to go once the line is back.
  await expect(page.getByText('Refining search...')).toBeVisible();

  await page.context().setOffline(false);
  await expect(page.getByText('Refining search...')).toBeHidden();
  await page.getByRole('button', { name: 'Fire: the first minutes' }).click();
  await expect(page).toHaveURL(/start/);
});

test('a code opens a capsule that is in no list', async ({ app, page }) => {
  await app.signInToHome();
  await page.goto(`${app.url}/logged/scanner`);
  const field = page.getByRole('textbox');
  await field.fill('nothing');
  await expect(page.getByRole('alert')).toContainText('The code is invalid.');
  // `fill` replaces the rejected text, so the field holds only the valid code when Start is
  // pressed.
  await field.fill('night7');
  await page.getByRole('button', { name: 'Start' }).click();
  await expect(page.getByRole('heading', { name: 'Shown with a code' })).toBeVisible();
});

test('a code opens a track that is new to the device, with its capsules, and asks again for those that were lost', async ({
  app,
  page,
}) => {
  const track = '5eed06000000000000000001';
  // Set by the first handler below and read by the second, which answers for the code with it.
  let data: object | undefined;
  await page.route(/\/tracks\/200\/1|\/lessons\/(private|catalog\/200\/1)(\?|$)/, async (route) => {
    const response = await route.fetch();
    const { results } = await response.json();
    // `??=` keeps the first hit. An answer without the track, such as a list of lessons, leaves
    // the variable undefined for a later one to fill.
    data ??= results.find(({ _id }: { _id: string }) => _id === track);
    // One handler serves two kinds of list: tracks are dropped by their own id, lessons as soon as
    // the track is among those that give access to them, even if others do too.
    const isList = route.request().url().includes('/tracks/');
    const others = results.filter(
      (item: { readonly _id: string; readonly _accessingTrackIds: readonly string[] }) =>
        isList ? item._id !== track : !item._accessingTrackIds.includes(track),
    );
    await route.fulfill({ response, json: { results: others } });
  });
  // `data` is read when the code is looked up, not here, so the list of tracks must have been
  // fetched by then; the sign-in comes first for that reason.
  await page.route(/\/content\/bycode\//, (route) => route.fulfill({ json: { type: 'track', data } }));
  await page.route(/\/lessons\/track\//, (route) => route.abort());
  await app.signInToHome();
  await page.goto(`${app.url}/logged/scanner`);
  await page.getByRole('textbox').fill('path1');
  await page.getByRole('button', { name: 'Start' }).click();
  await expect(page.getByText('No Internet connection')).toBeVisible();
  // The abort has to be lifted before Retry is pressed, or the second attempt would fail like the
  // first.
  await page.unroute(/\/lessons\/track\//);
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(page.getByRole('button', { name: /^Machines/ })).toBeVisible();
});

test('whoever leaves the search in the moment in which it opens is back where they were', async ({
  app,
  page,
}) => {
  await app.signInToHome();
  // Faster than a test's own hand: each button is pressed as soon as it is drawn.
  await page.addInitScript(() => {
    const names = ['Search', 'Previous'];
    const press = (): void => {
      // Only the front of the queue is looked for. With both names used up, the selector asks for
      // the label "undefined" and `shift` returns nothing, so no further click can happen.
      const button = document.querySelector<HTMLElement>(`[aria-label=${names[0]}]`);
      if (button && names.shift()) button.click();
    };
    new MutationObserver(press).observe(document, { childList: true, subtree: true });
  });
  // An init script runs only in documents loaded after it was added, hence this navigation after
  // the sign-in.
  await page.goto(`${app.url}/logged/home/explore`);
  await page.waitForRequest(/user\/skills/);
  // The address may be right already, and the check below would then pass at once; the pause gives
  // a late change of page time to show.
  await page.waitForTimeout(1000);
  await expect(page).toHaveURL(/explore$/);
});

test('nobody is turned away from a track while the service fails to answer', async ({ app, page }) => {
  const track = '5eed0600000000000000ffff';
  await app.signInToHome();
  await app.turn('answer', { path: `user/tracks/${track}`, status: 503 });
  await page.goto(`${app.url}/logged/home/tracks/${track}`);
  // The failed answer must lead to an offer to retry. The refusal is expected only after the
  // second attempt.
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(page.getByText('you do not have access to this track')).toBeVisible();
});

test('a reload shows the list that was chosen', async ({ app, page }) => {
  await app.signInToHome();
  await page.goto(`${app.url}/logged/home/lesson/list?social=favorite`);
  const title = page.getByRole('heading', { name: 'My favorites' });
  await expect(title).toBeVisible();
  // The list named in the address already counts as one filter; the type chosen next makes it two.
  await page.getByRole('button', { name: 'Filters (1)' }).click();
  await page.getByText('Digital', { exact: true }).click();
  await page.getByRole('button', { name: 'Apply' }).click();
  await expect(page).toHaveURL(/social=favorite/);
  await expect(page).toHaveURL(/types=digital/);
  await page.reload();
  await expect(title).toBeVisible();
  await expect(page.getByRole('button', { name: 'Filters (2)' })).toBeVisible();
});
