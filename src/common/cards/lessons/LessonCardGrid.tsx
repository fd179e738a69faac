import { StyleSheet, View } from 'react-native';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Id } from '@/core/model/records/common';
import { LessonHorizontalCardItem } from './LessonHorizontalCardItem';

interface LessonCardGridProps {
  readonly lessons: readonly DecoratedLesson[];
  /** What is special about one of them. */
  readonly getNote?: (lesson: DecoratedLesson) => string | undefined;
  /** The one to go on with. */
  readonly nextId?: Id;
}

/** Wide cards, two in a row where there is room for two. */
export const LessonCardGrid = ({ lessons, getNote, nextId }: LessonCardGridProps) => (
  <View style={styles.grid}>
    {lessons.map((lesson) => (
      <LessonHorizontalCardItem
        key={lesson._id}
        lesson={lesson}
        note={getNote?.(lesson)}
        isNext={lesson._id === nextId}
        style={styles.card}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 14 },
  card: { flexBasis: '46%', flexGrow: 1, minWidth: 300 },
});
