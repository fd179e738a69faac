import ownScreens from '@build-screens';
import settings from '@build-settings';
import { getServiceOrigin } from './serviceOrigin';
import type { BuildParameters, WhiteBrandConfig } from './types';
import { version } from './version';

// The bundler puts the settings of the organisation that is built for in the place of "@build-settings", and the screens
// that it brings itself in the place of "@build-screens".
const { _ownerMemberId, appName, appFlavour, serviceUrl, debugEmailDomains, ...services } =
  settings.buildParameters;

const baseUrl = process.env.EXPO_PUBLIC_SERVICE_URL || serviceUrl || getServiceOrigin();

export const buildParameters: BuildParameters = {
  _ownerMemberId,
  apiUrl: `${baseUrl}/api/v`,
  websocketUrl: baseUrl,
  appName,
  appFlavour,
  appVersion: version,
  environment: process.env.NODE_ENV === 'development' ? 'dev' : 'prod',
};

/** Each with its "@". */
export { debugEmailDomains };

/** Where reports and measurements go. An empty address sends nothing. */
export const reportingSettings = services;

const configured = settings.whiteBrandConfig as unknown as WhiteBrandConfig;

export const whiteBrandConfig: WhiteBrandConfig = {
  ...configured,
  overrides: { ...configured.overrides, ...ownScreens },
};
