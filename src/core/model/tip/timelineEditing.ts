/*
 * Edits the parts of a film and the texts that lie over it. An edit locates the part or place
 * concerned with placeParts, works out a new timeline together with new text times, and hands both
 * to withVideoMetaData, which copies the tip around them. Two clocks meet here: startPos and
 * endPos of a part count in its asset, those of a text count in the film. Moving a part is built
 * from taking it out and inserting it again, and one helper, collapse, joins neighbours among
 * spans, texts and parts alike.
 */
import { createClientId } from '@/platform/identifiers/identifiers';
import type { Ms } from '../records/common';
import type { Tip, TipOverlay, TipTimelinePart, TipVideoMetaData } from '../records/tips';
import { getTipVideoOverlays } from './getters';
import {
  findPartAt,
  getAssetPositionAtPos,
  getPartDuration,
  getTimelinePartLinkedOverlay,
  getTimelinePartSpeedRatio,
  getTipsTimeline,
  getTipVideoDuration,
  placeParts,
  sumDurations,
} from './timeline';

// Every change gives a new tip. The texts over the film stay with what they were written for.

type Parts = readonly TipTimelinePart[];
type Overlays = readonly TipOverlay[];

const EMPTY_VIDEO: TipVideoMetaData = { overlays: [], assets: [], timeline: [] };

/**
 * Only the first video is changed; others are kept behind it. A tip without a page or video gets
 * one, so edits also work on an empty tip.
 */
export const withVideoMetaData = <SomeTip extends Tip>(tip: SomeTip, changes: TipVideoMetaData): SomeTip => {
  const [video, ...others] = tip.notion?.video ?? [];
  // The order matters: defaults fill the gaps, stored data overrides them, and the changes win.
  // Lists left out of the changes stay as stored.
  const videoMetaData = { ...EMPTY_VIDEO, ...video?.videoMetaData, ...changes };
  return {
    ...tip,
    notion: { _id: '', name: '', ...tip.notion, video: [{ ...video, videoMetaData }, ...others] },
  };
};

const startOf = ({ startPos }: TipOverlay): Ms => startPos ?? 0;
const endOf = ({ endPos }: TipOverlay): Ms => endPos ?? 0;

/**
 * Pass a cid to keep the identity of an existing part; without one the part counts as new.
 */
const createPart = (part: Omit<TipTimelinePart, 'cid'>, cid = createClientId()): TipTimelinePart => ({
  ...part,
  cid,
});

const insertParts = (timeline: Parts, added: Parts, position: Ms): Parts => {
  // The first part that ends after the position. At a boundary this is the part that begins there,
  // with an offset of 0, so nothing is cut.
  const found = placeParts(timeline).find(({ end }) => position < end);
  if (!found) return [...timeline, ...added];
  const { part, index, start } = found;
  const before = timeline.slice(0, index);
  const offset = position - start;
  // The place is at or before the start of the part, so the new parts go in front of it whole.
  if (offset <= 0) return [...before, ...added, ...timeline.slice(index)];
  const { assetId, startPos = 0, endPos = 0 } = part;
  // A still picture stays the same picture on either side of the cut.
  const cut = startPos + getTimelinePartSpeedRatio(part) * offset;
  // The first half keeps the cid, so a text linked to the part stays linked to it, and the second
  // half gets a new one. A part showing 1000 to 5000 in 2000 runs at ratio 2: cut at offset 500,
  // it becomes 1000 to 2000 lasting 500 and 2000 to 5000 lasting 1500.
  return [
    ...before,
    createPart({ assetId, startPos, endPos: cut, duration: offset }, part.cid),
    ...added,
    createPart({ assetId, startPos: cut, endPos, duration: getPartDuration(part) - offset }),
    ...timeline.slice(index + 1),
  ];
};

/** Makes room in a text that runs over the place where something new begins. */
const splitOverlays = (overlays: Overlays, position: Ms, duration: Ms): Overlays =>
  overlays.flatMap((overlay) => {
    const start = startOf(overlay);
    const end = endOf(overlay);
    // A text that starts exactly at the position belongs to the film behind it and moves along.
    if (start >= position) return [{ ...overlay, startPos: start + duration, endPos: end + duration }];
    if (end <= position) return [overlay];
    // The text continues after the gap. The second piece needs its own cid, since
    // getTipsWithOverlay finds texts by it.
    return [
      { ...overlay, endPos: position },
      { ...overlay, cid: createClientId(), startPos: position + duration, endPos: end + duration },
    ];
  });

