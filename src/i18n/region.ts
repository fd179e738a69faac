import { getDeviceLanguages } from '@/platform/languages/languages';
import { FALLBACK_LANG, getLanguageTagFromLocale } from './locales';

/** A language as it is written where the user lives: "en" is "en-GB" on a British device. */
export const getRegionalTag = (code: string): string =>
  getDeviceLanguages().find((tag) => getLanguageTagFromLocale(tag) === code) ?? code;

type Formats = Readonly<Record<string, string>>;

const AMERICAN: Formats = {
  LT: 'h:mm A',
  LTS: 'h:mm:ss A',
  L: 'MM/DD/YYYY',
  LL: 'MMMM D, YYYY',
  LLL: 'MMMM D, YYYY h:mm A',
  LLLL: 'dddd, MMMM D, YYYY h:mm A',
};
const BRITISH: Formats = {
  LT: 'HH:mm',
  LTS: 'HH:mm:ss',
  L: 'DD/MM/YYYY',
  LL: 'D MMMM YYYY',
  LLL: 'D MMMM YYYY HH:mm',
  LLLL: 'dddd, D MMMM YYYY HH:mm',
};

const setClock = (format: string, isTwelveHours: boolean): string =>
  isTwelveHours ? format.replace(/HH?:mm(:ss)?/, 'h:mm$1 A') : format.replace(/h:mm(:ss)? A/, 'HH:mm$1');

/** How the date library writes a language on this device. It knows one region for each, America for English. */
export const getRegionalFormats = (code: string, known: Formats = {}): Formats => {
  const tag = getRegionalTag(code);
  const isTwelveHours = new Intl.DateTimeFormat(tag, { hour: 'numeric' }).resolvedOptions().hour12 ?? false;
  const [first] = new Intl.DateTimeFormat(tag, { day: 'numeric', month: 'numeric' }).formatToParts();
  const english = first?.type === 'day' ? BRITISH : AMERICAN;
  return Object.fromEntries(
    Object.entries(code === FALLBACK_LANG ? english : known).map(([name, format]) => [
      name,
      setClock(format, isTwelveHours),
    ]),
  );
};
