import { defer, EMPTY, forkJoin, noop, type Observable, tap } from 'rxjs';
import { hidePortal, PORTALS, showPortal } from '@/common/dialogs/portals/portals';
import { loadOtherTexts } from '@/core/language/initI18n';
import { isSession, type LoginResponse } from '@/core/learner-api/sign-in/loginResponse';
import { doLoginWithToken, doLogout, type TokenLogin } from '@/core/learner-api/sign-in/requests';
import { getUserDisplayName } from '@/core/model/user/names';
import { LOGIN } from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { Thunk } from '@/core/store/types';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { takeDeparture } from '@/platform/departure/departure';
import type { RequestFailure } from '@/platform/network/types';
import { describeFailure } from './describeFailure';
import type { OtherAccountProps } from './OtherAccountPage';
import { getChatTokenOfUrl, getTokenOfUrl } from './tokenLinks';
import { loginWithToken, startSession } from './tokenLogin';

/** A sign-in by link that runs, or the session in which it has done its work. Systems deliver one link several times. */
let taken: { readonly token: string; readonly session?: string } | undefined;

const signIn =
  (login: TokenLogin): Thunk<Observable<unknown>> =>
  (dispatch, getState) => {
    taken = { token: login.token };
    return dispatch(loginWithToken(login)).pipe(
      tap({
        complete: () => {
          taken = { token: login.token, session: getState().userProfile.token };
        },
        error: () => {
          taken = undefined;
        },
      }),
    );
  };

/** Asks which of the two is here. Until the answer everything stays as it was. */
const askWhoIsHere =
  (token: string, other: LoginResponse): Thunk =>
  (dispatch) => {
    const props: OtherAccountProps = {
      name: getUserDisplayName(other),
      onAccept: () => {
        taken = { token, session: other.token };
        dispatch(startSession(other)).subscribe();
      },
      onDecline: () => {
        taken = undefined;
        dispatch(hidePortal(PORTALS.OTHER_ACCOUNT));
        if (other.token) dispatch(doLogout({ token: other.token })).subscribe({ error: noop });
      },
    };
    dispatch(showPortal(PORTALS.OTHER_ACCOUNT, { ...props }));
  };

/**
 * Somebody is signed in already. Their own link only renews their session; for anybody else's they are asked first: any
 * page could hold such a link.
 */
const compareAccounts =
  (login: TokenLogin): Thunk<Observable<unknown>> =>
  (dispatch, getState) => {
    const { token } = login;
    const { userProfile } = getState();
    taken = { token, session: userProfile.token };
    const fail = (failure: RequestFailure): void => {
      taken = undefined;
      defaultErrorToast({ text: describeFailure(failure, 'authError') });
    };
    // The store learns of the new session only where it is wanted.
    const request = dispatch(doLoginWithToken({ ...login, dispatchedAction: `TRASH_ACTION_${Date.now()}` }));
    // An app that has just started knows the texts of the sign-in alone.
    return forkJoin([request, defer(loadOtherTexts)]).pipe(
      tap({
        next: ([{ body }]) => {
          // Whoever has signed out meanwhile stays so.
          if (getState().userProfile.token !== userProfile.token) return;
          if (!isSession(body)) fail({ isNetworkError: false, message: 'The link gives no session' });
          else if (body._id !== userProfile._id) dispatch(askWhoIsHere(token, body));
          else {
            taken = { token, session: body.token };
            dispatch({ type: resolve(LOGIN), payload: body });
          }
        },
        error: fail,
      }),
    );
  };

/** Takes a link that signs in. Whoever comes back from the sign-on page that the app sent them to is asked nothing. */
export const tentativelyLogUserFromUrl =
  (url: string | null | undefined): Thunk<Observable<unknown>> =>
  (dispatch, getState) => {
    const token = getTokenOfUrl(url);
    const { token: current } = getState().userProfile;
    const isTaken = token === taken?.token && (!taken?.session || taken.session === current);
    if (!token || isTaken || token === current) return EMPTY;
    const login = { token, wechatAssociationToken: getChatTokenOfUrl(url) };
    const isExpected = takeDeparture();
    return dispatch(!current || isExpected ? signIn(login) : compareAccounts(login));
  };
