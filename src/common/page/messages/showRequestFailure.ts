import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { translate } from '@/i18n/translator';
import type { RequestFailure } from '@/platform/network/types';

/** Says so when it was only the line. */
export const showRequestFailure = ({ isNetworkError }: Pick<RequestFailure, 'isNetworkError'>): void =>
  defaultErrorToast(isNetworkError ? { text: translate('global-user:connection.noInternet') } : undefined);
