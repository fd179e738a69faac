/*
 * Builds the request that looks up a login by a person's data. It posts the search as the body to
 * public/users/by-search-data, marked as public. The login is optional in the answer, so a caller
 * has to handle an answer without one.
 */
import { RETRIEVE_USER_LOGIN } from '@/core/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { post } from '@/core/store/request/urlBuilder';

interface IdentitySearch {
  readonly firstName: string;
  readonly lastName: string;
  /** Date and time, in UTC. */
  readonly birthdate: string;
  readonly countryCode: string;
}

export const retrieveUserLoginFromExtData = (
  search: IdentitySearch,
): RequestThunk<{ readonly login?: string }> =>
  requestAction(
    post(() => ['public', 'users', 'by-search-data'], { body: search, isPublic: true }),
    RETRIEVE_USER_LOGIN,
  );
