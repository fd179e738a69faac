import { App, expect, lessonId, test } from './support/app';

const SESSION = '5eed08000000000000000008';
const SAFETY_QUIZ = 74;

test('a presenter leads a live session, and everybody sees the same', async ({ app, page, browser }) => {
  const address = `${app.url}/logged/home/capsule/${lessonId(SAFETY_QUIZ)}/session/${SESSION}`;
  const presenterPage = await (await browser.newContext()).newPage();
  const presenter = new App(presenterPage, app.url, app.serviceUrl);
  await app.signInToHome();
  await presenter.signIn(undefined, 'sam@example.org');
  await expect(presenterPage.getByRole('button', { name: 'Menu', exact: true }).first()).toBeVisible();

  await page.goto(address);
  await presenterPage.goto(address);
  await expect(page.getByText('Live session will start soon')).toBeVisible();
  // A double press leads one step on, here and below.
  await presenter.button('Start the live session').dblclick();
  await expect(page.getByText('Eyes open', { exact: true })).toBeVisible();
  await expect(page.getByRole('status').filter({ hasText: 'Content 1/10. Eyes open' })).toBeAttached();

  // The countdown is the same for everybody; then the answer counts.
  // A click would wait until the new step takes presses; a key doesn't.
  await presenter.button('Next').click({ trial: true });
  await presenter.button('Next').press('Enter');
  await expect(page.getByRole('heading', { name: 'A puddle in the corridor' })).toBeFocused();
  const answer = page.getByRole('radio', { name: 'Block the spot' });
  await answer.click();
  // Turned or widened, the window keeps what has not been confirmed yet.
  await page.setViewportSize({ width: 1133, height: 744 });
  await expect(page.getByText('Comment area')).toBeVisible();
  await expect(answer).toBeChecked();
  await app.button('Confirm').click();
  await expect(page.getByText('Waiting for other participants')).toBeVisible();
  await expect(presenterPage.getByText('1/1 participants answered')).toBeVisible();

  // Whoever leads with the keyboard stays at the button.
  await expect(presenter.button('Next')).toBeFocused();
  await presenter.button('Next').dblclick();
  await expect(page.getByText('Correct answer', { exact: true })).toBeVisible();
  await presenter.button('Next').click();
  await expect(page.getByText(/^1\d points$/)).toBeVisible();
});

test('a step of a session, opened by its address, leads a newcomer to the session', async ({ app, page }) => {
  await app.signIn(undefined, 'nora@example.org');
  await page.waitForURL(/logged/);
  await page.route('**/chapters', async (route) => {
    // The session is known before the capsule's chapters are there.
    await new Promise((done) => setTimeout(done, 2000));
    await route.continue();
  });
  const session = '5eed08000000000000000011';
  await page.goto(`${app.url}/logged/home/capsule/${lessonId(20)}/chapters/0/start?sessionId=${session}`);
  await expect(page).toHaveURL(new RegExp(`session/${session}`));
  await expect(page.getByText('Before and after').first()).toBeVisible();
});
