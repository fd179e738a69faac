import {
  ACCOUNT_NOT_SECURED,
  LOGOUT,
  NETWORK_ERROR,
  SERVICE_TEMPORAY_UNAVAILABLE,
  SET_ERROR_CODES_CONTAINER_CODE,
} from '@/core/store/actions/generalActionTypes';
import type { AppDispatch, GetState } from '@/core/store/types';
import type { RequestFailure } from '@/platform/network/types';
import { onNextFrame } from '@/platform/scheduler/scheduler';
import type { PreparedRequest } from './types';

export const ERROR_CODES = { USER_NOT_ACTIVATED: '00001' } as const;

/** A proxy, or a service under load, speaks like this: the same request may be taken a moment later. */
const PASSING_REFUSALS: ReadonlySet<number> = new Set([408, 425, 429]);

/** The service has read the request and does not take it. */
export const isRefusal = (status: number | undefined): boolean =>
  status !== undefined && status >= 400 && status < 500 && !PASSING_REFUSALS.has(status);

/** What was asked for is gone, or not for this user: no later try will bring it. */
export const isUnavailable = (status: number | undefined): status is 403 | 404 =>
  status === 403 || status === 404;

export type ErrorHandler = (
  dispatch: AppDispatch,
  getState: GetState,
  failure: RequestFailure,
  request: PreparedRequest,
) => void;

interface ErrorBody {
  readonly code?: string;
  readonly userId?: string;
  readonly askedForReactivation?: boolean;
  readonly email?: string;
  readonly params?: unknown;
}

const readErrorBody = ({ response }: RequestFailure): ErrorBody =>
  typeof response?.body === 'object' && response.body !== null ? response.body : {};

/** A refusal of an older token says nothing of the present session: the user may have signed in again since. */
const wasSentWithCurrentToken = (getState: GetState, { headers }: PreparedRequest): boolean => {
  const { token } = getState().userProfile;
  return headers.authorization === undefined || headers.authorization === `Bearer ${token}`;
};

export const httpErrorHandler: ErrorHandler = (dispatch, getState, failure, request) => {
  const { code, userId, askedForReactivation, email, params } = readErrorBody(failure);

  if (failure.status === 503) dispatch({ type: SERVICE_TEMPORAY_UNAVAILABLE, res: failure.response });

  if (failure.status === 401) {
    if (request.method !== 'POST' && wasSentWithCurrentToken(getState, request)) {
      dispatch({ type: LOGOUT, logoutConfig: { keepDesign: true, fromAuthError: true } });
    }
    if (code === ERROR_CODES.USER_NOT_ACTIVATED) {
      onNextFrame(() => {
        dispatch({ type: SET_ERROR_CODES_CONTAINER_CODE, code, userId, askedForReactivation, email });
      });
    }
  }

  if (failure.status === 403 && code === 'UNSECURE_AUTHORIZATION')
    dispatch({ type: ACCOUNT_NOT_SECURED, params });
};

export const networkErrorHandler: ErrorHandler = (dispatch, _getState, { status }) => {
  if (isNetworkFailure(status)) dispatch({ type: NETWORK_ERROR });
};

export const defaultErrorHandlers: readonly ErrorHandler[] = [httpErrorHandler, networkErrorHandler];

/** A trouble of the line. A service that breaks over one request (500) may take all others. */
export const isNetworkFailure = (status: number | undefined): boolean => !isRefusal(status) && status !== 500;
