import { existsSync } from 'node:fs';
import path from 'node:path';
import { CHROMIUM_HELP, ensureChromium } from './lib/chromium.mjs';
import { exportApp } from './lib/exportApp.mjs';
import { makeBundles } from './lib/makeBundles.mjs';
import { bin, ensurePackages, ROOT } from './lib/packages.mjs';
import { end, run } from './lib/run.mjs';

// `npm run e2e -- lesson` builds the app and runs the browser tests whose file or title has "lesson" in it;
// `npm run e2e -- --no-build lesson` takes the build that is there.
await ensurePackages();
const chromium = ensureChromium();
if (!chromium) {
  console.error(CHROMIUM_HELP);
  process.exit(1);
}

const args = process.argv.slice(2).filter((argument) => argument !== '--no-build');
const bundler = process.env.APP_BUNDLER;
// A bundler that runs already needs no build.
const mayReuse =
  bundler || (process.argv.includes('--no-build') && existsSync(path.join(ROOT, 'dist/web/index.html')));
const onOutput = (chunk) => process.stdout.write(chunk);

if (!mayReuse) {
  const { code } = await exportApp('web', { onOutput });
  if (code !== 0) process.exit(code);
}
if (bundler) {
  // Tests get the form that people get: another bundle than the one of `npm start`.
  try {
    const page = await (await fetch(bundler)).text();
    await makeBundles(page.replaceAll('dev=true', 'dev=false'), bundler);
  } catch {
    console.error(`No bundler answers at ${bundler}.`);
    process.exit(1);
  }
}
const { code } = await run(bin('playwright'), ['test', '-c', 'e2e', ...args], {
  env: { CHROMIUM_PATH: chromium },
  onOutput,
});
end(code);
