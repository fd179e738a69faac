import { Observable, type Subscription } from 'rxjs';
import type { Ms } from '@/core/model/records/common';
import { afterInteractions } from '@/platform/scheduler/scheduler';
import type { Turn } from './types';

/** More at once would only share the same line, and keep what the user just did waiting behind them. */
const MOST_AT_ONCE = 16;
/** On a bad line the lessons may take minutes, and somebody may look at another page by then. */
const LONGEST_HOLD: Ms = 20_000;

interface Waiting {
  readonly turn: Turn;
  readonly since: Ms;
  readonly start: () => void;
}

let underWay = 0;
let firstUnderWay = 0;
let waiting: readonly Waiting[] = [];

const mayStart = ({ turn, since }: Waiting): boolean =>
  turn !== 'last' ||
  performance.now() - since >= LONGEST_HOLD ||
  !(firstUnderWay || waiting.some((entry) => entry.turn === 'first'));

const startNext = (): void => {
  if (underWay >= MOST_AT_ONCE) return;
  const next =
    waiting.find(({ turn }) => turn === 'now') ??
    waiting.find(({ turn }) => turn !== 'last') ??
    waiting.find(mayStart);
  if (!next) return;
  waiting = waiting.filter((entry) => entry !== next);
  next.start();
};

/** What has just come is drawn before more is asked for. */
const startLast = (): void => {
  const count = waiting.filter(({ turn }) => turn === 'last').length;
  if (count) afterInteractions(() => Array.from({ length: count }, startNext));
};

/** Lets `request` begin as soon as fewer than the most are under way, and its turn has come. */
export const inTurn = <Answer>(request: Observable<Answer>, turn: Turn = 'usual'): Observable<Answer> =>
  new Observable((subscriber) => {
    let work: Subscription | undefined;
    const isFirst = turn === 'first';
    const entry: Waiting = {
      turn,
      since: performance.now(),
      start: () => {
        underWay += 1;
        if (isFirst) firstUnderWay += 1;
        work = request.subscribe(subscriber);
        work.add(() => {
          underWay -= 1;
          if (isFirst) firstUnderWay -= 1;
          // A session that ends gives up its requests one by one: those that wait must be gone before a place is taken.
          queueMicrotask(startNext);
          if (isFirst) startLast();
        });
      },
    };
    waiting = [...waiting, entry];
    const timer = turn === 'last' ? setTimeout(startNext, LONGEST_HOLD) : undefined;
    if (turn === 'last') startLast();
    else startNext();
    return () => {
      clearTimeout(timer);
      waiting = waiting.filter((other) => other !== entry);
      work?.unsubscribe();
    };
  });
