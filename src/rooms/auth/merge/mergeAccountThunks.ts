import { catchError, concatMap, map, type Observable, of, throwError } from 'rxjs';
import { updateRefreshKey } from '@/core/context/appContextActions';
import { fetchAll } from '@/core/learner-api/fetchAll';
import { fetchUser } from '@/core/learner-api/profile/requests';
import type { Id } from '@/core/model/records/common';
import { INIT_MERGE_PROCESS } from '@/core/store/actions/generalActionTypes';
import { UPDATE_MERGE_ACCOUNT_SEEN_DATA } from '@/core/store/actions/memberActionTypes';
import { plainRequestAction, type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { get, post, put } from '@/core/store/request/urlBuilder';
import type { Thunk } from '@/core/store/types';
import type { RequestFailure } from '@/platform/network/types';

// One person with two accounts: the second one's progress comes over once they have answered an e-mail.

const initMergeProcess = ({ mergeIntoUserId }: { readonly mergeIntoUserId: Id }): RequestThunk<unknown> =>
  requestAction(
    post(() => ['user', 'profile', 'init-merge-account'], { body: { mergeIntoUserId } }),
    INIT_MERGE_PROCESS,
  );

const sendMergeAccountEmail = (): RequestThunk<unknown> =>
  plainRequestAction(post(() => ['user', 'profile', 'send-merge-account-email'], { body: {} }));

const fetchTokenCustomStatus = (tokenId: string): RequestThunk<{ readonly status?: string }> =>
  plainRequestAction(get(() => ['token', tokenId, 'custom-status']));

/** The user has read how the merge goes. That holds at once, whether or not the service hears of it. */
export const updateMergeAccountSeenData = (ownerMemberId: Id | null | undefined): RequestThunk<unknown> =>
  requestAction(
    put(() => ['user', 'profile', 'merge-account-seen'], { body: { seen: true } }),
    UPDATE_MERGE_ACCOUNT_SEEN_DATA,
    { seen: true, ownerMemberId },
  );

export const initMergeProcessAndUpdateData =
  (options: { readonly mergeIntoUserId: Id }): Thunk<Observable<unknown>> =>
  (dispatch) =>
    dispatch(initMergeProcess(options)).pipe(concatMap(() => dispatch(fetchUser())));

export const sendMergeEmailAndUpdateData = (): Thunk<Observable<unknown>> => (dispatch) =>
  dispatch(sendMergeAccountEmail()).pipe(concatMap(() => dispatch(fetchUser())));

const refreshAfterMerge = (): Thunk => (dispatch) => {
  dispatch(fetchAll()).subscribe({ error: () => {}, complete: () => dispatch(updateRefreshKey()) });
};

/** Was the e-mail answered? Then everything is fetched anew. */
export const checkMergeStatusAndFetchData =
  ({ mergeTokenId }: { readonly mergeTokenId: string }): Thunk<Observable<unknown>> =>
  (dispatch) =>
    dispatch(fetchTokenCustomStatus(mergeTokenId)).pipe(
      map(({ body }) => {
        if (body.status === 'success') dispatch(refreshAfterMerge());
      }),
      catchError((failure: RequestFailure) => {
        // The service has forgotten the merge: the user's record tells what has become of it.
        if (failure.status === 404) return dispatch(fetchUser());
        return failure.status || failure.isNetworkError ? of(undefined) : throwError(() => failure);
      }),
    );
