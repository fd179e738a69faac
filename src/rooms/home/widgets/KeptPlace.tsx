/*
 * Holds its children at their natural height while something is awaited, then fades and folds them
 * away and reports when that is done. One animated value, openness, runs from 1 to 0 and drives
 * opacity, height and margin together.
 */
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { useLayout } from '@/design-system/hooks/useLayout';

interface KeptPlaceProps {
  readonly isAwaited: boolean;
  /** Between this and what follows; it goes as well. */
  readonly gap: number;
  readonly onClosed: () => void;
  readonly children: ReactNode;
}

const DURATION = 200;

/** Keeps a place for what is on its way. When nothing comes, what stands below moves up softly. */
export const KeptPlace = ({ isAwaited, gap, onClosed, children }: KeptPlaceProps) => {
  const { layout, onLayout } = useLayout();
  const openness = useAnimationValue(1);
  // Always calls the latest onClosed without being a dependency, so a new callback from the parent
  // does not restart the closing.
  const tellClosed = useEffectEvent(onClosed);
  useEffect(() => {
    if (isAwaited) {
      openness.setValue(1);
      return undefined;
    }
    // Height and margin cannot run on the native driver, hence false.
    const closing = timing(openness, { toValue: 0, duration: DURATION, useNativeDriver: false });
    // Finished is false when the animation was stopped, by waiting again or by unmounting, so
    // onClosed is not called then.
    closing.start(({ finished }) => {
      if (finished) tellClosed();
    });
    return () => closing.stop();
  }, [isAwaited, openness]);

  // The input range has to ascend, so the end value comes first. With a height of 120 and a gap of
  // 24, openness 0.5 gives height 60 and margin -12; at 0 it is 0 and -24, which cancels the gap.
  const shrink = (from: number, to: number) =>
    openness.interpolate({ inputRange: [0, 1], outputRange: [to, from] });
  return (
    <Animated.View
      style={
        !isAwaited && [
          styles.closing,
          { opacity: openness, height: shrink(layout.height, 0), marginBottom: shrink(0, -gap) },
        ]
      }
    >
      <View onLayout={onLayout}>{children}</View>
    </Animated.View>
  );
};

const styles = StyleSheet.create({ closing: { overflow: 'hidden' } });
