import { FETCH_USER_LMS_HIDDEN_EMAIL, SEND_PASSWORD_RECOVERY } from '@/core/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { get, post } from '@/core/store/request/urlBuilder';

/** The new password counts once the user has confirmed it from the e-mail that this sends. */
export const changeExtDataPassword = (identifier: string, password: string): RequestThunk<unknown> =>
  requestAction(
    post(() => ['public', 'users', 'change-password-extdata'], {
      body: { identifier, password },
      isPublic: true,
    }),
    SEND_PASSWORD_RECOVERY,
  );

/** The address that such an e-mail goes to, with most of its letters hidden. */
export const fetchHiddenEmailForLmsLearnerId = (identifier: string): RequestThunk<unknown> =>
  requestAction(
    get(() => ['public', 'users', 'infos', identifier, 'email'], { isPublic: true, isText: true }),
    FETCH_USER_LMS_HIDDEN_EMAIL,
  );
