import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface RatioViewProps {
  /** Width to height. */
  readonly ratio: number;
  readonly style?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
}

/** Keeps its shape whatever its width. */
export const RatioView = ({ ratio, style, children }: RatioViewProps) => (
  <View style={[styles.box, { aspectRatio: ratio }, style]}>{children}</View>
);

const styles = StyleSheet.create({ box: { width: '100%', overflow: 'hidden' } });
