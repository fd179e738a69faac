import { defer, EMPTY, ignoreElements, type Observable, tap } from 'rxjs';
import { hidePortal, PORTALS, showPortal } from '@/common/dialogs/portals/portals';
import { loadOtherTexts } from '@/core/language/initI18n';
import type { Thunk } from '@/core/store/types';
import { translate } from '@/i18n/translator';
import { takeDeparture } from '@/platform/departure/departure';
import { getChatTokenOfUrl, getTokenOfUrl } from './tokenLinks';
import { loginWithToken } from './tokenLogin';

/** A sign-in by link that runs, or the session that it gave. Systems deliver one link several times. */
let taken: { readonly token: string; readonly session?: string } | undefined;

const signIn =
  (token: string, wechatAssociationToken: string | undefined): Thunk<Observable<unknown>> =>
  (dispatch, getState) => {
    taken = { token };
    return dispatch(loginWithToken({ token, wechatAssociationToken })).pipe(
      tap({
        complete: () => {
          taken = { token, session: getState().userProfile.token };
        },
        error: () => {
          taken = undefined;
        },
      }),
    );
  };

/**
 * Takes a link that signs in. Where somebody else is signed in already they are asked first: any page could hold such a
 * link. Whoever comes back from the sign-on page that the app sent them to has answered.
 */
export const tentativelyLogUserFromUrl =
  (url: string | null | undefined): Thunk<Observable<unknown>> =>
  (dispatch, getState) => {
    const token = getTokenOfUrl(url);
    const { token: current } = getState().userProfile;
    const isTaken = token === taken?.token && (!taken?.session || taken.session === current);
    if (!token || isTaken || token === current) return EMPTY;
    const login = signIn(token, getChatTokenOfUrl(url));
    const isExpected = takeDeparture();
    if (!current || isExpected) return dispatch(login);

    const answer = (isAccepted: boolean) => (): void => {
      dispatch(hidePortal(PORTALS.CONFIRM_MODAL));
      if (isAccepted) dispatch(login).subscribe({ error: () => {} });
    };
    const ask = (): void => {
      dispatch(
        showPortal(PORTALS.CONFIRM_MODAL, {
          text: translate('global-user:sharedDevice.checkIdentityModal.loginBtn'),
          onConfirm: answer(true),
          onClose: answer(false),
        }),
      );
    };
    // An app that has just started knows the texts of the sign-in alone.
    return defer(loadOtherTexts).pipe(tap(ask), ignoreElements());
  };
