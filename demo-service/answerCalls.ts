/*
 * Turns a request into an answer of the demo service. The function that createCallAnswerer returns
 * reads the body, lets the switches and faults interfere, and then has answer find the route,
 * while run settles who is calling and for which organisation. A plain result is written in the
 * caller's language, may be changed or spoiled, and leaves as JSON; a Reply leaves as it is. A
 * Refusal becomes its own status, and other errors reject the returned promise.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import { findByToken } from './accounts';
import { accountCalls } from './calls/account';
import { adaptiveCalls } from './calls/adaptive';
import { coachingCalls } from './calls/coaching';
import { decisionCalls } from './calls/decisions';
import { discussionCalls } from './calls/discussions';
import { feedCalls } from './calls/feed';
import { lessonCalls } from './calls/lessons';
import { organisationCalls } from './calls/organisation';
import { otherCalls } from './calls/others';
import { practiceCalls } from './calls/practice';
import { profileCalls } from './calls/profile';
import { progressCalls } from './calls/progress';
import { sessionCalls } from './calls/sessions';
import { signInCalls } from './calls/signIn';
import { teamCalls } from './calls/team';
import { tipCalls } from './calls/tips';
import { trackCalls } from './calls/tracks';
import { writeFor } from './content/authored';
import { writeAddresses } from './content/media';
import { organisations } from './content/organisations';
import type { Data } from './data';
import type { Events } from './events';
import type { Faults } from './faults';
import { parseBody, readBytes } from './http/body';
import type { Media } from './http/media';
import { Refusal } from './http/refusal';
import { Reply } from './http/reply';
import { createRouter, type FoundRoute, type PublicCall } from './http/router';
import type { Switches } from './switches';

const findRoute = createRouter([
  ...signInCalls,
  ...accountCalls,
  ...organisationCalls,
  ...profileCalls,
  ...lessonCalls,
  ...progressCalls,
  ...adaptiveCalls,
  ...trackCalls,
  ...sessionCalls,
  ...practiceCalls,
  ...tipCalls,
  ...feedCalls,
  ...discussionCalls,
  ...teamCalls,
  ...decisionCalls,
  ...coachingCalls,
  ...otherCalls,
]);

const JSON_TYPE = 'application/json; charset=utf-8';

interface Answer {
  readonly status: number;
  readonly type: string;
  readonly content: string | Buffer;
}

/**
 * Without a body it still sends "{}", so a client that parses JSON finds some.
 */
const refuse = (status: number, body: object = {}): Answer => ({
  status,
  type: JSON_TYPE,
  content: JSON.stringify(body),
});

/**
 * Reads both ways of writing a list: "tag=a,b&tag[]=c" gives a, b and c. Empty pieces are dropped.
 */
const readList =
  (search: URLSearchParams) =>
  (key: string): readonly string[] =>
    [...search.getAll(key), ...search.getAll(`${key}[]`)]
      .flatMap((value) => value.split(','))
      .filter(Boolean);

const getToken = (request: IncomingMessage, url: URL): string | null =>
  /^Bearer (.+)$/.exec(request.headers.authorization ?? '')?.[1] ??
  // A document opens in a frame, which sends no headers.
  (url.pathname.includes('/docs-reader') ? url.searchParams.get('access_token') : null);

/**
 * Gets the answer after it was written for the language and before a fault can spoil it; what it
 * returns is sent instead.
 */
export type ChangeAnswer = (path: string, written: unknown, query: URLSearchParams) => unknown;

export interface Parts {
  readonly data: Data;
  readonly events: Events;
  readonly media: Media;
  readonly switches: Switches;
  readonly faults: Faults;
  readonly changeAnswer?: ChangeAnswer;
}

