/*
 * Tests the app when it is started through an address that carries a login token, mostly inside a
 * frame of another page that stands for a learning system. Each scenario is checked from two
 * sides: what the app told the surrounding page, read with `heard`, and what its service or its
 * own screens show. The list behind `heard` grows for as long as the host page object lives,
 * across reloads of the frame and new starts. Expected lists therefore hold everything since the
 * beginning of the test, not just the last step.
 */
import { type App, test as base, expect, LESSONS, lessonId } from './support/app';
import { type HostPage, startHostPage } from './support/hostPage';

/**
 * The host shares its `page` with the `app` fixture, so both drive the same tab. What follows
 * `use` runs once the test is over.
 */
const test = base.extend<{ host: HostPage }>({
  host: async ({ page }, use) => {
    const { host, close } = await startHostPage(page);
    await use(host);
    close();
  },
});

const FIRE = lessonId(LESSONS.FIRE);
const CAPSULE = `lessonId=${FIRE}&integrationId=${FIRE}`;

/**
 * The token signs the learner in without the form. `name` is the part after `login-`, so the
 * default gives `login-mia`.
 */
const start = (app: App, type: string, name = 'mia'): string =>
  `${app.url}/logged/home/start?${CAPSULE}&integrationType=${type}&token=login-${name}`;

/** The service ends the session that the app in the frame has at this moment. */
const endSession = async (app: App): Promise<void> => {
  // Resolves with the next request that carries an authorization header, so it needs an app that
  // is signed in and still calling. Taking the token from live traffic makes sure that it is the
  // one in use now.
  const request = await app.page.waitForRequest((sent) => Boolean(sent.headers().authorization));
  // "Bearer abc" splits into two parts, and the first is skipped.
  const [, token] = (request.headers().authorization ?? '').split(' ');
  await fetch(`${app.serviceUrl}/api/v1/logout`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ access_token: token }),
  });
};

const answer = async (host: HostPage, text: string): Promise<void> => {
  await host.frame.getByRole('radio', { name: text }).click();
  await host.button('Confirm').click();
};

test('a capsule in a page of another site is played through, whatever happens to its session', async ({
  app,
  host,
}) => {
  await host.open(start(app, 'sco-lesson'));
  await host.button('Start').click();
  await host.button('Continue').click();
  await expect.poll(async () => (await app.getLatestRecord(LESSONS.FIRE))?.isHistory).toBeUndefined();
  // Has to come before the answer: Confirm then goes out with a session that has ended, which
  // brings up the sign-in form below.
  await endSession(app);
  await answer(host, 'Raise the alarm');

  await expect(host.frame.getByText('Enter your email address')).toBeVisible();
  await host.frame.getByRole('textbox').fill('mia@example.org');
  await app.page.keyboard.press('Enter');
  await host.frame.locator('input[type=password]').fill('practice-123');
  await app.page.keyboard.press('Enter');
  // The answer that the service refused is there.
  await host.button('Next').click();
  await answer(host, 'The marked way');
  // Waits until the service holds both answers, the refused one included, before the frame is
  // thrown away.
  await expect.poll(async () => (await app.getLatestRecord(LESSONS.FIRE))?.answers?.length).toBe(2);
  // Only the frame loads anew. The page around it stays, and so does its list of messages.
  await host.reloadFrame();
  await host.button('Next').click();
  await answer(host, 'Close them');
  await host.button('Next').click();
  await expect(host.frame.getByRole('heading', { name: 'The capsule is validated' })).toBeVisible();
  await host.button('Continue').click();
  await host.button('Leave capsule').click();
  // The checks after this one read the list once, without polling, so the closing message has to
  // be there first.
  await expect.poll(() => host.heard('FINISH_LMS_SESSION')).toHaveLength(1);

  // A page that is loaded anew says once what it knows, and then what changes.
  expect(host.heard('UPDATE_USER_POINTS')).toEqual([...[0, 10, 20], ...[20, 30]].map((raw) => [raw, 0, 30]));
  // Split like the points: the first entry comes from before the reload, the other two from after
  // it.
  expect(host.heard('UPDATE_STATUS')).toEqual(['incomplete', 'incomplete', 'passed']);
  expect(host.heard('UPDATE_COMPLETION_STATUS')).toEqual(['incomplete', 'incomplete', 'completed']);
  const record = await app.getLatestRecord(LESSONS.FIRE);
  expect(record).toMatchObject({ achieved: 100, score: 30 });
  // Without a stored time the comparison is with NaN, which no number satisfies, so a missing
  // value fails the test.
  const time = Number(host.heard('UPDATE_SESSION_TIME').at(-1));
  expect(time).toBeGreaterThanOrEqual(record?.timeSpent ?? Number.NaN);
});

