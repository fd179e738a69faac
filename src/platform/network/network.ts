import { Observable } from 'rxjs';
import type { HttpRequest, HttpResponse, RequestFailure } from './types';

const parseBody = (text: string): unknown => {
  if (!text) return {};
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
};

const failureOf = (error: unknown): RequestFailure => ({
  isNetworkError: true,
  message: error instanceof Error ? error.message : String(error),
});

/** Sends at each subscription and gives one response, or fails with a `RequestFailure`. Unsubscribing gives it up. */
export const sendHttpRequest = ({ url, timeout, ...options }: HttpRequest): Observable<HttpResponse> =>
  new Observable((subscriber) => {
    const controller = new AbortController();
    const timer = timeout
      ? setTimeout(() => controller.abort(new Error(`No answer within ${timeout} ms`)), timeout)
      : undefined;

    const run = async (): Promise<void> => {
      const answer = await fetch(url, { ...options, signal: controller.signal });
      const body = parseBody(await answer.text());
      if (answer.ok) {
        subscriber.next({ status: answer.status, body });
        subscriber.complete();
        return;
      }
      const failure: RequestFailure = {
        status: answer.status,
        response: { body },
        isNetworkError: false,
        message: `The service answered ${answer.status}`,
      };
      subscriber.error(failure);
    };

    run()
      .catch((error: unknown) => subscriber.error(failureOf(error)))
      .finally(() => clearTimeout(timer));

    return () => {
      clearTimeout(timer);
      controller.abort();
    };
  });
