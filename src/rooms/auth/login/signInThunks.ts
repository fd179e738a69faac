/*
 * Builds the thunks that sign a user in or create an account. Both go through sendSoon, which
 * waits half a second, dispatches the request and gives its answer back as a promise.
 */
import { type Observable, switchMap, timer } from 'rxjs';
import type { LoginResponse } from '@/core/learner-api/sign-in/loginResponse';
import { doLoginMobile, doLoginMsTeams, doLoginWechat } from '@/core/learner-api/sign-in/requests';
import type { Thunk } from '@/core/store/types';
import type { HttpResponse } from '@/platform/network/types';
import { createUser } from '@/rooms/auth/accountRequests';
import { answerOf } from '@/rooms/auth/answerOf';

/** The button shows that it works before the line is asked. */
const REQUEST_DELAY = 500;

export type SignIn = Thunk<Promise<LoginResponse | undefined>>;

/**
 * send is a function, so that nothing is dispatched before the timer fires.
 */
export const sendSoon = (
  send: () => Observable<HttpResponse<LoginResponse>>,
): Promise<LoginResponse | undefined> => answerOf(timer(REQUEST_DELAY).pipe(switchMap(send)));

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

/**
 * One request goes out, chosen in a fixed order: with both association tokens given, the WeChat
 * one wins and the Teams one isn't sent. MFATokenId counts only where neither is set, and an empty
 * one goes out as undefined.
 */
export const signIn =
  ({ email, password, MFATokenId, wechatAssociationToken, teamsAssociationToken }: Credentials): SignIn =>
  (dispatch) =>
    sendSoon(() => {
      if (wechatAssociationToken) return dispatch(doLoginWechat(email, password, wechatAssociationToken));
      if (teamsAssociationToken) return dispatch(doLoginMsTeams(email, password, teamsAssociationToken));
      return dispatch(doLoginMobile(email, password, MFATokenId || undefined));
    });

export const createAccount =
  (email?: string, password?: string): SignIn =>
  (dispatch) =>
    sendSoon(() => dispatch(createUser(email, password)));
