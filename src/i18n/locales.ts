import { getDeviceLanguages } from '@/platform/languages/languages';

export const FALLBACK_LANG = 'en';

/** "pt_BR" and "pt-BR" are both written "pt-br" here. */
export const getNormalizedLocale = (locale: unknown): string | undefined =>
  typeof locale === 'string' ? locale.replace('_', '-').toLowerCase() : undefined;

/** The language of a locale: "pt" of "pt-br". */
export const getLanguageTagFromLocale = (locale: unknown): string | undefined => {
  const normalized = getNormalizedLocale(locale);
  const hyphen = normalized?.indexOf('-') ?? -1;
  return hyphen > 0 ? normalized?.slice(0, hyphen) : normalized;
};

/** The language that the user likes best on this device. */
export const getBrowserLocale = ({
  defaultLang,
}: {
  readonly defaultLang?: string;
} = {}): string | undefined => getNormalizedLocale(getDeviceLanguages()[0]) ?? defaultLang;

export const getBrowserLanguageTag = ({ defaultTag }: { readonly defaultTag?: string } = {}): string =>
  getLanguageTagFromLocale(getBrowserLocale()) || defaultTag || FALLBACK_LANG;

/** Some texts have a form of their own for exactly one, which is asked for by name. */
export const addCountSuffix = ({
  i18nKey,
  count,
}: {
  readonly i18nKey: string;
  readonly count: number;
}): string => (count === 1 ? `${i18nKey}_one` : i18nKey);
