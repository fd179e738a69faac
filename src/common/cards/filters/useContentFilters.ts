/*
 * Turns the stored filter values of one list into view data: for each filter its texts, its
 * options and the callbacks that change it. Values are read from the store under filterKey,
 * options are built from fixed tables and from the categories, and a press dispatches an action
 * under the same key. Nothing is kept here, so a choice shows only once the store has changed and
 * the hook has run again. The subcategory options depend on the category chosen in the same list.
 */
import { getFilters } from '@/core/context/appContextSelectors';
import { canDistributeContent } from '@/core/context/design/designSelectors';
import { toggleFilterContentType, updateFilter } from '@/core/context/filterActions';
import {
  LESSON_SOCIAL_FILTERS_LIST,
  LESSON_TYPES_DESKTOP_FILTERS_LIST,
  MAIN_FILTERS,
  MAIN_FILTERS_DATA,
} from '@/core/learner-api/lists/filterTables';
import {
  getCategoriesToFilterList,
  getChildCategories,
  getRootCategory,
  selectAllCategories,
} from '@/core/model/category/categories';
import { getUsedRootCategories } from '@/core/model/category/contentCounts';
import { CONTENT_FILTERS } from '@/core/model/category/contentFilters';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { UserIcon } from '@/design-system/icons/general/UserIcon';
import { UsersThreeIcon } from '@/design-system/icons/general/UsersThreeIcon';
import type { IconComponent } from '@/design-system/icons/types';
import type { KnownKey } from '@/i18n/textKeys';
import { useTranslate } from '@/i18n/useTranslate';
import { CONTENT_TYPE_FILTER_LIST } from './contentTypes';

/**
 * Taken from the values of MAIN_FILTERS, so a name added there is accepted here at once, but it
 * yields a filter only when ORDER lists it too.
 */
export type ContentFilterName = (typeof MAIN_FILTERS)[keyof typeof MAIN_FILTERS];

interface FilterOption {
  readonly key: string;
  readonly label: string;
  readonly Icon?: IconComponent;
  /**
   * True only when all the values the option stands for are chosen; a partly chosen option counts
   * as not selected.
   */
  readonly isSelected: boolean;
  readonly select: () => void;
}

export interface ContentFilter {
  readonly name: ContentFilterName;
  readonly title: string;
  /** Chooses nothing: everything is shown. */
  readonly allLabel: string;
  readonly options: readonly FilterOption[];
  readonly isSet: boolean;
  readonly reset: () => void;
}

/** In the order in which people narrow a list. */
const ORDER: readonly ContentFilterName[] = [
  MAIN_FILTERS.CONTENT_TYPES,
  MAIN_FILTERS.LESSON_TYPES,
  MAIN_FILTERS.SOCIAL,
  MAIN_FILTERS.CATEGORY,
  MAIN_FILTERS.SUBCATEGORY,
];

/** Content that managers gave to the learner, or to their groups. */
const DISTRIBUTED_FILTERS_LIST = [
  { value: CONTENT_FILTERS.FOR_ME, labelKey: 'global-user:catalog.filterBar.forMe', Icon: UserIcon },
  {
    value: CONTENT_FILTERS.COMMUNITIES,
    labelKey: 'global-user:catalog.filterBar.communities',
    Icon: UsersThreeIcon,
  },
] as const;

/**
 * Gives stored values one shape: an array stays as it is, a single value becomes a list of one,
 * and null, undefined or an empty string becomes an empty list. Option values must not be falsy,
 * because every() on an empty list is true and the option would look chosen.
 */
const asList = (value: unknown): readonly unknown[] => {
  if (Array.isArray(value)) return value;
  return value ? [value] : [];
};

/** Some options stand for several values: all of them must be chosen. */
export const isOptionChosen = (value: unknown, chosen: unknown): boolean =>
  asList(value).every((one) => asList(chosen).includes(one));

/** The filters of one list, with what can be chosen and what is. */
export const useContentFilters = (filterKey: string): readonly ContentFilter[] => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const filters = useAppSelector((state) => getFilters(state, filterKey));
  const categories = useAppSelector(selectAllCategories);
  const roots = useAppSelector(getUsedRootCategories);
  const isDistributing = useAppSelector(canDistributeContent);

  // The cast is not checked at run time: this relies on the category filter holding one string or
  // nothing, not a list.
  const chosenRoot = getRootCategory(filters.get(MAIN_FILTERS.CATEGORY) as string | undefined, categories);
  // Categories carry finished labels, not text keys, so they skip translation. The result has the
  // same three fields as translateEntries gives, which lets one loop below handle both.
  const toCategoryEntries = (list: Parameters<typeof getCategoriesToFilterList>[0]) =>
    getCategoriesToFilterList(list).map(({ value, label }) => ({
      value,
      label: label ?? '',
      Icon: undefined,
    }));
  const translateEntries = <Value>(
    entries: readonly { readonly value: Value; readonly labelKey: KnownKey; readonly Icon: IconComponent }[],
  ) => entries.map(({ value, labelKey, Icon }) => ({ value, label: t(labelKey), Icon }));

  // Needs an entry for each name in ORDER, since the loop below reads entriesOf[name] without a
  // fallback.
  const entriesOf = {
    [MAIN_FILTERS.CONTENT_TYPES]: translateEntries<unknown>(CONTENT_TYPE_FILTER_LIST),
    [MAIN_FILTERS.LESSON_TYPES]: translateEntries<unknown>(LESSON_TYPES_DESKTOP_FILTERS_LIST),
    [MAIN_FILTERS.SOCIAL]: translateEntries<unknown>([
      ...LESSON_SOCIAL_FILTERS_LIST,
      ...(isDistributing ? DISTRIBUTED_FILTERS_LIST : []),
    ]),
    [MAIN_FILTERS.CATEGORY]: toCategoryEntries(roots),
    [MAIN_FILTERS.SUBCATEGORY]: toCategoryEntries(getChildCategories(categories, chosenRoot)),
  };

  return ORDER.map((name) => {
    const texts = MAIN_FILTERS_DATA.find(({ value }) => value === name);
    const chosen = filters.get(name);
    const write = (value: unknown): void => {
      dispatch(updateFilter({ filterKey, filter: name, value }));
    };
    return {
      name,
      title: texts ? t(texts.labelKey) : '',
      allLabel: texts ? t(texts.defaultLabelKey) : '',
      isSet: asList(chosen).length > 0,
      // Null is read back by asList as an empty list, so isSet turns false.
      reset: () => write(null),
      options: entriesOf[name].map(({ value, label, Icon }) => {
        // An option for ['a', 'b'] is selected when ['a', 'b', 'c'] is stored, but not when only
        // ['a'] is.
        const isSelected = isOptionChosen(value, chosen);
        return {
          key: String(value),
          label,
          Icon,
          isSelected,
          // Content types go to their own toggle action, one string at a time, whatever isSelected
          // says. The other filters replace the whole stored value: with A stored, pressing B
          // leaves only B, and pressing B again writes null.
          select: () => {
            if (name === MAIN_FILTERS.CONTENT_TYPES)
              dispatch(toggleFilterContentType({ filterKey, contentType: String(value) }));
            else write(isSelected ? null : value);
          },
        };
      }),
    };
  });
};
