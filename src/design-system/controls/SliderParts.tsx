/*
 * Holds the drawn parts of a slider: the two track segments, the thumb and the optional marks.
 * They keep no state and handle no touches. Segments divide the free room in proportion to their
 * lengths, while thumb and marks hang centred on boxes without size, so that a thumb of any size
 * leaves the proportions alone.
 */
import type { ComponentType } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Tokens } from '@/design-system/tokens/tokens';
import { getRatio, type SliderRange } from './sliderValues';

interface TrackSegmentProps {
  readonly color: string;
  /** From 0 to 100, in proportion to the other segment. */
  readonly length: number;
  readonly thickness: number;
  readonly vertical: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * With a basis of 0, lengths of 30 and 70 divide the room 3 to 7, and a length of 0 vanishes.
 * `style` comes last and may override the thickness or colour.
 */
export const TrackSegment = ({ color, length, thickness, vertical, style }: TrackSegmentProps) => (
  <View
    style={[
      { flexGrow: length, flexBasis: 0, backgroundColor: color, borderRadius: thickness / 2 },
      vertical ? { width: thickness } : { height: thickness },
      style,
    ]}
  />
);

/**
 * A `CustomThumb` receives only the value; size, colours and `style` apply to the built-in thumb.
 */
interface ThumbProps {
  readonly backgroundColor: string;
  readonly borderColor: string;
  readonly size: number;
  readonly value: number;
  readonly CustomThumb?: ComponentType<{ readonly value: number }>;
  readonly style?: StyleProp<ViewStyle>;
}

/** Takes no room of its own between the two segments, so that its middle marks the value. */
export const Thumb = ({ backgroundColor, borderColor, size, value, CustomThumb, style }: ThumbProps) => (
  <View style={styles.anchor}>
    {CustomThumb ? (
      <CustomThumb value={value} />
    ) : (
      <View
        style={[
          styles.thumb,
          { width: size, height: size, borderRadius: size / 2, backgroundColor, borderColor },
          style,
        ]}
      />
    )}
  </View>
);

/**
 * `isActive` is true only for the mark exactly at the value, not for those already passed.
 */
export interface SliderMarkProps {
  readonly value: number;
  readonly isActive: boolean;
}

interface MarksProps {
  readonly CustomMark: ComponentType<SliderMarkProps>;
  readonly range: SliderRange;
  readonly activeValue: number;
  /** The side of the slider from which the marks are placed. */
  readonly origin: 'left' | 'right' | 'top' | 'bottom';
}

/** A mark at each step. */
export const SliderMarks = ({ CustomMark, range, activeValue, origin }: MarksProps) => {
  // From 0 to 0.3 by 0.1 the division gives 2.9999999999999996, which would lose the last mark;
  // the small addition saves it and gives 4. From 0 to 10 by 3 the marks end at 9.
  const count = Math.floor((range.maximum - range.minimum) / range.step + 1e-9) + 1;
  // A maximum below the minimum can make the count negative, which `Array.from` would not refuse
  // but which is held at 0 here: no marks.
  return Array.from({ length: Math.max(0, count) }, (_, index) => {
    // Rounds off what multiplying leaves behind: 3 * 0.1 is 0.30000000000000004 and would not
    // equal an active value of 0.3.
    const value = Number((range.minimum + index * range.step).toFixed(10));
    return (
      <View key={value} style={[styles.mark, { [origin]: `${getRatio(value, range) * 100}%` }]}>
        <CustomMark value={value} isActive={value === activeValue} />
      </View>
    );
  });
};

/**
 * Content spills evenly out of the boxes without size. `flexShrink: 0` keeps the thumb from being
 * squeezed into its anchor.
 */
const styles = StyleSheet.create({
  anchor: {
    width: 0,
    height: 0,
    zIndex: 2,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'visible',
  },
  thumb: { flexShrink: 0, borderWidth: 2, ...Tokens.shadow.soft },
  mark: {
    position: 'absolute',
    width: 0,
    height: 0,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'visible',
  },
});
