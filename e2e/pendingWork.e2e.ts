/*
 * Writes 100 unsent records straight into the app's browser database and checks that the service
 * creates each of them once over a faulty line, except the one that it refuses. Three lists make
 * 60, 20 and 20 records for three slices. The test writes them while no app runs in the page,
 * turns the faults on, starts the app, and then compares the names and counts at the service with
 * the keys still left in the journal.
 */
import { COMPANY } from '../demo-service/content/organisationIds';
import { type App, expect, lessonId, test } from './support/app';

interface Waiting {
  readonly slice: string;
  readonly field: string;
  readonly id: string;
  readonly record: object;
}

const ALEX = '5eed03000000000000000001';
/**
 * Forms the first part of each journal key, and is kept once more in the entry's owner field.
 */
const OWNER = `${ALEX}@${COMPANY}`;
const REFUSED = 'nobody will ever take this';

/**
 * Counts from 1: with a count of 3, make is called with 1, 2 and 3.
 */
const times = <Item>(count: number, make: (index: number) => Item): readonly Item[] =>
  Array.from({ length: count }, (_, index) => make(index + 1));

const progress = times(60, (index) => ({
  slice: 'lessonsActive',
  field: 'lessonsActiveTemp',
  id: lessonId(index),
  record: {
    clientId: `attempt-${index}`,
    _userId: ALEX,
    _lessonId: lessonId(index),
    attemptNumber: index,
    answers: [{ _questionId: 'question', startTimeStamp: 1, results: [{ value: 1 }] }],
    updateTimeStamp: 1,
  },
}));

/**
 * Only the seventh idea carries the text that is to be refused, so idea-7 is the one key expected
 * to stay.
 */
const suggestions = times(20, (index) => ({
  slice: 'lessonsSuggestion',
  field: 'lessonsSuggestionTemp',
  id: `idea-${index}`,
  record: { clientId: `idea-${index}`, question: index === 7 ? REFUSED : `Idea ${index}` },
}));

/**
 * All of them share the same lesson, so the person tells them apart. Each id is 8 fixed characters
 * and the index padded to 16, which makes 24: share 3 ends in 0000000000000003.
 */
const shares = times(20, (index) => ({
  slice: 'share',
  field: 'lessonsSharedTemp',
  id: `share-${index}`,
  record: {
    clientId: `share-${index}`,
    _lessonId: lessonId(1),
    _userId: `5eed0300${String(index).padStart(16, '0')}`,
  },
}));

/** Leaves work on the device as days without a line would. */
const leaveOnDevice = ({ page }: App, waiting: readonly Waiting[]): Promise<void> =>
  page.evaluate(
    async ({ owner, items }) => {
      const database = await new Promise<IDBDatabase>((resolve) => {
        // Without a version the database opens as it stands. The app must have run here before;
        // otherwise this would create an empty one that has no journal.
        const request = indexedDB.open('orva');
        request.onsuccess = () => resolve(request.result);
      });
      const transaction = database.transaction('journal', 'readwrite');
      for (const { slice, field, id, record } of items) {
        const key = `${owner}/${slice}/${field}/${id}`;
        const entry = { key, owner, slice, field, id, text: JSON.stringify(record), savedAt: Date.now() };
        // The key is given beside the entry, which IndexedDB accepts only for a store that has no
        // key path.
        transaction.objectStore('journal').put(entry, key);
      }
      // The entries are certain only when the transaction completes, not when put returns. Closing
      // comes after that, so that no open connection holds up a later upgrade of the database.
      await new Promise((resolve) => {
        transaction.oncomplete = resolve;
      });
      database.close();
    },
    { owner: OWNER, items: waiting },
  );

const readWaitingKeys = ({ page }: App): Promise<readonly string[]> =>
  page.evaluate(
    () =>
      new Promise<string[]>((resolve) => {
        const request = indexedDB.open('orva');
        request.onsuccess = () => {
          const keys = request.result.transaction('journal').objectStore('journal').getAllKeys();
          keys.onsuccess = () => {
            request.result.close();
            resolve(keys.result.map(String));
          };
        };
      }),
  );

test('100 waiting records arrive once each over a bad line, and the one that is refused stays', async ({
  app,
  page,
}) => {
  test.setTimeout(180_000);
  await app.signInToHome();
  // A plain file of the same origin: the database belongs to the origin and can be reached from
  // here, while no app is running that could send the entries too early.
  await page.goto(`${app.url}/metadata.json`);
  await leaveOnDevice(app, [...progress, ...suggestions, ...shares]);
  await app.turn('faults', { seed: 11, rate: 0.3, maxDelay: 500, refuse: REFUSED });
  await page.goto(app.url);

  // 99 names: 60 attempts, 19 ideas and 20 shares. Both sides are sorted, because the order of
  // arrival is not settled.
  const expected = [
    ...progress.map(({ record }) => `progress/${record.clientId}`),
    ...suggestions.filter(({ id }) => id !== 'idea-7').map(({ id }) => `suggestion/${id}`),
    ...shares.map(({ record }) => `lesson-share/${record._lessonId}/${record._userId}`),
  ].sort();
  await expect
    .poll(async () => (await app.getCreated()).map(([name]) => name).sort(), { timeout: 120_000 })
    .toEqual(expected);
  // The names alone would not show a record that was created twice.
  expect((await app.getCreated()).filter(([, count]) => count !== 1)).toEqual([]);

  await expect
    .poll(async () => (await readWaitingKeys(app)).filter((key) => key.includes('idea-')))
    .toEqual([`${OWNER}/lessonsSuggestion/lessonsSuggestionTemp/idea-7`]);
});
