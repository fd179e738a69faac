import { getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import type { AppCreationParams } from '@/core/context/build/types';
import { isUserLogged } from '@/core/model/user/users';
import {
  INIT_APP_FLAVOUR,
  INIT_APP_VERSION,
  INIT_DESIGN,
  INIT_INTEGRATION_ID,
  INIT_INTEGRATION_TYPE,
  LOGOUT,
  OVERRIDE_DEFAULT_DESIGN,
} from '@/core/store/actions/generalActionTypes';
import { changeParentMember, logout } from '@/core/store/sessionActions';
import type { AppState } from '@/core/store/state/AppState';
import type { AppStore } from '@/core/store/store';
import { isBrowserBuild } from '@/platform/isBrowserBuild';
import { getPagePath, getPageQuery, isPageJustOpened } from '@/platform/pageAddress/pageAddress';

interface BootActionsOptions {
  readonly store: AppStore;
  readonly appCreationParams: AppCreationParams;
}

/** The organisation that the build belongs to. */
const getBuildOwner = ({ appConfig, memberConfig }: AppCreationParams): string | undefined =>
  appConfig._ownerMemberId ?? memberConfig?._memberId;

const isOwnOrganisation = ({ appContext }: AppState, ownerId: string | null | undefined): boolean =>
  Boolean(ownerId && appContext.allConfigs?.some(({ _memberId }) => _memberId === ownerId));

/**
 * A session of another organisation, left by another build at the same address, is not this one's. Whoever belongs to
 * several may have chosen another one than the build's, and stays there.
 */
export const endForeignSession = ({ store, appCreationParams }: BootActionsOptions): void => {
  const state = store.getState();
  const sessionOwner = getCurrentOwnerMemberId(state);
  const buildOwner = getBuildOwner(appCreationParams);
  const isForeign = sessionOwner && buildOwner && sessionOwner !== buildOwner;
  if (isBrowserBuild && isForeign && !isOwnOrganisation(state, sessionOwner))
    store.dispatch({ type: LOGOUT });
};

const SIGN_IN_PATH = '/login';

/**
 * Whoever opens the address of the sign-in wants to sign in, often after somebody who has left the browser to them. A page
 * that waited there and starts anew, as all do when somebody signs in in one of them, has not been opened. And a link that
 * brings a session of its own asks first.
 */
export const endLeftSession = ({ dispatch, getState }: AppStore): void => {
  const isAsked = getPagePath() === SIGN_IN_PATH && isPageJustOpened() && !getPageQuery().token;
  if (isAsked && isUserLogged(getState())) dispatch(logout(undefined, getCurrentOwnerMemberId(getState())));
};

/**
 * Where the app starts: where a signed-in user was, if that is an organisation of theirs; else in the build's own, or in
 * a build for many in the one that the link names. No link may empty somebody's session.
 */
const getStartOwner = (
  state: AppState,
  buildOwnerId: string | undefined,
  linkedOwnerId: string | undefined,
): string | null | undefined => {
  const isSignedIn = Boolean(state.userProfile.token);
  if (!buildOwnerId)
    return !isSignedIn || isOwnOrganisation(state, linkedOwnerId) ? linkedOwnerId : undefined;
  const current = getCurrentOwnerMemberId(state);
  return isSignedIn && isOwnOrganisation(state, current) ? current : buildOwnerId;
};

/** Tells the store what this build is, who owns it and how it was started. */
export const dispatchAllBootActions = ({ store, appCreationParams }: BootActionsOptions): void => {
  const { dispatch, getState } = store;
  const { appConfig, memberConfig, overrideDesign, urlLaunchParams } = appCreationParams;
  const { appFlavour, appVersion } = appConfig;

  if (overrideDesign) dispatch({ type: OVERRIDE_DEFAULT_DESIGN, overrideDesign });
  if (appFlavour) dispatch({ type: INIT_APP_FLAVOUR, appFlavour });
  dispatch({ type: INIT_APP_VERSION, appVersion });
  dispatch({ type: INIT_INTEGRATION_TYPE, integrationType: urlLaunchParams?.integrationType });
  dispatch({ type: INIT_INTEGRATION_ID, integrationId: urlLaunchParams?.integrationId });

  const _memberId = getStartOwner(getState(), appConfig._ownerMemberId, urlLaunchParams?.userId);
  if (!_memberId) return;
  if (getCurrentOwnerMemberId(getState()) !== _memberId) {
    dispatch(changeParentMember({ _id: memberConfig?._id, support: memberConfig?.support, _memberId }));
  }
  if (memberConfig) dispatch({ type: INIT_DESIGN, design: memberConfig });
};
