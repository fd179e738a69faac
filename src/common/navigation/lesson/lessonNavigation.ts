/*
 * Decides which page of a lesson comes next and dispatches the route action that opens it. The
 * exported thunks first build a context from the state and the params: the lesson, the record that
 * is played, whether it is achieved and whether covers may show. Opening and redirecting search
 * the lesson for its first open step; moving on looks at the current chapter first, and hands over
 * when that chapter or an achieved lesson has nothing more. In the answers of `progression` a
 * chapter index below zero means that nothing was found. No result is kept between calls, so
 * progress must be in the store before the next step is asked for.
 */
import { isPreviewEnvironment } from '@/core/context/appParamsSelectors';
import { shouldHideNotions } from '@/core/learner-api/display/activityLists';
import { getBattleFromClientId, getUserBattleLessonActive } from '@/core/model/battle/rules';
import { isChapterSeen, isChapterStarted } from '@/core/model/chapter/progress';
import { allChaptersCompleted, allChaptersSeen, getLessonChapters } from '@/core/model/lesson/getters';
import * as progression from '@/core/model/lesson/progression';
import { getLessonFromId } from '@/core/model/lesson/sources';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { isMinimumTimeLeft } from '@/core/model/progress/recordSelectors';
import { isAchieved } from '@/core/model/progress/scoring';
import { isLastQuestionDiagnostic, selectedQuestions } from '@/core/model/quiz/rules';
import type { QuizzName } from '@/core/model/quiz/vocabularies';
import type { Ms } from '@/core/model/records/common';
import type { LessonActive } from '@/core/model/records/progress';
import type { AppState } from '@/core/store/state/AppState';
import type { Thunk } from '@/core/store/types';
import { closeLesson } from './closeLesson';
import type { LessonParams } from './lessonParams';
import * as routes from './routeActions';
import { isResultUnseen } from './unseenResults';

interface OpeningOptions {
  readonly skipChapterStartPage?: boolean;
  readonly reviewMode?: boolean;
}

interface Context {
  readonly lesson?: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  readonly isLessonAchieved: boolean;
  /** Chapters open with their cover page. */
  readonly canShowNotionPage: boolean;
}

const getContext = (
  state: AppState,
  params: LessonParams & Pick<OpeningOptions, 'skipChapterStartPage'>,
): Context => {
  const { lessonId, sessionId, selectedBattleId, reviewedUserId, reviewedLessonActiveId } = params;
  const lesson = getLessonFromId(state, lessonId, sessionId, reviewedUserId, reviewedLessonActiveId);
  // In a battle the signed-in user's record of that battle counts, not the one that comes with the
  // lesson.
  const lessonActive = selectedBattleId
    ? getUserBattleLessonActive(getBattleFromClientId(state, selectedBattleId), state.userProfile._id)
    : lesson?.lessonActive;
  // A preview shows covers even where `skipChapterStartPage` or hidden notions would leave them
  // out.
  return {
    lesson,
    lessonActive,
    isLessonAchieved: isAchieved(lesson, lessonActive),
    canShowNotionPage:
      isPreviewEnvironment(state) || !(params.skipChapterStartPage || shouldHideNotions(lesson)),
  };
};

const getLastActivity = ({ lesson, lessonActive }: Context): routes.ActivityPlace =>
  progression.getLastContentOfLesson(lesson, lessonActive);

/**
 * Content pages count here: one that isn't completed is an open step just like a question.
 */
const findOpenStep = ({ lesson, lessonActive }: Context): progression.LessonStep =>
  progression.getFirstIncompleteContentOrQuestion({
    lesson,
    lessonActive,
    contentPagesShouldBeCompleted: true,
  });

/** Opens a lesson where the learner goes on with it. */
export const goToLesson =
  ({ skipChapterStartPage, reviewMode, ...given }: OpeningOptions & LessonParams): Thunk =>
  (dispatch, getState) => {
    const context = getContext(getState(), { ...given, skipChapterStartPage });
    const { lesson, isLessonAchieved, canShowNotionPage } = context;
    const lessonParams = { ...given, soloMode: Boolean(given.soloMode) };
    const isReview = Boolean(reviewMode || given.reviewedUserId);
    const hasChapters = getLessonChapters(lesson).length > 0;

    // Tested before the chapters, so an achieved lesson reaches its end page even when it has none
    // at hand. A review goes past this, since it walks through the lesson from the first chapter.
    if (isLessonAchieved && !isReview) return dispatch(routes.goToLessonEndPage(given));
    if (!hasChapters) return dispatch(routes.goToLessonChapterLoading({ ...lessonParams, chapterIndex: 0 }));
    // A review begins at the first content of chapter 0. The record isn't handed to the search, so
    // progress has no say in it.
    if (isReview) {
      const first = progression.getNextLessonContent({ lesson, chapterIndex: 0 });
      return dispatch(
        canShowNotionPage
          ? routes.goToLessonChapterStartPage({ ...lessonParams, chapterIndex: 0 })
          : routes.goToLessonActivity({ ...lessonParams, ...first }),
      );
    }

    const step = findOpenStep(context);
    // No step is open and yet the lesson isn't achieved: its last content is shown again.
    if (step.chapterIndex < 0)
      return dispatch(routes.goToLessonActivity({ ...lessonParams, ...getLastActivity(context) }));
    return dispatch(
      step.isFirstContentOfChapter && canShowNotionPage
        ? routes.goToLessonChapterStartPage({ ...lessonParams, chapterIndex: step.chapterIndex })
        : routes.goToLessonActivity({ ...lessonParams, ...pickPlace(step) }),
    );
  };

