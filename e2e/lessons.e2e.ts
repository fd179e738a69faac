/*
 * Plays lessons from the cover to the result, by touch and by keyboard, with and without a line,
 * and checks favourites and the way back between chapters. The table of right answers and the two
 * sets of hands feed a loop that makes one test for each pair of hand and lesson. The other tests
 * spell out their own steps, and some hold back the network to catch what the page shows in
 * between.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, LESSONS, test } from './support/app';

/**
 * For each lesson, its questions in the order in which they are asked, and for each question all
 * answers to choose before confirming. An inner list with two texts is a question with two right
 * answers.
 */
const RIGHT_ANSWERS: Readonly<Record<number, readonly (readonly string[])[]>> = {
  [LESSONS.FIRE]: [['Raise the alarm'], ['The marked way'], ['Close them']],
  [LESSONS.HEARING]: [
    ['Ear plugs', 'Ear muffs'],
    ['You must shout to be heard', 'Your ears ring afterwards'],
    ['Before I enter', 'The whole time inside'],
  ],
  [LESSONS.LIFTING]: [['True'], ['False'], ['True']],
};

/**
 * Questions come with radio buttons or with checkboxes, so both are looked for; hidden ones are
 * left out, so that positions are counted among visible answers only.
 */
const choices = (page: Page): Locator =>
  page.getByRole('radio').or(page.getByRole('checkbox')).filter({ visible: true });

/** A step takes keys a moment after it appears, so that none counts twice. Clicks wait for that by themselves. */
const KEYS_REST = 400;

/** Two ways to do the same: with a finger, and with the keyboard alone. */
const hands = {
  touch: {
    goOn: (page: Page, button: string) => page.getByRole('button', { name: button }).last().tap(),
    choose: (page: Page, answer: string) => choices(page).filter({ hasText: answer }).tap(),
  },
  keyboard: {
    goOn: async (page: Page, button: string) => {
      // A key press goes to whatever has the focus and waits for no button, so this waits for the
      // button by name. The name serves for nothing else here.
      await expect(page.getByRole('button', { name: button }).last()).toBeEnabled();
      await page.waitForTimeout(KEYS_REST);
      await page.keyboard.press('Enter');
    },
    choose: async (page: Page, answer: string) => {
      const texts = await choices(page).allInnerTexts();
      // Number keys count from 1: an answer found at index 1 is chosen with "2". A text that isn't
      // found gives index -1 and so the key "0".
      await page.keyboard.press(String(texts.findIndex((text) => text.includes(answer)) + 1));
    },
  },
};

for (const [hand, { goOn, choose }] of Object.entries(hands)) {
  for (const [name, lesson] of Object.entries(LESSONS)) {
    test(`a lesson is played to its end by ${hand}: ${name.toLowerCase()}`, async ({ app, page }) => {
      await app.signInToHome();
      await app.openLesson(lesson);
      await page.getByRole('button', { name: 'Restart' }).click();
      await goOn(page, 'Continue');
      // A lesson without an entry in the table would skip the questions and go straight to the
      // checks of the result.
      for (const answers of RIGHT_ANSWERS[lesson] ?? []) {
        await expect(choices(page).first()).toBeVisible();
        // Choosing by number key doesn't wait for the step to take input, so the rest is kept here
        // for both hands.
        await page.waitForTimeout(KEYS_REST);
        for (const answer of answers) await choose(page, answer);
        await goOn(page, 'Confirm');
        await expect(page.getByText('Correct answer').last()).toBeVisible();
        await goOn(page, 'Next');
      }

      await expect(
        page.getByRole('heading', { name: 'Congratulations! The capsule is validated' }),
      ).toBeVisible();
      await expect(page.getByText('You have obtained 100% of the maximum score').first()).toBeVisible();
      await expect(page.getByText('+ 40 points')).toBeVisible();
      // The record may reach the service after the result is drawn, hence the polling. Only the
      // fields named here are compared.
      await expect
        .poll(() => app.getLatestRecord(lesson))
        .toMatchObject({ achieved: 100, score: 30, stats: { success: true } });
    });
  }
}

