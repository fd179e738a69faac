/*
 * Lets the user pick a number by touch, by keyboard in a browser, or by the actions of a screen
 * reader. All three end in `report`, which tells the owner only of real changes, and all are
 * framed by `onSlidingStart` and `onSlidingComplete`. The outer View takes every touch and
 * measures its own length; a touch becomes a share of that length and then a value. Drawing goes
 * the other way: `value` becomes a ratio that divides the track into two segments with the thumb
 * between them. The owner must pass the new value back, or the thumb stays put.
 */
import { type ComponentType, useRef, useState } from 'react';
import {
  type AccessibilityActionEvent,
  type GestureResponderEvent,
  Platform,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { layoutDirection } from '@/design-system/layoutDirection';
import { Tokens } from '@/design-system/tokens/tokens';
import { type SliderMarkProps, SliderMarks, Thumb, TrackSegment } from './SliderParts';
import { getRatio, getValueAt, toStep } from './sliderValues';

const { background, border } = Tokens.color;

/**
 * Both the default step and the lower limit: a `step` of 0.01, 0 or less is treated as 0.1.
 */
const SMALLEST_STEP = 0.1;
/** How far from the thumb, as a share of the range, a touch still takes hold of it. */
const GRIP = 0.1;

interface SliderProps extends ViewProps {
  readonly minimumValue?: number;
  readonly maximumValue?: number;
  readonly value?: number;
  readonly step?: number;
  readonly minimumTrackTintColor?: string;
  readonly maximumTrackTintColor?: string;
  readonly thumbBackgroundColor?: string;
  readonly thumbBorderColor?: string;
  readonly thumbSize?: number;
  readonly trackHeight?: number;
  readonly trackStyle?: StyleProp<ViewStyle>;
  readonly minTrackStyle?: StyleProp<ViewStyle>;
  readonly maxTrackStyle?: StyleProp<ViewStyle>;
  readonly thumbStyle?: StyleProp<ViewStyle>;
  readonly vertical?: boolean;
  /** The values run the other way. */
  readonly inverted?: boolean;
  readonly enabled?: boolean;
  /** When false, only a touch near the thumb moves it. */
  readonly slideOnTap?: boolean;
  readonly onValueChange?: (value: number) => void;
  readonly onSlidingStart?: () => void;
  readonly onSlidingComplete?: () => void;
  readonly CustomThumb?: ComponentType<{ readonly value: number }>;
  readonly CustomMark?: ComponentType<SliderMarkProps>;
}

/**
 * Counted in steps of the value, not in directions on the screen: ArrowRight adds a step on an
 * inverted slider too.
 */
const KEY_STEPS: Readonly<Record<string, number>> = {
  ArrowRight: 1,
  ArrowUp: 1,
  ArrowLeft: -1,
  ArrowDown: -1,
  PageUp: 10,
  PageDown: -10,
};

/** A number between two ends, chosen by dragging. It shows `value` as it is given. */
export const Slider = ({
  minimumValue = 0,
  maximumValue = 1,
  value = minimumValue,
  step = SMALLEST_STEP,
  minimumTrackTintColor = background.neutral.solid.default,
  maximumTrackTintColor = background.neutral.active,
  thumbBackgroundColor = background.white,
  thumbBorderColor = border.neutral.tertiary,
  thumbSize = Tokens.size.icon.md,
  trackHeight = 4,
  trackStyle,
  minTrackStyle,
  maxTrackStyle,
  thumbStyle,
  vertical = false,
  inverted = false,
  enabled = true,
  slideOnTap = true,
  onValueChange,
  onSlidingStart,
  onSlidingComplete,
  CustomThumb,
  CustomMark,
  style,
  ...viewProps
}: SliderProps) => {
  const [trackLength, setTrackLength] = useState(0);
  // A ref, because move and release events have to see the change at once, without waiting for a
  // render.
  const isSliding = useRef(false);
  // The last number the owner was told, or the value at the start of a slide.
  const reported = useRef(value);
  const range = {
    minimum: minimumValue,
    maximum: maximumValue,
    step: Math.max(SMALLEST_STEP, step),
  };
  const ratio = getRatio(value, range);
  // Upwards is more; on a lying track, rightwards is.
  const isFromFarEnd = vertical !== inverted;

  // A finger sends many moves within one step; only the first that reaches a new number goes out.
  const report = (next: number): void => {
    if (next === reported.current) return;
    reported.current = next;
    onValueChange?.(next);
  };
  const moveBySteps = (steps: number): void => {
    // Starts again from what the owner really holds. If it had refused an earlier number, that
    // number would still count as reported and a second try would be swallowed.
    reported.current = value;
    report(toStep(value + steps * range.step, range));
  };
  // On a track of 200, a touch at 50 is a share of 0.25. A standing slider counts from the bottom
  // and so takes 0.75; `inverted` swaps this in both directions. The `|| 1` avoids a division by 0
  // before the first layout.
  const getTouchedValue = ({ nativeEvent }: GestureResponderEvent): number => {
    const place = (vertical ? nativeEvent.locationY : nativeEvent.locationX) / (trackLength || 1);
    return getValueAt(isFromFarEnd ? 1 - place : place, range);
  };

  const startSlide = (event: GestureResponderEvent): void => {
    const touched = getTouchedValue(event);
    // Measured as a share of the range. From 0 to 10 with the value at 5, a touch at 5.9 is 0.09
    // away and takes hold, one at 6 is 0.1 away and does not. Equal ends divide by 1 instead of 0.
    const distance = Math.abs(touched - value) / (maximumValue - minimumValue || 1);
    // Leaves `isSliding` false, so the moves and the release of this touch are ignored as well and
    // neither callback is heard.
    if (!slideOnTap && distance >= GRIP) return;
    isSliding.current = true;
    // Set before `report`, so that a touch on the present value starts a slide without announcing
    // a change.
    reported.current = value;
    onSlidingStart?.();
    report(touched);
  };
  const endSlide = (): void => {
    // Release and termination both come here, also for touches that never took hold; completion is
    // told only for a slide that began.
    if (!isSliding.current) return;
    isSliding.current = false;
    onSlidingComplete?.();
  };

  // The cast is needed because the View types of React Native do not know these browser props.
  const keyProps =
    Platform.OS === 'web' && enabled
      ? ({
          tabIndex: 0,
          onKeyDown: (event: KeyboardEvent) => {
            const steps = KEY_STEPS[event.key];
            // Other keys, such as Tab, keep their usual effect.
            if (!steps) return;
            // Arrow and page keys would otherwise scroll the page as well.
            event.preventDefault();
            // Each key press counts as a whole slide, so an owner that saves on completion also
            // hears of keyboard changes.
            onSlidingStart?.();
            moveBySteps(steps);
            onSlidingComplete?.();
          },
        } as object)
      : undefined;

  // The order of the props matters: `viewProps` may replace the accessibility and key props above
  // it, but the layout and touch handlers below it always win. Refusing termination requests keeps
  // a slide going when a parent asks for the touch. At a ratio of 0.3 the segments get 30 and 70,
  // and a reversed direction puts the minimum at the other end.
  return (
    <View
      accessible
      role="slider"
      aria-valuemin={minimumValue}
      aria-valuemax={maximumValue}
      aria-valuenow={value}
      aria-disabled={!enabled}
      accessibilityActions={enabled ? [{ name: 'increment' }, { name: 'decrement' }] : []}
      onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) => {
        onSlidingStart?.();
        // Only two actions are offered, so whatever is not an increment is a step down.
        moveBySteps(nativeEvent.actionName === 'increment' ? 1 : -1);
        onSlidingComplete?.();
      }}
      {...keyProps}
      {...viewProps}
      onLayout={({ nativeEvent }) =>
        setTrackLength(vertical ? nativeEvent.layout.height : nativeEvent.layout.width)
      }
      onStartShouldSetResponder={() => enabled}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        startSlide(event);
        // Else a phone's own list around it takes the finger over.
        return true;
      }}
      onResponderMove={(event) => {
        // Without this check, a touch that was refused at the start would still move the thumb as
        // soon as the finger moved.
        if (isSliding.current) report(getTouchedValue(event));
      }}
      onResponderRelease={endSlide}
      onResponderTerminate={endSlide}
      style={[styles.surface, vertical && styles.vertical, !enabled && styles.disabled, style]}
    >
      <View
        style={[
          styles.track,
          { flexDirection: vertical ? 'column' : 'row' },
          isFromFarEnd && { flexDirection: vertical ? 'column-reverse' : 'row-reverse' },
        ]}
      >
        <TrackSegment
          color={minimumTrackTintColor}
          length={100 * ratio}
          thickness={trackHeight}
          vertical={vertical}
          style={[trackStyle, minTrackStyle]}
        />
        <Thumb
          backgroundColor={thumbBackgroundColor}
          borderColor={thumbBorderColor}
          size={thumbSize}
          value={value}
          CustomThumb={CustomThumb}
          style={thumbStyle}
        />
        <TrackSegment
          color={maximumTrackTintColor}
          length={100 * (1 - ratio)}
          thickness={trackHeight}
          vertical={vertical}
          style={[trackStyle, maxTrackStyle]}
        />
        {CustomMark && (
          <SliderMarks
            CustomMark={CustomMark}
            range={range}
            activeValue={value}
            origin={vertical ? (isFromFarEnd ? 'bottom' : 'top') : isFromFarEnd ? 'right' : 'left'}
          />
        )}
      </View>
    </View>
  );
};

/**
 * These style names and values exist only in browsers, hence the cast and the empty style
 * elsewhere.
 */
const inBrowser = (style: Readonly<Record<string, string>>): ViewStyle =>
  Platform.OS === 'web' ? (style as ViewStyle) : {};

/**
 * The surface has padding only across the direction of sliding. Padding along it would make the
 * measured length and the touch positions differ from the track that is drawn.
 */
const styles = StyleSheet.create({
  surface: {
    // Touches are measured from the left, whatever the language.
    ...layoutDirection('ltr'),
    justifyContent: 'center',
    minHeight: Tokens.size.pressable,
    paddingVertical: Tokens.spacing.md,
    ...inBrowser({ cursor: 'pointer', userSelect: 'none', touchAction: 'none' }),
  },
  vertical: {
    flexDirection: 'row',
    minHeight: 0,
    minWidth: Tokens.size.pressable,
    paddingVertical: 0,
    paddingHorizontal: Tokens.spacing.md,
  },
  disabled: { opacity: 0.5, ...inBrowser({ cursor: 'not-allowed' }) },
  // The surface alone is touched, so that the place of a touch is measured from its edge.
  track: { alignItems: 'center', pointerEvents: 'none' },
});
