/*
 * Puts films into a tip, either in place of what is there or at a moment of the film. Both thunks
 * make a cover picture first, turn the films into assets and timeline parts, and then change the
 * tip in a single editTip. The cover and the value are written to the first video of the tip.
 */
import { editTip } from '@/core/learner-api/tips-writing/editTipActions';
import type { Ms } from '@/core/model/records/common';
import type { TipVideo } from '@/core/model/records/tips';
import { getTipAssets } from '@/core/model/tip/timeline';
import {
  getTipsWithAssociatedColorInTimeline,
  getTipsWithTimelinePartsInsertedAtPos,
  withVideoMetaData,
} from '@/core/model/tip/timelineEditing';
import { createOneTimelinePartPerAsset, createTipAsset } from '@/core/model/tip/tipVideo';
import type { EditableTip } from '@/core/store/state/tips';
import type { Thunk } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { takeStills } from '@/platform/films/films';
import type { OwnFilm } from '@/platform/films/types';
import { keepOwnFile } from '@/platform/ownFiles/ownFiles';

const COVER_SIDE = 600;
const COVER_TIME = 1000;

/** A picture that stands for the film. The film does without when none can be taken. */
const makeCover = async ({ address, duration }: OwnFilm): Promise<string | undefined> => {
  // A film of 1,200 ms is tried at 600, a long one at 1,000, and then at 0. An error is reported
  // and leads to the next time; after both the result is undefined.
  for (const time of [Math.min(COVER_TIME, duration / 2), 0])
    try {
      const [still = ''] = await takeStills(address, [time], { side: COVER_SIDE });
      return await keepOwnFile(still, 'image/jpeg');
    } catch (error) {
      captureException(error);
    }
  return undefined;
};

const toAssets = (films: readonly OwnFilm[]) =>
  films.map(({ address, duration, ratio }) => createTipAsset({ localUrl: address, duration, ratio }));

/** With a film there is something to keep. */
const withFirstVideo = (tip: EditableTip, change: Partial<TipVideo>): EditableTip => {
  // The change overwrites the same fields of the first video; a status that is set stays.
  const { notion, ...others } = withVideoMetaData(tip, {});
  const [video] = notion?.video ?? [];
  return {
    ...others,
    status: tip.status ?? 'draft',
    ...(notion && { notion: { ...notion, video: [{ ...video, ...change }] } }),
  };
};

/** The film is one file, and plays from one address. */
export const replaceFilm =
  (tipCid: string, film: OwnFilm): Thunk<Promise<void>> =>
  async (dispatch) => {
    // Awaited before editTip, so that the change works on the tip as it is after the wait.
    const coverImageUrl = await makeCover(film);
    const assets = toAssets([film]);
    const timeline = createOneTimelinePartPerAsset(assets);
    dispatch(
      editTip(tipCid, (tip) =>
        withFirstVideo(withVideoMetaData(tip, { assets, timeline, overlays: [] }), {
          coverImageUrl,
          value: '',
        }),
      ),
    );
  };

/** Puts new films, one after the other, where the marker stands. */
export const addFilms =
  (tipCid: string, films: readonly OwnFilm[], position: Ms): Thunk<Promise<void>> =>
  async (dispatch) => {
    // An empty list leaves the tip as it is.
    const [first] = films;
    if (!first) return;
    const coverImageUrl = await makeCover(first);
    const assets = toAssets(films);
    const parts = createOneTimelinePartPerAsset(assets);
    dispatch(
      editTip(tipCid, (tip) => {
        // New assets go to the end of the list whatever the position; it is the parts that decide
        // where in the film they play.
        const withAssets = withVideoMetaData(tip, { assets: [...getTipAssets(tip), ...assets] });
        const longer = getTipsWithTimelinePartsInsertedAtPos(withAssets, parts, position);
        // It is more than one file now.
        return withFirstVideo(getTipsWithAssociatedColorInTimeline(longer), {
          coverImageUrl,
          value: undefined,
        });
      }),
    );
  };
