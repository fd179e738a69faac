/*
 * Follows the menu to each of its screens and tests the browser's history around dialogs, repeated
 * visits and leaving the app. Dialogs are expected to take up the first step back while the page
 * beneath stays, except where the browser lacks the means for it. The tests look at the address
 * and at the content together, since after a step back the two could differ.
 */
import { expect, test } from './support/app';
import { pressBack } from './support/browserSteps';

/** Where each entry leads, and what stands at the top there. */
const ENTRIES = [
  ['Rankings', '/rankings'],
  ['My progress', '/profile'],
  ['Tips', '/edit-tips'],
  ['Sessions', '/sessions'],
  ['Chatbot', '/chatbot'],
  ['Notifications', '/notifications'],
  ['Battles', '/battle-list'],
  ['Contributors', '/authors'],
  ['Suggest quiz', '/suggest-content'],
  ['Settings', '/settings'],
  ['Search by code', '/scanner'],
  ['Home', '/home'],
] as const;

test('a link with a token signs in, and every entry of the menu opens its screen', async ({ app, page }) => {
  await page.goto(`${app.url}/?token=login-alex`);
  await expect(page.getByText('When someone collapses').first()).toBeVisible();
  // Read once without waiting, so the token must be gone from the address by the time home is
  // drawn.
  expect(page.url()).not.toContain('token');

  for (const [entry, path] of ENTRIES) {
    await page.getByRole('button', { name: 'Menu', exact: true }).first().click();
    await page.getByRole('button', { name: entry, exact: true }).last().click();
    // Only the path is compared, and only in part, as the screens lie below a common prefix.
    await expect.poll(() => new URL(page.url()).pathname).toContain(path);
    await expect(page.getByRole('button', { name: 'Support request' })).toBeHidden();
    // The next round begins with this button, so each screen has to offer it.
    await expect(page.getByRole('button', { name: 'Menu', exact: true }).first()).toBeVisible();
  }
});

test("the browser's way back takes away what lies over a page, and the page stays", async ({ app, page }) => {
  await app.signInToHome();
  await page.getByText('980 pts').first().click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await pressBack(page);
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page).toHaveURL(/home/);

  await app.button('Menu').click();
  await app.button('Settings').click();
  const language = app.button(/English/);
  await language.click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await pressBack(page);
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page).toHaveURL(/settings/);
  await expect(language).toBeVisible();

  // Closing the dialog must not have used up the step to home: this one leads there, and forward
  // leads back to settings.
  await page.goBack();
  await expect(page).toHaveURL(/home/);
  await page.goForward();
  await expect(page).toHaveURL(/settings/);

  // Each visit counts, also the second one to the same entry.
  for (const entry of ['Home', 'Settings']) {
    await app.button('Menu').click();
    await app.button(entry).click();
    await expect(page).toHaveURL(new RegExp(entry, 'i'));
  }
  // The visits so far are home, settings, home, settings. Three steps back from the last one pass
  // the others in reverse; a visit that wasn't recorded would break the order.
  for (const address of [/home/, /settings/, /home/]) {
    await page.goBack();
    await expect(page).toHaveURL(address);
  }
});

test('whoever goes back twice while the page is busy sees the page that the address names', async ({
  app,
  page,
}) => {
  await app.signInToHome();
  await app.button('Menu').click();
  await app.button('Settings').click();
  await app.button(/English/).click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.evaluate(() => {
    // The timer lets `evaluate` return at once. The loop then blocks the page for half a second,
    // so both steps back arrive while it can't react.
    setTimeout(() => {
      const end = Date.now() + 500;
      while (Date.now() < end);
    });
  });
  await pressBack(page);
  // The first step belongs to the dialog, the second to the settings page, so home must be shown
  // in the end.
  await pressBack(page);
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page.getByText('When someone collapses').first()).toBeVisible();
  await expect(page).toHaveURL(/home/);
});

test('in a browser that does not ask before it goes back, a dialog goes with its page', async ({
  app,
  page,
}) => {
  // Runs before the page's own scripts, so they find no Navigation API from the start.
  await page.addInitScript(() => Object.defineProperty(window, 'navigation', { value: undefined }));
  await app.signInToHome();
  await app.button('Menu').click();
  await app.button('Settings').click();
  await app.button(/English/).click();
  await expect(page.getByRole('dialog')).toBeVisible();
  // Here a single step takes away both the dialog and the settings page, unlike in the tests
  // above.
  await page.goBack();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page).toHaveURL(/home/);
  await expect(page.getByText('When someone collapses').first()).toBeVisible();
});

test('whoever leaves the app by the way back and comes forward again finds the page, and is still signed in', async ({
  app,
  page,
}) => {
  await app.signInToHome();
  await page.getByRole('tab', { name: /Feed/ }).click();
  // The reload drops what the page held in memory, so what follows rests on what the browser
  // keeps.
  await page.reload();
  await expect(page.getByRole('tab', { name: /Feed/ })).toBeVisible();
  await page.goBack();
  // One step from the feed reaches the blank page the browser began with, so neither the sign-in
  // nor the change of tab may leave an entry in between.
  await expect(page).toHaveURL('about:blank');
  await page.goForward();
  await expect(page).toHaveURL(/logged\/home\/flux/);
  await expect(page.getByRole('tab', { name: /Feed/ })).toBeVisible();
});
