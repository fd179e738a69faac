/*
 * Types the store slices around people: the signed-in user, the profiles that are looked at,
 * groups, notifications, widgets and designs. The fields are readonly, so a change means a new
 * object or a new immutable Map in place of the old one. Collections mostly sit beside flags that
 * tell how their loading stands.
 */
import type { Map, OrderedMap } from 'immutable';
import type { Id, Iso, Ms } from '@/core/model/records/common';
import type { Design, MemberConfig, UserGroup } from '@/core/model/records/organisation';
import type { UserRecord } from '@/core/model/records/people';
import type { NotificationHistoryItem } from '@/core/model/records/social';
import type { SettingChange } from '@/core/model/user/settings';
import type { Cursor, LoadingStatus } from './common';

export interface Period {
  readonly startDate?: Iso;
  readonly endDate?: Iso;
}

export interface TimeSpentStats extends Period {
  readonly averageDuration?: Ms;
  readonly totalDuration?: Ms;
  readonly groupBy?: 'days' | 'weeks' | 'months';
  readonly dateFormat?: string;
  readonly items?: readonly { readonly date: Iso; readonly duration: Ms }[];
}

/**
 * Both fields may be absent, so an acceptance without a version or an organisation has to be
 * reckoned with.
 */
interface TermsAcceptance {
  readonly version?: number;
  readonly _ownerMemberId?: Id;
}

/** The signed-in user's record lies flat beside the slice's own fields. */
export interface UserProfileState extends Partial<UserRecord> {
  /**
   * Must be there from the first state on, while the fields of the record beside it may all be
   * missing, since they come in through Partial.
   */
  readonly loading: boolean;
  readonly error?: unknown;
  readonly status: 'loading-error' | null;
  /** By the names of the settings. */
  readonly unsaved: Map<string, SettingChange>;
  readonly acceptedTosVersionsLocal: readonly TermsAcceptance[];
  readonly timeSpentStats: TimeSpentStats;
  readonly timeSpentFilters: Period;
  readonly timeSpentStatsLoadingStatus: LoadingStatus;
}

/**
 * The keys of the inner maps below. A new part has to be named here before a reducer or a selector
 * can use it.
 */
export type ProfilePart =
  | 'data'
  | 'ranking'
  | 'badges'
  | 'skills'
  | 'lessons'
  | 'tips'
  | 'categoryProgression'
  | 'contentStats'
  | 'progressStats';

export interface ProfilesState {
  /** By "me" or a user's id, then by part. */
  readonly profiles: Map<string, Map<ProfilePart, unknown>>;
  /**
   * Uses the same two keys as the profiles, so one part of a person can load while another part is
   * already shown.
   */
  readonly loading: Map<string, Map<ProfilePart, boolean>>;
  readonly hasFetch: Map<string, Map<ProfilePart, boolean>>;
}

export interface UserGroupsState extends Cursor {
  readonly userGroups: Map<Id, UserGroup>;
  readonly status: LoadingStatus;
  readonly demoGroups: readonly UserGroup[];
  readonly demoStatus: LoadingStatus;
  readonly userGroupsAutoRegister: readonly UserGroup[];
}

export interface UserNotificationsState {
  readonly userNotifications: Map<Id, NotificationHistoryItem>;
  readonly since: Iso | null;
  readonly status: LoadingStatus;
}

export interface WidgetState {
  readonly loading: boolean;
  readonly error: boolean;
  readonly hasFetchData: boolean;
  /**
   * Its shape differs by widget, so a reader has to narrow it before use.
   */
  readonly data: unknown;
}

export type WidgetsState = Readonly<Record<string, WidgetState>>;

export interface MemberDesignState {
  /** In the order of the configuration answer: without a choice the last one counts. */
  readonly allDesigns: OrderedMap<Id, MemberConfig>;
  readonly defaultDesign?: Design;
}
