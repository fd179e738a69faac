/*
 * Draws a figure with a padlock in front from plain shapes, all in one given colour and white.
 */
import { alpha } from '@/design-system/design/colorRules';
import Svg, { Circle, Path, Rect } from '@/design-system/icons/vector';

interface DeactivatedIllustrationProps {
  /**
   * Used in full for the figure and the lock, and thinned to 0.08 and 0.1 for the two discs
   * behind.
   */
  readonly color: string;
  /**
   * Both width and height. Shapes are laid out on a 320 grid, so at 214 everything shrinks to
   * about two thirds, strokes included.
   */
  readonly size: number;
}

/** Somebody behind a closed lock. */
export const DeactivatedIllustration = ({ color, size }: DeactivatedIllustrationProps) => (
  <Svg viewBox="0 0 320 320" width={size} height={size} aria-hidden>
    <Circle cx={160} cy={160} r={148} fill={alpha(color, 0.08)} />
    <Circle cx={160} cy={160} r={112} fill={alpha(color, 0.1)} />
    <Circle cx={150} cy={122} r={40} fill={color} />
    <Path d="M74 232c0-42 34-66 76-66s76 24 76 66a10 10 0 0 1-10 10H84a10 10 0 0 1-10-10z" fill={color} />
    <Circle cx={220} cy={212} r={48} fill="white" />
    <Path d="M206 206v-12a14 14 0 0 1 28 0v12" fill="none" stroke={color} strokeWidth={7} />
    <Rect x={196} y={205} width={48} height={36} rx={8} fill={color} />
    <Path d="M220 218v10" stroke="white" strokeWidth={6} strokeLinecap="round" />
  </Svg>
);
