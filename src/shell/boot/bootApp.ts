import { concat, defer, EMPTY, forkJoin, ignoreElements, type Observable, of } from 'rxjs';
import type { AppCreationParams } from '@/core/context/build/types';
import { followProfileLocale } from '@/core/language/followProfileLocale';
import { initI18n, loadChosenLocale } from '@/core/language/initI18n';
import { STANDALONE_INTEGRATION_TYPE } from '@/core/model/integrationTypes';
import { databaseMiddlewares, restoreOfflineIndex } from '@/core/offline/databases';
import { sessionMiddleware } from '@/core/session/sessionMiddleware';
import { SAVE_APP_PARAMS } from '@/core/store/actions/appActionTypes';
import { signalMiddleware } from '@/core/store/lists/signals';
import { journalMiddleware } from '@/core/store/persistence/journal';
import { initStorePersistence } from '@/core/store/persistence/storePersistence';
import { buildReducers } from '@/core/store/reducers';
import { type AppStore, configureStore, setStore } from '@/core/store/store';
import { insist } from '@/helpers/insist';
import { isPageJustOpened } from '@/platform/pageAddress/pageAddress';
import { dispatchAllBootActions, endForeignSession, endLeftSession } from './bootActions';
import { runLoginStep } from './loginStep';

export const initStore = (): AppStore => {
  const store = configureStore([
    sessionMiddleware,
    journalMiddleware,
    signalMiddleware,
    ...databaseMiddlewares,
  ])(buildReducers());
  setStore(store);
  return store;
};

/** A learning system runs the app. The code for it is fetched only then. */
const startHosted = async (store: AppStore, integrationType: string): Promise<void> => {
  if (STANDALONE_INTEGRATION_TYPE.has(integrationType)) {
    const { initStandaloneData } = await insist(() => import('./standaloneData'));
    store.dispatch(initStandaloneData());
  }
  const { followForHostingPage } = await insist(() => import('@/core/embedding/lmsMessages'));
  followForHostingPage(store);
};

/**
 * Makes the store, restores what the device kept and loads the texts, side by side. Gives the store once the app can be
 * shown; a failure in here is reported and leaves the loader standing.
 */
export const bootApp = (parameters: AppCreationParams): Observable<AppStore> =>
  defer(() => {
    // Asked first: the sign-in by link takes its secrets out of the address.
    const isPageOpened = isPageJustOpened();
    const store = initStore();
    store.dispatch({ type: SAVE_APP_PARAMS, payload: parameters });

    const startTasks = forkJoin([
      store.dispatch(restoreOfflineIndex()),
      initStorePersistence({ store, integrationType: parameters.integrationType }),
      initI18n({ translationsOverride: parameters.translations, locale: parameters.locale }),
    ]);
    return concat(
      startTasks.pipe(ignoreElements()),
      // What the device kept tells which language was chosen, unless the launch prescribes one.
      parameters.locale ? EMPTY : loadChosenLocale().pipe(ignoreElements()),
      defer(() => {
        endForeignSession({ store, appCreationParams: parameters });
        endLeftSession(store);
        return runLoginStep(store);
      }).pipe(ignoreElements()),
      defer(() => {
        dispatchAllBootActions({ store, appCreationParams: parameters, isPageOpened });
        const { integrationType } = parameters;
        return integrationType ? startHosted(store, integrationType) : EMPTY;
      }).pipe(ignoreElements()),
      defer(() => {
        followProfileLocale(store);
        return of(store);
      }),
    );
  });
