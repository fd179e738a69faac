/*
 * Shows one page of a chapter with its bottom bar, and decides what Next and Previous do. Next
 * first asks about open tasks, then shows cards not yet seen, then turns the page; on the last
 * page it leaves the chapter. The component stays mounted from page to page, so the cards shown
 * and the lost media are stored with the id of their page and lapse on the next one. During a
 * review, starting a page and reading a page or chapter are not recorded.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { closeLesson } from '@/common/navigation/lesson/closeLesson';
import { leadOn } from '@/common/navigation/lesson/leadOn';
import { goToNextContent } from '@/common/navigation/lesson/lessonNavigation';
import { goToLessonContentPageSimple } from '@/common/navigation/lesson/routeActions';
import { CAPSULE_BOTTOM_BAR_HEIGHT, getColumnMargin } from '@/common/page/capsuleLayout';
import { disableFullScreen } from '@/core/context/appContextActions';
import { isFullScreenOpen, isLargeScreen } from '@/core/context/appContextSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { isHostedCourse, isLaunchedLesson } from '@/core/context/launch/launch';
import { finishLmsSession } from '@/core/embedding/finishLmsSession';
import {
  countPageItems,
  getContentPageAudioUrl,
  getContentPageMustViewFirstTime,
  hasSeenContentPage,
  hasSeenContentPageMedia,
} from '@/core/model/chapter/contentPages';
import { chapterHasEndQuizz } from '@/core/model/chapter/rules';
import { getChapterContentPages, hasCompletedTodoListContentPageTasks } from '@/core/model/chapter/steps';
import { isLastChapter } from '@/core/model/lesson/progression';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { getCurrentLessonActive, getRemainingTimeByCid } from '@/core/model/progress/recordSelectors';
import { isAchieved } from '@/core/model/progress/scoring';
import { isScorm, isScormCompleted } from '@/core/model/progress/scorm';
import type { Chapter } from '@/core/model/records/lessons';
import type { LessonActive } from '@/core/model/records/progress';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { Thunk } from '@/core/store/types';
import { useNewStep } from '@/design-system/hooks/useNewStep';
import { useLayerSize } from '@/design-system/layout/layerRoom';
import { AppConfirmModal } from '@/design-system/modals/AppConfirmModal';
import { defaultInfoToast } from '@/design-system/toasts/toasts';
import { useTranslate } from '@/i18n/useTranslate';
import { restPresses } from '@/platform/userInput/pressRest';
import {
  markContentPageAsRead,
  markContentPageAsStarted,
  markContentPageMediaAsSeen,
  markNotionAsRead,
} from '@/rooms/player/progress/progressTracking';
import { useLessonScreenProps } from '@/rooms/player/stack/lessonContext';
import { ChapterBottomBar } from './ChapterBottomBar';
import { ChapterContentPage } from './ChapterContentPage';
import { useIsOutsideResourceDone } from './useOutsideResource';
import { useOutsideResults } from './useOutsideResults';

/**
 * Milliseconds between the start of a page and the toast that asks to finish its media.
 */
const HINT_DELAY = 1000;
/** What Previous and Next take up at the end of a wide window's bar, with the gaps beside them. */
const BAR_BUTTONS_WIDTH = 340;

/** The slide or card that shows on a page, and all that have shown. */
interface PageItem {
  /**
   * The page that the other two fields belong to; on any other page they are ignored.
   */
  readonly pageId?: string;
  readonly position: number;
  readonly seen: ReadonlySet<number>;
}

/**
 * The first item counts as seen from the start, so a page with one item or none has nothing left
 * to show, and Next moves on at once.
 */
const FIRST_ITEM: PageItem = { position: 0, seen: new Set([0]) };

