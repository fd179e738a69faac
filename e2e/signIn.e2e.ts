/*
 * Follows people into the app and out of it: the steps of the sign-in, the way back between them,
 * signing out, and links that have to wait for a sign-in. Where a session should have lasted or
 * ended, the app is opened afresh, since only that shows what the browser has kept. The last test
 * watches which fonts are fetched, and when.
 */
import { expect, LESSONS, lessonId, test } from './support/app';
import { pressBack } from './support/browserSteps';

test('a wrong password is told, the right one opens the home screen', async ({ app, page }) => {
  await app.signIn('wrong-123');
  await expect(page.getByText('Invalid password and / or email').first()).toBeVisible();

  // Only the password is typed again: after a refusal its step stays open, and the email address
  // is not asked for anew.
  await page.locator('input[type=password]').fill('practice-123');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Alex Martin').first()).toBeVisible();
  await expect(page.getByText('When someone collapses').first()).toBeVisible();
  await expect(page.getByText('50', { exact: true }).first()).toBeVisible();
});

test('the way back of the browser leads to the step before, and not out of the app', async ({
  app,
  page,
}) => {
  await page.goto(app.url);
  await page.getByRole('textbox').fill('alex@example.org');
  await page.keyboard.press('Enter');
  // The second step has to be there first. Going back from the first one would lead out of the
  // app.
  await expect(page.locator('input[type=password]')).toBeVisible();
  await pressBack(page);
  await expect(page.getByText('Enter your email address')).toBeVisible();
});

test('signing out needs a new sign-in, which brings everything back', async ({ app, page }) => {
  await app.signInToHome();
  await app.button('Menu').click();
  await app.button('Settings').click();
  await app.button('Log out').click();
  await expect(page.getByText('Enter your email address')).toBeVisible();
  // An address deep in the app has to ask for the sign-in too, and not show what was there before.
  await page.goto(`${app.url}/logged/home/content`);
  await expect(page.getByText('Enter your email address')).toBeVisible();

  await app.signInToHome();
  await app.openLesson(LESSONS.LIFTING);
  await expect(page.getByText('Capsule successfully completed')).toBeVisible();
});

test('the address of the sign-in ends a session that was left open, and the next one signs in', async ({
  app,
  page,
}) => {
  await app.signInToHome();
  await page.goto(`${app.url}/login`);
  await expect(page.getByText('Enter your email address')).toBeVisible();
  // The plain address is tried as well: it shows that the session has ended, and was not just
  // hidden behind the sign-in page.
  await page.goto(app.url);
  await expect(page.getByText('Enter your email address')).toBeVisible();
  await expect(page).toHaveTitle('ORVA');
});

test('whoever has signed in stays so, though the page is closed while it still draws the home screen', async ({
  app,
  page,
  context,
}) => {
  // Waits for the password field to vanish and then blocks the page's thread for five seconds.
  // Nothing that the page puts off until later can run in that time, so what keeps the session
  // must be stored already when the page is closed.
  await page.addInitScript(() => {
    let wasAsked = false;
    new MutationObserver(() => {
      const isAsked = Boolean(document.querySelector('input[type=password]'));
      // Without wasAsked the first change in the page, long before any password is asked for,
      // would set this off.
      if (wasAsked && !isAsked) {
        console.log('busy');
        const end = Date.now() + 5000;
        while (Date.now() < end);
      }
      wasAsked = isAsked;
    }).observe(document, { childList: true, subtree: true });
  });
  // Listens before the sign-in begins, as the message could otherwise be gone before anybody waits
  // for it.
  const isBusy = page.waitForEvent('console', (message) => message.text() === 'busy');
  await app.signIn();
  await isBusy;
  await page.close();
  // A page of the same context shares the storage of the closed one, which is all that can carry
  // the session over.
  const next = await context.newPage();
  await next.goto(app.url);
  await expect(next.getByText('Alex Martin').first()).toBeVisible();
});

test('a link into the app leads there after the sign-in that it needs', async ({ app, page }) => {
  await app.openLesson(LESSONS.LIFTING);
  await expect(page.getByText('Enter your email address')).toBeVisible();
  await app.typeAccount();
  await expect(page.getByText('Your back remembers every load.')).toBeVisible();
});

test('whoever scans the code of a session is in it after the sign-in', async ({ app, page }) => {
  await page.goto(
    `${app.url}/logged/home/capsule/${lessonId(74)}/session/5eed08000000000000000008?forceRegister=true`,
  );
  await expect(page.getByText('Enter your email address')).toBeVisible();
  await app.typeAccount();
  await expect(page.getByText('Live session will start soon')).toBeVisible({ timeout: 20_000 });
});

test("the app's own type comes after the first screen, and only what English needs of it", async ({
  app,
  page,
}) => {
  const fetched: string[] = [];
  page.on('request', (request) => {
    // An address outside the fonts folder gives no match; the empty list then leaves name
    // undefined, and the request is passed over.
    const [, name] = /\/fonts\/(.+)$/.exec(request.url()) ?? [];
    if (name) fetched.push(name);
  });
  await page.goto(app.url);
  await expect(page.getByText('Enter your email address')).toBeVisible();
  expect(fetched).toEqual([]);
  // The poll compares the whole list in its order, so a further font fetched by then would fail
  // it.
  await expect.poll(() => fetched).toEqual(['inter.css', 'inter-latin.woff2']);
});
