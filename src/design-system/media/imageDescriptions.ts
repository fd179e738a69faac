/*
 * Looks up the stored entry whose urls include a picture's address, and turns its description into
 * a translated label. Finding and wording are separate steps, so a selector can return the bare
 * description.
 */
import { translate } from '@/i18n/translator';
import { memo } from '@/store/helpers/memo';
import type { AppState } from '@/store/state/AppState';
import type { ImageDescription } from '@/store/state/lessons';

// What the service says is to be seen on a picture, for those who can't see it.

const NOTHING: Partial<ImageDescription> = {};

/**
 * Without a match the shared NOTHING comes back, the same object each time, not a new one.
 */
const findInfo = memo(
  (images: readonly ImageDescription[] | undefined, url: string): Partial<ImageDescription> =>
    images?.find(({ urls }) => urls.includes(url)) ?? NOTHING,
);

export const getImageInfo = (state: AppState, url: string | undefined): Partial<ImageDescription> =>
  url ? findInfo(state.imagesDescriptions?.images, url) : NOTHING;

export const getImageDescription = (state: AppState, url: string | undefined): unknown =>
  getImageInfo(state, url).description;

/**
 * Anything but a filled string gets the general label, so a label comes out either way.
 */
export const getImageDescriptionI18n = (description: unknown): string =>
  typeof description === 'string' && description
    ? translate('imageAccessibilityLabel.withDescription', { description })
    : translate('imageAccessibilityLabel.withoutDescription');
