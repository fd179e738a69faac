import { defer, EMPTY, first, Observable, switchMap, tap } from 'rxjs';
import { rememberAddress } from '@/common/navigation/rememberedAddress';
import { logout, removeMergeToken } from '@/common/session/sessionThunks';
import { getMergeTokenValue } from '@/core/context/appContextSelectors';
import type { LoginResponse } from '@/core/learner-api/sign-in/loginResponse';
import { doLoginWithToken, type TokenLogin } from '@/core/learner-api/sign-in/requests';
import { LOGIN } from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { Thunk } from '@/core/store/types';
import type { HttpResponse } from '@/platform/network/types';

const endSession = (): Thunk<Observable<void>> => (dispatch) =>
  new Observable<void>((subscriber) => {
    dispatch(
      logout(() => {
        subscriber.next();
        subscriber.complete();
      }),
    );
  }).pipe(first());

/** Puts a session that the service has given already in the place of the one that is there, and opens the page then. */
export const startSession =
  (session: LoginResponse, page: string): Thunk<Observable<unknown>> =>
  (dispatch) =>
    dispatch(endSession()).pipe(
      tap(() => {
        dispatch(rememberAddress(page));
        dispatch({ type: resolve(LOGIN), payload: session });
      }),
    );

/**
 * Ends the session that is there, if any, and signs in with a token. Fails when the service refuses it. The signed-in app
 * fetches what it needs by itself.
 */
export const loginWithToken =
  ({
    token,
    wechatAssociationToken,
  }: Omit<TokenLogin, 'mergeToken'>): Thunk<Observable<HttpResponse<LoginResponse>>> =>
  (dispatch, getState) => {
    const state = getState();
    const mergeToken = getMergeTokenValue(state);
    if (token === state.userProfile.token) return EMPTY;

    const login = defer(() =>
      dispatch(
        doLoginWithToken({
          token,
          mergeToken,
          wechatAssociationToken,
          // While two accounts are being merged the session must not start before the merge token is gone.
          dispatchedAction: mergeToken ? `TRASH_ACTION_${Date.now()}` : undefined,
        }),
      ),
    );
    return dispatch(endSession()).pipe(
      switchMap(() => login),
      tap(({ body }) => {
        if (!mergeToken) return;
        dispatch(removeMergeToken());
        dispatch({ type: resolve(LOGIN), payload: body });
      }),
    );
  };
