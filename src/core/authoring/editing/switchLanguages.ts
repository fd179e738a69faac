/*
 * Swaps the default language of a lesson or a tip. `listEntries` flattens a contents record into
 * paths with values; the target's values are written into the plain fields and the source's values
 * into the `_i18n` lists beside them. Then the new default language is taken out of the
 * translations, since its text now stands in the plain fields. `source` and `target` are passed in
 * separately, so overwriting the plain text loses nothing that `source` holds.
 */
import type { Translations } from '../mediaRecords';
import type { AuthoredChapter, AuthoredLesson } from '../records';
import { replaceOrAdd } from './lists';
import { changeAt, type Path, readAt, setAt } from './paths';
import { removeLessonLanguageContent, removeLessonLanguageContentFromChapter } from './removeLanguage';

// Makes another language the default one. The contents of a language are a record of the lesson's own shape, so that a
// path into the one is a path into the other.

type Contents = object;

/**
 * For `{ chapters: [{ name: 'A' }] }` the entry has the path `['chapters', 0, 'name']` and the
 * value 'A'.
 */
interface Entry {
  readonly path: Path;
  readonly value: unknown;
}

/** Fields that are written as a whole. */
const WHOLE_FIELDS = /images|icons|video|audio|DraftRawContent|documentContent/;
const MEDIA_LISTS = /video|audio/;
const DRAFTS = /DraftRawContent/;
/** The type of a piece is the same in every language. */
const TYPES = /type/i;

/**
 * Tests the whole path, not only its last key, so a match high up also covers what lies beneath
 * it.
 */
const hasSegment = (path: Path, words: RegExp): boolean => path.some((key) => words.test(String(key)));

const listEntries = (value: unknown, path: Path = []): readonly Entry[] => {
  const key = path.at(-1);
  const isWhole = typeof key === 'string' && WHOLE_FIELDS.test(key);
  // A whole field is never walked into. Without a value it yields no entry, except a draft, whose
  // empty state has to be carried over too.
  if (isWhole) return value || DRAFTS.test(key) ? [{ path, value }] : [];
  if (typeof value !== 'object' || value === null) return [{ path, value }];
  const inner = Array.isArray(value)
    ? value.flatMap((item, position) => listEntries(item, [...path, position]))
    : Object.entries(value).flatMap(([name, field]) => listEntries(field, [...path, name]));
  // An empty object or list has nothing to walk through, so it stands as an entry of its own;
  // `selectEntries` then drops it unless it belongs to a draft.
  return Object.keys(value).length ? inner : [{ path, value }];
};

const isEmptyRecord = (value: unknown): boolean =>
  typeof value === 'object' && value !== null && !Object.keys(value).length;

/** It names a piece in every language. */
const isIdentifier = (path: Path): boolean => path.at(-1) === '_id';

const selectEntries = (contents: Contents): readonly Entry[] =>
  listEntries(contents).filter(
    ({ path, value }) =>
      !hasSegment(path, TYPES) && !isIdentifier(path) && (!isEmptyRecord(value) || hasSegment(path, DRAFTS)),
  );

const isNothing = (value: unknown): boolean => value === undefined || value === null || value === '';

const hasValue = (item: unknown): boolean => Boolean(readAt(item, ['value']));

const writePlainValues = <Whole>(whole: Whole, contents: Contents): Whole =>
  selectEntries(contents).reduce((written, { path, value }) => {
    // Media are written position by position, and an item without a `value` is passed over, so the
    // medium already there stays in use.
    if (Array.isArray(value) && hasSegment(path, MEDIA_LISTS)) {
      return value.reduce<Whole>(
        (list, item, position) => (hasValue(item) ? setAt(list, [...path, position], item) : list),
        written,
      );
    }
    // An empty text where there is none would make a gap text, say, of a question without one.
    return isNothing(value) && isNothing(readAt(written, path)) ? written : setAt(written, path, value);
  }, whole);

