/*
 * Sends two account calls that need no session: creating a user and asking for a new password. For
 * each, a small builder describes the request, and a thunk hands it to `fsaRequest` with its
 * action type and returns the observable of the response.
 */
import type { Observable } from 'rxjs';
import type { HttpResponse } from '@/platform/network/types';
import { CREATE_USER, SEND_PASSWORD_RECOVERY } from '@/store/actions/generalActionTypes';
import { fsaRequest } from '@/store/request/requestHelper';
import type { UrlBuilder } from '@/store/request/types';
import { post } from '@/store/request/urlBuilder';
import type { Thunk } from '@/store/types';
import type { LoginResponse } from './loginResponse';

type Request<Answer> = Thunk<Observable<HttpResponse<Answer>>>;

/**
 * The empty last segment gives the path its closing slash: `public/users/`.
 */
const createUserUrl = (login: string, password: string): UrlBuilder<LoginResponse> =>
  post(() => ['public', 'users', ''], { body: { login, password }, isPublic: true });

/**
 * The e-mail travels in the query and the password in the form body, which keeps the password out
 * of the URL.
 */
const sendPasswordUrl = (email: string, password: string): UrlBuilder =>
  post(() => ['public', 'mobile', 'change-password'], {
    query: { email },
    form: { password },
    isPublic: true,
  });

/** Fails with 409 when the account exists. */
export const createUser =
  (login: string, password: string): Request<LoginResponse> =>
  (dispatch, getState) =>
    fsaRequest(dispatch, getState, createUserUrl(login, password), CREATE_USER);

/** The new password counts once the user has confirmed it from the e-mail that this sends. */
export const passRecoveryEmail =
  (email: string, password: string): Request<unknown> =>
  (dispatch, getState) =>
    fsaRequest(dispatch, getState, sendPasswordUrl(email, password), SEND_PASSWORD_RECOVERY);
