/*
 * Adds, replaces, removes, moves and retypes the pages of a chapter. The first page has no entry
 * of its own: its fields lie on the chapter record, and contentPages holds the pages after it.
 * Page index 0 therefore means the chapter itself and page index n means contentPages[n - 1], a
 * shift that the list operations here repeat. When a page crosses between the two places, the
 * chapterPages helpers translate it, so that fields of the chapter as a whole stay where they are.
 */
import { createObjectId } from '@/platform/identifiers/identifiers';
import { createDefaultPageContent } from '../factories/lessons';
import type { AuthoredChapter, AuthoredLesson, AuthoredPage } from '../records';
import { changeChapter, changeOrMakePage, changePage } from './changes';
import {
  CHAPTER_OWN_KEYS,
  contentPageFromRootContentPage,
  updateRootContentPage,
  withoutRootContentPage,
} from './chapterPages';
import { withNewFlashCard, withNewSlide } from './flashCards';
import { editOperation } from './lessonChanges';
import { addToList, changeItem, removeFromList, reorderList } from './lists';
import { withoutFields } from './paths';

// The pages of a chapter.

interface PagePlace {
  readonly lesson: AuthoredLesson;
  readonly notionIndex: number;
  /**
   * Zero or absent stands for the page on the chapter record; 1 stands for contentPages[0].
   */
  readonly contentPageIndex?: number;
}

/**
 * Appends behind the existing pages and starts the list if the chapter has none. The page on the
 * chapter record is not touched.
 */
const withPage = (chapter: AuthoredChapter, page: AuthoredPage): AuthoredChapter => ({
  ...chapter,
  contentPages: [...(chapter.contentPages ?? []), page],
});

/**
 * The first page needs no new entry, as its fields lie on the chapter; setting the flag is all
 * that happens.
 */
export const addFirstContentPage = editOperation((lesson: AuthoredLesson, notionIndex: number) =>
  changeChapter(lesson, notionIndex, (chapter) => ({ ...chapter, hasContent: true })),
);

export const addContentPage = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, otherProperties: AuthoredPage = {}) =>
    changeChapter(lesson, notionIndex, (chapter) =>
      withPage(chapter, createDefaultPageContent({ otherProperties })),
    ),
);

export const addContentPageWithType = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, type: string) =>
    changeChapter(lesson, notionIndex, (chapter) => withPage(chapter, createDefaultPageContent({ type }))),
);

/**
 * At index 0 the fields of the page are laid over the chapter and contentPages gets no entry.
 * Otherwise the index is shifted by one for the list: 3 becomes 2.
 */
export const addContentPageAtIndex = editOperation(
  ({
    lesson,
    notionIndex,
    contentPageIndex = 0,
    contentPage,
  }: PagePlace & { readonly contentPage: AuthoredPage }) =>
    changeChapter(lesson, notionIndex, (chapter) =>
      contentPageIndex
        ? { ...chapter, contentPages: addToList(chapter.contentPages, contentPageIndex - 1, contentPage) }
        : { ...chapter, ...contentPage },
    ),
);

/**
 * The chapter keeps its identifier when the content brings none. The further pages come from the
 * content alone, so content without contentPages leaves the chapter with no further pages.
 */
export const replaceNotionContent = editOperation(
  ({
    lesson,
    notionIndex,
    content,
  }: Omit<PagePlace, 'contentPageIndex'> & { readonly content: AuthoredChapter }) =>
    changeChapter(lesson, notionIndex, (chapter) => ({
      ...updateRootContentPage(chapter, { ...content, _id: content._id ?? chapter._id }),
      contentPages: content.contentPages,
    })),
);

/**
 * Both places have to be emptied: the page on the chapter record and the list with the others.
 */
export const removeContent = editOperation((lesson: AuthoredLesson, notionIndex: number) =>
  changeChapter(lesson, notionIndex, (chapter) =>
    withoutFields(withoutRootContentPage(chapter), ['contentPages']),
  ),
);

/** Where the first page goes, the second becomes the first. */
export const removeContentPage = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, contentPageIndex?: number) =>
    changeChapter(lesson, notionIndex, (chapter) => {
      const { contentPages = [] } = chapter;
      // Zero and undefined both fall through to the first page. Index 2 removes contentPages[1].
      if (contentPageIndex) {
        return { ...chapter, contentPages: removeFromList(contentPages, contentPageIndex - 1) };
      }
      // With pages p1 and p2 in the list, p1 moves onto the chapter and p2 alone remains, now at
      // page index 1. With an empty list there is no successor, and the chapter just loses its
      // page fields.
      const [next, ...others] = contentPages;
      return next
        ? { ...updateRootContentPage(chapter, next), contentPages: others }
        : withoutRootContentPage(chapter);
    }),
);

