import type { LoginResponse } from '@/core/learner-api/sign-in/loginResponse';
import type { TokenLogin } from '@/core/learner-api/sign-in/requests';
import { WAITING_SIGN_IN } from '@/platform/tabStorage/keys';
import { getTabText, setTabText } from '@/platform/tabStorage/tabStorage';

/** What a link has brought and nobody has taken yet. It outlives a reload: most links work once. */
export interface WaitingSignIn {
  readonly login: TokenLogin;
  /** The service has given it, and somebody else is signed in here. */
  readonly session?: LoginResponse;
}

export const keepWaitingSignIn = (waiting: WaitingSignIn | undefined): void =>
  setTabText(WAITING_SIGN_IN, waiting && JSON.stringify(waiting));

export const getWaitingSignIn = (): WaitingSignIn | undefined => {
  const text = getTabText(WAITING_SIGN_IN);
  return text === undefined ? undefined : (JSON.parse(text) as WaitingSignIn);
};
