import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { accountCalls } from './calls/account';
import { adaptiveCalls } from './calls/adaptive';
import { lessonCalls } from './calls/lessons';
import { organisationCalls } from './calls/organisation';
import { progressCalls } from './calls/progress';
import { socialCalls } from './calls/social';
import { fillHistory } from './content/history';
import { MEDIA } from './content/media';
import { organisations } from './content/organisations';
import { type Person, people } from './content/people';
import { localise } from './content/text';
import { Data } from './data';
import { Events } from './events';
import { Faults } from './faults';
import { parseBody, readBytes } from './http/body';
import { Refusal } from './http/refusal';
import { type Call, createRouter } from './http/router';
import { getDrawing } from './media/drawings';
import { findPerson } from './people';
import { Switches } from './switches';

const findRoute = createRouter([
  ...accountCalls,
  ...organisationCalls,
  ...lessonCalls,
  ...adaptiveCalls,
  ...progressCalls,
  ...socialCalls,
]);

const ALLOWED_HEADERS = [
  'authorization',
  'accept-language',
  'accept',
  'content-type',
  'x-amz-acl',
  'x-tavolen-application',
  'x-tavolen-application-version',
  'x-tavolen-application-flavour',
  'x-tavolen-owner-member-id',
].join(', ');

const allowOrigin = (request: IncomingMessage, response: ServerResponse): void => {
  response.setHeader('access-control-allow-origin', request.headers.origin ?? '*');
  response.setHeader('access-control-allow-credentials', 'true');
  response.setHeader('access-control-allow-methods', 'GET, POST, PUT, DELETE, HEAD, OPTIONS');
  response.setHeader('access-control-allow-headers', ALLOWED_HEADERS);
  response.setHeader('access-control-max-age', '600');
  response.setHeader('vary', 'origin');
};

const sendJson = (response: ServerResponse, status: number, text: string): void => {
  response.writeHead(status, { 'content-type': 'application/json; charset=utf-8' }).end(text);
};

const sendMedia = (path: string, response: ServerResponse): void => {
  const drawing = getDrawing(path);
  if (!drawing) response.writeHead(404).end();
  else
    response
      .writeHead(200, { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=86400' })
      .end(drawing);
};

const getOrganisation = (request: IncomingMessage, person: Person | undefined) => {
  const wanted = String(request.headers['x-tavolen-owner-member-id'] ?? '');
  const memberId = person?.organisations.includes(wanted) ? wanted : person?.organisations[0];
  return organisations.find(({ _memberId }) => _memberId === memberId) ?? organisations[0];
};

export interface ServiceSettings {
  /** 0 takes any free port. */
  readonly port?: number;
  /** Without a file nothing outlives the service. */
  readonly dataFile?: string;
  readonly fresh?: boolean;
}

export interface Service {
  readonly url: string;
  readonly close: () => Promise<void>;
}

/** Starts the stand-in for the REST service and the event server. */
export const startService = async ({
  port = 0,
  dataFile,
  fresh = false,
}: ServiceSettings = {}): Promise<Service> => {
  const data = new Data(dataFile, fresh, fillHistory);
  const faults = new Faults();
  const server = createServer((request, response) => {
    serve(request, response).catch((error: unknown) => {
      console.error(error);
      if (!response.headersSent) response.writeHead(500);
      response.end();
    });
  });
  const events = new Events(server, data);
  const switches = new Switches(data, events, faults);

  const answerCall = async (
    request: IncomingMessage,
    response: ServerResponse,
    url: URL,
    path: string,
  ): Promise<void> => {
    const method = request.method ?? 'GET';
    const bodyText = (await readBytes(request)).toString('utf8');
    if (switches.delay) await wait(switches.delay);
    if (switches.isOffline) return void request.socket.destroy();

    const prepared = switches.takeAnswer(method, path);
    if (prepared) return sendJson(response, prepared.status, JSON.stringify(prepared.body));
    if (faults.isRefused(bodyText)) return sendJson(response, 400, '{"message":"Refused"}');

    const fault = faults.next();
    if (fault === 'drop') return void request.socket.destroy();
    if (fault === 'error') return sendJson(response, 500, '{}');
    if (fault === 'unavailable') return sendJson(response, 503, '{}');
    if (fault === 'slow') await wait(faults.getDelay());

    const found = findRoute(method, path);
    const token = /^Bearer (.+)$/.exec(request.headers.authorization ?? '')?.[1] ?? '';
    const person = findPerson(data.records.tokens[token] ?? '');
    if (!found) return sendJson(response, 404, '{"message":"No such path"}');
    if (!found.isPublic && !person) return sendJson(response, 401, '{"message":"Sign in first"}');

    const language = request.headers['accept-language'] ?? 'en';
    const origin = `http://${request.headers.host}`;
    const call: Call = {
      data,
      events,
      origin,
      language,
      token,
      params: found.params,
      query: Object.fromEntries(url.searchParams),
      body: parseBody(bodyText, request.headers['content-type']),
      // Public calls look at neither.
      person: person ?? (people[0] as Person),
      personId: data.records.tokens[token] ?? '',
      organisation: getOrganisation(request, person) as Call['organisation'],
    };
    const run = (): { readonly status: number; readonly text: string } => {
      try {
        const answer = JSON.stringify(localise(found.handle(call), language));
        return { status: 200, text: answer.replaceAll(MEDIA, `${origin}/media/`) };
      } catch (error) {
        if (error instanceof Refusal) return { status: error.status, text: JSON.stringify(error.body) };
        throw error;
      }
    };
    if (fault === 'twice') run();
    const { status, text } = run();
    if (fault === 'drop-answer') return void request.socket.destroy();
    sendJson(response, status, text);
  };

  const serve = async (request: IncomingMessage, response: ServerResponse): Promise<void> => {
    const url = new URL(request.url ?? '/', 'http://localhost');
    allowOrigin(request, response);
    if (request.method === 'OPTIONS') return void response.writeHead(204).end();

    const [, area, rest = ''] = /^\/(media|__demo|api\/v\d+)\/?(.*?)\/?$/.exec(url.pathname) ?? [];
    if (area === 'media') return sendMedia(rest, response);
    if (area === '__demo') {
      const answer = switches.run(rest, parseBody((await readBytes(request)).toString('utf8')));
      return sendJson(response, answer ? 200 : 404, JSON.stringify(answer ?? {}));
    }
    if (area) return answerCall(request, response, url, rest);
    response.writeHead(404).end();
  };

  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, resolve);
  });
  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    close: async () => {
      data.save();
      events.close();
      server.closeAllConnections();
      await new Promise<void>((resolve) => {
        server.close(() => resolve());
      });
    },
  };
};
