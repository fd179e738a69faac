/*
 * Reads a build's sign-in configuration into settings with every gap filled: type, buttons,
 * colours and password policy.
 */
import type { LoginConfig } from '@/core/context/build/types';
import { isExternalType, LOGIN_TYPES } from '@/rooms/auth/login/loginTypes';

/** What a build says of its sign-in, with what holds where it says nothing. */
export const readLegacySettings = (config: LoginConfig) => {
  const { type = LOGIN_TYPES.DEFAULT, alternateLogins = [], insiderStyle } = config;
  const isExternal = isExternalType(type);
  // The build's own way stands first among the buttons. An external type with two alternateLogins
  // gives three ways; a type that is not external gives none, whatever alternateLogins holds.
  const own = { loginType: type, loginKey: 'insider', loginBtnStyles: insiderStyle };
  return {
    type,
    isExternal,
    /** Behind a button each. */
    ways: isExternal ? [own, ...alternateLogins] : [],
    colors: {
      login: config.loginColor || '#26B2CF',
      create: config.createColor || '#29ab67',
      password: config.passwordColor || '#F4B02C',
    },
    passwordPolicy: {
      minPasswordLength: config.minPasswordLength || 8,
      minVariationNumber: config.minVariationNumber || 2,
    },
  };
};

export type LegacySettings = ReturnType<typeof readLegacySettings>;
