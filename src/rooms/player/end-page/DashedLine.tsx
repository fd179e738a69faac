/*
 * Fills its parent with short dashes, counted from the measured width.
 */
import { StyleSheet, View } from 'react-native';
import { useLayout } from '@/design-system/hooks/useLayout';
import { Look } from '@/design-system/tokens/look';

const DASH = 10;
const GAP = 4;

/** As many dashes as there is room for. */
export const DashedLine = ({ color }: { readonly color: string }) => {
  const { layout, onLayout } = useLayout();
  // A width of 300 gives 21 dashes, and 0 gives none. The last dash is counted with its gap too,
  // so the row never runs over the end.
  const count = Math.floor(layout.width / (DASH + GAP));
  return (
    <View onLayout={onLayout} style={styles.line}>
      {Array.from({ length: count }, (_, index) => (
        <View key={`dash-${index.toString()}`} style={[styles.dash, { backgroundColor: color }]} />
      ))}
    </View>
  );
};

/**
 * The height comes from the parent, which must have one of its own.
 */
const styles = StyleSheet.create({
  line: { width: '100%', height: '100%', flexDirection: 'row', gap: GAP },
  dash: { width: DASH, height: '100%', borderRadius: Look.corner.round },
});
