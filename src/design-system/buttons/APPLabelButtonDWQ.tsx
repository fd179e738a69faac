/*
 * Draws the learner app's text button: getAppButtonLook gives the ink and a style function, and
 * BaseLabelButton calls on ButtonFrame to run that function for the current hover and press state.
 * The size key picks a minimum height here and the type and icon sizes in BaseLabelButton.
 */
import { StyleSheet } from 'react-native';
import type { ColorInput } from '@/design-system/design/colorRules';
import { Tokens } from '@/design-system/tokens/tokens';
import { type AppButtonVariant, getAppButtonLook } from './appButtonLook';
import { BaseLabelButton } from './BaseLabelButton';
import type { LabelButtonProps } from './types';

interface APPLabelButtonProps extends LabelButtonProps {
  readonly variant: AppButtonVariant;
  /** Colour of the "-default" variants, as a rule the organisation's main colour. */
  readonly color?: ColorInput;
}

/** The learner app's button with a text. */
export const APPLabelButtonDWQ = ({
  variant,
  color,
  containerStyle,
  style,
  ...buttonProps
}: APPLabelButtonProps) => {
  const { ink, getBoxStyle } = getAppButtonLook(variant, color, buttonProps.isDisabled);
  return (
    <BaseLabelButton
      {...buttonProps}
      iconColor={ink}
      containerStyle={[styles.touchArea, containerStyle]}
      style={(state) => [styles.box, styles[buttonProps.size], ...getBoxStyle(state), style]}
    />
  );
};

/**
 * Heights are minimums, so a label of several lines makes the box grow instead of being cut: a
 * small button starts at 32 and gets taller with its text.
 */
const styles = StyleSheet.create({
  touchArea: { minWidth: 48, minHeight: Tokens.size.pressable, borderRadius: Tokens.radius.rounded },
  box: {
    minWidth: 48,
    maxWidth: '100%',
    // Seen where the label takes several lines.
    paddingVertical: Tokens.spacing.xs,
    paddingHorizontal: Tokens.spacing.lg,
    borderRadius: Tokens.radius.rounded,
  },
  large: { minHeight: 44 },
  medium: { minHeight: 38 },
  small: { minHeight: 32 },
});
