import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface IconProps {
  readonly size?: number;
  readonly color?: string;
  /** The second colour of drawings in two tones. */
  readonly secondaryColor?: string;
  /** "fill" is the solid drawing, "regular" the outline. */
  readonly weight?: 'regular' | 'fill';
  readonly style?: StyleProp<ViewStyle>;
}

export type IconComponent = ComponentType<IconProps>;
