/*
 * Reads the support contact, version and display name of the app, and builds the address of its
 * store page. Support details come from appContext first and from the build's member configuration
 * after that; the e-mail address has a last default of its own.
 */
import { getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import type { AppState } from '@/core/store/state/AppState';

const DEFAULT_SUPPORT_EMAIL = process.env.EXPO_PUBLIC_SUPPORT_EMAIL || 'support@example.org';
const SERVICE_URL = process.env.EXPO_PUBLIC_PUBLIC_SERVICE_URL || 'https://app.example.org';

const getAppsInfos = (state: AppState) => state.appContext.appsInfos;

/**
 * One source is taken whole, the two are never merged: supportInfos without an e-mail address
 * leads getSupportEmail to the default, not to the address in memberConfig.
 */
export const getSupportInfos = (state: AppState) =>
  state.appContext.supportInfos ?? state.appParams.parameters.memberConfig?.support;

export const getSupportEmail = (state: AppState): string =>
  getSupportInfos(state)?.email || DEFAULT_SUPPORT_EMAIL;

export const hasSupportEmail = (state: AppState) => getSupportInfos(state)?.hasSupportEmail;

export const getCurrentAppVersion = (state: AppState) => state.appContext.appVersion;

export const getApplicationDisplayName = (state: AppState) =>
  state.appParams.parameters.appConfig?.appDisplayName;

/** The store page of the organisation's own app. */
export const getStoreUrl = (state: AppState, platform: 'android' | 'ios'): string =>
  `${SERVICE_URL}/api/v1/public/${getCurrentOwnerMemberId(state)}/store/${platform}`;

export const getErrorCodesContainerCode = (state: AppState) => state.appContext.errorCodesContainerCode;

export const getUserAskForReactivation = (state: AppState) => state.appContext.userAskForReactivation;

export default getAppsInfos;
