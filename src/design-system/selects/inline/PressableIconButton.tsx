/*
 * Draws an icon as a button, giving hitSlop and TouchMargin the same margin around it. The
 * disabled flag both blocks presses and picks the look.
 */
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { TouchMargin } from '@/design-system/base/TouchMargin';
import type { IconComponent } from '@/design-system/icons/types';
import { getPressableStyle } from '@/design-system/pressableStyles';
import { Tokens } from '@/design-system/tokens/tokens';

interface PressableIconButtonProps {
  readonly Icon: IconComponent;
  readonly onPress?: () => void;
  readonly fill?: string;
  readonly iconSize?: number;
  readonly iconStyle?: StyleProp<ViewStyle>;
  readonly disabled?: boolean;
  readonly style?: StyleProp<ViewStyle>;
  /**
   * An icon has no text of its own, so this is the name a screen reader can give the button.
   */
  readonly accessibilityLabel?: string;
}

/**
 * Half of what is lacking goes on each side: if the token were 40, an icon of 24 would get 8. An
 * icon of 48 would give -4, which becomes 0.
 */
const getMargin = (iconSize: number): number => Math.max(0, (Tokens.size.pressable - iconSize) / 2);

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
    hitSlop={getMargin(iconSize)}
    onPress={onPress}
    style={[getPressableStyle(disabled), style]}
  >
    <TouchMargin size={getMargin(iconSize)} />
    <Icon color={fill} size={iconSize} style={iconStyle} />
  </Pressable>
);
