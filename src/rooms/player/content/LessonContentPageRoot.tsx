/*
 * Renders the chapter content at the route's page index, once the lesson data are there and the
 * screen has focus. Lesson and chapter come from the lesson hooks, only the page index from the
 * route. A guard keyed on that index leaves the learner here, closes the lesson or leads to its
 * first available content.
 */
import { useIsFocused } from '@react-navigation/native';
import { closeLesson } from '@/common/navigation/lesson/closeLesson';
import { goToFirstAvailableLessonContent } from '@/common/navigation/lesson/lessonNavigation';
import type { ScreenProps } from '@/common/navigation/screenParams';
import { getChapterContentPages } from '@/core/model/chapter/steps';
import { useAppDispatch } from '@/core/store/hooks';
import type { Thunk } from '@/core/store/types';
import { canAccessLessonContent } from '@/rooms/player/guards/lessonAccess';
import { useRouteGuard } from '@/rooms/player/guards/useRouteGuard';
import { useLessonChapterScreenProps, useLessonScreenProps } from '@/rooms/player/stack/lessonContext';
import { ChapterContent } from './ChapterContent';

export const LessonContentPageRoot = ({ route }: ScreenProps<'LessonContentPage'>) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { chapterIndex } = useLessonChapterScreenProps();
  const {
    lesson,
    lessonActive,
    lessonId,
    sessionId,
    challenge,
    selectedBattleId,
    reviewedUserId,
    reviewedLessonActiveId,
  } = useLessonScreenProps();
  // NaN stands for a missing parameter: it finds no page in the list and fails both isFinite
  // checks below.
  const contentPageIndex = route.params?.contentPageIndex ?? Number.NaN;
  const chapter = lesson?.chapters?.[chapterIndex];

  useRouteGuard(() => {
    // An index past the last page gives no id, which leads to the first available content rather
    // than closing the lesson.
    const pageId = getChapterContentPages(chapter)[contentPageIndex]?._id;
    if (!lessonId || !chapter || !Number.isFinite(contentPageIndex)) return closeLesson();
    const access = {
      lessonId,
      chapterIndex,
      contentId: pageId,
      sessionId,
      selectedBattleId: lessonActive?.battleId,
      reviewedUserId,
      reviewedLessonActiveId,
    };
    const mayBeHere: Thunk<boolean> = (_dispatch, getState) => canAccessLessonContent(getState(), access);
    return pageId && dispatch(mayBeHere)
      ? undefined
      : goToFirstAvailableLessonContent({ lessonId, challenge, selectedBattleId, sessionId });
  }, [contentPageIndex]);

  // The key gives each chapter a fresh ChapterContent, while another page of the same chapter
  // keeps its state. Losing focus unmounts it.
  return isFocused && lesson && chapter && Number.isFinite(contentPageIndex) ? (
    <ChapterContent
      key={chapterIndex}
      chapter={chapter}
      chapterIndex={chapterIndex}
      contentPageIndex={contentPageIndex}
      lesson={lesson}
      lessonActive={lessonActive}
    />
  ) : null;
};
