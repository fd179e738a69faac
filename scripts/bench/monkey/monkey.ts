/*
 * Plans random walks from the command line, runs several side by side and reports their complaints
 * as one measurement with a limit of 0. The workers take walks from one shared list until it is
 * empty and add to one shared counter.
 */
import { parseArgs } from 'node:util';
import type { Measurement } from '../measurement';
import { withApp } from '../withApp';
import { type Walk, walkAtRandom } from './walk';

const PEOPLE = { learner: 'alex@example.org', newcomer: 'eva@example.org', manager: 'sam@example.org' };
const STEPS = 5000;
/**
 * Without a seed, 5,000 steps become ten walks a person, with seeds 1 to 10. Changing this changes
 * which walks a plain run covers.
 */
const STEPS_A_SEED = 500;

const readWishes = () =>
  parseArgs({
    allowPositionals: true,
    options: {
      as: { type: 'string' },
      seed: { type: 'string' },
      steps: { type: 'string', default: String(STEPS) },
      'at-once': { type: 'string', default: '4' },
    },
  }).values;

/** `--as=manager --seed=3` repeats one walk; without a seed each person takes 5,000 steps. */
const planWalks = ({ as, seed, steps }: ReturnType<typeof readWishes>): readonly Walk[] =>
  Object.entries(PEOPLE)
    .filter(([name]) => !as || as === name)
    .flatMap(([, email]) =>
      Array.from({ length: seed ? 1 : Math.ceil(Number(steps) / STEPS_A_SEED) }, (_none, index) => ({
        email,
        seed: Number(seed) || index + 1,
        steps: Math.min(Number(steps), STEPS_A_SEED),
      })),
    );

/** Presses at random, and counts what nobody should meet. */
export const measureMonkey = async (): Promise<readonly Measurement[]> => {
  const wishes = readWishes();
  const walks = [...planWalks(wishes)];
  // Summed before the workers start, because they empty the list.
  const steps = walks.reduce((sum, walk) => sum + walk.steps, 0);
  let complaints = 0;
  const walkNext = async (): Promise<void> => {
    for (let walk = walks.shift(); walk; walk = walks.shift()) {
      const next = walk;
      const found = await withApp((app, page) => walkAtRandom(app, page, next));
      // Added after the await has ended: `complaints += await …` would read the counter first and
      // lose what other workers add meanwhile.
      complaints += found;
      console.log(`  ${next.email}, seed ${next.seed}: ${next.steps} steps, ${found} complaints`);
    }
  };
  await Promise.all(Array.from({ length: Number(wishes['at-once']) }, walkNext));
  return [{ name: `complaints of a monkey, ${steps} steps`, value: complaints, unit: '', limit: 0 }];
};
