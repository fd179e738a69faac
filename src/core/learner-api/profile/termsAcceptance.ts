import { catchError, type Observable, of, throwError } from 'rxjs';
import { getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import { ACCEPT_TOS_VERSION } from '@/core/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { post } from '@/core/store/request/urlBuilder';
import type { AppState } from '@/core/store/state/AppState';
import type { Thunk } from '@/core/store/types';
import type { RequestFailure } from '@/platform/network/types';

interface AcceptedTerms {
  readonly cguVersion: number;
}

export const sendAcceptance =
  ({ cguVersion }: AcceptedTerms): RequestThunk<unknown> =>
  (dispatch, getState) =>
    dispatch(
      requestAction(
        post(() => ['cgus', 'accept'], { query: { cguVersion } }),
        ACCEPT_TOS_VERSION,
        { version: cguVersion, _ownerMemberId: getCurrentOwnerMemberId(getState()) },
      ),
    );

/**
 * The store remembers the acceptance from the call on: the terms don't come back while the line is down. It waits then,
 * which is no failure.
 */
export const acceptCgus =
  (terms: AcceptedTerms): Thunk<Observable<unknown>> =>
  (dispatch) =>
    dispatch(sendAcceptance(terms)).pipe(
      catchError((failure: RequestFailure) =>
        failure.isNetworkError ? of(null) : throwError(() => failure),
      ),
    );

/** The organisation's terms that were accepted here, if it has not heard of it yet. */
export const getUnsentAcceptances = (state: AppState): readonly AcceptedTerms[] => {
  const ownerId = getCurrentOwnerMemberId(state);
  const { acceptedTosVersions = [], acceptedTosVersionsLocal } = state.userProfile;
  const findVersions = (acceptances: typeof acceptedTosVersionsLocal): readonly number[] =>
    acceptances.flatMap(({ version = 0, _ownerMemberId }) => (_ownerMemberId === ownerId ? version : []));
  const known = Math.max(0, ...findVersions(acceptedTosVersions));
  const cguVersion = Math.max(0, ...findVersions(acceptedTosVersionsLocal));
  return cguVersion > known ? [{ cguVersion }] : [];
};
