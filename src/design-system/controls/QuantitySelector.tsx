/*
 * Puts a number field between a minus and a plus button, inside a form field with its texts. The
 * owner holds the number: typing reports a parsed value through `onChange`, the buttons report
 * only a direction through `onPress`, and the field shows whatever `value` comes back. No limit is
 * applied on either path. The only state kept here is whether the field has the focus.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, TextInput, type ViewStyle } from 'react-native';
import { FormField, type FormFieldTexts } from '@/design-system/forms/FormField';
import { withoutOutline } from '@/design-system/inputs/fieldStyles';
import { HStack } from '@/design-system/layout/HStack';
import { type ControlSize, Tokens } from '@/design-system/tokens/tokens';
import { QuantityButton, type QuantityChange } from './QuantityButton';
import { QUANTITY_SIZES } from './sizes';

const { background, border, text } = Tokens.color;
const { size: fontSize, family, weight, ACCESSIBILITY_MAX_FONT_MULTIPLIER } = Tokens.font;

interface QuantitySelectorProps extends FormFieldTexts {
  readonly value: number;
  /** Receives the number typed, 0 for a text that begins with none. */
  readonly onChange?: (value: number) => void;
  /** The owner counts, and knows the limits. */
  readonly onPress?: (change: QuantityChange) => void;
  readonly size: ControlSize;
  readonly hasError?: boolean;
  readonly style?: StyleProp<ViewStyle>;
  readonly containerStyle?: StyleProp<ViewStyle>;
}

export const QuantitySelector = ({
  value,
  onChange,
  onPress,
  hasError = false,
  style,
  containerStyle,
  ...fieldProps
}: QuantitySelectorProps) => {
  // Read from `fieldProps` and not taken out of it, because `FormField` needs the same three.
  const { size, isDisabled = false, label } = fieldProps;
  // Serves only the border colour, which stands in for the outline that `withoutOutline` takes
  // away.
  const [isFocused, setIsFocused] = useState(false);
  // The buttons look up the same entry, which keeps all three parts equally high.
  const { side, fontStep } = QUANTITY_SIZES[size];
  // Both buttons share one handler; each adds its own `type` when it is pressed.
  const buttonProps = { size, isDisabled, onPress };
  // `parseInt` reads as far as the digits go: "12a" gives 12, while "" and "abc" give NaN and so
  // 0. An emptied field therefore reports 0. The font scaling is capped because the field has a
  // fixed width and height. In the styles an error border covers the focus border, and disabling
  // changes the text and background but leaves the border as it was.
  return (
    <FormField {...fieldProps} style={style}>
      <HStack alignItems="center" style={[styles.row, containerStyle]}>
        <QuantityButton type="decrement" {...buttonProps} />
        <TextInput
          accessibilityLabel={label || 'Text input field'}
          value={String(value)}
          onChangeText={(typed) => onChange?.(Number.parseInt(typed, 10) || 0)}
          inputMode="numeric"
          editable={!isDisabled}
          aria-disabled={isDisabled}
          maxFontSizeMultiplier={ACCESSIBILITY_MAX_FONT_MULTIPLIER}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          style={[
            styles.field,
            { width: side, height: side, fontSize: fontSize[fontStep] },
            isFocused && styles.focused,
            hasError && styles.error,
            isDisabled && styles.disabled,
          ]}
        />
        <QuantityButton type="increment" {...buttonProps} />
      </HStack>
    </FormField>
  );
};

/**
 * `alignSelf` keeps the row as wide as its parts instead of stretching it over the form. The field
 * has a border on all sides and so closes the inner edges that the buttons leave open.
 */
const styles = StyleSheet.create({
  row: { marginVertical: Tokens.spacing.sm, alignSelf: 'flex-start', backgroundColor: background.white },
  field: {
    padding: Tokens.spacing.xs,
    borderWidth: 1,
    borderColor: border.field,
    textAlign: 'center',
    color: text.neutral.primary,
    fontFamily: family.inter,
    fontWeight: weight.regular,
    ...withoutOutline,
  },
  focused: { borderColor: border.neutral.secondary },
  error: { borderColor: border.danger.secondary },
  disabled: { color: text.disabled, backgroundColor: background.disabled },
});
