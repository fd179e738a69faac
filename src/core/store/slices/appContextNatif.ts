/*
 * Holds the state of the app as a whole: window size, presence of the user, modals, filters,
 * language and the organisation in use. Most cases copy a field or two from the action; a change
 * of app state, a filter reset, logout and restoring have helpers. Window size and presence are
 * read when the module loads, and both initialState and restore take those readings. Logout and
 * restoring work in opposite directions: endSession starts from initialState and names what
 * survives, while restore starts from the saved state and names what does not. A new field has to
 * be weighed in both.
 */
import { Map } from 'immutable';
import { isMultiAccountApp } from '@/core/context/build/flavours';
import {
  APP_STATE_CHANGE,
  CHANGE_IS_SHARED_DEVICE,
  CHANGE_IS_USING_MEDIA,
  CHANGE_LOCALE,
  CHANGE_PREFERRED_LOCALE,
  CHANGE_USER_ACTIVITY_STATE,
  FREEZE_DIMENSIONS,
  GLOBAL_LOADING,
  HIDE_PERMISSION_MODAL,
  LINK_PRESSED,
  LOGIN,
  LOGOUT,
  REMOVE_MERGE_TOKEN,
  RESET_FILTERS,
  SAVE_MERGE_TOKEN,
  SCREEN_BREAK_POINTS_CHANGED,
  SHOW_PERMISSION_MODAL,
  TOGGLE_FULL_SCREEN,
  TOGGLE_IDENTITY_CHECK_MODAL,
  TOGGLE_NEED_LOGIN_MODAL,
  UPDATE_FILTER,
  UPDATE_REFRESH_KEY,
} from '@/core/store/actions/appActionTypes';
import {
  CHANGE_OWNER_MEMBER_ID,
  CLEAR_PARENT_CONFIG,
  INIT_APP_FLAVOUR,
  SAVE_FCM_TOKEN,
} from '@/core/store/actions/generalActionTypes';
import { getOriginalOwnerMemberId } from '@/core/store/request/originalOwner';
import { rejectGlobalLoading, resolve } from '@/core/store/request/suffixes';
import type { AppContextNatifState, FilterValues } from '@/core/store/state/appContext';
import type { AppAction } from '@/core/store/types';
import { isInFront } from '@/platform/appState/appState';
import { getWindowSize } from '@/platform/windowSize/windowSize';
import { REHYDRATE, restoreSlice } from './restoreSlice';

/** Read once: a restart never trusts the size of the window that was. */
const windowDimensions = getWindowSize();

/** Who opens the app is there, though they may read for a while before they touch anything. */
const isOpenedInFront = isInFront();

/**
 * Besides being the start of the reducer, this is what a logout falls back to and what
 * restoreSlice is given, so a changed default shows in all three places.
 */
export const initialState: AppContextNatifState = {
  windowDimensions,
  frozenDimensions: null,
  appState: 'active',
  userIsActive: isOpenedInFront,
  lastTimeUserWasActive: null,
  usingMedia: false,
  isSharedDevice: null,
  showPermissionModal: false,
  permissionModalProps: null,
  showNeedLoginModal: false,
  showIdentityCheckModal: false,
  filters: Map(),
  _ownerMemberId: null,
  mergeToken: null,
  currentFCMKey: null,
  lastFetchAll: null,
};

/**
 * A repeated state gives back the same object, so hearing of it twice does not move the time of
 * leaving. Going from 'active' to 'inactive' and then to 'background' stamps the time at both
 * steps and the later one stays; coming back to 'active' leaves it, so that the length of the
 * absence can still be worked out.
 */
const changeAppState = (state: AppContextNatifState, appState: string): AppContextNatifState => {
  if (appState === state.appState) return state;
  const isAway = appState.includes('background') || appState.includes('inactive');
  return {
    ...state,
    appState,
    userIsActive: !isAway,
    lastTimeUserWasActive: isAway ? Date.now() : state.lastTimeUserWasActive,
  };
};

const resetFilters = (
  state: AppContextNatifState,
  { filterKey, exclude }: AppAction,
): AppContextNatifState => {
  const filters = state.filters.get(filterKey);
  if (!filters) return state;
  // Names in exclude keep their value and the others stay in the map as null: {a: 1, b: 2} with
  // exclude ['a'] becomes {a: 1, b: null}. With exclude missing or empty, the group is emptied and
  // its names go too.
  const kept: FilterValues = exclude?.length
    ? filters.map((value, name) => (exclude.includes(name) ? value : null))
    : filters.clear();
  return { ...state, filters: state.filters.set(filterKey, kept) };
};

/**
 * Whatever is not named here falls back to its initial value, among it the filters, the merge
 * token and the FCM key. A field that must outlive the session has to be added to this list.
 */
