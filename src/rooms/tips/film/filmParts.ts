import type { Ms } from '@/core/model/records/common';
import type { Tip } from '@/core/model/records/tips';
import { getTipVideoUrl } from '@/core/model/tip/getters';
import {
  getAssetUrl,
  getTipsAssetFromTimelinePart,
  getTipsTimeline,
  placeParts,
} from '@/core/model/tip/timeline';

/** A stretch of a file, and when it plays. */
interface FilmPart {
  readonly url: string;
  /** When it plays in the film. */
  readonly start: Ms;
  readonly end: Ms;
  /** What it shows of the file. Both are the same for a picture that stands still. */
  readonly from: Ms;
  readonly to: Ms;
  /** Its picture isn't square: the edges would be cut. */
  readonly isShownWhole: boolean;
}

/** How far the ratio of a square picture may be from 1. */
const SQUARE_WITHIN = 0.01;

/**
 * What a tip plays. A film that was made into one file is a part of its own; how long that is shows once it is loaded.
 * Empty when the tip has no film, or when a file of it is missing.
 */
export const getFilmParts = (tip: Tip, fileDuration: Ms): readonly FilmPart[] => {
  const file = getTipVideoUrl(tip);
  if (file)
    return [{ url: file, start: 0, end: fileDuration, from: 0, to: fileDuration, isShownWhole: false }];
  const parts = placeParts(getTipsTimeline(tip)).map(({ part, start, end }) => {
    const asset = getTipsAssetFromTimelinePart(tip, part);
    return {
      url: getAssetUrl(asset) ?? '',
      start,
      end,
      from: part.startPos ?? 0,
      to: part.endPos ?? 0,
      isShownWhole: Math.abs((asset?.ratio ?? 1) - 1) >= SQUARE_WITHIN,
    };
  });
  return parts.every(({ url }) => url) ? parts : [];
};

export const isStill = ({ from, to }: FilmPart): boolean => from === to;

/** The very end belongs to the last part. */
export const findPartIndex = (parts: readonly FilmPart[], time: Ms): number => {
  const index = parts.findIndex(({ end }) => time < end);
  return index < 0 ? Math.max(0, parts.length - 1) : index;
};

const getSpeed = ({ start, end, from, to }: FilmPart): number => (to - from) / (end - start || 1);

/** The place in its file that a part shows at a moment of the film. */
export const toFileTime = (part: FilmPart, time: Ms): Ms =>
  part.from + getSpeed(part) * (Math.min(Math.max(time, part.start), part.end) - part.start);

export const toFilmTime = (part: FilmPart, fileTime: Ms): Ms =>
  isStill(part)
    ? part.start
    : Math.min(Math.max(part.start + (fileTime - part.from) / getSpeed(part), part.start), part.end);
