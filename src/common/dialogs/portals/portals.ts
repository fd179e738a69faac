/*
 * Names the portals, ranks them and offers the thunks that show and hide them. The severity is
 * looked up when a portal is shown and travels with it in the action, so whoever picks the top
 * portal needs only the stored entry.
 */
import { HIDE_CURRENT_PORTAL, HIDE_PORTAL, SHOW_PORTAL } from '@/core/store/actions/appActionTypes';
import type { Thunk } from '@/core/store/types';

/** The modals that any screen can raise by their name. */
export const PORTALS = {
  APP_MEMBER_SELECTION: 'app-member-selection',
  AVATAR_EVOLUTION: 'avatar-evolution',
  DELETION_MODAL: 'deletion-modal',
  LESSON_SHARE_MODAL: 'lesson-share-modal',
  LESSON_DISTRIBUTE_MODAL: 'lesson-distribute-modal',
  TIPS_SHARE_MODAL: 'tips-share-modal',
  MANAGER_GROUPS_MODAL: 'manager-groups-modal',
  ELEMENT_CHOOSER: 'element-chooser',
  CONFIRM_MODAL: 'confirm-modal',
  CATEGORY_CHOOSER: 'category-modal',
  FILTERS_CHOOSER: 'filters-modal',
  AVATARS_MODAL: 'avatars-modal',
  MERGE_ACCOUNT_RECONNECT: 'merge-account-reconnect',
  SSO_LOGIN: 'sso-login',
  SCORM_CLOSE_MODAL: 'scorm-close-modal',
  SESSION_LIVE_CREATION_MODAL: 'session-live-creation-modal',
  ADD_TO_PLAYLIST: 'add-to-playlist',
  TEAM_USER_FIELDS_MODAL: 'team-user-fields-modal',
  TEAM_USER_DELETE_MODAL: 'team-user-delete-modal',
  TOAST: 'toast',
  LOADING_MODAL: 'loading-modal',
  SCAN_MODAL: 'scan-modal',
  OTHER_ACCOUNT: 'other-account',
} as const;

/** The highest severity covers the others. */
export const PORTALS_SEVERITY: Readonly<Record<string, number>> = {
  [PORTALS.OTHER_ACCOUNT]: 1000,
  [PORTALS.APP_MEMBER_SELECTION]: 100,
  [PORTALS.AVATAR_EVOLUTION]: 9,
};

/**
 * Without a type nothing is dispatched, so a caller may pass an optional name unchecked.
 */
export const showPortal =
  (type: string | undefined, props: Readonly<Record<string, unknown>> = {}): Thunk =>
  (dispatch) => {
    // The table is keyed by the portal's value, not by its key in PORTALS. 'avatar-evolution' gets
    // 9, while 'toast' has no entry and gets 1.
    if (type) dispatch({ type: SHOW_PORTAL, portal: { type, severity: PORTALS_SEVERITY[type] ?? 1, props } });
  };

export const hidePortal =
  (portalType: string): Thunk =>
  (dispatch) => {
    dispatch({ type: HIDE_PORTAL, portalType });
  };

/**
 * The action names no portal, so the choice of the current one is left to the reducer.
 */
export const hideCurrentPortal = (): Thunk => (dispatch) => {
  dispatch({ type: HIDE_CURRENT_PORTAL });
};
