import { defer, EMPTY, filter, forkJoin, from, noop, type Observable, switchMap, take, tap } from 'rxjs';
import { hidePortal, PORTALS, showPortal } from '@/common/dialogs/portals/portals';
import { completeHostedPerson, forgetHostedPerson, noteHostedPerson } from '@/core/embedding/hostedPerson';
import { loadOtherTexts } from '@/core/language/initI18n';
import { isSession, type LoginResponse } from '@/core/learner-api/sign-in/loginResponse';
import { doLoginWithToken, doLogout, type TokenLogin } from '@/core/learner-api/sign-in/requests';
import { getUserDisplayName } from '@/core/model/user/names';
import { isUserLogged } from '@/core/model/user/users';
import { sessionChanges, wasSessionRefused } from '@/core/session/session';
import { LOGIN } from '@/core/store/actions/generalActionTypes';
import { isLost } from '@/core/store/request/retryLost';
import { resolve } from '@/core/store/request/suffixes';
import type { Thunk } from '@/core/store/types';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { getStringHash } from '@/helpers/getStringHash';
import { takeDeparture } from '@/platform/departure/departure';
import type { RequestFailure } from '@/platform/network/types';
import { getPageAddress } from '@/platform/pageAddress/pageAddress';
import { FOLLOWED_LINK } from '@/platform/tabStorage/keys';
import { getTabText, setTabText } from '@/platform/tabStorage/tabStorage';
import { describeFailure } from './describeFailure';
import { showLinkFailure } from './linkFailure';
import type { OtherAccountProps } from './OtherAccountPage';
import { getChatTokenOfUrl, getPageOfLink, getTokenOfUrl } from './tokenLinks';
import { loginWithToken, startSession } from './tokenLogin';
import { getWaitingSignIn, isStillExpected, keepWaitingSignIn } from './waitingSignIn';

/** A sign-in by link that runs, or the session in which it has done its work. Systems deliver one link several times. */
let taken: { readonly token: string; readonly session?: string } | undefined;

/** Many learning systems load their page with the same link again, which has done its work. */
const getMark = (token: string): string => String(getStringHash(token));

const noteSuccess = ({ token }: TokenLogin, session: string | undefined): void => {
  taken = { token, session };
  keepWaitingSignIn(undefined);
  setTabText(FOLLOWED_LINK, getMark(token));
};

const signIn =
  (login: TokenLogin): Thunk<Observable<unknown>> =>
  (dispatch, getState) => {
    taken = { token: login.token };
    keepWaitingSignIn({ login });
    return dispatch(loginWithToken(login)).pipe(
      tap({
        complete: () => {
          const { _id, token } = getState().userProfile;
          completeHostedPerson(_id);
          noteSuccess(login, token);
        },
        error: (failure: RequestFailure) => {
          taken = undefined;
          const mayWorkLater = isLost(failure);
          if (!mayWorkLater) keepWaitingSignIn(undefined);
          // Whoever signs in by another way has no use for it, and the next person neither.
          sessionChanges.pipe(filter(Boolean), take(1)).subscribe(() => keepWaitingSignIn(undefined));
          const retry = (): void => void dispatch(signIn(login)).subscribe({ error: noop });
          showLinkFailure(failure, mayWorkLater ? retry : undefined);
        },
      }),
    );
  };

const takeOver =
  (login: TokenLogin, other: LoginResponse, page: string): Thunk =>
  (dispatch) => {
    noteSuccess(login, other.token);
    dispatch(startSession(other, page)).subscribe();
  };

/** Nobody wants what the link has brought. */
const turnDown =
  ({ token }: LoginResponse): Thunk =>
  (dispatch) => {
    taken = undefined;
    keepWaitingSignIn(undefined);
    if (token) dispatch(doLogout({ token })).subscribe({ error: noop });
  };

/**
 * Asks which of the two is here. Until the answer everything stays as it was, also through a reload. When the service ends
 * the session that was there, nothing is left to ask. Who signs out answers for themselves alone.
 */
