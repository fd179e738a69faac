/*
 * Opens a phone with the chosen system and screen, then either walks one road on it or takes a
 * picture of each address from the command line. Both ways share one camera, which is closed once
 * they are through. A road that fails prints its error and the problems seen, and its exit code
 * reaches the process in the last line.
 */
import path from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { parseArgs } from 'node:util';
import { openRoad } from './device/openRoad.mjs';
import { findFaults } from './screen/faults.mjs';
import { createCamera } from './screen/picture.mjs';

// One road, or pictures of addresses. `scripts/phone.mjs` builds the app and starts this, once for each road.
const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    ios: { type: 'boolean', default: false },
    road: { type: 'string' },
    out: { type: 'string', default: 'dist/phone-pictures' },
    user: { type: 'string', default: 'alex@example.org' },
    top: { type: 'string', default: '32' },
    size: { type: 'string', default: '390x844' },
    letters: { type: 'string', default: '1' },
    verbose: { type: 'boolean', default: false },
  },
});
const ROADS = path.join(path.dirname(fileURLToPath(import.meta.url)), 'roads');
const camera = createCamera();
const log = (level, ...words) => {
  if (values.verbose) console.log(`  [${level}]`, words.join(' ').slice(0, 900));
};
const [width, height] = values.size.split('x').map(Number);
const settings = {
  os: values.ios ? 'ios' : 'android',
  width,
  height,
  top: Number(values.top),
  fontScale: Number(values.letters),
  log,
};

const walk = async (name) => {
  const road = await openRoad(settings);
  let phone;
  const start = async (...changes) => {
    // Kept out here so that the `catch` below can still picture the phone that the road started
    // last.
    phone = await road.start(...changes);
    return phone;
  };
  try {
    const { default: walkRoad } = await import(pathToFileURL(path.join(ROADS, `${name}.mjs`)));
    await walkRoad({ ...road, start });
  } catch (error) {
    const file = path.join(values.out, `${name}.png`);
    // A road may fail before it has a phone, and a picture that fails must not hide the road's own
    // error.
    if (phone) await camera.take(phone, file).catch(() => {});
    console.log(`${error.message}\nLast seen: ${file}`);
    for (const problem of road.getProblems().slice(0, 8)) console.log(`  ${problem.slice(0, 500)}`);
    // Only noted here: the road and the camera are still to be closed.
    process.exitCode = 1;
  } finally {
    await road.close();
  }
};

const show = async (addresses) => {
  const road = await openRoad(settings);
  const phone = await road.start();
  await phone.signIn(values.user);
  await phone.sleep(2500);
  for (const address of addresses) {
    // The list grows over the whole run, so this count keeps the problems of earlier addresses out
    // of the remarks.
    const before = road.getProblems().length;
    await phone.openLink(address);
    await phone.sleep(2500);
    // `home/start?id=5` becomes `home_start_id_5.png`.
    const file = path.join(values.out, `${address.replace(/\W+/g, '_').slice(0, 80)}.png`);
    await camera.take(phone, file);
    console.log(file);
    for (const remark of [...road.getProblems().slice(before), ...findFaults(phone)])
      console.log(`    ${remark}`);
  }
  if (values.verbose) console.log('Not played here:', [...phone.diary.lacking.keys()].join(', '));
  await road.close();
};

await (values.road ? walk(values.road) : show(positionals));
await camera.close();
process.exit(process.exitCode ?? 0);
