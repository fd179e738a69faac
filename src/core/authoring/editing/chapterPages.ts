import { CHAPTER_KEYS } from '@/core/model/lesson/vocabularies';
import type { AuthoredChapter, AuthoredPage } from '../records';
import { withoutFields } from './paths';

// A chapter record is the chapter and its first page at once.

/** What belongs to the chapter as a whole. */
export const CHAPTER_OWN_KEYS = [
  'contentPages',
  'overrideDuration',
  'description',
  'description_i18n',
  'mainTitle',
  'mainTitle_i18n',
  'iconsPreview',
  'iconsPreview_i18n',
  'iconCredits',
  'validationThreshold',
  'points',
  'quizz',
  'entryQuizz',
  'hasContent',
  'backgroundSound',
] as const;

/** What a chapter loses with its first page. */
const CHAPTER_CONTENT_KEYS = [
  'legend',
  'link',
  'name',
  'name_i18n',
  'content',
  'content_i18n',
  'iconsDisabled',
  'contentDraftRawContent',
  'video',
  'video_i18n',
  'webContentUrl',
  'webContentMetadata',
  'scormContent',
  'hasContent',
  'flashCards',
  'slideshow',
  'documentContent',
  'todoList',
  'h5pData',
] as const;

/** What moves when a page becomes the first one: without these, contents made elsewhere would stay behind. */
const ROOT_PAGE_KEYS = [...CHAPTER_KEYS, 'externalContent', 'externalContentConfig', 'h5pData_i18n'] as const;

const pick = (page: AuthoredPage, keep: (value: unknown) => boolean): AuthoredPage => {
  const names: ReadonlySet<string> = new Set(ROOT_PAGE_KEYS);
  return Object.fromEntries(Object.entries(page).filter(([name, value]) => names.has(name) && keep(value)));
};

/** The chapter with another first page. */
export const updateRootContentPage = (chapter: AuthoredChapter, page?: AuthoredPage): AuthoredChapter => ({
  ...withoutFields(chapter, ROOT_PAGE_KEYS),
  ...(page && pick(page, (value) => value !== undefined)),
});

/** The first page as a page of its own. */
export const contentPageFromRootContentPage = (chapter: AuthoredChapter): AuthoredPage =>
  pick(chapter, Boolean);

export const withoutRootContentPage = (chapter: AuthoredChapter): AuthoredChapter => ({
  ...withoutFields(chapter, CHAPTER_CONTENT_KEYS),
  type: null,
});
