import type { Page } from '@playwright/test';

/**
 * A step through the history as somebody takes it with the browser's own buttons: the page is asked first, as it is not when a
 * script goes back. Waits for nothing, because what lies over the page may take the step.
 */
const step = async (page: Page, distance: 1 | -1): Promise<void> => {
  const browser = await page.context().newCDPSession(page);
  const { currentIndex, entries } = await browser.send('Page.getNavigationHistory');
  const entry = entries[currentIndex + distance];
  if (entry) await browser.send('Page.navigateToHistoryEntry', { entryId: entry.id });
  await browser.detach();
};

export const pressBack = (page: Page): Promise<void> => step(page, -1);
export const pressForward = (page: Page): Promise<void> => step(page, 1);
