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
import { isFollowingOtherTab } from '@/platform/tabs/tabs';

interface BootActionsOptions {
  readonly store: AppStore;
  readonly appCreationParams: AppCreationParams;
}

interface StartOptions extends BootActionsOptions {
  /** Somebody has opened the page's address, which is not just loaded anew. */
  readonly isPageOpened: boolean;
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
 * In a build for many an address names the organisation, and counts when it is opened. A page that is loaded anew asks the
 * device: somebody may have moved to another organisation since, in another tab. No link may empty somebody's session.
 */
const getLinkedOwner = (state: AppState, { isPageOpened, appCreationParams }: StartOptions) => {
  const linkedOwnerId = appCreationParams.urlLaunchParams?.userId;
  const counts = isUserLogged(state)
    ? isPageOpened && isOwnOrganisation(state, linkedOwnerId)
    : !isFollowingOtherTab();
  return counts ? linkedOwnerId : undefined;
};

/** Where the app starts: where a signed-in user was, if that is an organisation of theirs; else in the build's own. */
const getStartOwner = (options: StartOptions): string | null | undefined => {
  const state = options.store.getState();
  const buildOwnerId = options.appCreationParams.appConfig._ownerMemberId;
  if (!buildOwnerId) return getLinkedOwner(state, options);
  const current = getCurrentOwnerMemberId(state);
  return isUserLogged(state) && isOwnOrganisation(state, current) ? current : buildOwnerId;
};

/** Tells the store what this build is, who owns it and how it was started. */
export const dispatchAllBootActions = (options: StartOptions): void => {
  const { store, appCreationParams } = options;
  const { dispatch, getState } = store;
  const { appConfig, memberConfig, overrideDesign, urlLaunchParams } = appCreationParams;
  const { appFlavour, appVersion } = appConfig;

  if (overrideDesign) dispatch({ type: OVERRIDE_DEFAULT_DESIGN, overrideDesign });
  if (appFlavour) dispatch({ type: INIT_APP_FLAVOUR, appFlavour });
  dispatch({ type: INIT_APP_VERSION, appVersion });
  dispatch({ type: INIT_INTEGRATION_TYPE, integrationType: urlLaunchParams?.integrationType });
  dispatch({ type: INIT_INTEGRATION_ID, integrationId: urlLaunchParams?.integrationId });

  const _memberId = getStartOwner(options);
  if (!_memberId) return;
  if (getCurrentOwnerMemberId(getState()) !== _memberId) {
    dispatch(changeParentMember({ _id: memberConfig?._id, support: memberConfig?.support, _memberId }));
  }
  if (memberConfig) dispatch({ type: INIT_DESIGN, design: memberConfig });
};
