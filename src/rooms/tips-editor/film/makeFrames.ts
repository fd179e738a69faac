import { getAssetUrl, getTipAssets } from '@/core/model/tip/timeline';
import { TIP_ASSET_SET_FRAMES } from '@/core/store/actions/generalActionTypes';
import type { EditableTip } from '@/core/store/state/tips';
import type { Thunk } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { takeStills } from '@/platform/films/films';
import { SECOND, SECOND_WIDTH } from './strip';

const PIXELS = 2;

/** Assets whose pictures are being made. */
const underWay = new Set<string>();

/** A picture for each second of each asset, for the strips of the editor. */
export const makeFrames =
  (tip: EditableTip): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    for (const asset of getTipAssets(tip)) {
      const url = getAssetUrl(asset);
      if (!url || underWay.has(asset.cid) || getState().memberTips.frames.has(asset.cid)) continue;
      underWay.add(asset.cid);
      const seconds = Math.ceil((asset.duration ?? 0) / SECOND);
      try {
        const times = Array.from({ length: seconds }, (_, second) => second * SECOND);
        const frames = await takeStills(url, times, SECOND_WIDTH * PIXELS);
        dispatch({ type: TIP_ASSET_SET_FRAMES, data: { asset, frames } });
      } catch (error) {
        // The film can be cut without them.
        captureException(error);
      } finally {
        underWay.delete(asset.cid);
      }
    }
  };
