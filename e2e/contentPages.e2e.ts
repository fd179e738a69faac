/*
 * Goes through lessons made of pages to look at instead of questions: slides, a model that can be
 * turned, and a document in full screen. Each test has its own lesson.
 */
import { expect, test } from './support/app';
import { pressBack } from './support/browserSteps';

const SLIDES = 26;
const FIRST_AID_BOX = 33;
const HOUSE_RULES = 30;

test('Continue leads through every slide, and so does a swipe', async ({ app, page }) => {
  await app.signInToHome();
  await app.openLesson(SLIDES);
  await app.button('Start').click();
  const slide = (number: number) => page.getByText(`Slide ${number} of 5`);
  await expect(slide(1)).toBeVisible();
  await app.button('Continue').click();
  await expect(slide(2)).toBeVisible();

  const caption = page.getByText('Eleven: the queue grows');
  // A swipe made by hand: the mouse is put on the caption, pressed and drawn to the left edge. The
  // eight steps give the page movements to follow instead of one leap.
  await caption.hover();
  await page.mouse.down();
  await page.mouse.move(20, 400, { steps: 8 });
  await page.mouse.up();
  await expect(slide(3)).toBeVisible();

  // Whoever jumps to the end is led to what was passed over.
  await app.button('5 / 5').click();
  await expect(slide(5)).toBeVisible();
  await app.button('Continue').click();
  // Slides 1, 2, 3 and 5 have been seen, so Continue goes back to 4 before the lesson can end.
  await expect(slide(4)).toBeVisible();
  await app.button('Continue').click();
  await expect.poll(() => app.getLatestRecord(SLIDES), { timeout: 20_000 }).toMatchObject({ achieved: 100 });
});

test('a model that the line lost comes with the next try, and is turned by buttons', async ({
  app,
  page,
}) => {
  await app.signInToHome();
  // Fails once, so Retry gets the model.
  await page.route('**/first-aid-box.glb', (route) => route.abort(), { times: 1 });
  await app.openLesson(FIRST_AID_BOX);
  await app.button('Start').click();
  await app.button('Retry').click();
  const label = page.getByText('Two clips to open');
  await expect(label).toBeVisible();
  // The label moves with the model, so its left position, read without the unit, shows the
  // turning.
  const getPlace = () => label.evaluate(({ style }) => Number.parseFloat(style.left));
  const before = await getPlace();
  await app.button('Turn right').click();
  await expect.poll(getPlace).not.toBe(before);
  await app.button('Turn left').click();
  await expect.poll(getPlace).toBeCloseTo(before);
});

test('the way back leaves the full screen of a document, not its lesson', async ({ app, page }) => {
  await app.signInToHome();
  await app.openLesson(HOUSE_RULES);
  await app.button('Start').click();
  await app.button('Open in fullscreen.').click();
  await expect(app.button('Continue')).toBeHidden();
  await pressBack(page);
  await expect(app.button('Open in fullscreen.')).toBeVisible();
  await expect(app.button('Continue')).toBeVisible();
});
