import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { forkJoin, timer } from 'rxjs';
import { goBack } from '@/common/navigation/navigationService';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { registerLessonSessionUser } from '@/core/learner-api/sessions/requests';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch } from '@/core/store/hooks';
import { retryLost } from '@/core/store/request/retryLost';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { translate } from '@/i18n/translator';
import type { RequestFailure } from '@/platform/network/types';

/** A spinner that only flickers says less than one that is seen. */
const SHORTEST = 625;
const ATTEMPTS = 2;
const ALREADY_REGISTERED = 409;
const TOLD: readonly unknown[] = [403, 404, 410];

interface RegistrationOptions {
  readonly sessionId: Id | undefined;
  readonly isNeeded: boolean;
  readonly forceRegister?: boolean;
}

const tell = (failure: RequestFailure): void => {
  const { status } = failure;
  if (TOLD.includes(status))
    defaultErrorToast({ text: translate(`global-user:lessonsSessions.error.error${status}`) });
  else showRequestFailure(failure);
};

/** Registers who opens a session without being in it. Says whether that is still under way. */
export const useSessionRegistration = ({
  sessionId,
  isNeeded,
  forceRegister,
}: RegistrationOptions): boolean => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [isRegistering, setIsRegistering] = useState(isNeeded);
  const [refusal, setRefusal] = useState<RequestFailure>();

  useEffect(() => {
    if (!isNeeded || !sessionId) return;
    // It goes on to its end: the answer itself ends the need for it.
    forkJoin([
      dispatch(registerLessonSessionUser({ lessonSessionId: sessionId, forceRegister })).pipe(
        retryLost({ count: ATTEMPTS }),
      ),
      timer(SHORTEST),
    ]).subscribe({
      complete: () => setIsRegistering(false),
      error: (failure: RequestFailure) => {
        if (failure.status === ALREADY_REGISTERED) setIsRegistering(false);
        else setRefusal(failure);
      },
    });
  }, [isNeeded, sessionId, forceRegister, dispatch]);

  // Whoever has left the session meanwhile is somewhere else, and stays there.
  useEffect(() => {
    if (!refusal || !isFocused) return;
    tell(refusal);
    goBack();
  }, [refusal, isFocused]);

  return isRegistering;
};
