import type { LessonActive } from '../records/progress';

type MaybeRecord = Pick<LessonActive, 'achieved'> | null | undefined;

/** The attempt has come to its end, passed or not. */
export const isFinished = (lessonActive: MaybeRecord): boolean => lessonActive?.achieved === 100;

/** The same where older records count too: they carry the number as a text. */
export const isFullyAchieved = (lessonActive: MaybeRecord): boolean =>
  String(lessonActive?.achieved) === '100';
