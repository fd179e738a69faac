import type { LessonActive } from '../records/progress';

type MaybeRecord = Pick<LessonActive, 'achieved'> | null | undefined;

/** The attempt has come to its end, passed or not. */
export const isFinished = (lessonActive: MaybeRecord): boolean => lessonActive?.achieved === 100;

interface Begun {
  readonly lessonActive?: Pick<LessonActive, 'achieved' | 'attemptNumber'> | null;
  readonly lessonAchieved?: boolean;
}

/** What was once completed stays completed: a second attempt takes nothing away. */
export const wasCompleted = ({ lessonActive, lessonAchieved }: Begun): boolean =>
  isFinished(lessonActive) || (lessonActive?.attemptNumber ?? 0) > 1 || Boolean(lessonAchieved);

/** `isFinished` where older records count too: they carry the number as a text. */
export const isFullyAchieved = (lessonActive: MaybeRecord): boolean =>
  String(lessonActive?.achieved) === '100';