/** Answers everything below /api/, over as bad a line as the switches ask for. */
export const createCallAnswerer = ({
  data,
  events,
  media,
  switches,
  faults,
  changeAnswer = (_path, written) => written,
}: Parts) => {
  const run = (found: FoundRoute, call: PublicCall, request: IncomingMessage, url: URL): unknown => {
    // Public calls run before the token is looked at, so an outdated one does not stop a sign-in.
    if (found.isPublic) return found.handle(call);
    const person = findByToken(data, getToken(request, url));
    if (!person) throw new Refusal(401, { message: 'Sign in first' });
    const wanted = String(request.headers['x-tavolen-owner-member-id'] ?? '');
    const isNamed = person.organisations.includes(wanted);
    // The header counts only if it names an organisation of this person; otherwise their first one
    // is taken.
    const memberId = isNamed ? wanted : person.organisations[0];
    const organisation = organisations.find(({ _memberId }) => _memberId === memberId) ?? organisations[0];
    // Someone with two organisations and no header gets the first, marked as not chosen. With a
    // single one there is nothing to choose, so it counts as chosen.
    const isOrganisationChosen = isNamed || person.organisations.length === 1;
    return found.handle({ ...call, person, organisation, isOrganisationChosen });
  };

  const answer = (request: IncomingMessage, url: URL, path: string, bodyText: string): Answer => {
    const search = url.searchParams;
    // The address wins over the header.
    const language = search.get('locale') ?? request.headers['accept-language'] ?? 'en';
    // Media addresses are built on the host that the client itself used, so they lead back by the
    // same way.
    const origin = `http://${request.headers.host}`;
    // Finding the route, reading the body and running the call all lie within the try, so a
    // Refusal thrown in any of them becomes an answer.
    try {
      const found = findRoute(request.method ?? 'GET', path);
      if (!found) return refuse(404, { message: 'No such path' });
      // query keeps only the last value of a repeated key: "a=1&a=2" gives 2. Calls that need them
      // all use getList.
      const call: PublicCall = {
        data,
        events,
        media,
        origin,
        language,
        params: found.params,
        query: Object.fromEntries(search),
        getList: readList(search),
        body: parseBody(bodyText, request.headers['content-type']),
      };
      const result = run(found, call, request, url);
      // Files and the like skip the translation, changeAnswer and the spoiling, which work on
      // plain data.
      if (result instanceof Reply) return { status: 200, type: result.type, content: result.content };
      const written = writeFor({ language, start: data.start }, result);
      const text = JSON.stringify(faults.spoil(changeAnswer(path, written, search)));
      return { status: 200, type: JSON_TYPE, content: writeAddresses(text, origin) };
    } catch (error) {
      if (error instanceof Refusal) return refuse(error.status, error.body);
      throw error;
    }
  };

  return async (
    request: IncomingMessage,
    response: ServerResponse,
    url: URL,
    path: string,
  ): Promise<void> => {
    const send = ({ status, type, content }: Answer): void => {
      response.writeHead(status, { 'content-type': type }).end(content);
    };
    // A request's stream can be read only once, so the text is kept and handed on; the fault
    // "twice" needs it two times.
    const bodyText = (await readBytes(request)).toString('utf8');
    if (switches.delay) await wait(switches.delay);
    // Looked at after the delay, so a line cut meanwhile counts too. Destroying the socket gives
    // the client a network failure instead of a status.
    if (switches.isOffline) return void request.socket.destroy();

    // Prepared answers and refused bodies come before faults.next(), so they use up no fault.
    const prepared = switches.takeAnswer(request.method ?? 'GET', path);
    if (prepared) return send(refuse(prepared.status, prepared.body));
    if (faults.isRefused(bodyText)) return send(refuse(400, { message: 'Refused' }));

    const fault = faults.next();
    // Here the call has not run and nothing has changed. With "drop-answer" below it has run, and
    // only the client does not learn of it.
    if (fault === 'drop') return void request.socket.destroy();
    if (fault === 'error') return send(refuse(500));
    if (fault === 'unavailable') return send(refuse(503));
    if (fault === 'slow') await wait(faults.getDelay());
    // Plays a request that arrives two times: the call runs twice with all its effects, and only
    // the second result is sent.
    if (fault === 'twice') answer(request, url, path, bodyText);
    const result = answer(request, url, path, bodyText);
    if (fault === 'drop-answer') return void request.socket.destroy();
    send(result);
  };
};
