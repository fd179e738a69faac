import assert from 'node:assert/strict';
import fs from 'node:fs';
import path from 'node:path';
import { HOME } from '../person.mjs';

const FATAL = /fatal|thrown/;
/** With what stands before the pages of an encrypted database. */
const FIRST_PAGE = 4200;

/**
 * A full disk keeps nobody from learning, and a database that can't be read costs what it held, never the start. One that is
 * damaged further on is mended, and people are told.
 */
export default async ({ start, device, getProblems }) => {
  device.isDiskFull = true;
  const full = await start();
  await full.signIn();
  await full.openLink('logged/home/start?lessonId=5eed05000000000000000001');
  await full.tap(/^(Start|Continue|Restart)$/);
  await full.waitFor(() => full.find(/^(Confirm|Continue)$/), 'the lesson on a full disk');
  full.kill();

  device.isDiskFull = false;
  const roomy = await start();
  await roomy.waitFor(() => roomy.findFields().length || roomy.find(HOME), 'a first screen', 40_000);
  if (!roomy.find(HOME)) await roomy.signIn();
  await roomy.sleep(4000);
  roomy.kill();

  const damageFrom = (place) => {
    const folder = path.join(device.folder, 'SQLite');
    for (const name of fs.readdirSync(folder)) {
      const file = path.join(folder, name);
      const whole = fs.readFileSync(file);
      fs.writeFileSync(file, whole.fill(7, Math.min(place, whole.length)));
    }
  };
  const signInAgain = async () => {
    const phone = await start();
    await phone.waitFor(() => phone.findFields().length || phone.find(HOME), 'a first screen', 40_000);
    if (!phone.find(HOME)) await phone.signIn();
    return phone;
  };
  damageFrom(0);
  const unreadable = await signInAgain();
  await unreadable.sleep(4000);
  unreadable.kill();

  damageFrom(FIRST_PAGE);
  const damaged = await signInAgain();
  await damaged.see(/this device had stored was damaged/);
  await damaged.sleep(4000);
  damaged.kill();
  const mended = await start();
  await mended.see(HOME, 40_000);
  assert.deepEqual(
    getProblems().filter((text) => FATAL.test(text)),
    [],
  );
};
