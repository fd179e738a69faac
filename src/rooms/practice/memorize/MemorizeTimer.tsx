/*
 * Counts a session down and opens the score when time is up. Each tick takes the time from the
 * clock and compares it with the start in the store, so late or skipped ticks don't make the
 * countdown drift.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { STORED_SECOND } from '@/core/store/slices/revision';
import { useTranslate } from '@/i18n/useTranslate';
import { TimeLeftBar } from '@/rooms/player/header/TimeLeftBar';
import { goToMemorizeFinish } from './revisionActions';

const TICK = 1000;

/** What is left of the session. At its end it leads to the score. */
export const MemorizeTimer = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { startTime, duration } = useAppSelector(({ revision }) => revision);
  const [now, setNow] = useState(() => Date.now());
  const hasEnded = useRef(false);
  // A page that was opened over the session stays; the score waits for the learner's return.
  const isFocused = useIsFocused();

  const length = duration / STORED_SECOND;
  // In seconds. Before the session has a start time nothing has elapsed, so the full time is shown
  // and the end can't come.
  const getElapsed = (time: number): number => (startTime === null ? 0 : (time - startTime) / 1000);
  const tick = useEffectEvent(() => {
    const time = Date.now();
    setNow(time);
    // Zero still counts as time left: of 90 seconds, 90.4 elapsed rounds to 0 and goes on, while
    // 91 gives -1 and ends. The ref keeps later ticks from opening the score again.
    if (!isFocused || hasEnded.current || Math.round(length - getElapsed(time)) >= 0) return;
    hasEnded.current = true;
    dispatch(goToMemorizeFinish());
  });
  useEffect(() => {
    const timer = setInterval(() => tick(), TICK);
    return () => clearInterval(timer);
  }, []);

  const elapsed = getElapsed(now);
  const secondsLeft = Math.max(Math.round(length - elapsed), 0);
  return (
    <TimeLeftBar
      text={`${secondsLeft} ${t('global-user:memorize.remaining')}`}
      secondsLeft={secondsLeft}
      elapsedShare={elapsed / length}
    />
  );
};
