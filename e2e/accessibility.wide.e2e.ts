/*
 * Repeats the check of the main screens in Arabic, on a wide window.
 */
import { expect, test } from './support/app';
import { expectNoFaults, SCREENS } from './support/everybody';

for (const [email, addresses] of Object.entries(SCREENS))
  test(`everybody can use the main screens of ${email.split('@')[0]} on a wide window, from right to left`, async ({
    app,
    page,
  }) => {
    test.setTimeout(300_000);
    // The locale is swapped in the answers on their way to the page, so the service keeps its
    // English records.
    await page.route(/\/api\//, async (route) => {
      const answer = await route.fetch();
      const text = await answer.text();
      await route.fulfill({ response: answer, body: text.replaceAll('"locale":"en"', '"locale":"ar"') });
    });
    await expectNoFaults(app, email, addresses);
    await expect(page.locator('html')).toHaveAttribute('lang', 'ar');
  });
