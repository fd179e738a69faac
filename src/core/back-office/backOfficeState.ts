/*
 * Declares the shapes of the back office's records and gathers them in one state type, which the
 * selectors take as their argument. It holds types alone, so nothing here checks what the service
 * sends. Nearly all fields are optional, and readers must bring their own answer for an absent
 * one. Some slices keep records in immutable Maps by id, others in plain records or lists, so the
 * way to look something up differs from slice to slice.
 */
import type { Map } from 'immutable';
import type { Collection } from '@/core/model/collections';
import type { Id, Images, Iso } from '@/core/model/records/common';
import type { TipTypeConfig, UserGroup } from '@/core/model/records/organisation';
import type { Category, Track } from '@/core/model/records/tracks';
import type { AppState } from '@/core/store/state/AppState';
import type { ConfigData, OwnerConfigData } from './configuration/configRecords';
import type { CreatorGroupConfig } from './configuration/configurationFactories';
import type { AuthorisationProfile, StatisticsScope } from './rights/authorisationRecords';

// What the back office's store holds beside the slices that it shares with the learners' app. The app has none of it.

export interface CreatorGroup {
  readonly _id: Id;
  readonly name?: string;
  /**
   * The flat form of the tree: a group names the groups above it. Functions that count from a flat
   * list rely on this and not on the nested children.
   */
  readonly _parentIds?: readonly Id[];
  /**
   * The nested form of the same tree, to any depth.
   */
  readonly children?: Collection<CreatorGroup>;
  /**
   * The department's own settings. Where accounts are made, they come before the organisation's.
   */
  readonly config?: CreatorGroupConfig & { readonly franchiseUserCreationConfig?: unknown };
  readonly bookmarkedContent?: { readonly lessons?: readonly { readonly _id: Id }[] };
}

/**
 * Partial, because a profile may arrive with some rights unstated. Read an absent right as
 * undefined, not as a refusal already spelled out.
 */
export interface Authorisation extends Partial<AuthorisationProfile> {
  readonly _id?: Id;
  /** The options that hold for the account. */
  readonly inheritedOptions?: readonly string[];
}

/** An account that the signed-in member may act for. */
export interface AccessingAccount {
  readonly _id?: Id;
  readonly authorisation?: Authorisation;
  readonly creatorGroup?: CreatorGroup;
  readonly login?: string;
  readonly email?: string;
  readonly companyName?: string;
  /**
   * Spelled with a capital N here, while the member's own profile below has a lowercase one. Code
   * that shows names from both must read both spellings.
   */
  readonly firstName?: string;
  readonly lastName?: string;
}

export interface MemberProfile {
  readonly _id?: Id;
  readonly role?: string;
  readonly locale?: string;
  readonly firstname?: string;
  readonly lastname?: string;
  readonly img?: Images;
  readonly optInOptions?: readonly string[];
  readonly optOutOptions?: readonly string[];
  /**
   * A list with an entry for an owner. The field of the same name on a managed person is a single
   * object.
   */
  readonly dataForMember?: readonly { readonly _ownerId?: Id; readonly job?: string }[];
}

export interface MemberUserProfile {
  readonly _id?: Id;
  readonly token?: string;
  readonly login?: string;
  readonly email?: string;
  readonly options?: readonly string[];
  readonly profile?: MemberProfile;
  readonly accessingAccounts?: readonly AccessingAccount[];
}

export interface MemberComment {
  readonly _id: Id;
  readonly type?: string;
  readonly title?: string;
  readonly body?: string;
  readonly lang?: string;
  /** Made on this device, not sent yet. */
  readonly toCreate?: boolean;
  readonly _userId?: Id;
  readonly user?: unknown;
  /**
   * Either an ISO text or a number, so two dates must be brought to one form before they are
   * compared.
   */
  readonly clientCreationDate?: Iso | number;
  readonly creationDate?: Iso | number;
}

/**
 * A discussion is itself a comment, with its own title and body, plus the replies to it.
 */
export interface MemberDiscussion extends MemberComment {
  readonly _lessonId?: Id;
  readonly _notionId?: Id;
  readonly context?: { readonly _id?: Id };
  readonly audience?: { readonly type?: string };
  /**
   * Replies are plain comments without replies of their own, so a thread is one level deep.
   */
  readonly comments?: readonly MemberComment[];
}

/**
 * The omitted fields are declared again in a looser form. An extending interface can't widen an
 * inherited field, so they have to be taken out first.
 */
export interface ManagedTrack extends Omit<Track, 'trackType' | 'subTracks' | 'campaignConfig'> {
  readonly trackType?: string;
  readonly _ownerId?: Id;
  readonly _userGroupIds?: readonly Id[];
  readonly _creatorGroupId?: Id;
  readonly creatorGroup?: { readonly _id?: Id; readonly name?: string };
  readonly _categoryIds?: readonly Id[];
  readonly subTracks?: readonly { readonly rank?: number }[];
  readonly campaignConfig?: { readonly campaignGroups?: readonly { readonly _groupId?: Id }[] };
}

/**
 * A lesson's place within one track. Fields other than the track's id are unknown to the type and
 * must be narrowed before use.
 */
export interface TrackPlace {
  readonly _trackId?: Id;
  readonly [field: string]: unknown;
}

export interface ManagedLesson {
  readonly _id?: Id;
  /**
   * May name tracks that the store doesn't hold. Comparisons with a new choice must allow for such
   * ids.
   */
  readonly _accessingTrackIds?: readonly Id[];
  readonly _accessingCatalogTrackIds?: readonly Id[];
  readonly _trackOrganization?: readonly TrackPlace[];
}

