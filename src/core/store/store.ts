import { applyMiddleware, legacy_createStore, type Middleware, type Reducer, type Store } from 'redux';
import { thunk } from 'redux-thunk';
import { followState } from '@/core/session/session';
import type { AppState } from './state/AppState';
import type { AppAction, AppDispatch } from './types';

export interface AppStore extends Omit<Store<AppState, AppAction>, 'dispatch'> {
  readonly dispatch: AppDispatch;
}

/**
 * Gives a factory that makes the store of a root reducer. The thunk middleware always comes first, and the session hears of
 * each state before all others: subscribers and middlewares that ask for it get the one of that state.
 */
export const configureStore =
  (middlewares: readonly Middleware[] = []) =>
  (rootReducer: Reducer<AppState, AppAction>): AppStore => {
    const store = legacy_createStore(
      rootReducer,
      applyMiddleware(thunk, ...middlewares),
    ) as unknown as AppStore;
    const tellSession = (): void => followState(store.getState());
    tellSession();
    store.subscribe(tellSession);
    return store;
  };

let currentStore: AppStore | undefined;

export const setStore = (store: AppStore): void => {
  currentStore = store;
};

/** The app's one store. Boot sets it first of all; nothing may ask for it earlier. */
export const getStore = (): AppStore => {
  if (!currentStore) throw new Error('The store is read before the boot has made it.');
  return currentStore;
};

export const getDispatch = (): AppDispatch => getStore().dispatch;

export const getCurrentState = (): AppState => getStore().getState();
