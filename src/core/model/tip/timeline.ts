import type { Ms } from '../records/common';
import type { Tip, TipAsset, TipOverlay, TipTimelinePart } from '../records/tips';
import { getTipVideoMetaData, getTipVideoOverlays } from './getters';

// A film is made of parts that play one after the other. Each is a stretch of an asset, or one picture that stands still.

type MaybeTip = Tip | null | undefined;
type MaybePart = TipTimelinePart | null | undefined;

const NO_PARTS: readonly TipTimelinePart[] = [];
const NO_ASSETS: readonly TipAsset[] = [];

export const getTipsTimeline = (tip: MaybeTip): readonly TipTimelinePart[] =>
  getTipVideoMetaData(tip)?.timeline ?? NO_PARTS;

export const getTipAssets = (tip: MaybeTip): readonly TipAsset[] =>
  getTipVideoMetaData(tip)?.assets ?? NO_ASSETS;

export const getTipsAssetFromTimelinePart = (tip: MaybeTip, part: MaybePart): TipAsset | undefined =>
  part ? getTipAssets(tip).find(({ cid }) => cid === part.assetId) : undefined;

/** What is on the device needs no line. */
export const getAssetUrl = (asset: TipAsset | undefined): string | undefined => asset?.localUrl || asset?.url;

export const getPartDuration = (part: MaybePart): Ms => part?.duration ?? 0;

export const sumDurations = (parts: readonly TipTimelinePart[]): Ms =>
  parts.reduce((sum, part) => sum + getPartDuration(part), 0);

export const getTipVideoDuration = (tip: MaybeTip): Ms => sumDurations(getTipsTimeline(tip));

/** How much of the asset passes in a moment of the film: 0 for a still picture. */
export const getTimelinePartSpeedRatio = (part: MaybePart): number => {
  const length = (part?.endPos ?? 0) - (part?.startPos ?? 0);
  return length === 0 ? 0 : length / (getPartDuration(part) || length);
};

export const isTimelinePausedPart = (part: MaybePart): boolean => getTimelinePartSpeedRatio(part) === 0;

/** A part, and where it stands in the film. */
interface PlacedPart {
  readonly part: TipTimelinePart;
  readonly index: number;
  readonly start: Ms;
  readonly end: Ms;
}

export const placeParts = (parts: readonly TipTimelinePart[]): readonly PlacedPart[] => {
  let end = 0;
  return parts.map((part, index) => {
    const start = end;
    end += getPartDuration(part);
    return { part, index, start, end };
  });
};

/** What plays at a moment. The very end belongs to the last part, and so does all that comes after. */
export const findPartAt = (tip: MaybeTip, position: Ms = 0): PlacedPart | undefined => {
  const placed = placeParts(getTipsTimeline(tip));
  return placed.find(({ end }) => position < end) ?? placed.at(-1);
};

/** The place in the asset that a moment of the film shows. */
export const getAssetPositionAtPos = (tip: MaybeTip, position: Ms = 0): Ms | null => {
  const found = findPartAt(tip, position);
  if (!found) return null;
  const { part, start, end } = found;
  const passed = Math.min(Math.max(position, start), end) - start;
  return (part.startPos ?? 0) + getTimelinePartSpeedRatio(part) * passed;
};

/** The text that lies on a still picture. */
export const getTimelinePartLinkedOverlay = (tip: MaybeTip, part: MaybePart): TipOverlay | undefined =>
  part
    ? getTipVideoOverlays(tip).find(({ linkedTimelinePart }) => linkedTimelinePart === part.cid)
    : undefined;

/** The still picture at a moment of the film as it would be without `excluded`. */
export const getPausedTimelinePartAtPos = (
  tip: MaybeTip,
  position: Ms,
  excluded?: MaybePart,
): TipTimelinePart | null => {
  const parts = getTipsTimeline(tip).filter(({ cid }) => cid !== excluded?.cid);
  const isLast = (part: TipTimelinePart): boolean => part.cid === getTipsTimeline(tip).at(-1)?.cid;
  return (
    placeParts(parts).find(
      ({ part, start, end }) =>
        isTimelinePausedPart(part) &&
        position >= start &&
        (position < end || (position === end && isLast(part))),
    )?.part ?? null
  );
};

/** Still pictures of an asset, one for each of its seconds. */
type Frames<Frame> = { readonly get: (assetCid: string) => readonly Frame[] | undefined };

/** The pictures that stand for a part on the strip of the editor. */
export const getTimelinePartFrames = <Frame>(
  frames: Frames<Frame>,
  part: MaybePart,
): readonly (Frame | undefined)[] => {
  const ofAsset = frames.get(part?.assetId ?? '');
  if (!part || !ofAsset) return [];
  const first = Math.floor((part.startPos ?? 0) / 1000);
  const ratio = getTimelinePartSpeedRatio(part);
  return Array.from(
    { length: Math.floor(getPartDuration(part) / 1000) },
    (_, second) => ofAsset[Math.trunc(first + second * ratio)],
  );
};
