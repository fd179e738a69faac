import { concatMap, merge, type Observable, of } from 'rxjs';
import { deleteMultipleTips } from '@/core/learner-api/tips/requests';
import { getTipVideoMetaData } from '@/core/model/tip/getters';
import { DELETE_MULTIPLE_TIPS } from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { EditableTip } from '@/core/store/state/tips';
import type { Thunk } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { removeOwnFile } from '@/platform/ownFiles/ownFiles';
import { isOwnFile } from '@/platform/ownFiles/types';

const removeFiles = async (tips: readonly EditableTip[]): Promise<void> => {
  const files = tips.flatMap((tip) => [
    ...(tip.notion?.icons ?? []),
    ...(getTipVideoMetaData(tip)?.assets ?? []),
  ]);
  for (const { localUrl } of files)
    if (isOwnFile(localUrl)) await removeOwnFile(localUrl).catch((error: unknown) => captureException(error));
};

const isKnownToService = ({ _id, isLoading }: EditableTip): boolean => Boolean(_id || isLoading);

/** Their files go once the service has forgotten the tips. What it never heard of needs no line to be deleted. */
export const deleteTips =
  (tips: readonly EditableTip[]): Thunk<Observable<unknown>> =>
  (dispatch) => {
    const known = tips.filter(isKnownToService);
    const unknown = tips.filter((tip) => !isKnownToService(tip));
    if (unknown.length) {
      const originalData = { tipsCids: unknown.map(({ cid }) => cid) };
      dispatch({ type: resolve(DELETE_MULTIPLE_TIPS), originalData });
    }
    const request: Observable<unknown> = known.length
      ? dispatch(deleteMultipleTips(known.map(({ cid }) => cid))).pipe(concatMap(() => removeFiles(known)))
      : of(null);
    return merge(removeFiles(unknown), request);
  };
