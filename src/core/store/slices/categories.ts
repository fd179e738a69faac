/*
 * Keeps the categories by id, each parent with a list of its children worked out from the parent
 * ids of the others. Fetches bring changes and deletions, which are merged into what is held, and
 * the cursor moves along with them. A change of language clears the cursor but leaves the old
 * categories to be shown until new ones arrive.
 */
import { Map } from 'immutable';
import type { Id } from '@/core/model/records/common';
import type { Category } from '@/core/model/records/tracks';
import {
  CHANGE_LOCALE,
  FETCH_CATEGORIES,
  FETCH_CATEGORY,
  REMOVE_CATEGORY,
} from '@/core/store/actions/generalActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { CategoriesState, StoredCategory } from '@/core/store/state/lessons';
import type { AppAction } from '@/core/store/types';
import { memo } from '@/helpers/memo';
import { REHYDRATE, restoreSlice } from './restoreSlice';
import { moveCursor } from './sinceCursor';
import { mergeRecords } from './sliceHelpers';

const initialState: CategoriesState = {
  since: null,
  status: null,
  categories: Map(),
  hasFetchCategories: false,
};

type Categories = CategoriesState['categories'];

/** Tells every category its children. One that has lost the last of them keeps the list that it had. */
const withChildren = memo((categories: Categories): Categories => {
  // Turns the relation round. If B and C both name A in _parentIds, children becomes {A: [B, C]},
  // in the order of the map. A category with several parents is listed under each.
  const children: Record<Id, Id[]> = {};
  for (const { _id, _parentIds = [] } of categories.values()) {
    for (const parentId of _parentIds) {
      children[parentId] = [...(children[parentId] ?? []), _id];
    }
  }
  return categories.withMutations((map) => {
    for (const [parentId, _childIds] of Object.entries(children)) {
      const parent = map.get(parentId);
      // A parent that is not held is skipped, so no half-made category appears. The entry is
      // copied rather than changed, since the map that came in still shares it.
      if (parent) map.set(parentId, { ...parent, _childIds });
    }
  });
});

interface CategoriesAnswer {
  readonly results?: readonly StoredCategory[];
  readonly deleted?: readonly Pick<Category, '_id' | 'lastUpdate'>[];
}

const receiveCategories = (state: CategoriesState, answer: AppAction): CategoriesState => {
  const { results, deleted = [] }: CategoriesAnswer = answer.payload ?? {};
  return {
    categories: withChildren(mergeRecords(state.categories, results)).deleteAll(
      deleted.map(({ _id }) => _id),
    ),
    ...moveCursor(state, answer, [...(results ?? []), ...deleted], 'lastUpdate'),
    hasFetchCategories: true,
    status: 'loading-success',
  };
};

export const categories = (state = initialState, action: AppAction): CategoriesState => {
  switch (action.type) {
    case FETCH_CATEGORIES:
      return { ...state, status: 'loading' };
    case resolve(FETCH_CATEGORIES):
      return receiveCategories(state, action);
    case reject(FETCH_CATEGORIES):
      // Set on failure too: the flag tells that a fetch has ended, and status tells how.
      return { ...state, status: 'loading-error', hasFetchCategories: true };
    case resolve(FETCH_CATEGORY):
      return { ...state, categories: state.categories.set(action.payload._id, action.payload) };
    case REMOVE_CATEGORY:
      return { ...state, categories: state.categories.delete(action.payload._id) };
    case CHANGE_LOCALE:
      // The next fetch brings every category in the new language.
      return { ...state, since: null };
    case REHYDRATE: {
      const restored = restoreSlice('categories', initialState, action);
      if (!restored) return state;
      // Children are worked out again from the saved parent ids. Status and flag start afresh, so
      // a fetch cut off by closing the app does not look as if it were still running.
      return {
        ...restored,
        categories: withChildren(restored.categories),
        status: null,
        hasFetchCategories: false,
      };
    }
    default:
      return state;
  }
};
