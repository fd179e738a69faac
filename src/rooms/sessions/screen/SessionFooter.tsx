import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

/** The widest that the content of a session's screens gets. */
export const SCREEN_MAX_WIDTH = 708;

/** Instead of what would need the line. */
export const SessionWaitingConnection = () => {
  const t = useTranslate();
  return (
    <View role="status" style={styles.waiting}>
      <ActivityIndicator color={WARNING} />
      <Text style={styles.waitingText}>{t('global-user:session.waitingForConnection')}</Text>
    </View>
  );
};

interface SessionFooterContainerProps {
  readonly children: ReactNode;
  /** Given where the buttons act over the line. */
  readonly isConnected?: boolean;
}

/** The foot of a session's screen, with what can be done next. */
export const SessionFooterContainer = ({ children, isConnected = true }: SessionFooterContainerProps) => (
  <View style={styles.footer}>
    <View style={styles.row}>{isConnected ? children : <SessionWaitingConnection />}</View>
  </View>
);

const WARNING = Tokens.color.text.warning.secondary;

const styles = StyleSheet.create({
  footer: {
    minHeight: 76,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderTopColor: Look.color.line,
    backgroundColor: 'white',
  },
  row: {
    width: '100%',
    maxWidth: 420,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
  },
  waiting: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  waitingText: { ...Look.type.text, fontWeight: 'bold', color: WARNING },
});
