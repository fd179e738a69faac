/**
 * Turns one list of languages into two lookup tables by code, one with English names and one with
 * French, both with the language's own name. Each table takes its columns by position, and as all
 * of them are strings, the compiler would not notice two that were swapped. Of two rows with the
 * same code, the later would win. Codes are in lower case, so "pt-br" is found and "pt-BR" is not.
 */
export interface LanguageNames {
  /**
   * English in `langCodes`, French in `langCodesFr`; the field itself doesn't tell which.
   */
  readonly name: string;
  /**
   * The same in both tables. `localeNameFromCode` shows it as the label, and `getNamedLocales`
   * drops a language whose label equals its code.
   */
  readonly native: string;
}

/** Code, English name, French name, own name. */
const LANGUAGES = [
  ['ar', 'Arabic', 'Arabe', 'اللغة العربية'],
  ['be', 'Belarusian', 'Biélorusse', 'беларуская'],
  ['bg', 'Bulgarian', 'Bulgare', 'български'],
  ['bn', 'Bangla', 'Bengali', 'বাংলা'],
  ['br', 'Breton', 'Breton', 'brezhoneg'],
  ['bs', 'Bosnian', 'Bosniaque', 'bosanski'],
  ['ca', 'Catalan', 'Catalan', 'català'],
  ['cr', 'Cree', 'Cree', 'ᓀᐦᐃᔭᐍᐏᐣ'],
  ['cs', 'Czech', 'Tchèque', 'čeština'],
  ['da', 'Danish', 'Danois', 'dansk'],
  ['de', 'German', 'Allemand', 'Deutsch'],
  ['dv', 'Divehi', 'Divehi', 'Dhivehi'],
  ['el', 'Greek', 'Grec', 'ελληνικά'],
  ['en', 'English', 'Anglais', 'English'],
  ['es', 'Spanish', 'Espagnol', 'Español'],
  ['et', 'Estonian', 'Estonien', 'eesti'],
  ['fa', 'Persian', 'Persan', 'فارسی'],
  ['fi', 'Finnish', 'Finnois', 'suomi'],
  ['fr', 'French', 'Français', 'Français'],
  ['ga', 'Irish', 'Irlandais', 'Gaeilge'],
  ['he', 'Hebrew', 'Hébreu', 'עברית'],
  ['hi', 'Hindi', 'Hindi', 'हिन्दी'],
  ['hr', 'Croatian', 'Croate', 'hrvatski'],
  ['ht', 'Haitian', 'Haïtien', 'Kreyòl ayisyen'],
  ['hu', 'Hungarian', 'Hongrois', 'magyar'],
  ['hy', 'Armenian', 'Arménien', 'հայերեն'],
  ['id', 'Indonesian', 'Indonésien', 'Indonesian'],
  ['is', 'Icelandic', 'Islandais', 'íslenska'],
  ['it', 'Italian', 'Italien', 'Italiano'],
  ['ja', 'Japanese', 'Japonais', '日本語'],
  ['jv', 'Javanese', 'Javanais', 'basa Jawa'],
  ['ka', 'Georgian', 'Géorgien', 'ქართული'],
  ['ko', 'Korean', 'Coréen', '한국어'],
  ['lb', 'Luxembourgish', 'Luxembourgeois', 'Lëtzebuergesch'],
  ['lg', 'Ganda', 'Ganda', 'Luganda'],
  ['lt', 'Lithuanian', 'Lituanien', 'lietuvių'],
  ['lv', 'Latvian', 'Letton', 'latviešu'],
  ['mn', 'Mongolian', 'Mongol', 'монгол'],
  ['ms', 'Malay', 'Malais', 'بهاس ملايو‎'],
  ['nb', 'Norwegian Bokmål', 'Norvégien Bokmål', 'Norsk bokmål'],
  ['nl', 'Dutch', 'Néerlandais', 'Nederlands'],
  ['nn', 'Norwegian Nynorsk', 'Norvégien Nynorsk', 'Norsk nynorsk'],
  ['no', 'Norwegian', 'Norvégien', 'Norsk'],
  ['pa', 'Panjabi', 'Panjabi', 'ਪੰਜਾਬੀ'],
  ['pl', 'Polish', 'Polonais', 'język polski'],
  ['ps', 'Pashto', 'Pachto', 'پښتو'],
  ['pt', 'Portuguese', 'Portugais', 'Português'],
  ['pt-br', 'Portuguese (Brazil)', 'Portugais (Brésil)', 'Português (Brasil)'],
  ['ro', 'Romanian', 'Roumain', 'limba română'],
  ['ru', 'Russian', 'Russe', 'Русский'],
  ['sa', 'Sanskrit', 'Sanskrit', 'संस्कृतम्'],
  ['sk', 'Slovak', 'Slovaque', 'slovenčina'],
  ['sl', 'Slovene', 'Slovène', 'slovenski jezik'],
  ['sq', 'Albanian', 'Albanais', 'shqip'],
  ['sr', 'Serbian', 'Serbe', 'српски'],
  ['sv', 'Swedish', 'Suédois', 'svenska'],
  ['th', 'Thai', 'Thaï', 'ไทย'],
  ['tr', 'Turkish', 'Turc', 'Türkçe'],
  ['uk', 'Ukrainian', 'Ukrainien', 'Українська'],
  ['ur', 'Urdu', 'Ourdou', 'اردو'],
  ['vi', 'Vietnamese', 'Vietnamien', 'Tiếng Việt'],
  ['wo', 'Wolof', 'Wolof', 'Wolof'],
  ['zh-cn', 'Chinese (Simplified)', 'Chinois (simplifié)', '简体中文'],
  ['zh-tw', 'Chinese (Traditional, TW)', 'Chinois (traditionnel, TW)', '中文（繁體，台灣）'],
  ['zh-hk', 'Chinese (Traditional, HK)', 'Chinois (traditionnel, HK)', '中文（繁體，香港）'],
] as const;

/**
 * The type accepts any string as a code, but one without a row, such as "zh", gives undefined at
 * run time. The tables are plain objects that also inherit names such as "constructor", which is
 * why `localeNameFromCode` asks for an own key first.
 */
type LanguageTable = Readonly<Record<string, LanguageNames>>;

/** Languages by code, with their English names. */
export const langCodes: LanguageTable = Object.fromEntries(
  LANGUAGES.map(([code, name, , native]) => [code, { name, native }]),
);

/** The same languages, with their French names. */
export const langCodesFr: LanguageTable = Object.fromEntries(
  LANGUAGES.map(([code, , name, native]) => [code, { name, native }]),
);

/**
 * The same object as the named `langCodes`; the French table has to be imported by name.
 */
export default langCodes;
