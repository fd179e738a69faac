/*
 * Finds a learner's place in a lesson and measures how much of it is done. Each chapter is played
 * as entry quiz, pages, end quiz, and empty parts or chapters are passed over. Searches for open
 * work read the learner's record and stop at the first step still to do, while the walk to the
 * next step ignores whether it was done. Progress divides the completed steps by the required
 * ones, unless the lesson takes its figure from elsewhere. Nothing here changes the lesson or the
 * record, and an index of -1 tells callers that there is no step.
 */
import { delay, type Observable, of } from 'rxjs';
import { memo } from '@/helpers/memo';
import type { Page } from '../chapter/contentPages';
import {
  getFirstUnseenContentPageIndex,
  getNbOfElementsCompletedInChapter,
  getNbOfElementsToCompleteInChapter,
  isChapterCompleted,
} from '../chapter/progress';
import {
  chapterHasAnyContent,
  chapterHasEndQuizz,
  chapterHasEntryQuizz,
  getContentPages,
} from '../chapter/rules';
import {
  getChapterContentPages,
  getChapterEndQuizzQuestions,
  getChapterEntryQuizzQuestions,
} from '../chapter/steps';
import { sumBy } from '../collections';
import { isFinished } from '../progress/achievement';
import {
  getFirstUnansweredQuizzQuestion,
  getNbQuestionAnsweredInQuizz,
  getNbQuestionSucceededInQuizz,
  isEvaluationCompleted,
} from '../quiz/rules';
import type { QuizzName } from '../quiz/vocabularies';
import type { Id } from '../records/common';
import type { Chapter } from '../records/lessons';
import type { LessonActive } from '../records/progress';
import type { Quizz, QuizzQuestion } from '../records/questions';
import { getLessonChapters, isAdaptiveLesson, isExternalContent } from './getters';
import type { DecoratedLesson } from './types';

type MaybeLesson = DecoratedLesson | null | undefined;
type MaybeRecord = LessonActive | null | undefined;
type MaybeChapter = Chapter | null | undefined;

/**
 * The quiz names are also the keys under which a chapter holds its quizzes, which `findNextJump`
 * makes use of.
 */
export type StepKind = QuizzName | 'contentPage';

/** One question or one page of a lesson. Places count from 0; -1 where there is no such step. */
export interface LessonStep {
  readonly chapterIndex: number;
  /**
   * Missing when there is no step to show; `getStartFrom` and `getLastContentOfLesson` recognise
   * an empty chapter by this.
   */
  readonly contentType?: StepKind;
  readonly contentIndex: number;
  /**
   * Set by the searches for open work and at the start of a chapter; a step found further on in
   * the same chapter by `getNextLessonContent` leaves it out.
   */
  readonly isFirstContentOfChapter?: boolean;
  /**
   * The type of the page, filled in for pages only. The search for open work does not set it.
   */
  readonly activityType?: string;
}

/**
 * A place within one chapter, before the chapter's own index is known.
 * `getFirstIncompleteContentOrQuestion` turns `activityIndex` into `contentIndex`.
 */
interface ChapterStep {
  readonly contentType?: StepKind;
  readonly activityIndex: number;
  readonly activityId?: Id;
  readonly activityType?: string;
  readonly content?: Quizz;
  readonly isFirstContentOfChapter?: boolean;
}

/**
 * Lets callers test `activityIndex >= 0` without checking for undefined first.
 */
const NO_STEP: ChapterStep = { activityIndex: -1 };

// How far?

export const getNbrOfActivitiesToComplete = memo((lesson: MaybeLesson, lessonActive: MaybeRecord): number =>
  lessonActive
    ? sumBy(getLessonChapters(lesson), (chapter) => getNbOfElementsToCompleteInChapter(chapter, lessonActive))
    : 0,
);

export const getNbrOfCompletedActivities = memo((lesson: MaybeLesson, lessonActive: MaybeRecord): number => {
  if (!lessonActive) return 0;
  // A finished lesson counts every required step as completed, even one that was left open, so
  // both counts agree.
  return isFinished(lessonActive)
    ? getNbrOfActivitiesToComplete(lesson, lessonActive)
    : sumBy(getLessonChapters(lesson), (chapter) => getNbOfElementsCompletedInChapter(chapter, lessonActive));
});

/** A lesson with a minimum time reads 100 only once it is finished. */
const MOST_BEFORE_THE_TIME_IS_UP = 95;

