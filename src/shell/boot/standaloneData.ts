import type { Lesson } from '@/core/model/records/lessons';
import { INIT_USER_FROM_TOKEN } from '@/core/store/actions/generalActionTypes';
import { FETCH_LESSON } from '@/core/store/actions/memberActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { Thunk } from '@/core/store/types';

/** Stands for a user where there is no service to sign in to. No request is sent in such a start. */
const NOBODY = 'solitary-fakeid-marker';

interface HostingPage {
  /** The page of a packaged course brings its lesson along. */
  readonly tavolenInjectedData?: { readonly currentLesson?: Lesson };
}

/** The lesson that the hosting page put in. */
export const getInjectedLesson = (): Lesson | undefined =>
  (globalThis as HostingPage).tavolenInjectedData?.currentLesson;

/** Fills the store for a course that runs on its own. */
export const initStandaloneData = (): Thunk => (dispatch) => {
  dispatch({ type: INIT_USER_FROM_TOKEN, token: NOBODY });
  dispatch({ type: resolve(FETCH_LESSON), payload: getInjectedLesson() });
};
