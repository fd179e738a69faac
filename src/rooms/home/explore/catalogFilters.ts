import { getFilters } from '@/core/context/appContextSelectors';
import { hasLxpOption } from '@/core/context/configuration/memberConfig';
import { updateFilter } from '@/core/context/filterActions';
import { FILTER_KEYS, MAIN_FILTERS } from '@/core/learner-api/lists/filterKeys';
import type { Id } from '@/core/model/records/common';
import { useAppSelector } from '@/core/store/hooks';
import type { Thunk } from '@/core/store/types';

export const catalogFilterKey = FILTER_KEYS.CATALOG;

const WITHOUT_CONTENT_TYPES = [MAIN_FILTERS.CONTENT_TYPES];
const WITHOUT_TYPES = [...WITHOUT_CONTENT_TYPES, MAIN_FILTERS.LESSON_TYPES];

/** The filters that the catalogue goes without: the cards of its categories have tabs for the types of content. */
export const useHiddenCatalogFilters = () =>
  useAppSelector(hasLxpOption) ? WITHOUT_CONTENT_TYPES : WITHOUT_TYPES;

/** Once a category is open, there is room for the types of content beside it. */
export const useHiddenSidebarFilters = () => {
  const hidden = useHiddenCatalogFilters();
  const isInCategory = useAppSelector((state) =>
    Boolean(getFilters(state, catalogFilterKey).get(MAIN_FILTERS.CATEGORY)),
  );
  return isInCategory ? hidden.filter((name) => name !== MAIN_FILTERS.CONTENT_TYPES) : hidden;
};

/** Opens a category with all that its card or tile promises. None: shows the cards of all of them. */
export const chooseCategory =
  (categoryId: Id | null): Thunk =>
  (dispatch) => {
    const change = { filterKey: catalogFilterKey };
    dispatch(updateFilter({ ...change, filter: MAIN_FILTERS.CONTENT_TYPES, value: null }));
    dispatch(updateFilter({ ...change, filter: MAIN_FILTERS.CATEGORY, value: categoryId }));
  };
