import type { ReactNode } from 'react';
import {
  type AccessibilityProps,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';

export interface AccessibleTouchableProps
  extends Pick<
    AccessibilityProps,
    | 'accessibilityLabel'
    | 'accessibilityRole'
    | 'accessibilityHint'
    | 'accessibilityState'
    | 'accessibilityValue'
  > {
  readonly onPress?: () => void;
  readonly customWrapperStyle?: StyleProp<ViewStyle>;
  readonly disabled?: boolean;
  readonly children?: ReactNode;
}

/** Never smaller than what a finger can hit. */
export const AccessibleTouchable = ({
  customWrapperStyle,
  children,
  ...touchableProps
}: AccessibleTouchableProps) => (
  <TouchableOpacity accessible {...touchableProps} style={[styles.area, customWrapperStyle]}>
    {children}
  </TouchableOpacity>
);

const styles = StyleSheet.create({ area: { minWidth: 48, minHeight: 48 } });
