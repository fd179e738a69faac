import type { Map } from 'immutable';
import type { Id, Iso, Ms } from '@/core/model/records/common';
import type { LessonActivity } from '@/core/model/records/lessons';
import type { Avatar, BadgeRule } from '@/core/model/records/organisation';
import type { ScoreEntry } from '@/core/model/records/people';
import type { AnswerResult } from '@/core/model/records/progress';
import type { RevisionQuestion } from '@/core/model/records/questions';
import type { LessonSession } from '@/core/model/records/tracks';
import type { Cursor, LoadingStatus } from './common';

export interface LessonRating {
  readonly _memberId?: Id;
  readonly type: 'review';
  readonly score: number;
  readonly _lessonId: Id;
}

export interface LessonsActivityState {
  readonly lessonsActivity: Map<Id, LessonActivity>;
  /** The user's own, until the service has them; one a lesson. */
  readonly lessonRatingsTemp: Map<Id, LessonRating>;
  readonly hasFetchLessonsActivity: boolean;
  readonly status: LoadingStatus;
}

export interface LessonSessionState {
  readonly lessonSessions: Map<Id, LessonSession>;
  readonly registeredSessions?: Map<Id, LessonSession>;
  /** While the device's long list is still to be read: what home shows of it. The records lack most of the other people. */
  readonly brief?: Map<Id, LessonSession> | undefined;
  readonly hasFetchByLessonId: Map<Id, true>;
  readonly status: LoadingStatus;
  readonly since: Iso | null;
}

export interface AvatarsState extends Cursor {
  /** By "level-" and the level's rank. */
  readonly avatars: Map<string, Avatar>;
  readonly status: LoadingStatus;
}

export interface BadgeRulesState {
  readonly badgeRules: Map<Id, BadgeRule>;
  readonly badgesToMarkAsRead: Map<Id, Id>;
  readonly status: LoadingStatus;
  readonly since: Iso | null;
}

export interface RevisionAnswer {
  readonly _questionId: Id;
  readonly results: readonly AnswerResult[];
  readonly validated?: boolean;
}

export interface RevisionState {
  readonly startTime: Ms | null;
  /** Of the session before, once it was left. */
  readonly lastStartTime?: Ms | null;
  readonly duration: Ms;
  readonly currentQuestionIndex: number;
  readonly questionIds: readonly Id[];
  /** As they were at the start: the service may pick others while the learner plays. */
  readonly questions: Map<Id, RevisionQuestion>;
  readonly answers: Map<Id, RevisionAnswer>;
}

interface RevisionEntry {
  readonly _questionId: Id;
  readonly _chapterId?: Id;
  readonly _lessonId: Id;
  readonly results: readonly AnswerResult[];
  readonly timestamp: Ms;
}

/** One memorize session as it is sent. */
export interface Revision {
  readonly cid: string;
  readonly _ownerUserId?: Id;
  readonly startTimeStamp: Ms;
  /** Absent until the learner has come to the end. */
  readonly endTimeStamp?: Ms;
  readonly answers: readonly RevisionEntry[];
}

export interface RevisionsState {
  readonly revisions: Map<string, Revision>;
  readonly status: LoadingStatus;
  readonly questions: Map<Id, RevisionQuestion>;
  readonly questionsStatus: LoadingStatus;
}

export interface GroupScore {
  readonly groupId: Id;
  readonly groupName?: string;
  readonly scoreMap?: readonly ScoreEntry[];
}

export interface ScoreState {
  readonly scores: Map<Id, GroupScore>;
  readonly scoreByCapsule: Map<Id, readonly ScoreEntry[]>;
  readonly loadingStatusByCapsule: Map<Id, 'loading' | 'loaded'>;
  readonly status: LoadingStatus;
}

export interface LessonShare {
  readonly clientId: string;
  readonly _lessonId: Id;
  readonly _userId: Id;
}

export interface TipsShare {
  readonly clientId: string;
  readonly _tipsId: Id;
  readonly _userId: Id;
}

export interface ShareState {
  readonly lessonsSharedTemp: Map<string, LessonShare>;
  readonly tipsSharedTemp: Map<string, TipsShare>;
}

/** One measured activity of the user. */
export interface UserActivity {
  readonly cid: string;
  readonly _id?: Id;
  readonly startDate: Date | Iso;
  readonly type: string;
  readonly duration: Ms;
  readonly _lessonId?: Id;
  readonly _lessonActiveCid?: string;
  readonly _tipsId?: Id;
  readonly _tipsActiveCid?: string;
  readonly integrationType?: string;
}

export interface UserActivityState {
  readonly lastPulseTimestamp: Ms | null;
  readonly userActivitiesToUpdate: Map<string, UserActivity>;
  readonly userActivitiesToFinish: Map<string, UserActivity>;
  /** What was typed into a form and not sent yet. */
  readonly formDrafts: Map<string, Readonly<Record<string, unknown>>>;
}
