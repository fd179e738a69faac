/** @jest-environment node */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { lastValueFrom } from 'rxjs';
import { readLongAnswer } from './longAnswer';
import { sendHttpRequest } from './network';

/**
 * The gap between two bytes. `ask` bears 8 × 50 = 400 ms of silence, but the 18 bytes of `TEXT`
 * take about 900 ms: a limit on the whole time would fail the steady case.
 */
const PAUSE = 50;
const TEXT = JSON.stringify('Café, déjà vu');

/** Answers in pieces, whose ends know nothing of characters. After the first ones it falls silent. */
const server = createServer(async ({ url }, response) => {
  const bytes = Buffer.from(TEXT);
  // Three bytes are a quote and "Ca"; after them the response stays open without an end, so only
  // the client's patience can finish it.
  const count = url === '/silent' ? 3 : bytes.length;
  response.flushHeaders();
  for (let place = 0; place < count; place += 1) {
    await new Promise((done) => setTimeout(done, PAUSE));
    // One byte at a time cuts each "é" and "à", which take two bytes in UTF-8, across two writes.
    response.write(bytes.subarray(place, place + 1));
  }
  if (url !== '/silent') response.end();
});
// Port 0 lets the system choose a free one; `ask` reads it from the server afterwards.
beforeAll(() => new Promise<void>((done) => void server.listen(0, done)));
afterAll(() => {
  // The silent response never ends, and its open connection would keep `close` from finishing.
  server.closeAllConnections();
  server.close();
});

const ask = (path: string, isLong = false) =>
  lastValueFrom(
    sendHttpRequest({
      method: 'GET',
      url: `http://localhost:${(server.address() as AddressInfo).port}${path}`,
      headers: {},
      timeout: 8 * PAUSE,
      isLong,
    }),
  );

it('waits as long as something comes, and gives up in silence', async () => {
  expect((await ask('/steady')).body).toBe('Café, déjà vu');
  expect((await ask('/steady', true)).body).toBe('Café, déjà vu');
  await expect(ask('/silent')).rejects.toMatchObject({ isNetworkError: true });
});

it('reads long answers on phones, whose engine has no message channels', async () => {
  const { MessageChannel } = globalThis;
  // Without it `loadLongReader` gives undefined, so even a long answer goes through `readText`.
  Reflect.deleteProperty(globalThis, 'MessageChannel');
  try {
    expect((await ask('/steady', true)).body).toBe('Café, déjà vu');
  } finally {
    globalThis.MessageChannel = MessageChannel;
  }
});

describe('an answer of megabytes', () => {
  // Quotes, brackets, commas and backslashes inside texts must not be counted as structure, and an
  // inner list must not be taken for the outer one.
  const tricky = { _id: 'é', text: 'a "quoted, [list]" \\', list: [{ list: [1, 'x,\\"]'] }, []], none: null };
  const read = (text: string, size: number): Promise<unknown> => {
    const bytes = Buffer.from(text);
    const pieces = Array.from({ length: Math.ceil(bytes.length / size) }, (_none, index) =>
      Uint8Array.from(bytes.subarray(index * size, (index + 1) * size)),
    );
    const stream = new ReadableStream<Uint8Array>({
      start: (controller) => {
        for (const piece of pieces) controller.enqueue(piece);
        controller.close();
      },
    });
    return readLongAnswer(stream, () => {});
  };

  it.each([
    ['a list', [tricky, 1, 'two', tricky, null]],
    ['an empty list', []],
    ['a list in a field', { total: 2, more: tricky, results: [tricky, tricky], others: [tricky], last: '[' }],
    ['a record without lists', { ...tricky, list: undefined }],
    ['a text', 'Café, [déjà] vu'],
  ])('is the same in pieces of any size: %s', async (_name, answer) => {
    const expected = JSON.parse(JSON.stringify(answer));
    // Size 1 cuts inside characters and escapes; 10,000 brings each of these answers in one piece.
    for (const size of [1, 2, 7, 64, 10_000]) {
      expect(await read(JSON.stringify(answer), size)).toEqual(expected);
      expect(await read(JSON.stringify(answer, null, 2), size)).toEqual(expected);
    }
  });

  it.each([
    '<html>Please, [sign in]</html>',
    '[{"_id":1},{"_id"',
    '{"results":[1,2',
    '{"results":[1}',
    '[1]]',
  ])('is refused when it is broken: %s', async (text) => {
    // In '[1]]' the item 1 is taken out first; what is left, "[" and "]]", is still refused by
    // `JSON.parse`.
    for (const size of [1, 5, 1000]) await expect(read(text, size)).rejects.toThrow();
  });
});
