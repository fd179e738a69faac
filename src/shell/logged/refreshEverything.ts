import { merge } from 'rxjs';
import { getForceRefreshKey, getLastTimeFetchAll } from '@/core/context/appContextSelectors';
import { fetchAll } from '@/core/learner-api/fetchAll';
import { isReadInOtherLanguage } from '@/core/learner-api/lists/listCursors';
import { fetchAllDesigns, fetchConfig } from '@/core/learner-api/organisation/requests';
import { fastUpdatePersistedData } from '@/core/store/persistence/storePersistence';
import { resetRefreshCacheKeys } from '@/core/store/request/refreshThrottles';
import type { Thunk } from '@/core/store/types';
import { afterInteractions } from '@/platform/scheduler/scheduler';

const LONGEST_AGE = 60 * 60_000;
const LONGEST_SAVING_DELAY = 3000;

/** Fetches all that the learner sees, whatever was fetched lately, and keeps it on the device. */
export const refreshEverything = (): Thunk => (dispatch) => {
  resetRefreshCacheKeys();
  dispatch(fetchAll()).subscribe({
    // A fetch that fails leaves what the device holds; the next check tries again.
    error: () => {},
    // Megabytes of lessons: home is drawn first.
    complete: () => afterInteractions(fastUpdatePersistedData, LONGEST_SAVING_DELAY),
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
export const refreshWhenOld = (): Thunk => (dispatch, getState) => {
  const state = getState();
  const lastTime = getLastTimeFetchAll(state);
  const isDue = lastTime
    ? Date.now() - lastTime >= LONGEST_AGE
    : !state.appContext.hasFetchConfigs && !state.appContextNatif['global-loading'];
  dispatch(isDue ? refreshEverything() : refreshInNewLanguage());
};
