import type { Observable, Subscription } from 'rxjs';
import type { Ms } from '@/core/model/records/common';
import { isLost } from '@/core/store/request/retryLost';
import type { RequestFailure } from '@/platform/network/types';
import { getList, type ListName } from './lists';
import { countLineReturns, countWork } from './signals';

const RETRY_PAUSE = 30_000;
/** Work is often confirmed in several steps. */
const WORK_PAUSE = 5000;

interface Watched {
  readonly list: ListName;
  /** Sends its requests, and fails if one of them does. */
  readonly ask: () => Observable<unknown>;
  readonly isLookedAt: () => boolean;
  readonly onEnd?: (failure?: RequestFailure) => void;
  /** Somebody else has just asked for it. */
  readonly isFresh?: boolean;
}

interface Watch {
  /** Asks again if it is old, or was lost. */
  readonly check: () => void;
  readonly stop: () => void;
}

const watches = new Set<Watch>();

/** A time in the future is one of a clock that has been put right: it counts as long ago. */
export const isOlderThan = (time: Ms, limit: Ms): boolean => {
  const age = Date.now() - time;
  return age < 0 || age >= limit;
};

/**
 * Gives what tells whether something that was lost just now may come by now: after a pause, or once the line is back. What the
 * service itself fails to give again and again has nothing to do with the line.
 */
export const noteLoss = ({ status }: RequestFailure, isLostAgain: boolean): (() => boolean) => {
  const isOfLine = !isLostAgain || status === undefined;
  const lostAt = Date.now();
  const returns = countLineReturns();
  return () => (isOfLine && countLineReturns() > returns) || isOlderThan(lostAt, RETRY_PAUSE);
};

/** Asks for a list, and again whenever it is older than it may be, as long as somebody looks at it. */
export const watchList = ({ list, ask, isLookedAt, onEnd, isFresh = false }: Watched): Watch => {
  const { fresh, after } = getList(list);
  let askedAt: Ms = Date.now();
  let isAsking = false;
  let askedAfter = countWork(after);
  /** Of the last try, if it was lost. */
  let mayCome: (() => boolean) | undefined;
  let request: Subscription | undefined;

  const send = (): void => {
    askedAt = Date.now();
    askedAfter = countWork(after);
    isAsking = true;
    const end = (failure?: RequestFailure): void => {
      isAsking = false;
      mayCome = failure && isLost(failure) ? noteLoss(failure, Boolean(mayCome)) : undefined;
      onEnd?.(failure);
    };
    request = ask().subscribe({ error: end, complete: end });
  };
  const isOld = (): boolean => {
    if (mayCome) return mayCome();
    return isOlderThan(askedAt, fresh) || (countWork(after) > askedAfter && isOlderThan(askedAt, WORK_PAUSE));
  };
  const watch: Watch = {
    check: () => {
      if (!isAsking && isLookedAt() && isOld()) send();
    },
    stop: () => {
      watches.delete(watch);
      request?.unsubscribe();
    },
  };
  watches.add(watch);
  if (!isFresh) send();
  return watch;
};

/** Looks through all that is watched. */
export const checkLists = (): void => {
  for (const { check } of [...watches]) check();
};