/** From 0 to 100. */
export const getLessonProgression = (lesson: MaybeLesson, lessonActive: MaybeRecord): number => {
  // The order of these cases matters, as the first that fits decides. An adaptive lesson, for
  // example, keeps the figure from `stats` even when its record is finished.
  if (!lesson || !lessonActive) return 0;
  if (isExternalContent({ lesson })) return lessonActive.achieved ?? 0;
  const progressKnownToService = lessonActive.stats?.progressInPercent || 0;
  if (isAdaptiveLesson(lesson)) return progressKnownToService;
  if (isFinished(lessonActive) || lesson.useExternalResults) return lessonActive.achieved ?? 0;
  // Without chapters there is nothing to count. A `keptProgress` of 0 is still used, since only
  // null and undefined fall through to the other figure.
  if (!getLessonChapters(lesson).length) return lesson.keptProgress ?? progressKnownToService;
  const total = getNbrOfActivitiesToComplete(lesson, lessonActive);
  // With 5 of 6 steps done this gives 83. A total of 0 stays 0, which avoids dividing zero by zero
  // and returning NaN.
  const progression = total && Math.round((getNbrOfCompletedActivities(lesson, lessonActive) * 100) / total);
  // All steps done would read 100 but is held at 95 here; 83 stays 83. A finished record has
  // already returned above.
  return lesson.timeManagement?.hasMinimumTimeToFinish
    ? Math.min(progression, MOST_BEFORE_THE_TIME_IS_UP)
    : progression;
};

/**
 * One entry in one of the lists is enough. Empty lists count as not started, just like missing
 * ones.
 */
export const hasStartedLesson = (lessonActive: MaybeRecord): boolean =>
  [
    lessonActive?.entryQuizzAnswers,
    lessonActive?.answers,
    lessonActive?.viewedContent,
    lessonActive?.viewedContentPages,
  ].some((entries) => entries?.length);

/**
 * `maxRetry` counts attempts in all, the first included: with 2, attempt 1 leaves one more and
 * attempt 2 leaves none. A missing or zero `maxRetry` allows no retry.
 */
export const canRetryLesson = (lesson: MaybeLesson, lessonActive: MaybeRecord): boolean =>
  Boolean(lesson?.maxRetry) && (lesson?.maxRetry ?? 0) - (lessonActive?.attemptNumber ?? 1) > 0;

// Ends of a chapter

export const getFirstContentOfChapter = (chapter: MaybeChapter): Partial<LessonStep> => {
  // The checks follow play order. A chapter without any step gives an empty object, and the
  // missing `contentType` makes `getStartFrom` move on to the next chapter.
  if (chapterHasEntryQuizz(chapter)) return { contentType: 'entryQuizz', contentIndex: 0 };
  const [firstPage] = getChapterContentPages(chapter);
  if (firstPage) return { contentType: 'contentPage', contentIndex: 0, activityType: firstPage.type };
  return chapterHasEndQuizz(chapter) ? { contentType: 'quizz', contentIndex: 0 } : {};
};

export const getLastContentOfChapter = (
  chapter: MaybeChapter,
  lessonActive: MaybeRecord,
): Partial<LessonStep> => {
  // Listed against play order, so that the first list with entries holds the chapter's last step.
  // Two end questions, for example, give 'quizz' with index 1.
  const lists: readonly (readonly [StepKind, readonly unknown[]])[] = [
    ['quizz', getChapterEndQuizzQuestions(chapter, lessonActive)],
    ['contentPage', getChapterContentPages(chapter)],
    ['entryQuizz', getChapterEntryQuizzQuestions(chapter, lessonActive)],
  ];
  const last = lists.find(([, steps]) => steps.length);
  return last ? { contentType: last[0], contentIndex: last[1].length - 1 } : {};
};

/** Where somebody waits who has done everything. */
export const getLastContentOfLesson = (
  lesson: MaybeLesson,
  lessonActive: MaybeRecord,
): Partial<LessonStep> & { readonly chapterIndex: number } => {
  // The index is attached before the search, so it still refers to the place in the whole lesson.
  const ends = getLessonChapters(lesson).map((chapter, chapterIndex) => ({
    ...getLastContentOfChapter(chapter, lessonActive),
    chapterIndex,
  }));
  // When no chapter has a step, the last chapter is returned without a `contentType`; a lesson
  // without chapters gives -1.
  return ends.findLast(({ contentType }) => contentType) ?? { chapterIndex: ends.length - 1 };
};

