/*
 * Removes one language from a lesson or a chapter by filtering it out of the `_i18n` lists at each
 * level. Small helpers change a field, a list or a nested record and give back a copy, and the
 * functions for questions, card sides and chapters chain them, each step working on the result of
 * the one before. The text in the plain fields stays, but the drafts of questions, chapters and
 * card sides are emptied. Chapters are handled recursively through their `contentPages`.
 */
import type { Translations } from '../mediaRecords';
import type { AuthoredChapter, AuthoredLesson } from '../records';

// Takes one language out of a lesson. The text of a field stands beside its translations: `title`, `title_i18n`.

type Fields = Readonly<Record<string, unknown>>;
/**
 * Records are handled as loose string-keyed objects, so that one set of helpers serves lessons,
 * chapters, questions and cards alike. The compiler therefore doesn't check the field names below.
 */
type Change = (value: Fields) => Fields;

const withoutLanguage = (translations: Translations, lang: string): Translations =>
  translations.filter((entry) => entry.lang !== lang);

/** Clears the language from the translations of the named fields, where there are any. */
const clearFields = (record: Fields, lang: string, names: readonly string[]): Fields => {
  // For `title` with `title_i18n` holding en and fr, removing fr leaves the en entry and `title`
  // as it was. A field without a translation list gets none.
  const cleared = names
    .map((name) => `${name}_i18n`)
    .filter((name) => Array.isArray(record[name]))
    .map((name) => [name, withoutLanguage(record[name] as Translations, lang)]);
  return { ...record, ...Object.fromEntries(cleared) };
};

/**
 * A record without the list comes back as it is, so a question of one kind doesn't gain the lists
 * of another.
 */
const changeAll = (record: Fields, name: string, change: Change): Fields =>
  Array.isArray(record[name])
    ? { ...record, [name]: (record[name] as readonly Fields[]).map(change) }
    : record;

/**
 * An absent or null nested record is skipped, as `change` expects an object.
 */
const changeOne = (record: Fields, name: string, change: Change): Fields =>
  record[name] ? { ...record, [name]: change(record[name] as Fields) } : record;

/** The editor builds its own form of a text anew from the text that is left. */
const emptyDrafts = (record: Fields, ...names: readonly string[]): Fields => ({
  ...record,
  ...Object.fromEntries(names.map((name) => [name, []])),
});

const clearQuestion =
  (lang: string): Change =>
  (question) => {
    const clear =
      (...names: readonly string[]): Change =>
      (record) =>
        clearFields(record, lang, names);
    const drafts = ['titleDraftRawContent', 'explanationDraftRawContent'];
    // Drafts are cleared twice over: here the language leaves their translations, and the first
    // step below empties the plain drafts.
    const texts = clear('title', 'icons', 'explanation', ...drafts)(question);
    const steps: readonly Change[] = [
      (record) => emptyDrafts(record, ...drafts),
      (record) =>
        changeOne(record, 'swipeCards', (swipeCards) =>
          changeAll(changeAll(swipeCards, 'choices', clear('label')), 'cards', clear('name', 'icons')),
        ),
      (record) => changeAll(record, 'zones', clear('name')),
      (record) => changeAll(record, 'labels', clear('name')),
      (record) => changeAll(record, 'choices', clear('name', 'icons')),
      (record) =>
        changeOne(record, 'gapFill', (gapFill) =>
          changeAll(clear('text')(gapFill), 'gaps', (gap) => changeAll(gap, 'choices', clear('label'))),
        ),
    ];
    // Each step must take the record it is given and not `question`, or the work of the earlier
    // steps would be lost.
    return steps.reduce((record, step) => step(record), texts);
  };

const clearCardSide =
  (lang: string): Change =>
  (side) =>
    emptyDrafts(
      clearFields(side, lang, ['text', 'contentDraftRawContent', 'images']),
      'contentDraftRawContent',
    );

const CHAPTER_FIELDS = [
  'description',
  'mainTitle',
  'name',
  'content',
  'contentDraftRawContent',
  'icons',
  'iconsPreview',
  'webContentUrl',
];

/** Media have a list of translations each, in a list that runs beside theirs. */
const clearMedia = (chapter: Fields, lang: string, name: string): Fields => ({
  ...chapter,
  [name]: ((chapter[name] ?? []) as readonly (Translations | null)[]).map((translations) =>
    withoutLanguage(translations ?? [], lang),
  ),
});

const clearChapter =
  (lang: string): Change =>
  (chapter) => {
    // `changeAll` also leaves a quiz without questions untouched.
    const clearQuizz: Change = (quizz) => changeAll(quizz, 'questions', clearQuestion(lang));
    const clearCard: Change = (card) =>
      changeOne(changeOne(card, 'frontContent', clearCardSide(lang)), 'backContent', clearCardSide(lang));
    // `clearMedia` writes both media lists even where the chapter had none, and turns a null
    // position into an empty list. No position is removed, since that would shift the later
    // translations onto the wrong medium. The last step calls `clearChapter` again for each
    // content page, to any depth.
    const steps: readonly Change[] = [
      (record) => emptyDrafts(record, 'contentDraftRawContent'),
      (record) => clearMedia(clearMedia(record, lang, 'video_i18n'), lang, 'audio_i18n'),
      (record) => changeAll(record, 'slideshow', (slide) => clearFields(slide, lang, ['icons'])),
      (record) => changeOne(changeOne(record, 'quizz', clearQuizz), 'entryQuizz', clearQuizz),
      (record) => changeAll(record, 'flashCards', clearCard),
      (record) => changeAll(record, 'contentPages', clearChapter(lang)),
    ];
    return steps.reduce((record, step) => step(record), clearFields(chapter, lang, CHAPTER_FIELDS));
  };

export const removeLessonLanguageContentFromChapter = <Chapter extends AuthoredChapter>(
  chapter: Chapter,
  lang: string,
): Chapter => clearChapter(lang)(chapter as Fields) as Chapter;

/**
 * `lang` of the lesson isn't changed, and a missing `langs` or `chapters` ends up as undefined.
 * The cast brings back the lesson's type, which the loose records lose.
 */
export const removeLessonLanguageContent = <Lesson extends AuthoredLesson>(
  lesson: Lesson,
  lang: string,
): Lesson => {
  const texts = clearFields(lesson as Fields, lang, ['title', 'summary', 'images']) as unknown as Lesson;
  return {
    ...texts,
    langs: lesson.langs?.filter((one) => one !== lang),
    chapters: lesson.chapters?.map((chapter) => removeLessonLanguageContentFromChapter(chapter, lang)),
  };
};
