/*
 * Describes what is known of other people and their groups: members, figures, certificates,
 * sessions, contents, coaching and milestones. Most of it lies in maps by id, where a missing key
 * doesn't tell whether there is nothing or nothing was fetched. Some loading statuses stand for a
 * whole collection and can't say which group or learner they are about; others are maps with one
 * status an id.
 */
import type { Map } from 'immutable';
import type { CoachingGroups, Milestone } from '@/core/model/records/coaching';
import type { Id } from '@/core/model/records/common';
import type { UserGroup } from '@/core/model/records/organisation';
import type { ManagedUser } from '@/core/model/records/people';
import type {
  GroupLesson,
  GroupLessonReport,
  GroupStats,
  GroupTrack,
  GroupTrackReport,
  LearnerCertificate,
  LearnerLessonStats,
  LearnerStats,
} from '@/core/model/records/team';
import type { LessonSession } from '@/core/model/records/tracks';
import type { LoadingStatus } from './common';
import type { Period, TimeSpentStats } from './users';

/**
 * Lists and details are optional separately: a report may be here while its list is not, so check
 * each part before use.
 */
export interface ManagedGroupContent {
  readonly lessonList?: readonly GroupLesson[];
  readonly trackList?: readonly GroupTrack[];
  readonly lessonDetails?: Map<Id, GroupLessonReport>;
  readonly trackDetails?: Map<Id, GroupTrackReport>;
}

interface ManagedUsers {
  readonly userList: Map<Id, ManagedUser>;
  /** Somebody may be known before the group's list was ever fetched. */
  readonly isWhole?: boolean;
}

export interface ManagerState {
  readonly userGroups: Map<Id, UserGroup>;
  readonly userGroupsLoadingStatus: LoadingStatus;
  readonly usersByGroup: Map<Id, ManagedUsers>;
  readonly usersByGroupLoadingStatus: LoadingStatus;
  readonly globalStats: Map<Id, GroupStats>;
  readonly globalStatsLoadingStatus: LoadingStatus;
  /** Of the learner who was looked at last. */
  readonly userStats: LearnerStats;
  readonly userStatsLoadingStatus: LoadingStatus;
  readonly userTimeSpentStats: Map<Id, TimeSpentStats>;
  readonly userTimeSpentStatsLoadingStatus: LoadingStatus;
  readonly userTimeSpentFilters: Map<Id, Period>;
  /**
   * Two lookups deep: the first may already give undefined, so use `getIn` or guard the second.
   */
  readonly userLessonStats: Map<Id, Map<Id, LearnerLessonStats>>;
  /**
   * With one status an id, fetches can run side by side. An id that was never set gives undefined,
   * not null.
   */
  readonly userLessonStatsLoading: Map<Id, LoadingStatus>;
  readonly userCertificates: Map<Id, readonly LearnerCertificate[]>;
  readonly userCertificatesLoading: LoadingStatus;
  readonly userUserGroups: Map<Id, readonly Pick<UserGroup, '_id' | 'title'>[]>;
  readonly userUserGroupsLoading: Map<Id, LoadingStatus>;
  /**
   * Holds one group's sessions at a time: compare `managedUsersSessionsGroupId` with the wanted
   * group first, or another group's sessions may be shown.
   */
  readonly managedUsersSessions: Map<Id, LessonSession>;
  /** Whose sessions these are. */
  readonly managedUsersSessionsGroupId?: Id;
  readonly managedUsersSessionsLoadingStatus: LoadingStatus;
  readonly deactivateUserLoadingStatus: LoadingStatus;
  /**
   * Presence is the whole answer, as the value can only be true: taking a mark back means deleting
   * its key.
   */
  readonly ignoreUserDeactivationWarnings: Map<Id, true>;
  readonly managerContentByGroup: Map<Id, ManagedGroupContent>;
  readonly managerContentByGroupStatus: LoadingStatus;
  readonly managerAskForReactivationGroupUsers?: Map<Id, readonly ManagedUser[]>;
}

export interface DistributedContentsState {
  readonly distributedContentIds: readonly Id[];
  readonly distributedContentIdsByGroup: Map<Id, readonly Id[]>;
  /**
   * Optional, unlike its two neighbours: the map itself may be missing, not just a key in it.
   */
  readonly distributedContentIdsByUser?: Map<Id, readonly Id[]>;
  readonly status: LoadingStatus;
}

type CoachedUser = NonNullable<CoachingGroups['userData']>[Id];
/**
 * Serves `learnersGroups` too, so a change to the entries of `coachesGroups` alters the type on
 * both sides.
 */
type CoachingGroup = NonNullable<CoachingGroups['coachesGroups']>[Id];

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
