import { lastValueFrom, type Observable, switchMap, timer } from 'rxjs';
import { createUser } from '@/auth/accountRequests';
import type { LoginResponse } from '@/auth/loginResponse';
import { doLoginMobile, doLoginMsTeams, doLoginWechat } from '@/auth/requests';
import type { HttpResponse } from '@/platform/network/types';
import type { Thunk } from '@/store/types';

/** The button shows that it works before the line is asked. */
const REQUEST_DELAY = 500;

type SignIn = Thunk<Promise<LoginResponse | undefined>>;

/**
 * The answer replaces the login screen by the app before the screen hears of it. A promise runs to its end whatever
 * becomes of who asked for it.
 */
const runToItsEnd = async (
  send: () => Observable<HttpResponse<LoginResponse>>,
): Promise<LoginResponse | undefined> => {
  const answer = await lastValueFrom(timer(REQUEST_DELAY).pipe(switchMap(send)), { defaultValue: undefined });
  return answer?.body;
};

/** Accounts of other services that this sign-in is to be tied to. */
export interface AssociationTokens {
  readonly wechatAssociationToken?: string;
  readonly teamsAssociationToken?: string;
}

interface Credentials extends AssociationTokens {
  readonly email: string;
  readonly password: string;
  readonly MFATokenId?: string;
}

export const signIn =
  ({ email, password, MFATokenId, wechatAssociationToken, teamsAssociationToken }: Credentials): SignIn =>
  (dispatch) =>
    runToItsEnd(() => {
      if (wechatAssociationToken) return dispatch(doLoginWechat(email, password, wechatAssociationToken));
      if (teamsAssociationToken) return dispatch(doLoginMsTeams(email, password, teamsAssociationToken));
      return dispatch(doLoginMobile(email, password, MFATokenId || undefined));
    });

export const createAccount =
  (email: string, password: string): SignIn =>
  (dispatch) =>
    runToItsEnd(() => dispatch(createUser(email, password)));
