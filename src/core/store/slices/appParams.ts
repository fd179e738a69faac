import { SAVE_APP_PARAMS } from '@/core/store/actions/appActionTypes';
import type { AppParamsState } from '@/core/store/state/appContext';
import type { AppAction } from '@/core/store/types';

const initialState: AppParamsState = { parameters: {} };

/** What the build was made with. No logout changes it. */
export const appParams = (state = initialState, action: AppAction): AppParamsState =>
  action.type === SAVE_APP_PARAMS ? { parameters: action.payload } : state;
