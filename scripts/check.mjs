/*
 * Runs four checks as parallel processes, prints each result as it finishes, and ends with 1 if
 * any of them failed, otherwise with 0.
 */
import { bin, ensurePackages } from './lib/packages.mjs';
import { end, run } from './lib/run.mjs';

// For daily work: lint, both type checks and the unit tests of what changed, side by side.
await ensurePackages();

const steps = {
  lint: [bin('biome'), ['check', '.']],
  'types, browser': [bin('tsc'), ['-p', 'tsconfig.json']],
  'types, phones': [bin('tsc'), ['-p', 'tsconfig.native.json']],
  'unit tests': [bin('jest'), ['--onlyChanged', '--passWithNoTests', '--silent']],
};

const results = await Promise.all(
  Object.entries(steps).map(async ([name, [command, args]]) => {
    const { code, output, seconds } = await run(command, args);
    console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${name} (${seconds.toFixed(1)} s)`);
    if (code !== 0) console.log(output);
    if (code !== 0 && name === 'lint') console.log('What can be mended by itself: npx biome check --write\n');
    // A failure is returned as a code, not thrown, so the other checks still finish and get
    // reported.
    return code;
  }),
);
end(results.some((code) => code !== 0) ? 1 : 0);
