/*
 * Wraps a field in its form texts and adds a spacer only on the sides that have something to show.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { FormField, type FormFieldTexts } from '@/design-system/forms/FormField';
import { Spacer } from '@/design-system/layout/Spacer';

interface SelectFrameProps extends FormFieldTexts {
  readonly children: ReactNode;
  readonly style?: StyleProp<ViewStyle>;
}

/** Label and messages, with room between them and the field. */
export const SelectFrame = ({ children, ...fieldProps }: SelectFrameProps) => {
  const { label, requiredLabel, helperTextLabel, validationMessageLabel, validationMessageType } = fieldProps;
  // The `!!` matters: an empty label would otherwise be rendered as a bare string outside a Text,
  // which React Native rejects. A message type alone is enough for the lower spacer.
  return (
    <FormField {...fieldProps}>
      {!!(label || requiredLabel) && <Spacer />}
      {children}
      {!!(helperTextLabel || validationMessageLabel || validationMessageType) && <Spacer />}
    </FormField>
  );
};
