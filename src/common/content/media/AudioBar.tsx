/*
 * Draws a bar for one sound: play and pause, a slider, two jumps and the times. useSound owns the
 * playback, and its one result feeds the slider, the keys and the buttons, so they all act on the
 * same sound. When the sound is lost or waits for a line, the whole bar gives way to a message
 * with a way to retry.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { Slider } from '@/design-system/controls/Slider';
import { ArrowClockwiseIcon } from '@/design-system/icons/general/ArrowClockwiseIcon';
import { ArrowCounterClockwiseIcon } from '@/design-system/icons/general/ArrowCounterClockwiseIcon';
import { PauseIcon } from '@/design-system/icons/general/PauseIcon';
import { PlayIcon } from '@/design-system/icons/general/PlayIcon';
import { Look } from '@/design-system/tokens/look';
import { BAR_MAX_FONT_MULTIPLIER } from '@/design-system/typography/fontTokens';
import { formatDurationToTime } from '@/i18n/clockDurations';
import { useTranslate } from '@/i18n/useTranslate';
import type { MediaEvents } from './useMedia';
import { useSound } from './useSound';
import { useTimeSlider } from './useTimeSlider';
import { getWindingKeys } from './windingKeys';

/**
 * What MediaEvents adds is not read here: it goes on to useSound within the rest of the props,
 * together with id and url.
 */
interface AudioBarProps extends MediaEvents {
  /** Whose sound it is: whoever comes back goes on where they were. */
  readonly id: string;
  readonly url: string;
  /**
   * Goes to useSound and is also read aloud, after the word for play or pause and as the name of
   * the slider.
   */
  readonly title: string;
  /** It plays only while this holds. */
  readonly isActive?: boolean;
}

interface JumpProps {
  readonly isForward?: boolean;
  readonly color: string | undefined;
  readonly onPress: () => void;
}

/**
 * The 10 is plain text laid over the arrow, while the distance itself is decided by the onPress
 * that is handed in. Whoever changes one has to change the other. It is hidden from screen readers
 * because the button's label already speaks for it.
 */
const JumpButton = ({ isForward = false, color, onPress }: JumpProps) => {
  const t = useTranslate();
  const Icon = isForward ? ArrowClockwiseIcon : ArrowCounterClockwiseIcon;
  // "as const" keeps the two possible keys as literal types; without it the label would be a mere
  // string to the compiler.
  const label = `global-user:accessibility.button.${isForward ? 'videoForward' : 'videoBackward'}` as const;
  return (
    <Pressable role="button" aria-label={t(label)} onPress={onPress} style={styles.jump}>
      <Icon size={34} color={color} />
      <Text aria-hidden allowFontScaling={false} style={[styles.jumpLength, { color }]}>
        10
      </Text>
    </Pressable>
  );
};

/** Plays a sound, with its time and a way to any moment of it. */
export const AudioBar = ({ title, isActive = true, ...options }: AudioBarProps) => {
  const t = useTranslate();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  // title and isActive were taken out of the props, so they are put back here. That way the
  // default of true for isActive reaches the hook as well.
  const sound = useSound({ ...options, title, isActive });
  const { isPlaying, isBuffering, isLost, duration } = sound;
  const { shownTime, sliderProps } = useTimeSlider(sound);
  // Follows isPlaying alone. While the sound buffers, a spinner stands in place of this sign, but
  // the button can still be pressed and keeps its label.
  const Icon = isPlaying ? PauseIcon : PlayIcon;
  // Drawn on a ground of mainColor, so it takes the text colour that goes with it, and white where
  // the design names none.
  const ink = mainColorText ?? 'white';

  // Comes after all hooks, as an early return above one of them would change their order. If both
  // hold, the loading error is what is told; the retry is the same for either.
  if (isLost || sound.isWaitingForLine) {
    return (
      <View role="alert" style={styles.bar}>
        <Text style={styles.failure}>
          {t(`global-user:${isLost ? 'audioLoadingError' : 'connection.noInternet'}`)}
        </Text>
        <APPLabelButtonDWQ
          size="medium"
          variant="secondary-default"
          color={mainColor}
          label={t('global-user:retry')}
          onPress={sound.retry}
        />
      </View>
    );
  }
  return (
    <View {...getWindingKeys(sound)} style={styles.bar}>
      <Pressable
        role="button"
        aria-busy={isBuffering}
        aria-label={`${t(`global-user:accessibility.button.${isPlaying ? 'videoPause' : 'videoPlay'}`)} ${title}`}
        onPress={sound.togglePlayPause}
        style={[styles.button, { backgroundColor: mainColor }]}
      >
        {isBuffering ? (
          <ActivityIndicator size="small" color={ink} />
        ) : (
          <Icon size={26} weight="fill" color={ink} />
        )}
      </Pressable>
      <View style={styles.line}>
        <Slider {...sliderProps} minimumTrackTintColor={mainColor} accessibilityLabel={title} />
        <View style={styles.times}>
          <Text maxFontSizeMultiplier={BAR_MAX_FONT_MULTIPLIER} style={styles.time}>
            {formatDurationToTime(shownTime)}
          </Text>
          <View style={styles.jumps}>
            <JumpButton color={mainColor} onPress={sound.moveBackward} />
            <JumpButton isForward color={mainColor} onPress={sound.moveForward} />
          </View>
          <Text maxFontSizeMultiplier={BAR_MAX_FONT_MULTIPLIER} style={styles.time}>
            {formatDurationToTime(duration)}
          </Text>
        </View>
      </View>
    </View>
  );
};

/**
 * Digits of equal width keep the times from shaking as they count. The length of a jump is placed
 * absolutely in a centred box of 44 by 44, which puts it in the middle of its arrow.
 */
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
