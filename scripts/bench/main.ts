/*
 * Runs the suites named on the command line, or the quick ones if none is named, and prints each
 * measurement beside its goal. The suites run one after another, so they do not disturb each
 * other's times. A figure over its goal is only printed: the exit code is 1 when something throws,
 * and 0 otherwise.
 */
import { availableParallelism, loadavg } from 'node:os';
import { measureKills } from './kills';
import { measureLarge } from './large';
import type { Measurement } from './measurement';
import { measureMonkey } from './monkey/monkey';
import { measurePage } from './page';
import { runBundled } from './runBundled';
import { measureStart } from './start';

const suites: Readonly<Record<string, () => Promise<readonly Measurement[]>>> = {
  page: measurePage,
  restore: () => runBundled('restoreMeasurements.ts'),
  model: () => runBundled('modelMeasurements.ts'),
  start: measureStart,
  large: measureLarge,
  kills: measureKills,
  monkey: measureMonkey,
};
/** They take minutes. */
const ON_REQUEST: ReadonlySet<string> = new Set(['large', 'kills', 'monkey']);

const sayWhetherBusy = (): void => {
  const [load = 0] = loadavg();
  const processors = availableParallelism();
  // On 8 processors a load of 4 passes in silence and 4.1 brings the warning; the suites run
  // either way.
  if (load <= processors / 2) return;
  console.log(
    `This machine is too busy to judge times: load ${load.toFixed(1)} on ${processors} processors.`,
  );
};

const run = async (): Promise<void> => {
  sayWhetherBusy();
  const wanted = process.argv.slice(2).filter((word) => !word.startsWith('--'));
  const names = wanted.length ? wanted : Object.keys(suites).filter((name) => !ON_REQUEST.has(name));
  for (const name of names) {
    // Names are looked up one by one, so a wrong second name is reported only after the first
    // suite has run.
    const measure = suites[name];
    if (!measure) throw new Error(`There is no "${name}". There are: ${Object.keys(suites).join(', ')}.`);
    for (const { name: what, value, unit, limit } of await measure()) {
      // A value equal to the limit is ok, which is what lets a limit of 0 be met.
      const verdict = value <= limit ? 'ok  ' : 'OVER';
      console.log(
        `${verdict} ${what.padEnd(52)} ${String(value).padStart(9)} ${unit.padEnd(5)} (goal ${limit})`,
      );
    }
  }
};

run().then(
  () => process.exit(0),
  (error: unknown) => {
    console.error(error instanceof Error ? error.message : error);
    process.exit(1);
  },
);
