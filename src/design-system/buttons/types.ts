import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { IconComponent, IconProps } from '@/design-system/icons/types';
import type { ControlSize } from '@/design-system/tokens/tokens';

export interface ButtonState {
  readonly isHovered: boolean;
  readonly isPressed: boolean;
}

export interface ButtonProps {
  readonly size: ControlSize;
  readonly onPress?: () => void;
  readonly onLongPress?: () => void;
  readonly isDisabled?: boolean;
  /** Shows that the press is being worked on, and takes no other. */
  readonly isLoading?: boolean;
  readonly accessibilityLabel?: string;
  readonly accessibilityHint?: string;
  /** Laid over the touch area. */
  readonly containerStyle?: StyleProp<ViewStyle>;
  /** Laid over the visible box. */
  readonly style?: StyleProp<ViewStyle>;
}

export interface LabelButtonProps extends ButtonProps {
  readonly label?: string;
  readonly labelStyle?: StyleProp<TextStyle>;
  /** For whole sentences, which small phones have no room for in one. */
  readonly labelLines?: number;
  readonly LeadingIcon?: IconComponent;
  readonly TrailingIcon?: IconComponent;
}

export interface IconButtonProps extends ButtonProps {
  readonly Icon: IconComponent;
  readonly weight?: IconProps['weight'];
}

/** What the public buttons add for the base buttons that draw them. */
export interface BaseButtonProps {
  readonly style?: StyleProp<ViewStyle> | ((state: ButtonState) => StyleProp<ViewStyle>);
  readonly iconColor?: string;
}
