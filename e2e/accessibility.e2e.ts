import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import type { AxeResults } from 'axe-core';
import { id } from '../demo-service/content/ids';
import { type App, expect, LESSONS, lessonId, test } from './support/app';

const AXE = readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8');
const LEVELS = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'];

/** What somebody could not use, one line each. */
const findFaults = async (page: Page): Promise<readonly string[]> => {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(AXE);
  const { violations } = (await page.evaluate(
    `axe.run(document, { runOnly: ${JSON.stringify(LEVELS)}, resultTypes: ['violations'] })`,
  )) as AxeResults;
  return violations.flatMap(({ id: rule, nodes }) =>
    nodes.map(({ html, failureSummary }) => `${rule}: ${html.slice(0, 300)} ${failureSummary}`),
  );
};

/** Goes to an address as the browser's own buttons do: without starting the app anew. */
const goTo = async (page: Page, address: string): Promise<void> => {
  await page.evaluate((path) => {
    document.title = 'On the way';
    window.history.pushState(null, '', path);
    window.dispatchEvent(new PopStateEvent('popstate'));
  }, `/logged/${address}`);
  await expect.soft(page, address).toHaveTitle(/\S – Demo Company$/);
  // A wheel that goes on turning has a name like everything else.
  const wheels = page.locator('[role=progressbar]:not([aria-valuenow])').filter({ visible: true });
  await wheels
    .first()
    .waitFor({ state: 'hidden', timeout: 3000 })
    .catch(() => {});
};

const profile = `home/user-profile/${id('person', 10)}`;
const learner = `team-management/group/${id('group', 1)}/user/${id('person', 10)}`;

const SCREENS = {
  'alex@example.org': [
    ...['home/content', 'home/flux', 'home/explore', 'home/search', 'home/lesson/list'],
    ...['home/tips/list/by-category', 'home/tips/list/all', `home/tips/${id('tip', 1)}`],
    ...[`home/tracks/${id('track', 1)}`, 'home/recommanded-tracks', 'home/product-sheet/list'],
    ...[`home/start?lessonId=${lessonId(LESSONS.FIRE)}`, `home/start?lessonId=${lessonId(LESSONS.HEARING)}`],
    ...[
      `home/discussions/lesson?contentId=${lessonId(LESSONS.FIRE)}`,
      'home/challenge',
      'home/memorize/start',
    ],
    ...['settings', 'profile', 'rankings/group', 'rankings/capsule', 'chatbot', 'authors', 'scanner'],
    ...['battle-list/in-progress', 'battle-list/achieved', 'sessions/ongoing', 'sessions/finished'],
    ...['suggest-content', 'edit-tips', 'notifications'],
    ...['lessons', 'badges', 'certificates', 'tips', 'categories-progression', 'skills'].map(
      (list) => `${profile}/${list}`,
    ),
  ],
  'sam@example.org': [
    ...['team-management', 'team-management/registrations', `${learner}/stats`],
    `team-management/group/${id('group', 1)}/lesson/${lessonId(LESSONS.FIRE)}`,
    ...['coaching', `coaching/coaching-content?userGroupId=${id('group', 5)}`],
  ],
};

for (const [email, addresses] of Object.entries(SCREENS))
  test(`everybody can use the ${addresses.length} main screens of ${email.split('@')[0]}`, async ({
    app,
    page,
  }) => {
    test.setTimeout(120_000);
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await app.signIn(undefined, email);
    await expect(page).toHaveTitle(/\S – Demo Company$/);
    const faults: Record<string, readonly string[]> = {};
    for (const address of addresses) {
      await goTo(page, address);
      const found = await findFaults(page);
      if (found.length) faults[address] = found;
    }
    expect(faults).toEqual({});
  });

/** How a dialog is opened. */
const DIALOGS: Readonly<Record<string, (app: App, page: Page) => Promise<void>>> = {
  menu: async (app) => app.button('Menu').click(),
  'what a search is narrowed by': async (app, page) => {
    await goTo(page, 'home/search');
    await app.button(/Filter/).click();
  },
  'legal information': async (app, page) => {
    await goTo(page, 'settings');
    await app.button('All legal information').click();
  },
};

test('dialogs can be used by everybody, and keep the focus', async ({ app, page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await app.signInToHome();
  for (const [name, open] of Object.entries(DIALOGS)) {
    await open(app, page);
    const dialog = page.locator('[role=dialog], [role=navigation]').filter({ visible: true }).last();
    await expect(dialog, name).toBeVisible();
    await page.waitForTimeout(400);
    expect(await findFaults(page), name).toEqual([]);
    for (const key of ['Shift+Tab', 'Shift+Tab', 'Tab', 'Tab', 'Tab']) {
      await page.keyboard.press(key);
      expect(await dialog.evaluate((element) => element.contains(document.activeElement)), name).toBe(true);
    }
    await page.keyboard.press('Escape');
    await expect(dialog, name).toBeHidden();
  }
});

test('the focus comes to the title of a new screen, and back to the card that led there', async ({
  app,
  page,
}) => {
  await app.signInToHome();
  const card = page.getByRole('button', { name: /When someone collapses/ }).first();
  await card.focus();
  await page.keyboard.press('Enter');
  await expect(page).toHaveTitle(/When someone collapses – Demo Company/);
  await expect(page.getByRole('heading', { level: 1, name: /When someone collapses/ })).toBeFocused();
  await page.goBack();
  await expect(card).toBeFocused();
});
