import { StyleSheet, View } from 'react-native';
import { Look } from '@/design-system/tokens/look';
import { InvalidPasswordText } from '@/rooms/auth/login/steps/InvalidPasswordText';

/** Red can't be read on every colour: it stands on a white strip. */
export const PanelError = ({ text }: { readonly text?: string }) =>
  text ? (
    <View style={styles.strip}>
      <InvalidPasswordText text={text} />
    </View>
  ) : null;

const styles = StyleSheet.create({
  strip: {
    alignSelf: 'stretch',
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: Look.corner.chip,
    backgroundColor: 'white',
  },
});
