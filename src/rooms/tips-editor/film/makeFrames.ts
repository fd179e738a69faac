import { getCurrentEditedTip } from '@/core/model/tip/editTips';
import { getAssetUrl, getTipAssets } from '@/core/model/tip/timeline';
import { TIP_ASSET_SET_FRAMES } from '@/core/store/actions/generalActionTypes';
import type { Thunk } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { takeStills } from '@/platform/films/films';
import { SECOND, SECOND_WIDTH } from './strip';

const PIXELS = 2;

/** Assets whose pictures are being made. */
const underWay = new Set<string>();

/** A picture for each second of each asset, for the strips of the editor. Tells how far it is in per cent. */
export const makeFrames =
  (tipCid: string, onProgress?: (progress: number) => void): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { frames: known } = getState().memberTips;
    const assets = getTipAssets(getCurrentEditedTip(getState(), tipCid)).filter(
      (asset) => getAssetUrl(asset) && !underWay.has(asset.cid) && !known.has(asset.cid),
    );
    for (const { cid } of assets) underWay.add(cid);
    for (const [index, asset] of assets.entries()) {
      const seconds = Math.ceil((asset.duration ?? 0) / SECOND);
      const times = Array.from({ length: seconds }, (_, second) => second * SECOND);
      try {
        const frames = await takeStills(getAssetUrl(asset) ?? '', times, {
          side: SECOND_WIDTH * PIXELS,
          onProgress: (share) => onProgress?.(((index + share) * 100) / assets.length),
        });
        dispatch({ type: TIP_ASSET_SET_FRAMES, data: { asset, frames } });
      } catch (error) {
        // The film can be cut without them.
        captureException(error);
      } finally {
        underWay.delete(asset.cid);
      }
    }
  };