/** The first step from this chapter on: one that its author left empty is passed over. */
const getStartFrom = (lesson: MaybeLesson, chapterIndex: number): LessonStep | undefined => {
  // All chapters are mapped, including those before the starting point, so that the index found is
  // valid for the lesson and needs no shifting.
  const starts = getLessonChapters(lesson).map(getFirstContentOfChapter);
  const index = starts.findIndex(({ contentType }, place) => place >= chapterIndex && contentType);
  return index < 0
    ? undefined
    : { contentIndex: 0, ...starts[index], chapterIndex: index, isFirstContentOfChapter: true };
};

// What is still to do?

const findOpenQuestion = (
  quizz: Quizz | undefined,
  contentType: QuizzName,
  played: readonly QuizzQuestion[],
  lessonActive: MaybeRecord,
): ChapterStep | undefined => {
  // A quiz without questions is never open for an answer, so the lookup is skipped and -1 stands
  // for none.
  const unanswered = quizz?.questions?.length ? getFirstUnansweredQuizzQuestion(quizz, lessonActive) : -1;
  // A test that was answered to its end still has to be handed in there.
  const isWaiting = quizz?.type === 'evaluation' && !isEvaluationCompleted({ quizz, lessonActive });
  // A test with two answered questions that was not handed in gives 2 - 1 = 1, its last question.
  // If no question is played, the result is -1 and the next line returns undefined.
  const activityIndex = unanswered < 0 && isWaiting ? played.length - 1 : unanswered;
  if (activityIndex < 0) return undefined;
  // The index is applied to `played`, so it has to count the questions in the order of that list.
  return { contentType, activityIndex, activityId: played[activityIndex]?._id, content: quizz };
};

const findOpenPage = (
  chapter: MaybeChapter,
  lessonActive: MaybeRecord,
  mustBeCompleted: boolean,
): ChapterStep | undefined => {
  // A chapter without content has no page to offer, whatever the record says.
  const activityIndex = chapterHasAnyContent(chapter)
    ? getFirstUnseenContentPageIndex(chapter, lessonActive, mustBeCompleted)
    : -1;
  if (activityIndex < 0) return undefined;
  return {
    contentType: 'contentPage',
    activityIndex,
    activityId: getContentPages(chapter)[activityIndex]?._id,
  };
};

/** `contentPagesShouldBeCompleted`: packaged courses and tasks count as done only when they are completed. */
export const getFirstIncompleteActivityOfChapter = memo(
  (
    chapter: MaybeChapter,
    lessonActive: MaybeRecord,
    contentPagesShouldBeCompleted?: boolean,
  ): ChapterStep => {
    const hasEntryQuizz = chapterHasEntryQuizz(chapter);
    // Passes undefined on, so that the chain of `??` below can try the next list. The flag is true
    // only for index 0 of the first list that the chapter has.
    const asFirstWhen = (step: ChapterStep | undefined, isFirstList: boolean): ChapterStep | undefined =>
      step && { ...step, isFirstContentOfChapter: isFirstList && step.activityIndex === 0 };
    // The order is play order, and each search runs only if the ones before it found nothing open.
    // Pages therefore come up only after the entry quiz, and the end quiz only after the pages.
    return (
      asFirstWhen(
        findOpenQuestion(
          chapter?.entryQuizz,
          'entryQuizz',
          getChapterEntryQuizzQuestions(chapter, lessonActive),
          lessonActive,
        ),
        true,
      ) ??
      asFirstWhen(
        findOpenPage(chapter, lessonActive, contentPagesShouldBeCompleted ?? false),
        !hasEntryQuizz,
      ) ??
      asFirstWhen(
        findOpenQuestion(
          chapter?.quizz,
          'quizz',
          getChapterEndQuizzQuestions(chapter, lessonActive),
          lessonActive,
        ),
        !hasEntryQuizz && !chapterHasAnyContent(chapter),
      ) ??
      NO_STEP
    );
  },
);

interface Search {
  readonly lesson: MaybeLesson;
  readonly lessonActive: MaybeRecord;
  /**
   * Left out, it counts as false.
   */
  readonly contentPagesShouldBeCompleted?: boolean;
}

export const getFirstIncompleteActivityOfNextChapters = ({
  lesson,
  lessonActive,
  currentChapterIndex,
  contentPagesShouldBeCompleted,
}: Search & { readonly currentChapterIndex: number }): ChapterStep & { readonly chapterIndex: number } => {
  const chapters = getLessonChapters(lesson);
  // Starts behind the current chapter and does not wrap round, so open steps in earlier chapters
  // are not reported. An index of -1 searches the whole lesson.
  for (let chapterIndex = currentChapterIndex + 1; chapterIndex < chapters.length; chapterIndex += 1) {
    const step = getFirstIncompleteActivityOfChapter(
      chapters[chapterIndex],
      lessonActive,
      contentPagesShouldBeCompleted,
    );
    if (step.activityIndex >= 0) return { ...step, chapterIndex };
  }
  return { ...NO_STEP, chapterIndex: -1 };
};

