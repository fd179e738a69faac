/*
 * Lays out one row of controls: play or pause and stop at the start, the time played and the whole
 * length in the middle, sound at the end. It holds no state: icons, labels and times are read from
 * the film it is given, and presses call that film's functions. The labels name what a press will
 * do, so a muted film offers 'videoTurnOnSound'.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Control } from '@/common/content/media/FilmControl';
import type { Media } from '@/common/content/media/useMedia';
import { PauseIcon } from '@/design-system/icons/general/PauseIcon';
import { PlayIcon } from '@/design-system/icons/general/PlayIcon';
import { SpeakerHighIcon } from '@/design-system/icons/general/SpeakerHighIcon';
import { SpeakerNoneIcon } from '@/design-system/icons/general/SpeakerNoneIcon';
import { StopIcon } from '@/design-system/icons/general/StopIcon';
import { Look } from '@/design-system/tokens/look';
import { formatDurationToTime } from '@/i18n/clockDurations';

/** Below a film whose picture has to stay free. */
export const FilmControlsBar = ({ film }: { readonly film: Media }) => (
  <View style={styles.bar}>
    <View style={styles.group}>
      <Control
        Icon={film.isPlaying ? PauseIcon : PlayIcon}
        label={film.isPlaying ? 'videoPause' : 'videoPlay'}
        size={28}
        onPress={film.togglePlayPause}
      />
      <Control Icon={StopIcon} label="stop" labelGroup="lesson.finish" size={24} onPress={film.stop} />
    </View>
    <Text style={styles.time}>
      {formatDurationToTime(film.time)} / {formatDurationToTime(film.duration)}
    </Text>
    <View style={[styles.group, styles.end]}>
      <Control
        Icon={film.isMuted ? SpeakerNoneIcon : SpeakerHighIcon}
        label={film.isMuted ? 'videoTurnOnSound' : 'videoTurnOffSound'}
        size={24}
        onPress={film.toggleMute}
      />
    </View>
  </View>
);

/**
 * Both groups take an equal share of the width, which keeps the time in the middle although one
 * side has two buttons and the other has one. Tabular figures stop it from shifting as the digits
 * change.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: Look.color.text,
  },
  group: { flex: 1, flexDirection: 'row' },
  end: { justifyContent: 'flex-end' },
  time: { ...Look.type.hint, fontVariant: ['tabular-nums'], color: 'white' },
});
