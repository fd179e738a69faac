import {
  catchError,
  concat,
  defer,
  EMPTY,
  from,
  lastValueFrom,
  merge,
  type Observable,
  of,
  repeat,
  retry,
  type Subscription,
  takeUntil,
  tap,
  throwError,
  timer,
} from 'rxjs';
import { isPreviewEnvironment } from '@/core/context/appParamsSelectors';
import { mustPickParentMember } from '@/core/context/configuration/memberConfig';
import { fetchAllDesigns } from '@/core/learner-api/organisation/requests';
import { fetchUser } from '@/core/learner-api/profile/requests';
import { isSame } from '@/core/model/uniting/isSame';
import { sessionChanges } from '@/core/session/session';
import { takeNewestRecords } from '@/core/store/persistence/journal';
import { isWorkKeptOnDevice } from '@/core/store/persistence/journalKeeper';
import { isRefusal } from '@/core/store/request/errorHandlers';
import { retryLost } from '@/core/store/request/retryLost';
import { isServiceInTrouble, LONGEST_WAIT, takeQuestion } from '@/core/store/request/serviceTrouble';
import type { AppState } from '@/core/store/state/AppState';
import type { Thunk } from '@/core/store/types';
import dayjs from '@/i18n/dates';
import { captureException, captureMessage } from '@/platform/crashReporting/crashReporting';
import type { RequestFailure } from '@/platform/network/types';
import { inOneTab, lookAtOtherTabs } from '@/platform/tabs/tabs';
import { type PendingKind, type PendingSend, pendingKinds } from './pendingSends';

const PAUSE = 3000;

let loop: Subscription | undefined;
let lastSyncError: unknown;
let lastSyncDate: Date | undefined;
let lastSuccessSyncDate: Date | undefined;
let lastNeedSyncDate: Date | undefined;

// What was sent, and what went wrong, concerns the person who was there.
sessionChanges.subscribe(() => {
  lastSyncError = undefined;
  lastSyncDate = undefined;
  lastSuccessSyncDate = undefined;
  lastNeedSyncDate = undefined;
});

interface Refusal {
  readonly record: unknown;
  readonly count: number;
  /** The service has read it and doesn't take it. Else it only failed, and may take it another time. */
  readonly isFinal: boolean;
  /** It goes again once so many passes have begun. */
  readonly nextPass: number;
}

/**
 * Records that the service refused, not the line. Each waits twice as long as the time before, so that one that will never
 * be taken holds up nobody. One that was changed goes at once.
 */
const refusals = new Map<string, Refusal>();
const LONGEST_REST = 1024;
let passCount = 0;

/** While nothing could be sent, the service told of points without what waited here. */
let isProfileBehind = true;

const formatTime = (date: Date | undefined): string =>
  date ? dayjs(date).format('LTS') : 'No synchronisation date';

export const getLastSyncError = (): unknown => lastSyncError;
export const getLastSyncDate = (): string => formatTime(lastSyncDate);
export const getLastSuccessSyncDate = (): string => formatTime(lastSuccessSyncDate);
export const getLastNeedSyncDate = (): string => formatTime(lastNeedSyncDate);

/** How many records the service keeps refusing. They are kept, and the user may be told. */
export const getNumberOfRefusedRecords = (): number => refusals.size;

const GONE: ReadonlySet<number | undefined> = new Set([404, 410]);

const handleFailure =
  ({ id, record, forget }: PendingSend, failure: RequestFailure): Thunk =>
  (dispatch) => {
    lastSyncError = failure;
    if (failure.isNetworkError) {
      isProfileBehind = true;
      return;
    }
    if (forget && GONE.has(failure.status)) {
      refusals.delete(id);
      dispatch(forget);
      return;
    }
    const { count = 0 } = refusals.get(id) ?? {};
    const rest = Math.min(2 ** count, LONGEST_REST);
    refusals.set(id, {
      record,
      count: count + 1,
      isFinal: isRefusal(failure.status),
      nextPass: passCount + rest,
    });
    // Telling each time would send a report for as long as the app is open.
    if (count) return;
    captureMessage('Exception caught in polling');
    captureException(failure);
  };

/** The refusal of the record as it is now. */
const findRefusal = ({ id, record }: PendingSend): Refusal | undefined => {
  const refusal = refusals.get(id);
  return refusal && isSame(refusal.record, record) ? refusal : undefined;
};

const isResting = (pending: PendingSend): boolean =>
  (findRefusal(pending)?.nextPass ?? passCount) > passCount;

/**
 * What is to be sent now, one list a kind. A look at a preview sends nothing; nor does who is choosing another organisation: it
 * would go to the wrong one.
 */
const findWork = (state: AppState, kinds: readonly PendingKind[] = pendingKinds) =>
  isPreviewEnvironment(state) || mustPickParentMember(state)
    ? []
    : kinds.map(({ find }) => find(state).filter((pending) => !isResting(pending)));

/** The sends of a pass, one list a kind. Those that were refused before stand behind the others. */
export const getSynchronisationActions =
  (kinds?: readonly PendingKind[]): Thunk<readonly (readonly Observable<unknown>[])[]> =>
  (dispatch, getState) =>
    findWork(getState(), kinds).map((pending) =>
      [...pending]
        .sort((one, other) => Number(refusals.has(one.id)) - Number(refusals.has(other.id)))
        .map((item) =>
          dispatch(item.send).pipe(
            tap({
              next: () => {
                lastSuccessSyncDate = new Date();
                refusals.delete(item.id);
              },
              error: (failure: RequestFailure) => dispatch(handleFailure(item, failure)),
            }),
          ),
        ),
    );

