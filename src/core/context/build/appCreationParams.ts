import { mergeDeep } from '@/helpers/mergeDeep';
import type { AppCreationParams, BuildParameters, WhiteBrandConfig } from './types';

const MIN_PASSWORD_LENGTH = 8;
/** The app's own, for builds without another one. */
const loginPicture: unknown = require('./loginPicture.gif');

interface TranslationsEntry {
  readonly locale: string;
  readonly value: unknown;
}

/** Merges what the build is with what the customer configured; where both name a setting the customer's value wins. */
export const mergeDefaultConfigWithAppConfig = (
  buildParameters: BuildParameters,
  { appConfig, overrides, memberConfig, cgus }: WhiteBrandConfig,
): AppCreationParams => {
  const entries = (memberConfig.design?.translations ?? []) as readonly TranslationsEntry[];
  const translations = Object.fromEntries(entries.map(({ locale, value }) => [locale, value]));
  return {
    appConfig: mergeDeep<AppCreationParams['appConfig']>(
      buildParameters,
      appConfig as AppCreationParams['appConfig'],
    ),
    overrides,
    memberConfig: { ...memberConfig, design: { ...memberConfig.design, translations } },
    cgus: cgus.cgus_i18n,
    translations,
  };
};

/** All that the app is made with. Its name and flavour stay the build's own: the service knows it by them. */
export const getAppCreationParams = (
  buildParameters: BuildParameters,
  whiteBrandConfig: WhiteBrandConfig,
): AppCreationParams => {
  const merged = mergeDefaultConfigWithAppConfig(buildParameters, whiteBrandConfig);
  const { appFlavour, appName } = buildParameters;
  return {
    ...merged,
    appConfig: { ...merged.appConfig, appFlavour, appName },
    overrides: {
      ...merged.overrides,
      loginConfig: {
        logo: loginPicture,
        ...merged.overrides?.loginConfig,
        minPasswordLength: MIN_PASSWORD_LENGTH,
      },
    },
  };
};
