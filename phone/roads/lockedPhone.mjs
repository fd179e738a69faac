/*
 * Starts the app three times on one device: to fill the offline folder, with the key store down
 * for the first five seconds, and once more as usual. The list of files from the first run is the
 * measure for both later ones.
 */
import assert from 'node:assert/strict';
import fs from 'node:fs';
import path from 'node:path';
import { HOME } from '../person.mjs';

const MEDIA = /^GET \S+\/media\/\S+\.(svg|jpe?g|png|mp4|m4a|mp3) /;

/** The system wakes the app in the pocket, where its databases can't be read: nothing is lost, and nothing comes twice. */
export default async ({ start, device }) => {
  const folder = path.join(device.folder, 'documents/offline');
  const listFiles = () => fs.readdirSync(folder).sort();
  const first = await start();
  await first.signIn();
  let before = [];
  // Each call also stores the list it saw, so calls must be spaced out: 120 files and then 120
  // again count as rest, 120 and then 130 do not.
  const isQuiet = () => {
    const now = fs.existsSync(folder) ? listFiles() : [];
    const hasRested = now.length > 100 && now.length === before.length;
    before = now;
    return hasRested;
  };
  for (let wait = 0; wait < 60 && !isQuiet(); wait += 1) await first.sleep(1500);
  first.kill();

  device.isKeyStoreDown = true;
  const woken = await start();
  await woken.sleep(5000);
  device.isKeyStoreDown = false;
  await woken.see(HOME, 40_000);
  await woken.sleep(3000);
  assert.deepEqual(listFiles(), before, 'the files after the phone was unlocked');
  woken.kill();

  const last = await start();
  await last.see(HOME, 40_000);
  await last.sleep(3000);
  assert.deepEqual(listFiles(), before, 'the files after the next start');
  // Equal names would not show a file fetched again under its old name, so the requests are
  // checked too.
  const fetched = last.diary.requests.filter((request) => MEDIA.test(request));
  assert.deepEqual(fetched, [], 'media that came once more');
  if (device.os === 'ios') assert.deepEqual(device.leftOutOfBackups, [folder], 'folders without a back-up');
};
