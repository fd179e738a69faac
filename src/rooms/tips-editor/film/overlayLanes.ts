import type { TipOverlay } from '@/core/model/records/tips';

const overlaps = (one: TipOverlay, other: TipOverlay): boolean =>
  (one.startPos ?? 0) < (other.endPos ?? 0) && (other.startPos ?? 0) < (one.endPos ?? 0);

/** Texts that show at the same time lie one below the other: each in the first lane that is free. */
export const getOverlayLanes = (overlays: readonly TipOverlay[]): readonly (readonly TipOverlay[])[] => {
  const lanes: TipOverlay[][] = [];
  for (const overlay of overlays) {
    const free = lanes.find((lane) => !lane.some((placed) => overlaps(placed, overlay)));
    if (free) free.push(overlay);
    else lanes.push([overlay]);
  }
  return lanes;
};
