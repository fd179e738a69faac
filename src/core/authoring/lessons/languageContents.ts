/*
 * Collects the texts, pictures and films of a lesson into a new object for one language. The
 * lesson reader calls the chapter reader, which reads the chapter as a page and then its further
 * pages, and quizzes go to their own module. Each field is paired with the reader that fits its
 * kind, and the same lookup of language, fallback language and default flag is passed down through
 * every level.
 */
import type { AuthoredCardSide, AuthoredChapter, AuthoredLesson, AuthoredPage } from '../records';
import { getQuizzContents } from './quizzLanguageContents';
import {
  draft,
  type LanguageContents,
  type LanguageLookup,
  list,
  media,
  own,
  readEach,
  readFields,
  record,
  text,
} from './translatedFields';

// All that a lesson says in one language. Each value lies where the lesson has it, so that it can be put back there.

const getSideContents = (
  side: AuthoredCardSide | null | undefined,
  lookup: LanguageLookup,
): LanguageContents =>
  side
    ? readFields(side, { text, contentDraftRawContent: draft, images: list }, lookup)
    : { text: '', contentDraftRawContent: undefined, images: false };

/**
 * Missing lists become empty ones, so the result has the same keys for each page. A slide without
 * a value gives an empty text and is not looked up in translation.
 */
const getPageContents = (page: AuthoredPage, lookup: LanguageLookup): LanguageContents => ({
  ...readFields(
    page,
    {
      _id: own,
      type: own,
      name: text,
      content: text,
      contentDraftRawContent: draft,
      icons: list,
      iconsPreview: list,
      scormContent: record,
      documentContent: record,
      video: media,
      audio: media,
      webContentUrl: text,
    },
    lookup,
  ),
  quizz: getQuizzContents(page.quizz, lookup),
  entryQuizz: getQuizzContents(page.entryQuizz, lookup),
  flashCards: (page.flashCards ?? []).map(({ frontContent, backContent }) => ({
    frontContent: getSideContents(frontContent, lookup),
    backContent: getSideContents(backContent, lookup),
  })),
  slideshow: (page.slideshow ?? []).map((slide) => ({
    value: slide.value ? text(slide, 'value', lookup) : '',
    icons: slide.icons && list(slide, 'icons', lookup),
  })),
  todoList: { tasks: readEach(page.todoList?.tasks, { label: text }, lookup) },
});

/**
 * Without a language the values of the default language are read. Further pages go through
 * getPageContents and not through this function, so they get no description, mainTitle or
 * contentPages of their own.
 */
export const getChapterLanguageContents = (
  chapter: AuthoredChapter,
  lang?: string | null,
  fallbackLang?: string | null,
  defaultAsFallback?: boolean,
): LanguageContents => {
  const lookup = { lang, fallbackLang, defaultAsFallback };
  return {
    ...getPageContents(chapter, lookup),
    ...readFields(chapter, { description: text, mainTitle: text }, lookup),
    contentPages: (chapter.contentPages ?? []).map((page) => getPageContents(page, lookup)),
  };
};

export const getLessonLanguageContents = (
  lesson: AuthoredLesson,
  lang?: string | null,
  fallbackLang?: string | null,
  defaultAsFallback?: boolean,
): LanguageContents => ({
  ...readFields(
    lesson,
    { title: text, summary: text, images: list },
    { lang, fallbackLang, defaultAsFallback },
  ),
  chapters: (lesson.chapters ?? []).map((chapter) =>
    getChapterLanguageContents(chapter, lang, fallbackLang, defaultAsFallback),
  ),
});

/**
 * One shared array, so that a lesson without languages gives the same reference on each call.
 */
const NO_LANGUAGES: readonly string[] = [];

/** The languages beside the default one. */
export const getLessonLanguages = (lesson: AuthoredLesson | null | undefined): readonly string[] =>
  lesson?.langs ?? NO_LANGUAGES;

export const getLessonDefaultLanguage = (lesson: AuthoredLesson | null | undefined): string | undefined =>
  lesson?.lang;
