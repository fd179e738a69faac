/*
 * Derives from the application state how the device and the account are to be treated: shared or
 * personal, when login and identity are asked for again, which security level holds. Device and
 * video options come from the design, inactivity and tracking from the selected configuration, and
 * the security level from the organisations listed in the application context. Durations that are
 * not configured fall back to constants.
 */
import { getDesign, getSelectedConfig } from '@/core/context/design/designSelectors';
import {
  DEVICE_TYPES,
  NEED_IDENTITY_CHECK_DEFAULT_DURATION,
  NEED_LOGIN_DEFAULT_DURATION,
} from '@/core/model/learner/constants';
import type { Ms } from '@/core/model/records/common';
import type { MemberConfig } from '@/core/model/records/organisation';
import type { AppState } from '@/core/store/state/AppState';
import { INACTIVITY_DURATION } from './activityTypes';

export const SECURITY_LEVELS = { NONE: 'NONE', SECURE: 'SECURE', ENTERPRISE: 'ENTERPRISE' } as const;

export const IIDentifierType = {
  EMAIL: 'email',
  EMPLOYEE_ID: 'employeeid',
  EMAIL_OR_MATRICULE: 'email_or_employeeid',
} as const;

export interface PasswordPolicy {
  readonly minPasswordLength: number;
  /** Kinds of characters that a password must mix: capitals, small letters, digits, symbols. */
  readonly minVariationNumber: number;
}

export const DEFAULT_PASSWORD_POLICY: PasswordPolicy = { minPasswordLength: 8, minVariationNumber: 2 };

export {
  NEED_IDENTITY_CHECK_DEFAULT_DURATION as DEFAULT_IDENTITY_CHECK_DURATION,
  NEED_LOGIN_DEFAULT_DURATION as DEFAULT_LOGIN_DURATION,
};

// Shared devices

export const getGeneralDevicesOptions = (state: AppState) => getDesign(state).devices;
export const getGeneralDeviceType = (state: AppState) =>
  getGeneralDevicesOptions(state)?.type || DEVICE_TYPES.PERSONAL;

/** What the user said counts, unless the organisation knows only personal devices. */
export const isSharedDevice = (state: AppState): boolean => {
  const type = getGeneralDeviceType(state);
  // These checks come before the user's choice, so a stored true cannot make a personal device
  // shared.
  if (state.appContext.integrationType || type === DEVICE_TYPES.PERSONAL) return false;
  // Only null and undefined mean that the user has not chosen; false is an answer. With 'shared',
  // null gives true and false gives false.
  return state.appContextNatif.isSharedDevice ?? type === DEVICE_TYPES.SHARED;
};

export const canUseSharedDevice = (state: AppState): boolean =>
  getGeneralDeviceType(state) !== DEVICE_TYPES.PERSONAL;

/**
 * Number.isFinite converts nothing: the text '60' gives the default, while 0 is kept, which ||
 * would lose.
 */
const orDefault = (duration: unknown, byDefault: Ms): Ms =>
  Number.isFinite(duration) ? Number(duration) : byDefault;

export const getNeedLoginDuration = (state: AppState): Ms =>
  orDefault(getGeneralDevicesOptions(state)?.needLoginDuration, NEED_LOGIN_DEFAULT_DURATION);
export const getNeedIdentityCheckDuration = (state: AppState): Ms =>
  orDefault(getGeneralDevicesOptions(state)?.needIdentityCheckDuration, NEED_IDENTITY_CHECK_DEFAULT_DURATION);

// Security of the account

const findConfigInForce = ({ appContext }: AppState): MemberConfig | undefined => {
  // The first configuration counts only while nothing is selected. An id that matches no _memberId
  // gives undefined and does not fall back to the first.
  const { allConfigs, selectedConfigId } = appContext;
  return selectedConfigId
    ? allConfigs?.find(({ _memberId }) => _memberId === selectedConfigId)
    : allConfigs?.[0];
};

export const mustHaveASecuredAccount = (state: AppState): boolean => {
  const level = findConfigInForce(state)?.securityLevel;
  // No level means no obligation, and so does NONE; any other value demands a secured account.
  return Boolean(level) && level !== SECURITY_LEVELS.NONE;
};

type WithSecurityLevel = Pick<MemberConfig, 'securityLevel'>;

export const hasEnterpriseSecureLevel = (state: AppState): boolean => {
  // The configuration of the build counts only when no organisation is in force. Its level may
  // stand at the top or under content.
  const config = (findConfigInForce(state) ?? state.appParams.parameters.memberConfig) as
    | (WithSecurityLevel & { readonly content?: WithSecurityLevel })
    | undefined;
  return (config?.securityLevel || config?.content?.securityLevel) === SECURITY_LEVELS.ENTERPRISE;
};

// Activity, tracking, videos

export const getUserInactivityDuration = (state: AppState): Ms =>
  getSelectedConfig(state)?.userActivityConfig?.userInactivityDuration || INACTIVITY_DURATION;
export const getIsTrackingDisabled = (state: AppState): boolean =>
  Boolean(getSelectedConfig(state)?.analyticsConfig?.disabled);
/**
 * Autoplay is on unless it is set to exactly false, so a missing setting plays; a preview does
 * not.
 */
export const getVideoAutoplaySetting = (state: AppState): boolean =>
  state.appContext.integrationType !== 'preview' && getDesign(state).videoSettings?.autoPlay !== false;
