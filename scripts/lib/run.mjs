import { spawn } from 'node:child_process';
import { ROOT } from './packages.mjs';

/** Ends this program once its last lines are out: where they go into a pipe, `process.exit` alone would cut them off. */
export const end = (code) => process.stdout.write('', () => process.exit(code));

/** Runs a program to its end and gives its exit code and all that it printed. */
export const run = (command, args, { env = {}, onOutput } = {}) =>
  new Promise((resolve) => {
    const started = Date.now();
    const child = spawn(command, args, {
      cwd: ROOT,
      env: { ...process.env, ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    const collect = (chunk) => {
      output += chunk;
      onOutput?.(chunk);
    };
    child.stdout.on('data', collect);
    child.stderr.on('data', collect);
    const finish = (code) => resolve({ code, output, seconds: (Date.now() - started) / 1000 });
    child.on('error', (error) => {
      output += `${error.message}\n`;
      finish(1);
    });
    child.on('close', (code) => finish(code ?? 1));
  });
