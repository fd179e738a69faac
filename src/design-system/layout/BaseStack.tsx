import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { type Spacing, toPoints } from './spacing';

/** Every layout style can be given as a property of its own: `<HStack spacing="md" alignItems="center">`. */
export interface StackProps extends Omit<ViewStyle, 'gap'> {
  readonly children?: ReactNode;
  readonly spacing?: Spacing;
  readonly style?: StyleProp<ViewStyle>;
}

interface BaseStackProps extends StackProps {
  readonly horizontal?: boolean;
}

export const BaseStack = ({
  children,
  spacing = 0,
  horizontal = false,
  style,
  ...layout
}: BaseStackProps) => (
  <View style={[horizontal && { flexDirection: 'row' }, { gap: toPoints(spacing) }, layout, style]}>
    {children}
  </View>
);