/** Where the learner goes on with the lesson. */
export const getFirstIncompleteContentOrQuestion = ({
  lesson,
  lessonActive,
  contentPagesShouldBeCompleted,
}: Search): LessonStep => {
  const chapters = getLessonChapters(lesson);
  // An untouched record needs no search for open work: the first chapter with content is the place
  // to begin.
  if (chapters.length && !hasStartedLesson(lessonActive))
    // A lesson that holds nothing yet still has covers to show.
    return getStartFrom(lesson, 0) ?? { contentIndex: -1, chapterIndex: 0, isFirstContentOfChapter: true };
  for (const [chapterIndex, chapter] of chapters.entries()) {
    // A completed chapter is skipped as a whole, without looking for single open steps inside it.
    const { contentType, activityIndex, isFirstContentOfChapter } = isChapterCompleted(chapter, lessonActive)
      ? NO_STEP
      : getFirstIncompleteActivityOfChapter(chapter, lessonActive, contentPagesShouldBeCompleted);
    if (activityIndex >= 0)
      return { contentType, contentIndex: activityIndex, chapterIndex, isFirstContentOfChapter };
  }
  // Reached when nothing is open, and also for a lesson without chapters.
  return { contentIndex: -1, chapterIndex: -1, isFirstContentOfChapter: false };
};

// What follows?

const findNextInChapter = (
  chapter: MaybeChapter,
  lessonActive: MaybeRecord,
  contentType: StepKind,
  contentIndex: number,
): Omit<LessonStep, 'chapterIndex'> | undefined => {
  const pages = getChapterContentPages(chapter);
  // The order of this array is the play order on which the search below depends.
  const lists = [
    { kind: 'entryQuizz', steps: getChapterEntryQuizzQuestions(chapter, lessonActive) },
    { kind: 'contentPage', steps: pages },
    { kind: 'quizz', steps: getChapterEndQuizzQuestions(chapter, lessonActive) },
  ] as const;
  const current = lists.findIndex(({ kind }) => kind === contentType);
  // Slicing drops the lists already played, so offset 0 is the list that holds the current step.
  for (const [offset, { kind, steps }] of lists.slice(current).entries()) {
    // Only the current list goes on from the given index; later ones start at 0. After the single
    // question of an entry quiz, place 1 is past its end and the search moves to page 0.
    const place = offset === 0 ? contentIndex + 1 : 0;
    if (place < steps.length)
      return {
        contentType: kind,
        contentIndex: place,
        ...(kind === 'contentPage' && { activityType: pages[place]?.type }),
      };
  }
  return undefined;
};

/** The next step in play order, done or not. */
export const getNextLessonContent = ({
  lesson,
  chapterIndex,
  lessonActive = lesson?.lessonActive,
  contentType,
  contentIndex = -1,
}: {
  readonly lesson: MaybeLesson;
  readonly chapterIndex: number;
  /**
   * When left out, the record attached to the lesson is used. An explicit null is kept as no
   * record.
   */
  readonly lessonActive?: MaybeRecord;
  readonly contentType?: StepKind;
  /**
   * The default of -1 together with a `contentType` leads to the first entry of that list, as -1 +
   * 1 is 0.
   */
  readonly contentIndex?: number;
}): LessonStep => {
  const chapter = getLessonChapters(lesson)[chapterIndex];
  const next = contentType && findNextInChapter(chapter, lessonActive, contentType, contentIndex);
  if (next) return { ...next, chapterIndex };
  // With a `contentType` the chapter has been played to its end, so the search starts one chapter
  // later. Without it the caller has not entered the chapter yet, and its own first step counts.
  return (
    getStartFrom(lesson, contentType ? chapterIndex + 1 : chapterIndex) ?? {
      chapterIndex: -1,
      contentIndex: -1,
    }
  );
};

/** Where a question sits; the end quiz is looked at first. */
export const findNextJump = ({
  lesson,
  questionId,
}: {
  readonly lesson: MaybeLesson;
  readonly questionId: Id | undefined;
}): { readonly chapterIdx: number; readonly questionIdx?: number; readonly quizzName?: QuizzName } => {
  for (const [chapterIdx, chapter] of getLessonChapters(lesson).entries()) {
    // Both quizzes of a chapter are checked before the next chapter, so an entry quiz in an
    // earlier chapter wins over an end quiz in a later one.
    for (const quizzName of ['quizz', 'entryQuizz'] as const) {
      const questionIdx = chapter[quizzName]?.questions?.findIndex(({ _id }) => _id === questionId) ?? -1;
      if (questionIdx >= 0) return { chapterIdx, questionIdx, quizzName };
    }
  }
  return { chapterIdx: -1 };
};

