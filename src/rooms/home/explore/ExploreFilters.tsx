/*
 * Ties the shared sidebar to the catalogue's filters and hides those that useHiddenSidebarFilters
 * names at the moment.
 */
import { FiltersSidebar } from '@/common/cards/filters/FiltersSidebar';
import { catalogFilterKey, useHiddenSidebarFilters } from './catalogFilters';

/** Beside the catalogue in large windows. */
export default function ExploreFilters() {
  return <FiltersSidebar filterKey={catalogFilterKey} hidden={useHiddenSidebarFilters()} />;
}
