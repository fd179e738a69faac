import { fromJS, hash, is } from 'immutable';
import {
  EMPTY,
  finalize,
  type MonoTypeOperatorFunction,
  type Observable,
  of,
  ReplaySubject,
  share,
  tap,
} from 'rxjs';
import { sessionChanges } from '@/core/session/session';
import { countWork, type Work } from '@/core/store/lists/signals';
import type { Thunk } from '@/core/store/types';
import { mergeDeep } from '@/helpers/mergeDeep';

// Screens ask for fresh data far more often than it changes. These throttles answer for the service meanwhile.

const isCovered = (previous: unknown, next: unknown): boolean =>
  is(fromJS(mergeDeep(previous, next)), fromJS(previous));

/**
 * Skips a call whose arguments say nothing new, for twice the given number of seconds. A call without arguments has
 * nothing to compare with and always runs.
 */
export const MaxRefresh = (seconds: number) => {
  let previousArguments: unknown;
  let previousTime = 0;
  // What the last session asked for says nothing of this one.
  sessionChanges.subscribe(() => {
    previousArguments = undefined;
  });
  return <Answer>(call: () => Observable<Answer>, callArguments?: unknown): Observable<Answer> => {
    const isCovering = previousArguments !== undefined && isRecent(previousTime, seconds * 2 * 1000);
    if (callArguments !== undefined && isCovering) {
      if (isCovered(previousArguments, callArguments)) return EMPTY;
    }
    previousArguments = callArguments;
    previousTime = Date.now();
    // What failed or was given up brought nothing: the next call asks again.
    const forget = (): void => {
      if (previousArguments === callArguments) previousArguments = undefined;
    };
    return call().pipe(tap({ error: forget, unsubscribe: forget }));
  };
};

interface CacheEntry {
  succeededAt?: number;
  /** How much work the service had confirmed when it was asked. */
  askedAfter?: number;
  answer?: unknown;
  inFlight?: Observable<unknown>;
}

const caches: Map<string | number, CacheEntry>[] = [];

const createCache = (): Map<string | number, CacheEntry> => {
  const cache = new Map<string | number, CacheEntry>();
  caches.push(cache);
  return cache;
};

const entryOf = (cache: Map<string | number, CacheEntry>, key: string | number): CacheEntry => {
  const entry = cache.get(key) ?? {};
  cache.set(key, entry);
  return entry;
};

const keyOf = (cacheKey: unknown): string | number => {
  if (!cacheKey) return '#none';
  return typeof cacheKey === 'object' ? hash(fromJS(cacheKey)) : (cacheKey as string | number);
};

/** Forgets what was fetched, so that the next refresh asks the service. Requests under way stay shared. */
export const resetRefreshCacheKeys = (): void => {
  for (const cache of caches) {
    for (const entry of cache.values()) {
      entry.succeededAt = undefined;
      entry.answer = undefined;
    }
  }
};

// Another session shares nothing, least of all a request that will never be answered.
sessionChanges.subscribe(() => {
  for (const cache of caches) cache.clear();
});

/** A clock that was set back must not make an answer of the future last. */
const isRecent = (time: number, limit: number): boolean => {
  const age = Date.now() - time;
  return age >= 0 && age < limit;
};

const isFresh = ({ succeededAt, askedAfter }: CacheEntry, seconds: number, after?: Work): boolean =>
  succeededAt !== undefined && isRecent(succeededAt, seconds * 1000) && askedAfter === countWork(after);

const noteAnswers = (
  entry: CacheEntry,
  needData: boolean,
  after?: Work,
): MonoTypeOperatorFunction<unknown> => {
  const askedAfter = countWork(after);
  return tap({
    next: (answer) => {
      if (needData) entry.answer = answer;
      entry.succeededAt = Date.now();
      entry.askedAfter = askedAfter;
    },
    error: () => {
      entry.answer = undefined;
      entry.succeededAt = undefined;
    },
  });
};

interface Window {
  readonly timeInSeconds: number;
}

interface RefreshOptions {
  readonly func: () => Observable<unknown>;
  readonly cacheKey?: unknown;
  /** The caller reads the answer, so it is kept. */
  readonly needData?: boolean;
  /** The own work that an answer from before it knows nothing of. */
  readonly after?: Work;
}

/** Keeps the answer of a stream for a time. */
export const RefreshCreator = ({ timeInSeconds }: Window) => {
  const cache = createCache();
  return ({ func, cacheKey, needData = false, after }: RefreshOptions): Observable<unknown> => {
    const entry = entryOf(cache, keyOf(cacheKey));
    if (isFresh(entry, timeInSeconds, after) && (!needData || entry.answer !== undefined)) {
      return of(needData ? entry.answer : undefined);
    }
    return func().pipe(noteAnswers(entry, needData, after));
  };
};

interface FSARefreshOptions extends RefreshOptions {
  readonly actionType?: string;
}

/** The same for requests: callers share one under way. Its answer is in the store, with what came later laid over it. */
export const FSARefreshCreator = ({ timeInSeconds }: Window) => {
  const cache = createCache();
  return ({
    func,
    cacheKey,
    actionType,
    needData = false,
    after,
  }: FSARefreshOptions): Thunk<Observable<unknown>> =>
    () => {
      const entry = entryOf(cache, `${keyOf(cacheKey)}-${actionType}`);
      if (isFresh(entry, timeInSeconds, after)) return of(needData ? entry.answer : undefined);
      if (!entry.inFlight) {
        // Whoever asked may have left by the time of the answer: it counts all the same.
        entry.inFlight = func().pipe(
          noteAnswers(entry, needData, after),
          finalize(() => {
            entry.inFlight = undefined;
          }),
          share({ connector: () => new ReplaySubject(1), resetOnRefCountZero: false }),
        );
        entry.inFlight.subscribe({ error: () => undefined });
      }
      return entry.inFlight ?? of(needData ? entry.answer : undefined);
    };
};
