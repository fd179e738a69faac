/*
 * Supplies defaults for the pieces of a film and writes changes into a copy of the tip, leaving
 * the given tip as it was. The creators spread what they are given over the defaults, so a given
 * `cid` replaces the new one, and a key given as undefined blanks its default.
 */
import { createClientId } from '@/platform/identifiers/identifiers';
import type { EditableTip } from '@/store/state/tips';
import type { TipAsset, TipOverlay, TipTimelinePart, TipVideo, TipVideoMetaData } from '../records/tips';
import { getTipVideo } from './getters';
import type { TipNotion } from './newTip';

// Builds the film of a tip. A tip has one.

export const createTipAsset = ({
  localUrl,
  ...given
}: Partial<TipAsset>): TipAsset & { readonly duration: number } => ({
  cid: createClientId(),
  type: 'video-generic',
  duration: 0,
  ratio: 1,
  ...given,
  ...(localUrl && { localUrl }),
});

export const createTipTimeline = (
  given: Partial<TipTimelinePart>,
): TipTimelinePart & { readonly duration: number } => ({
  cid: createClientId(),
  assetId: '',
  startPos: 0,
  endPos: 0,
  duration: 1,
  ...given,
});

/** Each asset is played whole. */
export const createOneTimelinePartPerAsset = (assets: readonly TipAsset[]): readonly TipTimelinePart[] =>
  assets.map(({ cid, duration }) => createTipTimeline({ assetId: cid, endPos: duration, duration }));

export const createTipOverlay = (given: Partial<TipOverlay>): TipOverlay => ({
  cid: createClientId(),
  startPos: 0,
  endPos: 0,
  content: {},
  ...given,
});

/**
 * The list is rebuilt with one entry, the present film with the change on top. The other fields of
 * `notion` are kept.
 */
export const withTipVideo = (tip: EditableTip, change: Partial<TipVideo>): EditableTip => ({
  ...tip,
  notion: { ...(tip.notion as TipNotion), video: [{ ...getTipVideo(tip), ...change }] },
});

/**
 * Later spreads win: empty lists, then what the film has, then the change. A change of `{ assets:
 * [a] }` replaces the assets whole and leaves the timeline and the overlays alone.
 */
export const withTipVideoMetaData = (tip: EditableTip, change: Partial<TipVideoMetaData>): EditableTip =>
  withTipVideo(tip, {
    videoMetaData: {
      overlays: [],
      assets: [],
      timeline: [],
      ...getTipVideo(tip)?.videoMetaData,
      ...change,
    },
  });
