/*
 * Checks how texts and breaks share a film's time: the lanes that texts are put into, and what
 * happens to parts and texts when a break is created, finished, moved or removed. The helpers
 * build small films from one file and reduce the results to pairs of start and end. All times are
 * in milliseconds.
 */
import type { TipOverlay } from '@/core/model/records/tips';
import { getTipVideoOverlays } from '@/core/model/tip/getters';
import { getTipsTimeline, getTipVideoDuration } from '@/core/model/tip/timeline';
import { getTipsWithOverlay } from '@/core/model/tip/timelineEditing';
import type { EditableTip } from '@/core/store/state/tips';
import { createInsert, finishInsert, moveInsert, withInsert, withoutInsert } from './insertEdits';
import { getOverlayLanes } from './overlayLanes';

/**
 * The cid is the start, so texts of one film need different starts to be told apart.
 */
const text = (startPos: number, endPos: number): TipOverlay => ({
  cid: `${startPos}`,
  startPos,
  endPos,
  content: { value: `from ${startPos}`, layoutModel: 'simple-top' },
});
const makeFilm = (duration: number, overlays: readonly TipOverlay[] = []): EditableTip => ({
  cid: 'tip',
  tipsType: 'tips',
  notion: {
    _id: 'page',
    name: 'Film',
    video: [
      {
        videoMetaData: {
          overlays,
          assets: [{ cid: 'file', duration }],
          timeline: [{ cid: 'whole', assetId: 'file', startPos: 0, endPos: duration, duration }],
        },
      },
    ],
  },
});
const spans = (tip: EditableTip) =>
  getTipVideoOverlays(tip).map(({ startPos, endPos }) => [startPos, endPos]);

it('puts each text into the first lane that is free', () => {
  // The third starts just as the first ends, which doesn't count as overlapping; the second
  // overlaps both.
  const [first, second, third] = [text(0, 3000), text(2000, 4000), text(3000, 5000)];
  expect(getOverlayLanes([first, second, third])).toEqual([[first, third], [second]]);
});

// A break lasts 3,000 ms and starts on the nearest whole second, 4,500 going up to 5,000. In the
// last case 10,600 would become 11,000, so the end of the film at 10,650 is taken.
it.each([
  [4400, 10_000, [4000, 7000]],
  [4500, 10_000, [5000, 8000]],
  [0, 10_000, [0, 3000]],
  [10_600, 10_650, [10_650, 13_650]],
])('a break at %i ms of a film of %i ms lasts %j', (marker, duration, expected) => {
  const { overlay, part } = createInsert(makeFilm(duration), marker);
  expect([overlay.startPos, overlay.endPos]).toEqual(expected);
  expect(overlay.linkedTimelinePart).toBe(part.cid);
});

it('makes room for a break, and closes it again', () => {
  // The break at 4,000 splits the first text: 1,000 ms stay before it and 2,000 go on behind it at
  // 7,000. The second text moves by 3,000, and the last span is the break itself.
  const film = makeFilm(10_000, [text(3000, 6000), text(8000, 9000)]);
  const insert = createInsert(film, 4000);
  const longer = finishInsert(film, insert);
  expect(getTipVideoDuration(longer)).toBe(13_000);
  expect(getTipsTimeline(longer).map(({ duration }) => duration)).toEqual([4000, 3000, 6000]);
  expect(spans(longer)).toEqual([
    [3000, 4000],
    [7000, 9000],
    [11_000, 12_000],
    [4000, 7000],
  ]);

  // The pieces of the film and of the first text become whole again.
  const restored = withoutInsert(longer, insert);
  expect(getTipsTimeline(restored)).toMatchObject([{ startPos: 0, endPos: 10_000, duration: 10_000 }]);
  expect(spans(restored)).toEqual([
    [3000, 6000],
    [8000, 9000],
  ]);
});

describe('texts that lie over a break which is edited', () => {
  // The break stands from 4 to 7 s.
  const plain = makeFilm(10_000);
  const insert = createInsert(plain, 4000);
  const withBreak = finishInsert(plain, insert);
  const withText = (start: number, end: number): EditableTip =>
    getTipsWithOverlay(withBreak, text(start, end));
  // Breaks are overlays too, and are left out here by their linked part.
  const textSpans = (tip: EditableTip) =>
    getTipVideoOverlays(tip)
      .filter(({ linkedTimelinePart }) => !linkedTimelinePart)
      .map(({ startPos, endPos }) => [startPos, endPos]);

  // Time of a text inside the break goes with the break, time outside stays with the film. With
  // the break moved to 8,000, the text from 5,000 to 8,000 splits: its 2,000 ms inside go to
  // 9,000, and the 1,000 after the old break close up to 4,000. With the break shortened to 1,000,
  // a text that lay in its last second is pulled back to fit.
  it.each([
    ['as it is', [4000, 7000], [4000, 7000], [[4000, 7000]]],
    ['as it is', [4000, 7000], [5000, 8000], [[5000, 8000]]],
    ['as it is', [4000, 7000], [2000, 9000], [[2000, 9000]]],
    ['longer', [4000, 9000], [5000, 8000], [[5000, 10_000]]],
    ['longer', [4000, 9000], [4000, 6000], [[4000, 6000]]],
    ['shorter', [4000, 5000], [6000, 7000], [[4000, 5000]]],
    ['shorter', [4000, 5000], [6000, 8000], [[5000, 6000]]],
    ['moved', [6000, 9000], [5000, 7000], [[7000, 9000]]],
    ['moved', [6000, 9000], [2000, 9000], [[2000, 9000]]],
    [
      'moved',
      [8000, 11_000],
      [5000, 8000],
      [
        [4000, 5000],
        [9000, 11_000],
      ],
    ],
    ['moved to the end', [20_000, 23_000], [5000, 6000], [[11_000, 12_000]]],
  ] as const)('%s: %j, a text %j', (_case, range, [start, end], expected) => {
    const film = withText(start, end);
    const moved = moveInsert(film, insert, range);
    expect(textSpans(finishInsert(film, moved))).toEqual(expected);
  });
});

it('never cuts one break in two with another', () => {
  const film = finishInsert(makeFilm(10_000), createInsert(makeFilm(10_000), 4000));
  // 5,000 is nearer to the start of the break, 6,000 to its end, and the new one goes to that
  // edge.
  const starts = [5000, 6000].map((marker) => createInsert(film, marker).overlay.startPos);
  expect(starts).toEqual([4000, 7000]);
});

it('moves a break to where it is drawn, at most to the end', () => {
  const film = makeFilm(10_000);
  // The range lasts 2,000 ms; that length is kept while the start is pulled back from 12,000 to
  // 10,000.
  const moved = moveInsert(film, createInsert(film, 2000), [12_000, 14_000]);
  expect(moved.overlay).toMatchObject({ startPos: 10_000, endPos: 12_000 });
  expect(getTipVideoDuration(withInsert(film, moved))).toBe(12_000);
});
