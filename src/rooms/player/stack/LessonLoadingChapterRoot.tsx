/*
 * Shows a spinner on the first step of a chapter's stack while a route guard decides where to go.
 * The guard reads the lesson from the lesson context and the index from the chapter context, then
 * returns an action that closes the lesson or leads into it, or nothing as long as it has to wait.
 */
import { StyleSheet, View } from 'react-native';
import { closeLesson } from '@/common/navigation/lesson/closeLesson';
import { goToFirstAvailableLessonContent, goToLesson } from '@/common/navigation/lesson/lessonNavigation';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { useRouteGuard } from '@/rooms/player/guards/useRouteGuard';
import { useLessonChapterScreenProps, useLessonScreenProps } from './lessonContext';

/** Where a lesson waits for its chapters, and goes on as soon as they are there. */
export const LessonLoadingChapterRoot = () => {
  const mainColor = useAppSelector(getMainColor);
  const { lesson, lessonId, selectedBattleId, sessionId, challenge, reviewedUserId, reviewedLessonActiveId } =
    useLessonScreenProps();
  const { chapterIndex } = useLessonChapterScreenProps();
  const chapters = lesson?.chapters;

  // With three chapters, index 5 closes the lesson and index 1 goes on. An empty or absent list is
  // no reason to close, since the chapters may still come; an absent lesson is.
  useRouteGuard(() => {
    if (!lesson || (chapters?.length && !chapters[chapterIndex])) return closeLesson();
    if (!chapters?.length) return undefined;
    // A reviewed record is opened through `goToLesson` in solo and review mode; the first
    // available content is looked up only for one's own.
    return reviewedUserId
      ? goToLesson({
          lessonId,
          sessionId,
          reviewedUserId,
          reviewedLessonActiveId,
          soloMode: true,
          reviewMode: true,
        })
      : goToFirstAvailableLessonContent({ lessonId, selectedBattleId, challenge, sessionId });
  }, [chapters?.[chapterIndex], chapters?.length]);

  return (
    <View style={styles.page}>
      <ActivityIndicator size="large" color={mainColor} />
    </View>
  );
};

const styles = StyleSheet.create({ page: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