/**
 * Keeps only the place of a step, so that its other fields don't end up in the route. An index of
 * -1 becomes 0 and opens the first item.
 */
const pickPlace = ({ chapterIndex, contentType, contentIndex }: progression.LessonStep) => ({
  chapterIndex,
  contentType,
  contentIndex: Math.max(0, contentIndex),
});

/** Sends the learner from a place that is not open yet to the first thing still to do. */
export const goToFirstAvailableLessonContent =
  ({ skipChapterStartPage, ...lessonParams }: OpeningOptions & LessonParams): Thunk =>
  (dispatch, getState) => {
    const context = getContext(getState(), { ...lessonParams, skipChapterStartPage });
    // Unlike `goToLesson`, this leaves an achieved lesson and doesn't show its end page.
    if (context.isLessonAchieved) return dispatch(closeLesson());

    const step = findOpenStep(context);
    if (step.chapterIndex < 0) {
      const last = getLastActivity(context);
      // The end page sends back whoever comes too early.
      return dispatch(
        last.contentType === 'contentPage' ||
          isMinimumTimeLeft(getState(), context.lessonActive, context.lesson)
          ? routes.goToLessonActivitySimple(last)
          : routes.goToLessonEndPage(lessonParams),
      );
    }
    return dispatch(
      step.isFirstContentOfChapter && context.canShowNotionPage
        ? routes.goToLessonChapterStartPage({ ...lessonParams, chapterIndex: step.chapterIndex })
        : routes.goToLessonActivitySimple(pickPlace(step)),
    );
  };

/**
 * The place is the one being left, not the one to go to: from question 0 of a reviewed quiz the
 * way leads to question 1.
 */
interface NextContentArguments extends LessonParams {
  readonly chapterIndex: number;
  readonly contentIndex?: number;
  readonly contentType?: progression.StepKind;
  readonly skipChapterStartPage?: boolean;
  readonly isOnDiagnostiscResults?: boolean;
  /** Of the lesson's minimum time. Every caller that knows it passes it on, or the time would be skipped. */
  readonly remainingTimeToComplete?: Ms;
}

/** After the last thing of an achieved lesson. */
const endWalkThrough =
  ({ lesson, lessonActive }: Context, from: NextContentArguments): Thunk =>
  (dispatch) => {
    const { chapterIndex, contentType, contentIndex = -1, isOnDiagnostiscResults } = from;
    // Only a quiz can lead to the diagnostic page. For a content page, or without a content type,
    // the name stays undefined, and the walk goes on to the end page or out of the lesson.
    const quizzName = contentType === 'contentPage' ? undefined : contentType;
    const quizz = quizzName && getLessonChapters(lesson)[chapterIndex]?.[quizzName];
    // The index counts within the selected questions, not the whole quiz. The default of -1 finds
    // none.
    const question = selectedQuestions(quizz, lessonActive)[contentIndex];
    // Coming from the diagnostic results, the question left is still the same last one. Without
    // the flag the walk would lead to those results again.
    if (quizzName && !isOnDiagnostiscResults && isLastQuestionDiagnostic(quizz, question))
      dispatch(routes.goToLessonChapterDiagnosticSimple({ chapterIndex, quizzName }));
    else
      dispatch(
        !from.reviewedUserId && isResultUnseen(lessonActive)
          ? routes.goToLessonEndPageSimple()
          : closeLesson(),
      );
  };

