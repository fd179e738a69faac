import { langCodes } from '@/i18n/langCodes';
import { ALLOWED_LOCALES } from './i18nSetup';

/** A language's name in that language; the code itself when it has none here. */
export const localeNameFromCode = (code: string): string =>
  Object.hasOwn(langCodes, code) ? (langCodes[code]?.native ?? code) : code;

interface LocaleChoice {
  readonly key: string;
  readonly label: string;
}

let choices: readonly LocaleChoice[] | undefined;

/** Every language of the interface, to choose from. */
export const getAllowedLocales = (): readonly LocaleChoice[] => {
  choices ??= ALLOWED_LOCALES.map((key) => ({ key, label: localeNameFromCode(key) }));
  return choices;
};

/** The same without second spellings: "pt-BR" and "pt-br" lead to one language, and only one of them has a name. */
export const getNamedLocales = (): readonly LocaleChoice[] =>
  getAllowedLocales().filter(({ key, label }) => label !== key);
