import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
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
    <Text numberOfLines={1} style={{ color: fill }}>
      {noOptionsLabel}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  box: { height: SELECT_HEIGHT, paddingHorizontal: 10, justifyContent: 'center' },
});
