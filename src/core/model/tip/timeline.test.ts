/*
 * Checks the timeline of a film with small films built from helpers, first what plays at a moment
 * and then each kind of edit. The edits are mostly judged by two lists of spans: those of the
 * parts, which count in asset time, and those of the texts, which count in film time. Keeping
 * these two clocks apart is the key to reading the expected numbers.
 */
import type { Tip, TipOverlay, TipTimelinePart } from '../records/tips';
import { getTipVideoOverlays } from './getters';
import { findPartAt, getAssetPositionAtPos, getTipsTimeline, getTipVideoDuration } from './timeline';
import {
  createTimelinePausedPartFromPos,
  getTipsWithAssociatedColorInTimeline,
  getTipsWithCollapsedData,
  getTipsWithEditedTimelinePart,
  getTipsWithoutTimelinePart,
  getTipsWithTimelinePartsInsertedAtPos,
} from './timelineEditing';

/**
 * By default a part lasts as long as its stretch of the asset, so it plays at normal speed. A
 * still picture has equal ends and must be given its duration.
 */
const part = (cid: string, startPos: number, endPos: number, duration = endPos - startPos) =>
  ({ cid, assetId: 'film', startPos, endPos, duration }) satisfies TipTimelinePart;
/**
 * The cid comes from the start, so texts of one film need different starts to be told apart.
 */
const text = (startPos: number, endPos: number, value = 'Look'): TipOverlay => ({
  cid: `${startPos}`,
  startPos,
  endPos,
  content: { value, layoutModel: 'simple-top' },
});
const film = (timeline: readonly TipTimelinePart[], overlays: readonly TipOverlay[] = []): Tip => ({
  cid: 'tip',
  notion: { _id: 'page', name: 'Film', video: [{ videoMetaData: { timeline, overlays } }] },
});
const spans = (tip: Tip) => getTipsTimeline(tip).map(({ startPos, endPos }) => [startPos, endPos]);
const texts = (tip: Tip) => getTipVideoOverlays(tip).map(({ startPos, endPos }) => [startPos, endPos]);

it('knows which picture a moment shows', () => {
  // In film time the parts lie at 0 to 2000, 2000 to 5000 and 5000 to 6000.
  const tip = film([part('a', 0, 2000), part('b', 5000, 8000), part('still', 8000, 8000, 1000)]);
  expect(getTipVideoDuration(tip)).toBe(6000);
  // A boundary belongs to the part that begins there: 2000 is already the second part. Only the
  // very end, 6000, falls back to the last one.
  expect([0, 1999, 2000, 5000, 6000].map((at) => findPartAt(tip, at)?.index)).toEqual([0, 0, 1, 2, 2]);
  // Moment 3000 is 1000 into the second part, which starts at 5000 in the asset, hence 6000. The
  // still picture stays at 8000.
  expect([3000, 5500, 6000].map((at) => getAssetPositionAtPos(tip, at))).toEqual([6000, 8000, 8000]);
  expect(findPartAt(film([]))).toBeUndefined();
});

it('makes room for what is inserted, in the film and in the texts over it', () => {
  const added = part('new', 0, 1000);
  const tip = film([part('a', 0, 3000)], [text(1000, 2000), text(2500, 3000)]);
  // The cut at 1500 runs through the first text, which becomes 1000 to 1500 and, after the added
  // 1000, 2500 to 3000. The second text just moves by 1000.
  const inside = getTipsWithTimelinePartsInsertedAtPos(tip, [added], 1500);
  expect(spans(inside)).toEqual([
    [0, 1500],
    [0, 1000],
    [1500, 3000],
  ]);
  // The second half of the cut part needs a cid of its own.
  expect(new Set(getTipsTimeline(inside).map(({ cid }) => cid)).size).toBe(3);
  expect(texts(inside)).toEqual([
    [1000, 1500],
    [2500, 3000],
    [3500, 4000],
  ]);
  // Position 3000 is the end of the film, so nothing is cut and no text moves.
  const atEnd = getTipsWithTimelinePartsInsertedAtPos(tip, [added], 3000);
  expect(getTipsTimeline(atEnd).at(-1)).toBe(added);
  expect(texts(atEnd)).toEqual(texts(tip));
});

