/*
 * Draws a page icon from vector shapes on a grid of 48 by 48, which scales with the size of the
 * image. `fill` colours both the page and the tick, while the lines, the box and the signature are
 * white, so the tick looks cut out of the box. Screen readers are told to pass over it.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { getIconStyle } from '@/design-system/icons/createIcon';
import Svg, { Path, Rect } from '@/design-system/icons/vector';
import { pictogramDefaultSize } from '@/rooms/auth/login/steps/pictogramDefaultSize';

interface CguPictoProps {
  readonly fill?: string;
  readonly style?: StyleProp<ViewStyle>;
}

/** A document with a ticked box and a signature. */
export const CguPicto = ({ fill = 'black', style }: CguPictoProps) => (
  <Svg viewBox="0 0 48 48" style={getIconStyle([pictogramDefaultSize, style])} aria-hidden>
    <Path d="M10 2h20l10 10v30a4 4 0 0 1-4 4H10a4 4 0 0 1-4-4V6a4 4 0 0 1 4-4z" fill={fill} />
    <Path d="M30 2l10 10H32a2 2 0 0 1-2-2z" fill="white" fillOpacity={0.45} />
    <Path d="M12 15h14M12 21h22" stroke="white" strokeWidth={2} strokeLinecap="round" />
    <Rect x={12} y={27} width={8} height={8} rx={1.5} fill="white" />
    <Path
      d="m14 31 1.6 1.7 2.8-3.3"
      fill="none"
      stroke={fill}
      strokeWidth={1.4}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Path
      d="M24 38c2-5 4-5 4-1s2 1 3-1 2 1 4 1"
      fill="none"
      stroke="white"
      strokeWidth={1.5}
      strokeLinecap="round"
    />
  </Svg>
);
