import type { Id, Ms } from '@/model/records/common';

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
