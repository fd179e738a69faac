/*
 * Draws the searchable list of a select for use inside a sheet or another layer. It receives items
 * that are already searched, orders them by the choice at the time they arrived, and passes them
 * to SelectContent with a header, separators and rows. Choice and search text both live with the
 * caller; the one thing kept here is the starting choice that fixes the order. The optional header
 * component sits above the search or scrolls with the list, depending on the room.
 */
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { getListFocusProps } from '@/design-system/accessibility/listFocus';
import { SearchInput } from '@/design-system/inputs/SearchInput';
import { useIsKeyboardCrowding, useIsLayerLow } from '@/design-system/layout/layerRoom';
import { type ControlSize, Tokens } from '@/design-system/tokens/tokens';
import { Label } from '@/design-system/typography/Label';
import { useTranslate } from '@/i18n/useTranslate';
import { SelectContent, type SelectListComponent } from './SelectContent';
import { SelectItem } from './SelectItem';
import {
  areAllSelected,
  getStartIndex,
  isSelectAll,
  type SelectedIds,
  type SelectOption,
  type SelectType,
  sortItemsBy,
} from './selection';

export interface SelectMobileListProps {
  /** As they are to be shown: searched, and with the select-all entry when wanted. */
  readonly items: readonly SelectOption[];
  /**
   * The present choice, used for marks, count and start position. The order of the rows follows an
   * earlier one, see `useSortedItems`.
   */
  readonly selectedIds: SelectedIds;
  /** Over all items, which may be more than the ones shown. By default the shown ones are judged. */
  readonly isAllSelected?: boolean;
  readonly onItemPress: (item: SelectOption) => void;
  readonly type?: SelectType;
  readonly size: ControlSize;
  readonly label?: string;
  readonly placeholder?: string;
  readonly isDisabled?: boolean;
  readonly accessibilityLabel?: string;
  readonly searchValue?: string;
  /** Without it there is no search field. */
  readonly onSearch?: (search: string) => void;
  readonly onSearchClear?: () => void;
  readonly onSearchFocus?: () => void;
  readonly onSearchBlur?: () => void;
  readonly HeaderComponent?: ReactNode;
  readonly FlatListComponent?: SelectListComponent;
}

/** The selected items first, as it was when this list of items came: a toggled item keeps its place. */
const useSortedItems = (items: readonly SelectOption[], selectedIds: SelectedIds, type: SelectType) => {
  // The same items may come as new records with each choice.
  const key = items.map(({ id }) => id).join('\n');
  // The choice that the order rests on, stored with the ids it belongs to. With ids a, b, c and c
  // selected at the start, toggling a changes `selectedIds` but not the key, so the order still
  // rests on c alone. A search that alters the list of ids gives a new key, and the order is then
  // taken from the choice of that moment.
  const [start, setStart] = useState({ key, selectedIds });
  const current = start.key === key ? start : { key, selectedIds };
  // Setting state while rendering is allowed here because it is guarded: React renders again at
  // once, the keys then match, and it stops. `current` is already right in this pass, so no stale
  // order is used.
  if (current !== start) setStart(current);
  // Only the order is held back; the records come from the present `items`, so changed labels or
  // disabled flags show at once.
  return type === 'select' ? items : sortItemsBy(items, current.selectedIds);
};

/**
 * Draws a line under the select-all entry alone; between other rows there is just their margin.
 */
const SelectAllSeparator = ({ leadingItem }: { readonly leadingItem: SelectOption }) =>
  isSelectAll(leadingItem) ? <View style={styles.separator} /> : null;

/**
 * Shows the size of the whole choice, so selected items that the search hides are still counted.
 */
const SelectedCount = ({ count }: { readonly count: number }) => {
  const t = useTranslate();
  return (
    <Label type="medium-3" style={styles.count}>
      {t('design-system:selectedItems', { count })}
    </Label>
  );
};

export const SelectMobileList = ({
  items,
  selectedIds,
  isAllSelected = areAllSelected(items, selectedIds),
  onItemPress,
  type = 'select',
  size,
  label,
  placeholder,
  isDisabled,
  accessibilityLabel = label || placeholder || 'Select text input',
  searchValue,
  onSearch,
  onSearchClear,
  onSearchFocus,
  onSearchBlur,
  HeaderComponent,
  FlatListComponent,
}: SelectMobileListProps) => {
  // Handed on below as a function, because it is still null during the first render.
  const list = useRef<ViewInstance>(null);
  // Where there is little room it scrolls with the list, and makes way for what a search finds.
  const isLow = useIsLayerLow();
  // Matters only together with `isLow`: in a low layer the header component scrolls with the list,
  // and once the keyboard crowds it too, it is left out entirely.
  const isCrowded = useIsKeyboardCrowding();
  const sortedItems = useSortedItems(items, selectedIds, type);
  // The select-all row takes its mark from `isAllSelected`, not from its own id in the choice. The
  // start index is looked up in the sorted items, since an index into the unsorted ones would
  // point at another row. Each row but the first gets a top margin.
  return (
    <View style={styles.column}>
      {!isLow && HeaderComponent}
      {onSearch && (
        <View style={styles.search}>
          <SearchInput
            size={size}
            label={label}
            placeholder={placeholder}
            isDisabled={isDisabled}
            accessibilityLabel={accessibilityLabel}
            value={searchValue}
            onChange={onSearch}
            onClear={onSearchClear}
            onFocus={onSearchFocus}
            onBlur={onSearchBlur}
          />
        </View>
      )}
      <View ref={list} {...getListFocusProps(() => list.current)} style={styles.listArea}>
        <SelectContent
          size={size}
          variant="dimmed"
          items={sortedItems}
          startIndex={getStartIndex(sortedItems, selectedIds, type)}
          search={searchValue}
          ListComponent={FlatListComponent}
          header={
            <>
              {isLow && !isCrowded && HeaderComponent}
              {type === 'multi-select' && <SelectedCount count={selectedIds.size} />}
            </>
          }
          Separator={SelectAllSeparator}
          style={styles.list}
          listStyle={styles.listContent}
          renderItem={(item, index) => (
            <SelectItem
              size={size}
              type={type}
              item={item}
              isSelected={isSelectAll(item) ? isAllSelected : selectedIds.has(item.id)}
              onPress={onItemPress}
              style={[styles.row, index > 0 && styles.next]}
            />
          )}
        />
      </View>
    </View>
  );
};

/**
 * The separator's top margin equals that of the row after it, so the line has the same room above
 * and below. `flexShrink` lets the list area give way and scroll when the column is short of
 * height.
 */
const styles = StyleSheet.create({
  column: { flex: 1, paddingHorizontal: Tokens.spacing.lg },
  search: { width: '100%', paddingBottom: 2 },
  listArea: { flexShrink: 1 },
  list: { borderRadius: 0 },
  listContent: { paddingVertical: Tokens.spacing.lg },
  count: { marginBottom: Tokens.spacing.xs, paddingHorizontal: Tokens.spacing.sm },
  row: { borderRadius: Tokens.radius.sm },
  next: { marginTop: Tokens.spacing.xs },
  separator: {
    height: 1,
    marginTop: Tokens.spacing.xs,
    backgroundColor: Tokens.color.border.neutral.tertiary,
  },
});
