/*
 * Lays out a text with an optional icon on either side inside a ButtonFrame, all in the same ink.
 * The size settles the type of the text and the measure of the icons, and the frame receives what
 * is not used here.
 */
import { StyleSheet } from 'react-native';
import { type ControlSize, Tokens } from '@/design-system/tokens/tokens';
import { Label } from '@/design-system/typography/Label';
import { ButtonFrame } from './ButtonFrame';
import type { BaseButtonProps, LabelButtonProps } from './types';

const CONTENT_SIZES = {
  large: { type: 'bold-1', icon: Tokens.size.icon.md },
  medium: { type: 'bold-2', icon: Tokens.size.icon.sm },
  small: { type: 'bold-3', icon: Tokens.size.icon.xs },
} as const satisfies Record<ControlSize, unknown>;

type BaseLabelButtonProps = Omit<LabelButtonProps, 'style'> & BaseButtonProps;

export const BaseLabelButton = ({
  size,
  label,
  labelStyle,
  labelLines,
  LeadingIcon,
  TrailingIcon,
  iconColor,
  ...frameProps
}: BaseLabelButtonProps) => {
  const { type, icon } = CONTENT_SIZES[size];
  // The dots get a square a fifth larger than the icon: an icon of 20 would give 24.
  return (
    <ButtonFrame {...frameProps} iconColor={iconColor} loaderSize={icon * 1.2}>
      {LeadingIcon && <LeadingIcon size={icon} color={iconColor} />}
      <Label
        type={type}
        color={iconColor}
        numberOfLines={labelLines}
        style={[styles.label, LeadingIcon && styles.afterIcon, TrailingIcon && styles.beforeIcon, labelStyle]}
      >
        {label}
      </Label>
      {TrailingIcon && <TrailingIcon size={icon} color={iconColor} />}
    </ButtonFrame>
  );
};

/**
 * The text shrinks before the icons do, and the margins follow the reading direction, so they also
 * fit right-to-left layouts.
 */
const styles = StyleSheet.create({
  label: { flexShrink: 1, textAlign: 'center' },
  afterIcon: { marginStart: Tokens.spacing.sm },
  beforeIcon: { marginEnd: Tokens.spacing.sm },
});
