import { setAudioModeAsync, useAudioPlayer, useAudioPlayerStatus } from 'expo-audio';
import { useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Slider } from '@/design-system/controls/Slider';
import { ArrowClockwiseIcon } from '@/design-system/icons/general/ArrowClockwiseIcon';
import { ArrowCounterClockwiseIcon } from '@/design-system/icons/general/ArrowCounterClockwiseIcon';
import { PauseIcon } from '@/design-system/icons/general/PauseIcon';
import { PlayIcon } from '@/design-system/icons/general/PlayIcon';
import { Look } from '@/design-system/tokens/look';
import { BAR_MAX_FONT_MULTIPLIER } from '@/design-system/typography/fontTokens';
import { formatDurationToTime } from '@/i18n/clockDurations';
import { useTranslate } from '@/i18n/useTranslate';
import { useIsUsingMedia } from './useIsUsingMedia';
import { useMediaSource } from './useMediaSource';

const TICK = 250;
const JUMP = 10;

interface AudioBarProps {
  readonly url: string;
  readonly title: string;
  /** False pauses it. */
  readonly isActive?: boolean;
  readonly onProgress?: (seconds: number) => void;
  readonly onPlay?: () => void;
  readonly onEnd?: () => void;
}

interface JumpProps {
  readonly seconds: number;
  readonly color: string | undefined;
  readonly onJump: (seconds: number) => void;
}

const JumpButton = ({ seconds, color, onJump }: JumpProps) => {
  const t = useTranslate();
  const Icon = seconds < 0 ? ArrowCounterClockwiseIcon : ArrowClockwiseIcon;
  const label = `global-user:accessibility.button.${seconds < 0 ? 'videoBackward' : 'videoForward'}` as const;
  return (
    <Pressable role="button" aria-label={t(label)} onPress={() => onJump(seconds)} style={styles.jump}>
      <Icon size={34} color={color} />
      <Text aria-hidden allowFontScaling={false} style={[styles.jumpLength, { color }]}>
        {JUMP}
      </Text>
    </Pressable>
  );
};

/** Plays a sound, with its time and a way to any moment of it. */
export const AudioBar = ({ url, title, isActive = true, onProgress, onPlay, onEnd }: AudioBarProps) => {
  const t = useTranslate();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const { source, noteFailed, retry } = useMediaSource(url);
  const player = useAudioPlayer(source ? { uri: source } : null, { updateInterval: TICK });
  const { playing, currentTime, duration, didJustFinish, error } = useAudioPlayerStatus(player);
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

  useEffect(() => {
    if (!isActive) player.pause();
  }, [isActive, player]);
  const fail = useEffectEvent(() => noteFailed());
  useEffect(() => {
    if (error) fail();
  }, [error]);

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
  const jump = (length: number): void => seek(currentTime + length);
  const Icon = playing ? PauseIcon : PlayIcon;

  if (!source) {
    return (
      <View role="alert" style={styles.bar}>
        <Text style={styles.failure}>{t('global-user:audioLoadingError')}</Text>
        <APPLabelButtonDWQ
          size="medium"
          variant="secondary-default"
          color={mainColor}
          label={t('global-user:retry')}
          onPress={retry}
        />
      </View>
    );
  }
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
          <Text maxFontSizeMultiplier={BAR_MAX_FONT_MULTIPLIER} style={styles.time}>
            {formatDurationToTime(currentTime * 1000)}
          </Text>
          <View style={styles.jumps}>
            <JumpButton seconds={-JUMP} color={mainColor} onJump={jump} />
            <JumpButton seconds={JUMP} color={mainColor} onJump={jump} />
          </View>
          <Text maxFontSizeMultiplier={BAR_MAX_FONT_MULTIPLIER} style={styles.time}>
            {formatDurationToTime((duration || 0) * 1000)}
          </Text>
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
  times: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  jumps: { flexDirection: 'row' },
  jump: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  jumpLength: { position: 'absolute', ...Look.type.fact, fontWeight: 'bold' },
  failure: { flex: 1, ...Look.type.text, color: Look.color.hint },
  time: { ...Look.type.hint, color: Look.color.hint, fontVariant: ['tabular-nums'] },
});
