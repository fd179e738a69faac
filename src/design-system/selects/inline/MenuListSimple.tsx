/*
 * Draws the open menu of a select: an optional search field above a scrolling list of rows. It
 * neither filters nor keeps state; the options arrive already narrowed, and typing and pressing go
 * back through onSearch and onSelectOption. An empty list shows its notice below the search field,
 * so the text can still be changed.
 */
import type { ReactElement, RefObject } from 'react';
import { FlatList, type StyleProp, StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { shadows } from '@/design-system/earlier/tokens';
import { NoOptionsDropdown } from './NoOptionsDropdown';
import { OptionCell } from './Option';
import { SearchableMultiSelectSearchBar } from './SearchableMultiSelectSearchBar';
import { MENU_LIST_MAX_ITEMS_DISPLAYED, SELECT_HEIGHT, type SelectOption } from './selectConstants';

export interface MenuListProps {
  /** The select's box, for lists that place themselves. */
  readonly selectRef?: RefObject<ViewInstance | null>;
  readonly options?: readonly SelectOption[];
  readonly selectedOptionValue?: SelectOption['value'];
  readonly onSelectOption?: (value: NonNullable<SelectOption['value']>) => void;
  readonly searchValue?: string;
  /** Without it there is no search field. */
  readonly onSearch?: (text: string) => void;
  readonly searchPlaceholder?: string;
  readonly noOptionsLabel?: string;
  /**
   * Works in two steps: the shared props go in on each render of the list, and the function that
   * comes back draws the single rows.
   */
  readonly renderCell?: (
    cell: Parameters<typeof OptionCell>[0],
  ) => (row: { readonly item: SelectOption; readonly index: number }) => ReactElement;
  /**
   * MenuListSimple doesn't call this; InlineSimpleSelect closes itself when a choice is reported.
   */
  readonly onClose?: () => void;
  readonly listContainerStyle?: StyleProp<ViewStyle>;
  readonly style?: StyleProp<ViewStyle>;
}

// Only the browser build knows this role.
const LISTBOX = { role: 'listbox' as 'list' };

/**
 * A row's key is its value as text, or its index when it has none: 3 gives "3". Values must
 * therefore differ as text.
 */
export const MenuListSimple = ({
  options = [],
  selectedOptionValue,
  onSelectOption,
  searchValue = '',
  onSearch,
  searchPlaceholder = '',
  noOptionsLabel,
  renderCell = OptionCell,
  listContainerStyle,
  style,
}: MenuListProps) => (
  <View {...LISTBOX} style={[styles.menu, listContainerStyle]}>
    {onSearch && (
      <SearchableMultiSelectSearchBar
        searchValue={searchValue}
        onSearch={onSearch}
        searchPlaceholder={searchPlaceholder}
        mainColor={palette.tavolenBlue500}
        style={styles.search}
      />
    )}
    <FlatList
      data={options}
      extraData={selectedOptionValue}
      keyExtractor={({ value }, index) => String(value ?? index)}
      renderItem={renderCell({ onSelectOption, selectedOptionValue })}
      ListEmptyComponent={<NoOptionsDropdown noOptionsLabel={noOptionsLabel} />}
      style={[styles.list, style]}
    />
  </View>
);

/**
 * The list grows to 5 * 40 = 200 and then scrolls. A long label can make a row taller than 40, so
 * fewer than five may fit.
 */
const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    top: 50,
    width: '100%',
    zIndex: 5,
    backgroundColor: 'white',
    ...shadows.medium,
  },
  search: { borderLeftWidth: 0, borderRightWidth: 0, borderTopWidth: 0 },
  list: { maxHeight: MENU_LIST_MAX_ITEMS_DISPLAYED * SELECT_HEIGHT },
});
