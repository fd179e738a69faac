import type { AppState } from '@/core/store/state/AppState';
import type { SemanticSearchState } from '@/core/store/state/lessons';

/** Whether what the service found by its meaning belongs to this text: another text's results say nothing about it. */
export const isFoundByMeaningOf = (
  searchText: string | undefined,
  { semanticSearch }: AppState,
  kind: keyof SemanticSearchState['texts'],
): boolean => Boolean(searchText) && semanticSearch.texts[kind] === searchText;
