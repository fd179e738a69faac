/*
 * Runs the operations on chapters, pages, cards and slides and compares the resulting lesson or
 * chapter with what is expected. Most tests share one lesson whose first chapter has three pages
 * and is among those required for success. Page content, chapter-wide fields and required ids can
 * thus be seen to move independently. Because the fixtures are shared, an operation that changed
 * its input in place would disturb later tests.
 */
import { edit, editChapter, lessonWith } from '../testing/edit';
import { importNotionTips, moveNotion, removeNotion, updateNotionValidationThreshold } from './chapters';
import {
  addContentPageAtIndex,
  moveContentPage,
  removeContentPage,
  updateNotionTodoListTasks,
  updateNotionType,
} from './contentPages';
import { removeSlide } from './flashCards';

const root = { _id: 'root', type: 'standard', name: 'Root', content: 'Text' };
const second = { _id: 'second', type: 'web-content', webContentUrl: 'https://site.test' };
/**
 * `externalContentConfig` must travel with the page when it becomes the first one, which the round
 * trip below checks.
 */
const third = { _id: 'third', type: 'external', externalContentConfig: { key: 1 } };
/**
 * Fields of the chapter as a whole: they must stay whichever page comes first.
 */
const own = { points: 5, mainTitle: 'Safety', quizz: { questions: [] }, hasContent: true };
/**
 * The first page has no entry in `contentPages`: its fields lie on the chapter itself.
 */
const chapter = { ...root, ...own, contentPages: [second, third] };
/**
 * 'other' is not required for success, so the tests can tell listed chapters from unlisted ones.
 */
const lesson = {
  ...lessonWith(chapter, { _id: 'other' }, { _id: 'last' }),
  validationParams: { type: 'selected-notions-success' as const, _chapterIds: ['root', 'last'] },
};

describe('the pages of a chapter', () => {
  it('puts the next page first when the first one goes, and goes on asking for the chapter', () => {
    const changed = edit(removeContentPage(lesson, 0, 0));
    // The chapter takes over the id of its new first page, and Root's name and text are gone.
    expect(changed?.chapters?.[0]).toEqual({ ...second, ...own, contentPages: [third] });
    // Had 'root' stayed in the list, the lesson would ask for a chapter that no longer exists.
    expect(changed?.validationParams?._chapterIds).toEqual(['second', 'last']);
  });

  it('leaves a chapter of quizzes when its only page goes', () => {
    // Without `contentPages` the first page is the only one, so nothing can move up into its
    // place.
    const { contentPages, hasContent, ...alone } = chapter;
    expect(editChapter(removeContentPage(lessonWith(alone), 0, 0))).toEqual({
      _id: 'root',
      type: null,
      points: 5,
      mainTitle: 'Safety',
      quizz: { questions: [] },
    });
  });

  it('loses nothing of a page that becomes the first one and goes back', () => {
    // Page index 0 is the first page and index n is `contentPages[n - 1]`, so 2 means `third`.
    const there = edit(moveContentPage(lesson, 0, 2, 0));
    expect(there?.chapters?.[0]).toEqual({ ...third, ...own, contentPages: [second, root] });
    expect(there && editChapter(moveContentPage(there, 0, 0, 2))).toEqual(chapter);
  });

  it('moves a page among the others', () => {
    expect(editChapter(moveContentPage(lesson, 0, 1, 2))?.contentPages).toEqual([third, second]);
  });

  it.each([
    [0, { ...chapter, name: 'New' }],
    [2, { ...chapter, contentPages: [second, { name: 'New' }, third] }],
  ])('adds a page at position %i', (contentPageIndex, expected) => {
    // Position 2 lands at index 1 of `contentPages`, between the two pages already there.
    const contentPage = { name: 'New' };
    expect(
      editChapter(addContentPageAtIndex({ lesson, notionIndex: 0, contentPageIndex, contentPage })),
    ).toEqual(expected);
  });
});

describe('the type of a page', () => {
  it('begins the first page anew and keeps the chapter around it', () => {
    // The old text is gone, the name and id remain, and the slideshow starts with one empty slide
    // that has a generated id.
    expect(editChapter(updateNotionType(lesson, 0, 0, 'slideshow', undefined, true))).toEqual({
      ...own,
      _id: 'root',
      name: 'Root',
      type: 'slideshow',
      slideshow: [{ value: '', _id: expect.any(String) }],
      video: [],
      h5pData: {},
      contentPages: [second, third],
    });
  });

  it.each([
    [undefined, 1],
    [[{}, {}], 2],
  ])('gives a page with the cards %j %i', (flashCards, count) => {
    // Without cards one is made; the two that exist are kept.
    const cards = lessonWith({ _id: 'c', flashCards });
    expect(editChapter(updateNotionType(cards, 0, 0, 'scratch-card'))?.flashCards).toHaveLength(count);
  });

  it('makes the page that comes after the last one, and no chapter', () => {
    // Page index 9 lies past the end, so the new page is appended as `contentPages[2]`, not at 9.
    const pages = editChapter(updateNotionType(lesson, 0, 9, 'document', 'pdf'))?.contentPages;
    expect(pages?.[2]).toMatchObject({ type: 'document', documentContent: { type: 'pdf' } });
    // Chapter index 9, in contrast, gives back an equal lesson.
    expect(edit(updateNotionTodoListTasks({ lesson, notionIndex: 9 }))).toEqual(lesson);
  });
});

it('moves and removes chapters, also from those to succeed in', () => {
  // The moved chapter takes the target's place, and the target shifts back by one.
  const moved = edit(moveNotion(lesson, { _id: 'last' }, { _id: 'root' }));
  expect(moved?.chapters?.map(({ _id }) => _id)).toEqual(['last', 'root', 'other']);
  const removed = edit(removeNotion(lesson, 0));
  expect(removed?.chapters?.map(({ _id }) => _id)).toEqual(['other', 'last']);
  expect(removed?.validationParams?._chapterIds).toEqual(['last']);
});

it('takes the content of a tip with a plain quiz and without its further pages', () => {
  // The survey type and the further page are there to be dropped, and the id must not be reused.
  const notion = { _id: 'tip', name: 'Tip', contentPages: [second], quizz: { type: 'survey' as const } };
  expect(editChapter(importNotionTips(lesson, 0, { notion }))).toEqual({
    _id: expect.not.stringMatching(/^tip$/),
    name: 'Tip',
    contentPages: [],
    quizz: { type: 'question-list' },
  });
});

it('stores nothing for a chapter that is not there', () => {
  expect(edit(updateNotionValidationThreshold(lesson, 'gone', 0.5))).toBeUndefined();
});

it('keeps the first slide, without its picture', () => {
  const slides = lessonWith({ _id: 'c', slideshow: [{ _id: 'a', icons: [] }, { _id: 'b' }, { _id: 'd' }] });
  // Index 0 keeps its slide and loses `icons`; index 1 really goes, which leaves two of three.
  expect(editChapter(removeSlide(slides, 0, undefined, 0))?.slideshow?.[0]).toEqual({ _id: 'a' });
  expect(editChapter(removeSlide(slides, 0, undefined, 1))?.slideshow).toHaveLength(2);
});
