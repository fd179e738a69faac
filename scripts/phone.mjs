import { existsSync } from 'node:fs';
import path from 'node:path';
import { ensurePackages, ROOT } from './lib/packages.mjs';
import { exportForPhone, startPhoneRun, walkRoads } from './lib/phoneRoads.mjs';
import { end } from './lib/run.mjs';

// `npm run phone` walks every road on a phone made of Node; `npm run phone -- back` those with the word in their name;
// `npm run phone -- logged/profile logged/home/flux` takes pictures of addresses. `--ios` takes the iPhone's bundle,
// `--no-build` the one that is there. `--size=360x640 --letters=2` shows a small phone with large letters,
// `--size=820x1180` a tablet.
await ensurePackages();
const args = process.argv.slice(2);
const os = args.includes('--ios') ? 'ios' : 'android';
const onOutput = (chunk) => process.stdout.write(chunk);
const mayReuse = args.includes('--no-build') && existsSync(path.join(ROOT, `dist/phone-${os}`));
if (!mayReuse) {
  const { code } = await exportForPhone(os, { onOutput });
  if (code !== 0) process.exit(code);
}

const rest = args.filter((argument) => argument !== '--no-build');
if (rest.some((argument) => argument.includes('/'))) {
  const { code } = await startPhoneRun(rest, { onOutput });
  process.exit(code);
}
const results = await walkRoads({
  word: rest.find((argument) => !argument.startsWith('--')),
  args: os === 'ios' ? ['--ios'] : [],
  onRoad: ({ name, code, seconds, output }) => {
    console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${name} (${seconds.toFixed(0)} s)`);
    if (code !== 0) console.log(output);
  },
});
end(results.some(({ code }) => code !== 0) ? 1 : 0);
