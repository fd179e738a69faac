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

/** Writes a record for a reader of one language: `title` holds the text, `title_i18n` the translations. */
export const localise = (value: unknown, language: string): unknown => {
  if (value instanceof Text) return value.in(language);
  if (Array.isArray(value)) return value.map((item) => localise(item, language));
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).flatMap(([key, field]) =>
      field instanceof Text
        ? [
            [key, field.in(language)],
            [
              `${key}_i18n`,
              [
                { lang: 'en', value: field.en },
                { lang: 'fr', value: field.fr },
              ],
            ],
          ]
        : [[key, localise(field, language)]],
    ),
  );
};