it('cuts a still picture in two still pictures', () => {
  const tip = film([part('still', 400, 400, 2000)]);
  // Only the duration is divided, 500 and 1500; both halves show the picture at 400.
  const cut = getTipsWithTimelinePartsInsertedAtPos(tip, [part('new', 0, 1000)], 500);
  expect(getTipsTimeline(cut).map(({ startPos, endPos, duration }) => [startPos, endPos, duration])).toEqual([
    [400, 400, 500],
    [0, 1000, 1000],
    [400, 400, 1500],
  ]);
});

it('takes a part out together with the texts that lay on it', () => {
  // Part b lies at 2000 to 3000 in the film. The text from 2200 to 2800 lies wholly on it and
  // goes; the one from 0 to 6000 merely gets 1000 shorter.
  const tip = film(
    [part('a', 0, 2000), part('b', 0, 1000), part('c', 0, 3000)],
    [text(2000, 5000), text(1000, 3000), text(2200, 2800), text(4000, 5000), text(0, 6000)],
  );
  expect(texts(getTipsWithoutTimelinePart(tip, { cid: 'b' }))).toEqual([
    [2000, 4000],
    [1000, 2000],
    [3000, 4000],
    [0, 5000],
  ]);
});

it.each([
  [
    'a shorter head',
    part('a', 500, 3000),
    [
      [500, 1500],
      [2500, 3500],
    ],
  ],
  [
    'a shorter tail',
    part('a', 0, 1500),
    [
      [0, 400],
      [1000, 1500],
      [1500, 2500],
    ],
  ],
  [
    'more film at the head',
    part('a', -500, 3000),
    [
      [500, 900],
      [1500, 2500],
      [3500, 4500],
    ],
  ],
])('keeps texts on what they were written for: %s', (_case, edited, expected) => {
  // The first part covers 0 to 3000. With 500 cut from its head, the text from 0 to 400 has lost
  // its film and disappears, while the one from 1000 to 2000 moves to 500 to 1500.
  const tip = film(
    [part('a', 0, 3000), part('b', 0, 2000)],
    [text(0, 400), text(1000, 2000), text(3000, 4000)],
  );
  expect(texts(getTipsWithEditedTimelinePart(tip, edited))).toEqual(expected);
});

it('joins what was cut apart needlessly, but never a picture that carries a text', () => {
  const parts = [part('a', 0, 1000), part('b', 1000, 2500)];
  // The first two texts touch and say the same, so they join; the third touches too but says
  // something else.
  const tip = film(parts, [text(0, 500), text(500, 900), text(900, 1000, 'Other')]);
  expect(spans(getTipsWithCollapsedData(tip))).toEqual([[0, 2500]]);
  expect(texts(getTipsWithCollapsedData(tip))).toEqual([
    [0, 900],
    [900, 1000],
  ]);
  // The same two parts as above, but a text is linked to the first, which keeps them apart.
  const linked = film(parts, [{ ...text(0, 1000), linkedTimelinePart: 'a' }]);
  expect(spans(getTipsWithCollapsedData(linked))).toHaveLength(2);
});

it('stops the film on the picture of a moment', () => {
  const tip = film([part('a', 2000, 5000)]);
  // The duration comes before the position: moment 1000 of a part that starts at 2000 shows the
  // picture at 3000, held for 1500.
  expect(createTimelinePausedPartFromPos(tip, 1500, 1000)).toMatchObject({
    assetId: 'film',
    startPos: 3000,
    endPos: 3000,
    duration: 1500,
  });
});

it('gives each part a colour of its own while there are any, and keeps the ones given', () => {
  // Two parts more than there are colours, so the last two stay without one.
  const many = Array.from({ length: 14 }, (_, index) => part(`${index}`, index, index + 1));
  const colors = getTipsTimeline(getTipsWithAssociatedColorInTimeline(film(many))).map(
    (one) => one.editColor,
  );
  expect(new Set(colors.slice(0, 12)).size).toBe(12);
  expect(colors.map(Boolean).lastIndexOf(true)).toBe(11);
  // The first part keeps its colour, and the second takes the first colour that is still free.
  const again = getTipsWithAssociatedColorInTimeline(
    film([{ ...part('x', 0, 1), editColor: colors[0] }, part('y', 1, 2)]),
  );
  expect(getTipsTimeline(again).map((one) => one.editColor)).toEqual([colors[0], colors[1]]);
});
