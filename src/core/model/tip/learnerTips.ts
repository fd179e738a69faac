/*
 * Turns the stored maps of tips and product sheets into the lists that a learner sees. A catalogue
 * list starts from the stored records, ordered by completion and date, and goes through
 * applyFilters, which narrows it to a category and lets the social filter decide the final order
 * or subset. A search takes another path: it merges what was found by meaning with the stored
 * records whose title matches, and stays a map by client id. Lists are copied before they are
 * sorted, so the stored collections keep their order.
 */
import { Map, OrderedMap } from 'immutable';
import { createSelector } from 'reselect';
import { getFilters } from '@/core/context/appContextSelectors';
import type { AppState } from '@/core/store/state/AppState';
import type { FilterValues } from '@/core/store/state/appContext';
import { memo } from '@/helpers/memo';
import { dateComparator, sortByText } from '@/i18n/comparators';
import { searchEqual } from '@/i18n/searchHelpers';
import { type CategoriesById, getCategory, selectAllCategories } from '../category/categories';
import { CONTENT_FILTERS } from '../category/contentFilters';
import { type Collection, filterItems, listOf } from '../collections';
import { isFoundByMeaningOf } from '../foundByMeaning';
import type { Id } from '../records/common';
import type { ActiveTip, Tip } from '../records/tips';
import { getAllActiveTips } from './activity';
import { getTipNbView, getTipTitle, getTipTotalMoods, isMilestoneTips } from './getters';
import { getTipsFromCategory } from './storedTips';

// The tips and product sheets of the learner's lists.

type TipsByCid = Map<string, Tip>;
type TipList = readonly Tip[];
type Records = Map<Id, ActiveTip>;

/**
 * One shared empty map, handed to mergeFound when nothing was found by meaning for the search
 * text.
 */
const NO_TIPS: TipsByCid = Map();

export const getTips = (state: AppState): TipsByCid => state.tips.tips;
export const getProductSheets = (state: AppState): TipsByCid => state.productSheets.productSheets;
export const isLoadingTips = (state: AppState): boolean => Boolean(state.tips.tipsLoading);

/**
 * A tip without a record counts as incomplete, because undefined is not 100. Sorting turns the
 * answer into 0 or 1, which puts complete tips last.
 */
const isComplete = ({ _id }: Tip, records: Records): boolean => records.get(_id ?? '')?.completion === 100;

/** What is still to be seen first, the newest first. */
export const sortTipsByDateAndCompleted = memo(
  (tips: Collection<Tip>, records: Records): TipList =>
    [...listOf(tips)].sort(
      (one, other) =>
        Number(isComplete(one, records)) - Number(isComplete(other, records)) ||
        (one.createdAt === other.createdAt
          ? 0
          : dateComparator({ date1: one.createdAt, date2: other.createdAt })),
    ),
);

/**
 * Gives a list even when a map comes in. Applying it twice does no harm, which matters because
 * getFilteredTips runs it over a default that has already been through it.
 */
const withoutMilestones = memo(
  (tips: Collection<Tip>): TipList => listOf(tips).filter((tip) => !isMilestoneTips(tip)),
);

export const getTipsListSortByDateAndCompleted = (state: AppState): TipList =>
  sortTipsByDateAndCompleted(withoutMilestones(getTips(state)), getAllActiveTips(state));

/**
 * The flag is not a field of the Tip type, hence the cast. A tip without it counts as found by its
 * words.
 */
const isFoundByMeaning = (tip: Tip): boolean =>
  Boolean((tip as { readonly isSemanticSearch?: boolean }).isSemanticSearch);

/** By title; what a search only found by its meaning comes last. */
export const sortTipsByTitleAndSemanticSearch = memo((tips: Collection<Tip>): TipList => {
  // Both filters keep the title order within their group: with A and C found by meaning and B by
  // its words, the result is B, A, C.
  const sorted = sortByText(listOf(tips), getTipTitle);
  return [...sorted.filter((tip) => !isFoundByMeaning(tip)), ...sorted.filter(isFoundByMeaning)];
});

/** They only ever select lessons. */
const LESSON_ONLY_FILTERS: ReadonlySet<string | undefined> = new Set([
  CONTENT_FILTERS.EPHEMERAL_CAPSULES,
  CONTENT_FILTERS.FOR_ME,
  CONTENT_FILTERS.COMMUNITIES,
  CONTENT_FILTERS.FAVORITE,
  CONTENT_FILTERS.MOST_RECENT,
  CONTENT_FILTERS.FEATURED,
]);

/**
 * Starts from the title order whatever order the tips came in. Array sorting is stable, so tips
 * with equal moods or views stay in title order.
 */
