import type { Map } from 'immutable';
import type { Id, Iso, Ms } from '@/core/model/records/common';
import type { LessonActive } from '@/core/model/records/progress';
import type { Battle } from '@/core/model/records/tracks';
import type { LoadingStatus } from './common';

export interface LessonsActiveState {
  /** Confirmed by the service, by lesson id. */
  readonly lessonsActive: Map<Id, LessonActive>;
  /** Confirmed by the service, by session id. */
  readonly lessonsActiveSessions: Map<Id, LessonActive>;
  /** Changed here and not yet confirmed, by lesson id. */
  readonly lessonsActiveTemp: Map<Id, LessonActive>;
  readonly lessonsActiveTempSessions: Map<Id, LessonActive>;
  /** Attempts that the learner left by starting again. */
  readonly lessonsActiveArchiveTemp: Map<string, LessonActive>;
  readonly lessonsActiveHistory: Map<Id, Map<Id, LessonActive>>;
  readonly lastLessonsActiveByLearnerAndLesson: Map<Id, Map<Id, readonly LessonActive[]>>;
  readonly status: LoadingStatus;
  /** The service has told of them since this start: what the device kept may be of yesterday. */
  readonly hasFetchRecords: boolean;
  readonly statusSessions: LoadingStatus;
  readonly since: Iso | null;
  readonly sinceSessions: Iso | null;
  readonly timeSpentByCid: Map<string, Ms>;
  /** How far the learner is in what they have begun, in percent. */
  readonly progressByCid: Map<string, number>;
}

export interface BattlesState {
  readonly battles: Map<string, Battle>;
  readonly tempBattles: Map<string, Battle>;
  readonly battleActiveLessonUpdates: Map<string, LessonActive>;
  readonly status: LoadingStatus;
}
