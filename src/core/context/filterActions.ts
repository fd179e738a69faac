/*
 * Thunks that change the filters of a list, kept apart by `filterKey`. They read the current
 * filters from the store where the new value depends on them, then dispatch plain actions for the
 * reducer. Category and sub-category are kept in step here, so an UPDATE_FILTER dispatched
 * directly skips that rule.
 */
import { MAIN_FILTERS } from '@/core/learner-api/lists/filterKeys';
import { selectCategory } from '@/core/model/category/categories';
import { RESET_FILTERS, UPDATE_FILTER } from '@/core/store/actions/appActionTypes';
import type { Thunk } from '@/core/store/types';
import { getFilters } from './appContextSelectors';

interface FilterChange {
  readonly filterKey: string;
  readonly filter: string;
  readonly value: unknown;
}

/** Sets one filter of a list. A sub-category brings its category along, another category drops the sub-category. */
export const updateFilter =
  ({ filterKey, filter, value }: FilterChange): Thunk =>
  (dispatch, getState) => {
    const filters = getFilters(getState(), filterKey);
    const set = (name: string, newValue: unknown): void => {
      dispatch({ type: UPDATE_FILTER, filterKey, filter: name, value: newValue });
    };
    // Clearing the sub-category, or setting the same one again, leaves the category alone.
    // Otherwise the first parent is used, and without a known parent the category stays as it is.
    if (filter === MAIN_FILTERS.SUBCATEGORY && value && value !== filters.get(filter)) {
      const parentId = selectCategory(getState(), String(value))?._parentIds?.[0];
      // This goes through `set` and not updateFilter, whose category rule would clear the
      // sub-category first.
      if (parentId) set(MAIN_FILTERS.CATEGORY, parentId);
    }
    // Choosing the same category again keeps the sub-category.
    if (filter === MAIN_FILTERS.CATEGORY && value !== filters.get(filter))
      set(MAIN_FILTERS.SUBCATEGORY, null);
    set(filter, value);
  };

export const resetFilters =
  ({ filterKey, exclude }: { readonly filterKey: string; readonly exclude?: readonly string[] }): Thunk =>
  (dispatch) => {
    dispatch({ type: RESET_FILTERS, filterKey, exclude });
  };

export const toggleFilterContentType =
  ({ filterKey, contentType }: { readonly filterKey: string; readonly contentType: string }): Thunk =>
  (dispatch, getState) => {
    const filter = MAIN_FILTERS.CONTENT_TYPES;
    const current = (getFilters(getState(), filterKey).get(filter) ?? []) as readonly string[];
    // Both branches build a new array and leave the stored one untouched: toggling 'a' in ['a',
    // 'b'] gives ['b'], and toggling it again gives ['b', 'a'].
    const value = current.includes(contentType)
      ? current.filter((type) => type !== contentType)
      : [...current, contentType];
    dispatch({ type: UPDATE_FILTER, filterKey, filter, value });
  };
