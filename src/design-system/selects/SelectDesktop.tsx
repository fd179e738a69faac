/*
 * Draws a select whose list opens in a portal next to the field. Opening stores a snapshot of the
 * items, and the presence of that snapshot is the open state; the search text then narrows what is
 * shown. The choice itself belongs to the caller: a press works out the next ids from
 * `selectedIds` and hands them out, and the marks in the list change only when new `selectedIds`
 * come back. Closing drops both search and snapshot, after which the focus returns to the field.
 */
import { useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native';
import { getListFocusProps, moveFocusInList, returnFocus } from '@/design-system/accessibility/listFocus';
import type { FormFieldTexts } from '@/design-system/forms/FormField';
import { usePressOutside } from '@/design-system/press-outside/pressOutside';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { type ControlSize, Tokens } from '@/design-system/tokens/tokens';
import { getListHeight, SelectContent } from './SelectContent';
import { SelectFrame } from './SelectFrame';
import { SelectInput, type SelectState } from './SelectInput';
import { SelectItem } from './SelectItem';
import {
  areAllSelected,
  getIdsAfterPress,
  getStartIndex,
  isSelectAll,
  type SelectId,
  type SelectOption,
  type SelectType,
  sortItemsBy,
} from './selection';
import { useDropdownPlace } from './useDropdownPlace';
import { useSelectSummary, useShownItems } from './useSelectItems';

export interface SelectProps extends FormFieldTexts {
  readonly items: readonly SelectOption[];
  readonly selectedIds: readonly SelectId[];
  readonly onSelectedIdsChange: (selectedIds: readonly SelectId[]) => void;
  readonly type?: SelectType;
  readonly size: ControlSize;
  readonly state?: SelectState;
  readonly searchable?: boolean;
  readonly placeholder?: string;
  /** Label of the search field. */
  readonly accessibilityLabel?: string;
  /** Laid over the field. */
  readonly style?: StyleProp<ViewStyle>;
}

interface SelectDesktopProps extends SelectProps {
  /** Rows that the open list shows before it scrolls. */
  readonly maxVisibleItems?: number;
  /** Laid over the whole column with label and messages. */
  readonly containerStyle?: StyleProp<ViewStyle>;
}

const Separator = () => <View style={styles.separator} />;

/** A field that opens a list under itself. Each press on an item is handed out at once. */
export const SelectDesktop = ({
  items,
  selectedIds,
  onSelectedIdsChange,
  type = 'select',
  size,
  state,
  searchable = true,
  placeholder,
  accessibilityLabel,
  maxVisibleItems = 5,
  style,
  containerStyle,
  ...fieldProps
}: SelectDesktopProps) => {
  const field = useRef<ViewInstance>(null);
  // Null while the list is not mounted, so it is read through `list.current` at the moment of use
  // and not kept.
  const list = useRef<ViewInstance>(null);
  const [search, setSearch] = useState('');
  /** The items in the order that they had at the opening: none moves while it is toggled. */
  const [openItems, setOpenItems] = useState<readonly SelectOption[]>();
  // Tested against undefined and not by length, so a list opened with no items still counts as
  // open.
  const isOpen = openItems !== undefined;

  const selected = new Set(selectedIds);
  // Judged over the full `items`, not over what the search leaves, so a narrowed list does not
  // pass for a complete choice.
  const isAllSelected = areAllSelected(items, selected);
  const summary = useSelectSummary(items, selectedIds);
  // While open the snapshot is shown, so a changed `items` prop reaches the rows at the next
  // opening; the summary and the press logic read the current prop.
  const shownItems = useShownItems({ items: openItems ?? items, search, type, isAllSelected });
  // The list below is drawn only once this gives a place. The height passed in is that of
  // `maxVisibleItems` rows at this size.
  const place = useDropdownPlace(field, isOpen, getListHeight(size, maxVisibleItems));

  // A single choice keeps the caller's order. For several, the order is fixed here by the choice
  // at the opening; sorting on each render instead would make rows jump under the pointer as they
  // are toggled.
  const open = () => setOpenItems(type === 'select' ? items : sortItemsBy(items, selected));
  // The search is emptied too, otherwise the next opening would start with a list narrowed by the
  // old text.
  const close = () => {
    setSearch('');
    setOpenItems(undefined);
  };
  // Both refs are needed: the list sits in a portal outside the field's own view, so with the
  // field alone a press on a row would count as outside and close the list.
  usePressOutside([field, list], close, isOpen);
  // When the list has gone: only then is the field a button again, which can take the focus.
  useEffect(() => (isOpen ? () => returnFocus(field.current) : undefined), [isOpen]);

  // Clears the search so that the whole list is back after a hit. The next ids are handed out as a
  // fresh array, and nothing is stored here. A single choice closes the list, while a multiple one
  // leaves it open for further presses.
  const press = (item: SelectOption): void => {
    setSearch('');
    onSelectedIdsChange([...getIdsAfterPress(item, type, items, selected)]);
    if (type === 'select') close();
  };

  // With a searchable list open, the field holds the search text and the summary moves to the
  // placeholder, so the present choice stays readable until something is typed. The arrow key
  // opens a closed list, and from an open one it moves the focus into the rows.
  return (
    <SelectFrame {...fieldProps} size={size} style={containerStyle}>
      <SelectInput
        ref={field}
        size={size}
        state={state}
        value={isOpen && searchable ? search : summary}
        placeholder={summary || placeholder}
        isOpen={isOpen}
        isSearching={isOpen && searchable}
        isDisabled={fieldProps.isDisabled}
        onChange={setSearch}
        onPress={isOpen ? close : open}
        onArrowDown={isOpen ? () => moveFocusInList(list.current, 1) : open}
        accessibilityLabel={fieldProps.label ?? accessibilityLabel}
        searchLabel={accessibilityLabel}
        style={style}
      />
      {place && (
        <GlobalPortal>
          <View ref={list} style={place} {...getListFocusProps(() => list.current)}>
            <SelectContent
              size={size}
              items={shownItems}
              startIndex={getStartIndex(shownItems, selected, type)}
              search={search}
              maxVisibleItems={maxVisibleItems}
              Separator={Separator}
              style={styles.list}
              renderItem={(item) => (
                <SelectItem
                  size={size}
                  type={type}
                  item={item}
                  isSelected={isSelectAll(item) ? isAllSelected : selected.has(item.id)}
                  onPress={press}
                />
              )}
            />
          </View>
        </GlobalPortal>
      )}
    </SelectFrame>
  );
};

const styles = StyleSheet.create({
  list: { flexShrink: 1 },
  separator: { height: 1, backgroundColor: Tokens.color.border.neutral.tertiary },
});
