import { useMemo } from 'react';
import { useTranslate } from '@/i18n/useTranslate';
import {
  SELECT_ALL_ITEM_ID,
  type SelectedIds,
  type SelectId,
  type SelectOption,
  type SelectType,
  searchItems,
} from './selection';

interface SelectItemsInput {
  readonly items: readonly SelectOption[];
  readonly search: string;
  readonly type: SelectType;
  readonly isAllSelected: boolean;
}

/** The items that the open list shows. The list is the same object until something of it changes. */
export const useShownItems = ({ items, search, type, isAllSelected }: SelectItemsInput) => {
  const t = useTranslate();
  return useMemo((): readonly SelectOption[] => {
    const found = searchItems(items, search);
    if (type === 'select') return found;
    const label = t(isAllSelected ? 'design-system:deselectAll' : 'design-system:selectAll');
    return [{ id: SELECT_ALL_ITEM_ID, label }, ...found];
  }, [items, search, type, isAllSelected, t]);
};

/** What the closed field says: the chosen item, or how many there are. */
export const useSelectSummary = (
  items: readonly SelectOption[],
  selectedIds: readonly SelectId[] | SelectedIds,
): string => {
  const t = useTranslate();
  const [first, ...others] = selectedIds;
  if (first === undefined) return '';
  if (others.length) return t('design-system:selectedItems', { count: others.length + 1 });
  return items.find(({ id }) => id === first)?.label ?? '';
};
