/*
 * Shows three buttons that open an editor for something new at the marker's time: a text, a break
 * or a video. The table of actions drives the drawing, and a press dispatches what the open
 * function of its entry makes. Breaks and videos are off while the marker is on a still.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import {
  pushEditTipsAddTimelinePage,
  pushEditTipsInsertPage,
  pushEditTipsOverlayPage,
} from '@/common/navigation/navigationThunks';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Ms } from '@/core/model/records/common';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { PauseIcon } from '@/design-system/icons/general/PauseIcon';
import { PencilSimpleIcon } from '@/design-system/icons/general/PencilSimpleIcon';
import { VideoCameraIcon } from '@/design-system/icons/general/VideoCameraIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface VideoActionBarProps {
  readonly time: Ms;
  /** A still picture can't be cut in two by another, or by a film. */
  readonly isOnStill: boolean;
}

/** What can be put into the film where the marker stands. */
export const VideoActionBar = ({ time, isOnStill }: VideoActionBarProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // The key is also the last part of the translation key for the label, so both have to change
  // together. An undefined cid stands for a new overlay; the film page passes the cid of one that
  // exists. A text lies over the film without cutting it, so it has no isOff.
  const actions = [
    { key: 'text', Icon: PencilSimpleIcon, open: () => pushEditTipsOverlayPage(undefined, time) },
    { key: 'break', Icon: PauseIcon, open: () => pushEditTipsInsertPage(undefined, time), isOff: isOnStill },
    { key: 'video', Icon: VideoCameraIcon, open: () => pushEditTipsAddTimelinePage(time), isOff: isOnStill },
  ];
  return (
    <View style={styles.bar}>
      {actions.map(({ key, Icon, open, isOff = false }) => (
        <Pressable
          key={key}
          role="button"
          disabled={isOff}
          onPress={() => dispatch(open())}
          style={({ pressed }) => [styles.action, isOff && styles.off, pressed && styles.pressed]}
        >
          <Icon size={26} color={mainColor} />
          <Text style={[styles.name, { color: mainColor }]}>
            {t(`global-user:tipsEdit.videoActionBar.${key}`)}
          </Text>
        </Pressable>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'center', backgroundColor: 'white' },
  action: { flex: 1, maxWidth: 160, minHeight: 68, alignItems: 'center', justifyContent: 'center', gap: 4 },
  off: { opacity: 0.35 },
  pressed: { opacity: 0.6 },
  name: { ...Look.type.hint, fontWeight: '600' },
});
