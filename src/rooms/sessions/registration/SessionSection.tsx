/*
 * Stacks a heading, an optional description and the given children with even gaps, so that the
 * sections built with it share their spacing and heading level.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Look } from '@/design-system/tokens/look';

interface SessionSectionProps {
  readonly title: string;
  /**
   * Undefined and an empty string both leave the line out. The explicit null matters for the
   * latter, as React Native doesn't accept a bare string outside a Text.
   */
  readonly description?: string;
  readonly children: ReactNode;
}

/** A titled part of the lesson's start page. */
export const SessionSection = ({ title, description, children }: SessionSectionProps) => (
  <View style={styles.section}>
    <View>
      <Text role="heading" aria-level={2} style={styles.title}>
        {title}
      </Text>
      {description ? <Text style={styles.description}>{description}</Text> : null}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { gap: 14 },
  title: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  description: { marginTop: 4, ...Look.type.hint, color: Look.color.hint },
});
