import type { LoginResponse } from '@/core/learner-api/sign-in/loginResponse';
import { CREATE_USER, SEND_PASSWORD_RECOVERY } from '@/core/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { post } from '@/core/store/request/urlBuilder';

/** Fails with 409 when the account exists. Without a login the account is nobody's in particular. */
export const createUser = (login?: string, password?: string): RequestThunk<LoginResponse> =>
  requestAction(
    post(() => ['public', 'users', ''], { body: { login, password }, isPublic: true }),
    CREATE_USER,
  );

/** The new password counts once the user has confirmed it from the e-mail that this sends. */
export const passRecoveryEmail = (email: string, password: string): RequestThunk<unknown> =>
  requestAction(
    post(() => ['public', 'mobile', 'change-password'], {
      query: { email },
      form: { password },
      isPublic: true,
    }),
    SEND_PASSWORD_RECOVERY,
  );
