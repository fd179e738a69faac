/*
 * Lays names out as small tags that wrap onto further lines; a name doubles as the React key, so
 * names should be distinct.
 */
import { StyleSheet, View } from 'react-native';
import { TagItem } from '@/design-system/controls/TagItem';

export const Names = ({ names }: { readonly names: readonly string[] }) => (
  <View style={styles.names}>
    {names.map((name) => (
      <TagItem key={name} size="small" variant="secondary-neutral" label={name} />
    ))}
  </View>
);

const styles = StyleSheet.create({ names: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 } });
