import { defer, filter, from, merge, type Observable, of } from 'rxjs';
import { addNotification } from '@/core/context/bannerThunks';
import { getLaunchName } from '@/core/context/launch/launch';
import { loadOtherTexts } from '@/core/language/initI18n';
import { shareLanguage } from '@/core/language/localeActions';
import { STANDALONE_INTEGRATION_TYPE } from '@/core/model/integrationTypes';
import { getSession, resumeSession, sessionChanges } from '@/core/session/session';
import { LOGOUT } from '@/core/store/actions/generalActionTypes';
import { reducersMap } from '@/core/store/reducers';
import { REHYDRATE } from '@/core/store/slices/restoreSlice';
import type { AppState } from '@/core/store/state/AppState';
import type { AppStore } from '@/core/store/store';
import { translate } from '@/i18n/translator';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { isBrowserBuild } from '@/platform/isBrowserBuild';
import { deviceStorage, isStorageRefused } from '@/platform/keyValueStore/keyValueStore';
import { createTabKeyValueStore } from '@/platform/keyValueStore/tabKeyValueStore';
import { SESSION_KEY } from '@/platform/keyValueStore/types';
import { afterInteractions, onNextFrame } from '@/platform/scheduler/scheduler';
import { damages, hasDamagedDatabase } from '@/platform/sql/damage';
import { hearOtherTabs, startTabAnew, tellOtherTabs } from '@/platform/tabs/tabs';
import { startJournal, takeNewestRecords, whenJournaled } from './journal';
import { keepJournalInPage } from './journalKeeper';
import { type LateSlice, RESTORE_LATE, readLater } from './lateSlices';
import { refusedWrites, tellRefusedWrite } from './refusedWrites';
import { shareToken } from './renewedToken';
import { getSavedSlices, TAB_FIELDS } from './savedSlices';
import { shareDeviceChoice } from './sharedDevice';
import { createSliceStorage, type SliceStorage } from './sliceStorage';

/** Changes come in bursts: they are written together once they rest, and at the latest after a while. */
const REST = 2500;
const LONGEST_DELAY = 10_000;
/** While everything is being fetched, storing megabytes would hold up the home page that is drawn from them. */
const LONGEST_DELAY_OF_FETCH = 20_000;
/** What changes while it is turned into text is taken up again, but not for ever. */
const MOST_ROUNDS = 3;
const RETRY_PAUSE = 5000;
const READ_ATTEMPTS = 4;

/** Starts that belong to a hosting page: they neither read nor write what the device keeps. */
const GOES_WITH_TAB: ReadonlySet<string | undefined> = new Set([
  'sco-lesson',
  'sco-track',
  'preview',
  'preview-standalone',
]);

const pause = (duration: number): Promise<void> => new Promise((done) => setTimeout(done, duration));

/**
 * What must outlive the app at once: who is signed in, for which organisation, in which language they read, whether others
 * use the device, that a shared one asks who is there, and which questions the answers in the journal belong to.
 */
const readUrgent = ({ userProfile, appContextNatif, revision }: AppState): readonly unknown[] => {
  const { locale, preferredLocale, isSharedDevice, showNeedLoginModal, showIdentityCheckModal } =
    appContextNatif;
  const session = getSession();
  const isLocked = showNeedLoginModal || showIdentityCheckModal;
  return [
    session?.startedAt,
    session?.ownerId,
    userProfile.token,
    locale,
    preferredLocale,
    isSharedDevice,
    isLocked,
    revision,
  ];
};

class StoreSaver {
  private rest: ReturnType<typeof setTimeout> | undefined;
  private deadline: ReturnType<typeof setTimeout> | undefined;
  private leaving: Promise<void> | undefined;
  private isPreparing = false;

  constructor(
    private readonly store: AppStore,
    private readonly slices: SliceStorage,
  ) {}

