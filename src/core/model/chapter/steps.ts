/*
 * Lists the entry questions, pages and end questions that a learner steps through. The questions
 * come from selectedQuestions, which also receives the learner's record, so they may differ from
 * the full lists in rules.ts. For the pages just the chapter's own type is checked: an untyped
 * entry of `contentPages` stays in the list.
 */
import { selectedQuestions } from '../quiz/rules';
import type { Chapter } from '../records/lessons';
import type { LessonActive } from '../records/progress';
import type { QuizzQuestion } from '../records/questions';
import { countMandatoryTasks, getNbrOfMandatoryTasksDoneInContentPage, type Page } from './contentPages';
import { getChapterNotions } from './rules';

// The three lists on which the places inside a chapter count.

type MaybeChapter = Chapter | null | undefined;
type MaybeRecord = LessonActive | null | undefined;

const NO_PAGES: readonly Page[] = [];

export const getChapterEntryQuizzQuestions = (
  chapter: MaybeChapter,
  lessonActive?: MaybeRecord,
): readonly QuizzQuestion[] => selectedQuestions(chapter?.entryQuizz, lessonActive);

export const getChapterEndQuizzQuestions = (
  chapter: MaybeChapter,
  lessonActive?: MaybeRecord,
): readonly QuizzQuestion[] => selectedQuestions(chapter?.quizz, lessonActive);

/** A chapter with a type is its own first page. */
export const getChapterContentPages = (chapter: MaybeChapter): readonly Page[] =>
  chapter?.type ? getChapterNotions(chapter) : NO_PAGES;

export const hasCompletedTodoListContentPageTasks = (page: Page, lessonActive: MaybeRecord): boolean =>
  countMandatoryTasks(page.todoList) ===
  getNbrOfMandatoryTasksDoneInContentPage({ ...page, type: 'todo-list' }, lessonActive);
