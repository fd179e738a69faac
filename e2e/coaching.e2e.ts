/*
 * Covers coaching as coach and learner use it: evaluating and planning milestones, and the
 * conversation beside them. The milestone tests start from a group with two open milestones and
 * count the Evaluate Milestone buttons to see how many there are. Several tests leave a form
 * half-filled and check that its content comes back, without a milestone being made twice or lost.
 */
import type { Page } from '@playwright/test';
import { App, expect, test } from './support/app';
import { pressBack } from './support/browserSteps';

const MILESTONES =
  'logged/coaching/coaching-content?userGroupId=5eed04000000000000000005&targetUserId=5eed03000000000000000002&activeTab=milestones';

test('an evaluation that was left, and overtaken by another one, gives no lower level', async ({
  app,
  page,
}) => {
  await app.signInToHome();
  await page.goto(`${app.url}/${MILESTONES}`);
  const evaluate = page.getByRole('button', { name: 'Evaluate Milestone' });
  const feedback = page.getByRole('textbox', { name: /Feedback/ });

  // Leaves an evaluation with feedback but without confirming it; the other milestone is then
  // evaluated first.
  await evaluate.first().click();
  await feedback.fill('Good start');
  await app.button('Close').click();
  await expect(feedback).toBeHidden();

  await evaluate.last().click();
  await app.button(/^Listening/).click();
  await page.getByRole('slider').focus();
  // Runs for levels 1 to 4, so four presses lift the slider from 1 to 5.
  for (let level = 1; level < 5; level += 1) await page.keyboard.press('ArrowRight');
  await app.button('Apply').click();
  await app.button('Confirm').click();
  // Must come before the next click, which needs a single match.
  await expect(evaluate).toHaveCount(1);

  await evaluate.click();
  await expect(feedback).toHaveValue('Good start');
  // Listening reached 5 through the other milestone, so the evaluation begun earlier can no longer
  // set it lower.
  await expect(app.button('Listening 5 Mastered')).toBeDisabled();
});

const plan = async (page: Page, place: string): Promise<void> => {
  // Next year keeps the date in the future whenever the test runs.
  await page.getByLabel('Milestone date').fill(`${new Date().getFullYear() + 1}-06-15`);
  await page.getByRole('textbox', { name: /Where/ }).fill(place);
  await page.getByRole('button', { name: 'Add skills' }).click();
  await page.getByRole('checkbox', { name: 'Listening' }).click();
  // The form beneath may have a button of that name too, so the last one is taken.
  await page.getByRole('button', { name: 'Confirm' }).last().click();
};

test('a milestone whose answer got lost is not made a second time, also when it was changed since', async ({
  app,
  page,
}) => {
  await app.signInToHome();
  await page.goto(`${app.url}/${MILESTONES}`);
  const cards = page.getByRole('button', { name: 'Evaluate Milestone' });
  await expect(cards).toHaveCount(2);

  await app.button('Create milestone').click();
  await plan(page, 'Hall 5');

  const isCreation = (url: URL): boolean => url.pathname.endsWith('/milestones');
  await page.route(isCreation, async (route) => {
    // Reading the milestones uses the same path and has to go on working.
    if (route.request().method() !== 'POST') return route.fallback();
    // The service receives the request and makes the milestone, but the page sees a broken line
    // instead of the answer.
    await route.fetch();
    return route.abort();
  });
  await app.button(/^Create$/).click();
  // Enabled again means that the page has given up waiting, so the route can be removed.
  await expect(app.button(/^Create$/)).toBeEnabled();
  await page.unroute(isCreation);
  await page.getByRole('textbox', { name: /Where/ }).fill('Hall 6');
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await page.reload();
  // The third card proves that the service did make the milestone whose answer was lost.
  await expect(cards).toHaveCount(3);

  await app.button('Create milestone').click();
  await expect(page.getByRole('textbox', { name: /Where/ })).toHaveValue('Hall 6');
  await app.button(/^Create$/).click();
  // Creating again with Hall 6 must find the milestone already made; a second one would give four
  // cards.
  await expect(cards).toHaveCount(3);
  await page.reload();
  // Counted once more after a reload, as the cards on the page could differ from what the service
  // has.
  await expect(cards).toHaveCount(3);
});

