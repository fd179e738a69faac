import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Look } from '@/design-system/tokens/look';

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
    borderColor: Look.color.line,
    borderRadius: Look.corner.field,
    backgroundColor: 'white',
  },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  title: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
});
