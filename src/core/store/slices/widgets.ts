import { WIDGETS } from '@/core/context/configuration/widgets';
import { FETCH_APP_WIDGET_DATA } from '@/core/store/actions/generalActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { WidgetState, WidgetsState } from '@/core/store/state/users';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';

const EMPTY_WIDGET: WidgetState = { loading: false, error: false, hasFetchData: false, data: undefined };

const initialState: WidgetsState = Object.fromEntries(
  Object.values(WIDGETS).map((name) => [name, EMPTY_WIDGET]),
);

const changeWidget = (state: WidgetsState, name: string, change: Partial<WidgetState>): WidgetsState => {
  const widget = state[name];
  return widget ? { ...state, [name]: { ...widget, ...change } } : state;
};

/** What the home screen's blocks fetch for themselves. */
export const widgets = (state = initialState, action: AppAction): WidgetsState => {
  switch (action.type) {
    case FETCH_APP_WIDGET_DATA:
      return changeWidget(state, action.payload.widgetName, { loading: true, error: false });
    case resolve(FETCH_APP_WIDGET_DATA):
      return changeWidget(state, action.originalData.widgetName, {
        data: action.payload,
        hasFetchData: true,
        loading: false,
        error: false,
      });
    case reject(FETCH_APP_WIDGET_DATA):
      return changeWidget(state, action.originalData.widgetName, {
        loading: false,
        error: true,
        hasFetchData: true,
      });
    case REHYDRATE:
      return restoreSlice('widgets', initialState, action) ?? state;
    default:
      return state;
  }
};
