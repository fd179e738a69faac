import type { Ms } from '@/core/model/records/common';

/** A stretch of a file, and when it plays. */
export interface MediaPart {
  readonly url: string;
  /** When it plays in the whole. */
  readonly start: Ms;
  readonly end: Ms;
  /** What it plays of the file. Both are the same for a picture that stands still. */
  readonly from: Ms;
  readonly to: Ms;
  /** Its picture isn't square: the edges would be cut. */
  readonly isShownWhole?: boolean;
}

/** How long a file is shows once it is loaded. */
export const getWholeFile = (url: string, duration: Ms): readonly MediaPart[] =>
  url ? [{ url, start: 0, end: duration, from: 0, to: duration }] : [];

export const isStill = ({ from, to }: MediaPart): boolean => from === to;

/** The very end belongs to the last part. */
export const findPartIndex = (parts: readonly MediaPart[], time: Ms): number => {
  const index = parts.findIndex(({ end }) => time < end);
  return index < 0 ? Math.max(0, parts.length - 1) : index;
};

const getSpeed = ({ start, end, from, to }: MediaPart): number => (to - from) / (end - start || 1);

/** The place in its file that a part shows at a moment of the whole. */
export const toFileTime = (part: MediaPart, time: Ms): Ms =>
  part.from + getSpeed(part) * (Math.min(Math.max(time, part.start), part.end) - part.start);

export const toWholeTime = (part: MediaPart, fileTime: Ms): Ms =>
  isStill(part)
    ? part.start
    : Math.min(Math.max(part.start + (fileTime - part.from) / getSpeed(part), part.start), part.end);
