/*
 * Draws a switch from `isChecked` and slides its knob when that changes. One animated number, 0
 * for off and 1 for on, drives both the place of the knob and the opacity of the coloured layer,
 * so the two stay in step. The layers lie in the order they are written: colour, marks, edge, and
 * the knob over them.
 */
import { useEffect } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { ContrastEdge } from '@/design-system/accessibility/ContrastEdge';
import { easings } from '@/design-system/earlier/tokens';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { CircleIcon } from '@/design-system/icons/general/CircleIcon';
import { Tokens } from '@/design-system/tokens/tokens';

const { background, icon } = Tokens.color;

export type SwitchSize = 'large' | 'medium';

/**
 * `end` is the left edge of the knob when on, and leaves the same gap as `KNOB_START`: 56 - 28 - 2
 * = 26 for large, 44 - 20 - 2 = 22 for medium. A change of width or knob needs a new `end`.
 */
const SIZES = {
  large: { width: 56, height: 32, knob: 28, end: 26, bar: 12, circle: 16 },
  medium: { width: 44, height: 24, knob: 20, end: 22, bar: 10, circle: 14 },
} as const satisfies Record<SwitchSize, unknown>;

/**
 * Equal to the gap above and below the knob, (32 - 28) / 2 = 2 and (24 - 20) / 2 = 2, so the knob
 * has the same margin on its sides.
 */
const KNOB_START = 2;
const DURATION = 200;

interface SwitchTrackProps {
  readonly isChecked: boolean;
  readonly isDisabled?: boolean;
  readonly size?: SwitchSize;
  readonly color?: string;
}

/** The drawn switch alone: a bar shows where it is on, a circle where it is off. What holds it takes the press. */
export const SwitchTrack = ({
  isChecked,
  isDisabled = false,
  size = 'large',
  color = background.neutral.solid.default,
}: SwitchTrackProps) => {
  const { width, height, knob, end, bar, circle } = size === 'medium' ? SIZES.medium : SIZES.large;
  const position = useAnimationValue(isChecked ? 1 : 0);
  // Runs after the first render too, where the target is the value that `position` was given at
  // the start.
  useEffect(() => {
    const slide = timing(position, {
      toValue: isChecked ? 1 : 0,
      duration: DURATION,
      easing: easings.snapEase,
      useNativeDriver: canUseNativeDriver,
    });
    slide.start();
    // A change in the middle of a slide stops the running animation before the next one starts, so
    // two never drive `position` at once.
    return () => slide.stop();
  }, [position, isChecked]);

  // Halfway, at 0.5, the knob of the large switch stands at 2 + 0.5 * 24 = 14.
  const translateX = position.interpolate({ inputRange: [0, 1], outputRange: [KNOB_START, end] });
  // Undefined while enabled, which lets both marks fall back to white.
  const markColor = isDisabled ? icon.misc.switch.disabled : undefined;
  // A disabled switch leaves out the coloured layer, so the place of the knob and the mark it
  // leaves bare tell on from off. The knob's border is half its side, so the borders meet in the
  // middle and cover it whole.
  return (
    <View style={[styles.track, { width, height }, isDisabled && styles.disabledTrack]}>
      {!isDisabled && <Animated.View style={[styles.on, { opacity: position, backgroundColor: color }]} />}
      <View style={[styles.half, styles.left]}>
        <View style={[styles.bar, { height: bar, backgroundColor: markColor ?? icon.white }]} />
      </View>
      <View style={[styles.half, styles.right]}>
        <CircleIcon size={circle} color={markColor ?? icon.white} style={styles.circle} />
      </View>
      <ContrastEdge width={1} radius={Tokens.radius.rounded} />
      <Animated.View
        style={[
          styles.knob,
          {
            width: knob,
            height: knob,
            borderWidth: knob / 2,
            top: (height - knob) / 2,
            transform: [{ translateX }],
          },
          isDisabled && styles.disabledKnob,
        ]}
      />
    </View>
  );
};

// Left and right as they are, whatever the language: the marks have to lie under the ways of the knob.
const styles = StyleSheet.create({
  track: {
    overflow: 'hidden',
    borderRadius: Tokens.radius.rounded,
    backgroundColor: background.misc.switch.default_off,
  },
  disabledTrack: { backgroundColor: background.misc.switch.disabled },
  on: StyleSheet.absoluteFill,
  half: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    width: '50%',
    alignItems: 'center',
    justifyContent: 'center',
  },
  left: { left: 0 },
  right: { right: 0 },
  bar: { width: 1, marginLeft: 2 },
  circle: { marginRight: 2 },
  knob: {
    position: 'absolute',
    left: 0,
    // Fills the knob in the system's contrast themes.
    borderColor: 'transparent',
    borderRadius: Tokens.radius.rounded,
    backgroundColor: background.white,
  },
  disabledKnob: { backgroundColor: background.disabled },
});
