/*
 * Draws a bar that fills and changes colour over RUN, beginning START after the question came, and
 * vanishes when it is full. Its position is worked out from the given time, not from the moment of
 * mounting, so a bar drawn late joins at the right place.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import type { Iso, Ms } from '@/core/model/records/common';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

const RUN: Ms = 45_000;
/** The learners' countdown comes first. */
const START: Ms = 3000;
/**
 * Colours change at 0, 15, 22.5 and 45 seconds of the run. Interpolation needs as many colours as
 * stops.
 */
const STOPS = [0, 1 / 3, 1 / 2, 1];
const COLORS = Look.timeLeft;

interface TimeUntilNextStepProps {
  /** When the question came. The bar may be drawn later, or anew. */
  readonly since: Iso | undefined;
}

/** How long the learners have had the question: time for the presenter to think of going on. */
export const TimeUntilNextStep = ({ since }: TimeUntilNextStepProps) => {
  const t = useTranslate();
  const time = useAnimationValue(0);
  const [isOver, setIsOver] = useState(false);
  useEffect(() => {
    // A device clock behind the given time would make this negative, so it is held at 0. Without a
    // time the run starts from now.
    const passed = since ? Math.max(Date.now() - new Date(since).getTime(), 0) : 0;
    // 12 seconds after the question, 9 of the run are done: the bar starts at 0.2, without delay,
    // and runs for 36 more. After 1 second nothing is done, and the delay is the remaining 2.
    const done = Math.min(Math.max(passed - START, 0), RUN);
    time.setValue(done / RUN);
    // Width and colour are beyond the native driver. Not counting as an interaction keeps this
    // long run from holding back work that waits for interactions to end.
    const run = Animated.timing(time, {
      toValue: 1,
      delay: Math.max(START - passed, 0),
      duration: RUN - done,
      easing: Easing.linear,
      useNativeDriver: false,
      isInteraction: false,
    });
    // Stopping in the cleanup also calls back, but with finished false, so only a completed run
    // removes the bar.
    run.start(({ finished }) => finished && setIsOver(true));
    return () => run.stop();
  }, [time, since]);
  if (isOver) return null;
  return (
    <View role="timer" aria-label={t('global-user:live.timeUntilNextStep')} style={styles.track}>
      <Animated.View
        style={[
          styles.fill,
          {
            width: time.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'] }),
            backgroundColor: time.interpolate({ inputRange: STOPS, outputRange: COLORS }),
          },
        ]}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  track: {
    width: '100%',
    maxWidth: 220,
    height: 8,
    marginTop: 6,
    borderRadius: Look.corner.round,
    overflow: 'hidden',
    backgroundColor: Look.color.line,
  },
  fill: { height: '100%' },
});
