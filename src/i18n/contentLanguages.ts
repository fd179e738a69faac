/*
 * Answers what languages content can have and what they are called. Names come from two tables,
 * one of them for French readers; the pickers for a record and for all languages build their
 * labels from the general table.
 */
import { getLanguage } from '@/i18n/translator';
import { memo } from '../helpers/memo';
import { type LanguageNames, langCodes, langCodesFr } from './langCodes';
import { getBrowserLanguageTag } from './locales';

const TRANSLATABLE: ReadonlySet<string> = new Set(
  'ar bg cs da de el en es et fi fr hu id it ja ko lt lv nl pl pt pt-br ro ru sk sl sv tr zh-cn'.split(' '),
);

/** Can content be translated by machine into this language? */
export const isTranslatable = (code: string): boolean => TRANSLATABLE.has(code);

export const getLangCodes = () => (getLanguage() === 'fr' ? langCodesFr : langCodes);

/**
 * Only a missing `lang` becomes "en"; an empty one asks the browser instead. An unknown code gets
 * the entry of English.
 */
export const getLangByLocale = (code: string, lang = 'en'): LanguageNames | undefined => {
  const table = (lang || getBrowserLanguageTag()) === 'fr' ? langCodesFr : langCodes;
  return table[code] ?? table.en;
};

interface LanguageOption {
  readonly id: string;
  readonly value: string;
  readonly label: string;
}

interface WithLanguages {
  readonly lang?: string;
  readonly langs?: readonly string[];
}

/** The languages of a lesson or a track, its own first, for a picker. */
const buildLangOptions = memo((record: WithLanguages | undefined): readonly LanguageOption[] => {
  if (!record || !Object.keys(record).length) return [];
  const codes = [record.lang, ...(record.langs ?? [])].filter((code): code is string => Boolean(code));
  return codes.map((code) => {
    // A code without an entry in the table stays in the picker and is its own label.
    const names = langCodes[code];
    return { id: code, value: code, label: names ? `${names.name} (${names.native})` : code };
  });
});

export { buildLangOptions as buildLessonLangOptions, buildLangOptions as buildTrackLangOptions };

interface SortedLanguage extends LanguageNames {
  readonly key: string;
  readonly label: string;
}

/**
 * Parameters with defaults do not count in a function's `length`, so memo is told of the two by
 * hand.
 */
export const getSortedLangCodes = memo(
  (sortOption: string = 'native', labelOption: string = 'native-name'): readonly SortedLanguage[] => {
    const field = sortOption === 'name' ? 'name' : 'native';
    const labels: Readonly<Record<string, (names: LanguageNames) => string>> = {
      native: ({ native }) => native,
      name: ({ name }) => name,
    };
    // The default "native-name" is not among the labels above, so it lands here, as does any
    // unknown option: "Deutsch (German)".
    const toLabel = labels[labelOption] ?? (({ name, native }: LanguageNames) => `${native} (${name})`);
    return Object.entries(langCodes)
      .map(([key, names]) => ({ key, ...names, label: toLabel(names) }))
      .sort((a, b) => a[field].localeCompare(b[field]));
  },
  { length: 2 },
);
