/*
 * Builds thunks that turn a place in a lesson, such as a question or a content page, into nested
 * navigation params. Those with lesson params mainly go through openLesson, which decides whether
 * the open lesson may stay; the simple ones navigate by screen name and carry no lesson params.
 * Small helpers shape the params alike for both kinds: the chapter index for the chapter screen,
 * with the inner screen and its params beside it.
 */
import { navigate, pushPage, replace } from '@/common/navigation/navigationService';
import {
  LESSON_CHAPTER_STACK_ROUTES as CHAPTER,
  LESSON_STACK_ROUTES as LESSON,
  MAIN_STACK_ROUTES,
  type RouteName,
} from '@/common/navigation/routes';
import type { StepKind } from '@/core/model/lesson/progression';
import type { Id } from '@/core/model/records/common';
import type { Thunk } from '@/core/store/types';
import { isBrowserBuild } from '@/platform/isBrowserBuild';
import { getAddressParams, type LessonParams } from './lessonParams';
import { openLesson } from './openLesson';

// The ones with lesson params work from anywhere; the "simple" ones move inside a lesson that is open.

interface QuestionPlace {
  readonly chapterIndex?: number;
  readonly quizzName?: StepKind;
  readonly questionIndex?: number;
}
interface PagePlace {
  readonly chapterIndex?: number;
  readonly contentPageIndex?: number;
}
export interface ActivityPlace {
  readonly chapterIndex: number;
  readonly contentType?: StepKind;
  readonly contentIndex?: number;
}

/**
 * Whatever is not 'entryQuizz', undefined too, leads to the end quiz.
 */
const getQuizzScreen = (quizzName: StepKind | undefined): RouteName =>
  quizzName === 'entryQuizz' ? CHAPTER.EntryQuizz : CHAPTER.EndQuizz;

/**
 * For { chapterIndex: 2, quizzName: 'entryQuizz' } this gives chapterIndex 2, the entry quiz as
 * screen and questionIndex 0 in the inner params. The defaults also catch an explicit undefined,
 * which callers pass on when they have no index.
 */
const questionParams = ({ chapterIndex = 0, quizzName, questionIndex = 0 }: QuestionPlace) => ({
  chapterIndex,
  screen: getQuizzScreen(quizzName),
  params: { questionIndex },
});
const pageParams = ({ chapterIndex = 0, contentPageIndex = 0 }: PagePlace) => ({
  chapterIndex,
  screen: CHAPTER.ContentPage,
  params: { contentPageIndex },
});

/**
 * The screen and the inner params come after the spread, so they win over fields of the same name
 * in lessonParams.
 */
const openChapterStep = (lessonParams: LessonParams, params: object): void =>
  openLesson({ ...lessonParams, screen: LESSON.Chapter, params });

/**
 * The place is taken out of the argument so that the rest goes to the lesson as its own params,
 * which openLesson compares with those of the open one.
 */
export const goToLessonQuizz =
  ({ quizzName, questionIndex, chapterIndex, ...lessonParams }: QuestionPlace & LessonParams): Thunk =>
  () =>
    openChapterStep(lessonParams, questionParams({ quizzName, questionIndex, chapterIndex }));

export const goToLessonQuizzSimple =
  (place: QuestionPlace): Thunk =>
  () =>
    navigate(LESSON.Chapter, questionParams(place));

export const goToLessonContentPage =
  ({ chapterIndex, contentPageIndex, ...lessonParams }: PagePlace & LessonParams): Thunk =>
  () =>
    openChapterStep(lessonParams, pageParams({ chapterIndex, contentPageIndex }));

export const goToLessonContentPageSimple =
  (place: PagePlace): Thunk =>
  () =>
    navigate(LESSON.Chapter, pageParams(place));

/**
 * Takes the screen first and returns a thunk creator, so the three exports below differ just in
 * the screen. The chapter index goes to the chapter screen, and the inner screen gets no params.
 */
const opensChapterScreen =
  (screen: RouteName) =>
  ({ chapterIndex = 0, ...lessonParams }: { readonly chapterIndex?: number } & LessonParams): Thunk =>
  () =>
    openChapterStep(lessonParams, { chapterIndex, screen });

