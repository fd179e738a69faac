import { StyleSheet, Text, View } from 'react-native';
import type { IconComponent } from '@/design-system/icons/types';

interface ListMessageProps {
  readonly Icon: IconComponent;
  readonly title: string;
  readonly text?: string;
}

/** Says why a list shows nothing, and what helps. */
export const ListMessage = ({ Icon, title, text }: ListMessageProps) => (
  <View role="status" style={styles.box}>
    <View style={styles.disc}>
      <Icon size={44} color="#6a677c" />
    </View>
    <Text style={styles.title}>{title}</Text>
    {text ? <Text style={styles.text}>{text}</Text> : null}
  </View>
);

const styles = StyleSheet.create({
  box: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 24 },
  disc: {
    width: 96,
    height: 96,
    marginBottom: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 48,
    backgroundColor: '#eceef0',
  },
  title: {
    maxWidth: 420,
    fontSize: 17,
    lineHeight: 24,
    fontWeight: 'bold',
    textAlign: 'center',
    color: '#272241',
  },
  text: { maxWidth: 420, fontSize: 15, lineHeight: 21, textAlign: 'center', color: '#535068' },
});
