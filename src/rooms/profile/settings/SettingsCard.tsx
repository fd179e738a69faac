import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

interface SettingsCardProps {
  readonly title?: string;
  readonly tag?: ReactNode;
  readonly children: ReactNode;
}

export const SettingsCard = ({ title, tag, children }: SettingsCardProps) => (
  <View style={styles.card}>
    {title ? (
      <View style={styles.head}>
        <Text role="heading" aria-level={2} style={styles.title}>
          {title}
        </Text>
        {tag}
      </View>
    ) : null}
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: {
    gap: 8,
    padding: 16,
    borderWidth: 1,
    borderColor: '#e2e5e9',
    borderRadius: 12,
    backgroundColor: 'white',
  },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  title: { fontSize: 17, fontWeight: 'bold', color: '#272241' },
});
