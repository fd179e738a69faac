/*
 * Compares the bundle files on disk with the English ones, in both directions: no key or
 * placeholder that English lacks, and no sign-in text missing. It also checks that plural forms
 * have a rule and that each language can be offered and loaded. The files are read directly,
 * except in the last test, which goes through the loaders of the app.
 */
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { loadSignInTexts } from './bundleTable';
import { getNamedLocales } from './localeNames';
import { getSpecialPlural } from './pluralForms';

interface Texts {
  readonly [key: string]: string | Texts;
}

const FOLDER = path.join(__dirname, 'bundles');

/**
 * Turns nested texts into pairs with dotted keys: { a: { b: 'x' } } gives ['a.b', 'x'].
 */
const flatten = (texts: Texts, place = ''): readonly (readonly [string, string])[] =>
  Object.entries(texts).flatMap(([key, value]) =>
    typeof value === 'string' ? [[place + key, value] as const] : flatten(value, `${place}${key}.`),
  );
const read = (file: string) =>
  new Map(flatten(JSON.parse(readFileSync(path.join(FOLDER, file), 'utf8')) as Texts));
/**
 * Lists the placeholders of a text, sorted: "{{name}} has %d" gives ["%d", "name"]. The marks %s
 * and %d have no name, so the mark itself stands in.
 */
const findValues = (text: string | undefined): readonly string[] =>
  [...(text ?? '').matchAll(/{{-? ?(\w+) ?}}|%[sd]/g)].map(([mark, name = mark]) => name).sort();

/**
 * English is what the others are measured against, so it is left out. The folder "sign-in" drops
 * out by its missing ending.
 */
const LANGUAGES = readdirSync(FOLDER).filter((file) => file.endsWith('.json') && file !== 'en.json');

it.each([...LANGUAGES, ...LANGUAGES.map((file) => `sign-in/${file}`)])(
  '%s translates texts that exist, and keeps what is put into them',
  (file) => {
    // The English file of the same folder: "fr.json" is held against "en.json", "sign-in/fr.json"
    // against "sign-in/en.json".
    const english = read(path.join(path.dirname(file), 'en.json'));
    const wrong = [...read(file)].filter(([key, text]) => {
      // A language may need more forms, or the number in a singular, where English does without.
      const original = english.get(key) ?? english.get(key.replace(/_(plural|few|many|single)$/, ''));
      const values = findValues(text);
      const needed = findValues(original);
      // A singular may also use what only the English plural contains, such as the count; it is
      // allowed there but not demanded.
      const known = [
        ...needed,
        ...findValues(english.get(`${key.replace(/_(few|many|single)$/, '')}_plural`)),
      ];
      return (
        original === undefined ||
        !needed.every((value) => values.includes(value)) ||
        !values.every((value) => known.includes(value))
      );
    });
    expect(wrong).toEqual([]);
  },
);

it('has a rule for each further form of a plural that a language writes', () => {
  const unused = LANGUAGES.flatMap((file) => {
    const code = path.basename(file, '.json');
    // Collects the forms that the rule yields for the counts 0 to 199; a written form outside this
    // set fails the test.
    const forms = new Set(Array.from({ length: 200 }, (_item, count) => getSpecialPlural(code, count)));
    const written = [...read(file).keys()].flatMap((key) => /_(few|many|single)$/.exec(key)?.[1] ?? []);
    return written.filter((form) => !forms.has(form as never)).map((form) => `${code}: ${form}`);
  });
  expect(unused).toEqual([]);
});

it('has every text of the sign-in in each language: no other stands beneath them', () => {
  const keys = [...read('sign-in/en.json').keys()];
  const missing = LANGUAGES.flatMap((file) => {
    const texts = read(`sign-in/${file}`);
    return keys.filter((key) => !texts.has(key)).map((key) => `${file}: ${key}`);
  });
  expect(missing).toEqual([]);
});

it('offers each language that has texts here, by its name', async () => {
  const offered = new Set(getNamedLocales().map(({ key }) => key));
  const codes = LANGUAGES.map((file) => path.basename(file, '.json'));
  const signIns = await Promise.all(codes.map(loadSignInTexts));
  expect(codes.filter((code, index) => !offered.has(code) || !signIns[index])).toEqual([]);
});
