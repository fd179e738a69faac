/*
 * Lays out the sprint's header: a row with the way out and the lesson's title, and the running
 * clock below it. It also has the next available lesson prepared while the current one is being
 * played. The challenge goes to the timer unchanged, so its start and duration decide what the
 * clock shows.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { Challenge } from '@/common/navigation/lesson/lessonParams';
import { usePreparedLesson } from '@/common/navigation/lesson/sprintLessons';
import { getNextAvailableLesson } from '@/core/model/lesson/lists';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { LessonActive } from '@/core/model/records/progress';
import { Look } from '@/design-system/tokens/look';
import { ChallengeTimer } from './ChallengeTimer';
import { LessonCloseButton } from './LessonCloseButton';

interface HeaderLessonChallengeProps {
  /**
   * While it is missing, the row stands with an empty title and there is no clock.
   */
  readonly lesson?: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  readonly challenge: Challenge;
}

/** In a sprint the clock takes the place of the position in the lesson. */
export const HeaderLessonChallenge = ({ lesson, lessonActive, challenge }: HeaderLessonChallengeProps) => {
  // The next lesson opens at once, also when the line has gone meanwhile.
  usePreparedLesson((lessons) => getNextAvailableLesson(lessons, lesson));
  // The key mounts a new timer for each lesson and so clears its hasEnded ref; without it a timer
  // that has ended once would not end the next lesson. The empty view at the end is as wide as the
  // one around the close button, which keeps the title in the middle.
  return (
    <View style={styles.header}>
      <View style={styles.row}>
        <View style={styles.side}>
          <LessonCloseButton lesson={lesson} lessonActive={lessonActive} />
        </View>
        <Text role="heading" aria-level={2} numberOfLines={1} style={styles.title}>
          {lesson?.title}
        </Text>
        <View style={styles.side} />
      </View>
      {/* Each lesson has an end of its own. */}
      {lesson && <ChallengeTimer key={lesson._id} lesson={lesson} challenge={challenge} />}
    </View>
  );
};

const styles = StyleSheet.create({
  header: { backgroundColor: 'white' },
  row: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: Look.color.line,
  },
  side: { width: 50 },
  title: { flex: 1, textAlign: 'center', ...Look.type.text, fontWeight: '600', color: Look.color.text },
});
