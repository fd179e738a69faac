/*
 * Fills RawButton with a single icon, or with a spinner of the same size while loading. Both take
 * their colour from look.contentColor. isLoading is read but left in the props handed down, so
 * RawButton blocks presses for as long as the spinner shows.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import type { IconComponent, IconProps } from '@/design-system/icons/types';
import type { ButtonLook } from './buttonLooks';
import { type PressProps, RawButton } from './RawButton';

export interface IconOnlyProps extends PressProps {
  readonly Icon: IconComponent;
  readonly iconSize?: number;
  readonly iconWeight?: IconProps['weight'];
  /**
   * Reaches the icon only; the spinner that replaces it takes no style.
   */
  readonly iconStyle?: StyleProp<ViewStyle>;
}

/** Give it an accessibility label: it has no other text. */
export const IconButton = ({
  look,
  Icon,
  iconSize = 18,
  iconWeight = 'fill',
  iconStyle,
  ...pressProps
}: IconOnlyProps & { readonly look: ButtonLook }) => (
  <RawButton {...pressProps} look={look}>
    {pressProps.isLoading ? (
      <ActivityIndicator size={iconSize} color={look.contentColor} />
    ) : (
      <Icon size={iconSize} color={look.contentColor} weight={iconWeight} style={iconStyle} />
    )}
  </RawButton>
);
