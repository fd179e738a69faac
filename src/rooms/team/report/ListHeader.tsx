/*
 * Draws a heading for a list, an icon and a text followed by a thin line, with the wording left to
 * the caller.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';

/** How many there are in the list below. */
export const ListHeader = ({ Icon, text }: { readonly Icon: IconComponent; readonly text: string }) => (
  <View style={styles.row}>
    <Icon size={20} color={Look.color.hint} weight="fill" />
    <Text role="heading" aria-level={2} style={styles.text}>
      {text}
    </Text>
    <View style={styles.rule} />
  </View>
);

/**
 * The line takes whatever width the text leaves, and a long text shrinks to wrap instead of
 * overflowing the row.
 */
const styles = StyleSheet.create({
  row: { minHeight: 36, flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flexShrink: 1, ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  rule: { flex: 1, height: 1, backgroundColor: Look.color.line },
});
