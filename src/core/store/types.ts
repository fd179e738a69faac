import type { ActionField, FieldsOfActions } from './actionFields';
import type { AppState } from './state/AppState';

/** What happened. What a field holds depends on the type of the action, and each reducer states what it reads. */
export type AppAction = { readonly type: string } & {
  // biome-ignore lint/suspicious/noExplicitAny: 800 action types have no common shape.
  readonly [Field in ActionField]?: any;
};

/** An action of one type, with the fields that this type has. */
export type ActionOf<Type extends string> = Type extends keyof FieldsOfActions
  ? { readonly type: Type } & FieldsOfActions[Type]
  : AppAction & { readonly type: Type };

export type GetState = () => AppState;

/** Work that reads the state and dispatches: `dispatch(thunk)` gives back what it returns. */
export type Thunk<Result = void> = (dispatch: AppDispatch, getState: GetState) => Result;

export interface AppDispatch {
  <Result>(thunk: Thunk<Result>): Result;
  <Type extends string>(action: ActionOf<Type> & { readonly type: Type }): AppAction;
}

export type Reducer<SliceState> = (state: SliceState | undefined, action: AppAction) => SliceState;
