import { getSession, isSameSession } from '@/core/session/session';
import { INIT_USER_FROM_TOKEN } from '@/core/store/actions/generalActionTypes';
import type { AppStore } from '@/core/store/store';
import type { AppDispatch, GetState } from '@/core/store/types';
import { isBrowserBuild } from '@/platform/isBrowserBuild';
import { deviceStorage } from '@/platform/keyValueStore/keyValueStore';
import { ENDED_SESSION_KEY, REFUSED_SESSION_KEY, SESSION_KEY } from '@/platform/keyValueStore/types';
import type { HttpRequest } from '@/platform/network/types';
import { hearOtherTabs, tellOtherTabs } from '@/platform/tabs/tabs';
import { getSliceKey } from './savedSlices';

type Store = Pick<AppStore, 'dispatch' | 'getState' | 'subscribe'>;

let followDevice: (() => Promise<void>) | undefined;

/**
 * A link may renew a session in one page of the browser. The others go on with the new token: the former one ends by itself,
 * and would take the session with it.
 */
export const shareToken = (
  { dispatch, getState, subscribe }: Store,
  followOtherTab: () => Promise<void>,
): void => {
  followDevice = followOtherTab;
  let known = getState().userProfile.token;
  let session = getSession()?.startedAt;
  hearOtherTabs((message) => {
    if (message.about !== 'token' || message.session !== getSession()?.startedAt) return;
    known = message.token;
    dispatch({ type: INIT_USER_FROM_TOKEN, token: known });
  });
  subscribe(() => {
    const { token } = getState().userProfile;
    if (token === known) return;
    const current = getSession()?.startedAt;
    if (token && current !== undefined && current === session)
      tellOtherTabs({ about: 'token', session: current, token });
    known = token;
    session = current;
  });
};

/** The token by which the device knows this very session, where it is another one than this page's. */
const findRenewedToken = async (getState: GetState): Promise<string | undefined> => {
  const session = getSession();
  // A phone runs the app once.
  if (!isBrowserBuild || !session) return undefined;
  const [mark, profile] = await deviceStorage.getMultipleItems([SESSION_KEY, getSliceKey('userProfile')]);
  // The refusal of another request may have ended it meanwhile.
  if (!isSameSession(session, getSession()) || mark?.[1] !== session.startedAt) return undefined;
  const { token } = (profile?.[1] ?? {}) as { readonly token?: string };
  return token === getState().userProfile.token ? undefined : token;
};

/**
 * Has somebody signed out in another page, which this one has not heard yet? The service refuses the token then, too, but its
 * user has left, and a link that waits here must not take their place.
 */
const wasLeftElsewhere = async (): Promise<boolean> => {
  const session = getSession();
  if (!followDevice || !session) return false;
  const kept = await deviceStorage.getMultipleItems([SESSION_KEY, ENDED_SESSION_KEY, REFUSED_SESSION_KEY]);
  const [isHeld, hasEnded, wasRefused] = kept.map(([, startedAt]) => Number(startedAt) === session.startedAt);
  return isSameSession(session, getSession()) && !wasRefused && (!isHeld || Boolean(hasEnded));
};

/** The service has refused a request: has its session gone on with another token meanwhile, here or in another page? */
export const takeRenewedToken = async (
  dispatch: AppDispatch,
  getState: GetState,
  { headers }: HttpRequest,
): Promise<boolean> => {
  const { token: current } = getState().userProfile;
  if (!current || !headers?.authorization) return false;
  if (headers.authorization !== `Bearer ${current}`) return true;
  const token = await findRenewedToken(getState).catch(() => undefined);
  if (token) dispatch({ type: INIT_USER_FROM_TOKEN, token });
  if (!token && (await wasLeftElsewhere().catch(() => false))) {
    await followDevice?.();
    // The page starts anew: nobody waits any more.
    return new Promise(() => {});
  }
  return Boolean(token);
};
