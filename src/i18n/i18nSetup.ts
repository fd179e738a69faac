import { getLanguageTagFromLocale, getNormalizedLocale } from '@/i18n/locales';
import { TRANSLATED_LANGUAGES } from './bundleTable';
import { FALLBACK_LANGUAGE } from './translator';

/** What the interface can speak. A resolution only ever gives the codes in lower case; people may choose any. */
export const ALLOWED_LOCALES: readonly string[] = [
  ...new Set([
    // In the order in which they are offered; a language that isn't named here comes after them.
    ...'ar da de el en es fi fr hu it ja ko nl nb no nn pl pt-br pt-BR pt ro ru sv sk tr uk vi zh zh-cn zh-CN zh-hk zh-tw zh-TW'.split(
      ' ',
    ),
    ...TRANSLATED_LANGUAGES,
  ]),
];

export const DEFAULT_LOCALE = FALLBACK_LANGUAGE;

/** Codes that share the texts of another one. */
const ALIASES: ReadonlyMap<string, string> = new Map([
  ['no', 'nb'],
  ['nn', 'nb'],
  ['zh', 'zh-cn'],
]);

const isAllowed = (code: string | undefined): code is string =>
  code !== undefined && ALLOWED_LOCALES.includes(code);

interface Resolve {
  (code: unknown): string;
  (code: unknown, options: { readonly noDefault: true }): string | undefined;
}

/** The allowed code nearest to any code: "pt_BR" gives "pt-br", "fr-CA" gives "fr", "hr" gives English or nothing. */
export const getAllowedLocale = ((code: unknown, options?: { readonly noDefault: true }) => {
  const candidates = [getNormalizedLocale(code), getLanguageTagFromLocale(code)];
  return candidates.find(isAllowed) ?? (options?.noDefault ? undefined : DEFAULT_LOCALE);
}) as Resolve;

/** The code under which the texts of a language are kept. */
export const getTextsLocale = (code: unknown): string => {
  const allowed = getAllowedLocale(code);
  return ALIASES.get(allowed) ?? allowed;
};
