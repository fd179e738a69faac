/*
 * Checks whose session, answers and organisation the app shows when accounts change, pages share a
 * browser, or the service and the storage fail. Pages of one context share their storage, so what
 * one page does must show in the other, while `page.route`, `app.turn` and a patched IndexedDB
 * bring the failures about. The helpers go through the settings page, which names the account and
 * the organisation. Many fixed waits stand before a check that something did not happen, and must
 * outlast the delay they guard against.
 */
import type { BrowserContext, Page } from '@playwright/test';
import { App, expect, LESSONS, test } from './support/app';

/**
 * Matches the calls to the service but not the app's own pages, which must still load while a
 * route is in place.
 */
const SERVICE = /\/api\//;
/** Each of these waits for a page that starts anew. */
const SLOW = { timeout: 20_000 };
const ALEX = 'Alex Martin';
const SAM = 'Sam Ortega';
const COMPANY = '5eed01000000000000000001';
const CARE = '5eed01000000000000000002';

const signOut = async (page: Page, url: string): Promise<void> => {
  await page.goto(`${url}/logged/settings`);
  await page
    .getByRole('button', { name: /log ?out|sign ?out|disconnect/i })
    .last()
    .click();
  // The text field of the sign-in form is the sign that the session is over.
  await expect(page.getByRole('textbox')).toBeVisible(SLOW);
};

/** The name may stand in a ranking too: the settings tell whose session it is. */
const expectSession = async (page: Page, url: string, email: string): Promise<void> => {
  await page.goto(`${url}/logged/settings`);
  await expect(page.getByText(email)).toBeVisible(SLOW);
};

/**
 * Stops before "Next", so that the caller decides whether to go on. It doesn't check that the
 * answer is right.
 */
const answerQuestion = async (app: App, answer: string): Promise<void> => {
  await app.page.getByRole('radio', { name: answer }).click();
  await app.button('Confirm').click();
  await expect(app.button('Next')).toBeVisible();
};

test('answers that come after a sign-out and another sign-in change nothing', async ({ app, page }) => {
  await app.signInToHome();
  // The handler reads this at each request, so one route serves for both the slow and the normal
  // phase.
  let isSlow = true;
  await page.route(SERVICE, async (route) => {
    if (isSlow && route.request().method() === 'GET') {
      // The answer is fetched at once and only its delivery is late, so it still belongs to the
      // first account. Both catches are for a page that has left in the meantime.
      const answer = await route.fetch().catch(() => undefined);
      await new Promise((done) => setTimeout(done, 8000));
      if (answer) await route.fulfill({ response: answer }).catch(() => {});
    } else await route.continue();
  });
  await signOut(page, app.url);
  isSlow = false;
  await app.typeAccount(undefined, 'sam@example.org');
  await expect(page.getByText(SAM).first()).toBeVisible(SLOW);
  // Longer than the 8000 ms above, so the answers held back have all been let go before the name
  // is read again.
  await page.waitForTimeout(9000);
  await expect(page.getByText(SAM).first()).toBeVisible();
  await expectSession(page, app.url, 'sam@example.org');
});

test('two pages of a browser share one session, and send the answers of both', async ({
  app,
  page,
  context,
}) => {
  test.setTimeout(120_000);
  await app.signInToHome();
  // The same context, unlike a second device: both pages share cookies and storage.
  const other = new App(await context.newPage(), app.url, app.serviceUrl);
  await app.openLesson(LESSONS.LIFTING);
  await app.button('Restart').click();
  await app.button('Continue').click();
  await other.openLesson(LESSONS.HEARING);
  await other.button(/^(Restart|Continue|Start)$/).click();
  const choice = other.page.getByRole('radio').or(other.page.getByRole('checkbox')).first();
  // The lesson may open on a question or on a screen before it, so whichever comes first is
  // awaited, and "Continue" is pressed only if no choice is visible.
  await choice.or(other.button('Continue')).first().waitFor();
  if (!(await choice.isVisible())) await other.button('Continue').click();

  // Long enough to cover all the answers below: three in the first page and one in the other.
  await app.turn('offline', { seconds: 600 });
  await answerQuestion(app, 'True');
  await choice.click();
  await other.button('Confirm').click();
  for (const answer of ['False', 'False']) {
    await app.button('Next').click();
    await answerQuestion(app, answer);
  }
  await app.turn('offline', { seconds: 0 });
  // Without a record this is undefined, and the poll simply goes on.
  const countAnswers = async (lesson: number) => (await app.getLatestRecord(lesson))?.answers?.length;
  await expect.poll(() => countAnswers(LESSONS.HEARING), { timeout: 20_000 }).toBe(1);
  await expect.poll(() => countAnswers(LESSONS.LIFTING), { timeout: 20_000 }).toBe(3);
  // An older copy would come with the next pass.
  await page.waitForTimeout(7000);
  expect(await countAnswers(LESSONS.LIFTING)).toBe(3);

  await signOut(page, app.url);
  await expect(other.page.getByRole('textbox')).toBeVisible(SLOW);
  await app.typeAccount(undefined, 'sam@example.org');
  await expect(other.page.getByText(SAM).first()).toBeVisible(SLOW);
  // Not where the one before was in the other page, which would open half a second later.
  await page.waitForTimeout(1000);
  await expect(page).toHaveURL(/\/logged\/home\/content$/);
  await expectSession(page, app.url, 'sam@example.org');
});

