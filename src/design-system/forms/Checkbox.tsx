/*
 * Joins the drawn box and its field texts into one pressable row, so a press on the label counts
 * as a press on the box. It holds no checked state and keeps only hover for itself. The Pressable
 * speaks for the whole row to screen readers, with the label as its name unless another is given.
 * An intermediate box is announced as mixed, but only while it is not checked.
 */
import { Pressable, StyleSheet } from 'react-native';
import { useHover } from '@/design-system/hooks/useHover';
import { getPressableStyle } from '@/design-system/pressableStyles';
import { Tokens } from '@/design-system/tokens/tokens';
import { CheckboxMark, type CheckboxMarkProps } from './CheckboxMark';
import { FormField, type FormFieldTexts } from './FormField';

interface CheckboxProps extends FormFieldTexts, Omit<CheckboxMarkProps, 'isHovered'> {
  readonly onPress?: () => void;
  /** Needed where there is no label. */
  readonly accessibilityLabel?: string;
}

/** Shows `checked` as it is given; the owner changes it in `onPress`. */
export const Checkbox = ({
  checked,
  intermediate,
  hasError,
  onPress,
  accessibilityLabel,
  ...fieldProps
}: CheckboxProps) => {
  // Read without being taken out, so FormField receives both as well.
  const { size, isDisabled } = fieldProps;
  // Hover is tracked even when disabled, and masked where it is passed to the mark.
  const { isHover, onMouseEnter, onMouseLeave } = useHover();
  return (
    <Pressable
      role="checkbox"
      aria-checked={!checked && intermediate ? 'mixed' : Boolean(checked)}
      aria-label={accessibilityLabel ?? fieldProps.label}
      disabled={isDisabled}
      onPress={onPress}
      onHoverIn={onMouseEnter}
      onHoverOut={onMouseLeave}
      style={[styles.row, getPressableStyle(isDisabled)]}
    >
      <CheckboxMark
        size={size}
        checked={checked}
        intermediate={intermediate}
        isDisabled={isDisabled}
        hasError={hasError}
        isHovered={isHover && !isDisabled}
      />
      <FormField {...fieldProps} style={styles.field} />
    </Pressable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: Tokens.size.pressable },
  field: { flexShrink: 1, marginStart: Tokens.spacing.sm },
});
