/*
 * Turns a ButtonLook and a set of press props into a Pressable that holds one animated view. The
 * Pressable takes presses, hover and accessibility props, while the inner view carries the border,
 * the background and the animated style. Disabled and loading merge into one blocked flag, which
 * withholds both press callbacks and is passed on to the two hooks. The caller's styles come last
 * in each list, so they override the look.
 */
import type { ReactNode } from 'react';
import { Animated, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useHover } from '@/design-system/hooks/useHover';
import { useTouchableOpacityAnimation } from '@/design-system/hooks/useTouchableOpacityAnimation';
import { getPressableStyle } from '@/design-system/pressableStyles';
import type { ButtonLook } from './buttonLooks';

export interface PressProps {
  readonly onPress?: () => void;
  readonly onLongPress?: () => void;
  readonly isDisabled?: boolean;
  readonly isLoading?: boolean;
  readonly accessibilityLabel?: string;
  readonly accessibilityHint?: string;
  /** The touch area. */
  readonly containerStyle?: StyleProp<ViewStyle>;
  /** The visible button. */
  readonly buttonStyle?: StyleProp<ViewStyle>;
}

/** The base of every earlier button: a touch area with the visible button inside. */
export const RawButton = ({
  children,
  look,
  onPress,
  onLongPress,
  isDisabled = false,
  isLoading = false,
  accessibilityLabel,
  accessibilityHint,
  containerStyle,
  buttonStyle,
}: PressProps & { readonly look: ButtonLook; readonly children?: ReactNode }) => {
  const isBlocked = isDisabled || isLoading;
  // A look has a hoverColor even when it was built for a disabled button, so hover is turned off
  // here; otherwise the pointer would replace the disabled background.
  const { isHover, onMouseEnter, onMouseLeave } = useHover({ disableHover: isBlocked });
  // animStyle belongs to the inner view and the other handlers to the Pressable. They are spread
  // after onPress and the hover handlers, so one of the same name would replace those.
  const { animStyle, ...pressHandlers } = useTouchableOpacityAnimation({ isDisabled: isBlocked });
  return (
    <Pressable
      role="button"
      disabled={isBlocked}
      aria-disabled={isDisabled}
      aria-label={accessibilityLabel}
      accessibilityHint={accessibilityHint}
      onPress={isBlocked ? undefined : onPress}
      onLongPress={isBlocked ? undefined : onLongPress}
      onHoverIn={onMouseEnter}
      onHoverOut={onMouseLeave}
      {...pressHandlers}
      style={[styles.touchArea, getPressableStyle(isBlocked), containerStyle]}
    >
      <Animated.View
        style={[
          styles.button,
          look.borderColor ? { borderWidth: 1, borderColor: look.borderColor } : undefined,
          { backgroundColor: isHover ? look.hoverColor : look.backgroundColor },
          animStyle,
          buttonStyle,
        ]}
      >
        {children}
      </Animated.View>
    </Pressable>
  );
};

/**
 * The full width ties the visible button to the touch area, and the hidden overflow clips
 * children, such as a loader laid over the label, to the rounded corners.
 */
const styles = StyleSheet.create({
  touchArea: { justifyContent: 'center', alignItems: 'center' },
  button: { width: '100%', overflow: 'hidden', justifyContent: 'center', alignItems: 'center' },
});
