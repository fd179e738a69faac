/*
 * Draws the back office's square icon button: getBackOfficeButtonLook turns the variant and
 * disabled flag into an ink and a box style, and BaseIconButton does the rest. Unlike the learner
 * app's button it takes no colour, since its palettes are fixed.
 */
import { StyleSheet } from 'react-native';
import { Tokens } from '@/design-system/tokens/tokens';
import { BaseIconButton } from './BaseIconButton';
import { type BackOfficeButtonVariant, getBackOfficeButtonLook } from './backOfficeButtonLook';
import type { IconButtonProps } from './types';

interface BOIconButtonProps extends IconButtonProps {
  readonly variant: BackOfficeButtonVariant;
}

/** The back-office button with an icon alone: it needs an accessibility label. */
export const BOIconButtonDWQ = ({ variant, containerStyle, style, ...buttonProps }: BOIconButtonProps) => {
  const { ink, getBoxStyle } = getBackOfficeButtonLook(variant, buttonProps.isDisabled);
  return (
    <BaseIconButton
      {...buttonProps}
      iconColor={ink}
      containerStyle={[styles.touchArea, containerStyle]}
      style={(state) => [styles.box, styles[buttonProps.size], ...getBoxStyle(state), style]}
    />
  );
};

/**
 * The touch area has one size whatever the button's size; the keys large, medium and small must
 * match those of the size prop, which looks them up.
 */
const styles = StyleSheet.create({
  touchArea: {
    width: Tokens.size.pressable,
    height: Tokens.size.pressable,
    borderRadius: Tokens.radius.sm,
  },
  box: { borderRadius: Tokens.radius.sm },
  large: { width: 44, height: 44 },
  medium: { width: 38, height: 38 },
  small: { width: 32, height: 32 },
});
