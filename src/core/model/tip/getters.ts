/*
 * Reads single facts from a tip that may be missing or only partly filled. Texts fall back to an
 * empty string, counts to 0 and most objects to null, so callers need no checks of their own. The
 * video getters build on one another, from the first video to its metadata and the overlays in it.
 */
import type { Images } from '../records/common';
import type { QuizzQuestion } from '../records/questions';
import type { Tip, TipOverlay, TipVideo, TipVideoMetaData } from '../records/tips';

type MaybeTip = Tip | null | undefined;
type ImageType = NonNullable<Images[number]['type']>;

export const getTipTitle = (tip: MaybeTip): string => tip?.notion?.name ?? '';
export const getTipContent = (tip: MaybeTip): string => tip?.notion?.content ?? '';
export const getTipVideo = (tip: MaybeTip): TipVideo | null => tip?.notion?.video?.[0] ?? null;
export const getTipNotion = (tip: MaybeTip): Tip['notion'] | null => tip?.notion ?? null;
/** A tip asks one question at most. */
export const getTipQuestion = (tip: MaybeTip): QuizzQuestion | null =>
  tip?.notion?.quizz?.questions?.[0] ?? null;
export const getTipVideoMetaData = (tip: MaybeTip): TipVideoMetaData | null =>
  getTipVideo(tip)?.videoMetaData ?? null;
export const getTipVideoUrl = (tip: MaybeTip): string => getTipVideo(tip)?.value ?? '';
/**
 * Shared, so that a tip without overlays gives the same array at each call.
 */
const NO_OVERLAYS: readonly TipOverlay[] = [];
export const getTipVideoOverlays = (tip: MaybeTip): readonly TipOverlay[] =>
  getTipVideoMetaData(tip)?.overlays ?? NO_OVERLAYS;
export const getTipNbView = (tip: MaybeTip): number => tip?.metrics?.views ?? 0;
/**
 * Views and shares are not moods and stay out of the sum.
 */
export const getTipTotalMoods = (tip: MaybeTip): number =>
  (tip?.metrics?.likes ?? 0) + (tip?.metrics?.usefulls ?? 0);

/** The name under which its author is shown. */
export const getTipsAuthor = (tip: MaybeTip): string => {
  const { alias, firstname, lastname } = tip?.author ?? {};
  // An empty alias also gives way to the names. Missing parts are dropped before joining, so no
  // stray space is left; without any name the result is an empty string.
  return alias || [firstname, lastname].filter(Boolean).join(' ');
};

/** Tips that belong to a milestone of a coaching; they are in no list. */
export const isMilestoneTips = (tip: MaybeTip): boolean =>
  tip?.context !== undefined && 'type' in tip.context && tip.context.type === 'milestone';

export const getTipNotionImageUrl = (tip: MaybeTip, type: ImageType = 'original'): string | null => {
  const images = tip?.notion?.icons;
  // Falls back to the original when the wanted size is missing.
  const image = images?.find((one) => one.type === type) ?? images?.find((one) => one.type === 'original');
  // An empty url counts as none, so the picture on the device is taken next.
  return image?.url || image?.localUrl || null;
};

/** A video's own cover; a picture for everything else. */
export const getTipCoverImageUrl = (tip: MaybeTip, type?: ImageType): string | null =>
  tip?.tipsType === 'tips' ? (getTipVideo(tip)?.coverImageUrl ?? null) : getTipNotionImageUrl(tip, type);

/**
 * Has no fallback to the original, unlike the url: the ratio may be undefined where a picture is
 * found.
 */
export const getTipCoverImageRatio = (tip: MaybeTip, type: ImageType = 'original'): number | undefined =>
  tip?.notion?.icons?.find((image) => image.type === type)?.ratio;

/**
 * 200 words a minute, about 3.33 a second.
 */
const WORDS_PER_SECOND = 200 / 60;

/**
 * A word starts with a letter, so a bare number doesn't count, while an apostrophe or hyphen keeps
 * a word whole. 11 words give 3.3 and so 4 seconds; a text without words gives 0. Title and
 * content are rounded up separately.
 */
const getReadingTime = (text: string): number =>
  Math.ceil((text.match(/\p{L}[\p{L}\p{M}\p{N}'’-]*/gu)?.length ?? 0) / WORDS_PER_SECOND);

/** Seconds that it takes to read what is written under a film. */
export const getTipNotionLectureTime = (tip: MaybeTip): number =>
  getReadingTime(getTipTitle(tip)) + getReadingTime(getTipContent(tip));