/**
 * A percentage. Both comparisons with it are strict, so exactly half is not enough to move.
 */
const HALF = 50;
/**
 * In milliseconds, as `delay` expects.
 */
const PAUSE_BEFORE_REPEATING = 1000;

/** After an entry quiz: on to the next chapter, back to the one before, or once more through the same. */
export const computeNextStep = ({
  lessonActive,
  lesson,
  chapterIdx,
}: {
  readonly lessonActive: MaybeRecord;
  readonly lesson: MaybeLesson;
  readonly chapterIdx: number;
}): Observable<number> => {
  const quizz = getLessonChapters(lesson)[chapterIdx]?.entryQuizz;
  const answered = getNbQuestionAnsweredInQuizz({ quizz, lessonActive });
  // Stays where it is when nothing was answered or no chapter follows. The first check also keeps
  // the division below from having 0 as its divisor.
  if (!answered || isLastChapter(lesson, chapterIdx)) return of(chapterIdx);
  // Success is measured against the answered questions, coverage against the whole quiz. With 4
  // questions, 3 answered and 2 right, success is 66.7 and coverage 75, so the learner moves on.
  const success = (getNbQuestionSucceededInQuizz(quizz, lessonActive) * 100) / answered;
  const coverage = (answered * 100) / (quizz?.questions.length ?? 1);
  if (success > HALF && coverage > HALF) return of(chapterIdx + 1);
  // Going back takes no right answer at all, enough coverage and a chapter to go back to.
  if (success === 0 && chapterIdx > 0 && coverage > HALF) return of(chapterIdx - 1);
  // The same index is emitted after a pause, while the other outcomes are emitted at once. With 2
  // of 4 questions answered, coverage is exactly 50 and the chapter is repeated.
  return of(chapterIdx).pipe(delay(PAUSE_BEFORE_REPEATING));
};

/**
 * The index may come as text, so it is parsed first: '1' is the last chapter of a lesson with two.
 */
export const isLastChapter = (lesson: MaybeLesson, chapterIndex: number | string): boolean =>
  Number.parseInt(String(chapterIndex), 10) === getLessonChapters(lesson).length - 1;

/** Page numbers count from 1; 0 is the chapter itself. */
export const getCurrentChapter = (
  lesson: MaybeLesson,
  chapterIndex: number,
  pageNumber?: number,
): Page | undefined => {
  const chapter = getLessonChapters(lesson)[chapterIndex];
  // Page number 1 reads `contentPages[0]`; both 0 and a missing number give the chapter.
  return pageNumber ? chapter?.contentPages?.[pageNumber - 1] : chapter;
};

/**
 * An entry is either a question or a page, so only one of the two pairs of fields is filled.
 */
export interface ContentOrQuestion {
  readonly chapterId: Id;
  readonly questionId?: Id;
  readonly question?: QuizzQuestion;
  readonly contentPageId?: Id;
  readonly contentPage?: Page;
}

export const getAllChapterContentsAndQuestions = memo(
  (chapter: MaybeChapter, lessonActive: MaybeRecord): readonly ContentOrQuestion[] => {
    if (!chapter) return [];
    const chapterId = chapter._id;
    const listQuestions = (questions: readonly QuizzQuestion[]): readonly ContentOrQuestion[] =>
      questions.map((question) => ({ chapterId, questionId: question._id, question }));
    // The order is play order, which readers of the flat list can rely on.
    return [
      ...listQuestions(getChapterEntryQuizzQuestions(chapter, lessonActive)),
      ...getContentPages(chapter).map((contentPage) => ({
        chapterId,
        contentPageId: contentPage._id,
        contentPage,
      })),
      ...listQuestions(getChapterEndQuizzQuestions(chapter, lessonActive)),
    ];
  },
);

/**
 * Joins the chapters in lesson order; each entry keeps its `chapterId`, so its origin is not lost.
 */
export const getAllLessonContentsAndQuestions = memo(
  (lesson: MaybeLesson, lessonActive: MaybeRecord): readonly ContentOrQuestion[] =>
    getLessonChapters(lesson).flatMap((chapter) => getAllChapterContentsAndQuestions(chapter, lessonActive)),
);
