/*
 * Opens the screens one after another in a single signed-in session, so each is reached from the
 * one before, and checks each for words and for new problems.
 */
import assert from 'node:assert/strict';

const LESSONS = [1, 2, 4, 20, 30].map((number) => `5eed05${String(number).padStart(18, '0')}`);

/** Every main screen opens on a phone, and shows more than its header. */
const SCREENS = [
  'logged/home/content',
  'logged/home/explore',
  'logged/home/flux',
  'logged/home/search',
  'logged/home/authors',
  'logged/home/edit-tips',
  'logged/home/tips/list/by-category',
  'logged/home/product-sheet/list',
  'logged/home/memorize/start',
  'logged/home/challenge',
  'logged/home/chatbot',
  'logged/home/suggest-content',
  'logged/home/sessions',
  'logged/home/lesson/list',
  'logged/notifications',
  'logged/profile',
  'logged/settings',
  'logged/rankings/group',
  'logged/battle-list/in-progress',
  'logged/coaching',
  ...LESSONS.map((id) => `logged/home/start?lessonId=${id}`),
];

export default async ({ start, getProblems }) => {
  const phone = await start();
  await phone.signIn();
  for (const address of SCREENS) {
    // Only problems added since this point count for the screen. Nothing is awaited between the
    // check and the next count, so a late error from one screen is reported under the next
    // address.
    const before = getProblems().length;
    await phone.openLink(address);
    await phone.sleep(900);
    await phone.waitFor(() => phone.readTexts().length > 1, `words at ${address}`);
    assert.deepEqual(getProblems().slice(before), [], `thrown at ${address}`);
  }
};
