/*
 * Shows a spinner in place of a message's text, after whatever words the body already holds; an
 * empty body leaves the spinner alone. The status role lets screen readers announce it without
 * moving the focus.
 */
import { StyleSheet, Text, View } from 'react-native';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { Look } from '@/design-system/tokens/look';

/** The assistant has not found its words yet. */
export const IsThinking = ({ thinkingText }: { readonly thinkingText: string }) => (
  <View role="status" style={styles.row}>
    {thinkingText ? <Text style={styles.text}>{thinkingText}</Text> : null}
    <ActivityIndicator size="small" color={Look.color.hint} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flexShrink: 1, ...Look.type.text, fontStyle: 'italic', color: Look.color.hint },
});
