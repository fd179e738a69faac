/*
 * Fetches the product sheets, whole or from a date on, and throttles how often that happens. An
 * omitted date is looked up in the store when the request is dispatched, so a refresh that the
 * throttle lets through uses the date of that moment.
 */
import type { Observable } from 'rxjs';
import { getSince } from '@/core/learner-api/lists/listCursors';
import type { Iso } from '@/core/model/records/common';
import type { Tip } from '@/core/model/records/tips';
import { FETCH_USER_PRODUCT_SHEETS } from '@/core/store/actions/generalActionTypes';
import { FSARefreshCreator } from '@/core/store/request/refreshThrottles';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { get } from '@/core/store/request/urlBuilder';
import type { Thunk } from '@/core/store/types';

/** `since` null: all of them, which tells what is gone. */
export const fetchProductSheets =
  (since?: Iso | null): RequestThunk<readonly Tip[]> =>
  (dispatch, getState) => {
    // Only undefined falls back to the stored date. Null must pass as it is, because it asks for
    // the whole list; with ?? it would turn into a partial fetch.
    const query = { since: since === undefined ? getSince(getState(), 'productSheets') : since };
    return dispatch(
      requestAction<readonly Tip[]>(
        get(({ segment }) => [segment, 'product-sheets'], { query }),
        FETCH_USER_PRODUCT_SHEETS,
        query,
      ),
    );
  };

const throttleProductSheets = FSARefreshCreator({ timeInSeconds: 180 });

export const refreshProductSheets =
  (since?: Iso | null): Thunk<Observable<unknown>> =>
  (dispatch) =>
    dispatch(
      throttleProductSheets({
        // An omitted date gives the key "undefined" and null gives "null", so a request for the
        // whole list is not counted as the ordinary refresh.
        func: () => dispatch(fetchProductSheets(since)),
        actionType: FETCH_USER_PRODUCT_SHEETS,
        cacheKey: String(since),
      }),
    );
