/*
 * Draws a rounded box in a faint tint of the main color, with an info icon at its side and a text
 * that may have a title above it.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { alpha } from '@/design-system/design/colorRules';
import { InfoIcon } from '@/design-system/icons/general/InfoIcon';
import { Look } from '@/design-system/tokens/look';

/** What an author should know before writing. */
export const StepNotice = ({ title, text }: { readonly title?: string; readonly text: string }) => {
  // One color from the store serves twice: thinned to 0.08 behind the box, and as it is for the
  // icon.
  const mainColor = useAppSelector(getMainColor);
  return (
    <View style={[styles.notice, { backgroundColor: alpha(mainColor, 0.08) }]}>
      <InfoIcon size={24} color={mainColor} />
      <View style={styles.texts}>
        {title && <Text style={styles.title}>{title}</Text>}
        <Text style={styles.text}>{text}</Text>
      </View>
    </View>
  );
};

/**
 * The texts take flex 1, so a long text wraps beside the icon.
 */
const styles = StyleSheet.create({
  notice: { flexDirection: 'row', gap: 12, padding: 16, borderRadius: Look.corner.field },
  texts: { flex: 1, gap: 4 },
  title: { ...Look.type.text, fontWeight: '600', color: Look.color.text },
  text: { ...Look.type.hint, color: Look.color.text },
});
