/*
 * Caches product sheets by cid and notes in `since` how far the service's answers have been
 * followed. Each answer is merged into the stored sheets, but only a whole one may remove any.
 * Invalidating the cache resets the cursor and leaves the sheets in place until new ones arrive.
 */
import { Map } from 'immutable';
import type { Tip } from '@/core/model/records/tips';
import { addSearchFieldToProductSheets } from '@/core/model/tip/productSheets';
import { FETCH_USER_PRODUCT_SHEETS, STORE_CONTENT } from '@/core/store/actions/generalActionTypes';
import { INVALIDATE_CACHE } from '@/core/store/actions/memberActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { ProductSheet, ProductSheetsState } from '@/core/store/state/tips';
import type { AppAction } from '@/core/store/types';
import { mergeDeep } from '@/helpers/mergeDeep';
import { REHYDRATE, restoreSlice } from './restoreSlice';
import { isWhole, moveCursor } from './sinceCursor';

const initialState: ProductSheetsState = { productSheets: Map(), productSheetsLoading: false, since: null };

const receiveSheets = (state: ProductSheetsState, answer: AppAction): ProductSheetsState => {
  const fetched: readonly Tip[] = answer.payload ?? [];
  const named = new Set(fetched.map(({ cid }) => cid));
  // One that was found by its code need not be in the list.
  const isGone = ({ cid, search }: ProductSheet): boolean => search !== undefined && !named.has(cid);
  // A partial answer does not name the unchanged sheets, so nothing may be dropped for being
  // absent. If a whole answer names only a, a stored b with a `search` field goes, while c without
  // that field stays.
  const kept = isWhole(answer) ? state.productSheets.filterNot(isGone) : state.productSheets;
  return {
    productSheets: kept.withMutations((sheets) => {
      // The mutations are batched, so one new map results, not one for each sheet.
      for (const sheet of addSearchFieldToProductSheets(fetched) ?? []) {
        // The fetched sheet is merged into the stored one and does not simply replace it; for a
        // new cid there is nothing to merge with.
        sheets.set(sheet.cid, mergeDeep(sheets.get(sheet.cid), sheet));
      }
    }),
    ...moveCursor(state, answer, fetched, 'updatedAt'),
    wholeAt: isWhole(answer) ? Date.now() : state.wholeAt,
    productSheetsLoading: false,
  };
};

export const productSheets = (state = initialState, action: AppAction): ProductSheetsState => {
  switch (action.type) {
    case FETCH_USER_PRODUCT_SHEETS:
      return { ...state, productSheetsLoading: true };
    case resolve(FETCH_USER_PRODUCT_SHEETS):
      return receiveSheets(state, action);
    case reject(FETCH_USER_PRODUCT_SHEETS):
      return { ...state, productSheetsLoading: false };
    case STORE_CONTENT:
      // This sheet replaces the stored one without merging, and the cursor does not move, since a
      // single sheet says nothing about the rest.
      return action.payload && action.subType === 'productSheet'
        ? { ...state, productSheets: state.productSheets.set(action.payload.cid, action.payload) }
        : state;
    case INVALIDATE_CACHE:
      return { ...state, since: null };
    case REHYDRATE: {
      const restored = restoreSlice('productSheets', initialState, action);
      // A request that was under way when the state was stored will not answer any more, so its
      // loading flag must not survive.
      return restored ? { ...restored, productSheetsLoading: false } : state;
    }
    default:
      return state;
  }
};
