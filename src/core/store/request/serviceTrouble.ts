import { defer, finalize, type Observable, of, Subject, take } from 'rxjs';
import type { Ms } from '@/core/model/records/common';
import { isRefusal } from './errorHandlers';

// A service that can't get up must not be held down by all who wait for it. What the app asks by itself, and what waits to be
// sent, rests while this says so; one question now and then finds out whether the service is back. What somebody asks for
// is sent all the same.

/** One or two lost answers are an accident, or belong to one request alone. */
const MANY = 3;
const FIRST_PAUSE = 5000;
const LONGEST_PAUSE = 5 * 60_000;
/** Somebody looks at a page that can't go on, or has made what isn't sent yet. */
export const LONGEST_WAIT = 90_000;

/** Since the last answer that made sense. */
let brokenAnswers = 0;
let answeredAt: Ms = 0;
let askedAt: Ms = 0;
let pause = FIRST_PAUSE;
/** Everybody waits a little longer or shorter than the others, so that not all come at once. */
let share = 1;

const rest = (length: Ms): void => {
  askedAt = Date.now();
  pause = length;
  share = 0.75 + Math.random() / 2;
};

const returns = new Subject<void>();
let waiting = 0;

/** The moments at which a service in trouble has answered again. */
export const serviceReturns = returns.asObservable();

export const isServiceInTrouble = (): boolean => brokenAnswers >= MANY;

/** There was a line, whatever the service has said on it. */
export const hasServiceAnsweredSince = (moment: Ms): boolean => answeredAt > moment;

/** For whoever can't go on without it. Emits once: at once, or when a service in trouble has answered again. */
export const whenServiceAnswers = (): Observable<unknown> =>
  defer(() => {
    if (!isServiceInTrouble()) return of(undefined);
    waiting += 1;
    return returns.pipe(
      take(1),
      finalize(() => {
        waiting -= 1;
      }),
    );
  });

/** Hears how each request ends. One without a status met a cut line: that costs the service nothing, and says nothing of it. */
export const noteOutcome = ({ status }: { readonly status?: number }): void => {
  if (status === undefined) {
    pause = FIRST_PAUSE;
    return;
  }
  answeredAt = Date.now();
  if (status >= 400 && !isRefusal(status)) {
    brokenAnswers += 1;
    // A few calls may be broken alone: that shows at once, and holds up nobody.
    if (brokenAnswers === MANY) rest(0);
    return;
  }
  const wasInTrouble = isServiceInTrouble();
  brokenAnswers = 0;
  if (wasInTrouble) returns.next();
};

/** Somebody has come back to the app, and looks at it. */
export const askServiceSoon = (): void => {
  pause = 0;
};

/**
 * May one question go to the service in trouble now? Each yes makes the next pause longer, up to what those who wait can
 * bear. A clock that was put back keeps nobody waiting.
 */
export const takeQuestion = (longestWait: Ms = waiting ? LONGEST_WAIT : LONGEST_PAUSE): boolean => {
  const age = Date.now() - askedAt;
  if (age >= 0 && age < Math.min(pause, longestWait) * share) return false;
  rest(Math.min(LONGEST_PAUSE, Math.max(FIRST_PAUSE, pause * 2)));
  return true;
};
