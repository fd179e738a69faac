/*
 * Draws one row of a select's list and makes it pressable. OptionCell takes the list-wide props
 * and returns a row renderer, which works out whether the row is first and whether it is selected.
 * PressableOption adds hover and press handling, and Option only draws what it is told.
 */
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { alpha } from '@/design-system/design/colorRules';
import { palette } from '@/design-system/earlier/palette';
import { useHover } from '@/design-system/hooks/useHover';
import { getPressableStyle } from '@/design-system/pressableStyles';
import { Tokens } from '@/design-system/tokens/tokens';
import { NOOP, SELECT_HEIGHT, type SelectOption } from './selectConstants';

interface OptionProps extends SelectOption {
  readonly isFirst?: boolean;
  readonly isSelected?: boolean;
  readonly isHovered?: boolean;
  readonly iconFill?: string;
  readonly containerStyle?: StyleProp<ViewStyle>;
}

export const Option = ({
  label,
  color,
  Icon,
  isFirst,
  isSelected,
  isHovered,
  iconFill = palette.darkBlue400,
  containerStyle,
}: OptionProps) => {
  // A coloured option uses its own colour at 0.2 as the background when selected or hovered, while
  // its text keeps the full colour.
  const tint = color ? alpha(color, 0.2) : palette.darkBlue100;
  return (
    <View
      style={[
        styles.row,
        isFirst && styles.first,
        (isSelected || isHovered) && { backgroundColor: tint },
        isHovered && styles.hovered,
        containerStyle,
      ]}
    >
      {Icon && <Icon size={16} color={iconFill} style={styles.icon} />}
      {label ? (
        <Text numberOfLines={2} style={[styles.label, { color: color ?? palette.darkBlue400 }]}>
          {label}
        </Text>
      ) : null}
    </View>
  );
};

/**
 * Hover is left out because PressableOption finds it out itself.
 */
interface PressableOptionProps extends Omit<OptionProps, 'isHovered'> {
  readonly onSelectOption?: (value: NonNullable<SelectOption['value']>) => void;
}

export const PressableOption = ({ onSelectOption = NOOP, ...option }: PressableOptionProps) => {
  const { isHover, onMouseEnter, onMouseLeave } = useHover();
  return (
    <Pressable
      role="option"
      aria-selected={option.isSelected ?? false}
      onPress={() => {
        // Only a truthy value is reported, so a press on a row whose value is absent or empty has
        // no effect.
        if (option.value) onSelectOption(option.value);
      }}
      onHoverIn={onMouseEnter}
      onHoverOut={onMouseLeave}
      style={getPressableStyle(false)}
    >
      <Option {...option} isHovered={isHover} />
    </Pressable>
  );
};

/**
 * A row without a value never counts as selected. Comparing alone would mark all such rows
 * whenever selectedOptionValue is undefined too.
 */
interface OptionCellProps extends Pick<PressableOptionProps, 'onSelectOption' | 'containerStyle'> {
  readonly selectedOptionValue?: SelectOption['value'];
}

/** Makes the renderer of a list's rows. */
export const OptionCell =
  ({ selectedOptionValue, ...cellProps }: OptionCellProps) =>
  ({ item, index }: { readonly item: SelectOption; readonly index: number }) => (
    <PressableOption
      {...item}
      {...cellProps}
      isFirst={index === 0}
      isSelected={item.value !== undefined && item.value === selectedOptionValue}
    />
  );

/**
 * The top border divides a row from the one above, so the first has none. The height is a minimum,
 * which lets a two-line label stretch the row.
 */
const styles = StyleSheet.create({
  row: {
    width: '100%',
    minHeight: SELECT_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: 1,
    borderTopColor: palette.darkGrey100,
  },
  first: { borderTopWidth: 0 },
  hovered: { opacity: 0.8 },
  icon: { marginStart: 10 },
  label: { flexShrink: 1, fontFamily: Tokens.font.family.inter, marginStart: 10, marginEnd: 8 },
});
