import assert from 'node:assert/strict';
import fs from 'node:fs';
import path from 'node:path';
import { HOME } from '../person.mjs';

/** Not among the few whose chapters come back at the start. */
const LESSON = '5eed05000000000000000053';

/** What was once on the phone is begun and finished without a line, also after a new start, and sent when there is one. */
export default async ({ start, device, readService }) => {
  const isStored = () => {
    const file = path.join(device.folder, 'SQLite/tavolen-training-lesson-table.db');
    return fs.existsSync(file) && fs.readFileSync(file).includes(LESSON);
  };
  const first = await start();
  await first.signIn();
  await first.waitFor(isStored, 'the chapters on the device');
  // The lists are saved a moment after they came.
  await first.sleep(3000);
  first.line.cut();
  first.kill();

  const second = await start();
  await second.see(HOME, 40_000);
  await second.sleep(1000);
  await second.openLink(`logged/home/start?lessonId=${LESSON}`);
  await second.tap('Start');
  await second.see('Well done.');
  await second.settle();
  await second.tap('Continue');
  await second.tap('True');
  await second.tap('Confirm');
  await second.see('Correct answer');
  await second.tap('Next');
  await second.see(/The capsule is validated/);

  second.line.restore();
  const readRecord = async () =>
    (await readService()).progress.find(({ _lessonId }) => _lessonId === LESSON) ?? {};
  for (let wait = 0; wait < 60 && (await readRecord()).achieved !== 100; wait += 1) await second.sleep(500);
  const { achieved, successRate, answers } = await readRecord();
  assert.deepEqual([achieved, successRate, answers?.length], [100, 100, 1], 'the result at the service');
};
