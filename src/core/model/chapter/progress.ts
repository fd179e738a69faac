/*
 * Works out from a chapter and the lesson's record how far the learner is and whether they have
 * passed. Quizzes, to-do lists, packaged courses and page views each have a small rule of their
 * own, and the chapter rules at the end join them into started, seen, completed and successful. A
 * part that the chapter lacks counts as done, so a rule that asks for a beginning must first check
 * that the part exists. A finished record makes the chapter started, seen and completed whatever
 * the parts say, but success still has its own conditions.
 */
import { memo } from '@/helpers/memo';
import { isAnswerValid as isAnswerValidForQuestion, isQuestionAnswerValid } from '../answers/questionAnswers';
import { sumBy } from '../collections';
import { isFinished } from '../progress/achievement';
import { getScormMaxPoints, isScorm, isScormCompleted, isScormSuccess } from '../progress/scorm';
import * as quizzRules from '../quiz/rules';
import { QUIZZ_NAMES, type QuizzName } from '../quiz/vocabularies';
import type { Id } from '../records/common';
import type { Chapter, Lesson } from '../records/lessons';
import type { Answer, LessonActive, TodoListTracking } from '../records/progress';
import {
  countMandatoryTasks,
  getNbrOfMandatoryTasksInContentPage,
  getTodoListTracking,
  hasDoneAllMandatoryTasksInContentPage,
  hasSeenContentPage,
  type Page,
} from './contentPages';
import {
  chapterHasAnyContent,
  chapterHasEndQuizz,
  chapterHasEntryQuizz,
  chapterHasTodoList,
  getChapterNotions,
  getContentPages,
  getQuestionById,
  inChapter,
} from './rules';

type MaybeChapter = Chapter | null | undefined;
type MaybeRecord = LessonActive | null | undefined;

const DEFAULT_THRESHOLD = 0.5;

// Questions

export const nbEntryQuizzQuestions = (chapter: MaybeChapter, lessonActive?: MaybeRecord): number =>
  quizzRules.nbQuestions(chapter?.entryQuizz, lessonActive);
export const nbEndQuizzQuestions = (chapter: MaybeChapter, lessonActive?: MaybeRecord): number =>
  quizzRules.nbQuestions(chapter?.quizz, lessonActive);
export const nbQuestions = (chapter: MaybeChapter, lessonActive?: MaybeRecord): number =>
  nbEntryQuizzQuestions(chapter, lessonActive) + nbEndQuizzQuestions(chapter, lessonActive);

/** Against the chapter's own question. */
export const isAnswerValid = memo((chapter: MaybeChapter, answer: Answer | undefined): boolean =>
  isAnswerValidForQuestion(getQuestionById(chapter, answer?._questionId), answer),
);

export const hasQuestionBeenSuccessfullyAnswered = (
  chapter: MaybeChapter,
  lessonActive: MaybeRecord,
  questionId: Id | undefined,
): boolean => isQuestionAnswerValid(getQuestionById(chapter, questionId), lessonActive);

export const nbCorrectAnswersByQuizzName = memo(
  (quizzName: QuizzName, chapter: MaybeChapter, lessonActive: MaybeRecord): number => {
    const quizz = chapter?.[quizzName];
    // Without questions nothing can be correct, so the record isn't read.
    if (!quizz?.questions?.length) return 0;
    // The record keeps the answers of the entry quiz apart from those of the end quiz.
    const answers =
      quizzName === QUIZZ_NAMES.BEFORE ? lessonActive?.entryQuizzAnswers : lessonActive?.answers;
    // The record holds answers for the whole lesson, so those of other chapters are sorted out
    // first. In a neutral quiz each answer that is left counts as correct; otherwise it is checked
    // against its question.
    return (answers ?? []).filter(
      (answer) =>
        inChapter(chapter, answer) &&
        (quizzRules.isQuizNeutral(quizz) ||
          isAnswerValidForQuestion(
            quizz.questions.find(({ _id }) => _id === answer._questionId),
            answer,
          )),
    ).length;
  },
);

