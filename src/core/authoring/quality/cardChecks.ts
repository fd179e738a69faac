/*
 * Judges flash cards, scratch cards and slides, giving one report line for each call. Each builder
 * takes its limits once and returns a check that can be run on many records. The tables at the end
 * hold the checks built with the limits in force. Missing content is an error, while text of a
 * poor length is only a warning.
 */
import type { AuthoredFlashCard, AuthoredSlide } from '../records';
import { buildPageLine, type PagePlace } from './pageChecks';
import {
  buildQualityReportLine,
  error,
  holds,
  judgeText,
  needs,
  type QualityCheck,
  VALID,
  warning,
} from './reportLines';

// Flash cards, scratch cards and slides. Both kinds of card are the same record.

/** The longest text that a side shows well on a phone. */
export const FLASHCARD_MAX_LENGTH = {
  FRONT_WITH_IMAGE: 250,
  FRONT_WITHOUT_IMAGE: 400,
  BACK_WITH_IMAGE: 400,
  BACK_WITHOUT_IMAGE: 700,
} as const;

/**
 * FLASHCARD_QUALITY below takes its limits from FLASHCARD_MAX_LENGTH, not from these.
 */
export const FLASHCARD_LARGE_SCREEN_MAX_LENGTH = {
  FRONT_WITH_IMAGE: 500,
  FRONT_WITHOUT_IMAGE: 900,
  BACK_WITH_IMAGE: 550,
  BACK_WITHOUT_IMAGE: 950,
} as const;

interface FlashCardArgument extends PagePlace {
  readonly flashCard: AuthoredFlashCard;
  readonly flashCardIndex?: number;
  /**
   * Chooses the side to read and also the pair of limits that it is judged by.
   */
  readonly contentKey: 'frontContent' | 'backContent';
}

interface SideLimits {
  readonly minLength: number;
  readonly frontWithImageTextMaxLength: number;
  readonly frontWithoutImageTextMaxLength: number;
  readonly backWithImageTextMaxLength: number;
  readonly backWithoutImageTextMaxLength: number;
}

/**
 * The shortest length is split off because it is the same for both sides, while the longest
 * depends on the side and on whether it has an image.
 */
export const buildFlashCardContentCheck =
  ({ minLength, ...limits }: SideLimits): QualityCheck<FlashCardArgument> =>
  ({ flashCard, flashCardIndex, contentKey, ...place }) => {
    const side = flashCard[contentKey];
    // Returning here leaves only sides with text to be measured, which is why no finding for empty
    // text is passed to judgeText below.
    if (!side?.text)
      return buildPageLine(place, { ...error('CHAPTER_CONTENT_PAGE_CARD_NOTEXT'), flashCardIndex });
    // Both pairs list the limit with an image first; the destructuring relies on that order.
    const [withImage, withoutImage] =
      contentKey === 'frontContent'
        ? [limits.frontWithImageTextMaxLength, limits.frontWithoutImageTextMaxLength]
        : [limits.backWithImageTextMaxLength, limits.backWithoutImageTextMaxLength];
    // With the limits of FLASHCARD_QUALITY, a front of 300 characters is too long beside an image
    // (250) but fits without one (400).
    const maxLength = holds(side.images) ? withImage : withoutImage;
    const finding = judgeText(
      side.text,
      { maxLength, minLength },
      {
        tooLong: warning('CHAPTER_CONTENT_PAGE_CARD_TEXT_TO_LONG'),
        tooShort: warning('CHAPTER_CONTENT_PAGE_CARD_TEXT_TO_SHORT'),
      },
    );
    return buildQualityReportLine({ ...finding, editType: 'CONTENT_PAGE', flashCardIndex });
  };

interface ScratchCardArgument extends PagePlace {
  readonly scratchCard: AuthoredFlashCard;
}

/**
 * The front needs an image, and its text isn't looked at.
 */
export const buildScratchCardFrontContentCheck =
  (): QualityCheck<ScratchCardArgument> =>
  ({ scratchCard, chapterIndex, contentPageIndex }) =>
    holds(scratchCard.frontContent?.images)
      ? buildPageLine({ contentPageIndex }, VALID)
      : buildPageLine(
          { chapterIndex, contentPageIndex },
          error('CHAPTER_CONTENT_SCRATCH_CARD_FRONT_NO_IMAGE'),
        );

/** An image on the back does without words. */
export const buildScratchCardBackContentCheck =
  ({ minLength }: { readonly minLength: number }): QualityCheck<ScratchCardArgument> =>
  ({ scratchCard: { backContent }, ...place }) =>
    buildPageLine(
      place,
      holds(backContent?.images)
        ? VALID
        : judgeText(
            backContent?.text,
            { minLength },
            {
              empty: error('CHAPTER_CONTENT_SCRATCH_CARD_BACK_NO_IMAGE_OR_TEXT'),
              tooShort: warning('CHAPTER_CONTENT_SCRATCH_CARD_BACK_TEXT_TOO_SHORT'),
            },
          ),
    );

/**
 * A null or undefined slide is reported like one without images. Text doesn't replace the image
 * here, whereas isSlideValid in the validators accepts either.
 */
export const buildSlideIconsCheck =
  ({ minItemCount }: { readonly minItemCount: number }): QualityCheck<AuthoredSlide | null | undefined> =>
  (slide) =>
    buildQualityReportLine({
      ...needs(holds(slide?.icons, minItemCount), error('CHAPTER_CONTENT_SLIDESHOW_SLIDE_NO_IMAGE')),
      editType: 'CHAPTER',
    });

/**
 * One check serves both sides, so it has to be run once with each content key to cover a whole
 * card.
 */
export const FLASHCARD_QUALITY = {
  frontOrBackContent: buildFlashCardContentCheck({
    minLength: 50,
    frontWithImageTextMaxLength: FLASHCARD_MAX_LENGTH.FRONT_WITH_IMAGE,
    frontWithoutImageTextMaxLength: FLASHCARD_MAX_LENGTH.FRONT_WITHOUT_IMAGE,
    backWithImageTextMaxLength: FLASHCARD_MAX_LENGTH.BACK_WITH_IMAGE,
    backWithoutImageTextMaxLength: FLASHCARD_MAX_LENGTH.BACK_WITHOUT_IMAGE,
  }),
};

/**
 * On a back without images, 49 characters give a warning and 50 are valid.
 */
export const SCRATCHCARD_QUALITY = {
  frontContent: buildScratchCardFrontContentCheck(),
  backContent: buildScratchCardBackContentCheck({ minLength: 50 }),
};

export const SLIDE_QUALITY = { icons: buildSlideIconsCheck({ minItemCount: 1 }) };
