import { StyleSheet, Text, View } from 'react-native';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

/** In the place of a picture or film that only another device can show. */
export const FileElsewhere = () => (
  <View style={styles.place}>
    <Text style={styles.text}>{useTranslate()('global-user:copies.fileElsewhere')}</Text>
  </View>
);

const styles = StyleSheet.create({
  place: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingStart: 16,
    // Beside the buttons that lie over it.
    paddingEnd: 72,
    backgroundColor: Look.color.softLine,
  },
  text: { ...Look.type.hint, textAlign: 'center', color: Look.color.text },
});