/**
 * Shared by a group's members and its managers, whom emails or logins identify.
 */
interface Identifiers {
  readonly emails?: readonly string[];
  readonly logins?: readonly string[];
}

/**
 * Managers, coaches and community settings have another shape here than in the base record, hence
 * the omission before they are declared anew.
 */
export interface ManagedGroup
  extends Omit<UserGroup, 'managers' | 'coaches' | 'fluxCommunityConfig'>,
    Identifiers {
  readonly disabled?: boolean;
  readonly rank?: number;
  readonly creationDate?: Iso;
  readonly _cursusId?: Id;
  readonly _creatorGroupId?: Id;
  readonly fluxCommunity?: boolean;
  readonly fluxCommunityConfig?: {
    readonly ugcEnabled?: boolean;
    readonly tipsTypeConfig?: readonly TipTypeConfig[];
    readonly tipsPublicationAuthorizedGroups?: readonly Id[];
  };
  readonly managers?: Identifiers;
  readonly coaches?: { readonly userIds?: readonly Id[] };
  readonly cached?: { readonly userIds?: readonly Id[] };
  readonly nbActiveUser?: number;
  readonly userCreationConfig?: { readonly maxNumberUsers?: number };
}

export interface ManagedPerson {
  readonly _id?: Id;
  readonly email?: string;
  readonly login?: string;
  readonly alias?: string;
  /**
   * Both spellings of the names occur in these records, so a reader that knows just one can miss a
   * name.
   */
  readonly firstName?: string;
  readonly lastName?: string;
  readonly firstname?: string;
  readonly lastname?: string;
  /** The words by which the list finds the person. */
  readonly search?: string;
  /** An address or login without an account yet. */
  readonly notUser?: boolean;
  readonly connexionDate?: Iso;
  readonly lastConnexionDate?: Iso;
  readonly creationDate?: Iso;
  readonly lastConnexions?: readonly { readonly appName?: string; readonly lastConnexionDate?: Iso }[];
  readonly dataForMember?: {
    readonly isDeactivated?: boolean;
    readonly roles?: {
      readonly communities?: readonly { readonly _userGroupId?: Id; readonly type?: string }[];
    };
  };
}

/**
 * Being an AppState too, this state can be passed to selectors written for the learners' app.
 */
export interface BackOfficeState extends AppState {
  readonly memberUserProfile: MemberUserProfile & { readonly isEnterprise?: boolean };
  /**
   * The data is absent until a configuration is there. The shared readers then work on an empty
   * one, so their defaults apply.
   */
  readonly memberConfig: {
    readonly data?: ConfigData;
    /**
     * Quoted because of the hyphen, so it's reached with brackets.
     */
    readonly 'owner-config'?: OwnerConfigData;
    readonly nativeAppsInfos?: unknown;
  };
  readonly lrsConfig?: { readonly data?: Readonly<Record<string, unknown>> };
  /**
   * The settings kept here beside the tree are those that the current e-mail templates consult
   * before the organisation's.
   */
  readonly memberCreatorGroups: {
    readonly creatorGroups: Collection<CreatorGroup>;
    readonly treeNodeExpandedStatusByCreatorGroupId?: Readonly<Record<Id, boolean>>;
    readonly creatorGroupConfig?: CreatorGroupConfig;
  };
  readonly memberAuthorisations: {
    readonly authorisations?: readonly {
      readonly user?: { readonly email?: string };
      readonly auth?: Authorisation;
    }[];
  };
  readonly memberDiscussion: {
    readonly discussions?: readonly MemberDiscussion[];
    readonly translations?: Readonly<Record<Id, string>>;
    readonly translationsInProgress?: Readonly<Record<Id, boolean>>;
    readonly lessonDiscussionsCounter?: readonly { readonly commentCount?: number }[];
    readonly unseenComments?: unknown;
  };
  readonly memberTracks: {
    /**
     * An immutable Map: read it with get, and expect undefined for an unknown id.
     */
    readonly tracks: Map<Id, ManagedTrack>;
    readonly parentTracks?: Map<Id, ManagedTrack>;
  };
  readonly memberSuggestions?: {
    readonly suggestions?: readonly { readonly status?: string; readonly _lessonId?: Id }[];
  };
  readonly memberLesson?: { readonly lessons?: Map<Id, ManagedLesson> };
  readonly memberCategories: { readonly categories: Map<Id, Category> };
  readonly memberUserGroups?: {
    readonly userGroups: Map<Id, ManagedGroup>;
    readonly nbrOfActiveUsersPerGroup?: unknown;
    /**
     * Keyed by the scopes of statistics, each of which may be missing. A new scope in that type
     * becomes a possible key here by itself.
     */
    readonly statsRestrictedUserGroups?: { readonly [Scope in StatisticsScope]?: readonly ManagedGroup[] };
  };
  readonly memberUserlist: {
    readonly userList?: Readonly<Record<Id, ManagedPerson>>;
    readonly singleUsersMap?: Readonly<Record<Id, ManagedPerson>>;
    /**
     * Sets of ids under a text key, unlike the lists of people beside them.
     */
    readonly userActiveIds?: Map<string, ReadonlySet<Id>>;
    readonly userEmails?: unknown;
    readonly userLogins?: unknown;
    readonly userThatCanCreateTips?: Readonly<Record<Id, unknown>>;
    readonly status?: string;
    readonly userEmailsAndLoginsStatus?: string;
    readonly userListAskForReactivation?: readonly ManagedPerson[];
  };
}
