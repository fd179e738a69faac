/*
 * Draws one row of a select list, the same for single and multiple choice apart from its mark. The
 * row keeps no choice of its own: the caller says whether it is selected and gets the item back on
 * a press. Its only state is the hover, which shows as a background.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getToggleState } from '@/design-system/accessibility/toggleState';
import { CheckboxMark } from '@/design-system/forms/CheckboxMark';
import { useHover } from '@/design-system/hooks/useHover';
import { CheckIcon } from '@/design-system/icons/general/CheckIcon';
import { getPressableStyle } from '@/design-system/pressableStyles';
import { type ControlSize, Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import type { SelectOption, SelectType } from './selection';

const { background, icon, text } = Tokens.color;

/** Least height of a row. */
export const ITEM_MIN_SIZE: Readonly<Record<ControlSize, number>> = { large: 48, medium: 45, small: 44 };

/**
 * Icon and text sizes per control size. `satisfies` makes a missing size a type error, while `as
 * const` keeps the exact literals that the typography's `type` prop needs.
 */
const CONTENT_SIZES = {
  large: { type: 'regular-1', check: 24 },
  medium: { type: 'regular-2', check: 20 },
  small: { type: 'regular-3', check: 18 },
} as const satisfies Record<ControlSize, unknown>;

/**
 * Generic so that `onPress` returns the caller's own item type, with any extra fields still typed.
 */
interface SelectItemProps<Item extends SelectOption> {
  readonly size: ControlSize;
  readonly item: Item;
  readonly isSelected: boolean;
  readonly type: SelectType;
  readonly onPress: (item: Item) => void;
  readonly style?: StyleProp<ViewStyle>;
}

export const SelectItem = <Item extends SelectOption>({
  size,
  item,
  isSelected,
  type,
  onPress,
  style,
}: SelectItemProps<Item>) => {
  const { isHover, onMouseEnter, onMouseLeave } = useHover();
  const content = CONTENT_SIZES[size];
  // The order of styles is a rule: hover and selection come after the caller's `style`, so it
  // cannot hide them, and selection comes last, so a selected row under the pointer keeps its
  // selected colour. Disabled rows show no hover. Multiple choice has a checkbox before the label
  // in every row; single choice has a check after it, in the selected row only.
  return (
    <Pressable
      role="button"
      aria-label={item.label}
      {...getToggleState(isSelected)}
      disabled={item.isDisabled}
      onPress={() => onPress(item)}
      onHoverIn={onMouseEnter}
      onHoverOut={onMouseLeave}
      style={[
        styles.row,
        { minHeight: ITEM_MIN_SIZE[size] },
        getPressableStyle(item.isDisabled),
        style,
        isHover && !item.isDisabled && styles.hovered,
        isSelected && styles.selected,
      ]}
    >
      {type === 'multi-select' && (
        <CheckboxMark size="small" checked={isSelected} isDisabled={item.isDisabled} />
      )}
      <View style={styles.label}>
        <Body
          type={content.type}
          numberOfLines={1}
          color={isSelected ? text.neutral.primary : text.neutral.secondary}
        >
          {item.label}
        </Body>
      </View>
      {type === 'select' && isSelected && <CheckIcon size={content.check} color={icon.neutral.primary} />}
    </Pressable>
  );
};

/**
 * `flex: 1` on the label takes the free width, which pushes the check to the row's end and lets
 * long labels be cut to one line.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: Tokens.spacing.sm,
    backgroundColor: background.white,
  },
  hovered: { backgroundColor: background.neutral.default },
  selected: { backgroundColor: background.neutral.active },
  label: { flex: 1, marginStart: Tokens.spacing.sm },
});
