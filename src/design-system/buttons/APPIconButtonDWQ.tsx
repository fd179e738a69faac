/*
 * Draws the learner app's icon button by turning the variant, colour and disabled flag into an ink
 * and a box style through getAppButtonLook, then passing both to BaseIconButton. The caller's own
 * styles come last in each list, so they win.
 */
import { StyleSheet } from 'react-native';
import type { ColorInput } from '@/design-system/design/colorRules';
import { Tokens } from '@/design-system/tokens/tokens';
import { type AppButtonVariant, getAppButtonLook } from './appButtonLook';
import { BaseIconButton } from './BaseIconButton';
import type { IconButtonProps } from './types';

interface APPIconButtonProps extends IconButtonProps {
  readonly variant: AppButtonVariant;
  /** Colour of the "-default" variants, as a rule the organisation's main colour. */
  readonly color?: ColorInput;
}

/** The learner app's button with an icon alone: it needs an accessibility label. */
export const APPIconButtonDWQ = ({
  variant,
  color,
  containerStyle,
  style,
  ...buttonProps
}: APPIconButtonProps) => {
  const { ink, getBoxStyle } = getAppButtonLook(variant, color, buttonProps.isDisabled);
  // The width goes to the touch area and the box alike, while the touch area has one height for
  // the three sizes: a medium button shows a box of 50 by 38 in an area 50 wide.
  const { width, height } = BOXES[buttonProps.size];
  return (
    <BaseIconButton
      {...buttonProps}
      iconColor={ink}
      containerStyle={[styles.touchArea, { width }, containerStyle]}
      style={(state) => [styles.box, { width, height }, ...getBoxStyle(state), style]}
    />
  );
};

const BOXES = {
  large: { width: 60, height: 44 },
  medium: { width: 50, height: 38 },
  small: { width: 40, height: 32 },
} as const;

const styles = StyleSheet.create({
  touchArea: { height: Tokens.size.pressable, borderRadius: Tokens.radius.rounded },
  box: { borderRadius: Tokens.radius.rounded },
});
