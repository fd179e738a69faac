/*
 * Feeds the analytics platform from the store: one thunk starts the measuring, another attaches
 * the user's properties, and plain functions send page views and the sign-out. They share
 * pageTimer, the moment from which the stay on the current page counts. A page view moves it on,
 * going to the background clears it, and coming back sets it anew, so the time sent for a page
 * starts at the last page change or return.
 */
import { PixelRatio } from 'react-native';
import { buildParameters, reportingSettings } from '@/app/build/buildParameters';
import { getCurrentOwnerMemberId } from '@/app/context/appContextSelectors';
import { getApplicationFlavour, getIntegrationType } from '@/app/context/appParamsSelectors';
import { getIsTrackingDisabled } from '@/config/devices';
import { getMemberOptions } from '@/config/memberConfig';
import { getOwnerAccountStatus } from '@/design-system/design/designSelectors';
import { STANDALONE_INTEGRATION_TYPE } from '@/model/integrationTypes';
import { getUserId } from '@/model/user/users';
import {
  identifyAnalyticsUser,
  resetAnalytics,
  setAnalyticsOptOut,
  setAnalyticsUser,
  startAnalytics,
  trackEvent,
} from '@/platform/analytics/analytics';
import { getWindowSize } from '@/platform/windowSize/windowSize';
import type { Thunk } from '@/store/types';
import { getManagedGroups } from '@/team/groupSelectors';

/** Since when the time on the current page counts. Absences do not count. */
let pageTimer: number | undefined;

/** Starts to measure, unless the organisation forbids it or no service is there to ask. */
export const init = (): Thunk => (_dispatch, getState) => {
  const state = getState();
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
  // Sent one by one under its own name, so a new entry in the object above needs no further call.
  for (const [name, value] of Object.entries(properties)) identifyAnalyticsUser(name, value);
};

interface PageView {
  readonly page: string;
  readonly previousPage?: string;
  readonly pageViewedAt: number;
}

export const pageViewed = ({ page, previousPage, pageViewedAt }: PageView): void => {
  // With the timer at 1000 and a view at 4500, the previous page gets 3500 ms. While the timer is
  // unset, as it is when the module loads, 0 is sent.
  const previousPageTimeInMs = pageTimer === undefined ? 0 : pageViewedAt - pageTimer;
  trackEvent('Page Viewed', { page, pageViewedAt, previousPage, previousPageTimeInMs });
  // Moved on only after the event, because the old value is the start of the page that is being
  // left.
  pageTimer = pageViewedAt;
};

export const clearUserData = (loggedOutAt: number): void => {
  // Sent before the reset, while the user set by initUser is still in place.
  trackEvent('Logged Out', { loggedOutAt });
  resetAnalytics();
};

/** The user has withdrawn the consent. */
export const disable = (): void => {
  // Counting starts again here, so that a page view sent later leaves out the time before the
  // withdrawal.
  pageTimer = Date.now();
  setAnalyticsOptOut(true);
};

export const logDataBeforeAppGoesToInactiveState = (): void => {
  // A page view that comes while the app is away finds no start and counts 0 ms for the page
  // before it.
  pageTimer = undefined;
};

export const setTrackersAfterAppIsActive = (): void => {
  pageTimer = Date.now();
};
