import { ERROR_CODES } from '@/core/store/request/errorHandlers';
import { translate } from '@/i18n/translator';
import type { RequestFailure } from '@/platform/network/types';

const findReason = ({ isNetworkError, status = 0 }: RequestFailure): string | undefined => {
  if (isNetworkError) return 'networkUnavailable';
  return status >= 500 ? 'authError' : undefined;
};

/** A dead line or a service in trouble is no wrong password, and is never told as one. */
export const describeFailure = (failure: RequestFailure, refusal: string): string =>
  translate(`global-user:login.${findReason(failure) ?? refusal}`);

/** The password was right, and a page of its own says why it does not help. */
export const isDeactivated = ({ response }: RequestFailure): boolean =>
  (response?.body as { readonly code?: unknown } | undefined)?.code === ERROR_CODES.USER_NOT_ACTIVATED;
