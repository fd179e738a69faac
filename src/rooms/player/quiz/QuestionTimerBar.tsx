/*
 * Shows a strip that slides in from the left over maxDelay, then calls back when the time is up.
 * Two animated values run in parallel for the same time: one moves the strip, the other chooses
 * its colour. The measured width of the track sets both the size of the strip and how far it has
 * to slide.
 */
import { useEffect, useEffectEvent } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { FAST_DELAY_MS, READ_DELAY_MS, SUPERFAST_DELAY_MS } from '@/core/model/progress/scoring';
import type { Ms } from '@/core/model/records/common';
import { AccessibilityWrapper } from '@/design-system/accessibility/AccessibilityWrapper';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { useLayout } from '@/design-system/hooks/useLayout';
import { Look } from '@/design-system/tokens/look';
import { getReadableDuration } from '@/i18n/durations';

interface QuestionTimerBarProps {
  readonly maxDelay: Ms;
  readonly onAnimationCompleted: () => void;
}

/**
 * Shares of READ_DELAY_MS, not of maxDelay, so the colours change at the same part of the bar
 * however long it runs. The shares must rise, and COLORS needs one entry for each of them, or
 * interpolate refuses the pair.
 */
const STOPS = [0, SUPERFAST_DELAY_MS / READ_DELAY_MS, FAST_DELAY_MS / READ_DELAY_MS, 1];
const COLORS = Look.timeLeft;

/** Time that runs: green, yellow by half time, red at the end. Who can't see it hears how long there is. */
export const QuestionTimerBar = ({ maxDelay, onAnimationCompleted }: QuestionTimerBarProps) => {
  const { layout, onLayout } = useLayout();
  // Until the track is measured the strip has no width, while the animation may already be
  // running.
  const width = layout?.width ?? 0;
  const move = useAnimationValue(0);
  const tint = useAnimationValue(0);
  // Keeps the newest callback out of the effect's dependencies, so a parent that passes a new
  // function on each render doesn't restart the run.
  const complete = useEffectEvent(onAnimationCompleted);

  useEffect(() => {
    // A value handed to the native driver can't also be driven from JavaScript, hence one value
    // for the position and one for the colour, on two nested views. Linear easing keeps the
    // covered part equal to the share of time gone: half of maxDelay, half of the bar.
    const run = (value: Animated.Value, useNativeDriver: boolean) =>
      Animated.timing(value, {
        toValue: 1,
        duration: maxDelay,
        easing: Easing.linear,
        useNativeDriver,
        isInteraction: false,
      });
    const running = Animated.parallel([run(move, canUseNativeDriver), run(tint, false)]);
    // Stopping also calls this back, with finished false, so an unmount or a new maxDelay doesn't
    // count as time run out.
    running.start(({ finished }) => finished && complete());
    return () => running.stop();
  }, [maxDelay, move, tint]);

  return (
    <AccessibilityWrapper
      accessible
      announceOnMount
      role="timer"
      accessibilityLabel={getReadableDuration({ durationInMs: maxDelay, format: 'extended' })}
      onLayout={onLayout}
      style={styles.track}
    >
      <Animated.View
        style={{
          transform: [{ translateX: move.interpolate({ inputRange: [0, 1], outputRange: [-width, 0] }) }],
        }}
      >
        <Animated.View
          style={[
            styles.fill,
            { width, backgroundColor: tint.interpolate({ inputRange: STOPS, outputRange: COLORS }) },
          ]}
        />
      </Animated.View>
    </AccessibilityWrapper>
  );
};

const styles = StyleSheet.create({
  track: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    height: 10,
    overflow: 'hidden',
    backgroundColor: Look.color.line,
  },
  fill: { height: 10 },
});
