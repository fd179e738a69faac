import { useState } from 'react';
import { filter, fromEvent, take, takeUntil, timer } from 'rxjs';
import { navigationRef } from '@/common/navigation/navigationService';
import type { LessonSession } from '@/core/model/records/tracks';
import { isFinishedScreen } from '@/core/model/session/live';
import { useAppDispatch } from '@/core/store/hooks';
import { getMemberLearningSessionSocket } from '@/core/store/sockets/sockets';
import { COMMAND_PATIENCE, finishSession } from './presenterCommands';

const getPlace = (): string | undefined =>
  navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined;

/**
 * Ends a session for everybody, and leaves it once the service says that it has ended: a command that was lost would keep
 * the class waiting. It may be given again after a while.
 */
export const useSessionEnd = (session: LessonSession, leave: () => void) => {
  const dispatch = useAppDispatch();
  const [isEnding, setIsEnding] = useState(false);
  const end = (): void => {
    if (isFinishedScreen(session)) {
      leave();
      return;
    }
    setIsEnding(true);
    const place = getPlace();
    // The answer also changes the session's screen: what is said here must not end with the button.
    fromEvent(getMemberLearningSessionSocket(), 'updated')
      .pipe(
        filter((updated) => (updated as LessonSession)._id === session._id),
        filter((updated) => isFinishedScreen(updated as LessonSession)),
        take(1),
        takeUntil(timer(COMMAND_PATIENCE)),
      )
      .subscribe({
        next: () => {
          if (getPlace() === place) leave();
        },
        complete: () => setIsEnding(false),
      });
    dispatch(finishSession(session));
  };
  return { isEnding, end };
};