export const getTipsWithTimelinePartsInsertedAtPos = <SomeTip extends Tip>(
  tip: SomeTip,
  parts: Parts,
  position: Ms,
): SomeTip => {
  if (!parts.length || !Number.isFinite(position)) return tip;
  const added = new Set(parts.map(({ cid }) => cid));
  // A part that is already in the film is taken out first, so no cid appears twice.
  const timeline = getTipsTimeline(tip).filter(({ cid }) => !added.has(cid));
  const isAtEnd = position >= getTipVideoDuration(tip);
  const overlays = getTipVideoOverlays(tip);
  return withVideoMetaData(tip, {
    timeline: isAtEnd ? [...timeline, ...parts] : insertParts(timeline, parts, position),
    overlays: isAtEnd ? overlays : splitOverlays(overlays, position, sumDurations(parts)),
  });
};

export const getTipsWithoutTimelinePart = <SomeTip extends Tip>(
  tip: SomeTip,
  removed: Pick<TipTimelinePart, 'cid'>,
): SomeTip => {
  const found = placeParts(getTipsTimeline(tip)).find(({ part }) => part.cid === removed.cid);
  if (!found) return tip;
  const { start: from, end: to } = found;
  // Maps a moment of the old film to the film without the part. With the part at 2000 to 3000,
  // 1000 stays, 2500 falls to 2000 and 5000 becomes 4000.
  const move = (time: Ms): Ms => {
    if (time <= from) return time;
    return time >= to ? time - (to - from) : from;
  };
  // Texts are chosen by their old times before they are moved: only those reaching beyond the part
  // on either side survive.
  return withVideoMetaData(tip, {
    timeline: getTipsTimeline(tip).filter(({ cid }) => cid !== removed.cid),
    overlays: getTipVideoOverlays(tip)
      .filter((overlay) => startOf(overlay) < from || endOf(overlay) > to)
      .map((overlay) => ({ ...overlay, startPos: move(startOf(overlay)), endPos: move(endOf(overlay)) })),
  });
};

type Span = readonly [start: Ms, end: Ms];

/**
 * Empty spans go first, then spans that touch or overlap are joined: 1000 to 1500 and 1500 to 2500
 * give 1000 to 2500. The spans must come in order of their start, because a join keeps the start
 * of the earlier one.
 */
const joinSpans = (spans: readonly Span[]): readonly Span[] =>
  collapse(
    spans.filter(([start, end]) => end > start),
    ([start, end], [nextStart, nextEnd]) => (nextStart <= end ? [start, Math.max(end, nextEnd)] : null),
  );

/** Where a text lies on a part, within the part's own time, when that lasts longer or shorter than it did. */
const placeOnPart = (overlay: TipOverlay, from: Ms, to: Ms, duration: Ms): Span => {
  const start = Math.max(startOf(overlay), from) - from;
  const end = Math.min(endOf(overlay), to) - from;
  // The text does not touch the part. The empty span is dropped later by joinSpans.
  if (end <= start) return [0, 0];
  // It runs on into the film behind, and goes on doing so.
  if (endOf(overlay) > to) return [start, duration];
  // The text keeps its length where it fits and slides back if it would stick out: 2000 to 3000 on
  // a part that shrinks from 3000 to 2500 becomes 1500 to 2500.
  const length = Math.min(end - start, duration);
  const newStart = Math.min(start, duration - length);
  return [newStart, newStart + length];
};

/**
 * Puts a part where `position` is without it, to last as long as it says. What is written on it goes along; all other
 * texts stay with their film.
 */
