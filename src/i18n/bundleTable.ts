import type { TranslationBundle } from './translator';

interface LanguageFiles {
  readonly texts: () => Promise<{ readonly default: TranslationBundle }>;
  /** Names of months and days, and how dates are written. English is built in. */
  readonly dates?: () => Promise<unknown>;
}

/** Each language is a download of its own. To add one, put its texts into `bundles` and its line in here. */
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

const getFiles = (code: string): LanguageFiles | undefined =>
  Object.hasOwn(languages, code) ? languages[code] : undefined;

/** The texts of a language, or nothing when the app has none of it. */
export const loadTranslationBundle = async (code: string): Promise<TranslationBundle | undefined> =>
  (await getFiles(code)?.texts())?.default;

/** Teaches the date library a language. False when dates stay English, as the texts do. */
export const loadMomentLocale = async (code: string): Promise<boolean> => {
  const dates = getFiles(code)?.dates;
  await dates?.();
  return dates !== undefined;
};
