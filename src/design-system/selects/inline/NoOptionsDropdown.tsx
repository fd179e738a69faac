/*
 * Draws a one-line notice for a list that has nothing to offer, as tall as the lowest option row.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { Tokens } from '@/design-system/tokens/tokens';
import { SELECT_HEIGHT } from './selectConstants';

interface NoOptionsDropdownProps {
  readonly noOptionsLabel?: string;
  readonly fill?: string;
  readonly style?: StyleProp<ViewStyle>;
}

export const NoOptionsDropdown = ({
  noOptionsLabel,
  fill = palette.darkBlue400,
  style,
}: NoOptionsDropdownProps) => (
  <View style={[styles.box, style]}>
    <Text numberOfLines={1} style={[styles.text, { color: fill }]}>
      {noOptionsLabel}
    </Text>
  </View>
);

/**
 * The fixed height has room for a single line, so a longer label is cut off, not wrapped.
 */
const styles = StyleSheet.create({
  box: { height: SELECT_HEIGHT, paddingHorizontal: 10, justifyContent: 'center' },
  text: { fontFamily: Tokens.font.family.inter },
});
