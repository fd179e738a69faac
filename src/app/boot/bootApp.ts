import { concat, defer, forkJoin, from, ignoreElements, type Observable, of } from 'rxjs';
import type { AppCreationParams } from '@/app/build/types';
import { loadFirstTexts } from '@/i18n/loadFirstTexts';
import { SAVE_APP_PARAMS } from '@/store/actions/appActionTypes';
import { journalMiddleware } from '@/store/persistence/journal';
import { initStorePersistence } from '@/store/persistence/storePersistence';
import { buildReducers } from '@/store/reducers';
import { type AppStore, configureStore, setStore } from '@/store/store';
import { runLoginStep } from './loginStep';

export const initStore = (): AppStore => {
  const store = configureStore([journalMiddleware])(buildReducers());
  setStore(store);
  return store;
};

/**
 * Makes the store, restores what the device kept and loads the texts, side by side. Gives the store once the app can be
 * shown; a failure in here is reported and leaves the loader standing.
 */
export const bootApp = (parameters: AppCreationParams): Observable<AppStore> =>
  defer(() => {
    const store = initStore();
    store.dispatch({ type: SAVE_APP_PARAMS, payload: parameters });

    const startTasks = forkJoin([
      initStorePersistence({ store, integrationType: parameters.integrationType }),
      from(loadFirstTexts()),
    ]);
    return concat(
      startTasks.pipe(ignoreElements()),
      defer(() => runLoginStep(store)).pipe(ignoreElements()),
      of(store),
    );
  });
