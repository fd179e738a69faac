import { merge } from 'rxjs';
import { getForceRefreshKey, getLastTimeFetchAll, isAppActive } from '@/core/context/appContextSelectors';
import { fetchAll, fetchMissing } from '@/core/learner-api/fetchAll';
import { isReadInOtherLanguage } from '@/core/learner-api/lists/listCursors';
import { fetchAllDesigns, fetchConfig } from '@/core/learner-api/organisation/requests';
import { fetchUser } from '@/core/learner-api/profile/requests';
import { finishLiveRecords } from '@/core/learner-api/progress/finishLiveRecords';
import { learnProgress } from '@/core/learner-api/progress/keepProgress';
import { checkLists, isOlderThan, watchList } from '@/core/store/lists/keeper';
import { listTurns } from '@/core/store/lists/signals';
import { updatePersistedDataAtRest } from '@/core/store/persistence/storePersistence';
import { resetRefreshCacheKeys } from '@/core/store/request/refreshThrottles';
import { isServiceInTrouble } from '@/core/store/request/serviceTrouble';
import type { Thunk } from '@/core/store/types';

const LONGEST_AGE = 60 * 60_000;
const SHORTEST_PAUSE = 60_000;
const CHECK_INTERVAL = 15_000;
const LONGEST_SAVING_DELAY = 3000;

let triedAt = 0;

/** Fetches all that the learner sees, whatever was fetched lately, and keeps it on the device. */
export const refreshEverything = (): Thunk => (dispatch) => {
  triedAt = Date.now();
  resetRefreshCacheKeys();
  dispatch(fetchAll()).subscribe({
    // A fetch that fails leaves what the device holds; the next check tries again.
    error: () => {},
    // Megabytes of lessons: home is drawn first.
    complete: () => {
      updatePersistedDataAtRest(LONGEST_SAVING_DELAY);
      dispatch(learnProgress()).subscribe();
    },
  });
};

/** Right after a first sign-in nobody knows yet whose contents to fetch. */
export const fetchOrganisations = (): Thunk => (dispatch) => {
  merge(dispatch(fetchConfig()), dispatch(fetchAllDesigns())).subscribe({ error: () => {} });
};

/**
 * A language that came from another tab or device, or was chosen for a single track, leaves the rest to this. A list that
 * fails while the others come waits for the next refresh: it would else fetch all of them again each minute.
 */
export const refreshInNewLanguage = (): Thunk => (dispatch, getState) => {
  const state = getState();
  const isRefreshed = (getLastTimeFetchAll(state) ?? 0) > (getForceRefreshKey(state) ?? 0);
  if (!isRefreshed && !state.appContextNatif['global-loading'] && isReadInOtherLanguage(state))
    dispatch(refreshEverything());
};

/** Refreshes what has grown old. Where nothing ever came, it does so as soon as no other fetch runs. */
const refreshWhenOld = (): Thunk => (dispatch, getState) => {
  const state = getState();
  // Without a line each try fails at once.
  if (state.appContextNatif['global-loading'] || !isOlderThan(triedAt, SHORTEST_PAUSE)) return;
  const lastTime = getLastTimeFetchAll(state);
  const isDue = lastTime ? isOlderThan(lastTime, LONGEST_AGE) : !state.appContext.hasFetchConfigs;
  dispatch(isDue ? refreshEverything() : refreshInNewLanguage());
};

/**
 * Keeps what the user looks at as fresh as it must be: now and then, and at once when the app comes to the front, the
 * line returns or the service has confirmed some work. What ended without the user is brought to its end as well. Gives back
 * how to end it.
 */
export const keepFresh = (): Thunk<() => void> => (dispatch, getState) => {
  const isLookedAt = () => isAppActive(getState());
  // Another page of the browser may win points and read what is new. Right after the start it comes with all the rest.
  const user = watchList({ list: 'user', ask: () => dispatch(fetchUser()), isLookedAt, isFresh: true });
  const check = (): void => {
    if (!isLookedAt() || isServiceInTrouble()) return;
    dispatch(refreshWhenOld());
    dispatch(fetchMissing());
    checkLists();
    dispatch(finishLiveRecords()).subscribe();
  };
  const timer = setInterval(check, CHECK_INTERVAL);
  const turns = listTurns.subscribe(check);
  return () => {
    clearInterval(timer);
    turns.unsubscribe();
    user.stop();
  };
};
