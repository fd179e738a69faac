import { catchError, concatMap, debounceTime, from, type Observable, of, Subject, tap } from 'rxjs';
import { reducersMap } from '@/core/store/reducers';
import { REHYDRATE } from '@/core/store/slices/restoreSlice';
import type { AppState } from '@/core/store/state/AppState';
import type { AppStore } from '@/core/store/store';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { isBrowserBuild } from '@/platform/isBrowserBuild';
import { deviceStorage } from '@/platform/keyValueStore/keyValueStore';
import { onNextFrame } from '@/platform/scheduler/scheduler';
import { readJournal, startJournal } from './journal';
import { createPersistoid, type Persistoid, type StoredSlices } from './persistoid';
import { RESTORE_PENDING } from './restorePending';
import { getSavedSlices } from './savedSlices';

const WRITE_DELAY = 2500;

/** Starts that belong to a hosting page: they neither read nor write what the device keeps. */
const WITHOUT_PERSISTENCE = new Set([
  'sco-lesson',
  'sco-lesson-standalone',
  'preview',
  'preview-standalone',
  'sco-track',
]);

let running: { readonly persistoid: Persistoid; readonly store: AppStore } | undefined;

interface PersistenceOptions {
  readonly store: AppStore;
  readonly integrationType?: string;
}

const restoreUnsentWork = async (store: AppStore): Promise<void> => {
  try {
    const collections = await readJournal(store.getState());
    if (collections.length) store.dispatch({ type: RESTORE_PENDING, collections, isStart: true });
  } catch (error) {
    // The saved slices hold nearly all of it too.
    captureException(error);
  }
};

/** Who is signed in, and for which organisation. */
const readSession = ({ userProfile, appContextNatif }: AppState): string =>
  `${userProfile.token ?? ''}@${appContextNatif._ownerMemberId ?? ''}`;

const attachWriter = ({ persistoid, store }: NonNullable<typeof running>): void => {
  const changes = new Subject<void>();
  changes.pipe(debounceTime(WRITE_DELAY)).subscribe(() => persistoid.update(store.getState()));
  let session = readSession(store.getState());
  onNextFrame(() => {
    store.subscribe(() => {
      const state = store.getState();
      const current = readSession(state);
      // Whoever signs in and puts the phone away at once is still signed in afterwards.
      if (current !== session) persistoid.update(state, true);
      else changes.next();
      session = current;
    });
  });
};

/**
 * Restores what the device kept and keeps what changes from then on. Gives what was read: an empty record when there is
 * nothing, null when the device could not be read.
 */
export const initStorePersistence = ({
  store,
  integrationType,
}: PersistenceOptions): Observable<StoredSlices | null> => {
  const launchType = store.getState().appParams.parameters.urlLaunchParams?.integrationType;
  if (launchType === 'preview' || (integrationType && WITHOUT_PERSISTENCE.has(integrationType)))
    return of({});

  const sliceKeys = Object.keys(reducersMap) as (keyof AppState)[];
  const persistoid = createPersistoid({
    storage: deviceStorage,
    allowedKeys: getSavedSlices(sliceKeys, isBrowserBuild),
  });
  running = { persistoid, store };

  return persistoid.getAll().pipe(
    tap((payload) => store.dispatch({ type: REHYDRATE, payload })),
    catchError((error: unknown) => {
      captureException(error);
      // What could not be read must not be overwritten by this run's empty slices.
      persistoid.markAsSaved(store.getState());
      return of(null);
    }),
    concatMap((payload) => from(restoreUnsentWork(store).then(() => payload))),
    tap(() => {
      startJournal(store.getState());
      if (running) attachWriter(running);
    }),
  );
};

/** Writes at once every saved slice that changed since the last write. */
export const fastUpdatePersistedData = (): void => {
  running?.persistoid.update(running.store.getState(), true);
};
