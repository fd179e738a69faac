import {
  fetchCatalogSinceLastUpdate,
  getEnabledTrackIds,
  refreshExternalPrivateLessons,
} from '@/core/learner-api/lessons/requests';
import type { Thunk } from '@/core/store/types';

/** Looks for what is new in the catalogue. Without a line it stays as it is. */
export const refreshCatalog = (): Thunk => (dispatch, getState) => {
  dispatch(fetchCatalogSinceLastUpdate()).subscribe({ error: () => {} });
  dispatch(refreshExternalPrivateLessons(getEnabledTrackIds(getState()))).subscribe({ error: () => {} });
};
