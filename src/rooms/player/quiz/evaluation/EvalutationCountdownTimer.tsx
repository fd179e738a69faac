/*
 * Counts down the time of a test and calls `onFinish` when none is left. Each tick computes the
 * rest anew from the start time and the clock instead of subtracting, so late or skipped ticks add
 * no error.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Ms } from '@/core/model/records/common';
import { colors } from '@/design-system/earlier/tokens';
import { Look } from '@/design-system/tokens/look';
import { CountdownCircleTimer } from './CountdownCircleTimer';
import { formatSecondsLeft, getSecondsLeft } from './remainingTime';

interface EvalutationCountdownTimerProps {
  readonly width: number;
  readonly quizzMaxDelay: Ms;
  /** When the test began. */
  readonly startTimeStamp: Ms;
  readonly onFinish: () => void;
}

/**
 * Shorter than a second, so that the shown second changes soon after the real one does.
 */
const TICK = 250;
/**
 * Keyed by the length of the text: "59" has 2 characters, "10:00" has 5 and "01:00:05" has 8.
 */
const FONT_SIZES: Readonly<Record<number, number>> = { 2: 14, 5: 12, 8: 10 };

/** The time that a test leaves, read off the clock: it also runs while the app is away. */
export const EvalutationCountdownTimer = ({
  width,
  quizzMaxDelay,
  startTimeStamp,
  onFinish,
}: EvalutationCountdownTimerProps) => {
  const read = (): number => getSecondsLeft(startTimeStamp, quizzMaxDelay, Date.now());
  const [secondsLeft, setSecondsLeft] = useState(read);
  const isOver = secondsLeft <= 0;
  // An effect event sees the latest props, so the interval need not restart when they change.
  const tick = useEffectEvent(() => setSecondsLeft(read()));
  const finish = useEffectEvent(onFinish);

  // Runs again only when `isOver` flips: the interval is then cleared and `finish` called. A test
  // already over at mount finishes at once.
  useEffect(() => {
    if (isOver) {
      finish();
      return undefined;
    }
    const timer = setInterval(() => tick(), TICK);
    return () => clearInterval(timer);
  }, [isOver]);

  const text = formatSecondsLeft(secondsLeft);
  return (
    <View role="timer" aria-label={text} style={{ width, height: width }}>
      <CountdownCircleTimer
        size={width}
        strokeWidth={4}
        color={colors.green.$100}
        trailColor={colors.neutral.$00}
        share={(secondsLeft * 1000) / quizzMaxDelay}
      >
        <Text allowFontScaling={false} style={[styles.time, { fontSize: FONT_SIZES[text.length] }]}>
          {text}
        </Text>
      </CountdownCircleTimer>
    </View>
  );
};

const styles = StyleSheet.create({
  time: {
    fontFamily: Look.type.text.fontFamily,
    fontWeight: 'bold',
    color: colors.neutral.$80,
    fontVariant: ['tabular-nums'],
  },
});
