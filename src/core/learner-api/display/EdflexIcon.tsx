import { getIconStyle } from '@/design-system/icons/createIcon';
import { disc } from '@/design-system/icons/shapes';
import type { IconProps } from '@/design-system/icons/types';
import Svg, { Path } from '@/design-system/icons/vector';

/** An article of the partner library: an open book on the partner's square. */
export const EdflexIcon = ({ size = 24, style }: IconProps) => (
  <Svg viewBox="0 0 105 105" width={size} height={size} style={getIconStyle(style)} aria-hidden>
    <Path
      d="M12 0h81a12 12 0 0 1 12 12v81a12 12 0 0 1 -12 12h-81a12 12 0 0 1 -12 -12v-81a12 12 0 0 1 12 -12Z"
      fill="#3B3B8D"
    />
    <Path
      d="M52 34c-10 -8 -22 -8 -32 -4v42c10 -4 22 -4 32 4c10 -8 22 -8 32 -4v-42c-10 -4 -22 -4 -32 4Z"
      fill="#fff"
    />
    <Path d={`M50 40h4v32h-4Z${disc(52, 24, 6)}`} fill="#3B3B8D" />
  </Svg>
);
