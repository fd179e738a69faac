/*
 * Uses the profile pages as people do: changing an alias while the line is down, looking through a
 * contributor's page, and fetching a certificate. Each test signs in for itself and needs nothing
 * from the others.
 */
import { expect, test } from './support/app';

test('people change what others call them, also without a line', async ({ app, page }) => {
  await app.signInToHome();
  await page.goto(`${app.url}/logged/profile`);
  const field = page.getByRole('textbox', { name: 'Write your alias' });
  await field.fill('  Captain Alex ');
  // Nor does it get lost when a tablet is turned.
  await page.setViewportSize({ width: 1133, height: 744 });
  // A left edge beyond 200 shows that the page has been laid out anew for the wide window. Saving
  // sooner would only try the old layout.
  await expect.poll(async () => (await field.boundingBox())?.x).toBeGreaterThan(200);
  await app.turn('offline', { seconds: 60 });
  await app.button('Save your alias').click();
  // The field empties while the line is still down, so the alias has been taken on by then; its
  // heading is awaited once the line is back.
  await expect(field).toHaveValue('');
  await app.turn('offline', { seconds: 0 });
  await expect(page.getByRole('heading', { name: 'Captain Alex', exact: true })).toBeVisible();
});

test('a contributor shows what they created, and what they achieved', async ({ app, page }) => {
  await app.signInToHome();
  await page.goto(`${app.url}/logged/authors`);
  await app.button(/@Iris/).click();
  await expect(page.getByRole('tab', { name: 'Content' })).toHaveAttribute('aria-selected', 'true');
  await app.button('See more Capsules created').click();
  await app.button('A day at the counter').click();
  await expect(page).toHaveURL(/start/);
  await page.goBack();
  await page.goBack();
  await page.getByRole('tab', { name: 'Progress' }).click();
  await expect(page.getByText('Total points')).toBeVisible();
  // Somebody else's page must not offer the field that changes one's own alias.
  await expect(page.getByRole('textbox', { name: 'Write your alias' })).toHaveCount(0);
});

test('a certificate comes as a file', async ({ app, page }) => {
  await app.signInToHome();
  await page.goto(`${app.url}/logged/profile`);
  // The wait starts before the press and is awaited after it, since a quick download would
  // otherwise be missed.
  const download = page.waitForEvent('download');
  await app.button('Download Fire warden').click();
  expect((await download).suggestedFilename()).toBe('Fire warden.pdf');
});
