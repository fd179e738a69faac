import { isFinished } from '@/core/model/progress/achievement';
import type { LessonActive } from '@/core/model/records/progress';

// An attempt may end elsewhere while it is open here: on another device, in another tab, or because somebody else judges
// it. Whoever was in it still wants to see what it brought.

type MaybeRecord = LessonActive | null | undefined;

const running = new Set<string>();

/** Another attempt may have taken its place meanwhile: what counts is whose results they are. */
const keyOf = ({ _lessonId, _lessonSessionId, battleId }: LessonActive): string =>
  [_lessonId, _lessonSessionId, battleId].join(' ');

export const noteRunningAttempt = (record: MaybeRecord): void => {
  if (record && !isFinished(record)) running.add(keyOf(record));
};

/** Its result has shown, or the learner has left. */
export const forgetRunningAttempt = (record: MaybeRecord): void => {
  if (record) running.delete(keyOf(record));
};

export const isResultUnseen = (record: MaybeRecord): boolean =>
  Boolean(record && isFinished(record) && running.has(keyOf(record)));
