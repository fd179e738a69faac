/*
 * Checks the language edits on one small French lesson with English translations: switching the
 * default language of a lesson or a tip, removing a language and adding a translation. The switch
 * gets the lesson and its contents in both languages, and the expected records show the main
 * values and the `_i18n` entries trading places. The fixtures are shared and hold both complete
 * and partial translations.
 */
import { removeLessonLanguageContent } from './removeLanguage';
import { addLangContentToLesson, switchLessonLanguages, switchTipsLanguages } from './switchLanguages';

const fr = (value: unknown) => ({ lang: 'fr', value });
const en = (value: unknown) => ({ lang: 'en', value });

/**
 * The second video has no English version, and neither has the choice in `quizz`. The first tests
 * what is kept, the second what comes from `target` alone.
 */
const chapter = {
  _id: 'c',
  type: 'video',
  name: 'Sécurité',
  name_i18n: [en('Safety')],
  video: [{ value: 'fr.mp4' }, { value: 'both.mp4' }],
  video_i18n: [[en({ value: 'en.mp4' })]],
  quizz: {
    questions: [
      {
        _id: 'q',
        type: 'simple' as const,
        title: 'Où ?',
        title_i18n: [en('Where?')],
        choices: [{ name: 'Ici' }],
      },
    ],
  },
};
const lesson = {
  _id: 'l',
  lang: 'fr',
  langs: ['en'],
  title: 'Feu',
  title_i18n: [en('Fire')],
  chapters: [chapter],
};

/**
 * The contents in one language, as handed to the switch. `type: 'other'` and `freeText` differ
 * from the lesson on purpose: the results must keep the lesson's own types and gain no `freeText`.
 */
const contentsOf = (name: string, title: string, choice: string, video: readonly object[]) => ({
  name,
  type: 'other',
  video,
  quizz: { questions: [{ title, type: 'other', freeText: { value: '' }, choices: [{ name: choice }] }] },
});
const source = contentsOf('Sécurité', 'Où ?', 'Ici', [{ value: 'fr.mp4' }, { value: 'both.mp4' }]);
/**
 * The empty second video stands for one without a translation.
 */
const target = contentsOf('Safety', 'Where?', 'Here', [{ value: 'en.mp4' }, {}]);
const languages = { previousDefaultLang: 'fr', nextDefaultLang: 'en' };

/**
 * The first video trades places with its translation. The second has nothing in English, so it
 * keeps 'both.mp4' as its main value and also gets it as the French entry.
 */
const switchedChapter = {
  type: 'video',
  name: 'Safety',
  name_i18n: [fr('Sécurité')],
  video: [{ value: 'en.mp4' }, { value: 'both.mp4' }],
  video_i18n: [[fr({ value: 'fr.mp4' })], [fr({ value: 'both.mp4' })]],
};
/**
 * Compared with `toEqual`, so a `freeText` carried over from the contents would fail the test. The
 * choice gets its English name from `target` and its French one as a translation.
 */
const switchedQuestion = {
  _id: 'q',
  type: 'simple',
  title: 'Where?',
  title_i18n: [fr('Où ?')],
  titleDraftRawContent: [],
  explanationDraftRawContent: [],
  choices: [{ name: 'Here', name_i18n: [fr('Ici')] }],
};

it('makes another language the default one of a lesson', () => {
  const switched = switchLessonLanguages({
    lesson,
    source: { title: 'Feu', images: [], chapters: [source] },
    target: { title: 'Fire', images: [], chapters: [target] },
    ...languages,
  });
  expect(switched).toMatchObject({ lang: 'en', langs: ['fr'], title: 'Fire', title_i18n: [fr('Feu')] });
  // The contents bring an empty `images` list that the lesson never had; it must not be added.
  expect(switched).not.toHaveProperty('images');
  expect(switched.chapters?.[0]).toMatchObject(switchedChapter);
  expect(switched.chapters?.[0]?.quizz?.questions).toEqual([switchedQuestion]);
});

// Identifiers have no language, and an empty record has nothing to translate, so neither may get
// an `_i18n` twin.
it('leaves identifiers and empty records as they are', () => {
  const contents = { chapters: [{ _id: 'c', scormContent: {} }] };
  const switched = switchLessonLanguages({ lesson, source: contents, target: contents, ...languages });
  expect(switched.chapters?.[0]).not.toHaveProperty('_id_i18n');
  expect(switched.chapters?.[0]).not.toHaveProperty('scormContent_i18n');
});

it('does the same for a tip', () => {
  const tips = { lang: 'fr', langs: ['en'], notion: chapter };
  const switched = switchTipsLanguages({
    tips,
    source: { notion: source },
    target: { notion: target },
    ...languages,
  });
  expect(switched).toMatchObject({ lang: 'en', langs: ['fr'], notion: switchedChapter });
});

// English is present in names, videos, question titles and `langs`, and once more in a nested
// page, where French stands beside it and must survive.
it('removes one language at every depth and leaves the others', () => {
  const page = { ...chapter, name_i18n: [en('Page'), fr('Page')] };
  const removed = removeLessonLanguageContent(
    { ...lesson, chapters: [{ ...chapter, contentPages: [page] }] },
    'en',
  );
  // Searching the text with its quotes finds the language code at any depth, without matching
  // words that merely contain it.
  expect(JSON.stringify(removed)).not.toContain('"en"');
  expect(removed.chapters?.[0]?.contentPages?.[0]).toMatchObject({
    name: 'Sécurité',
    name_i18n: [fr('Page')],
  });
});

// English exists and is replaced without a second entry; German is new and goes to the end, after
// the English one.
it('adds a translation or replaces the one of its language', () => {
  const add = (lang: string) =>
    addLangContentToLesson({ lesson, keyPath: ['title_i18n'], lang, value: 'New' });
  expect(add('en')).toMatchObject({ title_i18n: [en('New')] });
  expect(add('de')).toMatchObject({ title_i18n: [en('Fire'), { lang: 'de', value: 'New' }] });
});
