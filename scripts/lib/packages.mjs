import { spawn, spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

export const ROOT = path.resolve(path.dirname(fileURLToPath(import.meta.url)), '../..');

const inRoot = (name) => path.join(ROOT, name);

export const bin = (name) => inRoot(`node_modules/.bin/${name}`);

/** The oldest Node on which the bundler runs. Older ones only install the packages, among which a newer one comes. */
const OLDEST = [22, 13];

const isTooOld = () => {
  const [major, minor] = process.versions.node.split('.').map(Number);
  return major < OLDEST[0] || (major === OLDEST[0] && minor < OLDEST[1]);
};

const installPackages = () => {
  const installed = inRoot('node_modules/.package-lock.json');
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync(inRoot('package-lock.json')).mtimeMs)
    return;
  console.log('Installing packages ...');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund'], {
    cwd: ROOT,
    stdio: ['ignore', 'inherit', 'inherit'],
    shell: process.platform === 'win32',
  });
  if (status !== 0) {
    console.error('The packages could not be installed. Is the network there? Try "npm ci".');
    process.exit(1);
  }
};

/** Starts this script once more, on the Node that came with the packages, and ends as it does. */
const goOnWithNewerNode = () => {
  const newer = bin('node');
  const { status, stdout } = spawnSync(newer, ['--version'], { encoding: 'utf8' });
  if (status !== 0 || stdout.trim() === process.version) {
    console.error(`This needs Node ${OLDEST.join('.')} or newer; here is ${process.version}.`);
    process.exit(1);
  }
  const child = spawn(newer, [...process.execArgv, ...process.argv.slice(1)], { stdio: 'inherit' });
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal));
  child.on('exit', (code) => process.exit(code ?? 1));
  // Nothing of this run may go on beside the new one.
  return new Promise(() => {});
};

/** Installs the locked packages when they are missing or older than the lock file, and sees to it that Node is new enough. */
export const ensurePackages = async () => {
  installPackages();
  if (isTooOld()) await goOnWithNewerNode();
  // Programs of the packages look for Node by its name.
  process.env.PATH = [path.dirname(process.execPath), process.env.PATH].join(path.delimiter);
};
