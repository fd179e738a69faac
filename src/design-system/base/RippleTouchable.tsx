import type { ReactNode } from 'react';
import {
  type AccessibilityProps,
  Pressable,
  type Role,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { canUseRipple } from '@/design-system/platformCapabilities';
import { getPressableStyle } from '@/design-system/pressableStyles';

interface RippleTouchableProps extends AccessibilityProps {
  readonly role?: Role;
  readonly onPress?: () => void;
  readonly disabled?: boolean;
  /** The ripple's colour. */
  readonly background?: string;
  /** The ripple runs over the content instead of under it. */
  readonly useForeground?: boolean;
  readonly style?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
}

/** Answers a press with the system's ripple, where there is one, else by fading. */
export const RippleTouchable = ({
  disabled = false,
  background,
  useForeground = false,
  style,
  ...pressableProps
}: RippleTouchableProps) => (
  <Pressable
    {...pressableProps}
    disabled={disabled}
    android_ripple={{ color: background, foreground: useForeground }}
    style={({ pressed }) => [getPressableStyle(disabled), style, pressed && !canUseRipple && styles.pressed]}
  />
);

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
