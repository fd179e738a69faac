/*
 * Draws a ring filled to the learner's progress in one lesson, in the colour that goes with its
 * state. The type from getLessonProgressionInfos settles what is seen: neutral draws nothing, a
 * type listed in MARKS puts its icon in the middle, and the rest show the number, which is also
 * read aloud with its label and a percent sign.
 */
import { StyleSheet, Text } from 'react-native';
import { getLessonProgressionInfos } from '@/core/learner-api/display/lessonDisplay';
import { getLessonProgression } from '@/core/model/lesson/progression';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { ProgressRing } from '@/design-system/controls/ProgressRing';
import { CheckIcon } from '@/design-system/icons/general/CheckIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface LessonProgressCircleProps {
  readonly lesson: DecoratedLesson;
  readonly size?: number;
}

/**
 * A type with no entry, such as warning, gives undefined, and the ring then falls back to the
 * number.
 */
const MARKS: Readonly<Record<string, IconComponent | undefined>> = { success: CheckIcon, danger: XIcon };

/** How far the learner is in a lesson; nothing before it was begun. */
export const LessonProgressCircle = ({ lesson, size = 38 }: LessonProgressCircleProps) => {
  const t = useTranslate();
  const { lessonActive } = lesson;
  const {
    progressColor: color,
    progressLabel,
    type,
  } = getLessonProgressionInfos({ lesson, lessonActive }, t);
  if (type === 'neutral') return null;
  const progression = getLessonProgression(lesson, lessonActive);
  // The mark scales with the ring: at the default size of 38 it is 38 × 0.45 = 17.1 wide.
  const Mark = MARKS[type];
  return (
    <ProgressRing
      size={size}
      thickness={4}
      percentage={progression}
      tintColor={color}
      trackColor={Look.color.softLine}
    >
      {Mark ? (
        <Mark size={size * 0.45} color={color} />
      ) : (
        <Text allowFontScaling={false} aria-label={`${progressLabel} ${progression}%`} style={styles.text}>
          {progression}
        </Text>
      )}
    </ProgressRing>
  );
};

const styles = StyleSheet.create({ text: { ...Look.type.fact, fontWeight: 'bold', color: Look.color.hint } });
