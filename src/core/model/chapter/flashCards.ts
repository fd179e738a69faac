/*
 * Picks pictures and text from the two sides of flash cards, with null where a side has nothing to
 * offer.
 */
import { memo } from '@/helpers/memo';
import type { Images } from '../records/common';
import type { ContentPage } from '../records/lessons';

export type FlashCard = NonNullable<ContentPage['flashCards']>[number];

const DEFAULT_IMAGE_TYPE = 'site';

/**
 * Null means that there are no pictures, undefined that there are some but none of the wanted
 * type.
 */
const findUrl = (images: Images | undefined, type = DEFAULT_IMAGE_TYPE): string | undefined | null =>
  images?.length ? images.find((image) => image.type === type)?.url : null;

/** The pictures of the first card that has some. */
export const firstImage = memo((cards: readonly FlashCard[] | undefined): Images | undefined => {
  // Goes card by card, front before back, so the back of the first card wins over the front of the
  // second. All sizes are returned, for the caller to choose from.
  for (const { frontContent, backContent } of cards ?? []) {
    if (frontContent?.images?.length) return frontContent.images;
    if (backContent?.images?.length) return backContent.images;
  }
  return undefined;
});

export const getFlashCardFrontImage = memo((card: FlashCard | undefined, type?: string) =>
  findUrl(card?.frontContent?.images, type),
);

export const getFlashCardBackImage = memo((card: FlashCard | undefined, type?: string) =>
  findUrl(card?.backContent?.images, type),
);

/**
 * Null means that the card has no back; a back without text gives undefined.
 */
export const getFlashCardBackText = (card: FlashCard | undefined): string | undefined | null =>
  card?.backContent ? card.backContent.text : null;
