/*
 * Checks a refused registration twice: Alex waits for it and is told, while Zoe has already gone
 * elsewhere when it arrives and must not be disturbed. Both join through the same helper, and
 * Zoe's request is held back by a route until she has reached the search.
 */
import { App, expect, test } from './support/app';

/** Nobody can register for it before tomorrow. */
const CODE = 'aid6tt';
const REFUSAL = /registration date is in the past or not yet available/;

const join = async ({ page, url }: App): Promise<void> => {
  await page.goto(`${url}/logged/home/sessions`);
  await page.getByRole('textbox', { name: 'Enter your session code' }).fill(CODE);
  await page.keyboard.press('Enter');
};

test('a session refuses who comes at the wrong time, and leaves those alone who have gone on', async ({
  app,
  page,
  browser,
}) => {
  test.setTimeout(150_000);
  await app.signInToHome();
  await join(app);
  await expect(page.getByText(REFUSAL).first()).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Enter your session code' })).toBeVisible();

  const zoePage = await (await browser.newContext()).newPage();
  const zoe = new App(zoePage, app.url, app.serviceUrl);
  await zoe.signIn(undefined, 'zoe@example.org');
  await expect(zoePage.getByText('Zoe Hart').first()).toBeVisible({ timeout: 20_000 });
  // A promise runs its function at once, so this holds the real resolve long before the test calls
  // it.
  let answer = (): void => {};
  const isAnswered = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await zoePage.route(/\/register/, async (route) => {
    await isAnswered;
    await route.continue();
  });
  const refusal = zoePage.waitForResponse(/\/register/);
  await join(zoe);
  await zoe.button('Quit').click();
  await zoe.button('Previous').click();
  await zoe.button('Search').click();
  await expect(zoePage).toHaveURL(/search/);
  // Let go only when the search is open; sooner, the refusal would meet somebody who still waits
  // for it.
  answer();
  expect((await refusal).status()).toBe(410);
  // A count of 0 holds at once, so without this second a late message or jump would go unseen.
  await zoePage.waitForTimeout(1000);
  await expect(zoePage).toHaveURL(/search/);
  await expect(zoePage.getByText(REFUSAL)).toHaveCount(0);
});
