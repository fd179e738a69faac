/*
 * Keeps the latest results of the searches for tips, lessons and tracks, with the text that found
 * them. Each answer builds its maps anew, so hits of an earlier search don't linger, and leaves
 * the other kinds as they are. The request's text is stored in the same step as the results, so
 * the two belong together.
 */
import { Map } from 'immutable';
import type { Lesson } from '@/core/model/records/lessons';
import type { Tip } from '@/core/model/records/tips';
import type { Track } from '@/core/model/records/tracks';
import { SEARCH_LESSONS, SEARCH_TIPS, SEARCH_TRACKS } from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { SearchResult, SemanticSearchState } from '@/core/store/state/lessons';
import type { AppAction } from '@/core/store/types';

const initialState: SemanticSearchState = {
  tips: Map(),
  productSheets: Map(),
  lessons: Map(),
  tracks: Map(),
  texts: {},
};

/** Lists tell by a mark what a search found from what they hold. */
const markResults = <Item>(
  items: readonly Item[],
  keyOf: (item: Item) => string,
): Map<string, SearchResult<Item>> =>
  Map(items.map((item) => [keyOf(item), { ...item, isSemanticSearch: true }] as const));

const isProductSheet = ({ tipsType }: Tip): boolean => tipsType === 'product-sheet';

export const semanticSearch = (state = initialState, action: AppAction): SemanticSearchState => {
  // Many actions have neither field; optional chaining keeps those from throwing before the switch
  // is reached.
  const results = action.payload?.results;
  const text: string | undefined = action.originalData?.textSearch;
  switch (action.type) {
    case resolve(SEARCH_TIPS): {
      // An answer without results changes nothing, whereas an empty list is truthy and empties
      // both maps.
      if (!results) return state;
      const tips = results as readonly Tip[];
      // One answer fills two maps, so both get the same text. Splitting by tipsType puts each tip
      // in exactly one.
      return {
        ...state,
        tips: markResults(
          tips.filter((tip) => !isProductSheet(tip)),
          ({ cid }) => cid,
        ),
        productSheets: markResults(tips.filter(isProductSheet), ({ cid }) => cid),
        texts: { ...state.texts, tips: text, productSheets: text },
      };
    }
    case resolve(SEARCH_LESSONS):
      return results
        ? {
            ...state,
            lessons: markResults(results as readonly Lesson[], ({ _id }) => _id),
            texts: { ...state.texts, lessons: text },
          }
        : state;
    case resolve(SEARCH_TRACKS):
      return results
        ? {
            ...state,
            tracks: markResults(results as readonly Track[], ({ _id }) => _id),
            texts: { ...state.texts, tracks: text },
          }
        : state;
    default:
      return state;
  }
};