test('a service that answers everything with a page leaves the app, the work and the way out', async ({
  app,
  page,
}) => {
  test.setTimeout(120_000);
  await app.signInToHome();
  await app.openLesson(LESSONS.LIFTING);
  await app.button('Restart').click();
  await app.button('Continue').click();
  // Status 200 with HTML looks like a success until the body is read, so a check of the status
  // alone wouldn't notice it.
  await page.route(SERVICE, (route) =>
    route.fulfill({ status: 200, contentType: 'text/html', body: '<html><body>Under repair</body></html>' }),
  );
  await answerQuestion(app, 'True');
  await page.waitForTimeout(4000);
  await page.goto(`${app.url}/logged/home`);
  await expect(page.getByText(ALEX).first()).toBeVisible(SLOW);
  await signOut(page, app.url);
  const notice = page.getByText(/has not been sent yet/);
  await expect(notice).toBeVisible();
  // The service has to answer again before the sign-in, which needs it.
  await page.unroute(SERVICE);

  await app.typeAccount();
  await expect(page.getByText(ALEX).first()).toBeVisible(SLOW);
  await expect(notice).toBeHidden();
  // The answer given during the failure must have outlived the sign-out and arrive once the same
  // account is back.
  await expect
    .poll(async () => (await app.getLatestRecord(LESSONS.LIFTING))?.answers?.length, { timeout: 20_000 })
    .toBe(1);
});

test('a full device is told, and what could still be sent arrives', async ({ app, page }) => {
  // An init script runs before the page's own scripts at each load, so the app finds the changed
  // `put` from its start.
  await page.addInitScript(() => {
    const put = IDBObjectStore.prototype.put;
    // A `function` and not an arrow, because `this` has to be the store on which `put` was called.
    IDBObjectStore.prototype.put = function (...values) {
      if (sessionStorage.getItem('isFull')) throw new DOMException('No room', 'QuotaExceededError');
      return put.apply(this, values);
    };
  });
  await app.signInToHome();
  await app.openLesson(LESSONS.LIFTING);
  await app.button('Restart').click();
  await app.button('Continue').click();
  // Set only now, so that the sign-in and the start of the lesson are still stored as usual.
  await page.evaluate(() => sessionStorage.setItem('isFull', 'yes'));
  await answerQuestion(app, 'True');
  await expect(page.getByText('This device is full')).toBeVisible({ timeout: 1000 });
  await expect
    .poll(async () => (await app.getLatestRecord(LESSONS.LIFTING))?.answers?.length, { timeout: 20_000 })
    .toBe(1);
});

const explore = (page: Page) => page.getByRole('tab', { name: 'Explore' });

const expectOrganisation = async (page: Page, name: string): Promise<void> => {
  await expect(page.getByRole('button', { name, exact: true })).toBeVisible(SLOW);
};

/** The same app as a build for many organisations: none owns it, and its addresses say which one is shown. */
const openToAll = (context: BrowserContext) =>
  context.route(/\.(js|bundle)(\?|$)/, async (route) => {
    // `$1` keeps the key as it was written: `_ownerMemberId: "5eed01000000000000000001"` becomes
    // `_ownerMemberId: undefined`. The route must be in place before the first page loads, since
    // it changes no script that has already run.
    const response = await route.fetch();
    const script = (await response.text()).replace(
      new RegExp(`(["']?_ownerMemberId["']?: ?)["']${COMPANY}["']`),
      '$1undefined',
    );
    await route.fulfill({ response, body: script });
  });

