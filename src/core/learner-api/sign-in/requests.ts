/*
 * Turns each way of signing in into a POST and sends it. Small builders decide on the path and on
 * what goes into the form, the body or the query; `login` then runs them through `fsaRequest`,
 * under `LOGIN` unless another action type is given. The two account checks work the same way with
 * types of their own. Requests made before there is a session are marked `isPublic`, whereas
 * logout carries the token of the session that it ends and goes through `apiRequest`, without an
 * action type.
 */
import type { Observable } from 'rxjs';
import { CHECK_LOGIN, CHECK_LOGIN_WITH_LMS, LOGIN } from '@/core/store/actions/generalActionTypes';
import { apiRequest, fsaRequest } from '@/core/store/request/requestHelper';
import type { UrlBuilder } from '@/core/store/request/types';
import { post } from '@/core/store/request/urlBuilder';
import type { Thunk } from '@/core/store/types';
import type { HttpResponse } from '@/platform/network/types';
import type { LoginResponse } from './loginResponse';

/**
 * Applies to the two account checks; the sign-in requests set no timeout of their own.
 */
const CHECK_TIMEOUT = 20_000;

type LoginBuilder = UrlBuilder<LoginResponse>;
type Request<Answer> = Thunk<Observable<HttpResponse<Answer>>>;
/**
 * Allows `undefined`, so that optional fields such as `MFATokenId` can be passed on without a
 * check at each place.
 */
type Form = Readonly<Record<string, string | number | undefined | Readonly<Record<string, unknown>>>>;

// Nobody is signed in yet: none of these carries a token in its headers.
const postForm = (
  path: string,
  form: Form,
  query?: Readonly<Record<string, string | undefined>>,
): LoginBuilder => post(() => [path], { form, query, isPublic: true });

/**
 * `MFATokenId` is absent unless a second factor is in play; login and password are sent along with
 * it in that case too.
 */
const loginMobile = (login: string, password: string, MFATokenId?: string): LoginBuilder =>
  postForm('login', { login, password, MFATokenId });

interface AssociationLogin {
  readonly email: string;
  readonly password: string;
}

/**
 * Uses the same `login` path as the plain sign-in. The credentials stay in the form, and the token
 * that links the account goes into the query under another name, `wechatAssociationToken`.
 */
const loginWeChat = ({
  email,
  password,
  wechatToken,
}: AssociationLogin & { wechatToken: string }): LoginBuilder =>
  postForm('login', { login: email, password }, { wechatAssociationToken: wechatToken });

const loginMsTeams = ({
  email,
  password,
  teamsAssociationToken,
}: AssociationLogin & { teamsAssociationToken: string }): LoginBuilder =>
  postForm('login', { login: email, password }, { teamsAssociationToken });

/** The directories of partners: each has an entry of its own. */
const loginDirectory = (path: string, parentMemberId: string, form: Form): LoginBuilder =>
  postForm(path, form, { parentMemberId });

export interface ExternalDataLogin {
  readonly ownerId?: string;
  readonly identifier: string;
  readonly fields?: Readonly<Record<string, unknown>>;
  readonly acceptedCguVersion?: number;
  readonly password?: string;
  readonly email?: string;
}

/**
 * Splits the owner from the rest: `{ ownerId: 'o', identifier: 'i' }` gives the form `{
 * identifier: 'i' }` and the query `{ parentMemberId: 'o' }`.
 */
const loginExtData = ({ ownerId, ...form }: ExternalDataLogin): LoginBuilder =>
  postForm('login-against-ext-data', { ...form }, { parentMemberId: ownerId });

/**
 * Sends a body instead of a form, and `parentMemberId` goes into that body, not into the query as
 * it does for the directories.
 */
const loginGoogleToken = (userData: unknown, parentMemberId?: string): LoginBuilder =>
  post(() => ['login-google-token'], { body: { userData, parentMemberId }, isPublic: true });

export interface TokenLogin {
  readonly token: string;
  /**
   * `null` and an empty string are both turned into `undefined` before they reach the query.
   */
  readonly mergeToken?: string | null;
  readonly wechatAssociationToken?: string;
}

/**
 * Written out as a builder because the path depends on the context, which is known only when the
 * request is built: in a preview it is `preview/login-with-token`, otherwise `login-with-token`.
 */
const loginWithToken =
  ({ token, mergeToken, wechatAssociationToken }: TokenLogin): LoginBuilder =>
  (apiUrl, context) =>
    post<LoginResponse>(
      () => (context.previewContext ? ['preview', 'login-with-token'] : ['login-with-token']),
      {
        query: {
          mergeToken: mergeToken || undefined,
          wechatAssociationToken: wechatAssociationToken || undefined,
        },
        body: { token },
        isPublic: true,
      },
    )(apiUrl, context);

