import { Pressable, StyleSheet, Text } from 'react-native';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';

interface LinkItemProps {
  readonly text: string;
  readonly Icon?: IconComponent;
  readonly onPress: () => void;
}

export const LinkItem = ({ text, Icon, onPress }: LinkItemProps) => (
  <Pressable role="button" aria-label={text} onPress={onPress} style={styles.row}>
    <Text style={styles.text}>{text}</Text>
    {Icon && <Icon size={20} color={Look.color.hint} />}
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    // The ring of the keyboard's focus keeps clear of the words, which stay in line with the card's others.
    marginHorizontal: -8,
    paddingHorizontal: 8,
    borderRadius: Look.corner.field,
  },
  text: { flexShrink: 1, ...Look.type.text, color: Look.color.text },
});
