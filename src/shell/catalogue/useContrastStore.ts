import { useState } from 'react';
import { useStore } from 'react-redux';
import type { AppState } from '@/core/store/state/AppState';

/** The app's store as it is for someone who asked for high contrast, or who didn't. Nothing is saved. */
export const useContrastStore = (highContrastMode: boolean) => {
  const store = useStore<AppState>();
  const [makeStore] = useState(() => (isHighContrast: boolean) => {
    let seen: AppState | undefined;
    let shown: AppState | undefined;
    const getState = (): AppState => {
      const state = store.getState();
      if (!shown || state !== seen) {
        seen = state;
        shown = { ...state, userProfile: { ...state.userProfile, highContrastMode: isHighContrast } };
      }
      return shown;
    };
    return { ...store, getState };
  });
  const [stores] = useState(() => ({ usual: makeStore(false), contrast: makeStore(true) }));
  return highContrastMode ? stores.contrast : stores.usual;
};
