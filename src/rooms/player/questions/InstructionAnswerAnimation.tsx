/*
 * Crossfades an instruction into an answer on the same spot. Both are mounted from the start and
 * measured through useLayout, while one progress value sets their opposite opacities. The row
 * takes its height from these measurements, because its two lines are positioned absolutely.
 */
import { type ReactNode, useEffect } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { useLayout } from '@/design-system/hooks/useLayout';

interface InstructionAnswerAnimationProps {
  readonly trigger: boolean;
  readonly instruction: ReactNode;
  readonly answer: ReactNode;
  readonly style?: StyleProp<ViewStyle>;
}

const FADE = 200;

/** What to do, which gives way to what was answered. It never comes back: the next question has a line of its own. */
export const InstructionAnswerAnimation = ({
  trigger,
  instruction,
  answer,
  style,
}: InstructionAnswerAnimationProps) => {
  const { layout: instructionLayout, onLayout: onInstructionLayout } = useLayout();
  const { layout: answerLayout, onLayout: onAnswerLayout } = useLayout();
  // Mounted with the trigger already set, the answer is there at once, without a fade.
  const progress = useAnimationValue(trigger ? 1 : 0);
  useEffect(() => {
    if (!trigger) return undefined;
    const swap = timing(progress, { toValue: 1, duration: FADE, useNativeDriver: canUseNativeDriver });
    swap.start();
    // Stops a running fade when the component unmounts or the trigger changes.
    return () => swap.stop();
  }, [progress, trigger]);

  // The mirror of the answer's opacity: at 0.25 the answer has 0.25 and the instruction 0.75.
  const instructionOpacity = progress.interpolate({ inputRange: [0, 1], outputRange: [1, 0] });
  // Opacity only hides from sight. Without these props a screen reader could still read the faded
  // line, and it could still take touches.
  const hide = (isHidden: boolean) =>
    ({
      'aria-hidden': isHidden,
      importantForAccessibility: isHidden ? 'no-hide-descendants' : 'auto',
      pointerEvents: isHidden ? 'none' : 'auto',
    }) as const;
  // What stands below must not move up when a short answer follows a long instruction.
  const height = Math.max(instructionLayout.height, trigger ? answerLayout.height : 0);

  // An instruction of 40 and an answer of 20 keep the row at 40; an answer of 60 raises it to 60,
  // but only once triggered.
  return (
    <View style={[styles.row, style, { minHeight: Math.max(1, height, getMinHeight(style)) }]}>
      <Animated.View
        {...hide(trigger)}
        onLayout={onInstructionLayout}
        style={[styles.line, { opacity: instructionOpacity }]}
      >
        {instruction}
      </Animated.View>
      <Animated.View
        {...hide(!trigger)}
        onLayout={onAnswerLayout}
        style={[styles.line, { opacity: progress }]}
      >
        {answer}
      </Animated.View>
    </View>
  );
};

/**
 * The computed minHeight overrides the caller's, so that one is read here and joins the maximum.
 * It has to be numeric.
 */
const getMinHeight = (style: StyleProp<ViewStyle>): number =>
  Number(StyleSheet.flatten(style)?.minHeight ?? 0);

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  line: { position: 'absolute', width: '100%', alignItems: 'center' },
});
