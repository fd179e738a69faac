/*
 * Draws the back office's text button from the look that getBackOfficeButtonLook gives for the
 * variant, with BaseLabelButton laying out text and icons. Order counts in the box style: shape,
 * size, state colours, then the caller's style, which can override the others.
 */
import { StyleSheet } from 'react-native';
import { Tokens } from '@/design-system/tokens/tokens';
import { BaseLabelButton } from './BaseLabelButton';
import { type BackOfficeButtonVariant, getBackOfficeButtonLook } from './backOfficeButtonLook';
import type { LabelButtonProps } from './types';

interface BOLabelButtonProps extends LabelButtonProps {
  readonly variant: BackOfficeButtonVariant;
}

/** The back-office button with a text; inside the app the design system's own controls use it. */
export const BOLabelButtonDWQ = ({ variant, containerStyle, style, ...buttonProps }: BOLabelButtonProps) => {
  const { ink, getBoxStyle } = getBackOfficeButtonLook(variant, buttonProps.isDisabled);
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
 * The touch area sets no width, so the box follows its text between 48 and the full width, unless
 * the caller's containerStyle brings a width or flex.
 */
const styles = StyleSheet.create({
  touchArea: { minWidth: 48, minHeight: Tokens.size.pressable, borderRadius: Tokens.radius.sm },
  box: {
    minWidth: 48,
    maxWidth: '100%',
    paddingHorizontal: Tokens.spacing.lg,
    borderRadius: Tokens.radius.sm,
  },
  large: { minHeight: 44 },
  medium: { minHeight: 38 },
  small: { minHeight: 32 },
});
