import { isSession, type LoginResponse } from '@/core/learner-api/sign-in/loginResponse';
import { translate } from '@/i18n/translator';
import type { RequestFailure } from '@/platform/network/types';
import { describeFailure, isDeactivated } from './describeFailure';

/** Why a sign-in gave no session, in the user's words: none where a page of its own has them. Nothing with a session. */
export const findRefusal = (
  answer: Promise<LoginResponse | undefined>,
  refusal: string,
): Promise<string | undefined> =>
  answer.then(
    (session) => (isSession(session) ? undefined : translate(`global-user:login.${refusal}`)),
    (failure: RequestFailure) => (isDeactivated(failure) ? '' : describeFailure(failure, refusal)),
  );
