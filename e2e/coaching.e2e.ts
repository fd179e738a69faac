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
