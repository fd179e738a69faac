import { StyleSheet, View } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { isSignaturePresenterScreen, isWaiting } from '@/core/model/session/live';
import { useAppSelector } from '@/core/store/hooks';
import type { LiveScreenProps } from '../screen/types';
import { LiveCapsuleManager } from './LiveCapsuleManager';
import { LiveRemote, TEASER_HEIGHT } from './remote/LiveRemote';
import { RemoteSidebar } from './remote/RemoteSidebar';

/**
 * A session that its presenter leads step by step, and the presenter's remote control. What is on the screen keeps its
 * place in windows of any size: an answer that is being made outlasts the turn of a tablet.
 */
export default function LiveContentContainer(props: LiveScreenProps) {
  const { session, isPresenter } = props;
  const isLarge = useAppSelector(isLargeScreen);
  // The presenter's own signature has buttons of its own.
  const hasRemote = isPresenter && !isSignaturePresenterScreen(session);
  return (
    <View style={styles.row}>
      {isLarge && isPresenter && !isWaiting(session) && <RemoteSidebar {...props} />}
      <View style={styles.fill}>
        <View style={[styles.fill, hasRemote && !isLarge && styles.aboveRemote]}>
          <LiveCapsuleManager {...props} />
        </View>
        {hasRemote && <LiveRemote {...props} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  fill: { flex: 1 },
  aboveRemote: { marginBottom: TEASER_HEIGHT },
});
