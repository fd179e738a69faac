/*
 * Looks for a Chromium that can be run and, where none is found, may install one with apt-get and
 * look again.
 */
import { spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import path from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

const isProgram = (file) => {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
};

const find = () => {
  const named = process.env.CHROMIUM_PATH;
  // A path that is set but can't be run gives undefined: PATH is not searched instead.
  if (named) return isProgram(named) ? named : undefined;
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  // Names count before folders: "chromium" in the last folder wins over "google-chrome" in the
  // first.
  return NAMES.flatMap((name) => folders.map((folder) => path.join(folder, name))).find(isProgram);
};

const installFromSystem = () => {
  // With CHROMIUM_PATH set an installation would not help, as the search looks at that path alone.
  if (process.platform !== 'linux' || process.getuid?.() !== 0 || process.env.CHROMIUM_PATH) return;
  console.log('Installing Chromium with the system package manager ...');
  const options = { stdio: 'ignore', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } };
  spawnSync('apt-get', ['update', '-qq'], options);
  spawnSync('apt-get', ['install', '-y', '-qq', 'chromium'], options);
};

/** The path of a Chromium, installed where that may be done; nothing when there is none to be had. */
export const ensureChromium = () => {
  const known = find();
  if (known) return known;
  installFromSystem();
  // The results of apt-get are not read; this second search tells whether it worked.
  return find();
};

export const CHROMIUM_HELP =
  'The browser tests need Chromium. Install it, or set CHROMIUM_PATH to the program, and run this again.';
