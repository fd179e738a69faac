/** @jest-environment node */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { lastValueFrom } from 'rxjs';
import { sendHttpRequest } from './network';

const PAUSE = 50;
const TEXT = JSON.stringify('Café, déjà vu');

/** Answers in pieces, whose ends know nothing of characters. After the first ones it falls silent. */
const server = createServer(async ({ url }, response) => {
  const bytes = Buffer.from(TEXT);
  const count = url === '/silent' ? 3 : bytes.length;
  response.flushHeaders();
  for (let place = 0; place < count; place += 1) {
    await new Promise((done) => setTimeout(done, PAUSE));
    response.write(bytes.subarray(place, place + 1));
  }
  if (url !== '/silent') response.end();
});
beforeAll(() => new Promise<void>((done) => void server.listen(0, done)));
afterAll(() => {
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
