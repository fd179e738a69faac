import { useIsFocused } from '@react-navigation/native';
import { type ReactElement, type ReactNode, useEffect, useState } from 'react';
import { Provider, useStore } from 'react-redux';
import type { Store } from 'redux';
import type { AppState } from '@/core/store/state/AppState';
import { onNextFrame } from '@/platform/scheduler/scheduler';

/** The app's store, which its readers see standing still while they rest. Whatever they dispatch arrives at once. */
const createRestingStore = (store: Store<AppState>) => {
  let seen: AppState | undefined;
  const listeners = new Set<() => void>();
  return {
    store: {
      ...store,
      getState: () => seen ?? store.getState(),
      subscribe: (listener: () => void) => {
        listeners.add(listener);
        const stop = store.subscribe(() => !seen && listener());
        return () => {
          listeners.delete(listener);
          stop();
        };
      },
    },
    rest: () => {
      seen ??= store.getState();
    },
    wake: () => {
      const hasMissedSomething = seen !== undefined && seen !== store.getState();
      seen = undefined;
      if (hasMissedSomething) for (const listener of listeners) listener();
    },
  };
};

/**
 * A screen that another one covers does not follow the store: an answer in a lesson would else draw the home page and
 * the lesson's cover again, unseen, before the learner gets to know the result. It catches up when it is back on top.
 */
const RestingBeneath = ({ children }: { readonly children: ReactNode }) => {
  const isOnTop = useIsFocused();
  const appStore = useStore<AppState>();
  const [{ store, rest, wake }] = useState(() => createRestingStore(appStore));

  useEffect(() => {
    if (isOnTop) return onNextFrame(wake);
    rest();
    return undefined;
  }, [isOnTop, rest, wake]);

  return <Provider store={store}>{children}</Provider>;
};

/** The `layout` of such a screen. */
export const restBeneath = ({ children }: { readonly children: ReactElement }): ReactElement => (
  <RestingBeneath>{children}</RestingBeneath>
);
