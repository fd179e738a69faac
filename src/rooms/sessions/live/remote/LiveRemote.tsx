import { StyleSheet, View } from 'react-native';
import { createElevationStyle } from '@/common/page/elevation';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import type { SessionScreenProps } from '@/rooms/sessions/screen/types';
import { RemoteButtons } from './RemoteButtons';
import { HANDLE_HEIGHT, RemoteDrawer } from './RemoteDrawer';

/** What the remote control covers of a phone's screen while its drawer is closed. */
export const TEASER_HEIGHT = 85;

/** The presenter's buttons, below the session's screen. On a phone they lie over it, and the steps come when they are pulled up. */
export const LiveRemote = (props: SessionScreenProps) => {
  const isLarge = useAppSelector(isLargeScreen);
  return (
    <View style={isLarge ? styles.footer : styles.sheet}>
      {!isLarge && <RemoteDrawer {...props} />}
      <RemoteButtons {...props} style={isLarge ? styles.footerButtons : styles.sheetButtons} />
    </View>
  );
};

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
  footerButtons: { width: '100%', maxWidth: 572 },
  sheet: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    borderTopStartRadius: Look.corner.field,
    borderTopEndRadius: Look.corner.field,
    backgroundColor: 'white',
    ...createElevationStyle(3),
  },
  sheetButtons: { height: TEASER_HEIGHT - HANDLE_HEIGHT, paddingHorizontal: 16, paddingBottom: 8 },
});
