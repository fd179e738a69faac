/*
 * Drives watchOrders with a hand-made player and fake timers. `turn` changes the player and passes
 * it on as its word, and the watch reads the same object again when its timer fires.
 */
import { watchOrders } from './orderWatch.native';

const openPlayer = () => {
  const player = { isPlaying: false, isWaiting: false, currentTime: 0, duration: 20 };
  const told: string[] = [];
  const orders = watchOrders(
    () => player,
    ({ kind }) => told.push(kind),
  );
  const turn = (isPlaying: boolean): void => {
    player.isPlaying = isPlaying;
    orders.noteWord(player);
  };
  // Emptied at each call, so a check sees only what is new. Doubles go because 'waiting' is told
  // at each look, 12 times in 3000 ms.
  const takeTold = (): readonly string[] => [...new Set(told.splice(0))];
  return { player, orders, turn, takeTold };
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('takes a player that begins or stops late for a slow one, and what changes afterwards for a stop or start', () => {
  const { orders, turn, takeTold } = openPlayer();
  orders.notePlay();
  jest.advanceTimersByTime(3000);
  expect(takeTold()).toEqual(['waiting']);
  turn(true);
  jest.advanceTimersByTime(3000);
  expect(takeTold()).toEqual([]);
  // Sent elsewhere, it may have to wait again.
  orders.noteWind();
  turn(false);
  jest.advanceTimersByTime(3000);
  expect(takeTold()).toEqual(['waiting']);
  // Playing once fulfils the order, so the stop right after it counts as somebody else's.
  turn(true);
  turn(false);
  jest.advanceTimersByTime(300);
  expect(takeTold()).toEqual(['stopped']);

  turn(true);
  jest.advanceTimersByTime(300);
  expect(takeTold()).toEqual(['started']);
  orders.notePause();
  jest.advanceTimersByTime(3000);
  turn(false);
  jest.advanceTimersByTime(300);
  expect(takeTold()).toEqual([]);
});

it('gives up a player that may not play, and knows an end that nobody told', () => {
  const { player, orders, turn, takeTold } = openPlayer();
  orders.notePlay();
  // The look at 10,000 ms is no longer within the patience: the wait becomes a stop.
  jest.advanceTimersByTime(11_000);
  expect(takeTold()).toEqual(['waiting', 'stopped']);
  orders.notePlay();
  turn(true);
  // Past 20 - 0.25 = 19.75, so the stop counts as the end.
  player.currentTime = 19.9;
  turn(false);
  jest.advanceTimersByTime(300);
  expect(takeTold()).toEqual(['ended']);
});
