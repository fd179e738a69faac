/*
 * Shows whether an answer was right, with a mark and a title, and lets a tag with the points rise
 * into place after a right one. The tag is a component of its own, so its animation starts when it
 * is mounted and ends with it.
 */
import { useEffect } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TagItem } from '@/design-system/controls/TagItem';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { Heading } from '@/design-system/typography/Heading';
import { useTranslate } from '@/i18n/useTranslate';
import { AnswerMark } from './AnswerMark';

/**
 * How far below its place the tag starts.
 */
const RISE = 260;

const PointsTag = ({ points }: { readonly points: number }) => {
  const t = useTranslate();
  const progress = useAnimationValue(0);
  useEffect(() => {
    // The tag waits a second and then moves for half a second. The elastic easing carries progress
    // a little past 1, and the interpolation goes on beyond its range: 1.1 would put the tag 26
    // above its place before it settles.
    const rise = timing(progress, {
      toValue: 1,
      delay: 1000,
      duration: 500,
      easing: Easing.elastic(1.06),
      useNativeDriver: canUseNativeDriver,
    });
    rise.start();
    return () => rise.stop();
  }, [progress]);
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [RISE, 0] });
  return (
    <Animated.View style={{ transform: [{ translateY }] }}>
      <TagItem
        size="small"
        variant="primary-success"
        label={t('global-user:pointsAdded', { count: points })}
      />
    </Animated.View>
  );
};

interface SuccessOrErrorAnimationProps {
  /**
   * Sets the sizes of mark and title, and keeps the tag next to the title instead of at the far
   * edge.
   */
  readonly isLarge: boolean;
  readonly isCorrectAnswer: boolean;
  /**
   * With 0 there is no tag, nor with a wrong answer.
   */
  readonly pointsOfQuestion: number;
  /**
   * Leaves out the whole tag, not just its movement.
   */
  readonly disablePointsAnimation?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** Right or wrong, and what it earned. */
export const SuccessOrErrorAnimation = ({
  isLarge,
  isCorrectAnswer,
  pointsOfQuestion,
  disablePointsAnimation = false,
  style,
}: SuccessOrErrorAnimationProps) => {
  const t = useTranslate();
  const title = isCorrectAnswer ? 'goodAnswerTitle' : 'badAnswerTitle';
  return (
    <View style={[styles.row, !isLarge && styles.spread, style]}>
      <View style={styles.title}>
        <AnswerMark isCorrect={isCorrectAnswer} size={isLarge ? 32 : 24} />
        <Heading namespace="Vedo" level={isLarge ? 3 : 5}>
          {t(`global-user:lesson.chapter.quizz.${title}`)}
        </Heading>
      </View>
      {pointsOfQuestion !== 0 && isCorrectAnswer && !disablePointsAnimation && (
        <PointsTag points={pointsOfQuestion} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  spread: { justifyContent: 'space-between' },
  title: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});
