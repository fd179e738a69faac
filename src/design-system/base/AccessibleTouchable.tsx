/*
 * Wraps a TouchableOpacity with a minimum size and spreads the accessibilityState and
 * accessibilityValue objects out into single aria props. Both default to an empty object, so a
 * caller who gives neither just gets undefined aria values.
 */
import type { ReactNode } from 'react';
import {
  type AccessibilityProps,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';

interface AccessibleTouchableProps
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
  /**
   * An explicit false wins over accessibilityState.disabled; the state decides aria-disabled only
   * when this is left out.
   */
  readonly disabled?: boolean;
  readonly children?: ReactNode;
}

/** Never smaller than what a finger can hit. */
export const AccessibleTouchable = ({
  customWrapperStyle,
  accessibilityState = {},
  accessibilityValue = {},
  children,
  ...touchableProps
}: AccessibleTouchableProps) => (
  // The browser knows states and values by these names only.
  <TouchableOpacity
    accessible
    {...touchableProps}
    aria-disabled={touchableProps.disabled ?? accessibilityState.disabled}
    aria-selected={accessibilityState.selected}
    aria-checked={accessibilityState.checked}
    aria-expanded={accessibilityState.expanded}
    aria-busy={accessibilityState.busy}
    aria-valuemin={accessibilityValue.min}
    aria-valuemax={accessibilityValue.max}
    aria-valuenow={accessibilityValue.now}
    aria-valuetext={accessibilityValue.text}
    style={[styles.area, customWrapperStyle]}
  >
    {children}
  </TouchableOpacity>
);

/**
 * A smaller width in customWrapperStyle is still held at 48, but a minWidth or minHeight there
 * replaces these.
 */
const styles = StyleSheet.create({ area: { minWidth: 48, minHeight: 48 } });
