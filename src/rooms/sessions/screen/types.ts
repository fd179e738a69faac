import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { LessonSession } from '@/core/model/records/tracks';

/** What every screen of a session is given. */
export interface SessionScreenProps {
  readonly session: LessonSession;
  /** For learners with their record of this session. */
  readonly lesson: DecoratedLesson;
  /** Commands and changes come through. */
  readonly isConnected: boolean;
}

/** In a session that its presenter leads step by step. */
export interface LiveScreenProps extends SessionScreenProps {
  readonly isPresenter: boolean;
}
