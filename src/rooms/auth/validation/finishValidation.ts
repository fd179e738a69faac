import { forkJoin, ignoreElements, lastValueFrom, timer } from 'rxjs';
import { updateRefreshKey } from '@/core/context/appContextActions';
import { fetchAll } from '@/core/learner-api/fetchAll';
import type { LoginResponse } from '@/core/learner-api/sign-in/loginResponse';
import { doLoginMobile } from '@/core/learner-api/sign-in/requests';
import { isUserLogged } from '@/core/model/user/users';
import type { Thunk } from '@/core/store/types';
import { answerOf } from '@/rooms/auth/answerOf';

interface FinishedValidation {
  readonly email: string;
  readonly password?: string;
  /** The account was proven by somebody who was in the app already. */
  readonly wasLogged: boolean;
}

/** Long enough to be read as an end, and not as a flicker. */
const LEAST_DURATION = 2000;

/**
 * The account is proven: brings its owner into the app. That takes the screens of the validation away, so the work must
 * not hang on them. Gives the service's answer to the sign-in: it may ask for a second factor.
 */
export const finishValidation =
  ({ email, password = '', wasLogged }: FinishedValidation): Thunk<Promise<LoginResponse | undefined>> =>
  async (dispatch, getState) => {
    // Whoever has signed in on the way finds an app that fetches everything by itself.
    if (isUserLogged(getState()) !== wasLogged) return undefined;
    const work: Promise<LoginResponse | undefined> = wasLogged
      ? lastValueFrom(dispatch(fetchAll()).pipe(ignoreElements()), { defaultValue: undefined })
      : answerOf(dispatch(doLoginMobile(email, password)));
    const [answer] = await lastValueFrom(forkJoin([work, timer(LEAST_DURATION)]));
    if (!answer?.MFATokenId) dispatch(updateRefreshKey());
    return answer;
  };
