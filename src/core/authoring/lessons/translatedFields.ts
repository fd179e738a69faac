import { type TranslationEntry, translateField } from '@/i18n/i18nText';

/** Which language to read, and what to take where it has nothing. */
export interface LanguageLookup {
  /** None: the default language, as the fields hold it. */
  readonly lang?: string | null;
  readonly fallbackLang?: string | null;
  /** Take what the default language says before nothing at all. */
  readonly defaultAsFallback?: boolean;
}

export type LanguageContents = Readonly<Record<string, unknown>>;

/** How a kind of field is read in a language. */
type FieldReader = (source: object, name: string, lookup: LanguageLookup) => unknown;

const readOwn = (source: object, name: string): unknown => (source as LanguageContents)[name];

const translate: FieldReader = (source, name, { lang, fallbackLang, defaultAsFallback }) =>
  translateField(source, name, lang ?? undefined, fallbackLang ?? undefined, defaultAsFallback);

const isStructure = (value: unknown): boolean => typeof value === 'object' && value !== null;

export const own: FieldReader = readOwn;
export const text: FieldReader = (...field) => translate(...field) || '';
export const list: FieldReader = (...field) => translate(...field) || [];
export const record: FieldReader = (...field) => translate(...field) || {};
export const draft: FieldReader = (...field) => {
  const value = translate(...field);
  return isStructure(value) ? value : [];
};

/** Each film or sound has translations of its own: they lie in a list beside the list of media. */
export const media: FieldReader = (source, name, { lang, fallbackLang, defaultAsFallback }) => {
  const items = readOwn(source, name) as readonly unknown[] | undefined;
  if (!items?.length) return [];
  if (!lang) return items;
  const slots = readOwn(source, `${name}_i18n`) as readonly (readonly TranslationEntry[])[] | undefined;
  if (!slots) return [];
  return items.map((item, position) => {
    const valueIn = (code: string | null | undefined): unknown =>
      code && slots[position]?.find((entry) => entry.lang === code.toLowerCase())?.value;
    return valueIn(lang) || valueIn(fallbackLang) || (defaultAsFallback ? item : {});
  });
};

export const readFields = (
  source: object,
  fields: Readonly<Record<string, FieldReader>>,
  lookup: LanguageLookup,
): LanguageContents =>
  Object.fromEntries(Object.entries(fields).map(([name, read]) => [name, read(source, name, lookup)]));

/** Reads the same fields of every record of a list. */
export const readEach = (
  sources: readonly object[] | null | undefined,
  fields: Readonly<Record<string, FieldReader>>,
  lookup: LanguageLookup,
): readonly LanguageContents[] => (sources ?? []).map((source) => readFields(source, fields, lookup));
