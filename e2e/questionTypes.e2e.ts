/*
 * Answers questions of several kinds in a browser and expects the app to call each answer right. A
 * table holds the kind, the lesson, the hand and the steps, and a loop makes one test of each row:
 * it signs in, opens the lesson, gets to the question, runs the steps and confirms. Small helpers
 * give the steps their positions, drags and repeated keys. The scale has a test of its own,
 * because there it matters that the lowest level is something else than no answer.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, test } from './support/app';

const middleOf = async (locator: Locator): Promise<readonly [number, number]> => {
  // There is no box for an element that is not visible. Failing here tells more than a drag from
  // nowhere would.
  const box = await locator.boundingBox();
  if (!box) throw new Error('Nothing to be seen there.');
  return [box.x + box.width / 2, box.y + box.height / 2];
};

const drag = async (page: Page, [x, y]: readonly [number, number], distance: number): Promise<void> => {
  await page.mouse.move(x, y);
  await page.mouse.down();
  // A positive distance goes down, a negative one up. The way is made in ten moves, so the page
  // gets a run of move events instead of one jump.
  await page.mouse.move(x, y + distance, { steps: 10 });
  await page.mouse.up();
};

const pressOften = async (page: Page, key: string, times: number): Promise<void> => {
  for (let time = 0; time < times; time += 1) await page.keyboard.press(key);
};

const ORDER = ['Where it happened', 'What happened', 'How many are hurt'];
const RECYCLED = /Cardboard box|Glass bottle|Drinks can/;
const SIGNS = ['Emergency exit', 'First aid', 'No smoking', 'Wear a helmet'];

/**
 * Rows and picture are found by the keys that they announce: a row by exactly up and down, the
 * picture by any list that contains ArrowLeft.
 */
const sortableRows = (page: Page): Locator => page.locator('[aria-keyshortcuts="ArrowUp ArrowDown"]');
const picture = (page: Page): Locator => page.locator('[aria-keyshortcuts*="ArrowLeft"]');

const sortCards = async (page: Page, sort: (isRecycled: boolean) => Promise<void>): Promise<void> => {
  for (let card = 1; card <= 5; card += 1) {
    // The look at the picture below does not wait for anything. Without the right number on the
    // screen first, the card before could decide where this one goes.
    await expect(page.getByText(`${card}/5`).first()).toBeVisible();
    const isRecycled = await page.getByRole('img', { name: RECYCLED }).isVisible();
    await sort(isRecycled);
    // Gives the sorted card time to go before the next one is looked at.
    await page.waitForTimeout(450);
  }
};

type Play = (page: Page) => Promise<void>;

