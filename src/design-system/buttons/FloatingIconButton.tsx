/*
 * Draws a round, shadowed button around an optional icon, in two sizes, and passes other Pressable
 * props through.
 */
import { Pressable, type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { IconComponent } from '@/design-system/icons/types';
import { Tokens } from '@/design-system/tokens/tokens';

interface FloatingIconButtonProps extends Omit<PressableProps, 'style' | 'children'> {
  readonly Icon?: IconComponent;
  readonly iconColor?: string;
  readonly iconSize?: number;
  readonly btnColor?: string;
  readonly small?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** A round button above the page: it needs an accessibility label. */
export const FloatingIconButton = ({
  Icon,
  iconColor,
  small = false,
  iconSize = small ? 16 : 24,
  btnColor,
  style,
  ...pressableProps
}: FloatingIconButtonProps) => {
  // Half the size as radius makes a circle: 56 gives 28. The small button's hitSlop of 2 on each
  // side widens its 40 to 44 for touch. Role and hitSlop can be overridden by the caller, as the
  // props are spread after them.
  const size = small ? 40 : 56;
  return (
    <Pressable
      role="button"
      hitSlop={small ? 2 : undefined}
      {...pressableProps}
      style={({ pressed }) => [
        styles.button,
        { width: size, height: size, borderRadius: size / 2, backgroundColor: btnColor },
        pressed && styles.pressed,
        style,
      ]}
    >
      {Icon && <Icon color={iconColor} size={iconSize} />}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', ...Tokens.shadow.soft },
  pressed: { opacity: 0.8 },
});
