import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

interface RatioViewProps extends Pick<ViewProps, 'style' | 'onLayout'> {
  /** Width to height. */
  readonly ratio: number;
  /** Where it has more room it stands in the middle. */
  readonly maxWidth?: number;
  readonly children?: ReactNode;
}

/**
 * Keeps its shape whatever its width. The largest width has a view of its own: phones work out the height from the ratio
 * before they cut the width, and would draw it too high.
 */
export const RatioView = ({ ratio, maxWidth, style, onLayout, children }: RatioViewProps) => (
  <View style={[styles.place, { maxWidth }]}>
    <View onLayout={onLayout} style={[styles.box, { aspectRatio: ratio }, style]}>
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  place: { width: '100%', alignSelf: 'center' },
  box: { width: '100%', overflow: 'hidden' },
});
