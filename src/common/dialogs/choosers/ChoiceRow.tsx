/*
 * Draws a pressable row with the role of a radio button: an icon if there is one, a label cut to
 * one line, and a check mark when selected. It keeps no state, so the parent decides what is
 * selected and must draw again after a press.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { RippleTouchable } from '@/design-system/base/RippleTouchable';
import { CheckIcon } from '@/design-system/icons/general/CheckIcon';
import { Look } from '@/design-system/tokens/look';

interface ChoiceRowProps {
  readonly label?: string;
  readonly isSelected: boolean;
  /** Belongs to what is selected: it has its colour, and no mark. */
  readonly isRelated?: boolean;
  /** Stands under the row that it belongs to. */
  readonly isIndented?: boolean;
  readonly icon?: ReactNode;
  readonly onPress: () => void;
}

/** One thing to choose in a dialog. */
export const ChoiceRow = ({
  label,
  isSelected,
  isRelated = false,
  isIndented = false,
  icon,
  onPress,
}: ChoiceRowProps) => {
  const mainColor = useAppSelector(getMainColor);
  // A related row shares the colour but stays unchecked for a screen reader, because
  // `aria-checked` follows `isSelected` alone.
  const color = isSelected || isRelated ? mainColor : Look.color.text;
  return (
    <RippleTouchable
      role="radio"
      aria-checked={isSelected}
      aria-label={label}
      background={Look.color.line}
      onPress={onPress}
      style={[
        styles.row,
        isIndented && styles.indented,
        isIndented && isRelated && { borderColor: mainColor },
      ]}
    >
      {icon}
      <Text numberOfLines={1} style={[styles.label, { color }, isSelected && styles.selected]}>
        {label}
      </Text>
      {isSelected && <CheckIcon size={20} color={mainColor} />}
    </RippleTouchable>
  );
};

/**
 * `borderColor` in `indented` is the resting colour of the line at the row's start. The row's
 * style list puts the main colour after it for a related row, and the later entry wins.
 */
const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
  indented: { marginStart: 12, paddingStart: 12, borderStartWidth: 2, borderColor: Look.color.line },
  label: { flex: 1, ...Look.type.text },
  selected: { fontWeight: '600' },
});
