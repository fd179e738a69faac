import { expect, test } from './support/app';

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

  await evaluate.first().click();
  await feedback.fill('Good start');
  await app.button('Close').click();
  await expect(feedback).toBeHidden();

  await evaluate.last().click();
  await app.button(/^Listening/).click();
  await page.getByRole('slider').focus();
  for (let level = 1; level < 5; level += 1) await page.keyboard.press('ArrowRight');
  await app.button('Apply').click();
  await app.button('Confirm').click();
  await expect(evaluate).toHaveCount(1);

  await evaluate.click();
  await expect(feedback).toHaveValue('Good start');
  await expect(app.button('Listening 5 Mastered')).toBeDisabled();
});

test('a milestone whose answer got lost is not made a second time', async ({ app, page }) => {
  await app.signInToHome();
  await page.goto(`${app.url}/${MILESTONES}`);
  const cards = page.getByRole('button', { name: 'Evaluate Milestone' });
  await expect(cards).toHaveCount(2);

  await app.button('Create milestone').click();
  await page.getByLabel('Milestone date').fill(`${new Date().getFullYear() + 1}-06-15`);
  await page.getByRole('textbox', { name: /Where/ }).fill('Hall 5');
  await app.button('Add skills').click();
  await page.getByRole('checkbox', { name: 'Listening' }).click();
  await app.button('Confirm').click();

  const isCreation = (url: URL): boolean => url.pathname.endsWith('/milestones');
  await page.route(isCreation, async (route) => {
    if (route.request().method() !== 'POST') return route.fallback();
    await route.fetch();
    return route.abort();
  });
  await app.button(/^Create$/).click();
  await expect(app.button(/^Create$/)).toBeEnabled();
  await page.unroute(isCreation);
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();

  await app.button('Create milestone').click();
  await expect(page.getByRole('textbox', { name: /Where/ })).toHaveValue('Hall 5');
  await app.button(/^Create$/).click();
  await expect(cards).toHaveCount(3);
  await page.reload();
  await expect(cards).toHaveCount(3);
});
