/*
 * Plays the app in a browser as somebody with a keyboard or a screen reader would. Screens, opened
 * dialogs and lesson questions are searched for faults, and the list that findFaults returns must
 * be empty. The other tests follow the focus: to the title of a new screen, past the header, and
 * back to the card that led away. DIALOGS and QUESTIONS are tables that one test each walks
 * through on a single page, so a row starts from wherever the row before it ended.
 */
import type { Locator, Page } from '@playwright/test';
import { type App, expect, lessonId, test } from './support/app';
import { expectNoFaults, findFaults, goTo, SCREENS } from './support/everybody';

// Each account gets a test of its own, so a fault on the screens of one does not hide those of
// another.
for (const [email, addresses] of Object.entries(SCREENS))
  test(`everybody can use the ${addresses.length} main screens of ${email.split('@')[0]}`, async ({
    app,
  }) => {
    test.setTimeout(180_000);
    await expectNoFaults(app, email, addresses);
  });

/** How a dialog is opened. */
const DIALOGS: Readonly<Record<string, (app: App, page: Page) => Promise<void>>> = {
  // Goes nowhere first, so it relies on standing first in the table, while the page is still at
  // home.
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
    // The menu counts as a navigation, not a dialog, hence the two roles. The locator is looked up
    // anew at each use, so after Escape it must find nothing visible of either role.
    const dialog = page.locator('[role=dialog], [role=navigation]').filter({ visible: true }).last();
    await expect(dialog, name).toBeVisible();
    await page.waitForTimeout(400);
    expect(await findFaults(page), name).toEqual([]);
    // Two steps back and three forward pass the starting point in both directions, so a focus that
    // slips out at either end is noticed.
    for (const key of ['Shift+Tab', 'Shift+Tab', 'Tab', 'Tab', 'Tab']) {
      await page.keyboard.press(key);
      // An element contains itself, so the focus may also rest on the dialog as a whole.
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
  // The card is searched for again here, so it may have been drawn anew in the meantime.
  await expect(card).toBeFocused();
});

test('the first Tab of a page leads past its header', async ({ app, page }) => {
  await app.signInToHome();
  // A fresh page has no focus left over from signing in, which makes the next Tab really the first
  // one.
  await page.reload();
  await expect(page.getByText('When someone collapses').first()).toBeVisible();
  await page.keyboard.press('Tab');
  const link = page.getByRole('link', { name: 'Skip to content' });
  await expect(link).toBeFocused();
  // A link can have the focus while it lies outside the window, so being focused is not enough.
  await expect(link).toBeInViewport();
  await page.keyboard.press('Enter');
  // Following the link shows nothing by itself; the next Tab tells where the focus goes on from.
  await page.keyboard.press('Tab');
  const focused = page.locator(':focus');
  await expect(focused).toHaveRole('button');
  await expect(page.locator('[data-page-header] :focus')).toHaveCount(0);
});

test('whoever plays a lesson with the keyboard is back at its card in the end', async ({ app, page }) => {
  const press = async (control: Locator): Promise<void> => {
    // The pause must count from the moment the control is there, so it is awaited first.
    await control.waitFor();
    // What has just come takes no key for a moment.
    await page.waitForTimeout(400);
    await control.press('Enter');
  };
  await app.signInToHome();
  const card = page.getByRole('button', { name: /Lifting without harm/ }).first();
  await card.focus();
  await page.keyboard.press('Enter');
  await press(app.button('Restart'));
  await press(app.button('Continue'));
  for (const answer of ['True', 'False', 'True']) {
    await press(page.getByRole('radio', { name: answer }));
    await press(app.button('Confirm'));
    await press(app.button('Next'));
  }
  await expect(page.getByRole('heading', { level: 1, name: 'Lifting without harm' })).toBeFocused();
  // Attached is enough, because a status may be meant for the ear and not be visible.
  await expect(page.getByRole('status').filter({ hasText: 'Congratulations!' })).toBeAttached();
  await press(app.button('Continue'));
  await press(app.button('Leave capsule'));
  await expect(page).toHaveURL(/home\/content/);
  await expect(page.locator(':focus')).toHaveAccessibleName(/Lifting without harm/);
});

