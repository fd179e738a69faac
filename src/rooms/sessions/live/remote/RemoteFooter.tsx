/*
 * Lays out a white bar with a line along its top and hands all its props on to RemoteButtons,
 * which it centres and keeps to a width of 572 at most. It holds no state.
 */
import { StyleSheet, View } from 'react-native';
import { Look } from '@/design-system/tokens/look';
import type { SessionScreenProps } from '@/rooms/sessions/screen/types';
import { RemoteButtons } from './RemoteButtons';

/** The presenter's buttons below a large screen. */
export const RemoteFooter = (props: SessionScreenProps) => (
  <View style={styles.footer}>
    <RemoteButtons {...props} style={styles.buttons} />
  </View>
);

/**
 * Only a minimum height is set, so the bar grows with taller buttons.
 */
const styles = StyleSheet.create({
  footer: {
    minHeight: 76,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: Look.color.line,
    backgroundColor: 'white',
  },
  buttons: { width: '100%', maxWidth: 572 },
});
