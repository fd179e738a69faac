import type { Measurement } from './measurement';
import { measureKills, measurePage } from './page';
import { runBundled } from './runBundled';

const KILLS = 200;

const suites: Readonly<Record<string, () => Promise<readonly Measurement[]>>> = {
  page: measurePage,
  restore: () => runBundled('restoreMeasurements.ts'),
  model: () => runBundled('modelMeasurements.ts'),
  kills: () => measureKills(KILLS),
};
/** Takes half an hour: only on request. */
const ON_REQUEST = 'kills';

const run = async (): Promise<void> => {
  const wanted = process.argv.slice(2);
  const names = wanted.length ? wanted : Object.keys(suites).filter((name) => name !== ON_REQUEST);
  for (const name of names) {
    const measure = suites[name];
    if (!measure) throw new Error(`There is no "${name}". There are: ${Object.keys(suites).join(', ')}.`);
    for (const { name: what, value, unit, limit } of await measure()) {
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
