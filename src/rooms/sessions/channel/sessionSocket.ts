import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import type { Subscription } from 'rxjs';
import type { Socket } from 'socket.io-client';
import { isAppActive } from '@/core/context/appContextSelectors';
import { fetchLessonSessionsForLesson, updateLiveSession } from '@/core/learner-api/sessions/requests';
import type { Id } from '@/core/model/records/common';
import type { LessonSession } from '@/core/model/records/tracks';
import { isCurrentUserPresenterOnSession } from '@/core/model/session/rules';
import { selectSession } from '@/core/model/session/sessions';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { retryLost } from '@/core/store/request/retryLost';
import { getLearningSessionSocket, getMemberLearningSessionSocket } from '@/core/store/sockets/sockets';

/** Until the session is known, everybody counts as a learner. */
const useIsPresenter = (sessionId: Id | undefined): boolean =>
  useAppSelector((state) =>
    isCurrentUserPresenterOnSession(selectSession(state, sessionId), state.userProfile._id),
  );

const getSocket = (isPresenter: boolean): Socket =>
  isPresenter ? getMemberLearningSessionSocket() : getLearningSessionSocket();

interface SessionSocketOptions {
  readonly sessionId?: Id;
  readonly isDisabled?: boolean;
  /** Looks on without counting as somebody in the room. */
  readonly isWidget?: boolean;
}

/** Keeps the stored session as the service has it, for as long as the caller is shown and the app is in front. */
export const useInitSessionSocket = ({
  sessionId,
  isDisabled = false,
  isWidget = false,
}: SessionSocketOptions): { readonly isLoading: boolean } => {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ userProfile }) => userProfile._id);
  const isPresenter = useIsPresenter(sessionId);
  const isActive = useAppSelector(isAppActive);
  const [isLoading, setIsLoading] = useState(true);
  const lessonId = useAppSelector((state) => selectSession(state, sessionId)?._lessonId);
  const joinedId = isDisabled || !isActive ? undefined : sessionId;

  const refresh = useEffectEvent(() =>
    lessonId
      ? dispatch(fetchLessonSessionsForLesson(lessonId))
          .pipe(retryLost())
          .subscribe({ error: () => {} })
      : undefined,
  );

  useEffect(() => {
    if (!joinedId) return undefined;
    const socket = getSocket(isPresenter);
    const learner = { roomId: joinedId, userId };
    const identity = isWidget ? { isWidget, roomId: joinedId } : isPresenter ? joinedId : learner;
    let request: Subscription | undefined;
    // After a break in the line the server has forgotten who is in the room, and anybody may have missed a step. The
    // presenters' line only tells what changes from now on: a command made from an old step would take everybody back.
    const join = (): void => {
      socket.emit('join-lesson-session', identity);
      request?.unsubscribe();
      if (isPresenter) request = refresh();
      else socket.emit('fetch-lesson-session', { sessionId: joinedId });
    };
    const update = (session: LessonSession): void => {
      dispatch(updateLiveSession(session));
      if (session._id === joinedId) setIsLoading(false);
    };
    socket.on('connect', join);
    socket.on('updated', update);
    if (socket.connected) join();
    return () => {
      request?.unsubscribe();
      socket.off('connect', join);
      socket.off('updated', update);
      if (socket.connected) socket.emit('leave-lesson-session', identity);
    };
  }, [joinedId, isPresenter, isWidget, userId, dispatch]);

  return { isLoading };
};

/** Presenters lead and learners follow over this line: without it their buttons would do nothing. */
export const useIsSessionSocketConnected = ({ sessionId }: { readonly sessionId?: Id }): boolean => {
  const socket = getSocket(useIsPresenter(sessionId));
  return useSyncExternalStore(
    (notify) => {
      socket.on('connect', notify);
      socket.on('disconnect', notify);
      return () => {
        socket.off('connect', notify);
        socket.off('disconnect', notify);
      };
    },
    () => socket.connected,
    () => false,
  );
};
