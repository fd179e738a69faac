import type { AppState } from '@/core/store/state/AppState';
import type { ImageDescription } from '@/core/store/state/lessons';
import { memo } from '@/helpers/memo';
import { getLanguage, translate } from '@/i18n/translator';

// What the service says is to be seen on a picture, for those who can't see it.

const NOTHING: Partial<ImageDescription> = {};

const findInfo = memo(
  (images: readonly ImageDescription[] | undefined, url: string): Partial<ImageDescription> =>
    images?.find(({ urls }) => urls.includes(url)) ?? NOTHING,
);

export const getImageInfo = (state: AppState, url: string | undefined): Partial<ImageDescription> =>
  url ? findInfo(state.imagesDescriptions?.images, url) : NOTHING;

export const getImageDescription = (state: AppState, url: string | undefined): unknown =>
  getImageInfo(state, url).description;

/** The texts of a description by language: it comes as a record of them, or as a list. */
const getTextsByLanguage = (description: object): Readonly<Record<string, unknown>> =>
  Array.isArray(description)
    ? Object.fromEntries(description.map((entry) => [entry?.lang, entry?.value]))
    : (description as Readonly<Record<string, unknown>>);

/** In the present language, else in English, else in the first one that there is. */
const findText = (description: unknown): string | undefined => {
  if (typeof description === 'string') return description;
  if (typeof description !== 'object' || description === null) return undefined;
  const texts = getTextsByLanguage(description);
  const languages = [getLanguage(), getLanguage().split('-')[0] ?? '', 'en', ...Object.keys(texts)];
  const found = languages
    .map((language) => (Object.hasOwn(texts, language) ? texts[language] : undefined))
    .find((text) => typeof text === 'string' && text !== '');
  return found as string | undefined;
};

export const getImageDescriptionI18n = (description: unknown): string => {
  const text = findText(description);
  return text
    ? translate('imageAccessibilityLabel.withDescription', { description: text })
    : translate('imageAccessibilityLabel.withoutDescription');
};
