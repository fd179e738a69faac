import { memo } from '../helpers/memo';
import {
  FALLBACK_LANG,
  getBrowserLanguageTag,
  getLanguageTagFromLocale,
  getNormalizedLocale,
} from './locales';

// A text field of a record holds the text in the record's own language (`lang`). Beside it stands the list of its
// translations, named after it: `title` and `title_i18n`.

export interface TranslationEntry {
  readonly lang: string;
  readonly value?: unknown;
}

type TranslatableRecord = object;

const readField = (source: TranslatableRecord, name: string): unknown =>
  Object.hasOwn(source, name) ? (source as Readonly<Record<string, unknown>>)[name] : undefined;

/** The translations of a field; an empty list when there are none. */
export const getTranslations = (source: TranslatableRecord, keyName: string): readonly TranslationEntry[] => {
  const list = readField(source, `${keyName}_i18n`);
  return Array.isArray(list) ? list : [];
};

export const findTranslationByLang = (
  translations: readonly TranslationEntry[] | undefined,
  lang: string | undefined,
): TranslationEntry | undefined => (lang ? translations?.find((entry) => entry.lang === lang) : undefined);

/** Looks for the language itself, then for its nearest relatives. Nothing found is not the same as an empty text. */
const findNearest = (translations: readonly TranslationEntry[], wanted: string): unknown => {
  const valueOf = (lang: string): unknown => findTranslationByLang(translations, lang)?.value;
  const tag = getLanguageTagFromLocale(wanted) ?? wanted;
  const relative =
    (tag === 'zh' && wanted !== 'zh-cn' && valueOf('zh-cn')) || (tag !== wanted && valueOf(tag));
  return valueOf(wanted) || relative || translations.find(({ lang }) => lang.startsWith(tag))?.value;
};

const defaultLanguage = getBrowserLanguageTag();

interface TextLookup {
  readonly source: TranslatableRecord | undefined;
  readonly keyName: string;
  /** Read when the record has no field `keyName` at all. */
  readonly alternativeKeyName?: string;
  readonly lang?: string;
  readonly defaultVal?: string;
}

/** The text of a record's field in a language, or in the nearest one that there is. */
export const getI18nValueForCurrentLang = ({
  source,
  keyName,
  alternativeKeyName,
  lang = defaultLanguage,
  defaultVal,
}: TextLookup): string | undefined => {
  if (!source || !keyName) return undefined;
  const isAbsent = readField(source, keyName) === undefined;
  const field = alternativeKeyName && isAbsent ? alternativeKeyName : keyName;
  const base = (defaultVal ?? readField(source, field)) as string | undefined;
  const wanted = getNormalizedLocale(lang);
  const translations = getTranslations(source, field);
  if (!wanted || readField(source, 'lang') === wanted || !translations.length) return base;
  return (findNearest(translations, wanted) as string | undefined) || base;
};

const LOOKUP_LIFETIME = 120_000;

export const getI18nValueForCurrentLangMemoized = memo(
  (source: TranslatableRecord | undefined, keyName: string, alternativeKeyName?: string, lang?: string) =>
    getI18nValueForCurrentLang({ source, keyName, alternativeKeyName, lang: lang || defaultLanguage }),
  { length: 4, maxAge: LOOKUP_LIFETIME },
);

/** The text in exactly this language, else in the fallback one; with `isRaw` the record's own text comes last. */
export const translateField = (
  source: TranslatableRecord,
  keyName: string,
  lang?: string,
  fallbackLang?: string,
  isRaw = false,
): unknown => {
  if (!lang) return readField(source, keyName);
  if (!Array.isArray(readField(source, `${keyName}_i18n`))) return null;
  const translations = getTranslations(source, keyName);
  const found = findTranslationByLang(translations, lang.toLowerCase())?.value;
  const inFallback = found || findTranslationByLang(translations, fallbackLang?.toLowerCase())?.value;
  return inFallback || (isRaw ? readField(source, keyName) : found);
};

export { translateField as translate };

interface FieldOfLanguage<Source> {
  readonly source: Source;
  readonly keyName: string;
  readonly lang: string;
}

export const deleteFromMapByI18nKey = <Source extends TranslatableRecord>({
  source,
  keyName,
  lang,
}: FieldOfLanguage<Source>): Source => {
  const translations = getTranslations(source, keyName);
  if (!translations.length) return source;
  return { ...source, [`${keyName}_i18n`]: translations.filter((entry) => entry.lang !== lang) };
};

export const deleteFromMapByI18nKeys = <Source extends TranslatableRecord>({
  source,
  keyNames,
  lang,
}: {
  readonly source: Source;
  readonly keyNames: readonly string[];
  readonly lang: string;
}): Source =>
  keyNames.reduce((record, keyName) => deleteFromMapByI18nKey({ source: record, keyName, lang }), source);

export const updateFromMapByI18nKey = <Source extends TranslatableRecord>({
  source,
  keyName,
  lang,
  value,
}: FieldOfLanguage<Source | undefined> & { readonly value: unknown }): Source | undefined => {
  if (!source) return undefined;
  const translations = getTranslations(source, keyName);
  const position = translations.findIndex((entry) => entry.lang === lang);
  const updated =
    position < 0
      ? [...translations, { lang, value }]
      : translations.map((entry, index) => (index === position ? { ...entry, value } : entry));
  return { ...source, [`${keyName}_i18n`]: updated };
};

export { FALLBACK_LANG };
