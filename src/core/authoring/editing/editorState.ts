import { Map } from 'immutable';
import type { Id, Ms } from '@/core/model/records/common';
import type { AppState } from '@/core/store/state/AppState';
import type { AuthoredLesson } from '../records';
import type { Delta } from './diffPatcher';

/** One recorded change of an edited lesson. */
export interface LessonHistoryEntry {
  readonly _lessonId: Id;
  /** The lesson's version when it changed. */
  readonly sourceHistoryVersion?: number;
  readonly userInfos?: { readonly _id?: Id; readonly alias?: string };
  readonly changes?: LessonChange;
}

export interface LessonChange {
  readonly _id: Id;
  readonly diffPatch?: Delta;
  readonly sourceHistoryVersion?: number;
  readonly lastUpdate?: Ms;
  readonly creationDate?: Ms;
  /** It waits to be sent. */
  readonly toSynchronize?: boolean;
  /** It changed since it was sent, and waits to be sent again. */
  readonly toUpdate?: boolean;
  /** It was undone. */
  readonly archived?: boolean;
  /** It was undone, and a later edit took away the way back. */
  readonly deleted?: boolean;
}

export interface MemberLessonState {
  /** As last stored by the editor. */
  readonly lessons: Map<Id, AuthoredLesson>;
  /** As they were before local edits. */
  readonly originalLessons: Map<Id, AuthoredLesson>;
  /** The lesson as of the last recorded change: the next one is measured from here. */
  readonly lastSyncVersion?: AuthoredLesson;
  readonly autosave: { readonly data: Map<Id, readonly LessonHistoryEntry[]> };
  readonly isAutoSaveInProgress: boolean;
  readonly connectedUsers: Map<Id, unknown>;
  /** Date from which changed lessons are fetched. */
  readonly since: string | null;
}

export const initialMemberLessonState: MemberLessonState = {
  lessons: Map(),
  originalLessons: Map(),
  autosave: { data: Map() },
  isAutoSaveInProgress: false,
  connectedUsers: Map(),
  since: null,
};

interface MemberUserProfileState {
  readonly _id?: Id;
  readonly profile?: { readonly _id?: Id; readonly alias?: string };
}

/** The learners' app shares this code and has no editor: the slices are absent there. */
type EditorState = AppState & {
  readonly memberLesson?: MemberLessonState;
  readonly memberUserProfile?: MemberUserProfileState;
};

export const getMemberLesson = (state: AppState): MemberLessonState =>
  (state as EditorState).memberLesson ?? initialMemberLessonState;

export const getMemberUserProfile = (state: AppState): MemberUserProfileState =>
  (state as EditorState).memberUserProfile ?? {};
