import { getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import { getIntegrationType } from '@/core/context/appParamsSelectors';
import { getRefusedSession } from '@/core/session/session';
import type { AppState } from '@/core/store/state/AppState';
import type { Thunk } from '@/core/store/types';
import { deleteCookie, getCookie, setCookie } from '@/platform/cookies/cookies';
import { getPageAddress, getPagePath } from '@/platform/pageAddress/pageAddress';
import { isFollowingOtherTab } from '@/platform/tabs/tabs';
import { getScreenAddress } from './navigationService';

const ADDRESS = 'originalInitAction';
const LIFETIME = 600_000;
const HOME = /^\/logged\/home\/?$/;

const joinKey = (...parts: readonly (string | null | undefined)[]): string => parts.filter(Boolean).join(' ');

/** An address belongs to an organisation, and to a kind of start: who had a look at a preview is not led back into it. */
const getKey = (state: AppState): string =>
  joinKey(getCurrentOwnerMemberId(state), getIntegrationType(state));

const keep = (key: string, address: string): void => {
  if (address.includes('logged')) setCookie(ADDRESS, JSON.stringify({ [key]: address }), LIFETIME);
};

/** Keeps where somebody wants to go until they have signed in. */
export const rememberAddress =
  (address: string): Thunk =>
  (_dispatch, getState) =>
    keep(getKey(getState()), address);

/**
 * A visitor opened a page that needs a session, or the service has refused the session of somebody who was there: then only
 * they are led back. Where somebody has signed out in another tab, this one shows what they looked at, and nobody wants
 * to go there.
 */
export const rememberProtectedAddress = (): Thunk => (_dispatch, getState) => {
  if (isFollowingOtherTab()) return;
  const refused = getRefusedSession();
  // Nobody knows whose page it was.
  if (refused && !refused.userId) return;
  const key = refused
    ? joinKey(refused.userId, refused.ownerId, getIntegrationType(getState()))
    : getKey(getState());
  keep(key, getPageAddress() || getScreenAddress());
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
  const state = getState();
  const key = getKey(state);
  const own = addresses[joinKey(state.userProfile._id, key)];
  // Before a first sign-in nobody may know yet whose organisation it is.
  const address = own ?? addresses[key] ?? addresses[getIntegrationType(state) ?? ''];
  return typeof address === 'string' && address !== getPageAddress() ? address : undefined;
};
