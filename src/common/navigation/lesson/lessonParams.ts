import type { Id, Ms } from '@/core/model/records/common';

/** Lessons played against the clock: times in milliseconds. */
export interface Challenge {
  readonly start: Ms;
  readonly duration: Ms;
  readonly nbLessonsCompleted?: number;
}

/** Whose record of which lesson is played. Every screen of a lesson shares them. */
export interface LessonParams {
  readonly lessonId?: Id;
  readonly sessionId?: Id;
  readonly selectedBattleId?: string;
  readonly challenge?: Challenge | true;
  readonly reviewedUserId?: Id;
  readonly reviewedLessonActiveId?: Id;
  readonly soloMode?: boolean;
  /** The session was opened by its code: registering needs no asking. */
  readonly forceRegister?: boolean;
}

/** Without its times a challenge says no more than that there is one. */
export const isSprint = (challenge: LessonParams['challenge']): challenge is Challenge =>
  typeof challenge === 'object' && Number.isFinite(challenge.start) && Number.isFinite(challenge.duration);

/**
 * What the address of a step says besides its place: whose record is played. Opened again, it must not lead to another
 * one.
 */
export const getAddressParams = ({
  selectedBattleId,
  sessionId,
  reviewedUserId,
  reviewedLessonActiveId,
  challenge,
}: LessonParams): Readonly<Record<string, string>> =>
  Object.fromEntries(
    Object.entries({
      selectedBattleId,
      sessionId,
      reviewedUserId,
      reviewedLessonActiveId,
      challenge: isSprint(challenge) ? `${challenge.start}-${challenge.duration}` : undefined,
    }).filter((entry): entry is [string, string] => Boolean(entry[1])),
  );

/** A sprint as an address tells it. */
export const readChallenge = (text: unknown): LessonParams['challenge'] => {
  const [, start, duration] = /^(\d+)-(\d+)$/.exec(String(text)) ?? [];
  return start && duration ? { start: Number(start), duration: Number(duration) } : undefined;
};
