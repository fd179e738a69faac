/*
 * Times a development start: it spawns the start script, reads its output until an address shows
 * up, signs in there in a browser, and gives the elapsed time as one measurement.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import path from 'node:path';
import { App } from '../../e2e/support/app';
import { inMilliseconds, type Measurement } from './measurement';
import { signIn, withPage } from './withApp';

const ROOT = path.resolve(__dirname, '../..');
const ADDRESS = /The app:\s+(\S+)/;

const readAddress = (start: ChildProcess): Promise<string> =>
  new Promise((resolve, reject) => {
    let output = '';
    start.stdout?.on('data', (chunk) => {
      // The label and the address may come in separate chunks, so the pattern runs over all the
      // output so far.
      output += chunk;
      const [, address] = ADDRESS.exec(output) ?? [];
      if (address) resolve(address);
    });
    start.on('exit', () => reject(new Error(`"npm start" has ended:\n${output}`)));
  });

/** What a developer waits for: from the address that `npm start` prints to home. */
export const measureStart = async (): Promise<readonly Measurement[]> => {
  const start = spawn(process.execPath, ['scripts/start.mjs'], {
    cwd: ROOT,
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  try {
    const url = await readAddress(start);
    const printedAt = performance.now();
    await withPage(async (page) => {
      page.setDefaultTimeout(120_000);
      await signIn(new App(page, url, ''), page);
    });
    return [inMilliseconds('"npm start": from the address to home', performance.now() - printedAt, 15_000)];
  } finally {
    // The kill below makes the process exit too, and the listener would then build an error for a
    // promise that is already settled.
    start.removeAllListeners('exit');
    start.kill('SIGTERM');
  }
};