  readonly save = async (): Promise<void> => {
    clearTimeout(this.rest);
    clearTimeout(this.deadline);
    this.deadline = undefined;
    try {
      if (!(await this.slices.save(this.store.getState(), getSession()))) await this.followOtherTab();
    } catch (error) {
      tellRefusedWrite(error);
      this.deadline ??= setTimeout(this.save, RETRY_PAUSE);
    }
  };

  /**
   * Another page signed somebody in or out. What was made here is in the journal, under its author's name. A page that
   * leaves saves once more, which says the same again: that must not begin the new start anew.
   */
  readonly followOtherTab = (): Promise<void> => {
    this.leaving ??= whenJournaled().then(startTabAnew);
    return this.leaving;
  };

  /** Whatever is long is turned into text before, while the page goes on. */
  private readonly saveInTurns = async (): Promise<void> => {
    if (this.isPreparing) return;
    this.isPreparing = true;
    try {
      for (let round = 0; round < MOST_ROUNDS; round += 1) {
        const preparing = this.slices.prepare(this.store.getState);
        if (!preparing) break;
        await preparing;
      }
    } catch (error) {
      captureException(error);
    } finally {
      this.isPreparing = false;
    }
    await this.save();
  };

  readonly saveAtRest = (limit?: number): void => {
    afterInteractions(() => void this.saveInTurns(), limit);
  };

  readonly start = (): void => {
    let urgent = readUrgent(this.store.getState());
    this.store.subscribe(() => {
      const current = readUrgent(this.store.getState());
      const isUrgent = current.some((value, index) => value !== urgent[index]);
      urgent = current;
      if (isUrgent) {
        void this.save();
        return;
      }
      clearTimeout(this.rest);
      const isFetching = this.store.getState().appContextNatif['global-loading'];
      if (!isFetching) this.rest = setTimeout(() => this.saveAtRest(), REST);
      const limit = isFetching ? LONGEST_DELAY_OF_FETCH : LONGEST_DELAY;
      this.deadline ??= setTimeout(() => this.saveAtRest(), limit);
    });
    void this.save();
  };
}

let running: StoreSaver | undefined;

/** Writes at once every saved slice that changed since the last write. */
export const fastUpdatePersistedData = (): void => {
  void running?.save();
};

/** The same as soon as the page has nothing better to do, at the latest after `limit` ms. */
export const updatePersistedDataAtRest = (limit: number): void => running?.saveAtRest(limit);

const tellOnce = (store: AppStore, trouble: Observable<unknown>, key: string): void => {
  let isTold = false;
  trouble.subscribe(async () => {
    if (isTold || !getSession()) return;
    isTold = true;
    // An app that has just started knows the texts of the sign-in alone.
    await loadOtherTexts().catch(captureException);
    const text = translate(`global-user:${key}`);
    // It stays until it is closed, so it keeps clear of the buttons at the foot of a page.
    const style = { top: '10%', bottom: 'auto' } as const;
    store.dispatch(addNotification({ id: key, text, level: 'warning', style }));
  });
};

/** What can't be read stays on the device as it is, and the service is asked for all of it. */
const restoreLate = async (
  store: AppStore,
  slices: SliceStorage,
  unread: readonly LateSlice[],
): Promise<void> => {
  for (const key of unread) {
    try {
      const slice = await slices.readLate(key);
      const before = store.getState();
      if (slice) store.dispatch({ type: RESTORE_LATE, payload: { [key]: slice } });
      slices.markLateAsSaved(key, before, store.getState());
    } catch (error) {
      captureException(error);
    }
  }
};

