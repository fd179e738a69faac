const DAY = 86_400_000;

/** A text in the languages of the demo: it leaves the service in the reader's, with all translations beside it. */
export class Text {
  constructor(
    readonly en: string,
    readonly fr: string,
  ) {}

  in(language: string): string {
    return language.startsWith('fr') ? this.fr : this.en;
  }
}

export const t = (en: string, fr: string): Text => new Text(en, fr);

export const NO_TEXT = t('', '');

/** A date counted from the start of the demo, so that the demo never grows old. */
export class Moment {
  constructor(readonly offset: number) {}

  from(start: number): string {
    return new Date(start + this.offset).toISOString();
  }
}

export const inDays = (days: number): Moment => new Moment(days * DAY);

/** Fields that hold neither a text to translate nor a date. */
type PlainKey = `_${string}` | 'type' | 'url' | 'categories';

/** A record as its author writes it: with texts in all languages and with dates that follow the demo's start. */
export type Authored<Value> = Value extends string
  ? Value | Text | Moment
  : Value extends readonly (infer Item)[]
    ? readonly Authored<Item>[]
    : Value extends object
      ? { readonly [Key in keyof Value]: AuthoredField<Key, Value[Key]> }
      : Value;

type AuthoredField<Key, Value> = Key extends PlainKey
  ? Value extends string | readonly string[] | undefined
    ? Value
    : Authored<Value>
  : Authored<Value>;

export interface Reader {
  readonly language: string;
  /** When the demo began. */
  readonly start: number;
}

/** Writes a record for one reader: `title` holds the text in the reader's language, `title_i18n` all translations. */
export const writeFor = (reader: Reader, value: unknown): unknown => {
  if (value instanceof Text) return value.in(reader.language);
  if (value instanceof Moment) return value.from(reader.start);
  if (Array.isArray(value)) return value.map((item) => writeFor(reader, item));
  if (typeof value !== 'object' || value === null) return value;
  const written: Record<string, unknown> = {};
  for (const [key, field] of Object.entries(value)) {
    written[key] = writeFor(reader, field);
    if (field instanceof Text)
      written[`${key}_i18n`] = [
        { lang: 'en', value: field.en },
        { lang: 'fr', value: field.fr },
      ];
  }
  return written;
};
