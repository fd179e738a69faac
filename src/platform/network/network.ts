import { Observable } from 'rxjs';
import { createPatience } from './patience';
import { hasPieces, readText } from './readText';
import type { HttpRequest, HttpResponse, RequestFailure } from './types';

const parseText = (text: string): unknown => {
  if (!text) return {};
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
};

/**
 * Hotels, proxies and services under repair answer everything with a page, and call that a success. Whoever waits must
 * not take it for the answer: nothing arrived.
 */
const readAnswer = (text: string, isText = false): unknown => {
  const body = parseText(text);
  if (body === text && !isText) throw new Error('Not an answer of the service');
  return body;
};

const LONGEST_LOAD = 3000;

/**
 * What parses an answer while it comes: nobody needs it before they have signed in. Where it can't be had, the answer is read as
 * any other. Phones have no such turns, and their engine parses megabytes at once far sooner than it looks through them.
 */
const loadLongReader = async () => {
  if (typeof MessageChannel === 'undefined') return undefined;
  const giveUp = new Promise<undefined>((done) => setTimeout(done, LONGEST_LOAD));
  return Promise.race([import('./longAnswer').catch(() => undefined), giveUp]);
};

const failureOf = (error: unknown): RequestFailure => ({
  isNetworkError: true,
  message: error instanceof Error ? error.message : String(error),
});

/** Sends at each subscription and gives one response, or fails with a `RequestFailure`. Unsubscribing gives it up. */
export const sendHttpRequest = ({
  url,
  timeout,
  isText,
  isLong = false,
  ...options
}: HttpRequest): Observable<HttpResponse> =>
  new Observable((subscriber) => {
    const patience = createPatience(timeout);
    let hasArrived = false;

    const run = async (): Promise<void> => {
      const loading = isLong ? loadLongReader() : undefined;
      const answer = await fetch(url, { ...options, signal: patience.signal });
      patience.renew();
      if (answer.ok) {
        const longReader = await loading;
        const body =
          longReader && hasPieces(answer)
            ? await longReader.readLongAnswer(answer.body, patience.renew)
            : readAnswer(await readText(answer, patience.renew), isText);
        hasArrived = true;
        subscriber.next({ status: answer.status, body });
        subscriber.complete();
        return;
      }
      const text = await readText(answer, patience.renew);
      hasArrived = true;
      const failure: RequestFailure = {
        status: answer.status,
        response: { body: parseText(text) },
        isNetworkError: false,
        message: `The service answered ${answer.status}`,
      };
      subscriber.error(failure);
    };

    run()
      .catch((error: unknown) => subscriber.error(failureOf(error)))
      .finally(patience.end);

    return () => {
      patience.end();
      // A browser would take an answer for a broken one that is given up while it tidies up behind it.
      if (!hasArrived) patience.stop();
    };
  });
