/*
 * Maps language codes to functions that import their texts and date locales, so that nothing is
 * downloaded until a code is asked for. There are two tables: one for the main texts and dates,
 * one for the small bundles of the sign-in. The exported loaders look a code up in its table,
 * await the import and unwrap it; an unknown code ends in undefined or in no work, not in an
 * error. The list of translated languages comes from the keys of the main table alone.
 */
import type { TranslationBundle } from './translator';

/**
 * A function and not a promise, because a promise would mean that the download had already begun.
 * The texts are under `default`, where the import of a JSON file puts them.
 */
type LoadTexts = () => Promise<{ readonly default: TranslationBundle }>;

interface LanguageFiles {
  readonly texts: LoadTexts;
  /** Names of months and days, and how dates are written. English is built in. */
  readonly dates?: () => Promise<unknown>;
}

/** Each language is a download of its own. To add one, put its texts into `bundles` and its lines in here. */
const languages: Readonly<Record<string, LanguageFiles>> = {
  ar: { texts: () => import('./bundles/ar.json'), dates: () => import('dayjs/locale/ar') },
  da: { texts: () => import('./bundles/da.json'), dates: () => import('dayjs/locale/da') },
  de: { texts: () => import('./bundles/de.json'), dates: () => import('dayjs/locale/de') },
  el: { texts: () => import('./bundles/el.json'), dates: () => import('dayjs/locale/el') },
  en: { texts: () => import('./bundles/en.json') },
  es: { texts: () => import('./bundles/es.json'), dates: () => import('dayjs/locale/es') },
  fi: { texts: () => import('./bundles/fi.json'), dates: () => import('dayjs/locale/fi') },
  fr: { texts: () => import('./bundles/fr.json'), dates: () => import('dayjs/locale/fr') },
  hu: { texts: () => import('./bundles/hu.json'), dates: () => import('dayjs/locale/hu') },
  it: { texts: () => import('./bundles/it.json'), dates: () => import('dayjs/locale/it') },
  ja: { texts: () => import('./bundles/ja.json'), dates: () => import('dayjs/locale/ja') },
  ko: { texts: () => import('./bundles/ko.json'), dates: () => import('dayjs/locale/ko') },
  nb: { texts: () => import('./bundles/nb.json'), dates: () => import('dayjs/locale/nb') },
  nl: { texts: () => import('./bundles/nl.json'), dates: () => import('dayjs/locale/nl') },
  pl: { texts: () => import('./bundles/pl.json'), dates: () => import('dayjs/locale/pl') },
  'pt-br': { texts: () => import('./bundles/pt-br.json'), dates: () => import('dayjs/locale/pt-br') },
  pt: { texts: () => import('./bundles/pt.json'), dates: () => import('dayjs/locale/pt') },
  ro: { texts: () => import('./bundles/ro.json'), dates: () => import('dayjs/locale/ro') },
  ru: { texts: () => import('./bundles/ru.json'), dates: () => import('dayjs/locale/ru') },
  sk: { texts: () => import('./bundles/sk.json'), dates: () => import('dayjs/locale/sk') },
  sv: { texts: () => import('./bundles/sv.json'), dates: () => import('dayjs/locale/sv') },
  tr: { texts: () => import('./bundles/tr.json'), dates: () => import('dayjs/locale/tr') },
  uk: { texts: () => import('./bundles/uk.json'), dates: () => import('dayjs/locale/uk') },
  vi: { texts: () => import('./bundles/vi.json'), dates: () => import('dayjs/locale/vi') },
  'zh-cn': { texts: () => import('./bundles/zh-cn.json'), dates: () => import('dayjs/locale/zh-cn') },
  'zh-hk': { texts: () => import('./bundles/zh-hk.json'), dates: () => import('dayjs/locale/zh-hk') },
  'zh-tw': { texts: () => import('./bundles/zh-tw.json'), dates: () => import('dayjs/locale/zh-tw') },
};

/** What can be read before the sign-in. The first screen waits for nothing else, so these are complete in each language. */
const signInTexts: Readonly<Record<string, LoadTexts>> = {
  // The paths are written out because a bundler finds the files by their literal text; one put
  // together from a code at run time could not be followed. A language needs its line here as well
  // as in `languages`: bundles.test.ts expects sign-in texts for each bundle in the folder.
  ar: () => import('./bundles/sign-in/ar.json'),
  da: () => import('./bundles/sign-in/da.json'),
  de: () => import('./bundles/sign-in/de.json'),
  el: () => import('./bundles/sign-in/el.json'),
  en: () => import('./bundles/sign-in/en.json'),
  es: () => import('./bundles/sign-in/es.json'),
  fi: () => import('./bundles/sign-in/fi.json'),
  fr: () => import('./bundles/sign-in/fr.json'),
  hu: () => import('./bundles/sign-in/hu.json'),
  it: () => import('./bundles/sign-in/it.json'),
  ja: () => import('./bundles/sign-in/ja.json'),
  ko: () => import('./bundles/sign-in/ko.json'),
  nb: () => import('./bundles/sign-in/nb.json'),
  nl: () => import('./bundles/sign-in/nl.json'),
  pl: () => import('./bundles/sign-in/pl.json'),
  'pt-br': () => import('./bundles/sign-in/pt-br.json'),
  pt: () => import('./bundles/sign-in/pt.json'),
  ro: () => import('./bundles/sign-in/ro.json'),
  ru: () => import('./bundles/sign-in/ru.json'),
  sk: () => import('./bundles/sign-in/sk.json'),
  sv: () => import('./bundles/sign-in/sv.json'),
  tr: () => import('./bundles/sign-in/tr.json'),
  uk: () => import('./bundles/sign-in/uk.json'),
  vi: () => import('./bundles/sign-in/vi.json'),
  'zh-cn': () => import('./bundles/sign-in/zh-cn.json'),
  'zh-hk': () => import('./bundles/sign-in/zh-hk.json'),
  'zh-tw': () => import('./bundles/sign-in/zh-tw.json'),
};

/** All that there are texts for. */
export const TRANSLATED_LANGUAGES: readonly string[] = Object.keys(languages);

/**
 * Looks at own keys only, so that a code such as "constructor" does not find what every object
 * inherits. Codes must match exactly: "pt-br" is found, "pt-BR" is not.
 */
const getFiles = (code: string): LanguageFiles | undefined =>
  Object.hasOwn(languages, code) ? languages[code] : undefined;

/**
 * Has the same guard against inherited names, as it reads its own table. An unknown code gives
 * undefined without a download, while an import that fails rejects the promise, which is left to
 * the caller.
 */
export const loadSignInTexts = async (code: string): Promise<TranslationBundle | undefined> =>
  Object.hasOwn(signInTexts, code) ? (await signInTexts[code]?.())?.default : undefined;

/** All other texts of a language, or nothing when the app has none of it. */
export const loadTranslationBundle = async (code: string): Promise<TranslationBundle | undefined> =>
  (await getFiles(code)?.texts())?.default;

/** Teaches the date library a language. */
export const loadMomentLocale = async (code: string): Promise<void> => {
  // The result is not needed: a locale file of dayjs registers itself when it is imported. It does
  // not become the current locale by that; dates must still be told to use it. English has no
  // `dates`, so its call ends at once.
  await getFiles(code)?.dates?.();
};
