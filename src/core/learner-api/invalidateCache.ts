import { INVALIDATE_CACHE } from '@/core/store/actions/memberActionTypes';
import { resetRefreshCacheKeys } from '@/core/store/request/refreshThrottles';
import type { Thunk } from '@/core/store/types';

/** The next refresh fetches every record anew, as it must after a change of the content's language. */
export const invalidateCache = (): Thunk => (dispatch) => {
  // A kept answer would come back in the former language.
  resetRefreshCacheKeys();
  dispatch({ type: INVALIDATE_CACHE });
};
