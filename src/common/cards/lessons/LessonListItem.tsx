import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { goToStartLesson } from '@/common/navigation/navigationThunks';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppDispatch } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { LessonFactsLine } from './LessonFactsLine';
import { LessonImage } from './LessonImage';
import { LessonProgressCircle } from './LessonProgressCircle';

interface LessonListItemProps {
  readonly lesson: DecoratedLesson;
  /** Absent: the lesson's start page opens. */
  readonly onPress?: (lesson: DecoratedLesson) => void;
  /** What is special about the lesson where it is listed. */
  readonly note?: string;
}

/** A lesson as a row. */
export const LessonListItem = memo(({ lesson, note, onPress }: LessonListItemProps) => {
  const dispatch = useAppDispatch();
  return (
    <Pressable
      role="button"
      aria-label={lesson.title}
      onPress={() => (onPress ? onPress(lesson) : dispatch(goToStartLesson(lesson._id)))}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <LessonImage lesson={lesson} width={64} radius={12} type="tiny" />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {lesson.title}
        </Text>
        {note ? <Text style={styles.note}>{note}</Text> : null}
        <LessonFactsLine lesson={lesson} />
      </View>
      <LessonProgressCircle lesson={lesson} />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingVertical: 8,
    borderRadius: Look.corner.field,
  },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, gap: 4 },
  title: { ...Look.type.text, fontWeight: '600', color: Look.color.text },
  note: { ...Look.type.fact, fontWeight: '600', color: '#9b6a2e' },
});
