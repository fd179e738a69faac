import type { Box, Id, Iso, Ms } from './common';

/** Place of a tap on an image map, in the units of its canvas. */
export type ResultPosition = Pick<Box, 'left' | 'top'>;

/**
 * One result of an answer. Most questions give `type` and `value`; label matching gives `_id` (the zone),
 * `labelName` and `value` (the label's zone) instead. A value of -1 stands for "no answer in time".
 */
export interface AnswerResult {
  readonly type?: 'choice-ref' | 'text' | 'number' | 'free-text';
  readonly value: string | number;
  readonly position?: ResultPosition;
  readonly _id?: Id;
  readonly labelName?: string;
}

export interface Answer {
  readonly _questionId: Id;
  readonly startTimeStamp: Ms;
  readonly endTimeStamp?: Ms;
  readonly validation?: { readonly isForcedValid?: boolean };
  readonly results: readonly AnswerResult[];
}

interface Evaluation {
  readonly _quizzId: Id;
  readonly startTimeStamp: Ms;
  readonly endTimeStamp?: Ms;
}

interface ViewedContent {
  readonly _chapterId: Id;
  readonly viewed: boolean;
  readonly startTimeStamp: Ms;
  readonly endTimeStamp?: Ms;
}

export interface ViewedContentPage {
  readonly _contentPageId: Id;
  readonly viewed: boolean;
  readonly hasSeenMedia?: boolean;
  readonly startTimeStamp: Ms;
  readonly endTimeStamp?: Ms;
}

export interface ScormTracking {
  /** The page that holds the package, which may be a chapter's first page. */
  readonly _chapterId: Id;
  readonly score?: {
    readonly min?: number;
    readonly max?: number;
    readonly scaled?: number;
    readonly raw?: number;
  };
  readonly completion?: string;
  readonly success?: string;
  readonly status?: string;
  readonly progression?: number;
  readonly suspend_data?: string;
  readonly lesson_location?: string;
  readonly session_time?: string;
  /** Of all sittings. */
  readonly total_time?: string;
  readonly interactions?: readonly unknown[];
  readonly objectives?: readonly unknown[];
}

export interface TodoTaskTracking {
  readonly guid: string;
  readonly done?: boolean;
  readonly optional?: boolean;
}

export interface TodoListTracking {
  readonly _chapterId: Id;
  readonly _contentPageId: Id;
  readonly tasksTracking?: readonly TodoTaskTracking[];
}

interface LessonActiveStats {
  readonly progressInPercent?: number;
  readonly success?: boolean;
  readonly isPerfectScore?: boolean;
}

/** The learner's progress on one lesson. It has a `clientId` from birth and an `_id` once the service knows it. */
export interface LessonActive {
  readonly _id?: Id;
  readonly clientId: string;
  readonly _userId: Id;
  readonly _lessonId: Id;
  readonly _lessonSessionId?: Id;
  readonly lessonVersion?: number;
  /** Absent for the first attempt, 2 for the second. */
  readonly attemptNumber?: number;
  readonly type?: 'battle';
  readonly battleId?: string;
  readonly drawQuestions?: readonly Id[];
  readonly entryQuizzAnswers?: readonly Answer[];
  readonly answers?: readonly Answer[];
  readonly archivedEntryQuizzAnswers?: readonly Answer[];
  readonly archivedAnswers?: readonly Answer[];
  readonly evaluations?: readonly Evaluation[];
  readonly viewedContent?: readonly ViewedContent[];
  readonly viewedContentPages?: readonly ViewedContentPage[];
  readonly scormTrackings?: readonly ScormTracking[];
  readonly todoListTrackings?: readonly TodoListTracking[];
  /** 100 = finished. */
  readonly achieved?: number;
  readonly stats?: LessonActiveStats;
  readonly signature?: { readonly _sessionId?: Id; readonly signatureBase64?: string };

  /** Device time of the last local change. It never leaves the device. */
  readonly updateTimeStamp?: Ms;

  // Worked out by the service:
  /** Which attempt it was, counted from 1. */
  readonly version?: number;
  readonly nbLessonSuccess?: number;
  readonly score?: number;
  readonly successRate?: number;
  readonly timeSpent?: Ms;
  readonly startDate?: Iso;
  readonly lastDate?: Iso;
}
