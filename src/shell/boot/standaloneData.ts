import { getInjectedLesson } from '@/core/context/build/injectedLesson';
import { INIT_USER_FROM_TOKEN } from '@/core/store/actions/generalActionTypes';
import { FETCH_LESSON } from '@/core/store/actions/memberActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { Thunk } from '@/core/store/types';

/** Stands for a user where there is no service to sign in to. No request is sent in such a start. */
const NOBODY = 'solitary-fakeid-marker';

/** Fills the store for a course that runs on its own. */
export const initStandaloneData = (): Thunk => (dispatch) => {
  dispatch({ type: INIT_USER_FROM_TOKEN, token: NOBODY });
  dispatch({ type: resolve(FETCH_LESSON), payload: getInjectedLesson() });
};
