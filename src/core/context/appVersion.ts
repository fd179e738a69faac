import type { BuiltInMemberConfig } from '@/core/context/build/types';
import type { AppState } from '@/core/store/state/AppState';

type ApplicationSecurity = NonNullable<NonNullable<BuiltInMemberConfig['securityConfig']>['application']>;

/** The selected organisation decides; the build's own setting counts until one is there. */
export const isSecuritySwitchOn = (
  { memberDesign, appContext, appParams }: AppState,
  name: keyof ApplicationSecurity,
): boolean => {
  const designs = memberDesign?.allDesigns;
  const selected = (designs?.get(appContext.selectedDesign ?? '') ?? designs?.last()) as
    | BuiltInMemberConfig
    | undefined;
  const security =
    selected?.securityConfig?.application ?? appParams.parameters.memberConfig?.securityConfig?.application;
  return security?.[name] === true;
};

/** What others are told when the organisation hides its version. */
const HIDDEN_VERSION = '999.0.0';

export const getAppVersionForExternalUsage = (state: AppState): string | undefined =>
  isSecuritySwitchOn(state, 'disableVersionInformations')
    ? HIDDEN_VERSION
    : state.appParams.parameters.appConfig?.appVersion;
