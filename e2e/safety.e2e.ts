/*
 * Tries the app where something foreign meets it: pages inside lessons, heavy messages, start
 * parameters and tokens in an address, a sign-in on another page, and scripts put into the page.
 * Several tests change a request or an answer on its way with a route, which has to be in place
 * before the traffic that it is meant for. Others open the app a second time and judge by who is
 * signed in and by what the address says then.
 */
import { App, expect, LESSONS, lessonId, test } from './support/app';

const PLAN = { lesson: 25, address: '/media/files/emergency-plan.html' };
/** Says whether it reaches what the app keeps at this address, in a frame and in a window of its own. */
const PRYING_PAGE = `<button onclick="window.open(location.href)">Open</button><p></p><script>
const say = (text) => { document.querySelector('p').textContent = text };
try { indexedDB.databases().then((all) => say('finds ' + all.length), () => say('finds nothing')) }
catch { say('finds nothing') }
</script>`;

test('a page inside a lesson reads nothing of the app, nor do the windows that it opens', async ({
  app,
  page,
}) => {
  // As a server would give it that takes no care.
  await page
    .context()
    .route(`**${PLAN.address}`, (route) => route.fulfill({ contentType: 'text/html', body: PRYING_PAGE }));
  await app.signInToHome();
  await app.openLesson(PLAN.lesson);
  await app.button(/^(Start|Restart|Continue|Resume)/).click();
  const frame = page.frameLocator('iframe');
  // The page says this both when the call throws and when its promise is rejected, so either kind
  // of refusal will do.
  await expect(frame.getByText('finds nothing')).toBeVisible();
  // The listener comes before the press, or the window could open unnoticed. It loads the same
  // address as the frame and has to be just as shut off.
  const opened = page.waitForEvent('popup');
  await frame.getByRole('button', { name: 'Open' }).click();
  await expect((await opened).getByText('finds nothing')).toBeVisible();

  // The same page would find the databases, were it let out.
  await page.goto(app.url + PLAN.address);
  await expect(page.getByText(/finds [1-9]/)).toBeVisible();
});

test('a message made to keep readers busy holds nobody up', async ({ app, page, browser }) => {
  const discussion = `${app.url}/logged/home/discussions/lesson?contentId=${lessonId(LESSONS.FIRE)}`;
  await app.signInToHome();
  // The field itself gets a plain word, and the request is changed on its way out. The five
  // characters repeated 8000 times make 40,000, a long run of links whose brackets never close.
  await page.route('**/comments/discussions', (route) =>
    route.continue({ postData: route.request().postData()?.replace('Hello', '[a](b'.repeat(8000)) }),
  );
  await page.goto(discussion);
  await page.getByRole('textbox', { name: 'Comment', exact: true }).fill('Hello');
  const sent = page.waitForResponse('**/comments/discussions');
  await page.getByRole('button', { name: 'Send the message' }).click();
  expect((await sent).ok()).toBe(true);

  // A context of its own has its own storage, so the colleague can be signed in beside the sender.
  const reader = await (await browser.newContext()).newPage();
  // Runs anew in each document that the reader loads, before the page's own scripts. The list
  // starts empty each time, so what is measured below belongs to the discussion and not to the
  // sign-in.
  await reader.addInitScript(() => {
    const pauses: number[] = [];
    Object.assign(globalThis, { pauses });
    new PerformanceObserver((list) =>
      pauses.push(...list.getEntries().map(({ duration }) => duration)),
    ).observe({ entryTypes: ['longtask'] });
  });
  const colleague = new App(reader, app.url, app.serviceUrl);
  await colleague.signIn(undefined, 'zoe@example.org');
  await expect(reader.getByRole('button', { name: 'Menu', exact: true }).first()).toBeVisible();
  await reader.goto(discussion);
  await expect(reader.getByText('[a](b[a](b').first()).toBeVisible();
  // Browsers report tasks of more than 50 milliseconds here. The 0 stands for none at all, where
  // Math.max of an empty list would give -Infinity.
  const longest = await reader.evaluate(() =>
    Math.max(0, ...(globalThis as unknown as { pauses: number[] }).pauses),
  );
  expect(longest).toBeLessThan(1000);
});

test('no kind of start in an address ends a session', async ({ app, page }) => {
  // Ten whole starts of the app.
  test.setTimeout(300_000);
  await app.signInToHome();
  for (const start of ['sco', 'sco-lesson-standalone', 'sco-track-standalone', 'preview-standalone', 'lms']) {
    await page.goto(`${app.url}/logged/home?integrationType=${start}`);
    // Which screen a start leads to does not matter here. A main region or a button shows that
    // something has been drawn before the plain address is opened.
    await expect(page.getByRole('main').or(page.getByRole('button')).first()).toBeVisible();
    await page.goto(app.url);
    await expect(page.getByRole('heading', { name: 'Alex Martin' })).toBeVisible();
  }
});

