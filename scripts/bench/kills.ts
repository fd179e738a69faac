import { errors } from '@playwright/test';
import type { App } from '../../e2e/support/app';
import {
  countDoubledAnswers,
  countKeptAnswers,
  playWithKills,
  type SeenAnswer,
} from '../../e2e/support/kills';
import type { Measurement } from './measurement';
import { signIn, withApp } from './withApp';

const KILLS = 200;
const KILLS_A_SEED = 20;
const SEEDS_AT_ONCE = 4;
/** What is still missing then is lost. A busy machine needs long until all that waits is sent. */
const LONGEST_SENDING = 90_000;
/** For what would come a second time. */
const REST = 5000;

interface Outcome {
  readonly seen: number;
  /** Shown as taken, and missing afterwards. */
  readonly lost: number;
  readonly doubled: number;
  /** Pages that showed nothing to go on with. */
  readonly hung: number;
}

/** How many of the shown answers the service lacks. */
const countLost = async (app: App, answers: readonly SeenAnswer[]): Promise<number> => {
  let lost = 0;
  for (const answer of new Map(answers.map((item) => [item.questionId, item])).values()) {
    const expected = answers.filter(({ questionId }) => questionId === answer.questionId).length;
    lost += Math.max(0, expected - (await countKeptAnswers(app, answer)));
  }
  return lost;
};

const playSeed = (seed: number): Promise<Outcome> =>
  withApp(async (app, page) => {
    await signIn(app, page);
    await app.turn('faults', { seed, rate: 0.3, maxDelay: 2000 });
    const { answers, hungPages } = await playWithKills(app, page.context(), { kills: KILLS_A_SEED, seed });
    await app.turn('faults', {});
    await page.goto(app.url);
    const end = performance.now() + LONGEST_SENDING;
    while (performance.now() < end && (await countLost(app, answers))) await page.waitForTimeout(1000);
    await page.waitForTimeout(REST);

    for (const message of hungPages) console.log(`  seed ${seed}: ${message}`);
    return {
      seen: answers.length,
      lost: await countLost(app, answers),
      doubled: await countDoubledAnswers(app),
      hung: hungPages.length,
    };
  }).catch((error: unknown) => {
    if (!(error instanceof errors.TimeoutError)) throw error;
    console.log(`  seed ${seed}: ${error.message}`);
    return { seen: 0, lost: 0, doubled: 0, hung: 1 };
  });

/** Ends the page again and again while somebody plays, on a line that loses a third of all requests. */
export const measureKills = async (): Promise<readonly Measurement[]> => {
  const outcomes: Outcome[] = [];
  const seeds = Array.from({ length: KILLS / KILLS_A_SEED }, (_none, index) => index + 1);
  const playSeeds = async (): Promise<void> => {
    for (let seed = seeds.shift(); seed; seed = seeds.shift()) {
      const outcome = await playSeed(seed);
      outcomes.push(outcome);
      const { seen, lost, doubled, hung } = outcome;
      console.log(
        `  seed ${seed}: ${seen} answers shown, ${lost} lost, ${doubled} doubled, ${hung} pages hung`,
      );
    }
  };
  await Promise.all(Array.from({ length: SEEDS_AT_ONCE }, playSeeds));

  const sum = (field: keyof Outcome): number => outcomes.reduce((total, item) => total + item[field], 0);
  return [
    { name: `answers lost of ${sum('seen')}, ${KILLS} kills`, value: sum('lost'), unit: '', limit: 0 },
    { name: `answers counted twice of ${sum('seen')}`, value: sum('doubled'), unit: '', limit: 0 },
    { name: 'pages that hung', value: sum('hung'), unit: '', limit: 0 },
  ];
};
