import type { AppState } from './state/AppState';

/**
 * What happened. Every action has a type from the registry; its other fields depend on the type, and each reducer
 * states the ones it reads.
 */
export interface AppAction {
  readonly type: string;
  // biome-ignore lint/suspicious/noExplicitAny: the fields of 800 action types have no common shape.
  readonly [field: string]: any;
}

export type GetState = () => AppState;

/** Work that reads the state and dispatches: `dispatch(thunk)` gives back what it returns. */
export type Thunk<Result = void> = (dispatch: AppDispatch, getState: GetState) => Result;

export interface AppDispatch {
  <Result>(thunk: Thunk<Result>): Result;
  <Action extends AppAction>(action: Action): Action;
}

export type Reducer<SliceState> = (state: SliceState | undefined, action: AppAction) => SliceState;
