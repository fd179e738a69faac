/*
 * Turns positions in a lesson into paths for `readAt` and `changeAt`, and reads pages, quizzes and
 * questions from them. `getNotionSelector` decides between a chapter and its further pages, and
 * the flash card path and `getNotion` build on it, so they count pages alike: chapter 2 with page
 * 3 leads to ['chapters', 2, 'contentPages', 2]. Reading a piece that isn't there gives undefined.
 */
import type { QuizzName } from '@/core/model/quiz/vocabularies';
import type {
  AuthoredChapter,
  AuthoredLesson,
  AuthoredPage,
  AuthoredQuestion,
  AuthoredQuizz,
} from '../records';
import { type Path, readAt } from './paths';

// Where the pieces of a lesson stand. A chapter is its own first page: position 0, or none, is the chapter itself, and
// position k is entry k - 1 of its `contentPages`.

export const getNotionSelector = (notionIndex: number, contentPageIndex?: number | null): Path =>
  contentPageIndex
    ? ['chapters', notionIndex, 'contentPages', contentPageIndex - 1]
    : ['chapters', notionIndex];

/**
 * Without a card index the path leads to the whole list. The index is compared with undefined
 * because 0 is the first card: (1, 0, 0) gives ['chapters', 1, 'flashCards', 0].
 */
export const getFlashCardSelector = (
  notionIndex: number,
  contentPageIndex?: number | null,
  flashCardIndex?: number,
): Path => [
  ...getNotionSelector(notionIndex, contentPageIndex),
  'flashCards',
  ...(flashCardIndex === undefined ? [] : [flashCardIndex]),
];

export interface QuizzPlace {
  readonly notionIndex: number;
  readonly quizzName: QuizzName;
}

export interface QuestionPlace extends QuizzPlace {
  readonly questionIndex: number;
}

/**
 * Quizzes belong to the chapter itself, so no page position is involved.
 */
export const getQuizzPath = ({ notionIndex, quizzName }: QuizzPlace): Path => [
  'chapters',
  notionIndex,
  quizzName,
];

const getChapterAt = (lesson: AuthoredLesson, notionIndex: number): AuthoredChapter | undefined =>
  lesson.chapters?.[notionIndex];

/**
 * The cast tells the compiler what the path leads to; nothing is checked while running.
 */
export const getNotion = (
  lesson: AuthoredLesson,
  notionIndex: number,
  contentPageIndex?: number | null,
): AuthoredPage | undefined =>
  readAt(lesson, getNotionSelector(notionIndex, contentPageIndex)) as AuthoredPage | undefined;

export const getQuizzAt = (
  lesson: AuthoredLesson,
  { notionIndex, quizzName }: QuizzPlace,
): AuthoredQuizz | undefined => getChapterAt(lesson, notionIndex)?.[quizzName];

export const getQuestionAt = (lesson: AuthoredLesson, place: QuestionPlace): AuthoredQuestion | undefined =>
  getQuizzAt(lesson, place)?.questions?.[place.questionIndex];
