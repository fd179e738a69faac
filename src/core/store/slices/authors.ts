/*
 * Keeps the authors by id with the status of their fetch. A successful answer replaces the whole
 * map, while a failed one leaves the earlier authors in place.
 */
import { Map } from 'immutable';
import { FETCH_AUTHORS } from '@/core/store/actions/generalActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { AuthorsState } from '@/core/store/state/lessons';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';
import { keyById } from './sliceHelpers';

const initialState: AuthorsState = { authors: Map(), status: null };

export const authors = (state = initialState, action: AppAction): AuthorsState => {
  switch (action.type) {
    case FETCH_AUTHORS:
      return { ...state, status: 'loading' };
    case resolve(FETCH_AUTHORS):
      // The list may come wrapped in results or as the payload itself; a wrapped one is preferred.
      return { authors: keyById(action.payload?.results ?? action.payload), status: 'loading-success' };
    case reject(FETCH_AUTHORS):
      return { ...state, status: 'loading-error' };
    case REHYDRATE:
      return restoreSlice('authors', initialState, action) ?? state;
    default:
      return state;
  }
};
