/*
 * Draws a number in the middle of a small colored disc; memo skips the render while the props stay
 * shallowly equal.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Look } from '@/design-system/tokens/look';

interface NumberBadgeProps {
  readonly id?: string;
  readonly color: string;
  readonly textColor: string;
  readonly number: number;
  /**
   * Can change the size or place but not the fill, as `color` comes later in the style list.
   */
  readonly style?: StyleProp<ViewStyle>;
  readonly textStyle?: StyleProp<TextStyle>;
}

/** A count in a disc. */
export const NumberBadge = memo(({ id, color, textColor, number, style, textStyle }: NumberBadgeProps) => (
  <View id={id} style={[styles.badge, style, { backgroundColor: color }]}>
    <Text allowFontScaling={false} style={[styles.number, textStyle, { color: textColor }]}>
      {number}
    </Text>
  </View>
));

/**
 * Touches pass through the disc to what lies beneath it.
 */
const styles = StyleSheet.create({
  badge: {
    width: 24,
    height: 24,
    borderRadius: Look.corner.round,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  number: { ...Look.type.fact, fontWeight: 'bold', textAlign: 'center' },
});
