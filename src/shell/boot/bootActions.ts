import { getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import type { AppCreationParams } from '@/core/context/build/types';
import {
  INIT_APP_FLAVOUR,
  INIT_APP_VERSION,
  INIT_DESIGN,
  INIT_INTEGRATION_ID,
  INIT_INTEGRATION_TYPE,
  LOGOUT,
  OVERRIDE_DEFAULT_DESIGN,
} from '@/core/store/actions/generalActionTypes';
import { changeParentMember } from '@/core/store/sessionActions';
import type { AppStore } from '@/core/store/store';
import { isBrowserBuild } from '@/platform/isBrowserBuild';

interface BootActionsOptions {
  readonly store: AppStore;
  readonly appCreationParams: AppCreationParams;
}

/** The organisation that the build belongs to. */
const getBuildOwner = ({ appConfig, memberConfig }: AppCreationParams): string | undefined =>
  appConfig._ownerMemberId ?? memberConfig?._memberId;

/** A session of another organisation, left by another build at the same address, is not this one's. */
export const endForeignSession = ({ store, appCreationParams }: BootActionsOptions): void => {
  const sessionOwner = getCurrentOwnerMemberId(store.getState());
  const buildOwner = getBuildOwner(appCreationParams);
  if (isBrowserBuild && sessionOwner && buildOwner && sessionOwner !== buildOwner) {
    store.dispatch({ type: LOGOUT });
  }
};

/**
 * In a build for many organisations the link names one. It leads a visitor there, and a signed-in user only when they
 * belong to it: no link may empty somebody's session.
 */
const getLinkedOwner = (store: AppStore, ownerId: string | undefined): string | undefined => {
  const { userProfile, appContext } = store.getState();
  const isOpen = !userProfile.token || appContext.allConfigs?.some(({ _memberId }) => _memberId === ownerId);
  return isOpen ? ownerId : undefined;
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
  if (urlLaunchParams?.integrationId) {
    dispatch({ type: INIT_INTEGRATION_ID, integrationId: urlLaunchParams.integrationId });
  }

  const _memberId = appConfig._ownerMemberId ?? getLinkedOwner(store, urlLaunchParams?.userId);
  if (!_memberId) return;
  if (getCurrentOwnerMemberId(getState()) !== _memberId) {
    dispatch(changeParentMember({ _id: memberConfig?._id, support: memberConfig?.support, _memberId }));
  }
  if (memberConfig) dispatch({ type: INIT_DESIGN, design: memberConfig });
};
