import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import type { IconComponent } from '@/design-system/icons/types';
import { getPressableStyle } from '@/design-system/pressableStyles';

interface PressableIconButtonProps {
  readonly Icon: IconComponent;
  readonly onPress?: () => void;
  readonly fill?: string;
  readonly iconSize?: number;
  readonly iconStyle?: StyleProp<ViewStyle>;
  readonly disabled?: boolean;
  readonly style?: StyleProp<ViewStyle>;
  readonly accessibilityLabel?: string;
}

/** A bare icon that can be pressed; a small one answers around itself too. */
export const PressableIconButton = ({
  Icon,
  onPress,
  fill,
  iconSize = 24,
  iconStyle,
  disabled = false,
  style,
  accessibilityLabel,
}: PressableIconButtonProps) => (
  <Pressable
    role="button"
    aria-label={accessibilityLabel}
    disabled={disabled}
    hitSlop={Math.max(0, (44 - iconSize) / 2)}
    onPress={onPress}
    style={[getPressableStyle(disabled), style]}
  >
    <Icon color={fill} size={iconSize} style={iconStyle} />
  </Pressable>
);
