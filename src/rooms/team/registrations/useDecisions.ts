import { useRef, useState } from 'react';
import { catchError, concatMap, type Observable, of, tap } from 'rxjs';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import type { Id } from '@/core/model/records/common';
import type { RegistrationStatus } from '@/core/model/records/tracks';
import { UPDATE_MANAGED_USER_LOCAL_REGISTRATION_STATUS } from '@/core/store/actions/generalActionTypes';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { AppAction, Thunk } from '@/core/store/types';
import { defaultSuccessToast } from '@/design-system/toasts/toasts';
import { getManagedUsersSessionsRegistrations } from '../managerSelectors';
import { fetchManagedUsersSessions, updateManagedUserRegistrationsStatuses } from '../requests/groupRequests';

const getKey = (sessionId: Id, userId: Id): string => `${sessionId} ${userId}`;

/** A group's sessions with the manager's word on who takes part, which is sent for all of them at once. */
export const useDecisions = (userGroupId: Id | undefined) => {
  const dispatch = useAppDispatch();
  const managerId = useAppSelector(({ userProfile }) => userProfile._id);
  const sessions = useAppSelector((state) =>
    getManagedUsersSessionsRegistrations(state, userGroupId, managerId),
  );
  const unsaved = useRef(new Map<string, AppAction>());
  const [isSaving, setIsSaving] = useState(false);

  const decide = (sessionId: Id, userId: Id, status: RegistrationStatus): void => {
    const decision = {
      type: UPDATE_MANAGED_USER_LOCAL_REGISTRATION_STATUS,
      sessionId,
      managerId,
      userId,
      status,
    };
    unsaved.current.set(getKey(sessionId, userId), decision);
    dispatch(decision);
  };
  /** The answer may be older than what the manager decided while it was under way. */
  const fetchSessions: Thunk<Observable<unknown>> = () =>
    dispatch(fetchManagedUsersSessions({ userGroupId })).pipe(
      tap(() => {
        for (const decision of unsaved.current.values()) dispatch(decision);
      }),
    );
  const save = (): void => {
    const sent = [...unsaved.current];
    const forgetSent = (): void => {
      for (const [key, decision] of sent)
        if (unsaved.current.get(key) === decision) unsaved.current.delete(key);
    };
    // What this page holds of other decisions may be older than theirs.
    const decided = sessions.flatMap((session) => {
      const registrations = session.registrations?.filter(({ _userId }) =>
        unsaved.current.has(getKey(session._id, _userId)),
      );
      return registrations?.length ? { ...session, registrations } : [];
    });
    setIsSaving(true);
    dispatch(updateManagedUserRegistrationsStatuses(decided))
      .pipe(
        tap(forgetSent),
        // All is saved by then: a list that can't be read again must not look like a failure.
        concatMap(() => dispatch(fetchSessions).pipe(catchError(() => of(null)))),
      )
      .subscribe({
        error: (failure) => {
          setIsSaving(false);
          showRequestFailure(failure);
        },
        complete: () => {
          setIsSaving(false);
          defaultSuccessToast();
        },
      });
  };
  return { managerId, sessions, fetchSessions, decide, save, isSaving };
};
