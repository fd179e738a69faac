/*
 * Answers requests inside the test process: each call turns its request into a readable Node
 * stream, hands it to the demo's call answerer with a small response object, and settles a promise
 * with what is written there. Every start builds its own data, switches and faults, which all
 * calls of that service then share. A hook can change that data just before a write is answered.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { Readable } from 'node:stream';
import type { HttpRequest, HttpResponse, RequestFailure } from '@/platform/network/types';
import { createToken, findByLogin } from '../../../../demo-service/accounts';
import { createCallAnswerer } from '../../../../demo-service/answerCalls';
import type { Person } from '../../../../demo-service/content/people';
import { Data } from '../../../../demo-service/data';
import type { Events } from '../../../../demo-service/events';
import { Faults } from '../../../../demo-service/faults';
import { Media } from '../../../../demo-service/http/media';
import { Switches } from '../../../../demo-service/switches';

// The demo service without a network between: thousands of orders are tried in the time of a few.

export interface MemoryService {
  readonly data: Data;
  readonly person: Person;
  readonly token: string;
  readonly call: (request: HttpRequest) => Promise<HttpResponse>;
}

/**
 * Runs synchronously before a request other than GET is answered. If it throws, the call is
 * rejected and the answerer never gets the request.
 */
export type BeforeWrite = (service: MemoryService, sent: Readonly<Record<string, unknown>>) => void;

/** Nobody listens to events here. */
const silence = new Proxy({}, { get: () => () => undefined }) as Events;

const readText = (request: HttpRequest): string => (typeof request.body === 'string' ? request.body : '');

export const startMemoryService = (beforeWrite: BeforeWrite = () => {}) => {
  const data = new Data(undefined, true, () => {}, 'practice-123');
  const faults = new Faults();
  const switches = new Switches(data, silence, faults);
  const answerCall = createCallAnswerer({
    data,
    events: silence,
    media: new Media(undefined),
    switches,
    faults,
  });
  const person = findByLogin(data, 'alex@example.org');
  if (!person) throw new Error('The demo has no such person.');

  const call: MemoryService['call'] = (request) =>
    new Promise((resolve, reject) => {
      // An empty body is parsed as {}, since JSON.parse fails on empty text. The service constant
      // is declared further down, which works because calls come only after the start has
      // returned.
      if (request.method !== 'GET') beforeWrite(service, JSON.parse(readText(request) || '{}'));
      const url = new URL(request.url);
      // Lower case, as Node gives them: a Content-Type from the caller then replaces the default
      // below instead of standing beside it.
      const headers = Object.entries(request.headers).map(([name, value]) => [name.toLowerCase(), value]);
      const incoming = Object.assign(Readable.from([Buffer.from(readText(request))]), {
        method: request.method,
        headers: { host: url.host, 'content-type': 'application/json', ...Object.fromEntries(headers) },
      });
      let status = 0;
      const response = {
        writeHead: (code: number) => {
          status = code;
          return response;
        },
        // Settles the call, so writeHead has to come first: 200 resolves, while 404 rejects with a
        // failure that isn't marked as a network error.
        end: (text: string) => {
          const body = JSON.parse(text);
          const message = `The service answered ${status}`;
          const failure: RequestFailure = { status, response: { body }, isNetworkError: false, message };
          if (status < 400) resolve({ status, body });
          else reject(failure);
        },
      };
      // Drops the version prefix and one closing slash: /api/v2/tips/ becomes tips.
      const path = url.pathname.replace(/^\/api\/v\d+\//, '').replace(/\/$/, '');
      answerCall(
        incoming as unknown as IncomingMessage,
        response as unknown as ServerResponse,
        url,
        path,
      ).catch(reject);
    });

  const service: MemoryService = { data, person, token: createToken(data, person), call };
  return service;
};