export const nbCorrectAnswers = (chapter: MaybeChapter, lessonActive: MaybeRecord): number =>
  nbCorrectAnswersByQuizzName('entryQuizz', chapter, lessonActive) +
  nbCorrectAnswersByQuizzName('quizz', chapter, lessonActive);

/** The final answers to the chapter's questions. */
export const nbAnswers = (chapter: MaybeChapter, lessonActive: MaybeRecord): number =>
  [...(lessonActive?.entryQuizzAnswers ?? []), ...(lessonActive?.answers ?? [])].filter(
    (answer) => answer.endTimeStamp && inChapter(chapter, answer),
  ).length;

/**
 * Needs as many correct answers as the entry quiz has questions for this record.
 */
export const isChapterEntryQuizzCompleteSuccess = (
  chapter: MaybeChapter,
  lessonActive: MaybeRecord,
): boolean =>
  nbCorrectAnswersByQuizzName('entryQuizz', chapter, lessonActive) ===
  nbEntryQuizzQuestions(chapter, lessonActive);

/**
 * A quiz that the chapter lacks passes any rule given here, so the four functions below return
 * true for it.
 */
const whenThereIsOne =
  (quizzName: QuizzName, rule: typeof quizzRules.isQuizzCompleted) =>
  (chapter: MaybeChapter, lessonActive: MaybeRecord): boolean =>
    !chapter?.[quizzName] || rule(chapter[quizzName], lessonActive);

export const isEntryQuizzCompleted = whenThereIsOne('entryQuizz', quizzRules.isQuizzCompleted);
export const isEndQuizzCompleted = whenThereIsOne('quizz', quizzRules.isQuizzCompleted);
/**
 * True as well without an entry quiz; isChapterStarted therefore asks for the quiz first.
 */
export const isEntryQuizzStarted = whenThereIsOne('entryQuizz', quizzRules.isQuizzStarted);
export const isEndQuizzStarted = whenThereIsOne('quizz', quizzRules.isQuizzStarted);

// To-do lists

export const getNbMandatoryTaskInChapter = (chapter: MaybeChapter): number =>
  sumBy(getChapterNotions(chapter), getNbrOfMandatoryTasksInContentPage);

export const getNbMandatoryTaskInChapterByActivity = (chapter: MaybeChapter, contentPageId: Id): number => {
  // An id that isn't among the further pages falls back to the chapter, which is its own first
  // page.
  const page = chapter?.contentPages?.find(({ _id }) => _id === contentPageId) ?? chapter;
  return countMandatoryTasks(page?.todoList);
};

/**
 * A tracking of another chapter adds 0. The optional flag is read from the tracking, so for counts
 * that follow the author's present list it should have gone through getTodoListTracking.
 */
export const getNbMandatoryTasksDoneInTracking = (
  { _chapterId, tasksTracking = [] }: TodoListTracking,
  chapterId: Id | undefined,
): number =>
  _chapterId === chapterId ? tasksTracking.filter(({ optional, done }) => done && !optional).length : 0;

export const getNbrOfMandatoryTasksDoneInTodoList = (
  trackings: readonly TodoListTracking[] | undefined,
  chapterId: Id | undefined,
): number => sumBy(trackings, (tracking) => getNbMandatoryTasksDoneInTracking(tracking, chapterId));

/**
 * Brings each page's tracking in line with its present list, then compares the totals of the
 * chapter. Two mandatory tasks on one page and one on another need three ticks. Without a chapter
 * or a record the answer is false, even where no task is asked for.
 */
export const isTodoListCompleted = (chapter: MaybeChapter, lessonActive: MaybeRecord): boolean =>
  Boolean(chapter && lessonActive) &&
  getNbrOfMandatoryTasksDoneInTodoList(
    getChapterNotions(chapter).flatMap((page) => getTodoListTracking(page, lessonActive) ?? []),
    chapter?._id,
  ) === getNbMandatoryTaskInChapter(chapter);

// Pages

export const hasReadContent = (chapter: MaybeChapter, lessonActive: MaybeRecord): boolean =>
  Boolean(
    lessonActive?.viewedContent?.some(({ _chapterId, viewed }) => viewed && _chapterId === chapter?._id),
  );

