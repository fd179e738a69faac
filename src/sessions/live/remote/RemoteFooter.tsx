/*
 * Lays out the remote control's buttons in a bar. The commands come from a hook fed with the
 * lesson and session, and are spread into the buttons beside the connection state.
 */
import { StyleSheet, View } from 'react-native';
import type { SessionScreenProps } from '../../screen/types';
import { RemoteButtons } from './RemoteButtons';
import { useRemoteCommands } from './useRemoteCommands';

/** The presenter's buttons below a large screen. */
export const RemoteFooter = ({ lesson, session, isConnected }: SessionScreenProps) => {
  const commands = useRemoteCommands({ lesson, session });
  return (
    <View style={styles.footer}>
      <RemoteButtons
        {...commands}
        lesson={lesson}
        session={session}
        isConnected={isConnected}
        style={styles.buttons}
      />
    </View>
  );
};

/**
 * In a window 400 wide the buttons get 400 - 2 * 16 = 368; from 604 on they stay at 572, centred.
 */
const styles = StyleSheet.create({
  footer: {
    minHeight: 76,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: '#e2e5e9',
    backgroundColor: 'white',
  },
  buttons: { width: '100%', maxWidth: 572 },
});
