/*
 * Describes the state of the app itself rather than of its learning contents: window and device,
 * the chosen organisation configuration, start parameters, the clock, and what is shown over the
 * pages. Banners and portals are Immutable lists, since several can be there at once; filters and
 * the memory of pages are maps by key. Many fields are optional, so readers have to allow for
 * their absence. Some values, such as callbacks and React nodes, don't survive being written as
 * JSON, which matters to whoever wants to keep these slices on the device.
 */
import type { List, Map } from 'immutable';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { AppCreationParams } from '@/core/context/build/types';
import type { Id, Ms } from '@/core/model/records/common';
import type { MemberConfig } from '@/core/model/records/organisation';
import type { WindowDimensions } from '@/platform/windowSize/windowSize';
import type { LoadingStatus } from './common';

/**
 * Nothing here ties a filter's name to a type, so each reader has to narrow the value itself.
 */
export type FilterValues = Map<string, unknown>;

export interface AppContextNatifState {
  readonly windowDimensions: WindowDimensions;
  readonly frozenDimensions: WindowDimensions | null;
  readonly fullScreenOpen?: boolean;
  readonly appState: string;
  readonly userIsActive: boolean;
  readonly lastTimeUserWasActive: Ms | null;
  readonly usingMedia: boolean;
  /**
   * Null is a third answer beside true and false: a plain truth test treats it like false, so
   * compare explicitly where the difference counts.
   */
  readonly isSharedDevice: boolean | null;
  readonly showPermissionModal: boolean;
  readonly permissionModalProps: unknown;
  readonly showNeedLoginModal: boolean;
  readonly showIdentityCheckModal: boolean;
  /**
   * Two levels: the outer key picks a set of filters, the inner one a value in it. Either lookup
   * may give undefined.
   */
  readonly filters: Map<string, FilterValues>;
  readonly _ownerMemberId: Id | null;
  readonly appFlavour?: string;
  readonly locale?: string;
  readonly preferredLocale?: string;
  readonly mergeToken: string | null;
  readonly currentFCMKey: string | null;
  readonly lastFetchAll: Ms | null;
  /**
   * The hyphen rules out dot access: it has to be read as `['global-loading']`.
   */
  readonly 'global-loading'?: boolean;
  readonly forceRefreshKey?: Ms;
  readonly followLink?: string | null;
}

interface ReactivationRequest {
  readonly userId?: Id;
  readonly askForReactivationSend?: boolean;
  readonly email?: string;
}

type Searched = { readonly searchValue?: string };

/**
 * The index signature lets any other key through as `unknown`, so a misspelt name still compiles.
 * The type of a named member has to be checked here, as the compiler reports only those that are
 * declared.
 */
export interface InterfaceContext {
  readonly groups?: Searched;
  readonly reports?: readonly {
    readonly name?: string;
    readonly columns?: readonly { readonly dataKey?: string }[];
  }[];
  readonly lessonFilters?: Readonly<Record<string, readonly unknown[]>>;
  /** An organisation's configuration while it is edited. */
  readonly config?: Readonly<Record<string, unknown>>;
  /**
   * Under `{ a: { modifiedBlocks: { title: true } } }` only the block `title` of `a` is marked. A
   * block without an entry reads as undefined, not false.
   */
  readonly modifications?: Readonly<
    Record<string, { readonly modifiedBlocks?: Readonly<Record<string, boolean>> }>
  >;
  /** Lists of users, and pages with their dashboards and filters. */
  readonly [place: string]: unknown;
}

export interface AppContextState {
  readonly fetchConfigLoading: boolean;
  readonly hasFetchConfigs: boolean;
  readonly allConfigs?: readonly MemberConfig[];
  readonly selectedConfigId?: Id;
  /**
   * Its type is looked up in `MemberConfig`, so a change to that record reaches this field by
   * itself.
   */
  readonly supportInfos?: MemberConfig['support'];
  readonly appsInfos?: MemberConfig['nativeAppsInfos'];
  readonly selectedDesign?: Id;
  readonly displayCgus?: boolean;
  readonly appName?: string;
  readonly appVersion?: string;
  readonly integrationType?: string;
  readonly integrationId?: string;
  readonly isEditionPreview?: boolean;
  readonly dismissedAvatar?: number;
  readonly errorCodesContainerCode?: string | null;
  readonly userAskForReactivation?: ReactivationRequest;
  /** What administration pages remember of their filters and choices, by page. */
  readonly interfaceState?: Map<string, InterfaceContext>;
  readonly fileStackActive?: boolean;
  /** On whose behalf an administrator acts. */
  readonly actingUserId?: Id;
  readonly actingUserGroupId?: Id;
  readonly actingAuthorisationId?: Id;
  readonly status?: LoadingStatus;
}

/**
 * `AppEventsState` has room for one of these: setting a second replaces the first, callback
 * included.
 */
interface ClickOutsideData {
  readonly ref: unknown;
  readonly callback: () => void;
  readonly id: string;
}

export interface AppEventsState {
  /** The present minute. Rules about dates look at this clock, so that they are looked at again when it moves on. */
  readonly now: Ms;
  readonly clickOutsideData?: ClickOutsideData;
}

/**
 * Partial: even a parameter that `AppCreationParams` requires may be missing here.
 */
export interface AppParamsState {
  readonly parameters: Partial<AppCreationParams>;
}

export interface LoadingStatusState {
  readonly lessons: LoadingStatus;
}

/**
 * A banner without an `id` can't be found in the list by it.
 */
export interface BannerNotification {
  readonly id?: string;
  readonly title?: string;
  readonly text?: string;
  /** Absent: it stays until closed. */
  readonly duration?: Ms;
  readonly backgroundColor?: string;
  readonly textColor?: string;
  readonly level?: string;
  /** Placed over the banner's own: moves it elsewhere. */
  readonly style?: StyleProp<ViewStyle>;
  /** Stands under the text. */
  readonly children?: ReactNode;
}

export interface NotificationSystemState {
  readonly notifications: List<BannerNotification>;
}

export interface Portal {
  readonly type: string;
  readonly severity: number;
  readonly props?: Readonly<Record<string, unknown>>;
}

export interface PortalSystemState {
  readonly portals: List<Portal>;
}