test('what was reached stays so for the learning system while the capsule is taken again', async ({
  app,
  host,
}) => {
  await host.open(start(app, 'sco-lesson', 'alex'));
  await expect.poll(() => host.heard('UPDATE_STATUS')).toEqual(['passed']);
  await host.button('Restart').click();
  await host.button('Continue').click();
  await answer(host, 'Fetch my coat');
  // Next shows that the answer was taken. Read earlier, the lists below would prove nothing about
  // it.
  await expect(host.button('Next')).toBeVisible();
  // Still the one entry from the start: neither the restart nor the new answer has added a lower
  // score.
  expect(host.heard('UPDATE_USER_POINTS')).toEqual([[30, 0, 30]]);
  expect(host.heard('UPDATE_COMPLETION_STATUS')).toEqual(['completed']);
});

test('a start that is locked on one capsule opens another only with a way back', async ({ app, page }) => {
  const welcome = lessonId(21);
  await page.goto(
    `${app.url}/logged/home/start?lessonId=${welcome}&integrationType=web-capsule-locked&token=login-mia`,
  );
  await app.button('Start').click();
  await page.getByRole('link', { name: 'Fire: the first minutes' }).click();
  await app.button('Start').click();
  await app.button('Summary').click();
  await app.button('Quit the capsule').click();
  await expect(page.getByRole('heading', { name: 'Welcome to the site' })).toBeVisible();
  // The anchors let only these exact names count. An absence would also hold on a page that is
  // still loading, hence the wait for the heading before it.
  await expect(page.getByRole('button', { name: /^(Menu|Back|Previous)$/ })).toHaveCount(0);
});

test('a track is told of only once its own list is there, and to the entry of nobody else', async ({
  app,
  page,
}) => {
  // Beside the app's own site, a frame keeps its session in the tab.
  const { host, close } = await startHostPage(page, 'localhost');
  const track = `5eed06${'1'.padStart(18, '0')}`;
  const open = (name: string) =>
    host.open(`${app.url}/?integrationType=sco-track&integrationId=${track}&token=login-${name}`);
  await open('alex');
  await expect.poll(() => host.heard('UPDATE_COMPLETION_STATUS')).toEqual(['incomplete']);
  await host.button('Expand').click();
  await host.frame.getByText('Fire: the first minutes').first().click();
  await expect(host.button('Restart')).toBeVisible();
  // Holds the track's list back for 1.5 seconds after the reload. Anything told before the list is
  // there would turn up as an extra or different entry in the lists below.
  await page.route('**/lessons/track/**', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 1500));
    await route.continue();
  });
  await host.reloadFrame();
  await expect(host.button('Restart')).toBeVisible();
  await expect.poll(() => host.heard('UPDATE_COMPLETION_STATUS')).toEqual(['incomplete', 'incomplete']);
  // The value itself doesn't matter here, only that the reloaded frame tells the same one again.
  const [points] = host.heard('UPDATE_USER_POINTS');
  expect(host.heard('UPDATE_USER_POINTS')).toEqual([points, points]);

  await open('mia');
  await host.button(/^Mia/).waitFor();
  // Mia's button is there but not pressed, so the two entries are still those from alex's visits.
  expect(host.heard('UPDATE_STATUS')).toHaveLength(2);
  await host.button(/^Mia/).click();
  await expect.poll(() => host.heard('UPDATE_STATUS')).toHaveLength(3);
  // She has begun nothing: no points are hers.
  expect(host.heard('UPDATE_USER_POINTS')).toHaveLength(2);
  // This test started its host itself, without the fixture, and so has to end it too.
  close();
});
