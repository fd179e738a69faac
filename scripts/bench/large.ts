/*
 * Measures how long the app keeps a learner waiting in a large organisation, and judges that by
 * the same steps in the demo's small one. measureLarge runs measureOrganisation for both in each
 * round, takes the median of each figure, and derives most limits from the small one. Within a run
 * the order matters: signInSlowly installs the observer of long tasks and slows the processor, and
 * the later steps rely on both.
 */
import type { Page } from '@playwright/test';
import type { ChangeAnswer } from '../../demo-service/answerCalls';
import { type App, LESSONS } from '../../e2e/support/app';
import { enlarge, SLOW_ANSWERS } from './largeOrganisation';
import { type Measurement, median } from './measurement';
import { getHome, withApp } from './withApp';

const ROUNDS = 3;
const SLOWDOWN = 4;
/** What a press leaves behind, as writing what changed, comes some seconds later. */
const AFTERMATH = 4000;
/** Browsers tell of no shorter ones. */
const SHORTEST_TASK = 50;
/**
 * The name of openHome in NAMES says 3 minutes, so the two have to change together.
 */
const OPEN_HOME = 180_000;
const LONGEST_WAIT = 180_000;

/** Milliseconds; a hold is the longest time for which the page answered nobody. */
interface Figures {
  /**
   * signIn and reopened are the time until home shows; the other four are holds.
   */
  readonly signIn: number;
  readonly letter: number;
  readonly reopened: number;
  readonly tab: number;
  readonly finished: number;
  readonly openHome: number;
}

/**
 * Runs inside the page, where nothing else of this module exists, so it may use only its own body
 * and the browser's globals. The list is put on globalThis for measureHold to read.
 */
const watchHolds = (): void => {
  const holds: number[] = [];
  Object.assign(globalThis, { holds });
  new PerformanceObserver((list) => {
    holds.push(...list.getEntries().map(({ duration }) => duration));
  }).observe({ type: 'longtask' });
};

/** The longest hold while something is done, and for a while after. */
const measureHold = async (page: Page, work: () => Promise<unknown>, rest = AFTERMATH): Promise<number> => {
  await page.evaluate(() => {
    // Emptied in place, because the observer goes on pushing into this very array; a new one under
    // the same name would stay empty.
    (globalThis as unknown as { holds: number[] }).holds.length = 0;
  });
  await work();
  await page.waitForTimeout(rest);
  // The 0 is the answer when no long task was seen; without it Math.max of nothing would be
  // -Infinity.
  return page.evaluate(() => Math.max(0, ...(globalThis as unknown as { holds: number[] }).holds));
};

const time = async (work: () => Promise<unknown>): Promise<number> => {
  const start = performance.now();
  await work();
  return performance.now() - start;
};

const signInSlowly = async (app: App, page: Page): Promise<number> => {
  // Has to come before goto, as it takes effect on pages loaded afterwards. It runs again on each
  // load, so the reopened home has a fresh list.
  await page.addInitScript(watchHolds);
  await page.goto(app.url);
  await page.getByRole('textbox').fill('alex@example.org');
  await page.keyboard.press('Enter');
  await page.locator('input[type=password]').fill('practice-123');
  const session = await page.context().newCDPSession(page);
  // Set only now, so that loading the sign-in page and typing are not slowed. Nothing here lifts
  // it again, so the later figures are taken at the same pace.
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  return time(async () => {
    await page.keyboard.press('Enter');
    await getHome(page).waitFor({ timeout: LONGEST_WAIT });
  });
};

const typeSearch = async (page: Page): Promise<number> => {
  await page.getByRole('button', { name: 'Search', exact: true }).click();
  await page.getByRole('textbox', { name: 'Search' }).waitFor();
  // Lets the work of opening the search die down, or it would count towards the first letter.
  await page.waitForTimeout(AFTERMATH);
  const holds: number[] = [];
  for (const letter of 'safe') holds.push(await measureHold(page, () => page.keyboard.press(letter)));
  return Math.max(...holds);
};

