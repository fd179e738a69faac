/*
 * Plays through the app as an impatient or wandering person would: pressing twice, going back in
 * the browser, closing a partner's window. Lessons are described as tables of steps, and one loop
 * turns each table into a test that looks for a text, chooses answers and presses a button. Since
 * every row must be seen before the next press, a second press that skips a screen makes the
 * following row fail. The remaining tests check that lists, points and menus are as expected after
 * such detours.
 */
import type { Page } from '@playwright/test';
import { expect, lessonId, test } from './support/app';

/**
 * `sees` has to match a visible text exactly. `chooses` holds names of radio buttons or
 * checkboxes, with "slider" as a special word for the slider. A step without `presses` is only
 * looked at, which suits the last row of a table.
 */
interface Step {
  readonly sees: string;
  readonly chooses?: readonly string[];
  readonly presses?: string;
}

const COVERS_AND_QUESTIONS: readonly Step[] = [
  { sees: 'Before and after', presses: 'Start' },
  { sees: 'Before', presses: 'Start the notion' },
  { sees: 'I know what to do when a machine stops.', chooses: ['slider'], presses: 'Confirm' },
  { sees: 'Hands off', presses: 'Continue' },
  { sees: 'You look inside first.', chooses: ['False'], presses: 'Confirm' },
  { sees: 'Correct answer', presses: 'Next' },
  { sees: 'After', presses: 'Start the notion' },
  { sees: 'Everybody out', presses: 'Continue' },
  { sees: 'What do you count?', chooses: ['Tools', 'Colleagues'], presses: 'Confirm' },
  { sees: 'Correct answer', presses: 'Next' },
  { sees: '+ 30 points', presses: 'Continue' },
  { sees: 'Did you enjoy the capsule?', presses: 'Leave capsule' },
  // 980 before: the menu says what the capsule said.
  { sees: '1010 pts' },
];
const PAGES: readonly Step[] = [
  { sees: 'Welcome to the site', presses: 'Restart' },
  { sees: 'Good to have you here', presses: 'Continue' },
  { sees: 'Where things are', presses: 'Continue' },
  { sees: 'Who can you ask?' },
];

/** Milliseconds between the two presses. */
const PAUSES = [0, 60, 150, 250];

/** Presses the same spot again, whatever has come up there meanwhile. */
const pressTwice = async (page: Page, name: string, pause = 0): Promise<void> => {
  const button = page.getByRole('button', { name, exact: true }).last();
  // Waits until the step takes presses.
  await button.click({ trial: true });
  // Measured once, before the first press. Both presses go to the centre of this box even if the
  // button has moved or gone by then.
  const box = await button.boundingBox();
  if (!box) throw new Error(`"${name}" is gone`);
  // Both presses happen within one call into the page, so the pause between them is not stretched
  // by round trips or by Playwright's own waiting for a button to be ready.
  await page.evaluate(
    async ({ x, y, wait }) => {
      // Looks up the element anew at each call, so the second press lands on whatever lies there
      // by then.
      const press = () =>
        document
          .elementFromPoint(x, y)
          ?.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true }));
      press();
      // Without a pause the second press follows in the same task: only the handlers of the first
      // have run, and no timer or new frame could come between.
      if (wait) await new Promise((resolve) => setTimeout(resolve, wait));
      press();
    },
    { x: box.x + box.width / 2, y: box.y + box.height / 2, wait: pause },
  );
};

for (const [lesson, steps] of [
  [20, COVERS_AND_QUESTIONS],
  [21, PAGES],
] as const) {
  test(`whoever presses everything twice sees every step: ${steps[0]?.sees}`, async ({ app, page }) => {
    await app.signInToHome();
    await app.openLesson(lesson);
    for (const [index, { sees, chooses = [], presses }] of steps.entries()) {
      // A hidden copy of the text doesn't count, only one that can be seen.
      await expect(page.getByText(sees, { exact: true }).filter({ visible: true }).first()).toBeVisible();
      for (const answer of chooses) {
        const choices = page
          .getByRole('radio', { name: answer })
          .or(page.getByRole('checkbox', { name: answer }));
        // One query serves questions with a single answer and with several. A click on the slider
        // hits its middle and so gives it a value.
        await (answer === 'slider' ? page.getByRole('slider') : choices).filter({ visible: true }).click();
      }
      // The pauses take turns by row: row 0 presses without one, row 2 waits 150 ms, and row 6
      // does so again, since 6 % 4 is 2.
      if (presses) await pressTwice(page, presses, PAUSES[index % PAUSES.length]);
    }
  });
}

const RESULTS = `team-management/group/5eed04000000000000000001/lesson/${lessonId(1)}/user/5eed03000000000000000001/stats`;

// `opener` is pressed in the list at `address` and looked for again after going back, which shows
// that the list itself has returned.
for (const [name, email, address, opener] of [
  ['a battle', 'alex@example.org', 'battle-list/in-progress', /Mia/],
  ["a learner's attempt", 'sam@example.org', RESULTS, /100%/],
] as const) {
  test(`the way back from ${name} leads where one came from, though its chapters had to come first`, async ({
    app,
    page,
  }) => {
    await app.signIn(undefined, email);
    // Loading the next address before the sign-in is through would cut it off.
    await page.waitForURL(/logged/);
    await page.goto(`${app.url}/logged/${address}`);
    await app.button(opener).click();
    await expect(page).toHaveURL(/chapters\/0\/(end-quizz|content)/);
    // A single step back has to reach the list, so the chapters must not have left an entry of
    // their own in the history.
    await page.goBack();
    await expect(page).toHaveURL(new RegExp(`${address}$`));
    await expect(app.button(opener)).toBeVisible();
  });
}

test("whoever finishes a partner's course sees what it brought", async ({ app, page }) => {
  await app.signInToHome();
  await app.openLesson(35);
  await app.button('Start').click();
  // Listens before the click and awaits later, because a window that opens at once would otherwise
  // be missed.
  const partner = page.waitForEvent('popup');
  await page.getByText('Open in the browser').click();
  await (await partner).close();
  await expect(page.getByText('+ 10 points')).toBeVisible({ timeout: 60_000 });
  // The 980 points from before plus the 10 of this course.
  await expect(page.getByText('990 pts')).toBeVisible();
});

test('a menu and a list that were opened with a double press stay open, and nothing in them is chosen', async ({
  app,
  page,
}) => {
  await app.signInToHome();
  await pressTwice(page, 'Menu', 150);
  await app.button('Settings').click();
  // The second press falls on the open list. Had it chosen a language, the button at the end would
  // no longer say English.
  await pressTwice(page, 'Chose the interface language, English', 150);
  const list = page.getByRole('dialog');
  await expect(list.getByRole('button', { name: 'eesti' })).toBeVisible();
  await list.getByRole('button', { name: 'Cancel' }).click();
  await expect(list).toBeHidden();
  await expect(app.button(/interface language, English/)).toBeVisible();
});
