import { concat, defer, EMPTY, forkJoin, ignoreElements, type Observable, of } from 'rxjs';
import type { AppCreationParams } from '@/app/build/types';
import { followProfileLocale } from '@/i18n/followProfileLocale';
import { initI18n, loadChosenLocale } from '@/i18n/initI18n';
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
      initI18n({ translationsOverride: parameters.translations, locale: parameters.locale }),
    ]);
    return concat(
      startTasks.pipe(ignoreElements()),
      // What the device kept tells which language was chosen, unless the launch prescribes one.
      parameters.locale ? EMPTY : loadChosenLocale().pipe(ignoreElements()),
      defer(() => runLoginStep(store)).pipe(ignoreElements()),
      defer(() => {
        followProfileLocale(store);
        return of(store);
      }),
    );
  });
