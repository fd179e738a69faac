import { getDeviceLanguages } from '@/platform/languages/languages';
import { getLanguageTagFromLocale } from './locales';

/** A language as it is written where the user lives: "en" is "en-GB" on a British device. */
export const getRegionalTag = (code: string): string =>
  getDeviceLanguages().find((tag) => getLanguageTagFromLocale(tag) === code) ?? code;