/** Answers by its status alone: 404 no such account, 403 there is one and it needs a password. */
const checkLoginUrl = (email: string): UrlBuilder =>
  post(() => ['check-login'], { body: { email }, isPublic: true, timeout: CHECK_TIMEOUT });

/**
 * Unlike the plain check, which tells its result by the status, this one answers with a body, in
 * which each field may be missing.
 */
export interface LmsAccountCheck {
  readonly askToSecureAccount?: boolean;
  readonly askToValidateCgu?: boolean;
  readonly isSecureRequired?: boolean;
  readonly message?: string;
}

const checkLoginWithLmsUrl = (identifier: string): UrlBuilder<LmsAccountCheck> =>
  post(() => ['check-login-with-lms-account'], {
    body: { identifier },
    isPublic: true,
    timeout: CHECK_TIMEOUT,
  });

interface LogoutRequest {
  /**
   * Used twice: as `access_token` in the body and as the `accessToken` of the context, where it
   * takes the place of whatever the state holds by then.
   */
  readonly token: string;
  readonly fcmKey?: string | null;
  /**
   * Overrides the context's `_ownerMemberId` even when it is `null` or missing, so the owner of a
   * later session can't slip into this request.
   */
  readonly ownerId?: string | null;
}

/** The session that ends is told by its own token: by the time this is sent the state has forgotten it. */
const logoutUrl =
  ({ token, fcmKey, ownerId }: LogoutRequest): UrlBuilder =>
  (apiUrl, context) => ({
    ...post(() => ['logout'], { body: { access_token: token, fcmKey } })(apiUrl, {
      ...context,
      accessToken: token,
      _ownerMemberId: ownerId ?? undefined,
    }),
    isNobodys: true,
  });

/**
 * The default also applies when `undefined` is passed, which is how `doLoginWithToken` ends up
 * with `LOGIN` if its caller names no action.
 */
const login =
  (builder: LoginBuilder, type = LOGIN): Request<LoginResponse> =>
  (dispatch, getState) =>
    // What was typed is not handed on: actions are kept and reported.
    fsaRequest(dispatch, getState, builder, type);

export const doLoginMobile = (email: string, password: string, MFATokenId?: string) =>
  login(loginMobile(email, password, MFATokenId));

export const doLoginWechat = (email: string, password: string, wechatToken: string) =>
  login(loginWeChat({ email, password, wechatToken }));

export const doLoginMsTeams = (email: string, password: string, teamsAssociationToken: string) =>
  login(loginMsTeams({ email, password, teamsAssociationToken }));

/**
 * What the partner calls an identifier is sent as `login`; `parentMemberId` goes into the query.
 */
export const doLoginWbt = (parentMemberId: string, identifier: string, password: string) =>
  login(loginDirectory('login-wbt', parentMemberId, { login: identifier, password }));

export const doLoginCrossKn = (parentMemberId: string, identifier: string, password: string) =>
  login(loginDirectory('login-cross-kn', parentMemberId, { login: identifier, password }));

/**
 * The parent's credentials are optional and go into the same form as the user's own.
 */
export const doLoginZORQ2 = (
  parentMemberId: string,
  identifier: string,
  password: string,
  parentLogin?: string,
  parentPassword?: string,
) =>
  login(
    loginDirectory('login-zorq', parentMemberId, {
      login: identifier,
      password,
      parentLogin,
      parentPassword,
    }),
  );

export const doLoginExtData = (data: ExternalDataLogin) => login(loginExtData(data));

export const doLoginGoogle = (userData: unknown, parentMemberId?: string) =>
  login(loginGoogleToken(userData, parentMemberId));

/** With a `dispatchedAction` of its own the caller decides when the store takes the session over. */
export const doLoginWithToken = ({ dispatchedAction, ...data }: TokenLogin & { dispatchedAction?: string }) =>
  login(loginWithToken(data), dispatchedAction);

/**
 * As with `login`, the address that was typed isn't given to `fsaRequest` as data for the action.
 */
export const checkLogin =
  (email: string): Request<unknown> =>
  (dispatch, getState) =>
    fsaRequest(dispatch, getState, checkLoginUrl(email), CHECK_LOGIN);

export const checkLoginWithLms =
  (identifier: string): Request<LmsAccountCheck> =>
  (dispatch, getState) =>
    fsaRequest(dispatch, getState, checkLoginWithLmsUrl(identifier), CHECK_LOGIN_WITH_LMS);

/**
 * The caller has to pick up the token, `fcmKey` and owner before the state is cleared, since
 * nothing here reads them from the store.
 */
export const doLogout =
  (request: LogoutRequest): Request<unknown> =>
  (dispatch, getState) =>
    apiRequest(dispatch, getState, logoutUrl(request));
