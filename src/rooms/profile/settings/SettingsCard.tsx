/*
 * Frames its children as a white card with rounded corners and a soft shadow, under a bold title
 * if there is one.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';

interface SettingsCardProps {
  /**
   * Missing or empty text gives no heading, so screen readers meet no blank one and no gap is
   * spent on it.
   */
  readonly title?: string;
  readonly children: ReactNode;
}

export const SettingsCard = ({ title, children }: SettingsCardProps) => (
  <View style={styles.card}>
    {title ? (
      <Text role="heading" aria-level={2} style={styles.title}>
        {title}
      </Text>
    ) : null}
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: {
    gap: 8,
    padding: 16,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  title: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
});
