import type { AuthConfig } from '@/core/context/build/types';
import { LOGIN_TYPES } from '../loginTypes';
import type { AssociationTokens } from '../signInThunks';

const addTokens = (address: string, tokens: AssociationTokens): string => {
  try {
    const url = new URL(address);
    for (const [name, token] of Object.entries(tokens)) if (token) url.searchParams.set(name, token);
    return url.toString();
  } catch {
    return address;
  }
};

/** The sign-on page ties the account that is to be linked, so it has to know its token. */
export const withAssociationTokens = (
  authConfigs: readonly AuthConfig[],
  tokens: AssociationTokens,
): readonly AuthConfig[] =>
  authConfigs.map((config) =>
    config.loginType === LOGIN_TYPES.SAML && config.loginSsoUrl
      ? { ...config, loginSsoUrl: addTokens(config.loginSsoUrl, tokens) }
      : config,
  );
