import { StyleSheet, Text, View } from 'react-native';
import { isChapterSuccess } from '@/core/model/chapter/progress';
import {
  getLessonChapters,
  getLessonChapterToValidateIds,
  getValidationThresholdPercent,
  isSelectedNotionsSuccessValidationType,
} from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { getLessonCompletionPercentage } from '@/core/model/progress/scoring';
import type { LessonActive } from '@/core/model/records/progress';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { EndPageCard } from './EndPageCard';
import { getNotValidatedResultLabel, getScoreLabel } from './labels';

interface FailureCardProps {
  readonly lesson: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
}

const { background } = Tokens.color;

/** One bar a chapter: reached, missed, or not asked for. */
const ChapterBars = ({ lesson, lessonActive }: FailureCardProps) => {
  const wanted = getLessonChapterToValidateIds(lesson);
  return (
    <View style={styles.bars}>
      {getLessonChapters(lesson).map((chapter) => {
        const tone = isChapterSuccess(chapter, lessonActive) ? background.success : background.danger;
        const color = (wanted.includes(chapter._id) ? tone : background.neutral).solid.default;
        return <View key={chapter._id} style={[styles.bar, { backgroundColor: color }]} />;
      })}
    </View>
  );
};

/** How far the learner came, and where the goal was. */
const ThresholdBar = ({ lesson, lessonActive }: FailureCardProps) => {
  const reached = getLessonCompletionPercentage(lesson, lessonActive);
  const threshold = getValidationThresholdPercent(lesson);
  return (
    <View style={styles.track}>
      <View style={[styles.reached, { width: `${reached}%` }]} />
      <View style={[styles.goal, { left: `${Math.min(threshold, 100)}%` }]} />
    </View>
  );
};

export const FailureCard = ({ lesson, lessonActive }: FailureCardProps) => {
  const Bars = isSelectedNotionsSuccessValidationType(lesson) ? ChapterBars : ThresholdBar;
  return (
    <EndPageCard title={getScoreLabel(lessonActive, lesson)}>
      <Bars lesson={lesson} lessonActive={lessonActive} />
      <Text style={styles.text}>{getNotValidatedResultLabel(lesson)}</Text>
    </EndPageCard>
  );
};

const styles = StyleSheet.create({
  bars: { flexDirection: 'row', gap: 6 },
  bar: { flex: 1, height: 8, borderRadius: Look.corner.round },
  track: { height: 8, borderRadius: Look.corner.round, backgroundColor: '#e4e7ea', marginVertical: 8 },
  reached: { height: 8, borderRadius: Look.corner.round, backgroundColor: background.success.solid.default },
  goal: {
    position: 'absolute',
    top: -6,
    width: 20,
    height: 20,
    marginLeft: -10,
    borderWidth: 4,
    borderColor: Look.color.hint,
    borderRadius: Look.corner.round,
    backgroundColor: 'white',
  },
  text: Look.type.hint,
});
