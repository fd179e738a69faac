/*
 * Declares types alone, which tie the fields of a store action to its type; nothing here runs.
 * `ActionField` is the wide list of names, and `FieldsOfActions` says for single action types
 * which of them are needed and what they hold. The constants are imported as types because the
 * keys and `typeof` need no more than that. A constant has to keep its literal type to serve as a
 * key: widened to `string`, it would no longer compile here.
 */
import type { Map } from 'immutable';
import type { BuiltInMemberConfig } from '@/core/context/build/types';
import type { Id, Iso, Ms } from '@/core/model/records/common';
import type { Lesson } from '@/core/model/records/lessons';
import type { Avatar, MemberConfig } from '@/core/model/records/organisation';
import type { LessonActive } from '@/core/model/records/progress';
import type { CHANGE_PREFERRED_LOCALE, REMOVE_MERGE_TOKEN, SAVE_MERGE_TOKEN } from './actions/appActionTypes';
import type {
  ADD_LESSON_RATING,
  ARCHIVE_ACTIVE_LESSON,
  CHANGE_LOCALE,
  CHANGE_OWNER_MEMBER_ID,
  CLEAR_PARENT_CONFIG,
  CREATE_ACTIVE_LESSON,
  DELETE_TOTAL_TIME_SPENT,
  DISMISS_AVATAR_EVOLUTION,
  FINISH_ACTIVE_LESSON,
  FINISH_BATTLE_ACTIVE_LESSON,
  INIT_DESIGN,
  INIT_USER_FROM_TOKEN,
  LOGOUT,
  OVERRIDE_DEFAULT_DESIGN,
  PERSIST_CHAPTERS,
  PULL_LESSONS_FROM_DB,
  REMOVE_LESSONS_ACCESS,
  RESET_ACTIVE_LESSON,
  SAVE_CHAPTERS,
  SAVE_INITIAL_LOADED_LESSONS_CHAPTERS,
  SAVE_LESSON_DISPLAYED,
  SAVE_LESSON_MAX_LAST_UPDATE,
  SAVE_LESSON_SHELL,
  SAVE_OPEN_LESSON,
  SAVE_PROGRESS,
  SAVE_TOTAL_TIME_SPENT,
  SELECT_DESIGN,
  SETTLE_LESSONS_DATE,
  UPDATE_ACTIVE_LESSON,
  UPDATE_BATTLE_ACTIVE_LESSON,
} from './actions/generalActionTypes';
import type { SELECT_MEMBER_CONFIG } from './actions/memberActionTypes';
import type { LessonRating } from './state/activity';
import type { StoredChapter } from './state/lessons';
import type { LessonsActiveState } from './state/progress';
import type { MemberDesignState } from './state/users';

/**
 * Every field that an action may have beside its type. A name that isn't here is a slip, where it is given as where it is
 * read.
 */
