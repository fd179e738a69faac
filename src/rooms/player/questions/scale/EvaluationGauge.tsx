/*
 * Draws a half-circle dial with one wedge for each level and a needle that turns to the chosen
 * one. Wedges are laid out in degrees from left to right, and the needle uses the same division as
 * a share from 0 to 1, so both agree for any number of levels. Without an answer the needle still
 * points at the given level, but in faint ink.
 */
import { useEffect } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { easings } from '@/design-system/earlier/tokens';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import Svg, { Circle, Path } from '@/design-system/icons/vector';
import { Look } from '@/design-system/tokens/look';

interface EvaluationGaugeProps {
  readonly large: boolean;
  /** How many levels there are, the lowest on the left. */
  readonly levels: number;
  readonly level: number;
  /** Without an answer the dial has no colours: nothing is good or bad yet. */
  readonly isChosen: boolean;
}

/** From the lowest level to the highest. Fewer levels leave some out. */
const COLORS = Look.grades;

/**
 * Spreads the levels evenly over the colours, both ends included: with five colours, three levels
 * would take indices 0, 2 and 4. The lower bound of 1 avoids dividing by zero for a single level.
 */
const getColor = (level: number, levels: number): string | undefined =>
  COLORS[Math.round((level * (COLORS.length - 1)) / Math.max(1, levels - 1))];

const WIDTH = 249;
const HEIGHT = 126;
/**
 * Serves as x and y: at 124.5 in a box 126 high, the centre lies near the bottom edge and the
 * upper half fills the box.
 */
const CENTRE = WIDTH / 2;
const RING = 6;
const RADIUS = CENTRE - RING;
const BAND = 44;

/**
 * 0 degrees is on the left, 90 at the top and 180 on the right, because y grows downwards in SVG.
 */
const pointAt = (degrees: number, radius: number): string => {
  const angle = (degrees * Math.PI) / 180;
  return `${CENTRE - radius * Math.cos(angle)} ${CENTRE - radius * Math.sin(angle)}`;
};
/**
 * The flags ask for the short way round, clockwise, so an arc may span 180 degrees at most.
 */
const arc = (from: number, to: number, radius: number): string =>
  `M${pointAt(from, radius)}A${radius} ${radius} 0 0 1 ${pointAt(to, radius)}`;

/**
 * The wedges reach the centre; the white half disc drawn last, with radius 118.5 - 44 = 74.5,
 * covers their inner part and leaves a band.
 */
const Dial = ({ levels, isChosen }: Pick<EvaluationGaugeProps, 'levels' | 'isChosen'>) => (
  <Svg viewBox={`0 0 ${WIDTH} ${HEIGHT}`} width="100%" height="100%" aria-hidden>
    {Array.from({ length: levels }, (_, level) => (
      <Path
        key={`level-${level.toString()}`}
        d={`${arc((level * 180) / levels, ((level + 1) * 180) / levels, RADIUS)}L${CENTRE} ${CENTRE}Z`}
        fill={isChosen ? getColor(level, levels) : Look.color.line}
        stroke="white"
        strokeWidth={2}
      />
    ))}
    <Path d={`${arc(0, 180, RADIUS - BAND)}Z`} fill="white" />
  </Svg>
);

/** The needle turns about its hub, which lies this far below the middle of its drawing. */
const HUB = 46;

/**
 * The hub's y of 110 is 46 below the middle of the 128 high drawing: moving the circle means
 * changing HUB too.
 */
const Needle = ({ ink }: { readonly ink: string }) => (
  <Svg viewBox="0 0 36 128" width={36} height={128} aria-hidden>
    <Path d="M18 6L25 108H11Z" fill={ink} stroke={ink} strokeWidth={1.5} strokeLinejoin="round" />
    <Circle cx={18} cy={110} r={13} fill="white" stroke={ink} strokeWidth={7} />
  </Svg>
);

export const EvaluationGauge = ({ large, levels, level, isChosen }: EvaluationGaugeProps) => {
  // Half a level is added to point at the middle of a wedge: level 0 of 5 gives 0.1, which is -72
  // degrees.
  const share = (level + 0.5) / Math.max(1, levels);
  const shownShare = useAnimationValue(share);
  // A new level stops the running turn before the next one starts, so two never pull at the same
  // value.
  useEffect(() => {
    const turning = timing(shownShare, {
      toValue: share,
      duration: 300,
      easing: easings.easeInOut,
      useNativeDriver: canUseNativeDriver,
    });
    turning.start();
    return () => turning.stop();
  }, [shownShare, share]);
  const rotate = shownShare.interpolate({ inputRange: [0, 1], outputRange: ['-90deg', '90deg'] });
  return (
    <View style={large ? styles.largeDial : styles.dial}>
      <Dial levels={levels} isChosen={isChosen} />
      <Animated.View
        style={[styles.needle, { transform: [{ translateY: HUB }, { rotate }, { translateY: -HUB }] }]}
      >
        <Needle ink={isChosen ? Look.color.text : Look.color.faint} />
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  dial: { width: 310, maxWidth: '100%', height: 157, alignItems: 'center' },
  largeDial: { width: 340, maxWidth: '100%', height: 172, alignItems: 'center' },
  needle: { position: 'absolute', bottom: -18 },
});
