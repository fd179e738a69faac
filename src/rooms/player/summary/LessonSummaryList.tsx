import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { shouldHideNotions } from '@/core/learner-api/display/activityLists';
import {
  getLessonProgression,
  getNbrOfActivitiesToComplete,
  getNbrOfCompletedActivities,
} from '@/core/model/lesson/progression';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { LessonActive } from '@/core/model/records/progress';
import { useAppSelector } from '@/core/store/hooks';
import { ProgressBar } from '@/design-system/controls/ProgressBar';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { LessonSummaryChapter } from './LessonSummaryChapter';

export interface LessonSummaryProps {
  readonly lesson?: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  readonly chapterIndex: number;
  readonly activityId?: string;
  /** Off where the title stands above already. */
  readonly hasTitle?: boolean;
  /** Called before the press opens something. */
  readonly onItemPress?: () => void;
}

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
  const isOneChapter = shouldHideNotions(lesson);
  return (
    <ScrollView contentContainerStyle={styles.list}>
      <View style={styles.head}>
        {hasTitle && (
          <Text role="heading" style={[styles.title, { color: mainColor }]}>
            {lesson?.title}
          </Text>
        )}
        <ProgressBar progress={getLessonProgression(lesson, lessonActive)} color={mainColor ?? ''} />
        <Text style={styles.count}>
          {t('global-user:lesson.chapter.summary.activitiesCompletion', {
            count: getNbrOfCompletedActivities(lesson, lessonActive),
            nbrOfActivitiesToComplete: getNbrOfActivitiesToComplete(lesson, lessonActive),
          })}
        </Text>
      </View>
      {lesson?.chapters?.map((chapter, index) => (
        <LessonSummaryChapter
          key={chapter._id}
          chapter={chapter}
          index={index}
          isCurrent={index === chapterIndex}
          isTitleHidden={isOneChapter}
          lessonActive={lessonActive}
          activityId={activityId}
          onItemPress={onItemPress}
        />
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  list: { padding: 20, gap: 16 },
  head: { gap: 10 },
  title: { ...Look.type.title, fontWeight: 'bold' },
  count: { ...Look.type.hint, color: Look.color.hint },
});
