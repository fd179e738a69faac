import { hasLxpOption } from '@/core/context/configuration/memberConfig';
import { FILTER_KEYS, MAIN_FILTERS } from '@/core/learner-api/lists/filterKeys';
import { useAppSelector } from '@/core/store/hooks';

export const catalogFilterKey = FILTER_KEYS.CATALOG;

const WITHOUT_CONTENT_TYPES = [MAIN_FILTERS.CONTENT_TYPES];
const WITHOUT_TYPES = [...WITHOUT_CONTENT_TYPES, MAIN_FILTERS.LESSON_TYPES];

/** The filters that the catalogue goes without: its cards have tabs for the types of content. */
export const useHiddenCatalogFilters = () =>
  useAppSelector(hasLxpOption) ? WITHOUT_CONTENT_TYPES : WITHOUT_TYPES;
