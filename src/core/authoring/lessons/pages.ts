/*
 * Reads single parts of a lesson's pages, such as name, type, pictures, films or H5P data. There
 * are two ways in: functions that take a lesson and a chapter index find the page through
 * getNotion, and functions that take a chapter find it in the chapter's own list. What comes back
 * for a missing page differs from reader to reader (an empty list, an empty object, null or
 * undefined), and callers may depend on the difference.
 */
import { getContentPageVideoSubtitles } from '@/core/model/chapter/contentPages';
import { memo } from '@/helpers/memo';
import { getNotion } from '../editing/places';
import type { AuthoredVideo } from '../mediaRecords';
import type {
  AuthoredChapter,
  AuthoredFlashCard,
  AuthoredImage,
  AuthoredLesson,
  AuthoredPage,
} from '../records';

// What stands on the pages of a lesson. A chapter is its own first page: the page position 0, or none, means the
// chapter itself, and n the n-th of its further pages.

type MaybeLesson = AuthoredLesson | null | undefined;
type MaybeChapter = AuthoredChapter | null | undefined;
type PageIndex = number | null | undefined;

interface PagePosition {
  readonly lesson: MaybeLesson;
  readonly notionIndex: number;
  readonly contentPageIndex?: PageIndex;
}

/**
 * These shared empty values keep the reference stable between calls that find nothing. They must
 * not be changed by whoever receives them.
 */
const NO_ITEMS: readonly never[] = [];
const NOTHING = {};

const findPage = (
  lesson: MaybeLesson,
  notionIndex: number,
  pageIndex: PageIndex,
): AuthoredPage | undefined => (lesson ? getNotion(lesson, notionIndex, pageIndex) : undefined);

/**
 * Positions count from 1 while the array counts from 0, so position 2 reads contentPages[1].
 * Position 0 is falsy and leads to the chapter itself. The last step turns a null chapter into
 * undefined.
 */
const findPageOfChapter = (chapter: MaybeChapter, pageIndex: PageIndex): AuthoredPage | undefined =>
  (pageIndex ? chapter?.contentPages?.[pageIndex - 1] : chapter) ?? undefined;

export const selectNotions = (lesson: MaybeLesson): AuthoredLesson['chapters'] => lesson?.chapters;

/**
 * Builds a reader that copies the listed fields of each picture on a page. Fields that are
 * undefined are left out rather than copied as empty keys, while null is kept. As each run makes
 * new objects, the reader is wrapped in memo.
 */
const pickImageFields = <Field extends keyof AuthoredImage>(fields: readonly Field[]) =>
  memo(
    (
      lesson: MaybeLesson,
      notionIndex: number,
      pageIndex?: PageIndex,
    ): readonly Pick<AuthoredImage, Field>[] =>
      (findPage(lesson, notionIndex, pageIndex)?.icons ?? NO_ITEMS).map(
        (image) =>
          Object.fromEntries(
            fields.filter((field) => image[field] !== undefined).map((field) => [field, image[field]]),
          ) as Pick<AuthoredImage, Field>,
      ),
  );

export const notionImages = pickImageFields([
  'type',
  'url',
  'integration',
  '_mediaId',
  'filename',
  'mimetype',
  'size',
]);
export const notionPdf = pickImageFields(['type', 'url', 'integration']);

export const notionFlashCards = (
  chapter: MaybeChapter,
  pageIndex?: PageIndex,
): readonly AuthoredFlashCard[] => findPageOfChapter(chapter, pageIndex)?.flashCards ?? NO_ITEMS;

export const notionVideos = (chapter: MaybeChapter, pageIndex?: PageIndex): readonly AuthoredVideo[] =>
  findPageOfChapter(chapter, pageIndex)?.video ?? NO_ITEMS;

export const notionContent = (chapter: MaybeChapter, pageIndex?: PageIndex): AuthoredPage['content'] =>
  findPageOfChapter(chapter, pageIndex)?.content;

