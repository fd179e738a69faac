/*
 * Tests the checks of pages, flash cards, scratch cards and quizzes through the finished tables,
 * so the limits set there are tested along with the logic. Most rows sit right at a limit, such as
 * 89, 90, 120 and 121 words. Failing cases are told apart by code or by status.
 */
import type { AuthoredChapter, AuthoredFlashCard } from '../records';
import { FLASHCARD_QUALITY, SCRATCHCARD_QUALITY } from './cardChecks';
import { CHAPTER_QUALITY } from './chapterQuality';

/**
 * Puts one space between words, which matters because the content check counts by splitting at
 * spaces.
 */
const words = (count: number): string => Array(count).fill('word').join(' ');
const letters = (count: number): string => 'x'.repeat(count);
const image = [{ url: 'a.png' }];

/**
 * The checks left out don't fit the shared table: the quiz checks also need a quiz key, the
 * metadata check returns a list, and the type check reports an error without looking at the page.
 */
type PageCheckName = Exclude<
  keyof typeof CHAPTER_QUALITY,
  'entryQuizz' | 'quizz' | 'webContentMetadata' | 'type'
>;

// The row with 89 words and one doubled space passes, since the extra space adds an empty piece
// and brings the count to 90.
it.each<[PageCheckName, AuthoredChapter, string | undefined]>([
  ['name', { name: letters(60) }, undefined],
  ['name', { name: letters(61) }, 'errors.chapter.name.tooLong'],
  ['name', { name: ' ' }, undefined],
  ['content', { content: words(90) }, undefined],
  ['content', { content: words(120) }, undefined],
  ['content', { content: words(89) }, 'errors.chapter.content.text.tooShort'],
  ['content', { content: words(121) }, 'errors.chapter.content.text.tooLong'],
  ['content', { content: words(89).replace(' ', '  ') }, undefined],
  ['content', {}, 'errors.chapter.content.empty'],
  ['content', { type: 'scorm' }, undefined],
  ['emptyChapter', { quizz: { questions: [] } }, 'errors.chapter.empty'],
  ['emptyChapter', { entryQuizz: { questions: [{}] } }, undefined],
  ['icons', { iconsDisabled: true }, undefined],
  ['infographics', { iconsDisabled: true }, 'errors.chapter.content.infographics.noImage'],
  ['webContentUrl', {}, 'errors.chapter.content.web.empty'],
  ['webContentUrl', { webContentUrl: 'https://example.org/a#b' }, undefined],
  ['webContentUrl', { webContentUrl: 'https://bücher.example' }, undefined],
  ['webContentUrl', { webContentUrl: 'example.org' }, 'errors.chapter.content.web.urlInvalid'],
  ['webContentUrl', { webContentUrl: 'https:///example.org' }, 'errors.chapter.content.web.urlInvalid'],
  ['webContentUrl', { webContentUrl: 'https://a b.example' }, 'errors.chapter.content.web.urlInvalid'],
  ['documentContent', { documentContent: { file: {} } }, 'errors.chapter.content.document.empty'],
  ['documentContent', { documentContent: { file: { url: '' } } }, undefined],
  ['todoList', { todoList: { tasks: [] } }, 'errors.chapter.content.todoList.noTask'],
])('the %s of a page %#', (name, chapter, code) => {
  expect(CHAPTER_QUALITY[name]({ chapter, chapterIndex: 0 }).code).toBe(code);
});

it.each<[AuthoredFlashCard, string | undefined]>([
  [{ frontContent: { text: letters(250), images: image } }, undefined],
  [{ frontContent: { text: letters(251), images: image } }, 'tooLong'],
  [{ frontContent: { text: letters(400) } }, undefined],
  [{ frontContent: { text: letters(401) } }, 'tooLong'],
  [{ backContent: { text: letters(401), images: image } }, 'tooLong'],
  [{ backContent: { text: letters(700) } }, undefined],
  [{ backContent: { text: letters(49), images: image } }, 'tooShort'],
  [{ backContent: { images: image } }, 'notext'],
])('the side of a flash card %#', (flashCard, ending) => {
  // Each row fills one side only, and that side is the one judged.
  const contentKey = flashCard.frontContent ? 'frontContent' : 'backContent';
  const { code } = FLASHCARD_QUALITY.frontOrBackContent({ flashCard, contentKey });
  // A valid side has no code, so the optional chain gives undefined. If a code turned up where
  // none is expected, the '!' ending would give false instead and the test would fail.
  expect(code?.toLowerCase().endsWith(ending?.toLowerCase() ?? '!')).toBe(ending ? true : undefined);
});

it.each([
  [{ images: image }, 'VALID'],
  [{ text: letters(49) }, 'WARNING'],
  [{ text: letters(50) }, 'VALID'],
  [undefined, 'ERROR'],
])('the back of a scratch card %#', (backContent, status) => {
  // Compares the status, as a short text has to be a warning and a missing back an error.
  expect(SCRATCHCARD_QUALITY.backContent({ scratchCard: { backContent } }).status).toBe(status);
});

it('warns of a web page of which nothing is known', () => {
  // An unknown value counts as not met, so both the security and the frame line are warnings.
  expect(CHAPTER_QUALITY.webContentMetadata({ chapter: {} }).map(({ status }) => status)).toEqual([
    'WARNING',
    'WARNING',
  ]);
});

it('grades the themes of a diagnostic, and of no other quiz', () => {
  // The first theme is complete and adds no line of its own; the second lacks both name and
  // description and adds two. Two themes are still too few, which gives the first error.
  const themes = [{ name: 'Safety', description: 'At work' }, {}];
  const grade = (type: 'diagnostic' | 'question-list') =>
    CHAPTER_QUALITY.quizz({
      chapter: { quizz: { type, diagnostic: { themes } } },
      chapterIndex: 2,
      quizzKey: 'quizz',
    });
  // The order of the lines is part of what is tested. The findings on themes come first and the
  // valid line, which has no quiz type, comes last.
  expect(grade('diagnostic')).toEqual([
    ...[
      ['ERROR', 'errors.chapter.quizz.diagnostic.notEnoughTheme'],
      ['ERROR', 'errors.chapter.quizz.diagnostic.themeNameNoLabel'],
      ['WARNING', 'errors.chapter.quizz.diagnostic.themeDescriptionNoLabel'],
    ].map(([status, code]) => ({ status, code, editType: 'QUIZZ', quizzType: 'quizz', chapterIndex: 2 })),
    { status: 'VALID', editType: 'QUIZZ', chapterIndex: 2 },
  ]);
  // The same themes on a question list add nothing, so a single line is left.
  expect(grade('question-list')).toHaveLength(1);
});
