/*
 * Fetches the catalogue once the store shows that it is enabled, not fetched and not loading. The
 * selector boils this down to one boolean, so the effect runs again when that answer changes, not
 * at each change of the store.
 */
import { useEffect } from 'react';
import { isCatalogModuleEnabled } from '@/core/context/configuration/memberConfig';
import { fetchCatalogSinceLastUpdate } from '@/core/learner-api/lessons/requests';
import { hasFetchCatalogLessons, isLoadingLessonsCatalog } from '@/core/model/learner/loading';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state/AppState';

const isCatalogMissing = (state: AppState): boolean =>
  isCatalogModuleEnabled(state) && !hasFetchCatalogLessons(state) && !isLoadingLessonsCatalog(state);

/** A first sign-in fetches everything before it is known whether the organisation has a catalogue. */
export const useMissingCatalog = (): void => {
  const dispatch = useAppDispatch();
  const isMissing = useAppSelector(isCatalogMissing);
  // The empty error handler matters: without one, RxJS reports a failed request as an uncaught
  // error.
  useEffect(() => {
    if (isMissing) dispatch(fetchCatalogSinceLastUpdate()).subscribe({ error: () => {} });
  }, [dispatch, isMissing]);
};
