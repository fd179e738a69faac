/*
 * Selects the enabled categories from the store, split by whether they have an owner. Sorting and
 * the search for roots start from the private selection. Selectors keep their result while the
 * category map stays the same object, so updates must replace that map.
 */
import type { Map } from 'immutable';
import { createSelector } from 'reselect';
import type { Id } from '@/core/model/records/common';
import { alphabeticStringComparator } from '@/i18n/comparators';
import type { BackOfficeState } from '../backOfficeState';
import { type OwnedCategory, privateCategories } from './ownedCategories';

// The categories from which the organisation's members choose.

type Categories = Map<Id, OwnedCategory>;

const getCategories = (state: BackOfficeState): Categories => state.memberCategories.categories;

/**
 * Sorting an immutable Map gives an ordered one, so the order survives later iteration.
 */
const sortByName = (categories: Categories): Categories =>
  categories.sort((one, other) => alphabeticStringComparator({ string1: one.name, string2: other.name }));

export const selectPrivateCategories = createSelector([getCategories], privateCategories);
export const selectPublicCategories = createSelector([getCategories], (categories) =>
  categories.filter(({ _ownerId, disabled }) => !_ownerId && !disabled),
);
export const selectCategories = (state: BackOfficeState, isPrivate: boolean): Categories =>
  isPrivate ? selectPrivateCategories(state) : selectPublicCategories(state);

export const selectAllCategories = createSelector([selectPrivateCategories], sortByName);
/**
 * An absent parent list and an empty one both make a root.
 */
export const selectRootCategories = createSelector([selectPrivateCategories], (categories) =>
  sortByName(categories.filter(({ _parentIds }) => !_parentIds?.length)),
);
