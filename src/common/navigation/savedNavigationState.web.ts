import type { SavedNavigationState } from './savedNavigationStateTypes';

/** The page's address brings the screen back. */
export const useInitialNavigationState = (): SavedNavigationState => ({ isReady: true });

export const persistNavigationState = (_state: unknown): void => {};
