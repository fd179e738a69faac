/*
 * Draws a rounded bar with four white asterisks, hidden from screen readers. The caller may set
 * the colour of the bar and add a style after the default size.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { getIconStyle } from '@/design-system/icons/createIcon';
import Svg, { Path, Rect } from '@/design-system/icons/vector';
import { pictogramDefaultSize } from './pictogramDefaultSize';

interface AsteriskIconProps {
  readonly fill?: string;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * The centres stand 27 apart and leave 24 free at both ends of the 129 wide view box. The rays of
 * the first run from 15.3 to 32.7.
 */
const CENTRES = [24, 51, 78, 105];

/** Six rays around a centre. */
const drawAsterisk = (x: number): string => `M${x} 19v20M${x - 8.7} 24l17.4 10M${x - 8.7} 34l17.4 -10`;

/** A field with a hidden password. */
export const AsteriskIcon = ({ fill = 'black', style }: AsteriskIconProps) => (
  <Svg viewBox="0 0 129 58" style={getIconStyle([pictogramDefaultSize, style])} aria-hidden>
    <Rect x={0} y={4} width={129} height={50} rx={14} fill={fill} />
    {CENTRES.map((x) => (
      <Path key={x} d={drawAsterisk(x)} stroke="white" strokeWidth={4} strokeLinecap="round" />
    ))}
  </Svg>
);
