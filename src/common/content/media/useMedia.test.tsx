/*
 * Drives `useMedia` with a pretended player. What the hook tells the player lands in `orders`, and
 * the tests answer as the player through `say`, `load` and `playTo`. The player's side counts in
 * seconds, the hook in milliseconds, so most numbers here are a place in a file set against a
 * place in the whole.
 */
import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { applyMiddleware, legacy_createStore } from 'redux';
import { thunk } from 'redux-thunk';
import { makeState } from '@/core/model/testing/makers';
import type { Player, PlayerFact } from '@/platform/video/types';
import { getWholeFile, type MediaPart } from './mediaParts';
import { TICK, useMedia } from './useMedia';

/**
 * Read at each call, so a test can cut the line halfway. Jest lets a mock factory use outer
 * variables whose names begin with `mock`.
 */
let mockHasLine = true;
jest.mock('@/core/store/request/line', () => ({ hasLine: async () => mockHasLine }));

const part = (url: string, start: number, end: number, from: number, to: number): MediaPart => ({
  url,
  start,
  end,
  from,
  to,
});

/** Two seconds of a file, a still picture of it, its end, and a second file. */
const PARTS = [
  part('a.mp4', 0, 2000, 1000, 3000),
  part('a.mp4', 2000, 2500, 3000, 3000),
  part('a.mp4', 2500, 3500, 3000, 4000),
  part('b.mp4', 3500, 4500, 0, 1000),
];
/**
 * One part as long as the file, so the length is unknown until `load`.
 */
const getFile = (duration: number) => getWholeFile('whole.mp4', duration);

/**
 * The reducer makes its state anew whatever is dispatched, so no action leaves a trace in it.
 */
const store = legacy_createStore(() => makeState(), undefined, applyMiddleware(thunk) as never);
const Wrapper = ({ children }: PropsWithChildren) => <Provider store={store as never}>{children}</Provider>;

type Options = Partial<Parameters<typeof useMedia>[0]>;

const openMedia = (options: Options = {}) => {
  /** What the player was told, the latest last. */
  const orders: string[] = [];
  // Does nothing until the hook has made its player and handed over its listener.
  let tell: (fact: PlayerFact) => void = () => {};
  const order =
    (name: string) =>
    (value?: unknown): void =>
      void orders.push(value === undefined ? name : `${name} ${value}`);
  const player: Player = {
    open: order('open'),
    play: order('play'),
    pause: order('pause'),
    wind: order('wind'),
    // Neither this nor the speed is recorded, so they don't come between the orders that the tests
    // read.
    setMuted: () => {},
    setSpeed: () => {},
    close: order('close'),
  };
  const onEnd = jest.fn();
  const onLost = jest.fn();
  // `changes` win over `options`. Each `change` replaces the one before it as a whole: what isn't
  // given again falls back to `options`.
  const hook = renderHook(
    (changes: Options) =>
      useMedia({
        createPlayer: (listener) => {
          tell = listener;
          return player;
        },
        getParts: () => PARTS,
        autoplay: true,
        isInFront: true,
        onEnd,
        onLost,
        ...options,
        ...changes,
      }),
    { wrapper: Wrapper, initialProps: {} },
  );
  // The awaited `act` lets promises settle, such as the question whether there is a line, before a
  // test looks.
  const say = (fact: PlayerFact) => act(async () => tell(fact));
  return {
    media: () => hook.result.current,
    orders,
    onEnd,
    onLost,
    say,
    load: (duration: number) => say({ kind: 'loaded', duration }),
    playTo: (time: number) => say({ kind: 'time', time }),
    change: hook.rerender,
    close: hook.unmount,
  };
};

const getLast = (orders: readonly string[], name: string) =>
  orders.findLast((order) => order.startsWith(name));
/**
 * The later of the two orders decides; false when neither was given.
 */
const isToPlay = (orders: readonly string[]) =>
  orders.findLast((order) => order === 'play' || order === 'pause') === 'play';

