/*
 * Draws a slider whose values fall on steps, with a mark at the steps and a spoken text for the
 * present one. The value is owned by the caller: a move passes through `onValueChange` as a list
 * of one, and the caller has to hand it back as `value`. The end of a slide is reported from
 * `latest`, a ref that is reset when a slide starts and overwritten at each change. Step numbers
 * for screen readers come from `toStep`.
 */
import { useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/design-system/earlier/tokens';
import { Look } from '@/design-system/tokens/look';
import { Slider } from './Slider';
import type { SliderMarkProps } from './SliderParts';
import { toStep } from './sliderValues';

interface StepSliderProps {
  readonly minimumValue?: number;
  readonly maximumValue: number;
  readonly step?: number;
  readonly value?: number;
  readonly color?: string;
  readonly disabled?: boolean;
  /** What is set with it, for screen readers. */
  readonly accessibilityLabel?: string;
  /** Both get the new value in a list. */
  readonly onValueChange?: (values: readonly [number]) => void;
  readonly onSlidingComplete?: (values: readonly [number]) => void;
  /** What a screen reader says of a step, counted from 1. */
  readonly getStepMarkAccessibilityLabel?: (mark: {
    readonly step: number;
    readonly count: number;
  }) => string;
  readonly containerStyle?: StyleProp<ViewStyle>;
}

/**
 * Both the side of the thumb and, halved, the padding of the container, so the two have to change
 * together.
 */
const THUMB = 32;

/**
 * An active mark draws nothing; the others get the grey bar.
 */
const Mark = ({ isActive }: SliderMarkProps) => (isActive ? null : <View style={styles.mark} />);

/** A slider with a mark at each step. */
export const StepSlider = ({
  minimumValue = 0,
  maximumValue,
  step = 1,
  value = minimumValue,
  color,
  disabled = false,
  accessibilityLabel,
  onValueChange,
  onSlidingComplete,
  getStepMarkAccessibilityLabel,
  containerStyle,
}: StepSliderProps) => {
  // The initial value is taken at the first render alone, so the ref has to be set again when a
  // slide starts. Being a ref, it can be read at the end of a slide before a render has brought
  // the new `value`.
  const latest = useRef(value);
  const range = { minimum: minimumValue, maximum: maximumValue, step };
  // Counts from 1. With minimum 1, maximum 10 and step 4, the maximum goes to 9, then (9 - 1) / 4
  // + 1 = 3 steps in all. The rounding is for decimals: 0.3 / 0.1 gives slightly less than 3.
  const toMark = (markValue: number): number =>
    Math.round((toStep(markValue, range) - minimumValue) / step) + 1;
  return (
    <View style={[styles.container, containerStyle]}>
      <Slider
        minimumValue={minimumValue}
        maximumValue={maximumValue}
        step={step}
        value={value}
        enabled={!disabled}
        trackHeight={16}
        thumbSize={THUMB}
        thumbStyle={styles.thumb}
        thumbBorderColor={color}
        minimumTrackTintColor={color}
        maximumTrackTintColor={Look.color.line}
        CustomMark={Mark}
        aria-label={accessibilityLabel}
        aria-valuetext={getStepMarkAccessibilityLabel?.({ step: toMark(value), count: toMark(maximumValue) })}
        onSlidingStart={() => {
          // Without this, a slide that ends with no change would report the value of an earlier
          // slide.
          latest.current = value;
        }}
        onValueChange={(next) => {
          latest.current = next;
          onValueChange?.([next]);
        }}
        onSlidingComplete={() => onSlidingComplete?.([latest.current])}
        style={disabled && styles.still}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  // The thumb stands half beyond the track at both ends.
  container: { width: '100%', paddingHorizontal: THUMB / 2 },
  thumb: { borderWidth: 5 },
  mark: { width: 10, height: 28, borderRadius: 5, backgroundColor: colors.neutral.$20 },
  still: { opacity: 1 },
});
