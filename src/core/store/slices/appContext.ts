/*
 * Reduces the app's surroundings: how it was started, the organisations of the user, the one in
 * force, and a few notices. Configs arrive in two ways, by a fetch or by a direct selection, and
 * both pass through `applyConfig`. The fetch is followed through its three action types, which
 * come from `tellStore` with the suffixes of `resolve` and `reject`. Signing out and restoring
 * both build on `initialState`.
 */
import type { MemberConfig } from '@/core/model/records/organisation';
import {
  CLEAN_ERROR_CODES_CONTAINER_CODE,
  CLEAR_PARENT_CONFIG,
  CREATE_USER,
  DISMISS_AVATAR_EVOLUTION,
  HIDE_DISPLAY_CGUS,
  INIT_APP_NAME,
  INIT_APP_VERSION,
  INIT_INTEGRATION_ID,
  INIT_INTEGRATION_TYPE,
  LOGIN,
  LOGOUT,
  SELECT_DESIGN,
  SET_ERROR_CODES_CONTAINER_CODE,
  SET_USER_ASK_FOR_REACTIVATION,
  SHOW_DISPLAY_CGUS,
} from '@/core/store/actions/generalActionTypes';
import { FETCH_USER_CONFIG, SELECT_MEMBER_CONFIG } from '@/core/store/actions/memberActionTypes';
import { applyConfig } from '@/core/store/organisationInForce';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { AppContextState } from '@/core/store/state/appContext';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';

const initialState: AppContextState = { fetchConfigLoading: false, hasFetchConfigs: false };

/**
 * Chooses the config in force: the one selected earlier if it is still in the list, else the
 * service's `currentConfig`, else the sole entry. With `b` selected and `a`, `b` received, `b`
 * stays even if `currentConfig` is `a`. When none of the three exists, `applyConfig` is given
 * undefined.
 */
const receiveConfigs = (state: AppContextState, { payload }: AppAction): AppContextState => {
  // An answer without configs counts as an empty list, and still sets `hasFetchConfigs`.
  const allConfigs: readonly MemberConfig[] = payload?.allConfigs ?? [];
  const selected = allConfigs.find(({ _memberId }) => _memberId === state.selectedConfigId);
  const only = allConfigs.length === 1 ? allConfigs[0] : undefined;
  return {
    ...applyConfig({ ...state, allConfigs }, selected ?? payload?.currentConfig ?? only),
    fetchConfigLoading: false,
    hasFetchConfigs: true,
  };
};

export const appContext = (state = initialState, action: AppAction): AppContextState => {
  switch (action.type) {
    case FETCH_USER_CONFIG:
      return { ...state, fetchConfigLoading: true };
    case resolve(FETCH_USER_CONFIG):
      return receiveConfigs(state, action);
    // `hasFetchConfigs` keeps its value, so a failed first fetch leaves it false, and configs
    // received earlier stay.
    case reject(FETCH_USER_CONFIG):
      return { ...state, fetchConfigLoading: false };
    // With the id gone, the next answer falls back on `currentConfig` or the sole config.
    case CLEAR_PARENT_CONFIG:
      return { ...state, selectedConfigId: undefined };
    case SELECT_MEMBER_CONFIG:
      return applyConfig(state, action.newConfig);
    case SHOW_DISPLAY_CGUS:
    case HIDE_DISPLAY_CGUS:
      return { ...state, displayCgus: action.type === SHOW_DISPLAY_CGUS };
    // Signing in and creating an account both bring `support`; without a payload the state object
    // itself is returned, unchanged.
    case resolve(LOGIN):
    case resolve(CREATE_USER):
      return action.payload ? { ...state, supportInfos: action.payload.support } : state;
    case INIT_APP_NAME:
      return { ...state, appName: action.appName };
    case INIT_APP_VERSION:
      return { ...state, appVersion: action.appVersion };
    case INIT_INTEGRATION_TYPE:
      return { ...state, integrationType: action.integrationType };
    case INIT_INTEGRATION_ID:
      return { ...state, integrationId: action.integrationId };
    case SELECT_DESIGN:
      return { ...state, selectedDesign: action.designId };
    // Keeps the points at which the avatar was dismissed, not the avatar.
    case DISMISS_AVATAR_EVOLUTION:
      return { ...state, dismissedAvatar: action.points };
    // Replaces the whole record of the reactivation, so nothing of an earlier user is left in it.
    case SET_ERROR_CODES_CONTAINER_CODE:
      return {
        ...state,
        errorCodesContainerCode: action.code,
        userAskForReactivation: {
          userId: action.userId,
          askForReactivationSend: action.askedForReactivation,
          email: action.email,
        },
      };
    // Clears the code alone: `userAskForReactivation` stays, with its user and email.
    case CLEAN_ERROR_CODES_CONTAINER_CODE:
      return { ...state, errorCodesContainerCode: null };
    // The spread keeps user and email while the flag is raised; with no record yet, the flag
    // stands alone.
    case SET_USER_ASK_FOR_REACTIVATION:
      return {
        ...state,
        userAskForReactivation: { ...state.userAskForReactivation, askForReactivationSend: true },
      };
    case LOGOUT: {
      // How the app was started is the page's affair, whoever signs in next.
      const { appVersion, integrationType, integrationId } = state;
      // The configs, the selection and `hasFetchConfigs` fall back to their starting values, so
      // the next session begins without the last one's organisation.
      return { ...initialState, appVersion, integrationType, integrationId };
    }
    case REHYDRATE: {
      // When `restoreSlice` gives nothing, the present state stands. Otherwise `displayCgus` is
      // forced to false, so a stored true doesn't come back with the rest; it takes a new
      // SHOW_DISPLAY_CGUS.
      const restored = restoreSlice('appContext', initialState, action);
      return restored ? { ...restored, displayCgus: false } : state;
    }
    // Returning the same object tells those who compare by reference that nothing has changed.
    default:
      return state;
  }
};
