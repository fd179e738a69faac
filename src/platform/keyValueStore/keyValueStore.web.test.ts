/** @jest-environment node */
import 'fake-indexeddb/auto';
import { webStorage } from './keyValueStore.web';

it('keeps a text that comes in pieces, and lets go of all of them', async () => {
  const save = (...texts: readonly (readonly [string, string | readonly string[]])[]) =>
    webStorage.saveSession({ session: '1', texts: new Map(texts) });
  const numbers = Array.from({ length: 1200 }, (_, index) => index);
  // `longer` begins like `long`, but the pieces lie under `long/`, so removing them must leave it
  // alone.
  await save(['long', ['[', numbers.join(','), ']']], ['longer', '1']);
  expect(await webStorage.getItem('long')).toEqual(numbers);
  // The new text has four pieces where three lay before; joined they read `[1,2]`.
  await save(['long', ['[', '1', ',2', ']']]);
  expect(await webStorage.getItem('long')).toEqual([1, 2]);
  await webStorage.saveSession({ session: '1', texts: new Map(), removed: ['long'] });
  expect(await webStorage.getMultipleItems(['long', 'longer'])).toEqual([
    ['long', undefined],
    ['longer', 1],
  ]);
});

it('lets nobody who signs out wait for megabytes, and keeps the old text whole', async () => {
  const save = (session: string, text: string | readonly string[], onlyIn?: string) =>
    webStorage.saveSession({ session, onlyIn, texts: new Map([['long', text]]) });
  await save('1', ['[', '1', ']']);
  const ends: string[] = [];
  // These are 2002 pieces, each put only after the one before has succeeded, so the write is still
  // going when the sign-out starts.
  const pieces = ['[0', ...Array.from({ length: 2000 }, () => ',2'), ']'];
  // Session and `onlyIn` are equal and the text is in pieces: only such a write may be given up.
  const writing = save('1', pieces, '1').then((isKept) => ends.push(`megabytes ${isKept}`));
  await new Promise((done) => setTimeout(done, 5));
  const leaving = webStorage
    .saveSession({ session: '', onlyIn: '1', texts: new Map() })
    .then((isKept) => ends.push(`sign-out ${isKept}`));
  await Promise.all([writing, leaving]);
  // The sign-out aborts the long write, which then answers false instead of throwing.
  expect(ends).toEqual(['megabytes false', 'sign-out true']);
  // The abort also undoes the removal of the old pieces.
  expect(await webStorage.getItem('long')).toEqual([1]);
});