/**
 * One helper serves questions with one answer and with several. A click needs exactly one match,
 * so the name must fit a single radio or checkbox on the page.
 */
const choose =
  (name: string) =>
  (page: Page): Promise<void> =>
    page.getByRole('radio', { name }).or(page.getByRole('checkbox', { name })).click();
/**
 * Every gap gets the same text, so a question with several fields is answered completely.
 */
const type = async (page: Page): Promise<void> => {
  for (const field of await page.getByRole('textbox').all()) await field.fill('7');
};
/**
 * For questions whose first arrangement already counts as an answer; the test presses Confirm
 * itself.
 */
const confirmAsItStands = async (): Promise<void> => {};

/** Lessons with a first question of each kind, a wrong answer to it, and what must be heard afterwards. */
const QUESTIONS: readonly (readonly [
  lesson: number,
  question: string,
  answer: (page: Page) => Promise<void>,
  heard: readonly string[],
])[] = [
  [1, 'You see smoke', choose('Open a window'), ['"Raise the alarm, Right answer"', 'Every minute counts']],
  [2, 'What protects your hearing?', choose('Gloves'), ['"Ear plugs, Right answer"', 'Plugs and muffs']],
  [4, 'Keep the load close', choose('False'), ['"True, Right answer"', 'ten times as much']],
  [3, 'in what order?', confirmAsItStands, ['"Where it happened, 1 / 3"']],
  [
    6,
    'Touch the two hazards.',
    choose('Tidy shelf'),
    ['The right answer was: Blocked exit', 'Tidy shelf : Wrong'],
  ],
  [7, 'What does each sign say?', confirmAsItStands, ['a white cross', 'The right answer was: First aid']],
  [8, 'Complete the advice.', type, ['7 , Bad answer, sorry , Right answer', 'Whoever is heard out']],
  [11, 'How many chest compressions', type, ['The right answer was:', '"30"']],
];

test('questions tell everybody what is asked, what was right and why', async ({ app, page }) => {
  test.setTimeout(180_000);
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await app.signInToHome();
  for (const [lesson, question, answer, heard] of QUESTIONS) {
    await goTo(page, `home/start?lessonId=${lessonId(lesson)}`);
    // The label depends on how far the lesson has come. The anchors keep longer labels that
    // contain one of these words from matching.
    await app.button(/^(Restart|Continue|Start)$/).click();
    const title = page.getByRole('heading', { level: 3, name: question });
    // Some lessons begin with a page to read, one was left at a question.
    await expect(title.or(page.getByRole('heading', { name: 'Activity 1 of' }))).toBeVisible();
    // isVisible does not wait, so the line above must first have seen either the title or the
    // opening page.
    if (!(await title.isVisible())) await app.button('Continue').click();
    await expect(title).toBeFocused();
    expect(await findFaults(page), question).toEqual([]);
    await answer(page);
    await app.button('Confirm').click();
    await expect(app.button('Next')).toBeVisible();
    await page.waitForTimeout(500);
    const read = await page.getByRole('main').ariaSnapshot();
    // Quotes inside a quoted value of the snapshot are written with a backslash. They are made
    // plain again, so that an expected text such as "30" with its quotes is found.
    for (const text of heard) expect(read.replaceAll('\\"', '"')).toContain(text);
    expect(await findFaults(page), question).toEqual([]);
  }
});

test('the tables of a lesson are tables, and a question says how long there is', async ({ app, page }) => {
  const open = async (lesson: number): Promise<void> => {
    await goTo(page, `home/start?lessonId=${lessonId(lesson)}`);
    await app.button(/^(Restart|Continue|Start)$/).click();
  };
  await app.signInToHome();
  await open(21);
  const table = page.getByRole('table');
  await expect(table.getByRole('columnheader')).toHaveText(['When', 'What']);
  await expect(table.getByRole('row')).toHaveCount(4);
  // Rows count from 0 and the header is row 0, so this is the first of three rows with content.
  await expect(table.getByRole('row').nth(1).getByRole('cell')).toHaveText(['8:00', 'Meet your team']);
  expect(await findFaults(page)).toEqual([]);

  await open(19);
  await expect(page.getByRole('timer')).toHaveAccessibleName(/^\d+ seconds$/);
});
