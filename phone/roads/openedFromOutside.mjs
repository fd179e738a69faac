import { createPushMessage } from '../person.mjs';

const LESSON = '5eed05000000000000000001';
const TITLE = 'Fire: the first minutes';

/** A link and a pressed push message open the closed app where they lead. */
export default async ({ start }) => {
  const first = await start();
  await first.signIn();
  await first.sleep(2500);
  first.kill();

  const byLink = await start({ openedByLink: `vivezadovo://logged/home/start?lessonId=${LESSON}` });
  await byLink.see(TITLE, 40_000);
  await byLink.see(/^(Start|Continue|Restart)$/);
  byLink.kill();

  const data = { extra: `LESSON.content.${LESSON}` };
  const byMessage = await start({ openedByMessage: createPushMessage({ data }) });
  await byMessage.see(TITLE, 40_000);
  await byMessage.see(/^(Start|Continue|Restart)$/);
};
