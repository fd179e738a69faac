/*
 * Draws a horizontal bar for a percentage, with an optional label above and the rounded number
 * beside it. The fill is as wide as the track and is shifted sideways, so progress is a matter of
 * `translateX` and not of width. The given number is first tidied into `shown`, which feeds the
 * animated value, the text and the value for screen readers. The shift also needs the track's
 * measured width, so the fill waits for the first layout.
 */
import { useEffect, useRef } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { alpha, type ColorInput } from '@/design-system/design/colorRules';
import { FormLabel } from '@/design-system/forms/FormLabel';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { useLayout } from '@/design-system/hooks/useLayout';
import { Tokens } from '@/design-system/tokens/tokens';
import { Label } from '@/design-system/typography/Label';
import { useTranslate } from '@/i18n/useTranslate';

interface ProgressBarProps {
  /** Per cent. */
  readonly progress: number;
  readonly color: ColorInput;
  /** Thickness. */
  readonly barSize?: number;
  readonly label?: string;
  readonly showPercent?: boolean;
  readonly containerStyle?: StyleProp<ViewStyle>;
}

/** How much of the track is never filled away: whoever has begun sees it. */
const LONGEST_SHIFT = 0.98;

export const ProgressBar = ({
  progress,
  color,
  barSize = 8,
  label,
  showPercent = false,
  containerStyle,
}: ProgressBarProps) => {
  const t = useTranslate();
  // NaN and both infinities count as 0, and 130 counts as 100.
  const shown = Number.isFinite(progress) ? Math.min(progress, 100) : 0;
  const { layout, onLayout } = useLayout();
  // Starts at the first value, so a bar mounted at 40 stands at 40 and does not grow from 0.
  const animated = useAnimationValue(shown);
  const isFirst = useRef(true);
  useEffect(() => {
    // The value is already in place on mount, so the first run has nothing to animate.
    if (isFirst.current) {
      isFirst.current = false;
      return;
    }
    timing(animated, {
      toValue: shown,
      duration: 300,
      useNativeDriver: canUseNativeDriver,
    }).start();
  }, [animated, shown]);

  // With a track of 200, 0 gives -196, 50 gives -98 and 100 gives 0. At 1 per cent about 6 of the
  // 200 are in view, where an exact bar would show 2.
  const translateX = animated.interpolate({
    inputRange: [0, 100],
    outputRange: [-LONGEST_SHIFT * layout.width, 0],
    extrapolate: 'clamp',
  });
  const percent = `${Math.round(shown)}%`;

  // Before the width is known the shift would be 0 and the bar would look full. A value of 0 takes
  // the fill away at once, without sliding it out.
  return (
    <View style={containerStyle}>
      {!!label && <FormLabel size="medium" label={label} />}
      <View
        role="progressbar"
        aria-label={label ?? t('global-user:userProfile.tabs.progress')}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.max(0, Math.round(shown))}
        style={styles.row}
      >
        <View
          onLayout={onLayout}
          style={[styles.track, { height: barSize, backgroundColor: alpha(color, 0.1) }]}
        >
          {layout.width > 0 && shown > 0 && (
            <Animated.View
              style={[styles.bar, { backgroundColor: alpha(color, 1), transform: [{ translateX }] }]}
            />
          )}
        </View>
        {showPercent && (
          <Label type="bold-3" style={styles.percent}>
            {percent}
          </Label>
        )}
      </View>
    </View>
  );
};

/**
 * The track clips the part of the fill that is shifted out. The minimum width of the number keeps
 * the track from changing length between 9% and 10%.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%', minHeight: 20 },
  track: { flex: 1, overflow: 'hidden', borderRadius: Tokens.radius.sm },
  bar: { width: '100%', height: '100%', borderRadius: Tokens.radius.sm },
  percent: { minWidth: 38, marginStart: Tokens.spacing.xs, textAlign: 'right' },
});
