/*
 * Plays a film and a sound under bad conditions: the file is gone, the line is cut, the screen is
 * low, the arrow keys are used. Positions are read from the video element itself or from the
 * slider's value, and polled, since playback and winding take time.
 */
import { expect, test } from './support/app';

const WASHING_HANDS = 22;
const PODCAST = 31;

test('a film that must be seen and is gone holds nobody back', async ({ app, page }) => {
  await page.route('**/washing-hands.mp4', (route) => route.fulfill({ status: 404 }));
  await app.signInToHome();
  await app.openLesson(WASHING_HANDS);
  await app.button('Start').click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  // Playwright clicks only enabled buttons, so this also proves that the missing film doesn't lock
  // the way on.
  await app.button('Continue').click();
  await expect(page.getByText('What comes third?')).toBeVisible();
});

test('a film waits for the line, stands where it was left, and all of it shows on a phone held sideways', async ({
  app,
  page,
  context,
}) => {
  await page.setViewportSize({ width: 844, height: 390 });
  await app.signInToHome();
  await app.openLesson(WASHING_HANDS);
  await expect(app.button('Start')).toBeVisible();
  // Its player is there already.
  await page.waitForLoadState('networkidle');
  // Cut after the cover has loaded but before Start, so that the film itself is what can't be
  // fetched.
  await context.setOffline(true);
  await app.button('Start').click();
  await expect(page.getByText('No Internet connection')).toBeVisible();
  await expect(app.button('Continue')).toBeDisabled();
  await context.setOffline(false);
  await app.button('Play').click();

  const film = page.locator('video');
  const getTime = () => film.evaluate((video: HTMLVideoElement) => video.currentTime);
  await expect.poll(getTime).toBeGreaterThan(3);
  // 390 is the height of the window set above; what is left for the film is 276 pixels.
  expect((await film.boundingBox())?.height).toBeLessThan(390 - 50 - 64);
  const time = await getTime();
  await page.goBack();
  await page.goForward();
  // A second may be lost: a film left at 3.4 must stand beyond 2.4 after the return.
  await expect.poll(getTime).toBeGreaterThan(time - 1);
});

test('the arrows wind a film that was pressed on, as they do in players of browsers', async ({
  app,
  page,
}) => {
  await app.signInToHome();
  await app.openLesson(WASHING_HANDS);
  await app.button('Start').click();
  await app.button('Forward 10 seconds.').click();
  const film = page.locator('video');
  const getTime = () => film.evaluate((video: HTMLVideoElement) => video.currentTime);
  // Precision 0 accepts less than half a second either way, so 10.4 passes and 10.6 doesn't.
  await expect.poll(getTime).toBeCloseTo(10, 0);
  await page.keyboard.press('ArrowLeft');
  await expect.poll(getTime).toBeCloseTo(0, 0);
  await page.keyboard.press('ArrowRight');
  await expect.poll(getTime).toBeCloseTo(10, 0);
});

test('the keys that wind a sound leave the page where it is', async ({ app, page }) => {
  await app.signInToHome();
  await app.openLesson(PODCAST);
  await app.button('Start').click();
  const slider = page.getByRole('slider');
  await slider.click();
  // The click has moved the slider and given it the focus; the value is read after that, so that
  // one step right and one left must end exactly here.
  const before = await slider.getAttribute('aria-valuenow');
  await page.keyboard.press('ArrowRight');
  await expect(slider).not.toHaveAttribute('aria-valuenow', before ?? '');
  await page.keyboard.press('ArrowLeft');
  await expect(slider).toHaveAttribute('aria-valuenow', before ?? '');
});