const endSession = (state: AppContextNatifState, action: AppAction): AppContextNatifState => ({
  ...initialState,
  preferredLocale: state.preferredLocale,
  windowDimensions: state.windowDimensions,
  locale: state.locale,
  appFlavour: state.appFlavour,
  isSharedDevice: state.isSharedDevice,
  // A build of one organisation goes back to its own, whichever the user had chosen; the general builds forget it.
  _ownerMemberId: isMultiAccountApp(state.appFlavour)
    ? null
    : (getOriginalOwnerMemberId() ?? action._ownerMemberId ?? null),
});

const restore = (state: AppContextNatifState, action: AppAction): AppContextNatifState => {
  const restored = restoreSlice('appContextNatif', initialState, action);
  if (!restored) return state;
  // The saved values are spread first so that the lines below win over them. What belongs to a
  // running app, such as a loading flag, a followed link or a frozen size, would otherwise come
  // back from a run that has ended.
  return {
    ...restored,
    followLink: undefined,
    'global-loading': undefined,
    frozenDimensions: null,
    filters: Map(),
    // The screen that asked is gone, and what it would have done.
    showPermissionModal: false,
    permissionModalProps: null,
    appState: 'active',
    usingMedia: false,
    userIsActive: isOpenedInFront,
    fullScreenOpen: false,
    windowDimensions,
  };
};

export const appContextNatif = (state = initialState, action: AppAction): AppContextNatifState => {
  switch (action.type) {
    case resolve(LOGIN):
      return { ...state, showNeedLoginModal: false, showIdentityCheckModal: false };
    case SAVE_MERGE_TOKEN:
      return { ...state, mergeToken: action.token };
    case REMOVE_MERGE_TOKEN:
      return { ...state, mergeToken: null };
    case CHANGE_OWNER_MEMBER_ID:
      // Filters chosen under one owner are not carried over to the next.
      return { ...state, filters: Map(), _ownerMemberId: action._ownerMemberId };
    case SAVE_FCM_TOKEN:
      return { ...state, currentFCMKey: action.originalData?.token ?? null };
    case SCREEN_BREAK_POINTS_CHANGED:
      return { ...state, windowDimensions: action.windowDimensions };
    case UPDATE_REFRESH_KEY:
      return { ...state, forceRefreshKey: action.forceRefreshKey };
    case GLOBAL_LOADING:
      return { ...state, 'global-loading': true };
    case resolve(GLOBAL_LOADING):
      // Stamped on success alone: a rejected load ends the loading flag but leaves the time of the
      // last full fetch as it was.
      return { ...state, 'global-loading': false, lastFetchAll: Date.now() };
    case rejectGlobalLoading(GLOBAL_LOADING):
      return { ...state, 'global-loading': false };
    case LINK_PRESSED:
      return { ...state, followLink: action.href };
    case CHANGE_IS_SHARED_DEVICE:
      return { ...state, isSharedDevice: action.isSharedDevice, lastTimeUserWasActive: Date.now() };
    case APP_STATE_CHANGE:
      return changeAppState(state, action.appState);
    case SHOW_PERMISSION_MODAL:
      return { ...state, showPermissionModal: true, permissionModalProps: action.props };
    case HIDE_PERMISSION_MODAL:
      return { ...state, showPermissionModal: false, permissionModalProps: null };
    case CHANGE_LOCALE:
      return { ...state, locale: action.locale };
    case CHANGE_PREFERRED_LOCALE:
      return { ...state, preferredLocale: action.locale };
    case TOGGLE_NEED_LOGIN_MODAL:
      return { ...state, showNeedLoginModal: action.show };
    case TOGGLE_IDENTITY_CHECK_MODAL:
      return { ...state, showIdentityCheckModal: action.show };
    case CLEAR_PARENT_CONFIG:
      return { ...state, _ownerMemberId: null };
    case INIT_APP_FLAVOUR:
      return { ...state, appFlavour: action.appFlavour };
    case CHANGE_IS_USING_MEDIA:
      return { ...state, usingMedia: action.used };
    case CHANGE_USER_ACTIVITY_STATE:
      return { ...state, userIsActive: action.isActive };
    case UPDATE_FILTER:
      // setIn creates the inner map when filterKey has none yet, so a group needs no preparation
      // before its first filter is set.
      return { ...state, filters: state.filters.setIn([action.filterKey, action.filter], action.value) };
    case RESET_FILTERS:
      return resetFilters(state, action);
    case FREEZE_DIMENSIONS:
      // Holds on to the size of this moment. Later size changes replace windowDimensions and leave
      // the frozen one alone until an action with a falsy freeze clears it.
      return { ...state, frozenDimensions: action.freeze ? state.windowDimensions : null };
    case TOGGLE_FULL_SCREEN:
      return { ...state, fullScreenOpen: action.fullScreenOpen };
    case LOGOUT:
      return endSession(state, action);
    case REHYDRATE:
      return restore(state, action);
    default:
      return state;
  }
};
