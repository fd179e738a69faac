import { translate } from '@/i18n/translator';
import type { RequestFailure } from '@/platform/network/types';

/** A dead line is no wrong password, and is never told as one. */
export const describeFailure = ({ isNetworkError }: RequestFailure, refusal: string): string =>
  translate(`global-user:login.${isNetworkError ? 'networkUnavailable' : refusal}`);
