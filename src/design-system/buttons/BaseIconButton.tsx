/*
 * Puts a single icon into a ButtonFrame, using one measure for the icon and the loading dots.
 */
import { type ControlSize, Tokens } from '@/design-system/tokens/tokens';
import { ButtonFrame } from './ButtonFrame';
import type { BaseButtonProps, IconButtonProps } from './types';

const ICON_SIZES: Readonly<Record<ControlSize, number>> = {
  large: Tokens.size.icon.lg + 4,
  medium: Tokens.size.icon.lg,
  small: Tokens.size.icon.md,
};

/**
 * The plain style is left out first: intersecting both types would rule out the function form that
 * the public buttons pass.
 */
type BaseIconButtonProps = Omit<IconButtonProps, 'style'> & BaseButtonProps;

export const BaseIconButton = ({
  size,
  Icon,
  weight = 'regular',
  iconColor,
  ...frameProps
}: BaseIconButtonProps) => (
  <ButtonFrame {...frameProps} iconColor={iconColor} loaderSize={ICON_SIZES[size]}>
    <Icon size={ICON_SIZES[size]} color={iconColor} weight={weight} />
  </ButtonFrame>
);