/** The last question is answered: from "Next" to the result, and what it leaves behind. */
const finishLesson = async (app: App, page: Page): Promise<number> => {
  await app.openLesson(LESSONS.LIFTING);
  await app.button('Restart').click();
  await app.button('Continue').click();
  // These two answers only lead up to the last question; their holds are not measured.
  for (const answer of ['True', 'False']) {
    await page.getByRole('radio', { name: answer }).click();
    await app.button('Confirm').click();
    await app.button('Next').click();
  }
  await page.getByRole('radio', { name: 'True' }).click();
  await app.button('Confirm').click();
  return measureHold(page, async () => {
    await app.button('Next').click();
    await page.getByText('My progress').waitFor();
  });
};

const measureOrganisation = (changeAnswer?: ChangeAnswer): Promise<Figures> =>
  withApp(
    async (app, page) => {
      page.setDefaultTimeout(LONGEST_WAIT);
      // Has the slow copies made before the clock starts, so that signIn does not include their
      // making.
      for (const path of SLOW_ANSWERS) await app.read(path);
      const signIn = await signInSlowly(app, page);
      await page.waitForLoadState('networkidle');
      await page.waitForTimeout(AFTERMATH);
      const tab = await measureHold(page, () => page.getByRole('tab', { name: /Explore/ }).click());
      const letter = await typeSearch(page);
      const finished = await finishLesson(app, page);
      const reopened = await time(async () => {
        await page.goto(app.url);
        await getHome(page).waitFor();
      });
      // Keeps the start of the reopened home out of the figure for a home that merely stays open.
      await page.waitForTimeout(2 * AFTERMATH);
      const openHome = await measureHold(page, async () => {}, OPEN_HOME);
      return { signIn, reopened, tab, letter, finished, openHome };
    },
    { changeAnswer },
  );

const NAMES: Readonly<Record<keyof Figures, string>> = {
  signIn: 'first sign-in to home',
  reopened: 'home opened again',
  tab: 'longest hold after a change of tab',
  letter: 'longest hold after a letter in the search',
  finished: 'longest hold after a finished lesson',
  openHome: 'longest hold of an open home in 3 minutes',
};
/** Its lessons have to come first, all of them. */
const LONGEST_SIGN_IN = 8000;

/**
 * For a hold, a usual 0 or 30 ms counts as 50 and allows 75, 100 allows 150, and 180 would allow
 * 270 but is capped at 200. reopened has no cap: 1200 allows 1800.
 */
const limitOf = (figure: keyof Figures, usual: number): number => {
  if (figure === 'signIn') return LONGEST_SIGN_IN;
  const share = Math.round(Math.max(SHORTEST_TASK, usual) * 1.5);
  return figure === 'reopened' ? share : Math.min(share, 200);
};

/** What a large organisation costs beside the demo's, on a processor as slow as that of a cheap phone. */
export const measureLarge = async (): Promise<readonly Measurement[]> => {
  const small: Figures[] = [];
  const large: Figures[] = [];
  // In turn, so that both meet the same machine.
  for (let round = 0; round < ROUNDS; round += 1) {
    console.log(`  round ${round + 1} of ${ROUNDS}`);
    small.push(await measureOrganisation());
    large.push(await measureOrganisation(enlarge));
  }
  return (Object.keys(NAMES) as (keyof Figures)[]).map((figure) => {
    // The small organisation's median sets the goal and is shown in the name; the large one's
    // median is the value that is judged.
    const usual = Math.round(median(small.map((figures) => figures[figure])));
    return {
      name: `${NAMES[figure]} (small: ${usual} ms)`,
      value: Math.round(median(large.map((figures) => figures[figure]))),
      unit: 'ms',
      limit: limitOf(figure, usual),
    };
  });
};
