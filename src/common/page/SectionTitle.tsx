/*
 * Shows a section's heading on one line, with an optional colored subtitle after a colon.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Look } from '@/design-system/tokens/look';

interface SectionTitleProps {
  readonly title: string;
  /** What the results are narrowed to. */
  readonly subtitle?: string;
  /**
   * Colors the subtitle alone; the colon keeps the color of the title.
   */
  readonly subtitleColor?: string;
}

/** "12 capsules: Safety", and a line that fills the row. */
export const SectionTitle = ({ title, subtitle, subtitleColor }: SectionTitleProps) => (
  <View style={styles.row}>
    <Text role="heading" {...{ 'aria-level': 2 }} numberOfLines={1} style={styles.title}>
      {title}
      {subtitle ? ': ' : ''}
      <Text style={{ color: subtitleColor }}>{subtitle}</Text>
    </Text>
    <View style={styles.line} />
  </View>
);

/**
 * A long title shrinks and is cut, while the line keeps a width of at least 16 and takes what a
 * short title leaves.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 8 },
  title: { flexShrink: 1, ...Look.type.text, fontWeight: '600', color: Look.color.text },
  line: { flexGrow: 1, minWidth: 16, height: 1, backgroundColor: '#dadde2' },
});
