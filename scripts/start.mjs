import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { ensurePackages, ROOT } from './lib/packages.mjs';

// The demo service and the app in the browser. Ctrl-C ends both.
ensurePackages();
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

const serviceUrl = `http://localhost:${servicePort}`;
start('demo service', process.execPath, [
  '--import',
  'tsx',
  'demo-service/main.ts',
  '--port',
  String(servicePort),
  ...process.argv.slice(2),
]);
start('app', bin('expo'), ['start', '--web', '--port', String(appPort)], {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  BROWSER: 'none',
  EXPO_PUBLIC_SERVICE_URL: serviceUrl,
});

const waitFor = async (url) => {
  for (let attempt = 0; attempt < 240; attempt += 1) {
    const isThere = await fetch(url).then(
      (answer) => answer.ok,
      () => false,
    );
    if (isThere) return true;
    await new Promise((resolve) => setTimeout(resolve, 500));
  }
  return false;
};

const appUrl = `http://localhost:${appPort}`;
if (await waitFor(appUrl)) {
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
