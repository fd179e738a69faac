import { StyleSheet, View } from 'react-native';

interface ContrastEdgeProps {
  readonly width?: number;
  readonly radius?: number;
}

/**
 * Contrast themes of the system take every background away and draw every border, also one that can't be seen. This one
 * shows there alone what is told by a background elsewhere.
 */
export const ContrastEdge = ({ width = 3, radius = 0 }: ContrastEdgeProps) => (
  <View aria-hidden style={[styles.edge, { borderWidth: width, borderRadius: radius }]} />
);

const styles = StyleSheet.create({
  edge: { ...StyleSheet.absoluteFill, borderColor: 'transparent', pointerEvents: 'none' },
});