export const hasViewedContentPage = (page: Page, lessonActive: MaybeRecord): boolean =>
  hasSeenContentPage({ lessonActive, contentPageId: page._id });

/**
 * An entry for one of the pages is enough, even when it isn't marked as viewed;
 * hasViewedContentPage does ask for that mark.
 */
export const hasStartedAtleastOneContent = (chapter: MaybeChapter, lessonActive: MaybeRecord): boolean => {
  const pages = getContentPages(chapter);
  return Boolean(
    lessonActive?.viewedContentPages?.some(({ _contentPageId }) =>
      pages.some(({ _id }) => _id === _contentPageId),
    ),
  );
};

/**
 * A chapter without a packaged course has nothing to wait for here.
 */
const isPackageDone = (chapter: MaybeChapter, lessonActive: MaybeRecord): boolean =>
  !isScorm(chapter) || isScormCompleted(chapter, lessonActive);

const areTasksDone = (chapter: MaybeChapter, lessonActive: MaybeRecord): boolean =>
  !chapterHasTodoList(chapter) || isTodoListCompleted(chapter, lessonActive);

/**
 * Having read the content is not enough when a package or mandatory tasks are still open.
 */
export const hasCompletedAllContents = (chapter: MaybeChapter, lessonActive: MaybeRecord): boolean =>
  isPackageDone(chapter, lessonActive) &&
  areTasksDone(chapter, lessonActive) &&
  hasReadContent(chapter, lessonActive);

/**
 * Place of the first page still to show, or -1. With `mustBeCompleted`, pages with a packaged course or with tasks
 * stay open until those are done; otherwise being viewed is enough.
 */
export const getFirstUnseenContentPageIndex = (
  chapter: MaybeChapter,
  lessonActive: MaybeRecord,
  mustBeCompleted = false,
): number => {
  // The chapter as a whole is asked first: once it is over, no page is offered, even if one of
  // them has no view of its own.
  const isOver = mustBeCompleted ? hasCompletedAllContents : hasReadContent;
  if (isOver(chapter, lessonActive)) return -1;
  const pages = getContentPages(chapter);
  // Package and tasks are judged for the whole chapter, so each page of that type stays open until
  // all of them are done.
  const isPackageOpen = mustBeCompleted && !isPackageDone(chapter, lessonActive);
  const areTasksOpen = mustBeCompleted && !areTasksDone(chapter, lessonActive);
  // Take three pages: a viewed video, a viewed to-do list with open tasks, and an unseen text.
  // With `mustBeCompleted` the result is 1, the list; without it the result is 2, the text.
  const open = pages.findIndex(
    (page) =>
      (page.type === 'scorm-offline' && isPackageOpen) ||
      (page.type === 'todo-list' && areTasksOpen) ||
      !hasViewedContentPage(page, lessonActive),
  );
  // The author took away the page on which the learner would have ended the chapter: it ends on the one before.
  return open < 0 ? pages.length - 1 : open;
};

// The chapter

const isDone = (
  chapter: MaybeChapter,
  lessonActive: MaybeRecord,
  isContentDone: typeof hasReadContent,
): boolean =>
  isFinished(lessonActive) ||
  (isEndQuizzCompleted(chapter, lessonActive) &&
    isEntryQuizzCompleted(chapter, lessonActive) &&
    (!chapterHasAnyContent(chapter) || isContentDone(chapter, lessonActive)));

/**
 * Reading is enough here; open tasks or an unfinished package don't hold it back, though both
 * quizzes must be completed.
 */
export const isChapterSeen = (chapter: MaybeChapter, lessonActive: MaybeRecord): boolean =>
  isDone(chapter, lessonActive, hasReadContent);

/**
 * Differs from being seen in that package and tasks must be done too.
 */
export const isChapterCompleted = (chapter: MaybeChapter, lessonActive: MaybeRecord): boolean =>
  isDone(chapter, lessonActive, hasCompletedAllContents);

/**
 * Each part is checked for existence before its progress, because a missing quiz counts as
 * started. Without that a chapter with no entry quiz would count as begun before the learner
 * opened it.
 */
