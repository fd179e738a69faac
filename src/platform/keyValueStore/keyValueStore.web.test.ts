/** @jest-environment node */
import 'fake-indexeddb/auto';
import { webStorage } from './keyValueStore.web';

it('keeps a text that comes in pieces, and lets go of all of them', async () => {
  const save = (...texts: readonly (readonly [string, string | readonly string[]])[]) =>
    webStorage.saveSession({ session: '1', texts: new Map(texts) });
  const numbers = Array.from({ length: 1200 }, (_, index) => index);
  await save(['long', ['[', numbers.join(','), ']']], ['longer', '1']);
  expect(await webStorage.getItem('long')).toEqual(numbers);
  await save(['long', ['[', '1', ',2', ']']]);
  expect(await webStorage.getItem('long')).toEqual([1, 2]);
  await webStorage.saveSession({ session: '1', texts: new Map(), removed: ['long'] });
  expect(await webStorage.getMultipleItems(['long', 'longer'])).toEqual([
    ['long', undefined],
    ['longer', 1],
  ]);
});