/** One question of each kind, answered right: with a finger, and without one. */
const plays: readonly (readonly [kind: string, lesson: number, hand: string, play: Play])[] = [
  [
    'order',
    3,
    'dragging',
    async (page) => {
      // Settles the rows from the top down. Texts and positions are read anew in each round,
      // because every drag shifts the rows in between.
      for (const [index, name] of ORDER.entries()) {
        const texts = await sortableRows(page).allInnerTexts();
        const from = texts.findIndex((text) => text.includes(name));
        const [row, wanted] = [sortableRows(page).nth(from), sortableRows(page).nth(index)];
        const distance = (await middleOf(wanted))[1] - (await middleOf(row))[1];
        // A row that is in place has distance 0 and is left alone. The rows above are settled, so
        // a drag goes up, and five pixels beyond the middle of its goal: for a goal 120 higher it
        // is -120 - 5 = -125.
        if (distance) await drag(page, await middleOf(row), distance - 5);
        await expect(sortableRows(page).nth(index)).toContainText(name);
        await page.waitForTimeout(250);
      }
    },
  ],
  [
    'order',
    3,
    'keyboard',
    async (page) => {
      // Lifts the names from the last to the first, two places each, which is enough to bring any
      // of three rows to the top. Whatever is lifted later pushes the earlier ones down, so the
      // first name ends on top.
      for (const name of [...ORDER].reverse()) {
        await sortableRows(page).filter({ hasText: name }).focus();
        await pressOften(page, 'ArrowUp', 2);
      }
    },
  ],
  [
    'cards',
    5,
    'swiping',
    async (page) => {
      const { height = 0, width = 0 } = page.viewportSize() ?? {};
      // Each swipe begins in the middle of the window: up for what is recycled, down for the rest.
      await sortCards(page, (isRecycled) => drag(page, [width / 2, height / 2], isRecycled ? -120 : 120));
    },
  ],
  [
    'cards',
    5,
    'keyboard',
    (page) => sortCards(page, (isRecycled) => page.keyboard.press(isRecycled ? '1' : '2')),
  ],
  [
    'spots on a picture',
    6,
    'touch',
    async (page) => {
      const box = await picture(page).boundingBox();
      const { x = 0, y = 0, width = 0 } = box ?? {};
      // Both shares are taken of the width, the one downwards too. On a picture 300 wide this tap
      // lands 249 to the right of its corner and 132 below it.
      await page.touchscreen.tap(x + 0.83 * width, y + 0.44 * width);
      await page.touchscreen.tap(x + 0.3 * width, y + 0.82 * width);
    },
  ],
  [
    'spots on a picture',
    6,
    'keyboard',
    async (page) => {
      await picture(page).focus();
      await pressOften(page, 'ArrowRight', 7);
      await page.keyboard.press('Enter');
      // These steps go on from the first spot and not from the start: seven to the right and ten
      // to the left make three to the left, and then six down.
      await pressOften(page, 'ArrowLeft', 10);
      await pressOften(page, 'ArrowDown', 6);
      await page.keyboard.press('Enter');
    },
  ],
  [
    'labels on a picture',
    7,
    'touch',
    async (page) => {
      for (const [index, name] of SIGNS.entries()) {
        // Zones are matched by their order in the page, so the first one gets "Emergency exit".
        // The sheet has to be gone before the next zone is tapped.
        await page.getByRole('button', { name: /^Zone/ }).nth(index).tap();
        const sheet = page.getByRole('dialog');
        await sheet.getByRole('button', { name, exact: true }).tap();
        await sheet.getByRole('button', { name: 'Validate' }).tap();
        await expect(sheet).toBeHidden();
      }
    },
  ],
  [
    'gaps',
    8,
    'touch',
    async (page) => {
      await page.getByRole('button', { name: 'listen', exact: true }).tap();
      await page.getByRole('textbox', { name: 'Word 2' }).fill('Sorry');
      await page.getByRole('textbox', { name: 'Word 2' }).press('Enter');
      await page.getByRole('button', { name: 'calm', exact: true }).tap();
      await page.getByRole('textbox', { name: 'Word 4' }).fill('2');
    },
  ],
  ['number', 11, 'typing', (page) => page.getByRole('textbox').fill('30')],
  ['words', 12, 'typing', (page) => page.getByRole('textbox').fill('Personal dato')],
];

for (const [kind, lesson, hand, play] of plays) {
  test(`a question is answered by ${hand}: ${kind}`, async ({ app, page }) => {
    await app.signInToHome();
    await app.openLesson(lesson);
    await page
      .getByRole('button', { name: /^(Restart|Continue|Start)$/ })
      .first()
      .click();
    // Lesson 3 comes to its question at once; the others need one press more.
    if (lesson !== 3) await app.button('Continue').click();
    // The question slides in.
    await page.waitForTimeout(900);
    await play(page);
    await app.button('Confirm').click();
    await expect(page.getByText('Correct answer').last()).toBeVisible();
  });
}

test('the lowest level of a scale can be chosen like any other', async ({ app, page }) => {
  await app.signInToHome();
  await app.openLesson(9);
  await page
    .getByRole('button', { name: /^(Restart|Continue|Start)$/ })
    .first()
    .click();
  await app.button('Continue').click();
  const slider = page.getByRole('slider');
  // Before any choice the slider has no level and nothing can be confirmed. ArrowLeft from here
  // has to choose level 1, and not be dropped as a step below the lowest.
  await expect(slider).toHaveAttribute('aria-valuetext', 'No answer');
  await expect(app.button('Confirm')).toBeDisabled();
  // The question takes the focus when it comes, which may be at this very moment.
  await expect(async () => {
    // Press and check are repeated together, so a press that got lost is made again. One too many
    // changes nothing, since level 1 is the lowest.
    await slider.press('ArrowLeft');
    await expect(slider).toHaveAttribute('aria-valuetext', /1 from 5 - Very unhappy/, { timeout: 1000 });
  }).toPass();
  await app.button('Confirm').click();
  await expect(page.getByText('And the pictures?')).toBeVisible();
});
