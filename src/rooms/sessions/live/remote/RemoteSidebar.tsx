/*
 * Stacks the session's infos over its step list in a column 290 wide and gives both the same
 * session. The list gets no isHorizontal, so it runs downwards.
 */
import { StyleSheet, View } from 'react-native';
import { Look } from '@/design-system/tokens/look';
import type { SessionScreenProps } from '@/rooms/sessions/screen/types';
import { RemoteLiveSessionInfos } from './RemoteLiveSessionInfos';
import { RemoteStepList } from './RemoteStepList';

/** Beside a large screen: the way into the session, and its steps. */
export const RemoteSidebar = ({ lesson, session }: Pick<SessionScreenProps, 'lesson' | 'session'>) => (
  <View style={styles.sidebar}>
    <RemoteLiveSessionInfos session={session} style={styles.infos} />
    <RemoteStepList lesson={lesson} session={session} />
  </View>
);

/**
 * The end border follows the writing direction, and so changes sides in right-to-left languages.
 */
const styles = StyleSheet.create({
  sidebar: { width: 290, borderEndWidth: 1, borderColor: Look.color.line, backgroundColor: 'white' },
  infos: { borderBottomWidth: 1, borderColor: Look.color.line },
});