interface Translation {
  readonly keyPath: Path;
  readonly lang: string;
  readonly value: unknown;
}

/**
 * An entry already there for the language keeps its other fields and gets the new value. It is
 * matched by identity; when there is none, `present` is undefined and matches no entry.
 */
const addTranslation = <Whole>(whole: Whole, { keyPath, lang, value }: Translation): Whole =>
  changeAt(whole, keyPath, (translations = []) => {
    const entries = translations as Translations;
    const present = entries.find((entry) => entry.lang === lang);
    return replaceOrAdd(entries, { ...present, lang, value }, (entry) => entry === present);
  });

export const addLangContentToLesson = ({
  lesson,
  ...translation
}: Translation & { readonly lesson: AuthoredLesson }): AuthoredLesson => addTranslation(lesson, translation);

const writeTranslations = <Whole>(whole: Whole, contents: Contents, lang: string): Whole =>
  selectEntries(contents).reduce((written, { path, value }) => {
    // `['chapters', 0, 'name']` becomes `['chapters', 0, 'name_i18n']`. For media the position
    // follows the new key, as in `['chapters', 0, 'video_i18n', 1]`, because each medium has its
    // own list of translations.
    const keyPath = [...path.slice(0, -1), `${path.at(-1)}_i18n`];
    if (Array.isArray(value) && hasSegment(path, MEDIA_LISTS)) {
      return value.reduce<Whole>(
        (list, item, position) =>
          addTranslation(list, { keyPath: [...keyPath, position], lang, value: item }),
        written,
      );
    }
    // An empty value doesn't start a translation list, but where one exists it is still written,
    // so that an outdated text of that language doesn't remain.
    return isNothing(value) && !readAt(written, keyPath)
      ? written
      : addTranslation(written, { keyPath, lang, value });
  }, whole);

interface Languages {
  /** The contents in the language that is the default one now. */
  readonly source: Contents;
  /** The contents in the language that becomes it. */
  readonly target: Contents;
  readonly previousDefaultLang: string;
  readonly nextDefaultLang: string;
}

const switchContents = <Whole extends { readonly langs?: readonly string[] }>(
  whole: Whole,
  { source, target, previousDefaultLang, nextDefaultLang }: Languages,
): Whole => {
  // The set keeps the former default from being listed twice. The new default is still in the list
  // at this point; the callers take it out. With langs [fr], going from en to fr gives [fr, en]
  // here and [en] in the end.
  const langs = [...new Set([...(whole.langs ?? []), previousDefaultLang])];
  const switched = { ...whole, lang: nextDefaultLang, langs };
  return writeTranslations(writePlainValues(switched, target), source, previousDefaultLang);
};

/**
 * The removal must come last: it drops the new default from `langs` and the translations. It also
 * empties the plain drafts of chapters and questions, including those just written from `target`.
 */
export const switchLessonLanguages = ({
  lesson,
  ...languages
}: Languages & { readonly lesson: AuthoredLesson }): AuthoredLesson =>
  removeLessonLanguageContent(switchContents(lesson, languages), languages.nextDefaultLang);

interface TipInLanguages {
  readonly lang?: string;
  readonly langs?: readonly string[];
  readonly notion?: AuthoredChapter;
}

/**
 * A tip holds a single chapter under `notion` in place of a list, so the removal is done for that
 * chapter and `langs` is filtered here. A tip without `notion` passes through.
 */
export const switchTipsLanguages = <Tip extends TipInLanguages>({
  tips,
  ...languages
}: Languages & { readonly tips: Tip }): Tip => {
  const { nextDefaultLang } = languages;
  const switched = switchContents(tips, languages);
  return {
    ...switched,
    langs: switched.langs?.filter((lang) => lang !== nextDefaultLang),
    notion: switched.notion && removeLessonLanguageContentFromChapter(switched.notion, nextDefaultLang),
  };
};
