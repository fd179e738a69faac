/*
 * Draws one of a fixed set of faces and moves it by a single animated value that the caller owns.
 * The face number picks an entry of a table: its path strings draw brows and mouth, and its lists
 * of frames become interpolations of that value, which turn, lift and swell the head and squeeze
 * the eyes. Nothing here starts an animation, so the face stands still as long as the value does.
 */
import { Animated, StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from '@/design-system/icons/vector';
import { Look } from '@/design-system/tokens/look';

const INK = '#3D3D55';
const RED = '#F66D49';
const SKIN = '#FBB847';
const LIGHT_SKIN = '#FFD372';

/**
 * One row of the table. Each list of frames needs at least two entries, because they are spread
 * over the act by dividing by the length less one.
 */
interface Face {
  readonly brows: string;
  readonly mouth: string;
  /** An open mouth shows its inside. */
  readonly isOpen?: boolean;
  readonly hasCheeks?: boolean;
  /** How the head moves while the face acts: evenly over the act, it starts and ends at rest. */
  readonly turn?: readonly number[];
  /**
   * Shifts in layout units, not in those of the canvas, so they don't grow with the size of the
   * face. Below 0 is up.
   */
  readonly lift?: readonly number[];
  readonly swell?: readonly number[];
  /**
   * Height of the eyes as a factor: 0.1 is almost shut. In [1, 0.1, 1, 1, 0.1, 1] they shut at 0.2
   * and at 0.8 of the act.
   */
  readonly blink?: readonly number[];
}

/** From unhappy to delighted, on a canvas of 200 by 200. */
const FACES: readonly Face[] = [
  { brows: 'M52 78L82 66M148 78L118 66', mouth: 'M64 146Q100 112 136 146', turn: [0, -9, 9, -9, 9, 0] },
  {
    brows: 'M54 74L82 67M146 74L118 67',
    mouth: 'M70 140Q100 122 130 140',
    lift: [0, 6, 6, 0],
    turn: [0, 7, 7, 0],
  },
  { brows: 'M56 66H82M144 66H118', mouth: 'M70 134H130', blink: [1, 0.1, 1, 1, 0.1, 1] },
  {
    brows: 'M54 66Q68 58 82 66M146 66Q132 58 118 66',
    mouth: 'M66 126Q100 156 134 126',
    lift: [0, 8, 0, 8, 0],
  },
  {
    brows: 'M52 62Q68 48 84 62M148 62Q132 48 116 62',
    mouth: 'M58 118H142Q138 162 100 162Q62 162 58 118Z',
    isOpen: true,
    hasCheeks: true,
    lift: [0, -14, 0, -14, 0],
    swell: [1, 1.06, 0.97, 1.06, 1],
  },
];

export const FACE_COUNT = FACES.length;
/**
 * A place in the table above, the face with the straight mouth. It has to move along when faces
 * are added before it or reordered.
 */
export const NEUTRAL_FACE = 2;

interface SatisfactionFaceProps {
  readonly face: number;
  readonly size: number;
  /** How far the face is in its act, from 0 to 1. */
  readonly act: Animated.Value;
  /** Nobody has said anything yet. */
  readonly isPale?: boolean;
}

/**
 * Two equal frames make a movement that stays put. A single one would divide by zero when the
 * frames are spread.
 */
const REST = [0, 0];
const NATURAL = [1, 1];

export const SatisfactionFace = ({ face, size, act, isPale = false }: SatisfactionFaceProps) => {
  // Numbers beyond the table get the nearest face: -2 becomes 0 and 7 becomes 4. A number that is
  // no whole one finds no entry, and nothing is drawn.
  const drawing = FACES[Math.min(Math.max(0, face), FACE_COUNT - 1)];
  if (!drawing) return null;
  // Spreads the frames evenly from 0 to 1. Six frames stand at 0, 0.2, 0.4, 0.6, 0.8 and 1, so a
  // turn of [0, -9, ...] is at -4.5 degrees when the act is at 0.1.
  const follow = <Value extends number | string>(values: readonly Value[]) =>
    act.interpolate({
      inputRange: values.map((_value, index) => index / (values.length - 1)),
      outputRange: values,
    });
  const {
    brows,
    mouth,
    isOpen,
    hasCheeks,
    turn = REST,
    lift = REST,
    swell = NATURAL,
    blink = NATURAL,
  } = drawing;
  const canvas = { viewBox: '0 0 200 200', width: size, height: size, 'aria-hidden': true };
  return (
    <Animated.View
      style={{
        width: size,
        height: size,
        transform: [
          { translateY: follow(lift) },
          { rotate: follow(turn.map((degrees) => `${degrees}deg`)) },
          { scale: follow(swell) },
        ],
      }}
    >
      <Svg {...canvas}>
        <Circle cx={100} cy={100} r={88} fill={isPale ? Look.color.line : SKIN} />
        <Circle cx={95} cy={93} r={76} fill={isPale ? Look.color.softLine : LIGHT_SKIN} />
        {hasCheeks && (
          <>
            <Circle cx={46} cy={112} r={12} fill={RED} opacity={0.5} />
            <Circle cx={154} cy={112} r={12} fill={RED} opacity={0.5} />
          </>
        )}
        <Path d={brows} stroke={INK} strokeWidth={6} strokeLinecap="round" fill="none" />
        <Path
          d={mouth}
          stroke={INK}
          strokeWidth={isOpen ? 0 : 8}
          strokeLinecap="round"
          fill={isOpen ? INK : 'none'}
        />
        {isOpen && <Path d="M72 119H128V127Q128 130 125 130H75Q72 130 72 127Z" fill="white" />}
        {isOpen && <Path d="M76 152Q100 134 124 152Q114 161 100 161Q86 161 76 152Z" fill={RED} />}
      </Svg>
      <Animated.View style={[styles.eyes, { transform: [{ scaleY: follow(blink) }] }]}>
        {[34, 66].map((left) => (
          <View
            key={left}
            style={[
              styles.eye,
              { left: `${left}%`, width: size * 0.09, height: size * 0.12, marginLeft: -size * 0.045 },
            ]}
          />
        ))}
      </Animated.View>
    </Animated.View>
  );
};

/**
 * The strip of the eyes is 12% high, just like an eye, so a blink closes each eye about its own
 * middle. The negative margin of half an eye's width centres the eyes at 34% and 66%.
 */
const styles = StyleSheet.create({
  eyes: { position: 'absolute', top: '38%', left: 0, right: 0, height: '12%' },
  eye: { position: 'absolute', borderRadius: Look.corner.round, backgroundColor: INK },
});
