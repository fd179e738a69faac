/*
 * Answers what the running app looks like and does: its layout class, its activity, its refresh
 * keys and the filters chosen for each filterKey. The layout selectors share one working size, the
 * frozen one if there is one and the window's otherwise, so freezing holds them together. The
 * filter selectors go through getFilters, which gives an empty Map for an unknown key, so none of
 * them has to deal with a missing entry.
 */
import { isCollection, Map } from 'immutable';
import { createSelector } from 'reselect';
import { isMultiAccountApp } from '@/core/context/build/flavours';
import type { AppState } from '@/core/store/state/AppState';
import type { FilterValues } from '@/core/store/state/appContext';
import { memo } from '@/helpers/memo';
import { getWindowSize, type WindowDimensions } from '@/platform/windowSize/windowSize';
import * as sizes from './screenSizes';

/**
 * Until the store has a size, the platform is asked directly, so the layout selectors have one to
 * work with from the start.
 */
export const getWindowDimensions = (state: AppState): WindowDimensions =>
  state.appContextNatif.windowDimensions ?? getWindowSize();

/** While a viewer fills the screen, what lies behind it keeps the layout that it had. */
const getWorkingSize = (state: AppState): WindowDimensions =>
  state.appContextNatif.frozenDimensions ?? getWindowDimensions(state);

/**
 * Reselect works a class out again only when the working size is another object, so frozen
 * dimensions keep these answers still even if windowDimensions changes.
 */
export const isLargeScreen = createSelector([getWorkingSize], sizes.largeScreen);
export const isMobileScreen = createSelector([getWorkingSize], sizes.mobileScreen);
export const isTabletteMode = createSelector([getWorkingSize], sizes.tabletScreen);
export const isDesktop = createSelector([getWorkingSize], sizes.desktopScreen);
export const isSmallDesktopScreen = createSelector([getWorkingSize], sizes.smallDesktopScreen);
export const isWideScreen = createSelector([getWorkingSize], sizes.wideScreen);
export const isSmallScreen = createSelector([getWorkingSize], sizes.smallScreen);
export const isTinyScreen = createSelector([getWorkingSize], sizes.tinyScreen);

/** The present minute. */
export const getNow = (state: AppState) => state.appEvents.now;

export const isFullScreenOpen = (state: AppState): boolean => Boolean(state.appContextNatif.fullScreenOpen);
/**
 * Not the opposite of isAppLeft: on iOS React Native also reports "inactive", and then both are
 * false.
 */
export const isAppActive = (state: AppState): boolean => state.appContextNatif.appState === 'active';
/** Nothing of the app can be seen. */
export const isAppLeft = (state: AppState): boolean => state.appContextNatif.appState === 'background';
export const isUserActive = (state: AppState): boolean => state.appContextNatif.userIsActive;
export const isUsingMedia = (state: AppState): boolean => state.appContextNatif.usingMedia;
export const getLastTimeUserWasActive = (state: AppState) => state.appContextNatif.lastTimeUserWasActive;
export const getLastTimeFetchAll = (state: AppState) => state.appContextNatif.lastFetchAll;
export const getForceRefreshKey = (state: AppState) => state.appContextNatif.forceRefreshKey;
export const getCurrentOwnerMemberId = (state: AppState) => state.appContextNatif._ownerMemberId;
export const getCurrentFCMKey = (state: AppState) => state.appContextNatif.currentFCMKey;
export const getMergeTokenValue = (state: AppState) => state.appContextNatif.mergeToken;
export const isMultiAccountAppFromState = (state: AppState): boolean =>
  isMultiAccountApp(state.appContextNatif.appFlavour);

/**
 * One shared instance, so a key without filters yields the same reference on each call and counts
 * as unchanged.
 */
const NO_FILTERS: FilterValues = Map();

export const getFilters = (state: AppState, filterKey: string): FilterValues =>
  state.appContextNatif.filters.get(filterKey, NO_FILTERS);

const hasValue = (value: unknown): boolean => {
  if (Array.isArray(value)) return value.length > 0;
  return isCollection(value) ? !value.isEmpty() : Boolean(value);
};

/**
 * A filter emptied by its user stays out of the count: { a: [], b: ['x', 'y'], c: false } gives 1,
 * because b counts once however many values it holds.
 */
const countValues = memo((filters: FilterValues): number => filters.count(hasValue));

export const hasSomeFilters = (state: AppState, filterKey: string): boolean =>
  getFilters(state, filterKey).some(Boolean);

export const getNbFilters = (state: AppState, filterKey: string): number =>
  countValues(getFilters(state, filterKey));