export const notionDraftContent = (
  chapter: MaybeChapter,
  pageIndex?: PageIndex,
): AuthoredPage['contentDraftRawContent'] => findPageOfChapter(chapter, pageIndex)?.contentDraftRawContent;

export const notionName = (chapter: MaybeChapter, pageIndex?: PageIndex): AuthoredPage['name'] =>
  findPageOfChapter(chapter, pageIndex)?.name;

/** A page with a film is a video page, whatever it is called. */
const getPageType = (page: AuthoredPage): string | null => (page.video?.length ? 'video' : page.type || null);

/**
 * A missing page gives undefined, and a page with neither film nor type gives null.
 */
export const notionType = (chapter: MaybeChapter, pageIndex?: PageIndex): string | null | undefined => {
  const page = findPageOfChapter(chapter, pageIndex);
  return page && getPageType(page);
};

/**
 * Asking for a further page of a chapter that has none gives an empty object. If there are further
 * pages and the position lies beyond them, the result is undefined.
 */
export const getContentPageFromIndex = (
  chapter: MaybeChapter,
  pageIndex?: PageIndex,
): AuthoredPage | undefined =>
  pageIndex && !chapter?.contentPages?.length ? NOTHING : findPageOfChapter(chapter, pageIndex);

/**
 * A chapter without a type or film counts as 0, whatever its further pages hold. Those are judged
 * by their type field alone.
 */
export const getNumberOfPagesWithTypeInNotion = (chapter: MaybeChapter): number =>
  chapter && getPageType(chapter)
    ? 1 + (chapter.contentPages ?? NO_ITEMS).filter(({ type }: AuthoredPage) => type).length
    : 0;

/** All pages of a chapter, or those that are more than a place for one. */
export const getContentPages = (chapter: MaybeChapter, onlyTyped = true): readonly AuthoredPage[] => {
  // The chapter is the first page, so while it has no type the typed list stays empty.
  if (!chapter || (onlyTyped && !getPageType(chapter))) return NO_ITEMS;
  const furtherPages = chapter.contentPages ?? NO_ITEMS;
  return [chapter, ...(onlyTyped ? furtherPages.filter(({ type }: AuthoredPage) => type) : furtherPages)];
};

export const getLessonVideoSubtitlesForNotion = (
  lesson: MaybeLesson,
  notionIndex: number,
  pageIndex?: PageIndex,
): string | undefined => getContentPageVideoSubtitles(findPage(lesson, notionIndex, pageIndex));

/**
 * Null stands for no page, undefined for a page without audio.
 */
export const getContentPageAudioUrl = (
  lesson: MaybeLesson,
  notionIndex: number,
  pageIndex?: PageIndex,
): string | null | undefined => {
  const page = findPage(lesson, notionIndex, pageIndex);
  return page ? page.audio?.[0]?.value : null;
};

export const getNotionChapterTodoList = ({
  lesson,
  notionIndex,
  contentPageIndex,
}: PagePosition): NonNullable<AuthoredPage['todoList']> =>
  findPage(lesson, notionIndex, contentPageIndex)?.todoList ?? NOTHING;

type H5PData = NonNullable<AuthoredPage['h5pData']>;

interface H5PPosition extends PagePosition {
  readonly lang?: string | null;
}

/**
 * The language must match exactly, including case.
 */
export const getNotionChapterH5Pi18nData = ({
  lesson,
  notionIndex,
  contentPageIndex,
  lang,
}: H5PPosition): H5PData | undefined => {
  const page = findPage(lesson, notionIndex, contentPageIndex);
  return page?.h5pData_i18n?.find((translation) => translation.lang === lang)?.value as H5PData | undefined;
};

/**
 * With a language, only its translation is read and a missing one gives undefined. Without one,
 * the page's own data is read, or an empty object if there is none.
 */
export const getNotionChapterH5PData = (position: H5PPosition): H5PData | undefined =>
  position.lang
    ? getNotionChapterH5Pi18nData(position)
    : (findPage(position.lesson, position.notionIndex, position.contentPageIndex)?.h5pData ?? NOTHING);