/** The next one that has not shown yet; after the last one those that were passed over. */
const findUnseenItem = ({ position, seen }: PageItem, count: number): number | undefined => {
  // With four items, position 2 and seen {0, 2}, the unseen ones are 1 and 3, and 3 comes first.
  // From there nothing higher is left, so 1 follows; after that the result is undefined.
  const unseen = Array.from({ length: count }, (_, index) => index).filter((index) => !seen.has(index));
  return unseen.find((index) => index > position) ?? unseen[0];
};

/**
 * Looks at the state when it is dispatched, so a second call, as on turning a page and then
 * leaving the chapter, does nothing.
 */
const leaveFullScreen = (): Thunk => (dispatch, getState) => {
  if (isFullScreenOpen(getState())) dispatch(disableFullScreen());
};

interface ChapterContentProps {
  readonly chapter: Chapter;
  readonly chapterIndex: number;
  readonly contentPageIndex: number;
  readonly lesson: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
}

/** One page of a chapter, and what Next and Previous do on it. It lives as long as the learner is in the chapter. */
export const ChapterContent = ({
  chapter,
  chapterIndex,
  contentPageIndex,
  lesson,
  lessonActive,
}: ChapterContentProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const design = useAppSelector(getDesign);
  const isLarge = useAppSelector(isLargeScreen);
  const isFullScreen = useAppSelector(isFullScreenOpen);
  const isLaunched = useAppSelector((state) => isLaunchedLesson(state, lesson._id));
  const isCourse = useAppSelector((state) => isHostedCourse(state, lesson._id));
  const remainingTime = useAppSelector((state) =>
    getRemainingTimeByCid(state, lessonActive?.clientId, lesson),
  );
  // The outer view, measured to find where the toast has to stand.
  const step = useRef<ViewInstance>(null);
  const insets = useSafeAreaInsets();
  const layer = useLayerSize();
  const { reviewedUserId, reviewedLessonActiveId } = useLessonScreenProps();

  const [isTodoQuestionOpen, setIsTodoQuestionOpen] = useState(false);
  const [isMovingForward, setIsMovingForward] = useState(true);
  const [shownItem, setShownItem] = useState(FIRST_ITEM);
  // An id instead of a flag: a film lost on one page does not lift the wait on the next.
  const [lostMediaPageId, setLostMediaPageId] = useState<string>();

  const pages = getChapterContentPages(chapter);
  const page = pages[contentPageIndex];
  const pageId = page?._id;
  // On a new page the stored item no longer matches, so the first card shows from the very first
  // render. An effect that reset the state would come one render late.
  const item = shownItem.pageId === pageId ? shownItem : FIRST_ITEM;
  const isDone = isAchieved(lesson, lessonActive);
  const isOutsideResourceDone = useIsOutsideResourceDone(page, lessonActive);
  const pageProgress = { lessonActive, contentPageId: pageId };
  const isPageSeen = hasSeenContentPage(pageProgress);
  const hasExternalResults = 'useExternalResults' in lesson && Boolean(lesson.useExternalResults);
  const isReviewing = Boolean(reviewedUserId);

  // Lessons without a minimum time never hold back their end, whatever remainingTime says.
  const isTimeLeft = Boolean(lesson.timeManagement?.hasMinimumTimeToFinish) && remainingTime > 0;
  const isLastPageOfLesson =
    isLastChapter(lesson, chapterIndex) &&
    contentPageIndex === pages.length - 1 &&
    !chapterHasEndQuizz(chapter);
  // A page whose film or sound is missing, or can't be played, can't hold anybody back.
  const hasMedia = Boolean(page?.type === 'podcast' ? getContentPageAudioUrl(page) : page?.video?.length);
  // Blocks Next and brings up the toast. One thing is enough to lift it: the media was lost or
  // seen to its end, the page was read before, or the lesson is achieved.
  const mustSeeMedia =
    hasMedia &&
    lostMediaPageId !== pageId &&
    !isDone &&
    !isPageSeen &&
    getContentPageMustViewFirstTime(page) &&
    !hasSeenContentPageMedia(pageProgress);
  // Hiding the bar also takes away its keys, as ChapterBottomBar is what listens for them. The
  // page itself still has onNext.
  const isBarHidden =
    isFullScreen ||
    (hasExternalResults && !isDone) ||
    (page?.type === 'scorm-offline' && !isScormCompleted(chapter, lessonActive));

  // Open only while results are still due and the work is the learner's own, not one under review.
  useOutsideResults({ isOpen: hasExternalResults && !isDone && !isReviewing, page, lessonActive });

  // It covers no button: not the one of which it speaks, nor those of the film.
  const askForPatience = useEffectEvent(() =>
    step.current?.measureInWindow((_left, top, width, height) => {
      // The sum below is the room between the page's bottom and that of the layer. With an inset
      // of 20, a layer of 780, a top of 60 and a height of 700 it is 40; on an upright phone the
      // toast then stands 40 plus the bar's height above the edge.
      const text = t('global-user:lesson.chapter.warning.finishBeforeContinue');
      // What else stands below the page, or beside it, is not always there.
      const below = insets.top + layer.height - top - height;
      // Low enough to stand in the bar, beside its buttons.
      if (isLarge)
        defaultInfoToast({
          text,
          position: 'bottom',
          alignment: 'end',
          containerStyle: {
            marginBottom: below - 10,
            marginEnd: getColumnMargin(width) + BAR_BUTTONS_WIDTH,
            paddingVertical: 4,
          },
        });
      // A phone that lies on its side has no room above the bar.
      else if (width > height) defaultInfoToast({ text });
      else
        defaultInfoToast({
          text,
          position: 'bottom',
          containerStyle: { marginBottom: below + CAPSULE_BOTTOM_BAR_HEIGHT },
        });
    }),
  );
  // An effect event reads the latest values without being a dependency, so a change of
  // mustSeeMedia does not start the page a second time.
  const startPage = useEffectEvent(() => {
    if (!isReviewing) dispatch(markContentPageAsStarted(lessonActive, pageId));
    // The timer is returned so that leaving the page within that second cancels the toast.
    return mustSeeMedia ? setTimeout(() => askForPatience(), HINT_DELAY) : undefined;
  });
  // A new attempt can begin on the same page; its id then runs the effect again.
  const attempt = lessonActive?.clientId;
  // biome-ignore lint/correctness/useExhaustiveDependencies: every page starts anew, and in every attempt.
  useEffect(() => {
    const timer = startPage();
    return () => clearTimeout(timer);
  }, [pageId, attempt]);
  useNewStep(pageId);
  // Whatever way leads out of the chapter: what comes next has a way on.
  useEffect(
    () => () => {
      // Runs on unmount, including ways out that do not pass through Next or Previous.
      dispatch(leaveFullScreen());
    },
    [dispatch],
  );

  // The set is copied because FIRST_ITEM's set is shared: adding to it would mark cards as seen on
  // every other page. It starts from item, not shownItem, so positions of an earlier page do not
  // carry over.
  const showItem = (position: number): void =>
    setShownItem({ pageId, position, seen: new Set(item.seen).add(position) });

  const leaveChapter = (): void => {
    // A package that goes on by itself does so before its end is drawn.
    const current = dispatch(getCurrentLessonActive(lessonActive)) ?? lessonActive;
    // Settled before the chapter is marked as read, so the marking has no say in it.
    const isPackageOpen = isScorm(chapter) && !isScormCompleted(chapter, current);
    if (!isReviewing) dispatch(markNotionAsRead(lessonActive, chapter));
    leadOn(() => {
      // An unfinished package that is the whole lesson has no next content to go to. Outside a
      // launch the lesson closes; in a launched hosted course the session is finished. Everything
      // else takes the usual way on.
      const isPackageAlone = isPackageOpen && lesson.chapters?.length === 1;
      if (isPackageAlone && !isLaunched) {
        dispatch(closeLesson());
        return;
      }
      if (isPackageAlone && isCourse) {
        dispatch(finishLmsSession({ lessonActive }));
        return;
      }
      dispatch(
        goToNextContent({
          lessonId: lesson._id,
          sessionId: lessonActive?._lessonSessionId,
          selectedBattleId: lessonActive?.battleId,
          chapterIndex,
          contentIndex: contentPageIndex,
          contentType: 'contentPage',
          reviewedUserId,
          reviewedLessonActiveId,
          remainingTimeToComplete: remainingTime,
        }),
      );
    });
  };

  const goToNextStep = (): void => {
    // An index beyond the chapter's pages gives no page, and Next then does nothing.
    if (!page) return;
    const hasOpenTasks =
      page.type === 'todo-list' && !hasCompletedTodoListContentPageTasks(page, lessonActive);
    // The first press only opens the question. Its confirm button calls this same function, which
    // now finds the question open and goes past this step, even though the tasks are still open.
    if (hasOpenTasks && !isTodoQuestionOpen) {
      setIsTodoQuestionOpen(true);
      return;
    }
    const unseenItem = findUnseenItem(item, countPageItems(page));
    // On a page with three cards two presses show the second and third, and the next one goes on.
    // A page that was read before skips this and is left at once.
    if (!isPageSeen && unseenItem !== undefined) {
      showItem(unseenItem);
      restPresses();
      return;
    }
    setIsTodoQuestionOpen(false);
    dispatch(leaveFullScreen());
    // With three pages, index 2 is the last. Leaving from it marks the whole chapter as read
    // instead of the single page.
    if (contentPageIndex >= pages.length - 1) {
      leaveChapter();
      return;
    }
    if (!isReviewing) dispatch(markContentPageAsRead(lessonActive, pageId));
    // Set along with the navigation, so the next page is drawn with the right direction.
    setIsMovingForward(true);
    dispatch(goToLessonContentPageSimple({ chapterIndex, contentPageIndex: contentPageIndex + 1 }));
  };

  // Goes straight to the page before, without stepping back through the cards of this one.
  const goToPreviousStep = (): void => {
    // Previous stays within the chapter: its first page has nothing to go back to.
    if (contentPageIndex === 0) return;
    setIsMovingForward(false);
    dispatch(leaveFullScreen());
    dispatch(goToLessonContentPageSimple({ chapterIndex, contentPageIndex: contentPageIndex - 1 }));
  };

  return (
    <View ref={step} style={styles.step}>
      <View aria-hidden={isTodoQuestionOpen} style={styles.step}>
        <ChapterContentPage
          key={contentPageIndex}
          contentPage={page}
          chapter={chapter}
          lessonActive={lessonActive}
          isMovingForward={isMovingForward}
          itemPosition={item.position}
          onSelectItem={showItem}
          onMediaEnd={() => dispatch(markContentPageMediaAsSeen(lessonActive, pageId))}
          onMediaLost={() => setLostMediaPageId(pageId)}
          onNext={goToNextStep}
        />
        {!isBarHidden && (
          <ChapterBottomBar
            index={contentPageIndex}
            text={t(hasExternalResults ? 'global-user:lesson.chapter.button.close' : 'global-user:continue')}
            disableNextButton={mustSeeMedia || !isOutsideResourceDone}
            goToNext={goToNextStep}
            goToPrev={goToPreviousStep}
            remainingTime={remainingTime}
            displayRemainingTime={isTimeLeft && !isDone && isLastPageOfLesson}
          />
        )}
      </View>
      <AppConfirmModal
        isVisible={isTodoQuestionOpen}
        isOverlayAccessible={false}
        mainColor={design.mainColor}
        title={t('global-user:lesson.modalTaskList.title')}
        description={t('global-user:lesson.modalTaskList.description')}
        confirmBtnLabel={t('global-user:continue')}
        onConfirm={goToNextStep}
        onClose={() => setIsTodoQuestionOpen(false)}
      />
    </View>
  );
};

const styles = StyleSheet.create({ step: { flex: 1 } });
