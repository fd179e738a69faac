import { getWholeFile, type MediaPart } from '@/common/content/media/mediaParts';
import type { Ms } from '@/core/model/records/common';
import type { Tip } from '@/core/model/records/tips';
import { getTipVideoUrl } from '@/core/model/tip/getters';
import {
  getAssetUrl,
  getTipsAssetFromTimelinePart,
  getTipsTimeline,
  placeParts,
} from '@/core/model/tip/timeline';

/** How far the ratio of a square picture may be from 1. */
const SQUARE_WITHIN = 0.01;

/**
 * What a tip plays. A film that was made into one file is a part of its own. Empty when the tip has no film, or when a
 * file of it is missing.
 */
export const getFilmParts = (tip: Tip, fileDuration: Ms): readonly MediaPart[] => {
  const file = getTipVideoUrl(tip);
  if (file) return getWholeFile(file, fileDuration);
  const parts = placeParts(getTipsTimeline(tip)).map(({ part, start, end }) => {
    const asset = getTipsAssetFromTimelinePart(tip, part);
    return {
      url: getAssetUrl(asset) ?? '',
      start,
      end,
      from: part.startPos ?? 0,
      to: part.endPos ?? 0,
      isShownWhole: Math.abs((asset?.ratio ?? 1) - 1) >= SQUARE_WITHIN,
    };
  });
  return parts.every(({ url }) => url) ? parts : [];
};
