import { StyleSheet, View } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { isSignaturePresenterScreen, isWaiting } from '@/core/model/session/live';
import { useAppSelector } from '@/core/store/hooks';
import type { LiveScreenProps } from '../screen/types';
import { LiveCapsuleManager } from './LiveCapsuleManager';
import { LiveRemoteLarge } from './remote/LiveRemoteLarge';
import { LiveRemoteSheet, TEASER_HEIGHT } from './remote/LiveRemoteSheet';
import { RemoteFooter } from './remote/RemoteFooter';

/** A session that its presenter leads step by step, and the presenter's remote control. */
export default function LiveContentContainer(props: LiveScreenProps) {
  const { session, isPresenter } = props;
  const isLarge = useAppSelector(isLargeScreen);
  // The presenter's own signature has buttons of its own.
  const hasButtons = isPresenter && !isSignaturePresenterScreen(session);
  if (isLarge)
    return (
      <View style={styles.row}>
        {isPresenter && !isWaiting(session) && <LiveRemoteLarge {...props} />}
        <View style={styles.fill}>
          <View style={styles.fill}>
            <LiveCapsuleManager {...props} />
          </View>
          {hasButtons && <RemoteFooter {...props} />}
        </View>
      </View>
    );
  return (
    <View style={styles.fill}>
      <View style={[styles.fill, hasButtons && styles.aboveSheet]}>
        <LiveCapsuleManager {...props} />
      </View>
      {hasButtons && <LiveRemoteSheet {...props} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  fill: { flex: 1 },
  aboveSheet: { marginBottom: TEASER_HEIGHT },
});
