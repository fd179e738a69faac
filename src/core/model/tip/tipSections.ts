/*
 * Groups tips and product sheets into sections by category. Both groupings are selectors that take
 * an already sorted list, fill one Set per section in that order, and then sort the sections
 * themselves. Tips are gathered under the root of each of their categories, sheets under the names
 * of the categories they carry. An entry with several categories appears in several sections, but
 * once in each.
 */
import { createSelector } from 'reselect';
import type { AppState } from '@/core/store/state/AppState';
import { memo } from '@/helpers/memo';
import { alphabeticStringComparator, dateComparator } from '@/i18n/comparators';
import { getRootCategory, selectAllCategories } from '../category/categories';
import type { Id } from '../records/common';
import type { Tip } from '../records/tips';
import { getProductSheets, getTipsListSortByDateAndCompleted } from './learnerTips';

// Tips and product sheets under the names of their categories. What has none comes last.

/** Stands for the category of what has none. */
export const OTHERS_ID = 'others';

export interface TipsOfCategory {
  readonly categoryId: Id;
  /** Null: without a category. */
  readonly categoryName: string | null;
  readonly list: readonly Tip[];
}

/**
 * Compares by character code, so upper case comes before lower case: 'Zoo' stands before 'apple'.
 * Equal names give 0 and keep the order in which their sections were first met.
 */
const compareByCode = (one: string, other: string): number => Number(one > other) - Number(one < other);

/** One section for each root category, with the tips of its sub-categories. */
export const getTipsListByCategories: (state: AppState) => readonly TipsOfCategory[] = createSelector(
  [getTipsListSortByDateAndCompleted, selectAllCategories],
  (tips, categories) => {
    // Keyed by id, so two root categories of one name stay apart. The Set drops a tip that reaches
    // the same root through two sub-categories and keeps the incoming order.
    const sections = new Map<Id, { readonly name: string | null; readonly tips: Set<Tip> }>();
    for (const tip of tips) {
      // An id for which no root is found adds nothing to the list.
      const roots = (tip._categoryIds ?? []).flatMap((id) => getRootCategory(id, categories) ?? []);
      // The single null sends a tip without any root through the loop once, into the section of
      // OTHERS_ID.
      for (const root of roots.length ? roots : [null]) {
        const id = root?._id ?? OTHERS_ID;
        const section = sections.get(id) ?? { name: root?.name ?? null, tips: new Set() };
        sections.set(id, section);
        section.tips.add(tip);
      }
    }
    // A null name counts as 1 and any other as 0, so the difference puts the nameless last before
    // names are compared at all.
    return [...sections]
      .map(([categoryId, section]) => ({
        categoryId,
        categoryName: section.name,
        list: [...section.tips],
      }))
      .sort(
        (one, other) =>
          Number(one.categoryName === null) - Number(other.categoryName === null) ||
          compareByCode(one.categoryName ?? '', other.categoryName ?? ''),
      );
  },
);

/**
 * Looks only at whether ids are there. A tip whose ids all lead to no category is not in this
 * list, though the sections above put it under OTHERS_ID.
 */
export const getTipsWithoutCategoriesList = memo((tips: readonly Tip[]): readonly Tip[] =>
  tips.filter(({ _categoryIds }) => !_categoryIds?.length),
);

export interface SheetsOfCategory {
  /** Null: without a category. */
  readonly categoryName: string | null;
  readonly productSheets: readonly Tip[];
}

export const getProductSheetListSortedByCreationDate: (state: AppState) => readonly Tip[] = createSelector(
  [getProductSheets],
  (sheets) =>
    [...sheets.values()].sort((one, other) =>
      dateComparator({ date1: one.createdAt, date2: other.createdAt }),
    ),
);

/** Categories of one name share a section. */
export const getProductSheetListSortedByCreationDateAndCategory: (
  state: AppState,
) => readonly SheetsOfCategory[] = createSelector(
  [getProductSheetListSortedByCreationDate, selectAllCategories],
  (sheets, categories) => {
    // Keyed by name, with null as the key for sheets without a known category.
    const sections = new Map<string | null, Set<Tip>>();
    for (const sheet of sheets) {
      // Takes the category itself, not its root: a sheet in a sub-category stands under the name
      // of that sub-category.
      const names = (sheet._categoryIds ?? []).flatMap((id) => categories.get(id)?.name ?? []);
      for (const name of names.length ? names : [null])
        sections.set(name, (sections.get(name) ?? new Set()).add(sheet));
    }
    return [...sections]
      .map(([categoryName, section]) => ({ categoryName, productSheets: [...section] }))
      .sort(
        (one, other) =>
          Number(one.categoryName === null) - Number(other.categoryName === null) ||
          alphabeticStringComparator({
            string1: one.categoryName ?? '',
            string2: other.categoryName ?? '',
          }),
      );
  },
);