/** A service that doesn't tell what it has may still take what waits. */
const readFirst =
  ({ readFirst: read }: PendingKind): Thunk<Observable<unknown>> =>
  (dispatch) =>
    read
      ? dispatch(read).pipe(
          catchError((failure: RequestFailure) => {
            lastSyncError = failure;
            if (failure.status !== undefined || !failure.isNetworkError) return EMPTY;
            isProfileBehind = true;
            return throwError(() => failure);
          }),
        )
      : EMPTY;

/** Every kind at the same time, the records of a kind one after the other. */
const sendAll = (): Thunk<Observable<unknown>> => (dispatch, getState) =>
  defer(() => {
    lastSyncDate = new Date();
    const kinds = pendingKinds.filter((kind) => findWork(getState(), [kind]).flat().length > 0);
    if (!kinds.length) return EMPTY;
    lastNeedSyncDate = new Date();
    const sendKind = (kind: PendingKind): Observable<unknown> =>
      concat(
        dispatch(readFirst(kind)),
        defer(() => concat(...dispatch(getSynchronisationActions([kind])).flat())),
      );
    return merge(...kinds.map((kind) => sendKind(kind).pipe(catchError(() => of(undefined)))));
  });

/** Is there something of the user's that the service doesn't have yet, and may take? */
export const hasUnsentWork = (): Thunk<boolean> => (_dispatch, getState) =>
  findWork(getState()).flat().length > 0;

/** Does something wait that this device keeps, and that the service may take after the next sign-in? */
export const hasWorkForLater = (): Thunk<boolean> => (_dispatch, getState) => {
  const state = getState();
  return (
    isWorkKeptOnDevice() &&
    pendingKinds.some(
      ({ find, isHere }) =>
        (isHere?.(state) ?? true) && find(state).some((pending) => !findRefusal(pending)?.isFinal),
    )
  );
};

/** Refused records that wait no longer, like those of the session before, are forgotten on the way. */
const forgetOldRefusals = (): Thunk => (_dispatch, getState) => {
  if (!refusals.size) return;
  const waiting = new Set(pendingKinds.flatMap(({ find }) => find(getState()).map(({ id }) => id)));
  for (const id of refusals.keys()) if (!waiting.has(id)) refusals.delete(id);
};

/** The points of what waited are known to the service from now on. */
const refreshProfile = (): Thunk<Observable<unknown>> => (dispatch) =>
  defer(() => {
    if (dispatch(hasUnsentWork())) return EMPTY;
    const isDue = isProfileBehind;
    isProfileBehind = false;
    // A line that has just returned is often lost once more.
    return isDue
      ? dispatch(fetchUser()).pipe(
          retryLost({ count: 2, isByItself: true }),
          catchError(() => EMPTY),
        )
      : EMPTY;
  });

let pass: Promise<void> | undefined;

/**
 * One pass at a time sends, in one page of the browser, and takes the newest copy of each record, whichever page wrote
 * it. Whoever asks while one is under way joins it.
 */
export const syncTempData = (): Thunk<Observable<void>> => (dispatch, getState) =>
  defer(() => {
    if (!pass) {
      passCount += 1;
      dispatch(forgetOldRefusals());
      // What another page has let go may be sent with the next pass.
      lookAtOtherTabs().catch(captureException);
    }
    if (!pass && !dispatch(hasUnsentWork())) {
      lastSyncDate = new Date();
      isProfileBehind = false;
      return EMPTY;
    }
    pass ??= inOneTab('sending', async () => {
      await lookAtOtherTabs().catch(captureException);
      await takeNewestRecords({ dispatch, getState }).catch(captureException);
      // Its requests are never answered once the session is over.
      const sending = concat(dispatch(sendAll()), dispatch(refreshProfile())).pipe(takeUntil(sessionChanges));
      await lastValueFrom(sending, { defaultValue: undefined });
    }).finally(() => {
      pass = undefined;
    });
    return from(pass);
  });

/** Whoever has just made something needn't wait as long as before it. */
const NEW_WORK_WAIT = 20_000;

let unsentBefore: readonly unknown[] = [];

/** In turn: a service that breaks over one of them alone is not in trouble. */
let questions: readonly [Thunk<Observable<unknown>>, Thunk<Observable<unknown>>] = [
  fetchUser(),
  fetchAllDesigns(),
];

/** One question tells whether a service in trouble is back. Its answer brings all the rest. */
const askForService = (): Thunk<Observable<unknown>> => (dispatch, getState) =>
  defer(() => {
    const unsent = findWork(getState())
      .flat()
      .map(({ record }) => record);
    const hasNewWork = !isSame(unsent, unsentBefore);
    const mayAsk = takeQuestion(hasNewWork ? NEW_WORK_WAIT : unsent.length ? LONGEST_WAIT : undefined);
    if (!mayAsk) return EMPTY;
    unsentBefore = unsent;
    isProfileBehind ||= unsent.length > 0;
    const [question, other] = questions;
    return dispatch(question).pipe(
      catchError(() => {
        questions = [other, question];
        return EMPTY;
      }),
    );
  });

/** A schedule for repeating and for retrying: each turn waits `delay` ms, without end. */
export const repeatObs = (delay: number) => (): Observable<unknown> => timer(delay);

export const startSynchronisation = (): Thunk<Subscription> => (dispatch) => {
  loop ??= defer(() => dispatch(isServiceInTrouble() ? askForService() : syncTempData()))
    .pipe(repeat({ delay: repeatObs(PAUSE) }), retry({ delay: repeatObs(PAUSE) }))
    .subscribe();
  return loop;
};

export const stopSynchronisation = (): Thunk => () => {
  loop?.unsubscribe();
  loop = undefined;
};

export const resetSynchronisation = (): Thunk<Subscription> => (dispatch) => {
  dispatch(stopSynchronisation());
  return dispatch(startSynchronisation());
};
