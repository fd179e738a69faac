/*
 * Lets one player choose an alias and challenge another to a battle, then looks at the challenge
 * from the other player's side. The two work in separate browser contexts and meet only through
 * the service.
 */
import { App, expect, lessonId, test } from './support/app';

const BATTLE = 57;

test('players call each other by the names they chose, and one press makes one battle', async ({
  app,
  page,
  browser,
}) => {
  test.setTimeout(150_000);
  // A context of its own has its own cookies and storage, so Zoe's sign-in doesn't mix with that
  // of `page`.
  const zoePage = await (await browser.newContext()).newPage();
  const zoe = new App(zoePage, app.url, app.serviceUrl);
  await zoe.signIn(undefined, 'zoe@example.org');
  await expect(zoePage.getByText('Zoe Hart').first()).toBeVisible({ timeout: 20_000 });
  await zoePage.goto(`${app.url}/logged/profile`);
  await zoePage.getByRole('textbox', { name: 'Write your alias' }).fill('Captain Zoe');
  await zoe.button('Save your alias').click();
  await expect(zoePage.getByRole('heading', { name: 'Captain Zoe', exact: true })).toBeVisible();

  await zoePage.goto(`${app.url}/logged/home/capsule/${lessonId(BATTLE)}/battle`);
  await zoe.button('By name').click();
  await zoePage.getByRole('textbox').last().fill('Alex');
  await zoe.button(/Alex/).click();
  await expect(zoePage.getByText('Captain Zoe')).toBeVisible();
  // Both presses come before the page can change, so a start that isn't guarded could create two
  // battles.
  await zoe.button('Start the battle!').dblclick();
  await expect(zoePage).toHaveURL(/chapters/);

  await app.signInToHome();
  await page.goto(`${app.url}/logged/battle-list`);
  await expect(app.button(/Captain Zoe/)).toBeVisible({ timeout: 20_000 });
  // The entry is awaited first, since the count is only worth something once the list has loaded.
  // A second battle would make it 2.
  await expect(page.getByRole('button', { name: /Captain Zoe/ })).toHaveCount(1);
});
