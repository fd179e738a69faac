/*
 * Draws the lower edge of a film's controls: the slider, the time, and buttons for speed,
 * subtitles and full screen. It holds no state of its own, as the film tells time and speed, and
 * the parent tells what is switched on. Every use, be it of the slider or of a button, is also
 * reported through onTouch. An absent callback takes its button away.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { Slider } from '@/design-system/controls/Slider';
import { ArrowsInIcon } from '@/design-system/icons/general/ArrowsInIcon';
import { ArrowsOutIcon } from '@/design-system/icons/general/ArrowsOutIcon';
import { SubtitlesIcon } from '@/design-system/icons/general/SubtitlesIcon';
import { Look } from '@/design-system/tokens/look';
import { BAR_MAX_FONT_MULTIPLIER } from '@/design-system/typography/fontTokens';
import { formatDurationToTime } from '@/i18n/clockDurations';
import { Control } from './FilmControl';
import type { Media } from './useMedia';
import { useTimeSlider } from './useTimeSlider';

/** The usual speed comes first; each press leads to the next. */
const SPEEDS = [1, 1.25, 1.5, 2, 0.75];

export interface FilmControlsProps {
  readonly film: Media;
  readonly isSubtitled?: boolean;
  /** It fills the screen. */
  readonly isWhole?: boolean;
  /** Absent where there are none. */
  readonly onToggleSubtitles?: () => void;
  /** Absent where the film stays in its place. */
  readonly onToggleWhole?: () => void;
}

interface FilmProgressProps extends FilmControlsProps {
  /**
   * Told of each use, apart from what the use itself does.
   */
  readonly onTouch: () => void;
}

/** Where a film is, the way to any moment of it, and how it is shown. */
export const FilmProgress = ({
  film,
  isSubtitled = false,
  isWhole = false,
  onToggleSubtitles,
  onToggleWhole,
  onTouch,
}: FilmProgressProps) => {
  const mainColor = useAppSelector(getMainColor);
  // The slider gets onTouch through the hook, since it does not pass through the wrapper below.
  const { shownTime, sliderProps } = useTimeSlider(film, onTouch);
  // Makes a press handler that reports the touch first and then does its work. A new button in
  // this row should be wrapped in it as well, or its presses would go unreported.
  const after = (run: () => void) => () => {
    onTouch();
    run();
  };
  // From 2, at index 3, it goes on to 0.75, and from there 5 % 5 = 0 leads back to 1. A speed that
  // is not in the list has index -1, so it also goes to 1. The remainder stays within the list;
  // the fallback is there for the type.
  const nextSpeed = SPEEDS[(SPEEDS.indexOf(film.speed) + 1) % SPEEDS.length] ?? 1;
  // Until the duration is known it is 0, and slider and time are left out. The speed has no switch
  // of its own: it appears together with the button for the full screen.
  return (
    <View style={styles.progress}>
      {film.duration > 0 && (
        <Slider
          {...sliderProps}
          minimumTrackTintColor={mainColor}
          maximumTrackTintColor="rgba(255, 255, 255, 0.5)"
          thumbBackgroundColor={mainColor}
          thumbBorderColor="white"
          aria-label={formatDurationToTime(shownTime)}
        />
      )}
      <View style={styles.row}>
        {film.duration > 0 && (
          <Text maxFontSizeMultiplier={BAR_MAX_FONT_MULTIPLIER} style={styles.time}>
            {formatDurationToTime(shownTime)}
            <Text style={styles.total}> / {formatDurationToTime(film.duration)}</Text>
          </Text>
        )}
        {onToggleWhole && (
          <Control isLow text={`${film.speed}×`} onPress={after(() => film.setSpeed(nextSpeed))} />
        )}
        {onToggleSubtitles && (
          <Control
            isLow
            Icon={SubtitlesIcon}
            label={isSubtitled ? 'videoDisableSubtitles' : 'videoEnableSubtitles'}
            weight={isSubtitled ? 'fill' : 'regular'}
            size={20}
            onPress={after(onToggleSubtitles)}
          />
        )}
        {onToggleWhole && (
          <Control
            isLow
            Icon={isWhole ? ArrowsInIcon : ArrowsOutIcon}
            label={isWhole ? 'videoExitFullscreen' : 'videoEnterFullscreen'}
            size={20}
            onPress={after(onToggleWhole)}
          />
        )}
      </View>
    </View>
  );
};

/**
 * The time takes all the free width and so pushes the buttons to the end of the row.
 */
const styles = StyleSheet.create({
  progress: { position: 'absolute', bottom: 0, start: 16, end: 16 },
  row: { minHeight: 20, flexDirection: 'row', alignItems: 'center', marginTop: -8 },
  time: { flex: 1, ...Look.type.fact, fontVariant: ['tabular-nums'], color: 'white' },
  total: { color: Look.color.line },
});
