/*
 * Turns presses on the presenter's buttons into dispatched commands, and lets one through for each
 * status of the session. A press remembers the key of the status it was made in; the same key
 * blocks further presses until a session with another status arrives or COMMAND_PATIENCE runs out.
 * The lock is held in a ref, which works at once, and in state, which draws the busy button.
 */
import { useEffect, useRef, useState } from 'react';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { LessonSession } from '@/core/model/records/tracks';
import { getAllLessonContentsAndQuestionsForLive, isPaused, isWaiting } from '@/core/model/session/live';
import { canPlayAllContents } from '@/core/model/session/rules';
import { useAppDispatch } from '@/core/store/hooks';
import {
  COMMAND_PATIENCE,
  nextStep,
  pauseLive,
  playLive,
  prevStep,
  startLive,
} from '@/rooms/sessions/channel/presenterCommands';

type RemoteCommand = 'prev' | 'next' | 'play';

/** Every command brings a new status, and with it buttons that are free again. */
const getStatusKey = ({ statusData }: LessonSession): string =>
  statusData ? `${statusData.updateTime}-${statusData._currentQuestionId}` : 'waiting';

interface RemoteCommands {
  /** Sent, and not answered yet. */
  readonly busy?: RemoteCommand;
  /** Differs from one status to the next. */
  readonly statusKey: string;
  readonly press: (command: RemoteCommand) => void;
}

export const useRemoteCommands = ({
  lesson,
  session,
}: {
  readonly lesson: DecoratedLesson;
  readonly session: LessonSession;
}): RemoteCommands => {
  const dispatch = useAppDispatch();
  const [sent, setSent] = useState<{ readonly command: RemoteCommand; readonly key: string }>();
  // State would reach press only with the next render, so two quick presses could both pass. The
  // ref is written at once.
  const sentKey = useRef<string>(undefined);
  useEffect(() => {
    if (!sent) return undefined;
    // A command that brings no new status must not block the buttons for good. A further press
    // replaces sent, and with it this timer.
    const timer = setTimeout(() => {
      sentKey.current = undefined;
      setSent(undefined);
    }, COMMAND_PATIENCE);
    return () => clearTimeout(timer);
  }, [sent]);

  const statusKey = getStatusKey(session);
  const press = (command: RemoteCommand): void => {
    // A command tells the whole status: another one from the same step would undo the first.
    if (sentKey.current === statusKey) return;
    if (command === 'play') {
      // Nothing to play. Returning before the lock is set leaves the buttons free.
      if (!getAllLessonContentsAndQuestionsForLive(lesson, Boolean(canPlayAllContents(session))).length)
        return;
      // One button does three things: it starts a waiting session, resumes a paused one and pauses
      // a running one.
      if (isWaiting(session)) dispatch(startLive(lesson, session));
      else dispatch(isPaused(session) ? playLive(session) : pauseLive(session));
    } else dispatch((command === 'next' ? nextStep : prevStep)({ lesson, session }));
    sentKey.current = statusKey;
    setSent({ command, key: statusKey });
  };
  // Comparing keys ends the busy state as soon as the new status is rendered, without waiting for
  // the timer.
  return { busy: sent?.key === statusKey ? sent.command : undefined, statusKey, press };
};
