import { cleanText } from './searchHelpers';

export type SortDirection = 'ASC' | 'DESC';

type DateLike = Date | string | number | null | undefined;

const toSortKey = (text: string | undefined): string => cleanText(text).toLowerCase();

/** Texts in the order of the user's language, whatever their case and spacing. */
export const alphabeticStringComparator = ({
  string1,
  string2,
  sortDirection = 'ASC',
}: {
  readonly string1?: string;
  readonly string2?: string;
  readonly sortDirection?: SortDirection;
}): number => {
  const first = toSortKey(string1);
  const second = toSortKey(string2);
  return sortDirection === 'ASC' ? first.localeCompare(second) : second.localeCompare(first);
};

/** The same order for long lists: each text is cleaned once, and not at every comparison. */
export const sortByText = <Item>(
  items: readonly Item[],
  textOf: (item: Item) => string | undefined,
): readonly Item[] =>
  items
    .map((item) => ({ item, key: toSortKey(textOf(item)) }))
    .sort((one, other) => one.key.localeCompare(other.key))
    .map(({ item }) => item);

/** Missing dates come last in both directions. */
export const dateComparator = ({
  date1,
  date2,
  sortDirection = 'DESC',
}: {
  readonly date1?: DateLike;
  readonly date2?: DateLike;
  readonly sortDirection?: SortDirection;
}): number => {
  if (!date1) return 1;
  if (!date2) return -1;
  const difference = new Date(date1).getTime() - new Date(date2).getTime();
  return sortDirection === 'ASC' ? difference : -difference;
};

/** What is no number comes last in both directions. */
export const numberComparator = ({
  number1,
  number2,
  sortDirection = 'DESC',
}: {
  readonly number1?: number | null;
  readonly number2?: number | null;
  readonly sortDirection?: SortDirection;
}): number => {
  if (!Number.isFinite(number1)) return 1;
  if (!Number.isFinite(number2)) return -1;
  const difference = Number(number1) - Number(number2);
  return sortDirection === 'ASC' ? difference : -difference;
};
