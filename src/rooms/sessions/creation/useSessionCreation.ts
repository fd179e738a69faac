/*
 * Sends the request that creates a session and ignores further calls until it has failed or
 * completed. The lock is a ref, mirrored in state so that the caller can show it.
 */
import { useRef, useState } from 'react';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { createLessonSession } from '@/core/learner-api/sessions/requests';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch } from '@/core/store/hooks';
import type { LessonSessionCreationRequest } from './sessionRequest';

/** Sets up a session and calls `onCreated` with it. What is pressed meanwhile makes no second one. */
export const useSessionCreation = (onCreated: (sessionId: Id) => void) => {
  const dispatch = useAppDispatch();
  const [isCreating, setIsCreating] = useState(false);
  // A ref changes at once, while `isCreating` changes with the next render. Two quick presses
  // could both still read the old state.
  const isRunning = useRef(false);
  const setRunning = (runs: boolean): void => {
    isRunning.current = runs;
    setIsCreating(runs);
  };
  const create = (request: LessonSessionCreationRequest): void => {
    if (isRunning.current) return;
    setRunning(true);
    dispatch(createLessonSession(request)).subscribe({
      next: ({ body }) => {
        // An answer without a body calls nothing; `complete` still releases the lock.
        if (body) onCreated(body._id);
      },
      error: (failure) => {
        showRequestFailure(failure);
        setRunning(false);
      },
      complete: () => setRunning(false),
    });
  };
  return { isCreating, create };
};
