import { getFilters } from '@/core/context/appContextSelectors';
import { hasLxpOption } from '@/core/context/configuration/memberConfig';
import { FILTER_KEYS, MAIN_FILTERS } from '@/core/learner-api/lists/filterKeys';
import { useAppSelector } from '@/core/store/hooks';

export const catalogFilterKey = FILTER_KEYS.CATALOG;

const WITHOUT_CONTENT_TYPES = [MAIN_FILTERS.CONTENT_TYPES];
const WITHOUT_TYPES = [...WITHOUT_CONTENT_TYPES, MAIN_FILTERS.LESSON_TYPES];

const ONLY_WITHOUT_LESSON_TYPES = [MAIN_FILTERS.LESSON_TYPES];

/** The filters that the catalogue goes without: the cards of its categories have tabs for the types of content. */
export const useHiddenCatalogFilters = () => {
  const hasTypes = useAppSelector(hasLxpOption);
  const isInCategory = useAppSelector((state) =>
    Boolean(getFilters(state, catalogFilterKey).get(MAIN_FILTERS.CATEGORY)),
  );
  if (isInCategory) return hasTypes ? undefined : ONLY_WITHOUT_LESSON_TYPES;
  return hasTypes ? WITHOUT_CONTENT_TYPES : WITHOUT_TYPES;
};
