import { FiltersSidebar } from '@/common/cards/filters/FiltersSidebar';
import { catalogFilterKey, useHiddenCatalogFilters } from './catalogFilters';

/** Beside the catalogue in large windows. */
export default function ExploreFilters() {
  return <FiltersSidebar filterKey={catalogFilterKey} hidden={useHiddenCatalogFilters()} />;
}
