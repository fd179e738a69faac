/*
 * Reads what the app was made with: the build's identity, its sign-in settings, the launch
 * parameters and the member configuration. The small readers at the top each open one part of
 * appParams.parameters, and the selectors below go through them, so a part that is absent gives
 * undefined instead of an error. The snapshot switch and the version for outsiders take another
 * path, isSecuritySwitchOn, which looks at the selected organisation's design before the build's
 * own setting.
 */
import { MULTI_ACCOUNT_APP_FLAVORS } from '@/core/context/build/flavours';
import type { BuildScreens } from '@/core/context/build/types';
import { STANDALONE_INTEGRATION_TYPE } from '@/core/model/integrationTypes';
import type { AppState } from '@/core/store/state/AppState';
import { getAppVersionForExternalUsage, isSecuritySwitchOn } from './appVersion';

export { getAppVersionForExternalUsage };

const getParameters = (state: AppState) => state.appParams.parameters;
const getAppConfig = (state: AppState) => getParameters(state).appConfig;
const getUrlLaunchParams = (state: AppState) => getParameters(state).urlLaunchParams;
const getMemberConfig = (state: AppState) => getParameters(state).memberConfig;

export const getPlainAppParams = getParameters;
export const getAppParamsAppVersion = (state: AppState) => getAppConfig(state)?.appVersion;
export const getApplicationName = (state: AppState) => getAppConfig(state)?.appName;
export const getApplicationFlavour = (state: AppState) => getAppConfig(state)?.appFlavour;
export const getAppWebsocketPath = (state: AppState) => getAppConfig(state)?.websocketUrl;
/** What this build draws itself for whoever is signed out. */
export const getBuildScreens = (state: AppState): BuildScreens | undefined => getParameters(state).overrides;
export const getLoginConfig = (state: AppState) => getParameters(state).overrides?.loginConfig;
export const getWebAppUrl = (state: AppState) => getLoginConfig(state)?.webAppUrl;
export const getCgusConfig = (state: AppState) => getParameters(state).cgus;

/** How a hosting page or a link started the app; "preview" or a kind of packaged course. */
export const getIntegrationType = (state: AppState) => getUrlLaunchParams(state)?.integrationType;
export const getIntegrationId = (state: AppState) => getUrlLaunchParams(state)?.integrationId;
export const getLessonActivationCodeFromUrl = (state: AppState) =>
  getUrlLaunchParams(state)?.lessonActivationCode;

export const isPreviewEnvironment = (state: AppState): boolean => getIntegrationType(state) === 'preview';

export const isStandaloneEnvironment = (state: AppState): boolean =>
  STANDALONE_INTEGRATION_TYPE.has(getIntegrationType(state));

/**
 * The type decides which address counts: with "oauth" a samlLoginUrl that is also set is ignored.
 * Null means that the type is neither of the two or that its address is missing.
 */
export const getSSOLoginUrl = (state: AppState): string | null => {
  // The empty object lets a build without a loginConfig pass through to null; destructuring
  // undefined would throw.
  const { type, samlLoginUrl, oauthLoginUrl } = getLoginConfig(state) ?? {};
  if (type === 'saml') return samlLoginUrl ?? null;
  return type === 'oauth' ? (oauthLoginUrl ?? null) : null;
};

export const getAppDomainUrl = (state: AppState) => getMemberConfig(state)?.domain;

// The web app's address in each channel is a setting of the build.
const WEB_APP_URLS: Readonly<Record<string, string | undefined>> = {
  [MULTI_ACCOUNT_APP_FLAVORS.ALPHA]: process.env.EXPO_PUBLIC_WEB_APP_ALPHA_URL,
  [MULTI_ACCOUNT_APP_FLAVORS.BETA]: process.env.EXPO_PUBLIC_WEB_APP_BETA_URL,
  [MULTI_ACCOUNT_APP_FLAVORS.RC]: process.env.EXPO_PUBLIC_WEB_APP_RC_URL,
};
/**
 * With || a variable that is set but empty also falls back, which ?? would let through.
 */
export const PRODUCTION_WEB_APP_URL = process.env.EXPO_PUBLIC_WEB_APP_URL || 'https://app.example.org';
const DEVELOPMENT_WEB_APP_URL = 'http://localhost:3000';

/**
 * Flavours outside the table, and those whose variable is not set, get the production address:
 * "tavolen-training" has no entry and so always ends there.
 */
export const getWebAppUrlOfFlavour = (flavour: string | undefined): string =>
  (flavour && WEB_APP_URLS[flavour]) || PRODUCTION_WEB_APP_URL;

/**
 * A domain that brings its own scheme stays as it is, so plain http is not raised to https.
 */
export const withScheme = (domain: string): string =>
  domain.startsWith('http') ? domain : `https://${domain}`;

/** Address of the web app, for the links that people share. */
export const getAppUrl = (state: AppState): string => {
  // The organisation's domain comes before the development check, so a development build with a
  // configured domain shares links to that domain and not to the local server.
  const domain = getAppDomainUrl(state);
  if (domain) return withScheme(domain);
  return process.env.NODE_ENV === 'development'
    ? DEVELOPMENT_WEB_APP_URL
    : getWebAppUrlOfFlavour(getApplicationFlavour(state));
};

/**
 * Logos come in several types; without one of type "original" the result is undefined, even if
 * others are there.
 */
export const getWebAppLogo = (state: AppState): string | undefined =>
  getMemberConfig(state)?.design?.companyLogo?.find(({ type }) => type === 'original')?.url;
export const getWebAppBackground = (state: AppState) => getMemberConfig(state)?.design?.backgroundImageUrl;
export const getWebAppBackgroundImages = (state: AppState) =>
  getMemberConfig(state)?.design?.backgroundImageUrls;

/** The organisation forbids pictures of the screen. */
export const areSnapshotsDisabled = (state: AppState): boolean =>
  isSecuritySwitchOn(state, 'disableSnapshots');

const DEFAULT_PASSWORD_POLICY = { minPasswordLength: 8, minVariationNumber: 2 } as const;

/**
 * The default stands in only for a policy that is missing altogether; one that lacks a field is
 * not filled up from it.
 */
export const getPasswordPolicy = (state: AppState) =>
  getMemberConfig(state)?.passwordPolicy ?? DEFAULT_PASSWORD_POLICY;
