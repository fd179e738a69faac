import { Observable, type Subscription } from 'rxjs';

/** More at once would only share the same line, and keep what the user just did waiting behind them. */
const MOST_AT_ONCE = 16;

interface Waiting {
  readonly isUrgent: boolean;
  readonly start: () => void;
}

let underWay = 0;
let waiting: readonly Waiting[] = [];

const startNext = (): void => {
  if (underWay >= MOST_AT_ONCE) return;
  const next = waiting.find(({ isUrgent }) => isUrgent) ?? waiting[0];
  if (!next) return;
  waiting = waiting.filter((entry) => entry !== next);
  next.start();
};

/** Lets `request` begin as soon as fewer than the most are under way. What the user did goes before what is fetched. */
export const inTurn = <Answer>(request: Observable<Answer>, isUrgent: boolean): Observable<Answer> =>
  new Observable((subscriber) => {
    let work: Subscription | undefined;
    const entry: Waiting = {
      isUrgent,
      start: () => {
        underWay += 1;
        work = request.subscribe(subscriber);
        work.add(() => {
          underWay -= 1;
          // A session that ends gives up its requests one by one: those that wait must be gone before a place is taken.
          queueMicrotask(startNext);
        });
      },
    };
    waiting = [...waiting, entry];
    startNext();
    return () => {
      waiting = waiting.filter((other) => other !== entry);
      work?.unsubscribe();
    };
  });
