/*
 * Loads the first data of the back office and loads it again when the member changes the account
 * they act for. selectActingUserId records the new account, resets the refresh throttles and then
 * runs fetchInitialDataForMember, in that order.
 */
import { catchError, EMPTY, merge, noop, type Observable } from 'rxjs';
import { fetchLessons } from '@/core/authoring/requests/memberLessons';
import { refreshEditTips } from '@/core/learner-api/tips-writing/backOfficeRequests';
import { getDeepLSupportedLanguages } from '@/core/learner-api/translation/requests';
import type { Id } from '@/core/model/records/common';
import { SELECTED_ACTING_USER_ID } from '@/core/store/actions/generalActionTypes';
import { resetRefreshCacheKeys } from '@/core/store/request/refreshThrottles';
import type { Thunk } from '@/core/store/types';
import type { BackOfficeState } from '../backOfficeState';
import { getParentGroup } from '../rights/actingAccount';
import { fetchMemberGivenAuthorisations, fetchMemberOwnedAuthorisations } from './authorisations';
import { refreshMemberCategories } from './categories';
import { fetchConfig, fetchOptions } from './configuration';
import { refreshCreatorGroups } from './creatorGroups';
import { refreshUserGroups } from './groups';
import { fetchInterfaceContext } from './interfaceContext';
import { fetchMemberProfile } from './profile';
import { refreshMemberTracks } from './tracks';

/** All that the back office shows first. One answer that fails keeps no other back. */
export const fetchInitialDataForMember = (): Thunk<Observable<unknown>> => (dispatch, getState) => {
  // Read when the thunk runs, so after a change of account it comes from the updated state.
  const parentGroup = getParentGroup(getState() as BackOfficeState);
  const fetches: readonly Thunk<Observable<unknown>>[] = [
    fetchLessons(),
    refreshUserGroups(),
    refreshMemberTracks(),
    fetchConfig(),
    fetchOptions(),
    refreshCreatorGroups(),
    fetchMemberOwnedAuthorisations(parentGroup),
    refreshMemberCategories(),
    fetchMemberProfile(),
    fetchMemberGivenAuthorisations(),
    fetchInterfaceContext(),
    refreshEditTips(),
    getDeepLSupportedLanguages(),
  ];
  // Each request has its own catchError because merge ends at the first error and drops the
  // remaining sources. A failed one simply completes without a further value.
  return merge(...fetches.map((fetch) => dispatch(fetch).pipe(catchError(() => EMPTY))));
};

/** From now on the member acts for another account, or for the organisation itself again. */
export const selectActingUserId =
  (actingUserId?: Id | null, actingAuthorisationId?: Id | null, actingUserGroupId?: Id | null): Thunk =>
  (dispatch) => {
    // This must come first, since the requests below are built from the acting account in the
    // state.
    dispatch({ type: SELECTED_ACTING_USER_ID, actingUserId, actingAuthorisationId, actingUserGroupId });
    // Without this reset, the refresh thunks in the list could hold back their fetch because of
    // one made for the previous account.
    resetRefreshCacheKeys();
    dispatch(fetchInitialDataForMember()).subscribe({ error: noop });
  };