test('two milestones that are planned in two tabs are both made', async ({ app, page, context }) => {
  const getCards = (tab: Page) => tab.getByRole('button', { name: 'Evaluate Milestone' });
  await app.signInToHome();
  await page.goto(`${app.url}/${MILESTONES}`);
  await app.button('Create milestone').click();
  await plan(page, 'Hall 5');
  // A tab of the same context shares its storage, so it offers the draft of the first tab, which
  // is discarded to plan another.
  const other = await context.newPage();
  await other.goto(`${app.url}/${MILESTONES}`);
  await other.getByRole('button', { name: 'Create milestone' }).last().click();
  await other.getByRole('button', { name: 'Discard changes' }).click();
  await plan(other, 'Hall 6');
  await other.getByRole('button', { name: /^Create$/ }).click();
  await expect(getCards(other)).toHaveCount(3);
  await app.button(/^Create$/).click();
  await expect(page.getByRole('textbox', { name: /Where/ })).toBeHidden();
  await page.reload();
  // Two from the start and one from each tab make four.
  await expect(getCards(page)).toHaveCount(4);
});

test('a tablet that is turned keeps the person, the tab and what is typed there', async ({ app, page }) => {
  const turnTo = (width: number, height: number) => page.setViewportSize({ width, height });
  const place = page.getByRole('textbox', { name: /Where/ });
  const milestones = page.getByRole('tab', { name: /^Milestones/ });
  await turnTo(1133, 744);
  await app.signInToHome();
  await page.goto(`${app.url}/logged/coaching`);
  await milestones.click();
  await page.getByRole('tab', { name: 'My learners' }).click();
  await app.button(/^Nora/).click();
  await app.button('Create milestone').click();
  await place.fill('Hall 5');

  // Turning changes the window from wide to narrow, and with it the layout; the text and the focus
  // must come through.
  await turnTo(744, 1133);
  await expect(place).toHaveValue('Hall 5');
  await expect(place).toBeFocused();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await expect(place).toBeHidden();
  await expect(page.getByRole('heading', { name: 'Nora Blum', level: 1 })).toBeVisible();
  await expect(milestones).toHaveAttribute('aria-selected', 'true');

  await pressBack(page);
  await app.button(/^Nora/).click();
  const message = page.getByRole('textbox');
  await message.fill('Half a sen');
  await turnTo(1133, 744);
  await expect(message).toBeFocused();
  await expect(message).toHaveValue('Half a sen');
});

test('what the coach writes is counted while the milestones are open', async ({ app, page, browser }) => {
  const coachPage = await (await browser.newContext()).newPage();
  const coach = new App(coachPage, app.url, app.serviceUrl);
  await app.signInToHome();
  await coach.signIn(undefined, 'sam@example.org');
  await expect(coach.button('Menu')).toBeVisible();
  // The address stops in the middle of the person's id, so that each side can add its own ending:
  // the learner opens the coach, the coach the learner.
  const group = 'logged/coaching/coaching-content?userGroupId=5eed04000000000000000004&targetUserId=5eed03';
  await page.goto(`${app.url}/${group}000000000000000003&activeTab=milestones`);
  await coachPage.goto(`${app.url}/${group}000000000000000001`);
  const talk = page.getByRole('tab', { name: /^Conversation/ });
  // Some messages wait already, and are counted once they have come.
  await expect(talk).toHaveText(/\d/);
  // Strips everything but digits, so Conversation2 gives 2 and the tab must read Conversation3
  // afterwards.
  const before = Number((await talk.textContent())?.replace(/\D/g, ''));

  await coachPage.getByRole('textbox').fill('See you at ten');
  await coach.button('Send the message').click();
  await expect(talk).toHaveText(`Conversation${before + 1}`);
});
