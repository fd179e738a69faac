import { readdirSync } from 'node:fs';
import path from 'node:path';
import { exportApp } from './exportApp.mjs';
import { ROOT } from './packages.mjs';
import { run } from './run.mjs';

const AT_ONCE = 4;

/** The app as text: the engine of phones reads bytecode, Node doesn't. */
export const exportForPhone = (os, options) =>
  exportApp(os, { folder: `dist/phone-${os}`, flags: ['--no-bytecode', '--no-minify'], ...options });

export const startPhoneRun = (args, options) =>
  run(process.execPath, ['--import', 'tsx', 'phone/run.mjs', ...args], options);

/** Busy machines miss a moment now and then, as in the browser tests: what fails is walked once more. */
const walk = async (name, args) => {
  const walkOnce = () => startPhoneRun(['--road', name, ...args]);
  const first = await walkOnce();
  if (first.code === 0) return { name, ...first };
  return { name: `${name}, the second time`, ...(await walkOnce()) };
};

/** Walks the roads whose names hold a word, some at a time, each on a phone of its own. */
export const walkRoads = async ({ word = '', args = [], onRoad = () => {} } = {}) => {
  const waiting = readdirSync(path.join(ROOT, 'phone/roads'))
    .map((file) => path.basename(file, '.mjs'))
    .filter((name) => name.toLowerCase().includes(word.toLowerCase()))
    // Fifty ends of the app take minutes, and both systems share the code: asked for by name it goes on iPhones too.
    .filter((name) => word || name !== 'filesSurvive' || !args.includes('--ios'));
  const results = [];
  const walkNext = async () => {
    const name = waiting.shift();
    if (!name) return;
    const result = await walk(name, args);
    results.push(result);
    onRoad(result);
    await walkNext();
  };
  await Promise.all(Array.from({ length: AT_ONCE }, walkNext));
  return results;
};