export const getTipsWithMovedTimelinePart = <SomeTip extends Tip>(
  tip: SomeTip,
  moved: TipTimelinePart,
  position: Ms,
): SomeTip => {
  const found = placeParts(getTipsTimeline(tip)).find(({ part }) => part.cid === moved.cid);
  if (!found) return getTipsWithTimelinePartsInsertedAtPos(tip, [moved], position);
  const { start: from, end: to } = found;
  const duration = getPartDuration(moved);
  // Only the timeline and the length of this film are used. The texts are worked out from the
  // original tip, because here those on the part are already gone.
  const rest = getTipsWithoutTimelinePart(tip, moved);
  /** Of the film without the part. */
  const cut = position >= getTipVideoDuration(rest) ? Number.POSITIVE_INFINITY : position;
  // Any moment within the part falls on the place where it was taken out.
  const withoutPart = (time: Ms): Ms => Math.min(time, from) + Math.max(0, time - to);

  const follow = (overlay: TipOverlay): readonly TipOverlay[] => {
    const start = withoutPart(startOf(overlay));
    const end = withoutPart(endOf(overlay));
    const [startOnPart, endOnPart] = placeOnPart(overlay, from, to, duration);
    // The three spans are the text before the cut, on the part, and behind it, later by the
    // duration of the part. When a part of 1000 moves from 3000 to 1000, a text from 500 to 2500
    // splits into 500 to 1000 and 2000 to 3500. The first piece keeps its cid. An infinite cut,
    // used at the end of the film, leaves the third span empty.
    return joinSpans([
      [start, Math.min(end, cut)],
      [position + startOnPart, position + endOnPart],
      [Math.max(start, cut) + duration, end + duration],
    ]).map(([startPos, endPos], index) => ({
      ...overlay,
      ...(index > 0 && { cid: createClientId() }),
      startPos,
      endPos,
    }));
  };
  return withVideoMetaData(tip, {
    timeline: getTipsTimeline(getTipsWithTimelinePartsInsertedAtPos(rest, [moved], position)),
    overlays: getTipVideoOverlays(tip).flatMap(follow),
  });
};

/** Puts a trimmed or lengthened part in the place of the one that it was. */
export const getTipsWithEditedTimelinePart = <SomeTip extends Tip>(
  tip: SomeTip,
  edited: TipTimelinePart,
): SomeTip => {
  const found = placeParts(getTipsTimeline(tip)).find(({ part }) => part.cid === edited.cid);
  if (!found) return tip;
  const { part: old, start: from, end: to } = found;
  /** More film at the head, and at the tail. Negative where it was cut. */
  const head = (old.startPos ?? 0) - (edited.startPos ?? 0);
  const tail = (edited.endPos ?? 0) - (old.endPos ?? 0);
  const grown = head + tail;
  const newEnd = to + grown;
  // Shifts a moment on the part with its film and holds it within the new bounds. With 500 cut
  // from the head of a part at 0 to 3000, 1000 becomes 500 and 400 is held at 0.
  const move = (time: Ms): Ms => Math.min(Math.max(time + head, from), newEnd);

  const follow = (overlay: TipOverlay): readonly TipOverlay[] => {
    const start = startOf(overlay);
    const end = endOf(overlay);
    if (end <= from) return [overlay];
    if (start >= to) return [{ ...overlay, startPos: start + grown, endPos: end + grown }];
    // An end that lies outside the part follows the film there: a start before it stays, and an
    // end behind it moves by the whole growth.
    const startPos = start < from ? start : move(start);
    const endPos = end > to ? end + grown : move(end);
    // A text whose film was cut away has no length left and is dropped.
    return endPos > startPos ? [{ ...overlay, startPos, endPos }] : [];
  };
  return withVideoMetaData(tip, {
    timeline: getTipsTimeline(tip).map((part) => (part.cid === edited.cid ? edited : part)),
    overlays: getTipVideoOverlays(tip).flatMap(follow),
  });
};

/** The picture at a moment, to stand still for a while. */
export const createTimelinePausedPartFromPos = (
  tip: Tip,
  duration: Ms,
  position: Ms,
  cid?: string,
): TipTimelinePart => {
  // Equal ends make the part a still picture. A film without parts gives position 0 and no asset.
  const picture = getAssetPositionAtPos(tip, position) ?? 0;
  const assetId = findPartAt(tip, position)?.part.assetId;
  return createPart({ assetId, startPos: picture, endPos: picture, duration }, cid);
};

