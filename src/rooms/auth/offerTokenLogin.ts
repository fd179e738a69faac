import { EMPTY, type Observable } from 'rxjs';
import { hidePortal, PORTALS, showPortal } from '@/common/dialogs/portals/portals';
import type { Thunk } from '@/core/store/types';
import { translate } from '@/i18n/translator';
import { getTokenOfUrl } from './tokenLinks';
import { loginWithToken } from './tokenLogin';

let lastTaken: string | undefined;

/**
 * Takes a link that signs in. Where somebody else is signed in already they are asked first: any page could hold such a
 * link. The same link is never taken twice.
 */
export const takeTokenLink =
  (url: string | null | undefined): Thunk<Observable<unknown>> =>
  (dispatch, getState) => {
    const token = getTokenOfUrl(url);
    const { token: current } = getState().userProfile;
    if (!token || token === lastTaken || token === current) return EMPTY;
    lastTaken = token;
    if (!current) return dispatch(loginWithToken({ token }));

    const answer = (isAccepted: boolean) => (): void => {
      dispatch(hidePortal(PORTALS.CONFIRM_MODAL));
      if (isAccepted) dispatch(loginWithToken({ token })).subscribe({ error: () => {} });
    };
    dispatch(
      showPortal(PORTALS.CONFIRM_MODAL, {
        text: translate('global-user:sharedDevice.checkIdentityModal.loginBtn'),
        onConfirm: answer(true),
        onClose: answer(false),
      }),
    );
    return EMPTY;
  };