/** The first page changes places with another one; among the others, a page moves and the rest make room. */
export const moveContentPage = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, from: number, to: number) =>
    changeChapter(lesson, notionIndex, (chapter) => {
      const { contentPages = [] } = chapter;
      if (from === to) return chapter;
      // Neither end is the first page, so this is a plain move within the list: from 3 to 1
      // becomes from 2 to 0.
      if (from && to) return { ...chapter, contentPages: reorderList(contentPages, from - 1, to - 1) };
      // One of the two is 0 here, so the larger is the other page, whichever way the move goes: 0
      // to 3 and 3 to 0 both give position 2.
      const position = Math.max(from, to) - 1;
      const page = contentPages[position];
      if (!page) return chapter;
      // Both halves of the exchange read the chapter as it was before, so neither page is
      // overwritten before it has been copied. The list keeps its length.
      return {
        ...updateRootContentPage(chapter, page),
        contentPages: changeItem(contentPages, position, () => contentPageFromRootContentPage(chapter)),
      };
    }),
);

/** Only what belongs to the chapter as a whole, the identifier and the name outlive a new start. */
const restartPage = (page: AuthoredPage, type: string, isRoot: boolean): AuthoredPage => {
  // The record of the first page is also the chapter, so a restart there must spare the chapter's
  // own fields; a page from the list has none to spare.
  const kept: ReadonlySet<string> = new Set(['_id', 'name', ...(isRoot ? CHAPTER_OWN_KEYS : [])]);
  const otherProperties = Object.fromEntries(Object.entries(page).filter(([name]) => kept.has(name)));
  return createDefaultPageContent({ type, otherProperties });
};

const FLASH_CARD_TYPES: ReadonlySet<string> = new Set(['flashCards', 'scratch-card']);

/**
 * Gives a page of cards or slides one empty item to begin with. A page that already has items is
 * returned unchanged, so switching back to such a type brings no extra one.
 */
const withFirstItem = (page: AuthoredPage, type: string): AuthoredPage => {
  if (FLASH_CARD_TYPES.has(type) && !page.flashCards?.length) return withNewFlashCard(page);
  if (type === 'slideshow' && !page.slideshow?.length) return withNewSlide(page);
  return page;
};

export const updateNotionType = editOperation(
  (
    lesson: AuthoredLesson,
    notionIndex: number,
    contentPageIndex: number,
    type: string,
    documentType?: string,
    reset = false,
  ) =>
    changeOrMakePage(lesson, notionIndex, contentPageIndex, (before) => {
      const isRoot = contentPageIndex === 0;
      // The restart comes first, so that withFirstItem sees the emptied page and adds a fresh card
      // or slide if the type needs one.
      const page = reset ? restartPage(before, type, isRoot) : before;
      // Later entries win over the spread page, so the order matters. Video and h5p data are
      // emptied unless the new type uses them, whereas cards and slides stay on the page through a
      // change of type.
      return {
        ...withFirstItem(page, type),
        _id: page._id ?? createObjectId(),
        type,
        ...(isRoot && { hasContent: true }),
        ...(type === 'infographie' && { content: '', contentDraftRawContent: null }),
        ...(type === 'document' && { documentContent: { ...page.documentContent, type: documentType } }),
        ...(type !== 'video' && { video: [] }),
        ...(type !== 'h5p' && { h5pData: {} }),
      };
    }),
);

/**
 * Changes the type and keeps all other content, unlike updateNotionType, which empties what
 * belongs to some other types. An absent page index counts as the first page, which also gets the
 * hasContent flag.
 */
export const updateLessonContentType = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, type: string, contentPageIndex?: number) =>
    changePage(lesson, notionIndex, contentPageIndex, (page) => ({
      ...page,
      type,
      ...(!contentPageIndex && { hasContent: true }),
      ...(type === 'flashCards' &&
        !page.flashCards?.length && {
          flashCards: [{ frontContent: { text: '' }, backContent: { text: '' } }],
        }),
    })),
);

/**
 * Text and draft are written together: a call without a draft sets it to undefined, so an older
 * draft can't outlast the text it belonged to.
 */
export const updateNotionContent = editOperation(
  (
    lesson: AuthoredLesson,
    notionIndex: number,
    contentPageIndex: number | undefined,
    content: string,
    contentDraftRawContent?: AuthoredPage['contentDraftRawContent'],
  ) =>
    changePage(lesson, notionIndex, contentPageIndex, (page) => ({
      ...page,
      content,
      contentDraftRawContent,
    })),
);

/**
 * Other fields of the to-do list are kept. Leaving out the tasks empties the list.
 */
export const updateNotionTodoListTasks = editOperation(
  ({
    lesson,
    notionIndex,
    contentPageIndex,
    tasks = [],
  }: PagePlace & { readonly tasks?: NonNullable<AuthoredPage['todoList']>['tasks'] }) =>
    changeOrMakePage(lesson, notionIndex, contentPageIndex, (page) => ({
      ...page,
      todoList: { ...page.todoList, tasks },
    })),
);
