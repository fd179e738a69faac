/*
 * Turns a collection of tips into sorted table rows. getTipsDataTableData runs the whole path: it
 * filters the tips, formats each as a TipRow and sorts the rows by one column.
 * filterTipsWithFilters is a separate filter, by name and author, that this path does not use. The
 * steps are wrapped in memo and return new lists instead of changing their input.
 */
import { type Collection, filterItems, listOf } from '@/core/model/collections';
import type { Id, Iso } from '@/core/model/records/common';
import { memo } from '@/helpers/memo';
import { alphabeticStringComparator } from '@/i18n/comparators';
import type { TranslationEntry } from '@/i18n/i18nText';
import { searchEqual, searchEqualLangMatch } from '@/i18n/searchHelpers';
import { compareValues, type TableDirection } from '../tables';

// An organisation's tips as rows: found, narrowed down and sorted.

export interface TableTip {
  readonly _id?: Id;
  readonly notion?: {
    readonly mainTitle?: string;
    readonly name?: string;
    readonly name_i18n?: readonly TranslationEntry[];
  };
  readonly creatorDisplayName?: string;
  readonly _creatorId?: Id;
  readonly createdAt?: Iso | number;
  readonly validationStatus?: string;
  readonly tipsType?: string;
  readonly _accessingUserGroupIds?: readonly Id[];
  readonly videoGenerationStatus?: string;
}

type Tips = Collection<TableTip>;

/**
 * The main title wins over the name. An empty string counts as missing, so the fallback applies to
 * it too.
 */
const getTitle = ({ notion }: TableTip): string => notion?.mainTitle || notion?.name || '';

/**
 * Searches the title as the table shows it. matchTipsByName looks at the name and its translations
 * instead and leaves out mainTitle.
 */
export const matchSearchValue = (tip: TableTip, text: string | undefined): boolean =>
  searchEqual(getTitle(tip), text);

/**
 * Without a search text everything matches, even a missing tip; with one, a missing tip never
 * does.
 */
export const matchTipsByName = (tip: TableTip | null | undefined, text: string | undefined): boolean =>
  !text ||
  Boolean(tip && (searchEqual(tip.notion?.name, text) || searchEqualLangMatch(tip.notion?.name_i18n, text)));

export const matchTipsByAuthorName = (tip: TableTip | null | undefined, text: string | undefined): boolean =>
  !text || Boolean(tip && searchEqual(tip.creatorDisplayName, text));

/**
 * The tip must be open to every chosen group, not just one: for a tip with ['a'], the choice ['a',
 * 'b'] fails. With no groups chosen, every tip passes.
 */
export const matchTipByUserGroups = (tip: TableTip, groupIds: readonly Id[] | null | undefined): boolean =>
  (groupIds ?? []).every((id) => tip._accessingUserGroupIds?.includes(id));

/**
 * Both an empty choice and the word 'all' mean that this filter is off.
 */
const matches = (wanted: string | undefined, value: string | undefined): boolean =>
  !wanted || wanted === 'all' || wanted === value;

export const filterTipsDataTableData = memo(
  (
    tips: Tips,
    text: string | undefined,
    status: string | undefined,
    type: string | undefined,
    groupIds: readonly Id[] | null | undefined,
  ): Tips =>
    filterItems<TableTip, Tips>(
      tips,
      (tip) =>
        matchTipByUserGroups(tip, groupIds) &&
        matchSearchValue(tip, text) &&
        matches(type, tip.tipsType) &&
        matches(status, tip.validationStatus),
    ),
);

/**
 * With neither a text nor an author, the collection itself is returned, so its reference stays the
 * same.
 */
export const filterTipsWithFilters = memo(
  (
    tips: Tips,
    filters: { readonly authorFilter?: string } | null | undefined,
    text: string | undefined,
  ): Tips =>
    text || filters?.authorFilter
      ? filterItems<TableTip, Tips>(
          tips,
          (tip) => matchTipsByName(tip, text) && matchTipsByAuthorName(tip, filters?.authorFilter),
        )
      : tips,
);

/**
 * The field names double as column names for sorting. The actions field carries the whole tip, so
 * a cell can act on it.
 */
export interface TipRow {
  readonly actions?: TableTip;
  readonly key?: Id;
  readonly date?: Iso | number;
  readonly status?: string;
  readonly title?: string;
  readonly tipsType?: string;
  readonly creator?: { readonly userId?: Id; readonly creatorDisplayName?: string };
  readonly videoGenerationStatus?: string;
}

/**
 * A missing tip becomes an empty row instead of being dropped, so rows and tips stay equal in
 * number.
 */
const toRow = (tip: TableTip | null | undefined, defaultCreatorName: string | undefined): TipRow =>
  tip
    ? {
        actions: tip,
        key: tip._id,
        date: tip.createdAt,
        status: tip.validationStatus,
        title: getTitle(tip),
        tipsType: tip.tipsType,
        creator: { userId: tip._creatorId, creatorDisplayName: tip.creatorDisplayName || defaultCreatorName },
        videoGenerationStatus: tip.videoGenerationStatus,
      }
    : {};

export const formatTipsDataTableData = memo(
  (tips: Tips, defaultCreatorName: string | undefined): readonly TipRow[] =>
    listOf(tips).map((tip) => toRow(tip, defaultCreatorName)),
);

/**
 * Columns listed here are compared as texts in the language's order. Creator needs its entry
 * because its cell is an object, which has no useful order of its own. Other columns, such as date
 * or status, go through compareValues.
 */
const TEXTS: Readonly<Record<string, (row: TipRow) => string | undefined>> = {
  creator: ({ creator }) => creator?.creatorDisplayName,
  title: ({ title }) => title,
};

/**
 * Sorts a copy, since sort works in place and would otherwise reorder the rows passed in, which
 * may be a remembered result.
 */
export const sortTipsDataTableData = memo(
  (rows: readonly TipRow[], column: keyof TipRow, direction: TableDirection): readonly TipRow[] => {
    const textOf = TEXTS[column];
    // The text comparator takes a word for the direction where compareValues takes a number, so 1
    // becomes 'ASC' and -1 becomes 'DESC'.
    const sortDirection = direction === 1 ? 'ASC' : 'DESC';
    return [...rows].sort((one, other) =>
      textOf
        ? alphabeticStringComparator({ string1: textOf(one), string2: textOf(other), sortDirection })
        : compareValues(one[column], other[column], direction),
    );
  },
);

interface TipTableQuestion {
  readonly text?: string;
  readonly status?: string;
  readonly type?: string;
  readonly groupIds?: readonly Id[];
  readonly defaultCreatorName?: string;
  readonly column: keyof TipRow;
  readonly direction: TableDirection;
}

/**
 * Formatting must come before sorting, because it fills in the default creator name: a tip without
 * an author is then sorted under the name shown in its row. Missing tips give an empty table.
 */
export const getTipsDataTableData = (
  tips: Tips | null | undefined,
  question: TipTableQuestion,
): readonly TipRow[] => {
  if (!tips) return [];
  const { text, status, type, groupIds, defaultCreatorName, column, direction } = question;
  const rows = formatTipsDataTableData(
    filterTipsDataTableData(tips, text, status, type, groupIds),
    defaultCreatorName,
  );
  return sortTipsDataTableData(rows, column, direction);
};
