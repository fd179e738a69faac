import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { easings } from '@/design-system/earlier/tokens';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { useLayout } from '@/design-system/hooks/useLayout';

interface InstructionAnswerAnimationProps {
  readonly trigger: boolean;
  readonly instruction: ReactNode;
  readonly answer: ReactNode;
  readonly style?: StyleProp<ViewStyle>;
  readonly onAnimationEnd?: () => void;
}

const DELAY = 1000;
const SLIDE = 625;
const FADE = 175;
const DISTANCE = 140;

const move = (value: Animated.Value, toValue: number, duration: number): Animated.CompositeAnimation =>
  Animated.timing(value, {
    toValue,
    duration,
    easing: easings.easeInOut,
    useNativeDriver: canUseNativeDriver,
  });

/** What to do, which gives way to what was answered. It never comes back: the next question has a line of its own. */
export const InstructionAnswerAnimation = ({
  trigger,
  instruction,
  answer,
  style,
  onAnimationEnd,
}: InstructionAnswerAnimationProps) => {
  const { layout: instructionLayout, onLayout: onInstructionLayout } = useLayout();
  const { layout: answerLayout, onLayout: onAnswerLayout } = useLayout();
  const instructionOpacity = useAnimationValue(1);
  const instructionSlide = useAnimationValue(0);
  const answerOpacity = useAnimationValue(0);
  const answerSlide = useAnimationValue(0);

  const swap = useEffectEvent(() => {
    Animated.sequence([
      Animated.parallel([move(instructionSlide, 1, SLIDE), move(instructionOpacity, 0, FADE)]),
      Animated.parallel([move(answerSlide, 1, SLIDE), move(answerOpacity, 1, FADE)]),
    ]).start(({ finished }) => {
      if (finished) onAnimationEnd?.();
    });
  });
  useEffect(() => {
    if (!trigger) return undefined;
    const timer = setTimeout(() => swap(), DELAY);
    return () => clearTimeout(timer);
  }, [trigger]);

  const slide = (value: Animated.Value, from: number, to: number) => ({
    transform: [{ translateX: value.interpolate({ inputRange: [0, 1], outputRange: [from, to] }) }],
  });
  const hide = (isHidden: boolean) =>
    ({
      'aria-hidden': isHidden,
      importantForAccessibility: isHidden ? 'no-hide-descendants' : 'auto',
      pointerEvents: isHidden ? 'none' : 'auto',
    }) as const;
  const { height } = trigger ? answerLayout : instructionLayout;

  return (
    <View style={[styles.row, style, { minHeight: Math.max(1, height, getMinHeight(style)) }]}>
      <Animated.View
        {...hide(trigger)}
        onLayout={onInstructionLayout}
        style={[styles.line, { opacity: instructionOpacity }, slide(instructionSlide, 0, DISTANCE)]}
      >
        {instruction}
      </Animated.View>
      <Animated.View
        {...hide(!trigger)}
        onLayout={onAnswerLayout}
        style={[styles.line, { opacity: answerOpacity }, slide(answerSlide, -DISTANCE, 0)]}
      >
        {answer}
      </Animated.View>
    </View>
  );
};

const getMinHeight = (style: StyleProp<ViewStyle>): number =>
  Number(StyleSheet.flatten(style)?.minHeight ?? 0);

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  line: { position: 'absolute', width: '100%', alignItems: 'center' },
});
