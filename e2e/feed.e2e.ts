/*
 * Checks that a row in the feed keeps its place on the screen when a new post arrives, with the
 * browser's own scroll anchoring switched off. The row's position is measured before the post is
 * written and again after it is in the page.
 */
import { expect, test } from './support/app';

test('whoever reads further down in the feed stays there when a colleague posts, in browsers that hold no place too', async ({
  app,
  page,
}) => {
  await page.addInitScript(() => {
    const supports = CSS.supports.bind(CSS) as (...words: string[]) => boolean;
    // This only makes the page's scripts believe that anchoring is missing; the style added below
    // really turns it off. Other questions still reach the browser.
    CSS.supports = (...words: string[]) => words[0] !== 'overflow-anchor' && supports(...words);
  });
  await app.signInToHome();
  await page.addStyleTag({ content: '* { overflow-anchor: none !important }' });
  await page.getByRole('tab', { name: /Feed/ }).click();
  const read = page.getByText('Top learners').first();
  await read.evaluate((row) => row.scrollIntoView({ block: 'center' }));
  // Scrolling and late drawing must have settled before the position is measured.
  await page.waitForTimeout(1000);
  const place = await read.boundingBox();

  await app.write('member/tips/new-words', {
    tipsType: 'information',
    status: 'published',
    notion: { name: 'New words', content: 'Read this.' },
  });
  await expect(page.getByText('New words').first()).toBeAttached({ timeout: 40_000 });
  // Precision 0 allows a shift of less than half a pixel: 300 to 300.4 passes, 300 to 301 fails.
  expect((await read.boundingBox())?.y).toBeCloseTo(place?.y ?? 0, 0);
});
