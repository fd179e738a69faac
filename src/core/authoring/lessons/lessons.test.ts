/*
 * Checks the page readers, the list of quizzes, the search for a gap by tag and the validators.
 * The page cases share one chapter and one lesson built around it, while the validator cases build
 * their own small records.
 */
import { getGapFromTag } from '@/core/model/answers/gapFillAnswers';
import type { AuthoredChapter, AuthoredGap, AuthoredLesson } from '../records';
import {
  getContentPageFromIndex,
  getContentPages,
  getNotionChapterH5PData,
  getNumberOfPagesWithTypeInNotion,
  notionImages,
  notionName,
  notionType,
} from './pages';
import { getAllQuizzFromLessonAsList } from './quizzes';
import { isFlashCardValid, isGapValid, isQuestionValid, quizzHasCorrectAnswer } from './validators';

/**
 * The chapter has no type of its own and counts as a video page through its film. Its second
 * further page has no type, which the counting cases rely on.
 */
const chapter: AuthoredChapter = {
  name: 'Safety',
  video: [{ value: 'film' }],
  icons: [{ type: 'site', url: 'a.png', ratio: 2 }],
  contentPages: [{ name: 'One', type: 'standard' }, { name: 'Two' }, { type: 'document' }],
  h5pData_i18n: [{ lang: 'fr', value: { contentId: 'en français' } }],
};
const lesson: AuthoredLesson = { chapters: [chapter, { quizz: {} }, {}] };

it('counts the chapter itself as the first of its pages', () => {
  // There are three further pages, so position 2 is 'Two' and position 4 lies past the end.
  expect([undefined, 0, 2, 4].map((position) => notionName(chapter, position))).toEqual([
    'Safety',
    'Safety',
    'Two',
    undefined,
  ]);
  // Null means a page without a type, undefined means no page at all.
  expect([undefined, 1, 2, 4].map((position) => notionType(chapter, position))).toEqual([
    'video',
    'standard',
    null,
    undefined,
  ]);
  expect(getContentPageFromIndex({}, 1)).toEqual({});
});

it('leaves out pages that have no type yet', () => {
  // The chapter counts as 1, and the 'standard' and 'document' pages bring it to 3.
  expect(getNumberOfPagesWithTypeInNotion(chapter)).toBe(3);
  expect(getContentPages(chapter)).toHaveLength(3);
  expect(getContentPages(chapter, false)).toHaveLength(4);
  // A chapter that has no type itself gives nothing, even though its further page has one.
  expect(getContentPages({ contentPages: [{ type: 'standard' }] })).toEqual([]);
});

it('reads a page of a lesson, also one that there is not', () => {
  // The ratio in the fixture is dropped, since only the listed image fields are copied.
  expect(notionImages(lesson, 0)).toEqual([{ type: 'site', url: 'a.png' }]);
  expect(notionImages({}, 3, 2)).toEqual([]);
  expect(getNotionChapterH5PData({ lesson, notionIndex: 0, lang: 'fr' })?.contentId).toBe('en français');
  // H5P languages are compared exactly, so 'FR' does not find 'fr', and the default data does not
  // step in.
  expect(getNotionChapterH5PData({ lesson, notionIndex: 0, lang: 'FR' })).toBeUndefined();
  // Three chapters with two entries each make 6, with undefined where a quiz is missing.
  expect(getAllQuizzFromLessonAsList(lesson)).toHaveLength(6);
});

it('finds a gap by its tag', () => {
  const gap = { tag: 'a' };
  const question = { gapFill: { gaps: [gap] } };
  // Undefined means that no gap has the tag, null that the question has no gaps to search.
  expect([getGapFromTag(question, 'a'), getGapFromTag(question, 'b'), getGapFromTag({}, 'a')]).toEqual([
    gap,
    undefined,
    null,
  ]);
});

const good = { label: 'is', good: true };
// A free-text gap passes with an empty list of accepted answers but fails without the freeText
// record. A choice gap fails with a single choice, an unlabelled one or no tag.
it.each<[AuthoredGap, boolean]>([
  [{ tag: 'a', choices: [good, { label: 'was' }] }, true],
  [{ tag: 'a', choices: [good] }, false],
  [{ tag: 'a', choices: [good, {}] }, false],
  [{ choices: [good, { label: 'was' }] }, false],
  [{ tag: 'a', type: 'free-text', freeText: { acceptedAnswers: [] } }, true],
  [{ tag: 'a', type: 'free-text' }, false],
])('the gap %j can be used: %s', (gap, isUsable) => {
  expect(isGapValid(gap)).toBe(isUsable);
});

it('holds a question back for errors and not for advice', () => {
  // Seven characters repeated 20 times make a title of 140. Both checks below use it, so the one
  // that passes shows that its length does not hold the question back.
  const title = 'Where? '.repeat(20);
  const choices = [{ name: 'Left' }, { name: 'Right' }];
  expect(isQuestionValid({ type: 'simple', title, choices })).toBe(false);
  expect(isQuestionValid({ type: 'simple', title, choices: [...choices, { name: 'Up', good: true }] })).toBe(
    true,
  );
  // An empty list of questions gives undefined, a missing one gives false.
  expect([quizzHasCorrectAnswer([]), quizzHasCorrectAnswer(undefined)]).toEqual([undefined, false]);
  expect(isFlashCardValid({ frontContent: { text: 'Safety' }, backContent: { text: 'First' } })).toBe(false);
});
