/*
 * Chooses what fills a message list without messages, by how far the room's loading has come: a
 * spinner, a connection notice, or the explanation that the caller passes as children.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import type { RoomState } from './useDiscussionRoom';

interface EmptyRoomProps {
  readonly state: RoomState;
  /** What it means that nothing is there. */
  readonly children: ReactNode;
}

/** In place of messages where there are none to show. */
export const EmptyRoom = ({ state, children }: EmptyRoomProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // Only a known room may claim that nothing is there, so the caller's words wait for this state.
  // After the next check, whatever state is left over ends at the connection notice.
  if (state === 'known') return children;
  if (state === 'asked') return <ActivityIndicator size="large" color={mainColor} style={styles.waiting} />;
  return (
    <Text role="status" style={[styles.waiting, styles.text]}>
      {t('global-user:connection.noInternet')}
    </Text>
  );
};

const styles = StyleSheet.create({
  waiting: { flexGrow: 1, padding: 40 },
  text: { ...Look.type.text, textAlign: 'center', color: Look.color.hint },
});
