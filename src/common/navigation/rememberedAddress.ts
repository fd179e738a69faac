import { getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import { getIntegrationType } from '@/core/context/appParamsSelectors';
import type { AppState } from '@/core/store/state/AppState';
import type { Thunk } from '@/core/store/types';
import { deleteCookie, getCookie, setCookie } from '@/platform/cookies/cookies';
import { getPageAddress, getPagePath } from '@/platform/pageAddress/pageAddress';
import { isFollowingOtherTab } from '@/platform/tabs/tabs';

const ADDRESS = 'originalInitAction';
const LIFETIME = 600_000;
const HOME = /^\/logged\/home\/?$/;

/** An address belongs to an organisation, and to a kind of start: who had a look at a preview is not led back into it. */
const getKey = (state: AppState): string =>
  [getCurrentOwnerMemberId(state), getIntegrationType(state)].filter(Boolean).join(' ');

/** Keeps where somebody wants to go until they have signed in. */
export const rememberAddress =
  (address: string): Thunk =>
  (_dispatch, getState) => {
    if (address.includes('logged'))
      setCookie(ADDRESS, JSON.stringify({ [getKey(getState())]: address }), LIFETIME);
  };

/**
 * A visitor opened a page that needs a session. Where somebody has signed out in another tab, this one shows what they
 * looked at, and nobody wants to go there.
 */
export const rememberProtectedAddress = (): Thunk => (dispatch) => {
  if (!isFollowingOtherTab()) dispatch(rememberAddress(getPageAddress()));
};

/** Whoever signs out has left the page for good: the next one starts at home. */
export const forgetAddress = (): void => deleteCookie(ADDRESS);

/** Whoever opens a page with a session, or with a link that brings one, wants that page and no earlier one. */
export const preferOpenedPage = (): void => {
  const path = getPagePath();
  if (path.includes('logged') && !HOME.test(path)) forgetAddress();
};

const parse = (text: string): Readonly<Record<string, unknown>> => {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
};

/** Where the visitor wanted to go, once; nothing when that was another organisation's page or another kind of start. */
export const takeRememberedAddress = (): Thunk<string | undefined> => (_dispatch, getState) => {
  const text = getCookie(ADDRESS);
  if (!text) return undefined;
  forgetAddress();
  const addresses = parse(text);
  // Before a first sign-in nobody may know yet whose organisation it is.
  const address = addresses[getKey(getState())] ?? addresses[getIntegrationType(getState()) ?? ''];
  return typeof address === 'string' && address !== getPageAddress() ? address : undefined;
};
