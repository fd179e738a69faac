import { INVALIDATE_CACHE } from '@/core/store/actions/memberActionTypes';
import type { Thunk } from '@/core/store/types';

/** The next refresh fetches every record anew, as it must after a change of the content's language. */
export const invalidateCache = (): Thunk => (dispatch) => {
  dispatch({ type: INVALIDATE_CACHE });
};
