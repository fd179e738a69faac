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

/** Statuses by which the service says something about the request; any other one is a trouble of the line. */
const SERVICE_ANSWERS = new Set([400, 401, 402, 403, 404, 405, 409, 410, 500]);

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
  if (status === undefined || !SERVICE_ANSWERS.has(status)) dispatch({ type: NETWORK_ERROR });
};

export const defaultErrorHandlers: readonly ErrorHandler[] = [httpErrorHandler, networkErrorHandler];

/** True for a failure that sending again later may mend. */
export const isNetworkFailure = (status: number | undefined): boolean =>
  status === undefined || !SERVICE_ANSWERS.has(status);