export const isChapterStarted = (chapter: MaybeChapter, lessonActive: MaybeRecord): boolean =>
  isFinished(lessonActive) ||
  (chapterHasEndQuizz(chapter) && isEndQuizzStarted(chapter, lessonActive)) ||
  (chapterHasEntryQuizz(chapter) && isEntryQuizzStarted(chapter, lessonActive)) ||
  (chapterHasAnyContent(chapter) &&
    (hasStartedAtleastOneContent(chapter, lessonActive) || hasReadContent(chapter, lessonActive)));

/** Where questions are asked, the answers alone decide. */
export const isChapterSuccess = (chapter: MaybeChapter, lessonActive: MaybeRecord): boolean => {
  const asked = nbQuestions(chapter, lessonActive);
  if (asked > 0) {
    // A threshold of 0 or none becomes one half. At 0.5, 3 correct of 5 give 0.6 and pass, while 2
    // of 5 give 0.4 and fail. The division is safe from zero because of the check above.
    const threshold = chapter?.validationThreshold || DEFAULT_THRESHOLD;
    return nbCorrectAnswers(chapter, lessonActive) / asked >= threshold;
  }
  // Without questions the content decides. A finished record stands in for having completed the
  // content, but not for success in the package or for the mandatory tasks.
  return (
    (!isScorm(chapter) || isScormSuccess(chapter, lessonActive)) &&
    areTasksDone(chapter, lessonActive) &&
    (isFinished(lessonActive) || hasCompletedAllContents(chapter, lessonActive))
  );
};

/**
 * The list of chapters matters for this one type of validation; under another type the answer is
 * false even if the chapter is listed.
 */
export const isCurrentChapterToValidate = (lesson: Lesson | undefined, chapterId: Id): boolean =>
  lesson?.validationParams?.type === 'selected-notions-success' &&
  Boolean(lesson.validationParams._chapterIds?.includes(chapterId));

/**
 * One unit for each page and for each question selected for this record, the same units that
 * getNbOfElementsCompletedInChapter counts.
 */
export const getNbOfElementsToCompleteInChapter = (
  chapter: MaybeChapter,
  lessonActive: MaybeRecord,
): number =>
  getContentPages(chapter).length +
  quizzRules.selectedQuestions(chapter?.entryQuizz, lessonActive).length +
  quizzRules.selectedQuestions(chapter?.quizz, lessonActive).length;

const isPageCompleted =
  (chapter: MaybeChapter, lessonActive: MaybeRecord) =>
  (page: Page): boolean => {
    // Here each to-do list is judged by its own tasks, so one page can be complete while another
    // list in the chapter is still open. A package is judged through the chapter.
    if (page.type === 'todo-list') return hasDoneAllMandatoryTasksInContentPage(page, lessonActive);
    return page.type === 'scorm-offline'
      ? isScormCompleted(chapter, lessonActive)
      : hasViewedContentPage(page, lessonActive);
  };

export const getNbOfElementsCompletedInChapter = (
  chapter: MaybeChapter,
  lessonActive: MaybeRecord,
): number => {
  const pages = getContentPages(chapter);
  // Completion is recorded for the chapter, so once it is reached all pages count, including one
  // without a view of its own. This keeps the count from staying below the total after the end.
  const completedPages = hasCompletedAllContents(chapter, lessonActive)
    ? pages
    : pages.filter(isPageCompleted(chapter, lessonActive));
  // Answers without an end time don't count yet. With three pages and two questions, one page done
  // and one final answer make 2 of 5.
  return nbAnswers(chapter, lessonActive) + completedPages.length;
};

// Points

export const chapterSuccessPoints = (chapter: MaybeChapter): number =>
  (isScorm(chapter) && getScormMaxPoints(chapter)) || chapter?.points || 0;

/** The most that the chapter can give. */
export const getPoints = (chapter: MaybeChapter, isWithoutChapterPoints = false): number =>
  (isWithoutChapterPoints ? 0 : chapterSuccessPoints(chapter)) +
  (chapterHasEntryQuizz(chapter) ? quizzRules.getPoints(chapter?.entryQuizz, true) : 0) +
  (chapterHasEndQuizz(chapter) ? quizzRules.getPoints(chapter?.quizz) : 0);
