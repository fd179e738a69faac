import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { networkInterfaces } from 'node:os';
import { makeBundles } from './lib/makeBundles.mjs';
import { ensurePackages, ROOT } from './lib/packages.mjs';

// The demo service and the app in the browser. Ctrl-C ends both. They answer this machine alone;
// `npm start -- --host` lets phones of the same network in, and everybody else there.
await ensurePackages();
const { bin } = await import('./lib/packages.mjs');

const isFree = (port) =>
  new Promise((resolve) => {
    const server = createServer();
    server.once('error', () => resolve(false));
    server.listen(port, () => server.close(() => resolve(true)));
  });

const freePort = async (wanted) => {
  let port = wanted;
  while (!(await isFree(port))) port += 1;
  return port;
};

const servicePort = await freePort(Number(process.env.SERVICE_PORT) || 4010);
const appPort = await freePort(Number(process.env.PORT) || 8081);
const children = [];

const stop = (code) => {
  for (const child of children) child.kill('SIGTERM');
  process.exit(code);
};

const start = (name, command, args, env = {}) => {
  const child = spawn(command, args, {
    cwd: ROOT,
    env: { ...process.env, ...env },
    stdio: ['ignore', 'inherit', 'inherit'],
  });
  child.on('exit', (code) => {
    console.error(`The ${name} has ended.`);
    stop(code ?? 1);
  });
  children.push(child);
};

process.on('SIGINT', () => stop(0));
process.on('SIGTERM', () => stop(0));

const isOpen = process.argv.includes('--host');
const ownAddress =
  isOpen &&
  Object.values(networkInterfaces())
    .flat()
    .find(({ family, internal }) => family === 'IPv4' && !internal)?.address;
const host = ownAddress || 'localhost';
const serviceUrl = `http://${host}:${servicePort}`;
start('demo service', process.execPath, [
  '--import',
  'tsx',
  'demo-service/main.ts',
  '--port',
  String(servicePort),
  ...process.argv.slice(2),
]);
start('app', bin('expo'), ['start', '--web', isOpen ? '--lan' : '--localhost', '--port', String(appPort)], {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  BROWSER: 'none',
  // All screens in one bundle: else each waits for the bundler when it is opened first.
  EXPO_NO_METRO_LAZY: '1',
  EXPO_PUBLIC_SERVICE_URL: serviceUrl,
});

const waitFor = async (url) => {
  for (let attempt = 0; attempt < 240; attempt += 1) {
    const page = await fetch(url).then(
      (answer) => answer.ok && answer.text(),
      () => undefined,
    );
    if (page) return page;
    await new Promise((resolve) => setTimeout(resolve, 500));
  }
  return undefined;
};

const appUrl = `http://${host}:${appPort}`;
const page = await waitFor(appUrl);
if (page) {
  console.log('\n  Making the app ready: about a minute the first time, seconds later on.\n');
  // A mistake in the code is shown by the bundler, and by the page.
  await makeBundles(page, appUrl).catch(() => {});
  console.log(`
  The app:      ${appUrl}
  Sign in as:   alex@example.org
  Password:     practice-123
  The service:  ${serviceUrl}

  Ctrl-C ends both.
`);
} else {
  console.error(`Nothing answers at ${appUrl}.`);
  stop(1);
}