/**
 * A text with a known cid is replaced in its place, so the order of the list holds; a new one goes
 * to the end.
 */
export const getTipsWithOverlay = <SomeTip extends Tip>(tip: SomeTip, overlay: TipOverlay): SomeTip => {
  const overlays = getTipVideoOverlays(tip);
  const isKnown = overlays.some(({ cid }) => cid === overlay.cid);
  return withVideoMetaData(tip, {
    overlays: isKnown
      ? overlays.map((one) => (one.cid === overlay.cid ? overlay : one))
      : [...overlays, overlay],
  });
};

// What a change has cut apart needlessly becomes one again

const collapse = <Item>(items: readonly Item[], merge: (last: Item, next: Item) => Item | null): Item[] =>
  items.reduce<Item[]>((kept, item) => {
    const last = kept.at(-1);
    const merged = last && merge(last, item);
    // The joined item takes the place of the last one and is compared with the next in turn, so a
    // whole run can become one item.
    if (merged) kept[kept.length - 1] = merged;
    else kept.push(item);
    return kept;
  }, []);

/**
 * Compares neighbours in the list only, so texts that touch in time but are not next to each other
 * there stay apart. The joined text keeps the cid of the first.
 */
const collapseOverlays = (overlays: Overlays): Overlays =>
  collapse(overlays, (last, next) =>
    last.endPos === next.startPos &&
    last.linkedTimelinePart === next.linkedTimelinePart &&
    (last.content?.value ?? '') === (next.content?.value ?? '') &&
    last.content?.layoutModel === next.content?.layoutModel
      ? { ...last, endPos: next.endPos }
      : null,
  );

/**
 * Parts join when the second goes on in the same asset where the first stops, at the same speed: 0
 * to 1000 and 1000 to 2500 become 0 to 2500. Two stills of the same picture also join and add up
 * their durations, whereas a still never joins a moving part, as their ratios differ.
 */
export const getTipsWithCollapsedData = <SomeTip extends Tip>(tip: SomeTip): SomeTip => {
  const isFree = (part: TipTimelinePart): boolean => !getTimelinePartLinkedOverlay(tip, part);
  return withVideoMetaData(tip, {
    overlays: collapseOverlays(getTipVideoOverlays(tip)),
    timeline: collapse(getTipsTimeline(tip), (last, next) =>
      last.endPos === next.startPos &&
      last.assetId === next.assetId &&
      getTimelinePartSpeedRatio(last) === getTimelinePartSpeedRatio(next) &&
      isFree(last) &&
      isFree(next)
        ? { ...last, endPos: next.endPos, duration: getPartDuration(last) + getPartDuration(next) }
        : null,
    ),
  });
};

/**
 * Colours are handed out in this order, the first free one each time.
 */
export const TIPS_TIMELINE_COLORS = [
  'rgb(15,120,229)',
  'rgb(201,175,25)',
  'rgb(118,62,202)',
  'rgb(83,207,98)',
  'rgb(206,47,117)',
  'rgb(18,235,216)',
  'rgb(175,87,52)',
  'rgb(33,87,0)',
  'rgb(168,130,126)',
  'rgb(177,165,60)',
  'rgb(64,1,119)',
  'rgb(94,122,129)',
] as const;

/** Parts that play get a colour each, and keep it. When all twelve are taken the others stay without one. */
export const getTipsWithAssociatedColorInTimeline = <SomeTip extends Tip>(tip: SomeTip): SomeTip => {
  const taken = new Set(getTipsTimeline(tip).map(({ editColor }) => editColor));
  // Marks the colour as taken at once, so that two parts in the same run do not receive the same
  // one.
  const takeColor = (): Pick<TipTimelinePart, 'editColor'> => {
    const editColor = TIPS_TIMELINE_COLORS.find((color) => !taken.has(color));
    taken.add(editColor);
    return editColor ? { editColor } : {};
  };
  // Parts that have a colour or carry a linked text are returned unchanged and use up no new
  // colour.
  return withVideoMetaData(tip, {
    timeline: getTipsTimeline(tip).map((part) =>
      part.editColor || getTimelinePartLinkedOverlay(tip, part) ? part : { ...part, ...takeColor() },
    ),
  });
};