const askWhoIsHere =
  (login: TokenLogin, other: LoginResponse, page: string): Thunk =>
  (dispatch) => {
    const accept = (): void => {
      ending.unsubscribe();
      dispatch(takeOver(login, other, page));
    };
    const ending = sessionChanges.subscribe((session) => {
      if (!session && wasSessionRefused()) {
        accept();
        return;
      }
      ending.unsubscribe();
      if (!session) dispatch(turnDown(other));
    });
    const props: OtherAccountProps = {
      name: getUserDisplayName(other),
      onAccept: accept,
      onDecline: () => {
        ending.unsubscribe();
        dispatch(hidePortal(PORTALS.OTHER_ACCOUNT));
        dispatch(turnDown(other));
      },
    };
    keepWaitingSignIn({ login, session: other });
    dispatch(showPortal(PORTALS.OTHER_ACCOUNT, { ...props }));
  };

/**
 * Somebody is signed in already. Their own link only renews their session; for anybody else's they are asked first: any
 * page could hold such a link.
 */
const compareAccounts =
  (login: TokenLogin, page: string): Thunk<Observable<unknown>> =>
  (dispatch, getState) => {
    const { token } = login;
    const { userProfile } = getState();
    taken = { token, session: userProfile.token };
    // Another frame of the page may follow the same link meanwhile.
    const isFollowed = (): boolean => getTabText(FOLLOWED_LINK) === getMark(token);
    // Also where the page is loaded anew before the answer.
    if (!isFollowed()) noteHostedPerson(undefined);
    const fail = (failure: RequestFailure): void => {
      taken = undefined;
      const isUsedUp = !isLost(failure) && isFollowed();
      if (!isUsedUp) defaultErrorToast({ text: describeFailure(failure, 'linkOutdated') });
    };
    const compare = (other: LoginResponse | undefined): void => {
      if (other && isSession(other)) noteHostedPerson(other._id);
      const hasEnded = getState().userProfile.token !== userProfile.token;
      // Whoever has signed out meanwhile stays so.
      if (hasEnded && (isUserLogged(getState()) || !wasSessionRefused())) return;
      if (!other || !isSession(other))
        fail({ isNetworkError: false, status: 401, message: 'The link gives no session' });
      else if (hasEnded) dispatch(takeOver(login, other, page));
      else if (other._id !== userProfile._id) dispatch(askWhoIsHere(login, other, page));
      else {
        noteSuccess(login, other.token);
        dispatch({ type: resolve(LOGIN), payload: other });
      }
    };
    // The store learns of the new session only where it is wanted.
    const request = dispatch(doLoginWithToken({ ...login, dispatchedAction: `TRASH_ACTION_${Date.now()}` }));
    // An app that has just started knows the texts of the sign-in alone.
    return forkJoin([request, defer(loadOtherTexts)]).pipe(
      tap({ next: ([{ body }]) => compare(body), error: fail }),
    );
  };

/** Takes a link that signs in. Whoever comes back from the sign-on page that the app sent them to is asked nothing. */
export const tentativelyLogUserFromUrl =
  (url: string | null | undefined): Thunk<Observable<unknown>> =>
  (dispatch, getState) => {
    const token = getTokenOfUrl(url);
    const { _id, token: current } = getState().userProfile;
    if (token && token === current) noteHostedPerson(_id);
    const isTaken = token === taken?.token && (!taken?.session || taken.session === current);
    if (!token || isTaken || token === current) return EMPTY;
    const login = { token, wechatAssociationToken: getChatTokenOfUrl(url) };
    const isExpected = takeDeparture();
    const page = getPageAddress() || getPageOfLink(url);
    if (current && !isExpected) return dispatch(compareAccounts(login, page));
    if (!isExpected) forgetHostedPerson();
    return dispatch(signIn(login));
  };

/** Goes on with what a link has brought before the page was loaded anew. */
export const resumeSignIn = (): Thunk<Observable<unknown>> => (dispatch, getState) => {
  const waiting = getWaitingSignIn();
  if (!waiting) return EMPTY;
  const { login, session } = waiting;
  if (isUserLogged(getState())) {
    if (session) {
      dispatch(askWhoIsHere(login, session, getPageAddress()));
      return defer(loadOtherTexts);
    }
    // Somebody has signed in by another way.
    keepWaitingSignIn(undefined);
    return EMPTY;
  }
  return from(isStillExpected(waiting).catch(() => !session)).pipe(
    switchMap((isExpected): Observable<unknown> => {
      if (isExpected && !session) return dispatch(signIn(login));
      if (isExpected && session) {
        noteSuccess(login, session.token);
        return dispatch(startSession(session, getPageAddress()));
      }
      if (session) dispatch(turnDown(session));
      else keepWaitingSignIn(undefined);
      return EMPTY;
    }),
  );
};
