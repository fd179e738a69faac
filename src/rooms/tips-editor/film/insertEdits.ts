import type { Ms } from '@/core/model/records/common';
import type { TipOverlay, TipTimelinePart } from '@/core/model/records/tips';
import {
  getPartDuration,
  getPausedTimelinePartAtPos,
  getTipsTimeline,
  getTipVideoDuration,
  placeParts,
} from '@/core/model/tip/timeline';
import {
  createTimelinePausedPartFromPos,
  getTipsWithAssociatedColorInTimeline,
  getTipsWithCollapsedData,
  getTipsWithMovedTimelinePart,
  getTipsWithOverlay,
  getTipsWithoutTimelinePart,
} from '@/core/model/tip/timelineEditing';
import { createTipOverlay } from '@/core/model/tip/tipVideo';
import type { EditableTip } from '@/core/store/state/tips';
import { type Range, SECOND, toStep } from './strip';

/** A still picture, and the text that shows for as long as it stands. */
interface Insert {
  readonly overlay: TipOverlay;
  readonly part: TipTimelinePart;
}

const USUAL_LENGTH: Ms = 3000;

/** A still picture is never cut in two by another: the new one goes to its nearer edge. */
const moveOffStills = (tip: EditableTip, start: Ms): Ms => {
  const still = getPausedTimelinePartAtPos(tip, start);
  const placed = placeParts(getTipsTimeline(tip)).find(({ part }) => part.cid === still?.cid);
  if (!placed) return start;
  return start - placed.start < placed.end - start ? placed.start : placed.end;
};

/** The film as it is without the insert, whose place is counted there. */
const getBase = (tip: EditableTip, cid: string): EditableTip => getTipsWithoutTimelinePart(tip, { cid });

const placeInsert = (base: EditableTip, insert: Insert, wanted: Ms, duration: Ms): Insert => {
  const startPos = moveOffStills(base, Math.min(wanted, getTipVideoDuration(base)));
  return {
    overlay: { ...insert.overlay, startPos, endPos: startPos + duration },
    part: createTimelinePausedPartFromPos(base, duration, startPos, insert.part.cid),
  };
};

export const createInsert = (tip: EditableTip, markerPosition: Ms): Insert => {
  const part = createTimelinePausedPartFromPos(tip, USUAL_LENGTH, 0);
  const overlay = createTipOverlay(0, USUAL_LENGTH, part.cid);
  return placeInsert(tip, { overlay, part }, toStep(markerPosition, SECOND), USUAL_LENGTH);
};

/** Null for an insert that has lost its picture. */
export const findInsert = (tip: EditableTip, overlay: TipOverlay | undefined): Insert | null => {
  const part = getTipsTimeline(tip).find(({ cid }) => cid === overlay?.linkedTimelinePart);
  return overlay && part ? { overlay, part } : null;
};

export const moveInsert = (tip: EditableTip, insert: Insert, [start, end]: Range): Insert =>
  placeInsert(getBase(tip, insert.part.cid), insert, start, end - start);

/** The film with the insert as it is now. */
export const withInsert = (tip: EditableTip, { overlay, part }: Insert): EditableTip =>
  getTipsWithOverlay(getTipsWithMovedTimelinePart(tip, part, overlay.startPos ?? 0), {
    ...overlay,
    endPos: (overlay.startPos ?? 0) + getPartDuration(part),
  });

export const finishInsert = (tip: EditableTip, insert: Insert): EditableTip =>
  getTipsWithAssociatedColorInTimeline(getTipsWithCollapsedData(withInsert(tip, insert)));

/** What the insert had cut apart becomes one again. */
export const withoutInsert = (tip: EditableTip, { part }: Insert): EditableTip =>
  getTipsWithCollapsedData(getBase(tip, part.cid));
