import { useEffect } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { colors, easings } from '@/design-system/earlier/tokens';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import Svg, { Circle, Path } from '@/design-system/icons/vector';
import { Look } from '@/design-system/tokens/look';

interface EvaluationGaugeProps {
  readonly large: boolean;
  /** From 0 on the left to 3 on the right. */
  readonly level: number;
}

const LIGHT = Look.color.softLine;
const DARK = Look.color.text;
const SECTORS = ['#AF1744', '#B67E4A', '#E49D5C', '#0FB781'];
const ANGLES = { inputRange: [0, 1, 2, 3], outputRange: ['-72deg', '-25deg', '25deg', '72deg'] };

const WIDTH = 249;
const HEIGHT = 126;
const CENTRE = WIDTH / 2;
const RING = 6;
const RADIUS = CENTRE - RING;
const BAND = 28.5;

const pointAt = (degrees: number, radius: number): string => {
  const angle = (degrees * Math.PI) / 180;
  return `${CENTRE - radius * Math.cos(angle)} ${CENTRE - radius * Math.sin(angle)}`;
};
const arc = (from: number, to: number, radius: number): string =>
  `M${pointAt(from, radius)}A${radius} ${radius} 0 0 1 ${pointAt(to, radius)}`;

const Dial = () => (
  <Svg viewBox={`0 0 ${WIDTH} ${HEIGHT}`} width="100%" height="100%" aria-hidden>
    <Path d={`${arc(0, 180, RADIUS)}Z`} fill={LIGHT} />
    {SECTORS.map((color, index) => (
      <Path
        key={color}
        d={`${arc(index * 45, (index + 1) * 45, RADIUS)}L${CENTRE} ${CENTRE}Z`}
        fill={color}
        opacity={0.8}
      />
    ))}
    <Path
      d={arc(0, 180, RADIUS - BAND / 2)}
      fill="none"
      stroke={colors.neutral.$100}
      strokeWidth={BAND}
      opacity={0.2}
    />
    <Path d={arc(0, 180, CENTRE - RING / 2)} fill="none" stroke={DARK} strokeWidth={RING} />
  </Svg>
);

/** The needle turns about its hub, which lies this far below the middle of its drawing. */
const HUB = 46;

const Needle = () => (
  <Svg viewBox="0 0 36 128" width={36} height={128} aria-hidden>
    <Path d="M18 6L25 108H11Z" fill={LIGHT} stroke={DARK} strokeWidth={1.5} strokeLinejoin="round" />
    <Circle cx={18} cy={110} r={13} fill="white" stroke={DARK} strokeWidth={7} />
  </Svg>
);

export const EvaluationGauge = ({ large, level }: EvaluationGaugeProps) => {
  const shownLevel = useAnimationValue(level);
  useEffect(() => {
    const turning = timing(shownLevel, {
      toValue: level,
      duration: 625,
      easing: easings.easeInOut,
      useNativeDriver: canUseNativeDriver,
    });
    turning.start();
    return () => turning.stop();
  }, [shownLevel, level]);
  const rotate = shownLevel.interpolate({ ...ANGLES, extrapolate: 'clamp' });
  return (
    <View style={large ? styles.largeDial : styles.dial}>
      <Dial />
      <Animated.View
        style={[styles.needle, { transform: [{ translateY: HUB }, { rotate }, { translateY: -HUB }] }]}
      >
        <Needle />
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  dial: { width: 310, maxWidth: '100%', height: 157, alignItems: 'center' },
  largeDial: { width: 340, maxWidth: '100%', height: 172, alignItems: 'center' },
  needle: { position: 'absolute', bottom: -18 },
});
