/*
 * Drives the hook without a real player: a fake handle records where the film is sent, and the
 * callbacks in videoProps are called by hand as a player would call them. Film time and part
 * positions are in milliseconds, while seeks, loads and progress reports are in seconds, so many
 * expectations cross between the two. The shared tip lasts 2000 + 500 + 1000 + 1000 = 4500.
 */
import { act, renderHook } from '@testing-library/react';
import type { Tip } from '@/core/model/records/tips';
import { TICK, useFilm } from './useFilm';

/**
 * The length follows from the positions, except for a still picture: it begins and ends at the
 * same place in the file and needs a duration of its own.
 */
const part = (
  cid: string,
  assetId: string,
  startPos: number,
  endPos: number,
  duration = endPos - startPos,
) => ({
  cid,
  assetId,
  startPos,
  endPos,
  duration,
});

/** Two seconds of a file, a still picture of it, its end, and a second file. */
const tip: Tip = {
  cid: 'tip',
  notion: {
    _id: 'page',
    name: 'Film',
    video: [
      {
        videoMetaData: {
          assets: [
            { cid: 'a', url: 'a.mp4' },
            { cid: 'b', url: 'b.mp4' },
          ],
          timeline: [
            part('1', 'a', 1000, 3000),
            part('2', 'a', 3000, 3000, 500),
            part('3', 'a', 3000, 4000),
            part('4', 'b', 0, 1000),
          ],
        },
      },
    ],
  },
};

const openFilm = (shown = tip, options = {}) => {
  const seeks: number[] = [];
  const onEnd = jest.fn();
  // Changes are spread last and win over the options. A rerender replaces the earlier changes
  // instead of adding to them.
  const { result, rerender } = renderHook((changes: object) =>
    useFilm({ tip: shown, autoplay: true, isFocused: true, onEnd, ...options, ...changes }),
  );
  const { ref } = result.current.videoProps;
  // Has to be in place before the first load, because that load already makes the hook seek.
  if (ref && typeof ref === 'object') ref.current = { seek: (time) => seeks.push(time) };
  const load = (duration: number) =>
    act(() => result.current.videoProps.onLoad?.({ duration, naturalSize: { width: 1, height: 1 } }));
  const playTo = (currentTime: number) => act(() => result.current.videoProps.onProgress?.({ currentTime }));
  // The film is a function because each render replaces result.current; a value kept from earlier
  // would be stale.
  return { film: () => result.current, seeks, onEnd, load, playTo, rerender };
};

// Still pictures advance by an interval and the sign for slow loading waits for a timeout, so the
// tests move the clock themselves.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('plays files and still pictures as one film', () => {
  const { film, seeks, onEnd, load, playTo } = openFilm();
  expect([film().duration, film().videoProps.paused]).toEqual([4500, true]);
  // Film time 0 lies at 1000 in the first file, hence the seek to second 1.
  load(10);
  expect([seeks, film().videoProps.paused]).toEqual([[1], false]);

  playTo(1.2);
  playTo(2);
  expect(film().time).toBe(1000);
  // A report comes late: the film has gone a little too far.
  playTo(3.15);
  // The film time stops at the end of the part, 2000, instead of 2150. The player is sent back to
  // second 3 and paused there for the still picture.
  expect([film().time, seeks.at(-1), film().videoProps.paused]).toEqual([2000, 3, true]);
  // Goes to 2200, 2400 and then 2500: the last tick is cut short at the end of the part.
  for (let ticks = 0; ticks < 3; ticks += 1) act(() => jest.advanceTimersByTime(TICK));
  expect([film().time, film().videoProps.paused]).toEqual([2500, false]);

  playTo(3.2);
  playTo(4.1);
  expect([film().url, film().videoProps.paused]).toEqual(['b.mp4', true]);
  // Texts and controls stay at a cut; only a slow line is worth a sign.
  expect([film().hasOpened, film().isBuffering]).toEqual([true, false]);
  // Longer than the 1000 that the hook allows for loading between files.
  act(() => jest.advanceTimersByTime(1500));
  expect(film().isBuffering).toBe(true);
  load(1);
  expect(film().isBuffering).toBe(false);
  playTo(0.5);
  expect(film().time).toBe(4000);
  // The player's end leads to the end of the last part, 4500, which finishes the whole film.
  act(() => film().videoProps.onEnd?.());
  expect([film().isEnded, film().isPlaying, onEnd.mock.calls.length]).toEqual([true, false, 1]);

  act(() => film().replay());
  expect([film().time, film().url, film().isPlaying]).toEqual([0, 'a.mp4', true]);
});

it('goes to a moment, and pays no attention to what was reported before it got there', () => {
  const { film, seeks, load, playTo } = openFilm();
  load(10);
  act(() => film().goTo(2700));
  // 2700 is 200 into the third part, which begins at 3000 in its file.
  expect([film().time, seeks.at(-1)]).toEqual([2700, 3.2]);
  // 1200 is 2000 away from the awaited 3200, more than the tolerance of 500, and no time has
  // passed since the seek, so the report is dropped.
  playTo(1.2);
  expect(film().time).toBe(2700);
  playTo(3.4);
  expect(film().time).toBe(2900);
  act(() => film().stop());
  expect([film().time, seeks.at(-1), film().isPlaying]).toEqual([0, 1, false]);
});

it('knows the length of a film that is one file when it is loaded, and waits while nobody looks', () => {
  const file = { cid: 'tip', notion: { _id: 'page', name: '', video: [{ value: 'whole.mp4' }] } };
  const { film, onEnd, load } = openFilm(file, { isFocused: false });
  // Time and length are both 0 here; a film of unknown length must not count as ended.
  expect([film().duration, film().isEnded]).toEqual([0, false]);
  load(8);
  // The wish to play is kept apart from the player being paused, so the film can start once it is
  // in front.
  expect([film().duration, film().videoProps.paused, film().isPlaying]).toEqual([8000, true, true]);
  expect(onEnd).not.toHaveBeenCalled();
});

it.each([
  ['one file', { cid: 'tip', notion: { _id: 'page', name: '', video: [{ value: 'whole.mp4' }] } }, false],
  ['parts', tip, true],
])('a film of %s that was left goes on by itself: %s', (_case, shown, goesOn) => {
  const { film, load, rerender } = openFilm(shown);
  load(8);
  rerender({ isFocused: false });
  rerender({ isFocused: true });
  expect(film().isPlaying).toBe(goesOn);
});

it('opens a file where the film stands, also when it broke off', () => {
  const { film, seeks, load, playTo } = openFilm(tip, { requestedTime: 2500 });
  load(10);
  expect(seeks).toEqual([3]);
  playTo(3.4);
  act(() => film().videoProps.onError?.(new Error('The line is down')));
  // A failure forgets the loaded file. The next load therefore counts as new and seeks to 2900,
  // which is second 3.4 of the file.
  expect([film().hasFailed, film().videoProps.paused]).toEqual([true, true]);
  act(() => film().retry());
  load(10);
  expect([film().time, seeks.at(-1)]).toEqual([2900, 3.4]);
});

it('offers to play when the browser starts no film by itself', () => {
  const { film, load } = openFilm();
  load(10);
  // No report of playing came before this one, so it is taken as a refusal to start.
  act(() => film().videoProps.onPlaybackStateChanged?.({ isPlaying: false }));
  expect(film().isPlaying).toBe(false);
});
