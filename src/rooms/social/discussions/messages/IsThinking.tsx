import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

/** The assistant has not found its words yet. */
export const IsThinking = ({ thinkingText }: { readonly thinkingText: string }) => (
  <View role="status" style={styles.row}>
    {thinkingText ? <Text style={styles.text}>{thinkingText}</Text> : null}
    <ActivityIndicator size="small" color="#6a677c" />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flexShrink: 1, fontSize: 15, lineHeight: 22, fontStyle: 'italic', color: '#6a677c' },
});
