import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useHover } from '@/design-system/hooks/useHover';
import { usePress } from '@/design-system/hooks/usePress';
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
  const { isHover, onMouseEnter, onMouseLeave } = useHover({ disableHover: isBlocked });
  const { isPress, ...pressHandlers } = usePress({ disablePress: isBlocked });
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
      <View
        style={[
          styles.button,
          look.borderColor ? { borderWidth: 1, borderColor: look.borderColor } : undefined,
          { backgroundColor: isHover ? look.hoverColor : look.backgroundColor },
          isPress && styles.pressed,
          buttonStyle,
        ]}
      >
        {children}
      </View>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  touchArea: { justifyContent: 'center', alignItems: 'center' },
  button: { width: '100%', overflow: 'hidden', justifyContent: 'center', alignItems: 'center' },
  pressed: { opacity: 0.7 },
});
