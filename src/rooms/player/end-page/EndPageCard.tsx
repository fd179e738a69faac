import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';

interface EndPageCardProps {
  readonly title?: string;
  readonly children: ReactNode;
  readonly style?: StyleProp<ViewStyle>;
}

export const EndPageCard = ({ title, children, style }: EndPageCardProps) => (
  <View style={[styles.card, style]}>
    {title ? (
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
    ) : null}
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: { padding: 18, gap: 14, borderRadius: Tokens.radius.xl, backgroundColor: 'white' },
  title: { ...Look.type.text, fontWeight: 'bold' },
});
