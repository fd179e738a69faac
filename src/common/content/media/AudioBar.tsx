import { setAudioModeAsync, useAudioPlayer, useAudioPlayerStatus } from 'expo-audio';
import { useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { Slider } from '@/design-system/controls/Slider';
import { PauseIcon } from '@/design-system/icons/general/PauseIcon';
import { PlayIcon } from '@/design-system/icons/general/PlayIcon';
import { Look } from '@/design-system/tokens/look';
import { formatDurationToTime } from '@/i18n/clockDurations';
import { useTranslate } from '@/i18n/useTranslate';
import { useIsUsingMedia } from './useIsUsingMedia';

const TICK = 250;
const JUMP = 10;

interface AudioBarProps {
  readonly url: string;
  readonly title: string;
  readonly onProgress?: (seconds: number) => void;
  readonly onPlay?: () => void;
  readonly onEnd?: () => void;
}

/** Plays a sound, with its time and a way to any moment of it. */
export const AudioBar = ({ url, title, onProgress, onPlay, onEnd }: AudioBarProps) => {
  const t = useTranslate();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const player = useAudioPlayer({ uri: url }, { updateInterval: TICK });
  const { playing, currentTime, duration, didJustFinish } = useAudioPlayerStatus(player);
  useIsUsingMedia(playing);

  useEffect(() => {
    // People listen with the ringer off, and go on when the screen is dark.
    setAudioModeAsync({
      playsInSilentMode: true,
      shouldPlayInBackground: true,
      interruptionMode: 'doNotMix',
      allowsRecording: false,
      shouldRouteThroughEarpiece: false,
    }).catch(() => {});
  }, []);

  const report = useEffectEvent(() => onProgress?.(currentTime));
  // biome-ignore lint/correctness/useExhaustiveDependencies: each moment is reported.
  useEffect(() => report(), [currentTime]);
  const end = useEffectEvent(() => onEnd?.());
  useEffect(() => {
    if (didJustFinish) end();
  }, [didJustFinish]);

  const seek = (seconds: number): void => {
    player.seekTo(Math.min(Math.max(0, seconds), duration || 0)).catch(() => {});
  };
  const toggle = (): void => {
    if (playing) {
      player.pause();
      return;
    }
    if (duration && currentTime >= duration) seek(0);
    player.play();
    onPlay?.();
  };
  const Icon = playing ? PauseIcon : PlayIcon;

  return (
    <View style={styles.bar}>
      <Pressable
        role="button"
        aria-label={`${t(`global-user:accessibility.button.${playing ? 'videoPause' : 'videoPlay'}`)} ${title}`}
        onPress={toggle}
        style={[styles.button, { backgroundColor: mainColor }]}
      >
        <Icon size={26} weight="fill" color={mainColorText ?? 'white'} />
      </Pressable>
      <View style={styles.line}>
        <Slider
          value={currentTime}
          maximumValue={duration || 1}
          step={1}
          minimumTrackTintColor={mainColor}
          accessibilityLabel={title}
          onValueChange={seek}
        />
        <View style={styles.times}>
          <Text style={styles.time}>{formatDurationToTime(currentTime * 1000)}</Text>
          <Pressable role="button" hitSlop={10} onPress={() => seek(currentTime - JUMP)}>
            <Text style={[styles.time, { color: mainColor }]}>
              {t('global-user:accessibility.button.videoBackward').replace(/\.$/, '')}
            </Text>
          </Pressable>
          <Text style={styles.time}>{formatDurationToTime((duration || 0) * 1000)}</Text>
        </View>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderRadius: Look.corner.card,
    backgroundColor: Look.color.page,
  },
  button: {
    width: 56,
    height: 56,
    borderRadius: Look.corner.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  line: { flex: 1, gap: 4 },
  times: { flexDirection: 'row', justifyContent: 'space-between' },
  time: { ...Look.type.hint, color: Look.color.hint, fontVariant: ['tabular-nums'] },
});
