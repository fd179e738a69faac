/*
 * Draws a thin track in a faint shade of the given colour, with the moving bars in full colour on
 * it. It takes no progress value.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { alpha } from '@/design-system/design/colorRules';
import { ProgressBars } from './ProgressBars';

interface IndeterminateProgressBarProps {
  readonly color: string;
  readonly style?: StyleProp<ViewStyle>;
  /** Length of one cycle in ms. */
  readonly animationDuration?: number;
}

/** Something is being loaded, nobody knows how long. */
export const IndeterminateProgressBar = memo(
  ({ color, style, animationDuration }: IndeterminateProgressBarProps) => (
    <View style={[styles.track, { backgroundColor: alpha(color, 0.16) }, style]}>
      <ProgressBars color={color} duration={animationDuration} />
    </View>
  ),
);

/**
 * The hidden overflow cuts off bars that move beyond the ends of the track.
 */
const styles = StyleSheet.create({ track: { width: '100%', height: 1.75, overflow: 'hidden' } });
