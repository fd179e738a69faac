/*
 * Lists the chapters of a lesson under an optional title and the overall progress, and scrolls to
 * the current chapter. The wrapper around each chapter writes its top edge into a map during
 * layout, and an effect reads that map shortly after chapterIndex changes. Adaptive lessons show
 * neither the progress bar nor the count. Without a lesson there are no chapters to list, though
 * the head is still drawn.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { shouldHideNotions } from '@/core/learner-api/display/activityLists';
import { isAdaptiveLesson } from '@/core/model/lesson/getters';
import {
  getLessonProgression,
  getNbrOfActivitiesToComplete,
  getNbrOfCompletedActivities,
} from '@/core/model/lesson/progression';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { LessonActive } from '@/core/model/records/progress';
import { useAppSelector } from '@/core/store/hooks';
import { ProgressBar } from '@/design-system/controls/ProgressBar';
import { LanguageView } from '@/design-system/layout/LanguageView';
import { alignStart } from '@/design-system/layoutDirection';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { isBrowserBuild } from '@/platform/isBrowserBuild';
import { LessonSummaryChapter } from './LessonSummaryChapter';

export interface LessonSummaryProps {
  readonly lesson?: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  /**
   * Counted from zero, as it is compared with the position in lesson.chapters.
   */
  readonly chapterIndex: number;
  /**
   * When absent, no row is marked as the current one.
   */
  readonly activityId?: string;
  /** Off where the title stands above already. */
  readonly hasTitle?: boolean;
  /** Called before the press opens something. */
  readonly onItemPress?: () => void;
}

/**
 * Milliseconds the scroll waits, giving onLayout time to fill in the positions.
 */
const LAYOUT_TIME = 64;

/** All chapters and activities of the lesson: what is done, what is open, what still waits. */
export const LessonSummaryList = ({
  lesson,
  lessonActive,
  chapterIndex,
  activityId,
  hasTitle = true,
  onItemPress,
}: LessonSummaryProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // Passed on as a hidden title only for lessons that are not adaptive: an adaptive chapter has no
  // rows, so without its card nothing would be left of it.
  const isOneChapter = shouldHideNotions(lesson);
  const isAdaptive = isAdaptiveLesson(lesson);
  const list = useRef<ScrollViewInstance>(null);
  // Held in state only to be created once. Writing to the map causes no render, and because its
  // identity never changes it does not restart the effect below.
  const [tops] = useState(() => new Map<number, number>());
  useEffect(() => {
    // Each new chapter comes to the top once the rows above it have their places.
    const timer = setTimeout(() => {
      // Undefined when the chapter has not been laid out or does not exist; the list then stays
      // where it is. The value serves as a scroll offset because the list begins at the top of the
      // scroll content.
      const top = tops.get(chapterIndex);
      if (chapterIndex > 0 && top !== undefined) list.current?.scrollTo({ y: top, animated: isBrowserBuild });
    }, LAYOUT_TIME);
    // Cancels a waiting scroll on unmount or when the chapter changes again within the 64
    // milliseconds, so only the latest chapter is scrolled to.
    return () => clearTimeout(timer);
  }, [chapterIndex, tops]);

  return (
    <ScrollView ref={list}>
      <LanguageView style={styles.list}>
        <View style={styles.head}>
          {hasTitle && (
            <Text role="heading" aria-level={2} style={[styles.title, { color: mainColor }]}>
              {lesson?.title}
            </Text>
          )}
          {!isAdaptive && (
            <>
              <ProgressBar progress={getLessonProgression(lesson, lessonActive)} color={mainColor ?? ''} />
              <Text style={styles.count}>
                {t('global-user:lesson.chapter.summary.activitiesCompletion', {
                  count: getNbrOfCompletedActivities(lesson, lessonActive),
                  nbrOfActivitiesToComplete: getNbrOfActivitiesToComplete(lesson, lessonActive),
                })}
              </Text>
            </>
          )}
        </View>
        {lesson?.chapters?.map((chapter, index) => (
          <View key={chapter._id} onLayout={({ nativeEvent }) => tops.set(index, nativeEvent.layout.y)}>
            <LessonSummaryChapter
              lesson={lesson}
              chapter={chapter}
              index={index}
              currentChapterIndex={chapterIndex}
              isTitleHidden={isOneChapter && !isAdaptive}
              lessonActive={lessonActive}
              activityId={activityId}
              onItemPress={onItemPress}
            />
          </View>
        ))}
      </LanguageView>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  list: { padding: 20, gap: 16 },
  head: { gap: 10 },
  title: { ...alignStart, ...Look.type.title, fontWeight: 'bold' },
  count: { ...Look.type.hint, color: Look.color.hint },
});