test('who signs in at the organisation’s own page comes back to the one lesson that was opened', async ({
  app,
  page,
}) => {
  // This build has no such page: it gets one on its way to the browser.
  const signOn = `${app.url}/sign-on`;
  // The list of sign-in ways is part of the built script, so it is changed there, and before the
  // first page is opened.
  await page.route(/\.(js|bundle)(\?|$)/, async (route) => {
    const answer = await route.fetch();
    const ways = JSON.stringify([{ loginType: 'saml', loginKey: 'insider', loginSsoUrl: signOn }]);
    // The name may stand with or without quotes; $1 puts it back as it was found, and only the
    // empty list behind it is replaced.
    const body = (await answer.text()).replace(/("?authConfigs"?:\s*)\[\]/, `$1${ways}`);
    await route.fulfill({ response: answer, body });
  });
  // Leads back to the root of the app and not to the lesson, so the app itself has to remember
  // what had been opened.
  const comeBack = `<script>location.replace('${app.url}/?token=login-alex')</script>`;
  await page.route(signOn, (route) => route.fulfill({ contentType: 'text/html', body: comeBack }));
  const signOnButton = page.getByRole('button', { name: 'I am a collaborator' });
  const lesson = `logged/home/start?lessonId=${lessonId(LESSONS.FIRE)}`;

  await page.goto(`${app.url}/${lesson}&integrationType=web-capsule-locked`);
  await signOnButton.click();
  await expect(page.getByRole('button', { name: /^(Start|Restart)/ })).toBeVisible();
  expect(page.url()).toContain('integrationType=web-capsule-locked');
  // The start is locked to one capsule, so the menu must stay away after the detour too.
  await expect(page.getByRole('button', { name: 'Menu', exact: true })).toHaveCount(0);
});

test("somebody else's link asks who is here before anything is seen, and leads on to its capsule", async ({
  app,
  page,
}) => {
  await app.signInToHome();
  // Alex is signed in here, and the link carries a token for Mia. Neither may win until somebody
  // has chosen.
  await page.goto(`${app.url}/login?token=login-mia`);
  await expect(app.button('Alex Martin')).toBeVisible();
  const capsule = `lessonId=${lessonId(LESSONS.FIRE)}&integrationType=web-capsule-locked`;
  await page.goto(`${app.url}/logged/home/start?${capsule}&token=login-mia`);
  await expect(app.button('Alex Martin')).toBeVisible();
  // A single heading shows that the capsule is not drawn behind the question.
  await expect(page.getByRole('heading')).toHaveCount(1);
  await app.button('Mia Duarte').click();
  await expect(app.button('Start')).toBeVisible();
  await expect(page).toHaveURL(/integrationType=web-capsule-locked/);
});

test('a start that is locked on one track stays so on the way back, for the next time the page is opened', async ({
  app,
  page,
}) => {
  const track = '5eed06000000000000000001';
  await app.signInToHome();
  await page.goto(
    `${app.url}/logged/home/tracks/${track}?integrationType=web-track-locked&integrationId=${track}`,
  );
  // From here the way leads into a capsule and out again, through addresses inside the app. The
  // parameter has to survive each of these steps to be there at the end.
  await page.getByText('Lifting without harm').first().click();
  await app.button('Restart').click();
  await app.button('Summary').click();
  await app.button('Quit the capsule').click();
  await expect(page.getByText('Validation mode')).toBeVisible();
  await expect(page).toHaveURL(/integrationType=web-track-locked/);
});

test('a look at a preview leaves nothing behind for the next start', async ({ app, page }) => {
  await app.signInToHome();
  await page.goto(`${app.url}/logged/home/start?lessonId=${lessonId(LESSONS.FIRE)}&integrationType=preview`);
  await expect(page.getByRole('textbox')).toBeVisible();
  await page.goto(app.url);
  await expect(page.getByRole('heading', { name: 'Alex Martin' })).toBeVisible();
  // Where a page was kept it opens half a second after the first one.
  await page.waitForTimeout(1000);
  await expect(page.getByRole('heading', { name: 'Alex Martin' })).toBeVisible();
  expect(page.url()).not.toContain('preview');
});

test('a script that gets into the page is not run', async ({ app, page }) => {
  await page.goto(app.url);
  await expect(page.getByRole('textbox')).toBeVisible();
  const hasRun = await page.evaluate(() => {
    // A script element made this way runs as soon as it is appended, unless the page's policy
    // forbids inline scripts. The image tries the other way in, a handler in an attribute.
    const script = document.createElement('script');
    script.textContent = 'globalThis.hasRun = true';
    document.body.append(script);
    document.body.insertAdjacentHTML('beforeend', '<img src="x:" onerror="globalThis.hasRun = true">');
    // The image fails a moment later and not at once, so looking without a pause could miss its
    // handler.
    return new Promise((resolve) => {
      setTimeout(() => resolve('hasRun' in globalThis), 200);
    });
  });
  expect(hasRun).toBe(false);
});
