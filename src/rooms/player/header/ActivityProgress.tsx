/*
 * Draws a thin track and fills the share of it that position makes of count; in a browser build
 * the width glides to its new value over 300 ms.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Look } from '@/design-system/tokens/look';
import { isBrowserBuild } from '@/platform/isBrowserBuild';

interface ActivityProgressProps {
  readonly position: number;
  readonly count: number;
  readonly color?: string;
}

/** A line under the header that grows from step to step. */
export const ActivityProgress = ({ position, count, color }: ActivityProgressProps) => {
  // A position of -1, or a count of 0, gives an empty bar instead of a negative or endless width.
  // Position 3 of 12 gives 0.25, so 25%.
  const share = count > 0 ? Math.max(0, position) / count : 0;
  return (
    <View style={styles.track}>
      <View style={[styles.fill, moving, { width: `${share * 100}%`, backgroundColor: color }]} />
    </View>
  );
};

const moving = isBrowserBuild
  ? ({ transitionProperty: 'width', transitionDuration: '300ms' } as ViewStyle)
  : undefined;

const styles = StyleSheet.create({
  track: { height: 3, backgroundColor: Look.color.softLine },
  fill: { height: 3, borderTopEndRadius: Look.corner.round, borderBottomEndRadius: Look.corner.round },
});
