/*
 * Draws an envelope in one tint: the body takes the fill colour, white layers of 0.3 and 0.5
 * opacity lighten first the body and then its lower fold, and the flap is painted last, in the
 * full colour again.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { getIconStyle } from '@/design-system/icons/createIcon';
import Svg, { Path } from '@/design-system/icons/vector';

interface PictoProps {
  readonly fill?: string;
  /**
   * Serves as width and height alike, so the drawing stays square: 72 triples the 24-unit view
   * box.
   */
  readonly size?: number;
  readonly style?: StyleProp<ViewStyle>;
}

/** An envelope. Phones take the size of a drawing from itself, not from its style. */
export const LettrePicto = ({ fill = 'black', size = 24, style }: PictoProps) => (
  <Svg viewBox="0 0 24 24" width={size} height={size} style={getIconStyle(style)} aria-hidden>
    <Path d="M3 4h18a2 2 0 0 1 2 2v12a2 2 0 0 1-2 2H3a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2z" fill={fill} />
    <Path
      d="M3 4h18a2 2 0 0 1 2 2v12a2 2 0 0 1-2 2H3a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2z"
      fill="white"
      fillOpacity={0.3}
    />
    <Path
      d="M1.6 19.4 10 11.9a3 3 0 0 1 4 0l8.4 7.5A2 2 0 0 1 21 20H3a2 2 0 0 1-1.4-.6z"
      fill="white"
      fillOpacity={0.5}
    />
    <Path d="M1.6 4.6 10 12.2a3 3 0 0 0 4 0l8.4-7.6A2 2 0 0 0 21 4H3a2 2 0 0 0-1.4.6z" fill={fill} />
  </Svg>
);
