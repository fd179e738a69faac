/*
 * Draws small icon tiles in a corner of the cover for the learner's own next session. The session
 * is looked up in the store from the lesson, and its flags become a list of icons that is drawn in
 * order.
 */
import { StyleSheet, View } from 'react-native';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppSelector } from '@/core/store/hooks';
import { MapPinIcon } from '@/design-system/icons/general/MapPinIcon';
import { VideoCameraIcon } from '@/design-system/icons/general/VideoCameraIcon';
import { TvlLiveIcon } from '@/design-system/icons/product/TvlLiveIcon';
import { TvlSignatureIcon } from '@/design-system/icons/product/TvlSignatureIcon';
import { Look } from '@/design-system/tokens/look';
import { selectOwnNextSession } from '@/rooms/sessions/registration/lessonSessions';

/** Whether the learner's next date is on site or remote, live, and to be signed. The page says it in words below. */
export const SessionSigns = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const session = useAppSelector((state) => selectOwnNextSession(state, lesson));
  // Without a next session of their own the learner sees no tiles, not even the one for the place.
  if (!session) return null;
  // The place always gives one icon, on site or remote; the other two are added only when their
  // flag is set. A remote session with a live part and no signature gives the camera and the live
  // sign, so two tiles.
  const icons = [
    session.onsite ? MapPinIcon : VideoCameraIcon,
    ...(session.hasLive ? [TvlLiveIcon] : []),
    ...(session.isSignedSession ? [TvlSignatureIcon] : []),
  ];
  return (
    <View aria-hidden style={styles.row}>
      {icons.map((Icon, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a sign is its place
        <View key={index} style={styles.tile}>
          <Icon size={24} color={Look.color.text} />
        </View>
      ))}
    </View>
  );
};

/**
 * Placed absolutely, at the bottom start of the cover. Three tiles take 3 × 44 plus two gaps of
 * 10, so 152.
 */
const styles = StyleSheet.create({
  row: { position: 'absolute', bottom: 10, start: 10, flexDirection: 'row', gap: 10 },
  tile: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.field,
    backgroundColor: 'rgba(255, 255, 255, 0.6)',
  },
});
