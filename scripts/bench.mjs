import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import path from 'node:path';
import { CHROMIUM_HELP, ensureChromium } from './lib/chromium.mjs';
import { ensurePackages, ROOT } from './lib/packages.mjs';

// `npm run bench` prints how fast and how large the app is beside what we want; `npm run bench -- kills` ends the page
// 200 times while somebody plays, `npm run bench -- monkey` presses at random, `npm run bench -- large` takes a large
// organisation. It measures the build that is there: `npm run build:web` makes a new one.
await ensurePackages();
const chromium = ensureChromium();
if (!chromium) {
  console.error(CHROMIUM_HELP);
  process.exit(1);
}
if (!existsSync(path.join(ROOT, 'dist/web/index.html'))) {
  const { exportApp } = await import('./lib/exportApp.mjs');
  const { code } = await exportApp('web', { onOutput: (chunk) => process.stdout.write(chunk) });
  if (code !== 0) process.exit(code);
}
const { status } = spawnSync(
  process.execPath,
  ['--import', 'tsx', 'scripts/bench/main.ts', ...process.argv.slice(2)],
  { cwd: ROOT, stdio: 'inherit', env: { ...process.env, CHROMIUM_PATH: chromium } },
);
process.exit(status ?? 1);
