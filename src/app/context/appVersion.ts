/*
 * Picks the app version that is told to other systems: the real one, or a fixed one when the
 * configuration asks to hide it.
 */
import type { AppState } from '@/store/state/AppState';

/** What other systems are told when the organisation hides its version. */
const HIDDEN_VERSION = '999.0.0';

const isVersionHidden = ({ memberDesign, appContext, appParams }: AppState): boolean => {
  const selected = appContext.selectedDesign
    ? memberDesign?.allDesigns.get(appContext.selectedDesign)
    : undefined;
  // Without a selected design, or when its id is not in the map, the last design counts.
  const config = (selected ?? memberDesign?.allDesigns.last()) as typeof appParams.parameters.memberConfig;
  // The launch parameters are asked only if the design has no application block; a block without
  // the flag still wins and leaves the version visible.
  const security =
    config?.securityConfig?.application ?? appParams.parameters.memberConfig?.securityConfig?.application;
  return security?.disableVersionInformations === true;
};

export const getAppVersionForExternalUsage = (state: AppState): string | undefined =>
  isVersionHidden(state) ? HIDDEN_VERSION : state.appParams.parameters.appConfig?.appVersion;
