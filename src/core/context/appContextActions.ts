import { StatusBar } from 'react-native';
import {
  APP_STATE_CHANGE,
  CHANGE_IS_USING_MEDIA,
  CHANGE_USER_ACTIVITY_STATE,
  FREEZE_DIMENSIONS,
  HIDE_PERMISSION_MODAL,
  SCREEN_BREAK_POINTS_CHANGED,
  SHOW_PERMISSION_MODAL,
  TOGGLE_FULL_SCREEN,
  TOGGLE_IDENTITY_CHECK_MODAL,
  TOGGLE_NEED_LOGIN_MODAL,
  UPDATE_REFRESH_KEY,
} from '@/core/store/actions/appActionTypes';
import {
  HIDE_DISPLAY_CGUS,
  PULL_LESSONS_FROM_DB,
  SHOW_DISPLAY_CGUS,
} from '@/core/store/actions/generalActionTypes';
import type { AppAction, Thunk } from '@/core/store/types';
import { lockToPortrait } from '@/platform/orientation';
import { afterInteractions, onNextFrame } from '@/platform/scheduler/scheduler';
import { getWindowSize } from '@/platform/windowSize/windowSize';

/** Animations that turn the window end a little after the event that announces them. */
const SETTLING_TIME = 25;

export const computeWindowBreakPoint = (): AppAction => ({
  type: SCREEN_BREAK_POINTS_CHANGED,
  windowDimensions: getWindowSize(),
});

export const changeAppState = (appState: string): AppAction => ({ type: APP_STATE_CHANGE, appState });

export const showPermissionModal = (props: unknown): AppAction => ({
  type: SHOW_PERMISSION_MODAL,
  props,
});

export const hidePermissionModal = (): AppAction => ({ type: HIDE_PERMISSION_MODAL });

/** Asks the screens that listen to fetch anew. */
export const updateRefreshKey = (): Thunk => (dispatch) => {
  dispatch({ type: UPDATE_REFRESH_KEY, forceRefreshKey: Date.now() });
};

export const toggleCgusDisplay = (): Thunk => (dispatch, getState) => {
  dispatch({ type: getState().appContext.displayCgus ? HIDE_DISPLAY_CGUS : SHOW_DISPLAY_CGUS });
};

/** Brings the chapters of a lesson from the device into the store. Ends when they are there, or when it has none. */
export const lessonDisplayed =
  (lessonId: string): Thunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch({ type: PULL_LESSONS_FROM_DB, lessonId });
  };

export const freezeDimensions = (): Thunk => (dispatch) => {
  dispatch({ type: FREEZE_DIMENSIONS, freeze: true });
};

export const unFreezeDimensions = (): Thunk => (dispatch) => {
  dispatch({ type: FREEZE_DIMENSIONS, freeze: false });
};

export const toggleNeedLoginModal =
  (show: boolean): Thunk =>
  (dispatch) => {
    dispatch({ type: TOGGLE_NEED_LOGIN_MODAL, show });
  };

export const toggleIdentityCheckModal =
  (show: boolean): Thunk =>
  (dispatch) => {
    dispatch({ type: TOGGLE_IDENTITY_CHECK_MODAL, show });
  };

export const changeUserActiveState =
  (isActive: boolean): Thunk =>
  (dispatch) => {
    dispatch({ type: CHANGE_USER_ACTIVITY_STATE, isActive });
  };

export const changeIsUsingMedia =
  (used: boolean): Thunk =>
  (dispatch) => {
    dispatch({ type: CHANGE_IS_USING_MEDIA, used });
  };

// Screens behind a viewer that fills the screen keep the layout that they had, whichever way the device turns.

export const openFullScreen = (): Thunk => (dispatch) => {
  dispatch(freezeDimensions());
  dispatch({ type: TOGGLE_FULL_SCREEN, fullScreenOpen: true });
  StatusBar.setHidden(true);
};

export const disableFullScreen = (): Thunk => (dispatch) => {
  dispatch({ type: TOGGLE_FULL_SCREEN, fullScreenOpen: false });
  dispatch(unFreezeDimensions());
  StatusBar.setHidden(false);
};

export const toggleFullScreen = (): Thunk => (dispatch, getState) => {
  dispatch(getState().appContextNatif.fullScreenOpen ? disableFullScreen() : openFullScreen());
};

export const recomputeDimensionsOnOrientationChange =
  (callback?: () => void): Thunk =>
  (dispatch) => {
    afterInteractions(() => {
      setTimeout(() => {
        dispatch(computeWindowBreakPoint());
        if (callback) onNextFrame(callback);
      }, SETTLING_TIME);
    });
  };

export const lockToPortraitAndTriggerDimensionChange =
  (callback?: () => void): Thunk =>
  (dispatch) => {
    lockToPortrait().catch(() => {
      // A device that cannot be locked turns as its user likes.
    });
    dispatch(recomputeDimensionsOnOrientationChange(callback));
  };
