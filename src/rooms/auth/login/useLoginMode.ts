/*
 * Keeps the user's choice of a sign-in way in component state and works out from it, and from the
 * login settings, what to show. While a choice is open the mode is NONE; where there is none to
 * make it is DEFAULT from the start.
 */
import { useState } from 'react';
import type { AuthConfig, LoginConfig } from '@/core/context/build/types';
import { isExternalType, LOGIN_MODES, LOGIN_TYPES, type LoginMode } from './loginTypes';
import { withAssociationTokens } from './modes/ssoAddresses';
import type { AssociationTokens } from './signInThunks';

interface Choice {
  readonly mode: LoginMode;
  readonly authConfig?: AuthConfig;
}

const NOT_CHOSEN: Choice = { mode: LOGIN_MODES.NONE };

/** By which of the organisation's ways the user signs in. Where there is one way only nothing is asked. */
export const useLoginMode = (config: LoginConfig, tokens: AssociationTokens) => {
  const [{ mode, authConfig }, choose] = useState(NOT_CHOSEN);
  const { type = LOGIN_TYPES.DEFAULT, authConfigs = [], allowOutsiderLogin = false } = config;
  // A single entry in authConfigs is enough for a choice. Letting outsiders in adds one only
  // beside an external type.
  const hasChoice = authConfigs.length > 0 || (allowOutsiderLogin && isExternalType(type));
  return {
    hasChoice,
    authConfig,
    authConfigs: withAssociationTokens(authConfigs, tokens),
    mode: hasChoice ? mode : LOGIN_MODES.DEFAULT,
    loginType: authConfig?.loginType ?? type,
    // Replaces the whole choice, so an authConfig picked before is dropped and loginType is the
    // organisation's again.
    chooseEmail: () => choose({ mode: LOGIN_MODES.DEFAULT }),
    chooseAuthConfig: (chosen: AuthConfig) => choose({ mode: LOGIN_MODES.MULTI, authConfig: chosen }),
    forget: () => choose(NOT_CHOSEN),
  };
};