/** A database that cannot be opened is tried again: it must not pass for one that nobody ever used. */
const restore = async (store: AppStore, slices: SliceStorage): Promise<boolean> => {
  for (let attempt = 1; attempt <= READ_ATTEMPTS; attempt += 1) {
    try {
      const { sessionStart, hasEnded, slices: payload, unread } = await slices.read();
      resumeSession(sessionStart);
      const restoring = store.dispatch({ type: REHYDRATE, payload });
      // Without its user a session can't go on, and nothing of it may be left for whoever signs in next.
      resumeSession(undefined);
      const isLost = sessionStart !== undefined && !getSession();
      if (hasEnded || isLost) store.dispatch({ type: LOGOUT });
      else if (unread.length) readLater(() => restoreLate(store, slices, unread));
      // Phones compare it with what their databases hold.
      await restoring;
      return true;
    } catch (error) {
      if (attempt === 1) captureException(error);
      if (attempt < READ_ATTEMPTS) await pause(attempt * 500);
    }
  }
  return false;
};

const restoreUnsentWork = (store: AppStore): Promise<void> =>
  takeNewestRecords(store).catch((error: unknown) => {
    captureException(error);
    setTimeout(() => void restoreUnsentWork(store), RETRY_PAUSE);
  });

/** The app goes on without what the device holds, until it can be read and nobody has signed in meanwhile. */
const restoreLater = async (store: AppStore, slices: SliceStorage): Promise<void> => {
  while (!getSession()) {
    await pause(RETRY_PAUSE);
    if (getSession()) return;
    if (await restore(store, slices)) return;
  }
};

const tellOfSession = (): void => tellOtherTabs({ about: 'session' });

/** Who is signed in stays so as long as the tab is there, and what they made as long as the page is. */
const startInTab = async (store: AppStore): Promise<void> => {
  const storage = createTabKeyValueStore(`start ${getLaunchName(store.getState())}`);
  const savedKeys = Object.keys(TAB_FIELDS) as (keyof typeof TAB_FIELDS)[];
  const slices = createSliceStorage(storage, savedKeys, tellOfSession, TAB_FIELDS);
  await restore(store, slices);
  keepJournalInPage();
  startJournal(store);
  running = new StoreSaver(store, slices);
  onNextFrame(running.start);
};

/** Restores what the device kept, and keeps what changes from then on. Ends once the app can be shown. */
const startOnDevice = async (store: AppStore): Promise<void> => {
  const sliceKeys = Object.keys(reducersMap) as (keyof AppState)[];
  const savedKeys = [...getSavedSlices(sliceKeys, isBrowserBuild)];
  const slices = createSliceStorage(deviceStorage, savedKeys, tellOfSession);
  const saver = new StoreSaver(store, slices);

  const isRestored = await restore(store, slices);
  // What was read needs no writing, and what could not be read must not be overwritten by this run's empty slices.
  slices.markAsSaved(store.getState());
  if (!isRestored) void restoreLater(store, slices);
  startJournal(store);
  await restoreUnsentWork(store);

  running = saver;
  tellOnce(store, refusedWrites, 'deviceFull');
  // Whoever had to sign in again is told after it.
  const signInsAfterDamage = merge(of(null), sessionChanges, damages).pipe(filter(hasDamagedDatabase));
  tellOnce(store, signInsAfterDamage, 'deviceDamaged');
  shareLanguage(store);
  shareToken(store, saver.followOtherTab);
  shareDeviceChoice(store);
  hearOtherTabs(async ({ about }) => {
    if (about !== 'session') return;
    const kept = await deviceStorage.getItem(SESSION_KEY);
    if (kept !== getSession()?.startedAt) await saver.followOtherTab();
  });
  onNextFrame(saver.start);
};

export const initStorePersistence = ({
  store,
  integrationType,
}: {
  readonly store: AppStore;
  readonly integrationType?: string;
}): Observable<void> =>
  defer(() => {
    // It has no session, and nothing to send.
    if (STANDALONE_INTEGRATION_TYPE.has(integrationType)) return [undefined];
    const isInTab = GOES_WITH_TAB.has(integrationType) || isStorageRefused();
    return from(isInTab ? startInTab(store) : startOnDevice(store));
  });