beforeEach(() => {
  mockHasLine = true;
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

it('plays files and still pictures as one', async () => {
  const { media, orders, onEnd, load, playTo, say } = openMedia();
  expect([media().duration, isToPlay(orders)]).toEqual([4500, false]);
  // The first part begins at 1000 ms of its file, hence the wind to 1.
  await load(10);
  expect([getLast(orders, 'wind'), isToPlay(orders)]).toEqual(['wind 1', true]);

  await playTo(1.2);
  await playTo(2);
  expect(media().time).toBe(1000);
  // A report comes late: it has gone a little too far.
  await playTo(3.15);
  // 3.15 lies past the part's end at 3, so the time is held at 2000, where the still picture
  // begins. The player is wound to 3 and paused there.
  expect([media().time, getLast(orders, 'wind'), isToPlay(orders)]).toEqual([2000, 'wind 3', false]);
  // The player stands, so the timer alone carries the time over the 500 ms of the still picture.
  for (let ticks = 0; ticks < 3; ticks += 1) act(() => jest.advanceTimersByTime(TICK));
  expect([media().time, isToPlay(orders)]).toEqual([2500, true]);

  await playTo(3.2);
  // Past 4, where the third part ends. The last part lies in another file, which has to load
  // before it can play.
  await playTo(4.1);
  expect([getLast(orders, 'open'), isToPlay(orders)]).toEqual(['open b.mp4', false]);
  // Texts and controls stay at a cut; only a slow line is worth a sign.
  expect([media().hasOpened, media().isBuffering]).toEqual([true, false]);
  act(() => jest.advanceTimersByTime(1500));
  expect(media().isBuffering).toBe(true);
  await load(1);
  expect(media().isBuffering).toBe(false);
  // Half a second into the second file, whose part starts at 3500: 4000 in the whole.
  await playTo(0.5);
  expect(media().time).toBe(4000);
  await say({ kind: 'ended' });
  expect([media().isEnded, media().isPlaying, onEnd.mock.calls.length]).toEqual([true, false, 1]);

  act(() => media().replay());
  expect([media().time, getLast(orders, 'open'), media().isPlaying]).toEqual([0, 'open a.mp4', true]);
});

it('goes on in a file that was played to its end, and holds nobody back where there is nothing to play', async () => {
  // The file's last second comes first and its beginning after that, so the file ends in the
  // middle of the whole.
  const swapped = [part('a.mp4', 0, 1000, 3000, 4000), part('a.mp4', 1000, 4000, 0, 3000)];
  const { media, orders, load, playTo, say } = openMedia({ getParts: () => swapped });
  await load(4);
  await playTo(3.2);
  await say({ kind: 'ended' });
  expect([media().time, ...orders.slice(-2)]).toEqual([1000, 'wind 0', 'play']);
  // Some phones tell the time of the end first: the next part has begun by then.
  await say({ kind: 'ended' });
  expect(media().time).toBe(1000);
  // Without parts the loss is told at once, with no word from the player.
  expect(openMedia({ getParts: () => [] }).onLost).toHaveBeenCalledTimes(1);
});

it('goes to a moment, and pays no attention to what was reported before it got there', async () => {
  const { media, orders, load, playTo } = openMedia();
  await load(10);
  // 2700 is 200 ms into the third part, which begins at 3000 in its file: 3200 ms, or 3.2 seconds.
  act(() => media().goTo(2700));
  expect([media().time, getLast(orders, 'wind')]).toEqual([2700, 'wind 3.2']);
  // Still a place from before the jump. 3.4 is the first report from beyond the target, and gives
  // 2500 + 400.
  await playTo(1.2);
  expect(media().time).toBe(2700);
  await playTo(3.4);
  expect(media().time).toBe(2900);
  act(() => media().stop());
  expect([media().time, getLast(orders, 'wind'), media().isPlaying]).toEqual([0, 'wind 1', false]);
});

it('knows its length when it is loaded, waits while nobody looks, and goes on unless it was to wait', async () => {
  const { media, orders, onEnd, load, change } = openMedia({ getParts: getFile, isInFront: false });
  await load(8);
  // `isPlaying` is the wish to play; the player itself gets no order to play while nobody looks.
  expect([media().duration, isToPlay(orders), media().isPlaying]).toEqual([8000, false, true]);
  change({ isInFront: true });
  expect(isToPlay(orders)).toBe(true);
  change({ isInFront: false });
  change({ isInFront: true });
  expect(isToPlay(orders)).toBe(true);
  // The next `change` no longer carries `isPausedByLeaving`, so the pause must have been settled
  // on leaving.
  change({ isInFront: false, isPausedByLeaving: true });
  change({ isInFront: true });
  expect([isToPlay(orders), onEnd.mock.calls.length]).toEqual([false, 0]);
});

it('takes a stop from outside for a wish, and a gap for none', async () => {
  const { media, orders, load, playTo, say } = openMedia({ getParts: getFile });
  await load(18);
  await say({ kind: 'waiting' });
  expect([media().isBuffering, isToPlay(orders)]).toEqual([true, true]);
  // Clocks of players go on while nothing comes, there or where somebody winds to.
  for (const place of [2.1, 2.1]) await playTo(place);
  // Ten seconds on from 2.1 is 12.1. The same place told twice is no progress; 12.3 is, and ends
  // the waiting.
  act(() => media().moveForward());
  for (const place of [12.1, 12.1]) await playTo(place);
  expect(media().isBuffering).toBe(true);
  await playTo(12.3);
  expect(media().isBuffering).toBe(false);
  await say({ kind: 'waiting' });
  await say({ kind: 'playing' });
  // No gap was reported before this stop, so it counts as somebody's wish and `isPlaying` turns
  // false.
  await say({ kind: 'stopped' });
  expect([media().isBuffering, media().isPlaying]).toEqual([false, false]);
  await say({ kind: 'started' });
  expect(media().isPlaying).toBe(true);
});

it('waits for a lost line and goes on where it was; with a line, what fails is lost', async () => {
  const { media, orders, onLost, load, playTo, say } = openMedia({ getParts: getFile });
  await load(8);
  await playTo(0.3);
  await playTo(5);
  mockHasLine = false;
  await say({ kind: 'failed' });
  expect([media().isWaitingForLine, onLost.mock.calls.length]).toEqual([true, 0]);
  mockHasLine = true;
  // Long enough for the hook to find the line again and open the file anew; the load that follows
  // winds to 5.
  await act(async () => jest.advanceTimersByTimeAsync(3000));
  await load(8);
  expect([media().time, getLast(orders, 'wind'), isToPlay(orders)]).toEqual([5000, 'wind 5', true]);

  // The same report with a line there means the file itself is lost. `retry` still keeps the
  // place.
  await say({ kind: 'failed' });
  expect([media().isLost, onLost.mock.calls.length]).toEqual([true, 1]);
  act(() => media().retry());
  await load(8);
  expect([media().isLost, media().time]).toEqual([false, 5000]);
});

it('one plays at a time, and whoever comes back finds it as it was', async () => {
  const first = openMedia({ id: 'first', getParts: getFile });
  await first.load(8);
  await first.playTo(0.3);
  await first.playTo(3);
  act(() => first.media().toggleMute());
  const second = openMedia({ getParts: getFile });
  // The second starts by itself and thereby pauses the first, which is then closed at 3000, muted
  // and paused.
  expect([first.media().isPlaying, second.media().isPlaying]).toEqual([false, true]);
  first.close();

  const { media, orders, load } = openMedia({ id: 'first', getParts: getFile });
  // Pressed before anybody knows how long it is.
  act(() => media().moveForward());
  act(() => media().moveBackward());
  await load(20);
  // Paused although `autoplay` is on: the state kept under the id goes before it.
  expect([media().time, media().isMuted, media().isPlaying, getLast(orders, 'wind')]).toEqual([
    3000,
    true,
    false,
    'wind 3',
  ]);
});
