/*
 * Describes the state about teams: managed groups and users, distributed contents, coaching and
 * milestones. Most collections are Immutable Maps by Id with a LoadingStatus beside them.
 * Everything is readonly, so a reducer has to build a new object, and a change to a Map takes
 * effect only through the Map it returns.
 */
import type { Map } from 'immutable';
import type { CoachingGroups, Milestone } from '@/model/records/coaching';
import type { Id } from '@/model/records/common';
import type { UserGroup } from '@/model/records/organisation';
import type { ManagedUser } from '@/model/records/people';
import type { LessonSession } from '@/model/records/tracks';
import type { LoadingStatus } from './common';
import type { Period, TimeSpentStats } from './users';

/**
 * Every figure but the id is unknown to the compiler and has to be narrowed before use.
 */
export interface GroupStats {
  readonly _groupId: Id;
  readonly [figure: string]: unknown;
}

/**
 * All parts are optional, so a reader has to cope with a group that has, say, its lists but no
 * details yet.
 */
export interface ManagedGroupContent {
  readonly lessonList?: readonly unknown[];
  readonly trackList?: readonly unknown[];
  readonly lessonDetails?: Map<Id, unknown>;
  readonly trackDetails?: Map<Id, unknown>;
}

export interface ManagerState {
  readonly userGroups: Map<Id, UserGroup>;
  readonly userGroupsLoadingStatus: LoadingStatus;
  readonly usersByGroup: Map<Id, { readonly userList: Map<Id, ManagedUser> }>;
  readonly usersByGroupLoadingStatus: LoadingStatus;
  readonly globalStats: Map<Id, GroupStats>;
  readonly globalStatsLoadingStatus: LoadingStatus;
  readonly userStats: Readonly<Record<string, unknown>>;
  readonly userStatsLoadingStatus: LoadingStatus;
  readonly userTimeSpentStats: Map<Id, TimeSpentStats>;
  readonly userTimeSpentStatsLoadingStatus: LoadingStatus;
  readonly userTimeSpentFilters: Map<Id, Period>;
  /**
   * Two levels of Maps: a lookup takes two ids, and either step may find nothing.
   */
  readonly userLessonStats: Map<Id, Map<Id, unknown>>;
  /**
   * One status per id, so that requests for different ids don't overwrite each other's. An id
   * without an entry gives undefined.
   */
  readonly userLessonStatsLoading: Map<Id, LoadingStatus>;
  readonly userCertificates: Map<Id, unknown>;
  readonly userCertificatesLoading: LoadingStatus;
  readonly userUserGroups: Map<Id, unknown>;
  readonly userUserGroupsLoading: Map<Id, LoadingStatus>;
  readonly managedUsersSessions: Map<Id, LessonSession>;
  readonly managedUsersSessionsLoadingStatus: LoadingStatus;
  readonly deactivateUserLoadingStatus: LoadingStatus;
  /**
   * Serves as a set. The value can't be false, so an id is taken back by deleting its key.
   */
  readonly ignoreUserDeactivationWarnings: Map<Id, true>;
  readonly managerContentByGroup: Map<Id, ManagedGroupContent>;
  readonly managerContentByGroupStatus: LoadingStatus;
  readonly managerAskForReactivationGroupUsers?: Map<Id, readonly ManagedUser[]>;
}

export interface DistributedContentsState {
  /**
   * The distributedContents reducer adds a lesson here once, however many groups or users get it.
   */
  readonly distributedContentIds: readonly Id[];
  readonly distributedContentIdsByGroup: Map<Id, readonly Id[]>;
  /**
   * Absent until a fetch has resolved or a lesson has been given to a user.
   */
  readonly distributedContentIdsByUser?: Map<Id, readonly Id[]>;
  readonly status: LoadingStatus;
}

/**
 * Derived from the record of the service's answer, so a change there reaches the state by itself.
 * NonNullable strips the undefined of an optional field before the entry type is taken.
 */
type CoachedUser = NonNullable<CoachingGroups['userData']>[Id];
type CoachingGroup = NonNullable<CoachingGroups['coachesGroups']>[Id];

/**
 * Coaches' and learners' groups have the same entry type, taken from coachesGroups.
 */
export interface CoachingState {
  readonly userData: Map<Id, CoachedUser>;
  readonly coachesGroups: Map<Id, CoachingGroup>;
  readonly learnersGroups: Map<Id, CoachingGroup>;
  readonly status: LoadingStatus;
}

export interface MilestonesState {
  readonly milestones: Map<Id, Milestone>;
  readonly status: LoadingStatus;
}
