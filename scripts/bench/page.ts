import type { Page } from '@playwright/test';
import { App, LESSONS } from '../../e2e/support/app';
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
  const start = performance.now();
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
  const duration = performance.now() - start;
  return { duration, bytes: Number(await found.jsonValue()) };
};

const openFirstScreen = () => withApp((app, page) => open(app, page, FIELD));

/** Somebody comes back while the service takes long: home stands on what the device holds. */
const openHomeAgain = () =>
  withApp(async (app, page) => {
    await signIn(app, page);
    // What changed is written some seconds later.
    await page.waitForTimeout(SAVED_AFTER);
    await app.turn('delay', { ms: SLOW_SERVICE });
    return open(app, page, HOME);
  });

const MANY = 2000;

interface Listed {
  readonly _id: string;
}

/** Copies a list until it has some 2,000 entries. A lesson's copies get the same identifiers in each list. */
const multiply = (items: readonly (Listed | string)[]): readonly (Listed | string)[] =>
  Array.from({ length: Math.ceil(MANY / items.length) }, (_none, copy) => {
    const rename = (id: string) =>
      copy ? id.slice(0, 6) + String(copy).padStart(6, '0') + id.slice(12) : id;
    return items.map((item) =>
      typeof item === 'string' ? rename(item) : { ...item, _id: rename(item._id) },
    );
  }).flat();

/** Gives the organisation 2,000 lessons: the service answers with copies of those that it has. */
const enlargeOrganisation = async (app: App, page: Page): Promise<void> => {
  const visitor = await page.context().browser()?.newPage();
  if (!visitor) throw new Error('The browser has gone.');
  // The longer address first: the service takes the first answer whose address begins like the request's.
  const lists = ['/lessons/private/access', '/lessons/private'].map((address) =>
    visitor.waitForResponse((response) => new URL(response.url()).pathname.endsWith(address)),
  );
  await signIn(new App(visitor, app.url, app.serviceUrl), visitor);
  for (const list of lists) {
    const response = await list;
    // The page reads these answers in a way that hides them from the browser's tools.
    const headers = await response.request().allHeaders();
    const body = await (await fetch(response.url(), { headers })).json();
    await app.turn('answer', {
      path: new URL(response.url()).pathname,
      status: 200,
      body: Array.isArray(body) ? multiply(body) : { ...body, results: multiply(body.results) },
      times: MANY,
    });
  }
  await visitor.context().close();
};

/** From the password to home, on a processor as slow as that of a cheap phone. */
const timeSignIn = (prepare?: (app: App, page: Page) => Promise<void>) =>
  withApp(async (app, page) => {
    await prepare?.(app, page);
    await page.goto(app.url);
    await page.getByRole('textbox').fill('alex@example.org');
    await page.keyboard.press('Enter');
    await page.locator('input[type=password]').fill('practice-123');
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
      await app.button('Confirm').waitFor();
      times.push(
        await page.evaluate(
          () =>
            new Promise<number>((resolve) => {
              const isShown = () => /(Correct|Wrong) answer/.test(document.body.textContent ?? '');
              const button = [...document.querySelectorAll('[role=button], button')].find(
                ({ textContent }) => textContent === 'Confirm',
              ) as HTMLElement;
              const start = performance.now();
              const look = (): void => {
                if (isShown()) resolve(performance.now() - start);
                else requestAnimationFrame(look);
              };
              button.click();
              look();
            }),
        ),
      );
      await app.button('Next').click();
    }
    return median(times);
  });

const inKilobytes = (name: string, bytes: number, limit: number): Measurement => ({
  name,
  value: Math.round(bytes / 100) / 10,
  unit: 'kB',
  limit,
});

const repeat = async <Result>(work: () => Promise<Result>): Promise<readonly Result[]> => {
  const results: Result[] = [];
  for (let round = 0; round < ROUNDS; round += 1) results.push(await work());
  return results;
};

const getDuration = (openings: readonly Opening[]): number =>
  median(openings.map(({ duration }) => duration));

export const measurePage = async (): Promise<readonly Measurement[]> => {
  const first = await repeat(openFirstScreen);
  const again = await repeat(openHomeAgain);
  // In turn, so that both meet the same machine.
  const signIns = await repeat(
    async () => [await timeSignIn(), await timeSignIn(enlargeOrganisation)] as const,
  );
  const small = median(signIns.map(([time]) => time));
  const large = median(signIns.map(([, time]) => time));
  return [
    inKilobytes('script of the first screen, gzip', first[0]?.bytes ?? 0, 300),
    inMilliseconds('first usable field', getDuration(first), 1000),
    inKilobytes('script until home when one comes back, gzip', again[0]?.bytes ?? 0, 550),
    inMilliseconds('coming back home, service answering after 8 s', getDuration(again), 1500),
    inMilliseconds(`sign-in to home, processor slowed ${SLOWDOWN} times`, small, 2500),
    {
      name: 'the same with 2,000 lessons, beside it',
      value: Math.round((100 * large) / small) / 100,
      unit: 'times',
      limit: 1.5,
    },
    inMilliseconds(
      `answer to feedback, processor slowed ${SLOWDOWN} times`,
      median(await repeat(timeFeedback)),
      80,
    ),
  ];
};
