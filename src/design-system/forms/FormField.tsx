/*
 * Stacks a control and its texts in one column: label, control, help, then the validation message.
 * A text that is missing or empty takes no room, margin included. Whatever the field doesn't use
 * itself goes on to FormLabel, so a prop added to FormLabelProps reaches it without a change here.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Tokens } from '@/design-system/tokens/tokens';
import { FormLabel, type FormLabelProps } from './FormLabel';
import { HelperText } from './HelperText';
import { ValidationMessage, type ValidationMessageType } from './ValidationMessage';

/** The texts around a control, which every form control takes. */
export interface FormFieldTexts extends FormLabelProps {
  readonly helperTextLabel?: string;
  /**
   * The `!!` before it matters for an empty string, which would otherwise be rendered bare inside
   * a View.
   */
  readonly validationMessageLabel?: string;
  /**
   * Without a type the message stays hidden, even when its label is set.
   */
  readonly validationMessageType?: ValidationMessageType;
}

interface FormFieldProps extends FormFieldTexts {
  readonly children?: ReactNode;
  readonly style?: StyleProp<ViewStyle>;
}

/** Label above a control, help and the result of the check below it. */
export const FormField = ({
  children,
  helperTextLabel,
  validationMessageLabel,
  validationMessageType,
  style,
  ...labelProps
}: FormFieldProps) => (
  <View style={[styles.field, style]}>
    {!!labelProps.label && <FormLabel {...labelProps} />}
    {children}
    {!!helperTextLabel && (
      <View style={styles.below}>
        <HelperText label={helperTextLabel} />
      </View>
    )}
    {!!validationMessageLabel && validationMessageType && (
      <View style={styles.below}>
        <ValidationMessage type={validationMessageType} label={validationMessageLabel} />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  field: { justifyContent: 'center' },
  below: { marginTop: Tokens.spacing.xxs },
});
