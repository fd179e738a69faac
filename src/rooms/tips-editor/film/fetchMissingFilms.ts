/*
 * Finds or downloads the file for each asset in turn, and stores its address in the tip when it
 * has changed. With assets to look at, nothing runs until the result is subscribed to.
 */
import { concatMap, defer, from, map, type Observable, of, retry } from 'rxjs';
import type { TipAsset } from '@/core/model/records/tips';
import { getTipAssets } from '@/core/model/tip/timeline';
import { KEEP_TIP_FILM } from '@/core/store/actions/generalActionTypes';
import type { EditableTip } from '@/core/store/state/tips';
import type { Thunk } from '@/core/store/types';
import { fetchFilm } from '@/platform/films/films';
import { hasOwnFile } from '@/platform/ownFiles/ownFiles';
import { isOwnFile } from '@/platform/ownFiles/types';

const PAUSE = 2000;

const findLocalFile = async ({ url, localUrl }: TipAsset): Promise<string | undefined> => {
  // An own file that is gone from the device is fetched again if there is a url.
  if (isOwnFile(localUrl) && (await hasOwnFile(localUrl))) return localUrl;
  return url ? fetchFilm(url) : localUrl;
};

/** Brings the films of a tip to this device, one after the other, and tells how far it is in per cent. */
export const fetchMissingFilms =
  (tip: EditableTip): Thunk<Observable<number>> =>
  (dispatch) => {
    const assets = getTipAssets(tip);
    // Without this an empty list would complete with no number at all.
    if (!assets.length) return of(100);
    const keep = ({ cid: assetCid, localUrl: before }: TipAsset, localUrl: string | undefined): void => {
      if (localUrl !== before)
        dispatch({ type: KEEP_TIP_FILM, data: { tipCid: tip.cid, assetCid, localUrl } });
    };
    // concatMap waits for one film before the next starts, and defer makes a retry look again
    // instead of repeating the failed promise. retry has no count, so it goes on until the film is
    // there. Four films give 25, 50, 75 and 100.
    return from(assets).pipe(
      concatMap((asset, index) =>
        defer(() => findLocalFile(asset)).pipe(
          retry({ delay: PAUSE }),
          map((localUrl) => {
            keep(asset, localUrl);
            return ((index + 1) * 100) / assets.length;
          }),
        ),
      ),
    );
  };
