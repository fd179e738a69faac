import assert from 'node:assert/strict';
import { createPushMessage } from '../person.mjs';

const LESSON = '5eed05000000000000000001';
const TITLE = 'Fire: the first minutes';

const data = { extra: `LESSON.content.${LESSON}` };

/**
 * A link and a pressed push message open the app where they lead, closed or with a sheet over its screen; and after the
 * sign-in, where nobody was signed in yet or the session had run out.
 */
export default async ({ start, turn }) => {
  const first = await start();
  await first.see('Enter your email address');
  await first.openLink(`logged/home/start?lessonId=${LESSON}`);
  await first.signIn(undefined, TITLE);
  await first.see(/^(Start|Continue|Restart)$/);
  await first.openLink('logged/home/explore');
  await first.tap(/^Filters/);
  await first.see('Apply');
  first.pressMessage(createPushMessage({ data }));
  await first.see(/^(Start|Continue|Restart)$/);
  assert.equal(first.find('Apply'), undefined, 'the sheet lies over the capsule');
  await first.sleep(2500);
  first.kill();

  const byLink = await start({ openedByLink: `vivezadovo://logged/home/start?lessonId=${LESSON}` });
  await byLink.see(TITLE, 40_000);
  await byLink.see(/^(Start|Continue|Restart)$/);
  byLink.kill();

  const byMessage = await start({ openedByMessage: createPushMessage({ data }) });
  await byMessage.see(TITLE, 40_000);
  await byMessage.see(/^(Start|Continue|Restart)$/);
  byMessage.kill();

  await turn('answer', { path: 'users/me/config', status: 401 });
  const afterEnd = await start({ openedByLink: `vivezadovo://logged/home/start?lessonId=${LESSON}` });
  await afterEnd.see('Enter your email address', 40_000);
  await afterEnd.signIn(undefined, TITLE);
  await afterEnd.see(/^(Start|Continue|Restart)$/);
};
