import type { Ms } from '@/core/model/records/common';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const DAY = 24 * 60 * MINUTE;
/** Somebody may be waiting for it. */
const URGENT_REST = 5 * SECOND;
/** So often a file has failed by itself, not with its line. */
const NO_ACCIDENT = 2;

/** The host has answered, and doesn't give the file. */
export class Refusal extends Error {
  constructor(readonly status: number) {
    super(`The file was refused: ${status}`);
  }
}

/** The line broke after something had come, and the rest can come later. */
export class Interrupted extends Error {}

/** What had come was no use, and has to come once more. */
export class InVain extends Error {}

/** It would come, but there is no room for it now, or nobody wants it any more. */
export class Declined extends Error {}

/** Nothing may go for it that takes up enough. */
export class NoRoom extends Declined {}

/** A package that can't be unpacked. */
export class BadPackage extends Error {}

const MISSING: ReadonlySet<number> = new Set([400, 404, 410]);

interface Tried {
  readonly extension: string;
  readonly tries: number;
  readonly refusedAt: Ms | null;
  readonly isUrgent: number;
}

export interface NextTry {
  readonly tries: number;
  readonly nextTry: Ms;
  /** Since when it has been missing. */
  readonly refusedAt: Ms | null;
  /** It is not asked for again until a new version names it. */
  readonly isHopeless?: boolean;
}

interface Circumstances {
  readonly now: Ms;
  /** Other files of its host have come since it was last asked for. */
  readonly doOthersCome?: boolean;
  /** The service has answered since then. */
  readonly hasLine?: boolean;
}

/**
 * Failures of the line cost a file nothing: its host rests. What the host refuses, or what fails while others come, is asked
 * for ever more rarely.
 */
export const planNextTry = (
  { extension, tries, refusedAt, isUrgent }: Tried,
  failure: unknown,
  { now, doOthersCome = false, hasLine = false }: Circumstances,
): NextTry => {
  if (failure instanceof Interrupted) return { tries: 0, nextTry: 0, refusedAt: null };
  if (failure instanceof Declined) return { tries: Math.max(1, tries), nextTry: now + MINUTE, refusedAt };
  const later = { tries: tries + 1, nextTry: now + Math.min(DAY, MINUTE * 2 ** tries) };
  if (failure instanceof InVain) return { ...later, refusedAt };
  if (failure instanceof BadPackage) return { ...later, refusedAt, isHopeless: true };
  if (!(failure instanceof Refusal)) {
    const triesByNow = doOthersCome || (hasLine && tries >= NO_ACCIDENT) ? tries + 1 : tries;
    const rest = (isUrgent ? URGENT_REST : MINUTE) * 2 ** Math.max(0, triesByNow - 1);
    return { tries: triesByNow, nextTry: now + Math.min(DAY, rest), refusedAt };
  }

  const isMissing = MISSING.has(failure.status);
  const since = isMissing ? (refusedAt ?? now) : null;
  // One bad day of a host is not the end of a file. The service itself can run a course that can't be had.
  const isGone = since !== null && now - since >= DAY;
  const isHopeless = extension === 'zip' ? isMissing || tries > 0 : isGone;
  return { ...later, refusedAt: since, isHopeless };
};
