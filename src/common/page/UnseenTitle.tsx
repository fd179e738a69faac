import { StyleSheet, Text } from 'react-native';

/** Names a screen that shows no title of its own, for those who hear it and for the browser's tab. */
export const UnseenTitle = ({ title }: { readonly title: string }) => (
  <Text role="heading" aria-level={1} numberOfLines={1} style={styles.title}>
    {title}
  </Text>
);

const styles = StyleSheet.create({
  title: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
});
