/*
 * Shows the remaining seconds of a revision session as a filling bar and a number, and moves on to
 * the finish screen when they run out. Time is worked out from the stored start, not by counting
 * ticks, so a late tick does not make the session longer.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useTranslate } from '@/i18n/useTranslate';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { goToMemorizeFinish, STORED_SECOND } from './revisionActions';

const TICK = 1000;

/** What is left of the session. At its end it leads to the score. */
export const MemorizeTimer = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { startTime, duration } = useAppSelector(({ revision }) => revision);
  const [now, setNow] = useState(() => Date.now());
  // A ref, since it must hold at the very next tick without a render: the finish is dispatched
  // once.
  const hasEnded = useRef(false);

  // From the stored unit to seconds.
  const length = duration / STORED_SECOND;
  // Before the start is known, no time has passed.
  const getElapsed = (time: number): number => (startTime === null ? 0 : (time - startTime) / 1000);
  // Reads the latest start and duration, although the interval is set up just once.
  const tick = useEffectEvent(() => {
    const time = Date.now();
    setNow(time);
    // Rounding leaves a short grace: with a length of 300, 300.4 seconds round to zero and go on,
    // 300.6 round to -1 and end it.
    if (hasEnded.current || Math.round(length - getElapsed(time)) >= 0) return;
    hasEnded.current = true;
    dispatch(goToMemorizeFinish());
  });
  useEffect(() => {
    const timer = setInterval(() => tick(), TICK);
    return () => clearInterval(timer);
  }, []);

  const elapsed = getElapsed(now);
  const share = Math.min(100, Math.max(0, (elapsed / length) * 100));
  return (
    <View role="timer" style={styles.track}>
      <View style={[styles.fill, { width: `${share}%` }]} />
      <Text style={styles.text}>
        {Math.max(Math.round(length - elapsed), 0)} {t('global-user:memorize.remaining')}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  track: { minHeight: 24, justifyContent: 'center', backgroundColor: '#5b6068' },
  fill: { position: 'absolute', top: 0, bottom: 0, start: 0, backgroundColor: '#3f7d14' },
  text: { textAlign: 'center', fontSize: 14, fontWeight: 'bold', color: 'white' },
});