export type ActionField =
  | 'payload'
  | 'originalData'
  | '_lessonId'
  | '_ownerMemberId'
  | 'actingAuthorisationId'
  | 'actingUserGroupId'
  | 'actingUserId'
  | 'action'
  | 'activeLesson'
  | 'activity'
  | 'activityCid'
  | 'answer'
  | 'appFlavour'
  | 'appliedPatches'
  | 'appName'
  | 'appState'
  | 'appVersion'
  | 'askedForReactivation'
  | 'askedSince'
  | 'avatar'
  | 'badgeId'
  | 'battle'
  | 'chapters'
  | 'cid'
  | 'code'
  | 'collections'
  | 'comment'
  | 'config'
  | 'data'
  | 'design'
  | 'designId'
  | 'discussion'
  | 'discussionId'
  | 'displayedLessons'
  | 'draft'
  | 'draftKey'
  | 'duration'
  | 'email'
  | 'exclude'
  | 'field'
  | 'filter'
  | 'filterKey'
  | 'filters'
  | 'forceRefreshKey'
  | 'freeze'
  | 'fullScreenOpen'
  | 'href'
  | 'id'
  | 'index'
  | 'integrationId'
  | 'integrationType'
  | 'isActive'
  | 'isFromJournal'
  | 'isFromOtherTab'
  | 'isListed'
  | 'isSharedDevice'
  | 'lesson'
  | 'lessonActiveSuccess'
  | 'lessonHistory'
  | 'lessonId'
  | 'lessons'
  | 'lessonShared'
  | 'lessonSuggestion'
  | 'like'
  | 'locale'
  | 'logoutConfig'
  | 'managerId'
  | 'newConfig'
  | 'newPriority'
  | 'notification'
  | 'oldActiveLesson'
  | 'originalLesson'
  | 'overrideDesign'
  | 'params'
  | 'points'
  | 'pointsWon'
  | 'portal'
  | 'portalType'
  | 'progressByCid'
  | 'props'
  | 'questionId'
  | 'questionIds'
  | 'questions'
  | 'rating'
  | 'readNumber'
  | 'removeTimeStamp'
  | 'requestNumber'
  | 'res'
  | 'revision'
  | 'sessionId'
  | 'show'
  | 'since'
  | 'size'
  | 'slice'
  | 'startTime'
  | 'state'
  | 'status'
  | 'subType'
  | 'timestamp'
  | 'tip'
  | 'tipCid'
  | 'tipsActive'
  | 'tipsId'
  | 'tipsShared'
  | 'token'
  | 'track'
  | 'trackIds'
  | 'translatedText'
  | 'updateDate'
  | 'used'
  | 'user'
  | 'userGroupId'
  | 'userId'
  | 'value'
  | 'values'
  | 'version'
  | 'versionId'
  | 'windowDimensions';

/**
 * Shared by the lines that create, update and finish an attempt. The attempt lies in `payload`
 * here, while archiving and resetting carry it as `activeLesson`, so code that handles both kinds
 * has to read different fields.
 */
interface ChangedAttempt {
  readonly payload: LessonActive;
  readonly timestamp: Ms;
}

/**
 * Both flags may be left out. The session middleware reads a missing `fromAuthError` as false: the
 * session then counts as ended by its user, and only with true is it kept as the refused one.
 */
export interface LogoutConfig {
  /** The design stays as it is. */
  readonly keepDesign?: boolean;
  /** The service refused the token. */
  readonly fromAuthError?: boolean;
}

/** By the lesson's id: as a list, or by their own ids. */
export type ChaptersByLesson = Readonly<
  Record<Id, Readonly<Record<Id, StoredChapter>> | readonly StoredChapter[]>
>;

/**
 * What an action says, by its type. One whose type isn't here may have any field of the list above: give it its line when
 * you touch it. A function that makes such an action returns `ActionOf<typeof ITS_TYPE>`, or nobody looks at its fields.
 */
export interface FieldsOfActions {
  readonly [ADD_LESSON_RATING]: { readonly rating: LessonRating };
  /**
   * Takes the same chapters as `SAVE_CHAPTERS`, with two fields that may be missing. `askedSince`
   * can also be null, so a reader meets three cases: a date, null and no field at all.
   */
  readonly [PERSIST_CHAPTERS]: {
    readonly chapters: ChaptersByLesson;
    readonly isListed?: boolean;
    readonly askedSince?: Iso | null;
  };
  readonly [PULL_LESSONS_FROM_DB]: { readonly lessonId: Id };
  readonly [REMOVE_LESSONS_ACCESS]: { readonly payload: readonly Id[] };
  /**
   * The chapters of a lesson may be an array or a record by chapter id. Tell the two apart before
   * looking one up by its id, since an array would be read by position.
   */
  readonly [SAVE_CHAPTERS]: { readonly chapters: ChaptersByLesson };
  readonly [SAVE_INITIAL_LOADED_LESSONS_CHAPTERS]: { readonly displayedLessons: Readonly<Record<Id, Id>> };
  readonly [SAVE_LESSON_DISPLAYED]: { readonly lessonId: Id };
  /**
   * `since` is needed twice, beside the type and inside `originalData`, and either may be null.
   * The type doesn't compare the two values, so whoever makes the action has to give both.
   */
  readonly [SAVE_LESSON_MAX_LAST_UPDATE]: {
    readonly since: Iso | null;
    readonly locale?: string;
    readonly trackIds?: readonly Id[];
    readonly originalData: { readonly since: Iso | null };
  };
  /**
   * An Immutable `Map`, not a plain record like the chapters above: a lesson is read with
   * `get(id)`, not with brackets.
   */
  readonly [SAVE_LESSON_SHELL]: { readonly lessons: Map<Id, Lesson> };
  /** Without a lesson, none is open any more. */
  readonly [SAVE_OPEN_LESSON]: { readonly lessonId?: Id };
  readonly [SETTLE_LESSONS_DATE]: { readonly since: Iso | null };

