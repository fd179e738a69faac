/*
 * Tells whether the start can go ahead, and from which state.
 */
import type { InitialState } from '@react-navigation/native';

export interface SavedNavigationState {
  readonly isReady: boolean;
  readonly initialState?: InitialState;
}
