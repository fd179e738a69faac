import { memo } from 'react';
import { getIconStyle } from '../createIcon';
import type { IconProps } from '../types';
import Svg, { Path } from '../vector';

/** Two languages: it has one drawing and its own colour. */
export const TvlDeeplIcon = memo(({ color = '#100B2D', size = 24, style }: Omit<IconProps, 'weight'>) => (
  <Svg viewBox="0 0 256 256" width={size} height={size} style={getIconStyle(style)} aria-hidden>
    <Path
      d="M28 60H132M80 36V60M108 60C104 108 76 144 32 160M56 100C72 128 96 148 124 156M128 220L176 112L224 220M144 184H208"
      fill="none"
      stroke={color}
      strokeWidth={16}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
));