test('whoever only read about a lesson can play all of it without a line', async ({ app, page, context }) => {
  await app.signInToHome();
  await app.openLesson(LESSONS.LIFTING);
  await expect(app.button('Restart')).toBeVisible();
  // What it takes is fetched meanwhile.
  await page.waitForTimeout(4000);
  // Cut before the lesson is started, so all questions and the end must come from what was fetched
  // while its cover was open.
  await context.setOffline(true);
  await app.button('Restart').click();
  await app.button('Continue').click();
  for (const answer of ['True', 'False', 'True']) {
    await choices(page).filter({ hasText: answer }).click();
    await app.button('Confirm').click();
    await app.button('Next').click();
  }
  await expect(page.getByText('My progress')).toBeVisible();
});

test('a result whose page comes late is the final one from its first moment', async ({ app, page }) => {
  // The empty function only gives the variable a value; the promise below replaces it at once with
  // its own `done`.
  let release = (): void => {};
  const isReleased = new Promise<void>((done) => {
    release = done;
  });
  // Holds back the code of the result page until `release` is called, so that the watcher below
  // can start before anything is drawn.
  await page.route(/LessonFinishWrapper/, async (route) => {
    await isReleased;
    await route.continue();
  });
  await app.signInToHome();
  await app.openLesson(LESSONS.LIFTING);
  await app.button('Restart').click();
  await app.button('Continue').click();
  for (const answer of ['True', 'False', 'True']) {
    await choices(page).filter({ hasText: answer }).click();
    await app.button('Confirm').click();
    await app.button('Next').click();
  }
  await expect(page).toHaveURL(/\/finish/);
  // Whatever is drawn only until the next change counts too.
  const results = page.evaluate(
    () =>
      new Promise<readonly string[]>((done) => {
        const seen = new Set<string>();
        new MutationObserver(() => {
          const result = /obtained (\d+%)/.exec(document.body.textContent ?? '')?.[1];
          if (!result) return;
          // The clock starts with the first percentage and runs for a second, during which further
          // ones are collected. A brief "0%" before "100%" would give two entries and fail the
          // test.
          if (!seen.size) setTimeout(() => done([...seen]), 1000);
          seen.add(result);
        }).observe(document.body, { childList: true, subtree: true, characterData: true });
      }),
  );
  release();
  expect(await results).toEqual(['100%']);
});

test('after a click on an answer, Enter confirms it', async ({ app, page }) => {
  await app.signInToHome();
  await app.openLesson(LESSONS.HEARING);
  await app.button('Restart').click();
  await app.button('Continue').click();
  for (const answer of ['Ear plugs', 'Ear muffs']) await choices(page).filter({ hasText: answer }).click();
  // The last click left the focus on an answer, so Enter must confirm the choice there and not
  // change it.
  await page.keyboard.press('Enter');
  await expect(page.getByText('Correct answer').last()).toBeVisible();
});

test('a lesson is kept among the favourites, also after a new start', async ({ app, page }) => {
  await app.signInToHome();
  await app.openLesson(LESSONS.FIRE);
  await app.button('Add to favorites').click();
  await expect(app.button('Remove from favorites')).toBeVisible();
  await page.reload();
  await expect(app.button('Remove from favorites')).toBeVisible();
});

test("the way back leads from a chapter's cover to the end of the chapter before it", async ({
  app,
  page,
}) => {
  await app.signInToHome();
  await app.openLesson(20);
  // Either name is accepted, so the test doesn't depend on whether the lesson was begun before.
  await app.button(/^(Start|Restart)/).click();
  await app.button('Start the notion').click();
  await page.getByRole('slider').click();
  await app.button('Confirm').click();
  await app.button('Continue').click();
  await page.getByRole('radio', { name: 'True', exact: true }).click();
  await app.button('Confirm').click();
  await app.button('Next').click();
  await expect(page).toHaveURL(/chapters\/1\/start/);
  await page.goBack();
  // Back from the second chapter's cover must reach the end of the first, with its content, and
  // forward must return to the cover.
  await expect(page).toHaveURL(/chapters\/0\/end-quizz/);
  await expect(page.getByText('You look inside first.')).toBeVisible();
  await page.goForward();
  await expect(page).toHaveURL(/chapters\/1\/start/);
});
