/*
 * Changes the language in one page and checks that page as well as a second one open in the same
 * browser context. The second page shares sign-in and storage with the first, and is loaded in
 * English before the change so that it has something to switch.
 */
import { App, expect, test } from './support/app';

/** Each of these waits for a page that starts anew, or for all texts. */
const SLOW = { timeout: 20_000 };
/**
 * The same title in both languages; seeing one or the other tells which texts the page has loaded.
 */
const ENGLISH = 'When someone collapses';
const FRENCH = "Quand quelqu'un s'effondre";

test('a chosen language reaches every text after a reload at once, and the other pages of the browser', async ({
  app,
  page,
  context,
}) => {
  await app.signInToHome();
  const other = new App(await context.newPage(), app.url, app.serviceUrl);
  await other.page.goto(`${app.url}/logged/home`);
  await expect(other.page.getByText(ENGLISH).first()).toBeVisible(SLOW);

  await page.goto(`${app.url}/logged/settings`);
  await page.getByText('English', { exact: true }).click();
  await page.getByText('Français (French)').click();
  await expect(page.getByText('Paramètres').first()).toBeVisible(SLOW);
  await page.goto(`${app.url}/logged/home`);
  await expect(page.getByText(FRENCH).first()).toBeVisible(SLOW);

  // Nothing navigates or reloads this page here; it has to take over the language by itself.
  await expect(other.page.getByText(FRENCH).first()).toBeVisible(SLOW);
  // What this page saves must not bring back the former language.
  await other.page.getByRole('tab', { name: 'Explorer' }).click();
  await other.page.waitForTimeout(3000);
  await page.reload();
  await expect(page.getByText(FRENCH).first()).toBeVisible(SLOW);
  await expect(page.getByRole('tab', { name: 'Pour moi' })).toBeVisible();
});

test('times and dates of a page that is open follow the language', async ({ app, page, context }) => {
  await app.signInToHome();
  const other = await context.newPage();
  await other.goto(`${app.url}/logged/home/sessions/upcoming`);
  const englishTimes = other.getByText(/^\d+:\d\d [AP]M$/);
  await expect(englishTimes.first()).toBeVisible(SLOW);

  await page.goto(`${app.url}/logged/settings`);
  await page.getByText('English', { exact: true }).click();
  await page.getByText('Français (French)').click();
  await expect(other.getByRole('tab', { name: 'À venir' })).toBeVisible(SLOW);
  // "9:30 AM" fits the pattern, "09:30" doesn't. The count of zero means something only because
  // such times were seen before the change.
  await expect(englishTimes).toHaveCount(0);
});
