/*
 * Runs what an open lesson needs for as long as it is open, and decides what is shown: its
 * screens, the session's gate, or the loading screen. The lesson's props are read once from the
 * context and passed on to the hooks for opening, running attempt, timer, battle and activity.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { lazyScreen } from '@/common/navigation/lazyScreen';
import { forgetRunningAttempt, noteRunningAttempt } from '@/common/navigation/lesson/unseenResults';
import { startLessonActivity } from '@/core/activity/activityActions';
import { useActivity } from '@/core/activity/useActivity';
import { useLessonTimer } from '@/rooms/player/guards/useLessonTimer';
import { LessonLoadingScreen } from './LessonLoadingScreen';
import { type LessonScreenProps, useLessonScreenProps } from './lessonContext';
import { useLessonOpening } from './useLessonOpening';
import { useOpenBattle } from './useOpenBattle';

const SessionGate = lazyScreen<{ readonly children: ReactNode }>(
  () => import('@/rooms/sessions/channel/SessionGate'),
);

const useRunningAttempt = ({ lessonActive, reviewedUserId }: LessonScreenProps): void => {
  // Someone else's record under review is not a running attempt of one's own.
  const record = reviewedUserId ? undefined : lessonActive;
  // At a sign-out the record goes before this page does.
  const last = useRef(record);
  // A record that disappears is noted as undefined, yet `last` keeps the one before it. With
  // records A, B and then none, the cleanup still forgets B.
  useEffect(() => {
    if (record) last.current = record;
    noteRunningAttempt(record);
  }, [record]);
  // The empty dependencies make this run only when the page goes; the ref is read at that moment,
  // not at the first render.
  useEffect(() => () => forgetRunningAttempt(last.current), []);
};

/** Lies around every screen of an open lesson. */
export const LessonStackWrapper = ({ children }: { readonly children: ReactNode }) => {
  const props = useLessonScreenProps();
  const { lesson, lessonActive } = props;
  useLessonOpening(props);
  useRunningAttempt(props);
  useLessonTimer(lesson, lessonActive, Boolean(props.reviewedUserId));
  const isBattleMissing = useOpenBattle(props.selectedBattleId);
  useActivity({
    shouldStartActivity: Boolean(lesson && lessonActive?.clientId && !props.reviewedUserId),
    startActivity: () =>
      startLessonActivity({
        lessonId: lesson?._id ?? '',
        lessonActiveCid: lessonActive?.clientId ?? '',
      }),
  });
  // A session's gate gets the screens even without chapters. This return must stay below the
  // hooks, which have to run in the same order on every render.
  if (props.sessionId) return <SessionGate>{children}</SessionGate>;
  return lesson?.chapters?.length && !isBattleMissing ? children : <LessonLoadingScreen lesson={lesson} />;
};
