/*
 * Draws a round button with an icon, laid over its surroundings, and hands each press to the
 * caller. It holds no state: whether it is drawn and what a press does are decided by whoever
 * renders it.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors, shadows } from '@/design-system/earlier/tokens';
import type { IconComponent } from '@/design-system/icons/types';

export interface ScrollArrowLook {
  readonly arrowColor?: string;
  readonly arrowButtonStyle?: StyleProp<ViewStyle>;
}

interface ScrollArrowProps extends ScrollArrowLook {
  readonly Icon: IconComponent;
  /**
   * Has to bring the edges, such as top and right: the arrow itself only sets the absolute
   * position.
   */
  readonly containerStyle: StyleProp<ViewStyle>;
  readonly onPress: () => void;
}

/** For a pointer or a finger: keyboards and screen readers move through the content anyway. */
export const ScrollArrow = ({
  Icon,
  arrowColor = colors.neutral.$60,
  arrowButtonStyle,
  containerStyle,
  onPress,
}: ScrollArrowProps) => (
  <View aria-hidden importantForAccessibility="no-hide-descendants" style={[styles.arrow, containerStyle]}>
    <Pressable
      accessible={false}
      tabIndex={-1}
      hitSlop={7}
      onPress={onPress}
      style={[styles.button, arrowButtonStyle]}
    >
      <Icon size={18} color={arrowColor} />
    </Pressable>
  </View>
);

/**
 * A radius of 15 turns the 30 by 30 button into a circle; hitSlop adds 7 on each side, so 44 by 44
 * can be pressed.
 */
const styles = StyleSheet.create({
  arrow: { position: 'absolute' },
  button: {
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
    ...shadows.soft,
  },
});
