import { getAppVersionForExternalUsage } from '@/core/context/appVersion';
import type { BuildParameters, UrlLaunchParams } from '@/core/context/build/types';
import { initSocket } from '@/core/store/sockets/socketAddress';
import type { GetState } from '@/core/store/types';
import { setOriginalOwnerMemberId } from './originalOwner';
import { initRequest } from './requestHelper';
import type { RequestContext } from './types';

let lastApiUrl: string | undefined;

/** Base address, with its version, of the latest request: for the links that open outside the request helper. */
export const getApiUrl = (): string | undefined => lastApiUrl;

const readContext =
  (appConfig: BuildParameters, urlLaunchParams: UrlLaunchParams | undefined) =>
  (getState: GetState): RequestContext => {
    const state = getState();
    return {
      integrationType: urlLaunchParams?.integrationType,
      accessToken: state.userProfile.token,
      locale: state.appContextNatif.preferredLocale,
      appName: appConfig.appName,
      appVersion: getAppVersionForExternalUsage(state) ?? appConfig.appVersion,
      appFlavour: appConfig.appFlavour,
      previewContext: urlLaunchParams?.previewContext,
      // Whoever belongs to several organisations may have moved to another one than the build's.
      _ownerMemberId:
        state.appContextNatif._ownerMemberId ||
        appConfig._ownerMemberId ||
        urlLaunchParams?.userId ||
        state.appContext.selectedConfigId,
      actingUserId: state.appContext.actingUserId,
      actingAuthorisationId: state.appContext.actingAuthorisationId,
      actingUserGroupId: state.appContext.actingUserGroupId,
    };
  };

/** Points requests and live connections at the services of this build. Runs once, before the store exists. */
export const initApiClient = ({
  appConfig,
  urlLaunchParams,
}: {
  readonly appConfig: BuildParameters;
  readonly urlLaunchParams?: UrlLaunchParams;
}): void => {
  setOriginalOwnerMemberId(appConfig._ownerMemberId);
  initSocket(appConfig.websocketUrl);
  initRequest(
    (version = 1) => {
      lastApiUrl = `${appConfig.apiUrl}${version}`;
      return lastApiUrl;
    },
    readContext(appConfig, urlLaunchParams),
  );
};
