/*
 * Reads the clock once a second and derives from that one reading the seconds left, the words and
 * the share of the bar. When the seconds reach 0 on the focused screen, an effect dispatches
 * finishChallenge, once for each mounted timer.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Challenge } from '@/common/navigation/lesson/lessonParams';
import { finishChallenge } from '@/common/navigation/lesson/routeActions';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppDispatch } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { getSecondsLeft } from './challengeTime';
import { TimeLeftBar } from './TimeLeftBar';

const TICK = 1000;

interface ChallengeTimerProps {
  readonly lesson: DecoratedLesson;
  readonly challenge: Challenge;
}

/** What is left of the sprint. At its end it leads to the end of the lesson, wherever the learner is in it. */
export const ChallengeTimer = ({ lesson, challenge }: ChallengeTimerProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [now, setNow] = useState(() => Date.now());
  const hasEnded = useRef(false);

  useEffect(() => {
    // Each tick reads the time anew instead of counting down, so late or skipped ticks do not add
    // up to an error.
    const timer = setInterval(() => setNow(Date.now()), TICK);
    return () => clearInterval(timer);
  }, []);

  const secondsLeft = getSecondsLeft(challenge, now);
  // A duration of 0 shows no time left but ends nothing. Out of focus the end waits until the
  // screen is focused again.
  const isOver = isFocused && secondsLeft === 0 && challenge.duration > 0;
  const end = useEffectEvent(() => {
    // Losing focus and getting it back turns isOver false and then true, which runs the effect
    // again; the ref stops a second dispatch.
    if (hasEnded.current) return;
    hasEnded.current = true;
    dispatch(finishChallenge(lesson, challenge));
  });
  useEffect(() => {
    if (isOver) end();
  }, [isOver]);

  // 125 seconds become 2 and 5, each followed by its translated word.
  const words = [
    Math.floor(secondsLeft / 60),
    t('global-user:minuteShort'),
    secondsLeft % 60,
    t('global-user:memorize.remaining'),
  ];
  return (
    <TimeLeftBar
      text={words.join(' ')}
      secondsLeft={secondsLeft}
      elapsedShare={(now - challenge.start) / Math.max(1, challenge.duration)}
    />
  );
};
