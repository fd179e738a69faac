import { SAVE_APP_PARAMS } from '@/store/actions/appActionTypes';
import type { AppParamsState } from '@/store/state/appContext';
import type { AppAction } from '@/store/types';

const initialState: AppParamsState = { parameters: {} };

/** What the build was made with. No logout changes it. */
export const appParams = (state = initialState, action: AppAction): AppParamsState =>
  action.type === SAVE_APP_PARAMS ? { parameters: action.payload } : state;
