/*
 * Signs in, gives the app time to store things, signs out and then searches every file under the
 * device's folder for the person's name and for media. Databases are rebuilt in memory before the
 * search, so the files on the phone stay as they were.
 */
import assert from 'node:assert/strict';
import fs from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';
import { HOME } from '../person.mjs';

const NAMES = /alex|martin/i;
const require = createRequire(import.meta.url);

const listFiles = (folder) =>
  fs
    .readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => path.join(entry.parentPath ?? entry.path, entry.name));

/** Deleted rows leave their bytes behind, which phones encrypt: only what is still there counts. */
const readFile = async (file) => {
  const whole = fs.readFileSync(file);
  const start = whole.indexOf('SQLite format');
  // Latin1 turns each byte into one character, so any file can be searched as text, even a
  // picture.
  if (!file.endsWith('.db') || start < 0) return whole.toString('latin1');
  const SQL = await require('sql.js')();
  const database = new SQL.Database(whole.subarray(start));
  database.run('VACUUM');
  return Buffer.from(database.export()).toString('latin1');
};

/** Who signs out leaves no name, no picture and no film on the phone. */
export default async ({ start, device }) => {
  const phone = await start();
  await phone.signIn();
  await phone.sleep(6000);
  await phone.openLink('logged/settings');
  await phone.scrollToAndTap(/^Log ?out$/i);
  await phone.waitFor(() => phone.findFields().length && !phone.find(HOME), 'the sign-in page', 30_000);
  // The sign-in page may show before the app has finished deleting, so the files are read a little
  // later.
  await phone.sleep(4000);
  const left = [];
  for (const file of listFiles(device.folder)) {
    const found = (await readFile(file)).match(NAMES);
    if (found) left.push(`${path.relative(device.folder, file)}: ${found[0]}`);
  }
  assert.deepEqual(left, [], 'files that name the person');
  const media = listFiles(device.folder).filter((file) => /\.(mp4|m4a|jpe?g|png|svg|zip)$/.test(file));
  assert.deepEqual(media, [], 'pictures and films left');
};
