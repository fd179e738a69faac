import { StyleSheet, View, type ViewStyle } from 'react-native';
import { isMotionReduced } from '@/platform/reducedMotion/reducedMotion';
import { type RippleProps, rippleStyles, STRONGEST, WAVE } from './rippleMotion';

const KEYFRAMES = {
  '0%': { opacity: 0, transform: 'scale(0)' },
  '50%': { opacity: STRONGEST, transform: 'scale(0.5)' },
  '100%': { opacity: 0, transform: 'scale(1)' },
};

/** The browser's own styles, which the phone's types do not know. It moves the discs by itself. */
const getMotion = (delay: number): ViewStyle =>
  ({
    animationKeyframes: KEYFRAMES,
    animationDuration: `${WAVE}ms`,
    animationDelay: `${delay}ms`,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
    animationFillMode: 'backwards',
  }) as ViewStyle;

const styles = StyleSheet.create({ first: getMotion(0), second: getMotion(WAVE / 2) });

/** Somebody is awaited, or something is on now. */
export const Ripple = ({ size, color }: RippleProps) => (
  <View aria-hidden style={{ width: size, height: size }}>
    {[styles.first, styles.second].map((motion, index) => (
      <View
        // biome-ignore lint/suspicious/noArrayIndexKey: the two discs never change places.
        key={index}
        style={[
          rippleStyles.disc,
          { borderRadius: size / 2, backgroundColor: color },
          isMotionReduced() ? { opacity: STRONGEST / 2 } : motion,
        ]}
      />
    ))}
  </View>
);
