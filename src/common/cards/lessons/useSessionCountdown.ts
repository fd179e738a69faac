import { isSessionLesson } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { getTimeUntilNextSession } from '@/core/model/session/sessions';
import { useAppSelector } from '@/core/store/hooks';

/** When the learner's next session of a lesson taken at a date begins: "in 2 days". */
export const useSessionCountdown = (lesson: DecoratedLesson): string | undefined =>
  useAppSelector((state) =>
    isSessionLesson(lesson) ? getTimeUntilNextSession(state, lesson._id) : undefined,
  );
