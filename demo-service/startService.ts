/*
 * Puts the parts of the service together behind one HTTP server and hands back its address and a
 * way to close it. A request first has to come from a known page or ask for media; then the first
 * part of its path decides whether media, the switches, the sign-in page or the API calls answer.
 * Data, faults and switches are shared, so a switch changes what later calls meet. Sockets for
 * events run over the same server, which is why closing has to end the open lines itself.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo, Socket } from 'node:net';
import path from 'node:path';
import { type ChangeAnswer, createCallAnswerer } from './answerCalls';
import { fillHistory } from './content/history';
import { Data } from './data';
import { Events } from './events';
import { Faults } from './faults';
import { parseBody, readBytes } from './http/body';
import { isKnownPage } from './http/knownPages';
import { Media } from './http/media';
import { Refusal } from './http/refusal';
import { showSignInPage } from './signInPage';
import { Switches } from './switches';

/**
 * A browser asks beforehand whether it may send such headers. One that the app sends and this list
 * lacks makes the browser hold the call back.
 */
const ALLOWED_HEADERS = [
  'authorization',
  'accept-language',
  'accept',
  'content-type',
  'range',
  'x-amz-acl',
  'x-tavolen-application',
  'x-tavolen-application-version',
  'x-tavolen-application-flavour',
  'x-tavolen-owner-member-id',
].join(', ');

const allowOrigin = (request: IncomingMessage, response: ServerResponse): void => {
  // Browsers do not accept `*` for calls with credentials, so the caller's own origin is named.
  // The star remains for requests without that header.
  response.setHeader('access-control-allow-origin', request.headers.origin ?? '*');
  response.setHeader('access-control-allow-credentials', 'true');
  response.setHeader('access-control-allow-methods', 'GET, POST, PUT, DELETE, HEAD, OPTIONS');
  response.setHeader('access-control-allow-headers', ALLOWED_HEADERS);
  response.setHeader('access-control-max-age', '600');
  // The answer differs by origin, so a cache must not give one origin's copy to another.
  response.setHeader('vary', 'origin');
};

export interface ServiceSettings {
  /** 0 takes any free port. */
  readonly port?: number;
  /** Answers the whole network, for a trial on a phone. Else this machine alone. */
  readonly isOpen?: boolean;
  /** Without a file nothing outlives the service. */
  readonly dataFile?: string;
  readonly fresh?: boolean;
  /** A bad line from the start, always the same one for the same seed. */
  readonly faults?: number;
  /** Of everybody who has not chosen another one. */
  readonly password?: string;
  /** Says nothing about unexpected errors. */
  readonly quiet?: boolean;
  /** What becomes of each answer, for an organisation of another size. */
  readonly changeAnswer?: ChangeAnswer;
}

export interface Service {
  readonly url: string;
  readonly close: () => Promise<void>;
}

const FAULT_RATE = 0.2;

/** Starts the stand-in for the REST service and the event server. */
export const startService = async ({
  port = 0,
  isOpen = false,
  dataFile,
  fresh = false,
  faults: faultSeed,
  password = 'practice-123',
  quiet = false,
  changeAnswer,
}: ServiceSettings = {}): Promise<Service> => {
  const data = new Data(dataFile, fresh, fillHistory, password);
  // Uploads lie beside the data file: `/tmp/a/service.json` leads to `/tmp/a/uploads`. Without a
  // data file there is no folder either.
  const media = new Media(dataFile && path.join(path.dirname(dataFile), 'uploads'));
  const faults = new Faults();
  // Compared with `undefined`, so that 0 is a seed like others.
  if (faultSeed !== undefined) faults.set({ seed: faultSeed, rate: FAULT_RATE });

  const server = createServer((request, response) => {
    // `serve` is asynchronous, and what it throws would otherwise be an unhandled rejection. A
    // `Refusal` becomes its own status, anything else a 500.
    serve(request, response).catch((error: unknown) => {
      if (error instanceof Refusal) return void response.writeHead(error.status).end();
      if (!quiet) console.error(`${request.method} ${request.url}`, error);
      // Once headers are out the status can no longer change, and a second `writeHead` would
      // throw. Then the answer is just ended.
      if (!response.headersSent) response.writeHead(500);
      response.end();
    });
  });
  // Lines of events no longer count as the server's own, but it waits for their end.
  const lines = new Set<Socket>();
  let isClosing = false;
  server.on('connection', (line) => {
    // A line that comes in while the service closes would be missed by the loop in `close` and
    // keep the server waiting.
    if (isClosing) return void line.destroy();
    lines.add(line);
    line.once('close', () => lines.delete(line));
  });
  // `switches` is declared only on the next line, because it needs `events`. That works as long as
  // this function is first called after both exist; a call from within the constructor would
  // throw.
  const events = new Events(server, data, (request) => isKnownPage(request) && !switches.isOffline);
  const switches = new Switches(data, events, faults);
  const answerCall = createCallAnswerer({ data, events, media, switches, faults, changeAnswer });

  const serveMedia = async (request: IncomingMessage, response: ServerResponse, address: string) => {
    // Whatever is not a PUT is treated as reading.
    if (request.method !== 'PUT') return media.send(address, request, response);
    response.writeHead(media.take(address, await readBytes(request)) ? 200 : 403).end();
  };

  const serve = async (request: IncomingMessage, response: ServerResponse): Promise<void> => {
    const url = new URL(request.url ?? '/', 'http://localhost');
    // Files are for everybody: pages inside a lesson have no address of their own.
    if (!isKnownPage(request) && !url.pathname.startsWith('/media/')) throw new Refusal(403);
    // Comes after the refusal and before the answer to OPTIONS, which is made of these headers
    // alone.
    allowOrigin(request, response);
    if (request.method === 'OPTIONS') return void response.writeHead(204).end();

    // Splits `/api/v1/user/tips/` into the area `api/v1` and the rest `user/tips`, without the
    // slash at the end. If nothing matches, `area` is undefined and the request ends with 404.
    const [, area, rest = ''] = /^\/(media|__demo|saml|oauth|api\/v\d+)\/?(.*?)\/?$/.exec(url.pathname) ?? [];
    if (area === 'media') return serveMedia(request, response, decodeURIComponent(rest));
    if (area === '__demo') {
      const body = parseBody((await readBytes(request)).toString('utf8'));
      // Settings may come in the query or the body; the body wins where both name the same one.
      const answer = switches.run(rest, { ...Object.fromEntries(url.searchParams), ...body });
      response.writeHead(answer ? 200 : 404, { 'content-type': 'application/json; charset=utf-8' });
      return void response.end(JSON.stringify(answer ?? { message: 'No such switch' }));
    }
    if (area === 'saml' || area === 'oauth') {
      const { type, content } = showSignInPage(url, request.headers.referer);
      return void response.writeHead(200, { 'content-type': type }).end(content);
    }
    if (area) return answerCall(request, response, url, rest);
    response.writeHead(404).end();
  };

  // A port that is already taken rejects here, so the caller learns of it instead of waiting for
  // ever.
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, isOpen ? undefined : '127.0.0.1', resolve);
  });
  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    close: async () => {
      data.cancelPlans();
      data.save();
      isClosing = true;
      // The order matters: closing begins first, then the lines are cut, and only then is it
      // awaited. Awaiting it before the loop would wait for lines that nobody ends.
      const closed = events.close();
      for (const line of lines) line.destroy();
      await closed;
    },
  };
};
