export type SelectId = string | number;
export type SelectType = 'select' | 'multi-select';

export interface SelectOption {
  readonly id: SelectId;
  readonly label?: string;
  readonly isDisabled?: boolean;
}

export type SelectedIds = ReadonlySet<SelectId>;

/** The entry at the head of a multiple choice. It is never handed out. */
export const SELECT_ALL_ITEM_ID = '#select-all';

export const isSelectAll = ({ id }: SelectOption): boolean => id === SELECT_ALL_ITEM_ID;

const withoutSelectAll = (items: readonly SelectOption[]) => items.filter((item) => !isSelectAll(item));

export const areAllSelected = (items: readonly SelectOption[], selectedIds: SelectedIds): boolean =>
  withoutSelectAll(items).every(({ id }) => selectedIds.has(id));

/** The ids after a press on an item: the same rules for both forms of the select. */
export const getIdsAfterPress = (
  { id }: SelectOption,
  type: SelectType,
  items: readonly SelectOption[],
  selectedIds: SelectedIds,
): SelectedIds => {
  if (type === 'select') return new Set(selectedIds.has(id) ? [] : [id]);
  if (id === SELECT_ALL_ITEM_ID) {
    return new Set(areAllSelected(items, selectedIds) ? [] : items.map((item) => item.id));
  }
  const next = new Set(selectedIds);
  if (!next.delete(id)) next.add(id);
  return next;
};

/** The selected items first, each group in its order. The select-all entry keeps its place at the head. */
export const sortItemsBy = <Item extends SelectOption>(
  items: readonly Item[],
  selectedIds?: SelectedIds,
): readonly Item[] => {
  if (!selectedIds?.size || areAllSelected(items, selectedIds)) return items;
  const rank = (item: Item): number => {
    if (isSelectAll(item)) return 0;
    return selectedIds.has(item.id) ? 1 : 2;
  };
  return [...items].sort((one, other) => rank(one) - rank(other));
};

/** Where a list opens: several choices stand at its head, a single one where it belongs. */
export const getStartIndex = (
  items: readonly SelectOption[],
  selectedIds: SelectedIds,
  type: SelectType,
): number =>
  type === 'select'
    ? Math.max(
        0,
        items.findIndex(({ id }) => selectedIds.has(id)),
      )
    : 0;

/** The items whose label holds the text, whatever its case. */
export const searchItems = <Item extends SelectOption>(
  items: readonly Item[],
  search: string,
): readonly Item[] => {
  const wanted = search.trim().toLowerCase();
  return wanted ? items.filter(({ label }) => label?.toLowerCase().includes(wanted)) : items;
};
