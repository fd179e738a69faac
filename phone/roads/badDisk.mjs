import assert from 'node:assert/strict';
import fs from 'node:fs';
import path from 'node:path';
import { HOME } from '../person.mjs';

const FATAL = /fatal|thrown/;

/** A full disk keeps nobody from learning, and a database that can't be read costs what it held, never the start. */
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

  const folder = path.join(device.folder, 'SQLite');
  for (const name of fs.readdirSync(folder)) {
    const file = path.join(folder, name);
    fs.writeFileSync(file, Buffer.alloc(fs.statSync(file).size, 7));
  }
  const damaged = await start();
  await damaged.waitFor(() => damaged.findFields().length || damaged.find(HOME), 'a first screen', 40_000);
  if (!damaged.find(HOME)) await damaged.signIn();
  assert.deepEqual(
    getProblems().filter((text) => FATAL.test(text)),
    [],
  );
};
