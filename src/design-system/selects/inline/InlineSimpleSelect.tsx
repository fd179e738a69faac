/*
 * Draws a single-choice dropdown with an optional search and an optional way to clear it. The
 * caller holds the choice: presses only report through onSelect, and the bar's text changes once a
 * new selectedOptionValue comes back. Open state and search text live here and change together in
 * show, so opening and closing both empty the search. The list receives options that are already
 * filtered, while its search field shows the text as typed.
 */
import { type ComponentType, type ReactNode, useRef, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { shadows } from '@/design-system/earlier/tokens';
import { useDebounce } from '@/design-system/hooks/useDebounce';
import { usePressOutside } from '@/design-system/press-outside/pressOutside';
import { InlineSelect } from './InlineSelect';
import { type MenuListProps, MenuListSimple } from './MenuListSimple';
import { NoOptionsDropdown } from './NoOptionsDropdown';
import { NOOP, type SelectOption } from './selectConstants';

interface InlineSimpleSelectProps
  extends Pick<MenuListProps, 'options' | 'searchPlaceholder' | 'noOptionsLabel' | 'renderCell'> {
  readonly selectedOptionValue?: SelectOption['value'];
  /** Called with an empty text when the choice is taken back. */
  readonly onSelect?: (value: NonNullable<SelectOption['value']>) => void;
  readonly placeholder?: string;
  readonly isSearchable?: boolean;
  readonly isClearable?: boolean;
  readonly fill?: string;
  /**
   * A replacement receives the filtered options and can close the select through onSelectOption or
   * onClose.
   */
  readonly CustomMenuList?: ComponentType<MenuListProps>;
  readonly CustomSelectRender?: (
    selected: SelectOption | undefined,
    isOpen: boolean,
    onClear: () => void,
  ) => ReactNode;
  readonly disableClickOutside?: boolean;
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly selectContainerStyle?: StyleProp<ViewStyle>;
  readonly selectBarStyle?: StyleProp<ViewStyle>;
  readonly selectPlaceholderStyle?: StyleProp<TextStyle>;
  readonly listStyle?: StyleProp<ViewStyle>;
  readonly listContainerStyle?: StyleProp<ViewStyle>;
}

const SEARCH_PAUSE = 500;

export const InlineSimpleSelect = ({
  options = [],
  selectedOptionValue = '',
  onSelect = NOOP,
  placeholder = '',
  isSearchable = false,
  searchPlaceholder,
  noOptionsLabel,
  isClearable = false,
  fill,
  CustomMenuList = MenuListSimple,
  renderCell,
  CustomSelectRender,
  disableClickOutside = false,
  containerStyle,
  selectContainerStyle,
  selectBarStyle,
  selectPlaceholderStyle,
  listStyle,
  listContainerStyle,
}: InlineSimpleSelectProps) => {
  const [isOpen, setIsOpen] = useState(false);
  const [searchText, setSearchText] = useState('');
  // Filtering follows the typed text only after a pause. Lower case here meets the lower-cased
  // labels below, so "AN" finds "Anna".
  const settledText = useDebounce(searchText, SEARCH_PAUSE).toLowerCase();
  // An emptied search shows all at once.
  const search = searchText && settledText;
  const box = useRef<ViewInstance>(null);

  // Emptying the text both ways keeps an old search from hiding options the next time the list
  // opens.
  const show = (isShown: boolean) => {
    setIsOpen(isShown);
    setSearchText('');
  };
  // Active only while the list is open. The box wraps both the bar and the list.
  usePressOutside([box], () => show(false), isOpen && !disableClickOutside);

  // The comparison is strict: 7 does not match an option whose value is '7'. Without a match the
  // bar shows the placeholder.
  const selected = options.find(({ value }) => value === selectedOptionValue);
  // Leaves the list open or closed as it was. A custom bar gets this function even when
  // isClearable is false.
  const clear = () => onSelect('');
  // A value that is not among the options counts as no choice, so it brings neither the clear
  // handler nor the bold look.
  const hasClearableChoice = isClearable && selected !== undefined;

  return (
    <View ref={box} style={containerStyle}>
      <InlineSelect
        placeholder={selected?.label ?? placeholder}
        fill={fill}
        isToggled={isOpen}
        onToggle={() => show(!isOpen)}
        onClear={hasClearableChoice ? clear : undefined}
        containerStyle={selectContainerStyle}
        barStyle={[hasClearableChoice && styles.chosenBar, selectBarStyle]}
        placeholderStyle={[hasClearableChoice && styles.chosenText, selectPlaceholderStyle]}
        CustomSelectRender={CustomSelectRender?.(selected, isOpen, clear)}
      >
        {options.length ? (
          <CustomMenuList
            selectRef={box}
            options={options.filter(({ label = '' }) => label.toLowerCase().includes(search))}
            selectedOptionValue={selectedOptionValue}
            onSelectOption={(value) => {
              onSelect(value);
              show(false);
            }}
            searchValue={searchText}
            onSearch={isSearchable ? setSearchText : undefined}
            searchPlaceholder={searchPlaceholder}
            renderCell={renderCell}
            noOptionsLabel={noOptionsLabel}
            onClose={() => show(false)}
            style={listStyle}
            listContainerStyle={listContainerStyle}
          />
        ) : (
          <NoOptionsDropdown noOptionsLabel={noOptionsLabel} style={styles.empty} />
        )}
      </InlineSelect>
    </View>
  );
};

/**
 * MenuListSimple places itself, but NoOptionsDropdown does not, so the empty notice gets its
 * placement here.
 */
const styles = StyleSheet.create({
  chosenBar: { borderWidth: 2 },
  chosenText: { fontWeight: '700' },
  empty: {
    position: 'absolute',
    top: 50,
    width: '100%',
    zIndex: 5,
    backgroundColor: 'white',
    ...shadows.medium,
  },
});
