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
  timer,
} from 'rxjs';
import { isPreviewEnvironment } from '@/core/context/appParamsSelectors';
import { sessionChanges } from '@/core/session/session';
import { takeNewestRecords } from '@/core/store/persistence/journal';
import type { AppState } from '@/core/store/state/AppState';
import type { Thunk } from '@/core/store/types';
import dayjs from '@/i18n/dates';
import { captureException, captureMessage } from '@/platform/crashReporting/crashReporting';
import type { RequestFailure } from '@/platform/network/types';
import { inOneTab } from '@/platform/tabs/tabs';
import { type PendingSend, pendingKinds } from './pendingSends';

const PAUSE = 3000;

let loop: Subscription | undefined;
let lastSyncError: unknown;
let lastSyncDate: Date | undefined;
let lastSuccessSyncDate: Date | undefined;
let lastNeedSyncDate: Date | undefined;

/**
 * Records that the service refused, not the line, the latest last. They wait behind the others of their kind, and each
 * gets its turn: one that will never be taken holds up nobody.
 */
const refusedIds = new Set<string>();

const formatTime = (date: Date | undefined): string =>
  date ? dayjs(date).format('LTS') : 'No synchronisation date';

export const getLastSyncError = (): unknown => lastSyncError;
export const getLastSyncDate = (): string => formatTime(lastSyncDate);
export const getLastSuccessSyncDate = (): string => formatTime(lastSuccessSyncDate);
export const getLastNeedSyncDate = (): string => formatTime(lastNeedSyncDate);

/** How many records the service keeps refusing. They are kept, and the user may be told. */
export const getNumberOfRefusedRecords = (): number => refusedIds.size;

const handleFailure = (id: string, failure: RequestFailure): void => {
  lastSyncError = failure;
  if (failure.isNetworkError) return;
  const isKnown = refusedIds.delete(id);
  refusedIds.add(id);
  // It goes again with every pass: telling each time would send a report every three seconds.
  if (isKnown) return;
  captureMessage('Exception caught in polling');
  captureException(failure);
};

/** What waits, one list a kind. A look at a preview sends nothing. */
const findWork = (state: AppState): readonly (readonly PendingSend[])[] =>
  isPreviewEnvironment(state) ? [] : pendingKinds.map((findPending) => findPending(state));

/** The sends of a pass, one list a kind. A record that was refused before does not keep the others back. */
export const getSynchronisationActions =
  (): Thunk<readonly (readonly Observable<unknown>[])[]> => (dispatch, getState) =>
    findWork(getState()).map((pending) => {
      const refused = [...refusedIds].flatMap(
        (refusedId) => pending.find(({ id }) => id === refusedId) ?? [],
      );
      const others = pending.filter(({ id }) => !refusedIds.has(id));
      return [...others, ...refused].map(({ id, send }) =>
        dispatch(send).pipe(
          tap({
            next: () => {
              lastSuccessSyncDate = new Date();
              refusedIds.delete(id);
            },
            error: (failure: RequestFailure) => handleFailure(id, failure),
          }),
        ),
      );
    });

/** Every kind at the same time, the records of a kind one after the other. */
const sendAll = (): Thunk<Observable<unknown>> => (dispatch) =>
  defer(() => {
    lastSyncDate = new Date();
    const lists = dispatch(getSynchronisationActions()).filter(({ length }) => length > 0);
    if (!lists.length) return EMPTY;
    lastNeedSyncDate = new Date();
    return merge(...lists.map((sends) => concat(...sends).pipe(catchError(() => of(undefined)))));
  });

/** Refused records that wait no longer, like those of the session before, are forgotten on the way. */
const hasWork = (): Thunk<boolean> => (_dispatch, getState) => {
  const waiting = new Set(
    findWork(getState())
      .flat()
      .map(({ id }) => id),
  );
  for (const id of refusedIds) if (!waiting.has(id)) refusedIds.delete(id);
  return waiting.size > 0;
};

let pass: Promise<void> | undefined;

/**
 * One pass at a time sends, in one page of the browser, and takes the newest copy of each record, whichever page wrote
 * it. Whoever asks while one is under way joins it.
 */
export const syncTempData = (): Thunk<Observable<void>> => (dispatch, getState) =>
  defer(() => {
    if (!pass && !dispatch(hasWork())) {
      lastSyncDate = new Date();
      return EMPTY;
    }
    pass ??= inOneTab('sending', async () => {
      await takeNewestRecords({ dispatch, getState }).catch(captureException);
      // Its requests are never answered once the session is over.
      const sending = dispatch(sendAll()).pipe(takeUntil(sessionChanges));
      await lastValueFrom(sending, { defaultValue: undefined });
    }).finally(() => {
      pass = undefined;
    });
    return from(pass);
  });

/** A schedule for repeating and for retrying: each turn waits `delay` ms, without end. */
export const repeatObs = (delay: number) => (): Observable<unknown> => timer(delay);

export const startSynchronisation = (): Thunk<Subscription> => (dispatch) => {
  loop ??= dispatch(syncTempData())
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