/** After the last thing of a chapter. */
const leaveChapter =
  (context: Context, from: NextContentArguments, areCoversSkipped: boolean): Thunk =>
  (dispatch) => {
    const { lesson, lessonActive } = context;
    const { chapterIndex, remainingTimeToComplete = 0 } = from;
    const later = progression.getFirstIncompleteActivityOfNextChapters({
      lesson,
      lessonActive,
      currentChapterIndex: chapterIndex,
      contentPagesShouldBeCompleted: true,
    });
    if (later.chapterIndex >= 0) {
      const chapter = getLessonChapters(lesson)[later.chapterIndex];
      // A cover is shown only before the first content of a chapter that isn't seen yet. Whoever
      // has begun the chapter goes straight to the open activity.
      const isDirect =
        !later.isFirstContentOfChapter || areCoversSkipped || isChapterSeen(chapter, lessonActive);
      return dispatch(
        isDirect
          ? routes.goToLessonActivitySimple({ ...later, contentIndex: later.activityIndex })
          : routes.goToLessonChapterStartPageSimple({ chapterIndex: later.chapterIndex }),
      );
    }
    if (allChaptersCompleted(lesson, lessonActive)) {
      // With 60000 ms left the learner stays on the last activity. With 0, or when the caller gave
      // no time, the end page opens.
      if (lesson?.timeManagement?.hasMinimumTimeToFinish && remainingTimeToComplete > 0)
        return dispatch(routes.goToLessonActivitySimple(getLastActivity(context)));
      return dispatch(routes.goToLessonEndPageSimple());
    }
    // Must come after the test for completion: chapters that are all seen but not all completed
    // close the lesson without an end page.
    if (allChaptersSeen(lesson, lessonActive)) return dispatch(closeLesson());
    // This search covers the whole lesson, so it can lead back to a chapter before the current
    // one. Here content pages aren't asked to be completed.
    return dispatch(
      routes.goToLessonActivitySimple(
        pickPlace(progression.getFirstIncompleteContentOrQuestion({ lesson, lessonActive })),
      ),
    );
  };

/** Moves on from a page or a question. */
export const goToNextContent =
  (from: NextContentArguments): Thunk =>
  (dispatch, getState) => {
    const { chapterIndex, contentType, contentIndex } = from;
    const context = getContext(getState(), { ...from, skipChapterStartPage: undefined });
    const { lesson, lessonActive, isLessonAchieved } = context;
    // On this path the covers depend on this value alone; `canShowNotionPage` of the context isn't
    // read.
    const areCoversSkipped = Boolean(from.skipChapterStartPage) || shouldHideNotions(lesson);
    const getNext = () =>
      progression.getNextLessonContent({
        lesson,
        lessonActive: lessonActive ?? undefined,
        chapterIndex,
        contentType,
        contentIndex,
      });

    // Whoever looks at somebody's attempt sees all of it, also what was left out.
    if (isLessonAchieved || from.reviewedUserId) {
      const next = getNext();
      return dispatch(
        next.chapterIndex < 0 ? endWalkThrough(context, from) : routes.goToLessonActivitySimple(next),
      );
    }

    const chapter = getLessonChapters(lesson)[chapterIndex];
    const isSeen = isChapterSeen(chapter, lessonActive);
    // A chapter that its author left empty counts as seen: it leads on.
    if (!isSeen && !isChapterStarted(chapter, lessonActive)) {
      // `chapterIndex` stands after the spread, so the current chapter wins over an index that the
      // first content may carry.
      return dispatch(
        areCoversSkipped
          ? routes.goToLessonActivitySimple({
              ...progression.getFirstContentOfChapter(chapter),
              chapterIndex,
            })
          : routes.goToLessonChapterStartPageSimple({ chapterIndex }),
      );
    }
    // In a seen chapter the walk goes by position, whether the next content is done or not. Once
    // that content lies in another chapter, or there is none, `leaveChapter` searches for what is
    // still open.
    if (isSeen) {
      const next = getNext();
      return dispatch(
        next.chapterIndex === chapterIndex
          ? routes.goToLessonActivitySimple(next)
          : leaveChapter(context, from, areCoversSkipped),
      );
    }
    // Begun but not seen: the place just left doesn't matter. Whoever leaves question 3 while
    // question 1 is the first one open is led to question 1.
    const open = progression.getFirstIncompleteActivityOfChapter(chapter, lessonActive);
    return dispatch(
      routes.goToLessonActivitySimple({ ...open, contentIndex: open.activityIndex, chapterIndex }),
    );
  };

interface ReviewedQuiz extends LessonParams {
  readonly chapterIndex: number;
  readonly quizzName: QuizzName;
}

/** Leaves the review of an earlier attempt for one's own present one: for what is open in this quiz, else its beginning. */
export const exitReviewLessonQuiz =
  ({ reviewedUserId: _user, reviewedLessonActiveId: _attempt, ...own }: ReviewedQuiz): Thunk =>
  (dispatch, getState) => {
    // `own` lacks the two ids of the review. With them the context would hold the other attempt,
    // and the open step would be looked for there.
    const open = findOpenStep(getContext(getState(), own));
    // If question 2 of this quiz is the open step, it opens; if the open step lies in another quiz
    // or chapter, question 0 does.
    const isInQuiz = open.chapterIndex === own.chapterIndex && open.contentType === own.quizzName;
    dispatch(
      routes.goToReviewLessonQuiz({ ...own, questionIndex: isInQuiz ? Math.max(0, open.contentIndex) : 0 }),
    );
  };
