import { readFile } from 'node:fs/promises';
import { createServer, type IncomingMessage, request, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import path from 'node:path';
import type { Duplex } from 'node:stream';
import { gzipSync } from 'node:zlib';

/** Where a bundler runs: the app then comes from it, with every change that was saved, and needs no build. */
const BUNDLER = process.env.APP_BUNDLER;
/** `APP_BUILD` names another build than the last one. */
const APP_FOLDER = process.env.APP_BUILD ?? path.resolve(__dirname, '../../dist/web');
const SERVICE_PATH = /^\/(api|media|socket\.io|__demo)\//;
const TYPES: Readonly<Record<string, string>> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.ttf': 'font/ttf',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
};

export interface AppServer {
  readonly url: string;
  readonly close: () => Promise<void>;
}

const files = new Map<string, Promise<Buffer>>();

const readAppFile = (name: string): Promise<Buffer> => {
  const known = files.get(name);
  if (known) return known;
  const reading = readFile(path.join(APP_FOLDER, name)).then((content) => gzipSync(content));
  files.set(name, reading);
  reading.catch(() => files.delete(name));
  return reading;
};

const serveApp = async (url: string, response: ServerResponse): Promise<void> => {
  const name = path.normalize(decodeURIComponent(url.split('?')[0] ?? '/'));
  const isFile = path.extname(name) !== '';
  try {
    // Every address without a file is a screen of the app.
    const content = await readAppFile(isFile ? name : 'index.html');
    const type = TYPES[isFile ? path.extname(name) : '.html'] ?? 'application/octet-stream';
    response.writeHead(200, { 'content-type': type, 'content-encoding': 'gzip' }).end(content);
  } catch {
    response.writeHead(404).end();
  }
};

/** What the bundler has at this moment, in the form that people get. */
const serveNewest = async (url: string, response: ServerResponse): Promise<void> => {
  const isFile = path.extname(url.split('?')[0] ?? '') !== '' || url.startsWith('/assets/');
  try {
    const answer = await fetch(`${BUNDLER}${isFile ? url : '/'}`);
    const type = answer.headers.get('content-type') ?? 'application/octet-stream';
    const content = isFile
      ? Buffer.from(await answer.arrayBuffer())
      : (await answer.text()).replaceAll('dev=true', 'dev=false');
    response.writeHead(answer.status, { 'content-type': type }).end(content);
  } catch {
    response.writeHead(502).end();
  }
};

const passOn = (serviceUrl: string, incoming: IncomingMessage, response: ServerResponse): void => {
  const outgoing = request(
    `${serviceUrl}${incoming.url}`,
    { method: incoming.method, headers: incoming.headers },
    (answer) => {
      response.writeHead(answer.statusCode ?? 502, answer.headers);
      answer.pipe(response);
    },
  );
  outgoing.on('error', () => response.destroy());
  incoming.on('aborted', () => outgoing.destroy());
  incoming.pipe(outgoing);
};

/** The built app and its service at one address, as a customer's web server gives them. */
export const startAppServer = async (serviceUrl: string, port = 0): Promise<AppServer> => {
  const server = createServer((incoming, response) => {
    const url = incoming.url ?? '/';
    if (SERVICE_PATH.test(url)) passOn(serviceUrl, incoming, response);
    else if (BUNDLER) serveNewest(url, response);
    else serveApp(url, response);
  });
  // The server no longer counts these as its own, but waits for their end.
  const lines = new Set<Duplex>();
  server.on('upgrade', (incoming, socket) => {
    lines.add(socket);
    socket.on('close', () => lines.delete(socket));
    const outgoing = request(`${serviceUrl}${incoming.url}`, { headers: incoming.headers });
    outgoing.on('upgrade', (answer, serviceSocket, firstMessage) => {
      // The page may have gone meanwhile, and nothing would ever end this line.
      if (socket.destroyed) return void serviceSocket.destroy();
      const headers = Object.entries(answer.headers).map(([name, value]) => `${name}: ${value}`);
      socket.write(`HTTP/1.1 101 Switching Protocols\r\n${headers.join('\r\n')}\r\n\r\n`);
      socket.write(firstMessage);
      serviceSocket.pipe(socket).pipe(serviceSocket);
      serviceSocket.on('error', () => socket.destroy());
      socket.on('error', () => serviceSocket.destroy());
      socket.on('close', () => serviceSocket.destroy());
    });
    outgoing.on('response', () => socket.destroy());
    outgoing.on('error', () => socket.destroy());
    outgoing.end();
  });
  await new Promise<void>((resolve) => {
    server.listen(port, '127.0.0.1', resolve);
  });
  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    close: () =>
      new Promise((resolve) => {
        server.closeAllConnections();
        for (const line of lines) line.destroy();
        server.close(() => resolve());
      }),
  };
};
