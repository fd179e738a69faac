import type { LessonActive } from '@/core/model/records/progress';
import type { AppState } from '@/core/store/state/AppState';

/** The `_id` under which the service already holds this very attempt. */
export const getKnownServerId = ({ lessonsActive }: AppState, record: LessonActive): string | undefined => {
  const stored = record._lessonSessionId
    ? lessonsActive.lessonsActiveSessions.get(record._lessonSessionId)
    : lessonsActive.lessonsActive.get(record._lessonId);
  return stored?.clientId === record.clientId ? stored._id : undefined;
};
