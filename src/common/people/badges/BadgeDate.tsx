/*
 * Draws a small rounded tag with an icon and a text, for the dates on badge cards and in their
 * details. It knows nothing of dates: the caller hands over a finished text and picks icon and
 * colour to suit its meaning.
 */
import { StyleSheet, Text, View } from 'react-native';
import { alpha } from '@/design-system/design/colorRules';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';

interface BadgeDateProps {
  readonly Icon: IconComponent;
  /**
   * Used in full for icon and text, and at a tenth of its strength for the ground.
   */
  readonly color: string;
  readonly text: string;
}

/** A tag whose text may take two lines: dates written out are longer than half a phone. */
export const BadgeDate = ({ Icon, color, text }: BadgeDateProps) => (
  <View style={[styles.tag, { backgroundColor: alpha(color, 0.1) }]}>
    <Icon size={14} color={color} weight="fill" />
    <Text style={[styles.text, { color }]}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  tag: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 3,
    paddingHorizontal: 8,
    borderRadius: Look.corner.chip,
  },
  text: { flexShrink: 1, ...Look.type.hint, fontWeight: '500' },
});