export const sortTipsBySocialFilter = ({
  tips,
  tipsActive,
  socialFilter,
}: {
  readonly tips: Collection<Tip>;
  readonly tipsActive: Records;
  readonly socialFilter?: string;
}): TipList => {
  if (LESSON_ONLY_FILTERS.has(socialFilter)) return [];
  const sorted = sortTipsByTitleAndSemanticSearch(tips);
  switch (socialFilter) {
    case CONTENT_FILTERS.TOP_RATED:
      // The copy is needed because sort works in place and would reorder the list that the
      // memoised title sort returned.
      return [...sorted].sort((one, other) => getTipTotalMoods(other) - getTipTotalMoods(one));
    case CONTENT_FILTERS.MOST_VIEWED:
      return [...sorted].sort((one, other) => getTipNbView(other) - getTipNbView(one));
    case CONTENT_FILTERS.ACTIVE:
      // A tip needs a record to be active: with a completion of 40 it is listed here, with 100 it
      // moves to ACHIEVED, and without a record it is in neither.
      return sorted.filter((tip) => tipsActive.has(tip._id ?? '') && !isComplete(tip, tipsActive));
    case CONTENT_FILTERS.ACHIEVED:
      return sorted.filter((tip) => isComplete(tip, tipsActive));
    default:
      return sorted;
  }
};

/**
 * Takes all that it needs from the state as arguments, so the result depends on these four values
 * alone.
 */
const selectFiltered = memo(
  (tips: Collection<Tip>, categories: CategoriesById, filters: FilterValues, records: Records): TipList => {
    // The narrower choice wins: a chosen subcategory is used even when its category is set as
    // well.
    const categoryId = (filters.get('subCategoryId') || filters.get('categoryId')) as Id | undefined;
    // The last argument of getTipsFromCategory includes the child categories, so a tip filed under
    // a child also shows under its parent.
    return sortTipsBySocialFilter({
      tips: getTipsFromCategory(tips, getCategory(categoryId, categories), true),
      tipsActive: records,
      socialFilter: filters.get('social') as string | undefined,
    });
  },
);

const applyFilters = (state: AppState, filterKey: string, tips: Collection<Tip>): TipList =>
  selectFiltered(tips, selectAllCategories(state), getFilters(state, filterKey), getAllActiveTips(state));

/** The tips of a catalogue, explore or search list. */
export const getFilteredTips = (
  state: AppState,
  filterKey = '',
  tips: Collection<Tip> = getTipsListSortByDateAndCompleted(state),
): TipList => applyFilters(state, filterKey, withoutMilestones(tips));

/**
 * Sheets skip the milestone filter that getFilteredTips applies, and otherwise share the same
 * category and social filters.
 */
export const getFilteredProductSheets = (
  state: AppState,
  filterKey = '',
  sheets: Collection<Tip> = sortTipsByDateAndCompleted(getProductSheets(state), getAllActiveTips(state)),
): TipList => applyFilters(state, filterKey, sheets);

// Search

const getSearchedTitle = (tip: Tip): string => tip.notion?.mainTitle || getTipTitle(tip);

/**
 * Without a search text the same collection comes back untouched. The cast restores the generic
 * signature, so a map of tips is still typed as a map afterwards.
 */
export const filterTipsFromSearch = memo(
  <Items extends Collection<Tip>>(tips: Items, searchText: string | undefined): Items =>
    searchText ? filterItems(tips, (tip: Tip) => searchEqual(getSearchedTitle(tip), searchText)) : tips,
) as <Items extends Collection<Tip>>(tips: Items, searchText: string | undefined) => Items;

/**
 * Builds a search for one kind of record. Found records come first and stored ones override them
 * under the same key: found a and b with stored b and c give a, b, c, where b is the stored one.
 * mergeFound is declared further down, which works because it is read only when the returned
 * function runs.
 */
const searchIn =
  (kind: 'tips' | 'productSheets', selectStored: (state: AppState) => TipsByCid) =>
  (state: AppState, searchText?: string): TipsByCid =>
    mergeFound(
      isFoundByMeaningOf(searchText, state, kind) ? state.semanticSearch[kind] : NO_TIPS,
      filterTipsFromSearch(selectStored(state), searchText),
    );

/** What the service found by meaning, and what matches by its words. */
const mergeFound = memo((found: TipsByCid, stored: TipsByCid): TipsByCid => OrderedMap(found).merge(stored));

/**
 * createSelector keeps the filtered map until the stored one is replaced. The filter runs on the
 * map itself, not through withoutMilestones, because mergeFound needs the keys.
 */
export const selectTipsFromSearch = searchIn(
  'tips',
  createSelector([getTips], (tips) => tips.filter((tip) => !isMilestoneTips(tip))),
);
export const selectProductSheetsFromSearch = searchIn('productSheets', getProductSheets);
