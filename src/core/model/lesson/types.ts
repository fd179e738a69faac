import type { Lesson } from '../records/lessons';
import type { LessonActive } from '../records/progress';
import type { LessonSession } from '../records/tracks';

/** A lesson as the screens read it: what the device knows of the learner stands beside what the service sent. */
export interface DecoratedLesson extends Lesson {
  /** Null for the presenter of the session through which the lesson is opened. */
  readonly lessonActive?: LessonActive | null;
  /** The present attempt is finished. */
  readonly lessonAchieved?: boolean;
  /** How far the learner was when the lesson's chapters were here the last time; absent while they are. */
  readonly keptProgress?: number;
  readonly session?: LessonSession;
  readonly isSemanticSearch?: boolean;
}
