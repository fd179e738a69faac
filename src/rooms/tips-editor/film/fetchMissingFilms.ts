import { concatMap, defer, from, map, type Observable, of, retry } from 'rxjs';
import { updateLocalTip } from '@/core/learner-api/tips-writing/editTipActions';
import type { TipAsset } from '@/core/model/records/tips';
import { getCurrentEditedTip } from '@/core/model/tip/editTips';
import { getTipAssets } from '@/core/model/tip/timeline';
import { withVideoMetaData } from '@/core/model/tip/timelineEditing';
import type { EditableTip } from '@/core/store/state/tips';
import type { Thunk } from '@/core/store/types';
import { fetchFilm } from '@/platform/films/films';
import { hasOwnFile } from '@/platform/ownFiles/ownFiles';
import { isOwnFile } from '@/platform/ownFiles/types';

const PAUSE = 2000;

const findLocalFile = async ({ url, localUrl }: TipAsset): Promise<string | undefined> => {
  if (isOwnFile(localUrl) && (await hasOwnFile(localUrl))) return localUrl;
  return url ? fetchFilm(url) : localUrl;
};

/** Brings the films of a tip to this device, one after the other, and tells how far it is in per cent. */
export const fetchMissingFilms =
  (tip: EditableTip): Thunk<Observable<number>> =>
  (dispatch, getState) => {
    const assets = getTipAssets(tip);
    if (!assets.length) return of(100);
    const keep = (cid: string, localUrl: string | undefined): void => {
      const current = getCurrentEditedTip(getState(), tip.cid);
      if (!current || getTipAssets(current).find((asset) => asset.cid === cid)?.localUrl === localUrl) return;
      const changed = getTipAssets(current).map((asset) =>
        asset.cid === cid ? { ...asset, localUrl } : asset,
      );
      // Its author has changed nothing yet.
      dispatch(updateLocalTip(withVideoMetaData(current, { assets: changed })));
    };
    return from(assets).pipe(
      concatMap((asset, index) =>
        defer(() => findLocalFile(asset)).pipe(
          retry({ delay: PAUSE }),
          map((localUrl) => {
            keep(asset.cid, localUrl);
            return ((index + 1) * 100) / assets.length;
          }),
        ),
      ),
    );
  };
