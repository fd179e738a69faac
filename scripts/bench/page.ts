/*
 * Measures in a real browser how long a person waits: for the first screen, for home on coming
 * back, for home after signing in and for the feedback to an answer. Each scenario runs through
 * `withApp` and is repeated one round after the other; the median is held against a limit. The
 * first two also count the script loaded until the wanted text appears. The last two slow the
 * processor, and do so only after their preparation is done.
 */
import type { Page } from '@playwright/test';
import { type App, LESSONS } from '../../e2e/support/app';
import { inMilliseconds, type Measurement, median } from './measurement';
import { getHome, HOME_TEXT, signIn, withApp } from './withApp';

const ROUNDS = 5;
const SLOWDOWN = 4;
const SLOW_SERVICE = 8000;
const SAVED_AFTER = 6000;

interface Opening {
  readonly duration: number;
  readonly bytes: number;
}

/** Words within an element of this kind. */
interface Wanted {
  readonly selector: string;
  readonly text: string;
}

const FIELD: Wanted = { selector: '#root', text: 'Enter your email address' };
const HOME: Wanted = { selector: '#root', text: HOME_TEXT };

/** How long the page takes until something is drawn, and the bytes of script that came before it. */
const open = async (app: App, page: Page, wanted: Wanted): Promise<Opening> => {
  // The clock starts before the request, so the time to fetch the page counts.
  const start = performance.now();
  // Returns as soon as the navigation is committed. Waiting for the load event instead would hide
  // a text that is drawn earlier.
  await page.goto(app.url, { waitUntil: 'commit' });
  // Looked for in each frame: what is fetched behind the first one does not count.
  const found = await page.waitForFunction(
    ({ selector, text }) =>
      [...document.querySelectorAll(selector)].some(({ textContent }) => textContent?.includes(text)) &&
      (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
        .filter(({ name }) => new URL(name).pathname.endsWith('.js'))
        .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0),
    wanted,
    { polling: 'raf' },
  );
  // Taken before the bytes are read, so that this further trip to the browser is not counted.
  const duration = performance.now() - start;
  // The condition gives the sum of bytes rather than `true`, so one wait tells both that the text
  // is there and what was loaded by then.
  return { duration, bytes: Number(await found.jsonValue()) };
};

const openFirstScreen = () => withApp((app, page) => open(app, page, FIELD));

/** Somebody comes back while the service takes long: home stands on what the device holds. */
const openHomeAgain = () =>
  withApp(async (app, page) => {
    await signIn(app, page);
    // What changed is written some seconds later.
    await page.waitForTimeout(SAVED_AFTER);
    // Turned on only after the sign-in and the saving, which would otherwise meet the slow service
    // too. The same page is opened again, so it still has what it stored.
    await app.turn('delay', { ms: SLOW_SERVICE });
    return open(app, page, HOME);
  });

/** From the password to home, on a processor as slow as that of a cheap phone. */
const timeSignIn = () =>
  withApp(async (app, page) => {
    await page.goto(app.url);
    await page.getByRole('textbox').fill('alex@example.org');
    await page.keyboard.press('Enter');
    await page.locator('input[type=password]').fill('practice-123');
    // Throttling goes through the DevTools protocol, which needs a Chromium browser. It starts
    // after the password is filled in, so only the way from Enter to home is slowed.
    const session = await page.context().newCDPSession(page);
    await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    const start = performance.now();
    await page.keyboard.press('Enter');
    await getHome(page).waitFor();
    return performance.now() - start;
  });

/** From a tap on "Confirm" to the feedback, on a processor as slow as that of a cheap phone. */
const timeFeedback = () =>
  withApp(async (app, page) => {
    await signIn(app, page);
    await app.openLesson(LESSONS.LIFTING);
    await app.button('Restart').click();
    await app.button('Continue').click();
    const times: number[] = [];
    const session = await page.context().newCDPSession(page);
    await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    for (let question = 0; question < 3; question += 1) {
      await page.getByRole('radio', { name: 'True' }).click();
      // The script below looks for the button just once and clicks what it finds, so the button
      // has to be there first.
      await app.button('Confirm').waitFor();
      times.push(
        await page.evaluate(
          () =>
            new Promise<number>((resolve) => {
              const isShown = () => /(Correct|Wrong) answer/.test(document.body.textContent ?? '');
              const button = [...document.querySelectorAll('[role=button], button')].find(
                ({ textContent }) => textContent === 'Confirm',
              ) as HTMLElement;
              // Timed inside the page: trips between the test and the browser would weigh heavily
              // against a limit of 80 ms.
              const start = performance.now();
              const look = (): void => {
                if (isShown()) resolve(performance.now() - start);
                else requestAnimationFrame(look);
              };
              button.click();
              // Looks once right after the click, then before each new frame, so the result is
              // exact to about one frame.
              look();
            }),
        ),
      );
      // Leaves the feedback behind before the next round. If its text still stood on the page,
      // `isShown` would be true at once.
      await app.button('Next').click();
    }
    // The median of three questions makes one round, and `measurePage` takes the median of five
    // such rounds.
    return median(times);
  });

/**
 * A kilobyte is 1,000 bytes here, kept to one decimal: 123,456 bytes give 1235 / 10 = 123.5.
 */
const inKilobytes = (name: string, bytes: number, limit: number): Measurement => ({
  name,
  value: Math.round(bytes / 100) / 10,
  unit: 'kB',
  limit,
});

const repeat = async <Result>(work: () => Promise<Result>): Promise<readonly Result[]> => {
  const results: Result[] = [];
  // One round at a time, since rounds side by side would compete for the processor and spoil the
  // times.
  for (let round = 0; round < ROUNDS; round += 1) results.push(await work());
  return results;
};

const getDuration = (openings: readonly Opening[]): number =>
  median(openings.map(({ duration }) => duration));

export const measurePage = async (): Promise<readonly Measurement[]> => {
  const first = await repeat(openFirstScreen);
  const again = await repeat(openHomeAgain);
  // Sizes come from the first round alone, while durations are the median over all rounds.
  return [
    inKilobytes('script of the first screen, gzip', first[0]?.bytes ?? 0, 300),
    inMilliseconds('first usable field', getDuration(first), 1000),
    inKilobytes('script until home when one comes back, gzip', again[0]?.bytes ?? 0, 550),
    inMilliseconds('coming back home, service answering after 8 s', getDuration(again), 1500),
    inMilliseconds(
      `sign-in to home, processor slowed ${SLOWDOWN} times`,
      median(await repeat(timeSignIn)),
      2500,
    ),
    inMilliseconds(
      `answer to feedback, processor slowed ${SLOWDOWN} times`,
      median(await repeat(timeFeedback)),
      80,
    ),
  ];
};