export const goToLessonChapterStartPage = opensChapterScreen(CHAPTER.ChapterStart);
export const goToLessonChapterLoading = opensChapterScreen(CHAPTER.Loading);
export const goToLessonChapterDiagnostic = opensChapterScreen(CHAPTER.DiagnosticSummary);

export const goToLessonChapterStartPageSimple =
  ({ chapterIndex }: { readonly chapterIndex: number }): Thunk =>
  () => {
    // navigate returns to a chapter screen that the stack holds, while pushPage adds another on
    // top, so outside the browser the way back leads to the earlier one.
    const open = isBrowserBuild ? navigate : pushPage;
    open(LESSON.Chapter, { chapterIndex, screen: CHAPTER.ChapterStart });
  };

export const goToLessonChapterDiagnosticSimple =
  ({ chapterIndex, quizzName }: { readonly chapterIndex: number; readonly quizzName: StepKind }): Thunk =>
  () =>
    navigate(LESSON.Chapter, { chapterIndex, screen: CHAPTER.DiagnosticSummary, params: { quizzName } });

export const goToLessonActivity =
  ({ chapterIndex, contentIndex, contentType, ...lessonParams }: ActivityPlace & LessonParams): Thunk =>
  (dispatch) => {
    // contentIndex counts pages or questions, depending on contentType: { contentType:
    // 'entryQuizz', contentIndex: 3 } opens the entry quiz at questionIndex 3. Without a
    // contentType nothing is dispatched.
    if (contentType === 'contentPage')
      dispatch(goToLessonContentPage({ ...lessonParams, chapterIndex, contentPageIndex: contentIndex }));
    else if (contentType)
      dispatch(
        goToLessonQuizz({
          ...lessonParams,
          chapterIndex,
          quizzName: contentType,
          questionIndex: contentIndex,
        }),
      );
  };

export const goToLessonActivitySimple =
  ({ chapterIndex, contentIndex, contentType }: ActivityPlace): Thunk =>
  (dispatch) => {
    if (contentType === 'contentPage')
      dispatch(goToLessonContentPageSimple({ chapterIndex, contentPageIndex: contentIndex }));
    else if (contentType)
      dispatch(goToLessonQuizzSimple({ chapterIndex, quizzName: contentType, questionIndex: contentIndex }));
  };

export const goToLessonDiagnostic =
  (lessonId: Id): Thunk =>
  () =>
    openLesson({ lessonId, screen: LESSON.DiagnosticSummary, params: { lessonId } });

export const goToLessonEndPage =
  (lessonParams: LessonParams): Thunk =>
  () =>
    openLesson({ ...lessonParams, screen: LESSON.Finish });

export const goToLessonEndPageSimple = (): Thunk => () => navigate(LESSON.Finish);

export const goToBattleStart =
  (lessonParams: LessonParams): Thunk =>
  () =>
    openLesson({ ...lessonParams, screen: LESSON.BattleStart });

export const goToLessonSession =
  ({
    replaceNavigation = false,
    ...lessonParams
  }: { readonly replaceNavigation?: boolean } & LessonParams): Thunk =>
  () => {
    const { sessionId } = lessonParams;
    // sessionId goes in twice: among the lesson's params, by which openLesson tells records apart,
    // and to the session screen itself.
    const params = { ...lessonParams, screen: LESSON.Session, params: { sessionId } };
    // replace skips the comparison with the open lesson. The flag was taken out of lessonParams
    // above, so it does not end up in the route's params.
    if (replaceNavigation) replace(MAIN_STACK_ROUTES.Lesson, params);
    else openLesson(params);
  };

/**
 * Goes to the end page by its own name, past openLesson, so the lesson is not compared with the
 * open one.
 */
export const finishChallenge =
  (lesson: { readonly _id: Id }, challenge: LessonParams['challenge']): Thunk =>
  () =>
    navigate(LESSON.Finish, { lessonId: lesson._id, ...getAddressParams({ challenge }) });

/** Shows the same quiz as it is in another attempt, in the place of the open one. */
export const goToReviewLessonQuiz =
  ({ chapterIndex, quizzName, questionIndex, ...lessonParams }: QuestionPlace & LessonParams): Thunk =>
  () =>
    replace(MAIN_STACK_ROUTES.Lesson, {
      ...lessonParams,
      screen: LESSON.Chapter,
      params: questionParams({ chapterIndex, quizzName, questionIndex }),
    });
