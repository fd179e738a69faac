/*
 * Runs the app twice on the same device: the first start answers offline and is killed, the second
 * only has to come up. The proof is read from the service, not from the screen.
 */
import assert from 'node:assert/strict';
import { HOME } from '../person.mjs';

const LESSON = '5eed05000000000000000004';

/** Answered without a line, the app ended while the feedback shows: the service gets the answer once, at the next start. */
export default async ({ start, device, readService }) => {
  const first = await start();
  await first.signIn();
  await first.sleep(2500);
  // Separates this run's answers from older ones to the same lesson.
  const before = Date.now();
  first.line.cut();
  await first.openLink(`logged/home/start?lessonId=${LESSON}`);
  await first.tap(/^(Start|Continue|Restart)$/);
  await first.waitFor(() => first.find('True') ?? first.find('Continue'), 'the lesson');
  for (let page = 0; page < 6 && !first.find('True'); page += 1) {
    await first.tap('Continue');
    await first.sleep(700);
  }
  await first.tap('True');
  await first.tap('Confirm');
  await first.see(/(Correct|Wrong) answer/);
  first.kill();

  // `cut` left this set on the device, which the second start shares.
  device.isOffline = false;
  const second = await start();
  await second.see(HOME, 40_000);
  const readAnswers = async () =>
    (await readService()).progress
      .filter(({ _lessonId }) => _lessonId === LESSON)
      .flatMap(({ answers = [] }) => answers)
      .filter(({ startTimeStamp }) => startTimeStamp >= before);
  for (let wait = 0; wait < 40 && !(await readAnswers()).length; wait += 1) await second.sleep(500);
  // The loop ends at the first answer; this extra wait gives a duplicate time to arrive and be
  // counted.
  await second.sleep(1500);
  assert.equal((await readAnswers()).length, 1, 'answers of this road at the service');
};
