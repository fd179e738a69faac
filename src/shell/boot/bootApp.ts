import { concat, defer, EMPTY, forkJoin, ignoreElements, type Observable, of } from 'rxjs';
import { takeRememberedStart } from '@/common/navigation/rememberedAddress';
import type { AppCreationParams } from '@/core/context/build/types';
import { followProfileLocale } from '@/core/language/followProfileLocale';
import { initI18n, loadChosenLocale } from '@/core/language/initI18n';
import { INTEGRATION_TYPES, STANDALONE_INTEGRATION_TYPE } from '@/core/model/integrationTypes';
import { databaseMiddlewares, restoreOfflineIndex } from '@/core/offline/databases';
import { getSession } from '@/core/session/session';
import { sessionMiddleware } from '@/core/session/sessionMiddleware';
import { SAVE_APP_PARAMS } from '@/core/store/actions/appActionTypes';
import { journalMiddleware } from '@/core/store/persistence/journal';
import { initStorePersistence } from '@/core/store/persistence/storePersistence';
import { buildReducers } from '@/core/store/reducers';
import { type AppStore, configureStore, setStore } from '@/core/store/store';
import { dispatchAllBootActions, endForeignSession } from './bootActions';
import { runLoginStep } from './loginStep';

export const initStore = (): AppStore => {
  const store = configureStore([sessionMiddleware, journalMiddleware, ...databaseMiddlewares])(
    buildReducers(),
  );
  setStore(store);
  return store;
};

/** A learning system runs the app. The code for it is fetched only then. */
const startHosted = async (store: AppStore, integrationType: string): Promise<void> => {
  if (STANDALONE_INTEGRATION_TYPE.has(integrationType)) {
    const { initStandaloneData } = await import('./standaloneData');
    store.dispatch(initStandaloneData());
  }
  const { followForHostingPage } = await import('@/core/embedding/lmsMessages');
  followForHostingPage(store);
};

/**
 * Whoever left the page to sign in comes back without the kind of start: one locked lesson must stay one. Whoever was
 * signed in already comes from elsewhere, and gets the whole app.
 */
const resumeStart = (
  store: AppStore,
  parameters: AppCreationParams,
  keptToken: string | undefined,
): AppCreationParams => {
  if (!getSession(store.getState)) return parameters;
  const integrationType = takeRememberedStart();
  const isPossible =
    store.getState().userProfile.token !== keptToken &&
    INTEGRATION_TYPES.has(integrationType) &&
    !STANDALONE_INTEGRATION_TYPE.has(integrationType);
  if (parameters.integrationType || !isPossible) return parameters;
  const resumed = {
    ...parameters,
    integrationType,
    urlLaunchParams: { ...parameters.urlLaunchParams, integrationType },
  };
  store.dispatch({ type: SAVE_APP_PARAMS, payload: resumed });
  return resumed;
};

/**
 * Makes the store, restores what the device kept and loads the texts, side by side. Gives the store once the app can be
 * shown; a failure in here is reported and leaves the loader standing.
 */
export const bootApp = (parameters: AppCreationParams): Observable<AppStore> =>
  defer(() => {
    const store = initStore();
    store.dispatch({ type: SAVE_APP_PARAMS, payload: parameters });
    let keptToken: string | undefined;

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
        keptToken = store.getState().userProfile.token;
        return runLoginStep(store);
      }).pipe(ignoreElements()),
      defer(() => {
        const appCreationParams = resumeStart(store, parameters, keptToken);
        dispatchAllBootActions({ store, appCreationParams });
        const { integrationType } = appCreationParams;
        return integrationType ? startHosted(store, integrationType) : EMPTY;
      }).pipe(ignoreElements()),
      defer(() => {
        followProfileLocale(store);
        return of(store);
      }),
    );
  });
