import { memo } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { goToStartLesson } from '@/common/navigation/navigationThunks';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppDispatch } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { LessonFactsLine } from './LessonFactsLine';
import { LessonImage } from './LessonImage';
import { LessonProgressCircle } from './LessonProgressCircle';

interface LessonHorizontalCardItemProps {
  readonly lesson: DecoratedLesson;
  readonly onPress?: (lesson: DecoratedLesson) => void;
  /** What is special about the lesson where it is listed. */
  readonly note?: string;
  readonly style?: StyleProp<ViewStyle>;
}

/** A wide card: the cover on one side, the texts on the other. */
export const LessonHorizontalCardItem = memo(
  ({ lesson, note, onPress, style }: LessonHorizontalCardItemProps) => {
    const dispatch = useAppDispatch();
    return (
      <Pressable
        role="button"
        aria-label={lesson.title}
        onPress={() => (onPress ? onPress(lesson) : dispatch(goToStartLesson(lesson._id)))}
        style={({ pressed }) => [styles.card, pressed && styles.pressed, style]}
      >
        <LessonImage lesson={lesson} width={124} radius={12} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.title}>
            {lesson.title}
          </Text>
          <Text numberOfLines={2} style={styles.summary}>
            {lesson.summary}
          </Text>
          {note ? <Text style={styles.note}>{note}</Text> : null}
          <View style={styles.foot}>
            <LessonFactsLine lesson={lesson} />
            <LessonProgressCircle lesson={lesson} size={32} />
          </View>
        </View>
      </Pressable>
    );
  },
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 14,
    padding: 10,
    borderRadius: Tokens.radius.lg,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  pressed: { opacity: 0.7 },
  texts: { flex: 1, gap: 4 },
  title: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  summary: { ...Look.type.hint, color: Look.color.hint },
  note: { ...Look.type.fact, fontWeight: '600', color: '#9b6a2e' },
  foot: {
    minHeight: 34,
    marginTop: 'auto',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
});