  readonly [ARCHIVE_ACTIVE_LESSON]: { readonly activeLesson: LessonActive; readonly timestamp: Ms };
  readonly [CREATE_ACTIVE_LESSON]: ChangedAttempt;
  /**
   * Names the attempt by its `cid` inside `payload`, just as `SAVE_TOTAL_TIME_SPENT` does, so that
   * both can point at the same entry.
   */
  readonly [DELETE_TOTAL_TIME_SPENT]: { readonly payload: { readonly cid: string } };
  readonly [FINISH_ACTIVE_LESSON]: ChangedAttempt & { readonly lessonActiveSuccess: boolean };
  /**
   * Derived from the line above, so a field added there appears here too, but as an optional one.
   * Even `payload` and `timestamp` may be missing: check them before use.
   */
  readonly [FINISH_BATTLE_ACTIVE_LESSON]: Partial<FieldsOfActions[typeof FINISH_ACTIVE_LESSON]>;
  /**
   * Needs both attempts, under names of their own; swapped by mistake they would still compile, as
   * they have the same type.
   */
  readonly [RESET_ACTIVE_LESSON]: {
    readonly activeLesson: LessonActive;
    readonly oldActiveLesson: LessonActive;
    readonly timestamp: Ms;
  };
  /**
   * Takes its type from the state, so a change of `progressByCid` there reaches this action
   * without an edit here.
   */
  readonly [SAVE_PROGRESS]: Pick<LessonsActiveState, 'progressByCid'>;
  readonly [SAVE_TOTAL_TIME_SPENT]: {
    readonly payload: { readonly cid: string; readonly timeSpent: number };
  };
  readonly [UPDATE_ACTIVE_LESSON]: ChangedAttempt;
  readonly [UPDATE_BATTLE_ACTIVE_LESSON]: ChangedAttempt;

  readonly [CHANGE_LOCALE]: { readonly locale: string };
  /**
   * Null is allowed, but the field itself can't be left out: an action without it doesn't fit.
   */
  readonly [CHANGE_OWNER_MEMBER_ID]: { readonly _ownerMemberId: Id | null };
  readonly [CHANGE_PREFERRED_LOCALE]: { readonly locale: string };
  readonly [INIT_USER_FROM_TOKEN]: { readonly token: string };
  /**
   * Both fields are optional, so a bare `{ type: LOGOUT }` is complete. The session middleware
   * sends just that when somebody else signs in over a running session.
   */
  readonly [LOGOUT]: { readonly logoutConfig?: LogoutConfig; readonly _ownerMemberId?: Id | null };
  /**
   * `object` asks for no field: the type of the action says everything.
   */
  readonly [REMOVE_MERGE_TOKEN]: object;
  readonly [SAVE_MERGE_TOKEN]: { readonly token: string };

  readonly [CLEAR_PARENT_CONFIG]: object;
  /**
   * `points` borrows its type from `Avatar`, so the two can't drift apart.
   */
  readonly [DISMISS_AVATAR_EVOLUTION]: { readonly avatar: Avatar; readonly points: Avatar['points'] };
  readonly [INIT_DESIGN]: { readonly design: BuiltInMemberConfig };
  readonly [OVERRIDE_DEFAULT_DESIGN]: { readonly overrideDesign: MemberDesignState['defaultDesign'] };
  readonly [SELECT_DESIGN]: { readonly designId: Id };
  /**
   * Any part of the configuration fits, down to an empty object, so a missing field says nothing
   * about its value.
   */
  readonly [SELECT_MEMBER_CONFIG]: { readonly newConfig: Partial<MemberConfig> };
}
