/*
 * Deletes tips together with their files on the device. `deleteTips` splits them by whether the
 * service may know them: unknown ones are dropped from the store without a request, known ones are
 * marked, wait for their saving to end, are deleted at the service and only then lose their files.
 * If that fails, the mark is taken off again.
 */
import { catchError, concatMap, defer, merge, type Observable, of } from 'rxjs';
import { deleteMultipleTips } from '@/core/learner-api/tips/requests';
import { getTipAssets } from '@/core/model/tip/timeline';
import { CREATE_TIP_LOCAL, DELETE_MULTIPLE_TIPS } from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { EditableTip } from '@/core/store/state/tips';
import type { Thunk } from '@/core/store/types';
import { getFetchedFilmAddress } from '@/platform/films/films';
import { forgetFile, getOwnFilesOfTip } from './editTipActions';
import { takeClips } from './keptClips';
import { whenSavingEnds } from './saveTip';

const removeFiles =
  (tips: readonly EditableTip[]): Thunk<Promise<void>> =>
  async (dispatch) => {
    // Tips without a fetched copy yield an empty array, which `flatMap` drops.
    const fetched = tips
      .flatMap(getTipAssets)
      .flatMap(({ url }) => (url && getFetchedFilmAddress(url)) || []);
    const clips = (await Promise.all(tips.map(({ cid }) => takeClips(cid)))).flat();
    const addresses = [...tips.flatMap(getOwnFilesOfTip), ...fetched, ...clips.map(({ address }) => address)];
    // The set keeps an address that turns up in several lists or tips from being forgotten twice.
    for (const address of new Set(addresses)) await dispatch(forgetFile(address));
  };

const markDrafts =
  (cids: readonly string[], isBeingDeleted: boolean): Thunk =>
  (dispatch, getState) => {
    for (const cid of cids) {
      // Read anew for each `cid`, so the mark is put on the draft as it is now; tips without a
      // draft are skipped.
      const draft = getState().memberTips.tempTips.get(cid);
      if (draft) dispatch({ type: CREATE_TIP_LOCAL, tip: { ...draft, isBeingDeleted } });
    }
  };

/** Their files go once the service has forgotten the tips. What it never heard of needs no line to be deleted. */
export const deleteTips =
  (tips: readonly EditableTip[]): Thunk<Observable<unknown>> =>
  (dispatch, getState) => {
    // `isLoading` counts as known, because a saving on its way may create the tip at the service.
    const isKnownToService = ({ cid, _id, isLoading }: EditableTip): boolean =>
      Boolean(_id || isLoading || getState().memberTips.tips.has(cid));
    const known = tips.filter(isKnownToService);
    // Both lists are made before anything is dispatched, as the test for them reads the store.
    const unknown = tips.filter((tip) => !isKnownToService(tip));
    if (unknown.length) {
      const originalData = { tipsCids: unknown.map(({ cid }) => cid) };
      // Reports success without a request: of a tip with an `_id` and one that was never sent,
      // only the second disappears here.
      dispatch({ type: resolve(DELETE_MULTIPLE_TIPS), originalData });
    }
    if (!known.length) return defer(() => dispatch(removeFiles(unknown)));

    const cids = known.map(({ cid }) => cid);
    dispatch(markDrafts(cids, true));
    // A saving that arrives after the deletion would bring the tip back.
    const request = whenSavingEnds(cids).pipe(
      concatMap(() => dispatch(deleteMultipleTips(cids))),
      concatMap(() => dispatch(removeFiles(known))),
      catchError((error: unknown) => {
        // Takes the mark off so that the drafts don't stay in deletion; the error is thrown on for
        // the caller.
        dispatch(markDrafts(cids, false));
        throw error;
      }),
    );
    // Files of unknown tips needn't wait for the service, yet the result completes only when both
    // parts have.
    return merge(unknown.length ? dispatch(removeFiles(unknown)) : of(null), request);
  };
