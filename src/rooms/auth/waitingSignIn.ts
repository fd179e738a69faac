import type { LoginResponse } from '@/core/learner-api/sign-in/loginResponse';
import type { TokenLogin } from '@/core/learner-api/sign-in/requests';
import { deviceStorage } from '@/platform/keyValueStore/keyValueStore';
import { ENDED_SESSION_KEY, REFUSED_SESSION_KEY } from '@/platform/keyValueStore/types';
import { WAITING_SIGN_IN } from '@/platform/tabStorage/keys';
import { getTabText, setTabText } from '@/platform/tabStorage/tabStorage';

/** What a link has brought and nobody has taken yet. It outlives a reload: most links work once. */
interface WaitingSignIn {
  readonly login: TokenLogin;
  /** The service has given it, and somebody else is signed in here. */
  readonly session?: LoginResponse;
  /** In ms. */
  readonly since: number;
}

export const keepWaitingSignIn = (waiting: Omit<WaitingSignIn, 'since'> | undefined): void =>
  setTabText(WAITING_SIGN_IN, waiting && JSON.stringify({ ...waiting, since: Date.now() }));

export const getWaitingSignIn = (): WaitingSignIn | undefined => {
  const text = getTabText(WAITING_SIGN_IN);
  return text === undefined ? undefined : (JSON.parse(text) as WaitingSignIn);
};

/**
 * Nobody is signed in now. Whoever has signed out since, in whichever page, leaves the device to the next person, who may not be
 * the one of the link. Only a session that the service has refused gives way to it.
 */
export const isStillExpected = async ({ session, since }: WaitingSignIn): Promise<boolean> => {
  const kept = await deviceStorage.getMultipleItems([ENDED_SESSION_KEY, REFUSED_SESSION_KEY]);
  const [ended, refused] = kept.map(([, startedAt]) => Number(startedAt ?? 0));
  if (Number(ended) > since) return false;
  return !session || (Boolean(ended) && ended === refused);
};
