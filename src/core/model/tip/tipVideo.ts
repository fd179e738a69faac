import { createClientId } from '@/platform/identifiers/identifiers';
import type { Ms } from '../records/common';
import type { TipAsset, TipOverlay, TipTimelinePart } from '../records/tips';

// What the film of a tip is made of.

type NewAsset = Pick<TipAsset, 'url' | 'localUrl' | 'duration' | 'ratio'>;

export const createTipAsset = ({ localUrl, ...asset }: NewAsset): TipAsset => ({
  cid: createClientId(),
  type: 'video-generic',
  duration: 0,
  ratio: 1,
  ...asset,
  ...(localUrl && { localUrl }),
});

/** Each asset is played whole. */
export const createOneTimelinePartPerAsset = (assets: readonly TipAsset[]): readonly TipTimelinePart[] =>
  assets.map(({ cid, duration }) => ({
    cid: createClientId(),
    assetId: cid,
    startPos: 0,
    endPos: duration,
    duration,
  }));

export const createTipOverlay = (startPos: Ms, endPos: Ms, linkedTimelinePart?: string): TipOverlay => ({
  cid: createClientId(),
  startPos,
  endPos,
  content: {},
  ...(linkedTimelinePart && { linkedTimelinePart }),
});

/** It says something, in a look of its own, at some time. */
export const isOverlayValid = ({ content, startPos, endPos }: TipOverlay): boolean =>
  Boolean(content?.value?.trim() && content.layoutModel) &&
  typeof startPos === 'number' &&
  typeof endPos === 'number';