for (const hasSecondPage of [false, true])
  test(`each sign-in brings the same app as the first one, ${hasSecondPage ? 'beside a second page' : 'in one page'}`, async ({
    app,
    page,
    context,
  }) => {
    test.setTimeout(300_000);
    // The second page just stays open at the start address while the first one changes accounts.
    if (hasSecondPage) await (await context.newPage()).goto(app.url);
    // The same account twice in a row, then another one, then back: each step meets what a
    // different predecessor left behind.
    for (const email of ['two@example.org', 'two@example.org', 'alex@example.org', 'two@example.org']) {
      await page.goto(app.url);
      await app.typeAccount(undefined, email);
      await expect(explore(page)).toBeVisible(SLOW);
      if (email.startsWith('two')) {
        await page.goto(`${app.url}/logged/settings`);
        await expectOrganisation(page, 'Demo Company');
      }
      await signOut(page, app.url);
    }
  });

test('two pages follow a change of the organisation, and an address leads into the one that it names', async ({
  app,
  page,
  context,
}) => {
  test.setTimeout(180_000);
  await openToAll(context);
  await app.signIn(undefined, 'two@example.org');
  await page.getByRole('radio', { name: 'Demo Care Home' }).click();
  await app.button('Change account').click();
  const other = await context.newPage();
  const sharedDevice = (one: Page) => one.getByRole('button', { name: 'A shared device' });
  for (const one of [page, other]) {
    await one.goto(`${app.url}/logged/settings`);
    await expect(sharedDevice(one)).toBeVisible(SLOW);
  }
  // Pressed in one page only; both have to show the change.
  await sharedDevice(page).click();
  for (const one of [page, other]) {
    await expectOrganisation(one, 'Demo Care Home');
    await expect(one.getByRole('switch', { name: /shared device/i })).toBeChecked();
  }

  let loads = 0;
  for (const one of [page, other]) one.on('load', () => (loads += 1));
  await page.getByRole('button', { name: 'Demo Care Home' }).click();
  await page.getByRole('radio', { name: 'Demo Company' }).click();
  await app.button('Change account').click();
  for (const one of [page, other]) await expectOrganisation(one, 'Demo Company');
  await page.waitForTimeout(5000);
  // The count is a sum over both pages, so one load in all is allowed for the change. The wait
  // before it gives a late second load time to show.
  expect(loads).toBe(1);

  await page.goto(`${app.url}/logged/settings?userId=${CARE}`);
  for (const one of [page, other]) await expectOrganisation(one, 'Demo Care Home');
});

test('after a refused session everybody starts where they belong', async ({ app, page }) => {
  test.setTimeout(150_000);
  // Makes the service refuse the request for the user's settings with 401, as it would for a
  // session that has ended.
  const endSession = () => app.turn('answer', { path: 'users/me/config', status: 401 });
  await app.signInToHome();
  await endSession();
  await page.goto(`${app.url}/logged/profile`);
  await expect(page.getByRole('textbox')).toBeVisible(SLOW);
  await app.typeAccount();
  // The same account returns to the page it was on, whereas the other one below must start at
  // home.
  await expect(page).toHaveURL(/\/logged\/profile/, SLOW);

  await endSession();
  await page.reload();
  await expect(page.getByRole('textbox')).toBeVisible(SLOW);
  await app.typeAccount(undefined, 'sam@example.org');
  await expect(page.getByText(SAM).first()).toBeVisible(SLOW);
  await page.waitForTimeout(1500);
  await expect(page).toHaveURL(/\/logged\/home\/content$/);
});

test('a link that waits for an answer signs nobody in after a sign-out', async ({ app, page, context }) => {
  await app.signInToHome();
  const other = await context.newPage();
  await other.goto(`${app.url}/?token=login-nora`);
  await expect(other.getByRole('button', { name: /Nora/ })).toBeVisible(SLOW);
  await signOut(page, app.url);
  await expect(other.getByRole('textbox')).toBeVisible(SLOW);
  // Time for the link to sign somebody in by mistake. The reloads then show that no session was
  // stored either.
  await other.waitForTimeout(3000);
  for (const one of [page, other]) {
    await one.reload();
    await expect(one.getByRole('textbox')).toBeVisible(SLOW);
  }
});
