/*
 * Draws a centred icon on a round disc, a title and, where there is one, a text, all from props.
 * The status role lets screen readers announce the message.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';

interface ListMessageProps {
  readonly Icon: IconComponent;
  readonly title: string;
  /**
   * Left out or empty, it draws no Text at all, so no gap is left for it.
   */
  readonly text?: string;
}

/** Says why a list shows nothing, and what helps. */
export const ListMessage = ({ Icon, title, text }: ListMessageProps) => (
  <View role="status" style={styles.box}>
    <View style={styles.disc}>
      <Icon size={44} color={Look.color.hint} />
    </View>
    <Text style={styles.title}>{title}</Text>
    {text ? <Text style={styles.text}>{text}</Text> : null}
  </View>
);

/**
 * The box grows to fill its parent, which puts the message in the middle. Between disc and title
 * lie 20: the gap of 8 and the disc's margin of 12.
 */
const styles = StyleSheet.create({
  box: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 24 },
  disc: {
    width: 96,
    height: 96,
    marginBottom: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.round,
    backgroundColor: Look.color.softLine,
  },
  title: {
    maxWidth: 420,
    ...Look.type.text,
    fontWeight: 'bold',
    textAlign: 'center',
    color: Look.color.text,
  },
  text: { maxWidth: 420, ...Look.type.text, textAlign: 'center', color: Look.color.hint },
});
