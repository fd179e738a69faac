/*
 * Drives the editor of tips in a real browser, from the list of one's own tips to what is shown
 * after saving or leaving. Each test begins with `openOwnTips`, which needs a fresh page and ends
 * once a tip can be created. Where work has to wait, a test turns the service `offline` first,
 * acts in the page, and ends that state with zero seconds before it checks the outcome.
 */
import type { Page } from '@playwright/test';
import { type App, expect, test } from './support/app';

const QUESTION = 'Who has the key of the tool cupboard?';

const openOwnTips = async (app: App): Promise<void> => {
  await app.signInToHome();
  await app.page.goto(`${app.url}/logged/edit-tips`);
  await expect(app.button('Create a tip')).toBeVisible();
};

test('a question published without a line, edited and left by the back button of the browser, is published as it is then', async ({
  app,
  page,
}) => {
  await openOwnTips(app);
  // The list has to be there before the service goes away: the last check reads "Online" again, as
  // what follows the tip.
  await expect(page.locator('body')).toContainText('Online');
  await app.turn('offline', { seconds: 60 });
  await app.button('Create a tip').click();
  await app.button('Question tips').click();
  await page.getByPlaceholder('How can we...').fill('Who has the key?');
  await app.button(/^(Publish the tip|Submit for validation)$/).click();

  await app.button(/Who has the key/).click();
  // Only this second text contains "cupboard", so the last check can't be met by the question as
  // it was first published.
  await page.getByPlaceholder('How can we...').fill(QUESTION);
  // No button is pressed to save: leaving the editor has to keep the change by itself.
  await page.goBack();
  const draft = app.button(QUESTION);
  await expect(draft).toBeVisible();
  await app.turn('offline', { seconds: 0 });

  // By where a tip stands: what waits for its acceptance is the service's.
  await expect(page.locator('body')).toContainText(/Pending validation.*cupboard.*Online/);
});

/** A picture of one colour, as a file. */
const drawPicture = async (page: Page, colour: string): Promise<Buffer> => {
  // The function runs in the browser and sees nothing of this module, so the colour goes in as an
  // argument and the picture comes back as text.
  const address = await page.evaluate((fill) => {
    const canvas = document.createElement('canvas');
    canvas.width = 400;
    canvas.height = 200;
    const context = canvas.getContext('2d');
    if (context) context.fillStyle = fill;
    context?.fillRect(0, 0, 400, 200);
    return canvas.toDataURL('image/png');
  }, colour);
  // A data address has its base64 after the comma, and only that part is decoded.
  return Buffer.from(address.split(',')[1] ?? '', 'base64');
};

test('a picture replaced before it was uploaded is forgotten, and the upload ends', async ({ app, page }) => {
  await openOwnTips(app);
  await app.turn('offline', { seconds: 60 });
  await app.button('Create a tip').click();
  await app.button('Information tips').click();
  for (const colour of ['red', 'blue']) {
    // The wait begins before the click and isn't awaited yet, or the chooser could open unnoticed.
    const chooser = page.waitForEvent('filechooser');
    await app.button('Add image').click();
    await (await chooser).setFiles({
      name: `${colour}.png`,
      mimeType: 'image/png',
      buffer: await drawPicture(page, colour),
    });
    await expect(app.button('Delete')).toBeVisible();
  }
  const progress = page.getByText('Files upload in progress...');
  // `toBeHidden` also passes for what never appeared, so the progress has to be seen first.
  await expect(progress).toBeVisible();
  await app.turn('offline', { seconds: 0 });
  await expect(progress).toBeHidden({ timeout: 30_000 });
});

test('a press beside the dialog costs nothing of what was written into the question of a tip', async ({
  app,
  page,
}) => {
  await openOwnTips(app);
  await app.button('Create a tip').click();
  await app.button('Information tips').click();
  await app.button('Add a question').click();
  const title = page.getByPlaceholder('Your question');
  await title.fill(QUESTION);
  await page.keyboard.press('Escape');
  // Without this wait, the value could be read from the dialog that is still closing.
  await expect(title).toBeHidden();
  await app.button('Add a question').click();
  await expect(title).toHaveValue(QUESTION);
});

test('whoever presses "Continue" twice still sees the preview, and the tip that is published keeps its question', async ({
  app,
  page,
}) => {
  await openOwnTips(app);
  await app.button('Create a tip').click();
  await app.button('Information tips').click();
  await page.getByLabel('Title').fill('Two ways out');
  await page.getByLabel('Content').fill('Both are marked in green.');
  await app.button('Add a question').click();
  await page.getByPlaceholder('Your question').fill(QUESTION);
  const answers = page.getByPlaceholder('Answer');
  await answers.first().fill('The foreman');
  await answers.last().fill('Nobody');
  await page.getByRole('checkbox').first().click();
  await app.button('Save').dblclick();

  // The second click may land on whatever the first one brought up, so the preview must still
  // stand afterwards.
  await app.button('Continue').dblclick();
  await expect(page.getByText('Who can see this content?')).toBeVisible();
  await app.button('Publish the tip').click();
  await app.button(/Two ways out.*Last update/).click();
  await expect(app.button('Add a question')).toContainText(QUESTION);
});
