/*
 * Passes usage events and user properties on to the analytics platform: thunks read them from the
 * store, plain functions take them as arguments. The functions that deal with page time share one
 * module-level `pageTimer`, from which the time on the previous page is derived.
 * `useActivityMonitoring` clears that timer when the user falls idle and sets it again at the next
 * input, so the idle stretch stays out of the figures.
 */
import { PixelRatio } from 'react-native';
import { getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import { getApplicationFlavour, getIntegrationType } from '@/core/context/appParamsSelectors';
import { buildParameters, reportingSettings } from '@/core/context/build/buildParameters';
import { getIsTrackingDisabled } from '@/core/context/configuration/devices';
import { getMemberOptions } from '@/core/context/configuration/memberConfig';
import { getOwnerAccountStatus } from '@/core/context/design/designSelectors';
import { STANDALONE_INTEGRATION_TYPE } from '@/core/model/integrationTypes';
import { getManagedGroups } from '@/core/model/user/managedGroups';
import { getUserId } from '@/core/model/user/users';
import type { Thunk } from '@/core/store/types';
import {
  identifyAnalyticsUser,
  resetAnalytics,
  setAnalyticsOptOut,
  setAnalyticsUser,
  startAnalytics,
  trackEvent,
} from '@/platform/analytics/analytics';
import { getWindowSize } from '@/platform/windowSize/windowSize';

/** Since when the time on the current page counts. Absences do not count. */
let pageTimer: number | undefined;

/** Starts to measure, unless the organisation forbids it or no service is there to ask. */
export const init = (): Thunk => (_dispatch, getState) => {
  const state = getState();
  // Both checks stand before `startAnalytics`, so a forbidden or standalone setup never hands over
  // the key or the user id here.
  if (STANDALONE_INTEGRATION_TYPE.has(getIntegrationType(state)) || getIsTrackingDisabled(state)) return;
  const { analyticsKey: key, analyticsUrl: eventUrl } = reportingSettings;
  startAnalytics({ key, eventUrl }, getUserId(state));
};

export const setUserOwnerId = (ownerId: string | null | undefined): void =>
  identifyAnalyticsUser('ownerId', ownerId);

/** Who measures belong to: the kind of organisation, role and device, nothing of the person. */
export const initUser = (): Thunk => (_dispatch, getState) => {
  const state = getState();
  const status = getOwnerAccountStatus(state);
  const { width, height } = getWindowSize();
  setAnalyticsUser(getUserId(state));
  setUserOwnerId(getCurrentOwnerMemberId(state));
  const properties = {
    ownerAccountOptions: getMemberOptions(state),
    isOwnerAccountClient: status === 'client',
    isOwnerAccountDemo: status === 'demo',
    isManager: !getManagedGroups(state).isEmpty(),
    appFlavour: getApplicationFlavour(state),
    deviceWidth: width,
    deviceHeight: height,
    devicePixelRatio: PixelRatio.get(),
    environment: buildParameters.environment,
  };
  // The values are a snapshot of this moment: a later change of window size or role is not
  // reported until the thunk runs again.
  for (const [name, value] of Object.entries(properties)) identifyAnalyticsUser(name, value);
};

interface PageView {
  readonly page: string;
  readonly previousPage?: string;
  readonly pageViewedAt: number;
}

export const pageViewed = ({ page, previousPage, pageViewedAt }: PageView): void => {
  // With the timer at 1000 and the new page viewed at 4500, the previous page gets 3500 ms.
  // Without a timer it gets 0.
  const previousPageTimeInMs = pageTimer === undefined ? 0 : pageViewedAt - pageTimer;
  trackEvent('Page Viewed', { page, pageViewedAt, previousPage, previousPageTimeInMs });
  pageTimer = pageViewedAt;
};

export const clearUserData = (loggedOutAt: number): void => {
  // The event must go out before the reset, while the user it concerns is still known.
  trackEvent('Logged Out', { loggedOutAt });
  resetAnalytics();
};

/** The user has withdrawn the consent. */
export const disable = (): void => {
  pageTimer = Date.now();
  setAnalyticsOptOut(true);
};

export const logDataBeforeAppGoesToInactiveState = (): void => {
  // Without a timer, a page viewed now reports 0 ms for the one before, not the idle stretch.
  pageTimer = undefined;
};

export const setTrackersAfterAppIsActive = (): void => {
  // Counting begins anew, so time before the break is dropped too: back at 90 000 and on to the
  // next page at 100 000 gives 10 000 ms.
  pageTimer = Date.now();
};
