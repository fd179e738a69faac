/*
 * Lays a magnifying glass over the left end of a LabelledTextInput and hands the typed text to
 * onSearch. No visible label is passed, so the placeholder doubles as the accessible name.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { MagnifyingGlassIcon } from '@/design-system/icons/general/MagnifyingGlassIcon';
import { LabelledTextInput } from './LabelledTextInput';

interface SearchBarProps {
  readonly searchValue?: string;
  readonly onSearch?: (text: string) => void;
  readonly searchPlaceholder?: string;
  readonly mainColor?: string;
  readonly style?: StyleProp<TextStyle>;
}

const SearchMark = () => (
  <View style={styles.icon}>
    <MagnifyingGlassIcon size={14} color={palette.darkGrey300} />
  </View>
);

export const SearchableMultiSelectSearchBar = ({
  searchValue,
  onSearch,
  searchPlaceholder,
  mainColor,
  style,
}: SearchBarProps) => (
  <LabelledTextInput
    displayIcon={() => <SearchMark />}
    mainColor={mainColor}
    value={searchValue}
    onChange={onSearch}
    placeholder={searchPlaceholder}
    aria-label={searchPlaceholder}
    autoComplete="off"
    style={[styles.field, style]}
  />
);

/**
 * The icon is 14 high with 10.5 above it, which centres it in the height of 35. It ends 24.5 from
 * the left, and the padding of 34 keeps the text clear of it. Without pointer events, it lets
 * presses through to the field.
 */
const styles = StyleSheet.create({
  icon: { position: 'absolute', top: 10.5, left: 10.5, pointerEvents: 'none' },
  field: {
    height: 35,
    fontSize: 14,
    paddingLeft: 34,
    borderRadius: 0,
  },
});
