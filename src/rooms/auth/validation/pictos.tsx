/*
 * Draws the two pictures of the validation screens as vector shapes. Each takes one colour, or the
 * text colour by default, and lays translucent white over its left half to get a second tone. Both
 * are hidden from screen readers, so the texts beside them must say everything that matters.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { getIconStyle } from '@/design-system/icons/createIcon';
import Svg, { Circle, Path } from '@/design-system/icons/vector';
import { Look } from '@/design-system/tokens/look';
import { pictogramDefaultSize } from '@/rooms/auth/login/steps/pictogramDefaultSize';

interface PictoProps {
  /**
   * Colours the outline shape, and in the shield also the tick, which has to stand out from the
   * white circle under it.
   */
  readonly fill?: string;
  /**
   * Listed after pictogramDefaultSize, so that a caller can give its own width and height.
   */
  readonly style?: StyleProp<ViewStyle>;
}

/** A message with a code. */
export const CodePicto = ({ fill = Look.color.text, style }: PictoProps) => (
  <Svg viewBox="0 0 24 16" style={getIconStyle([pictogramDefaultSize, style])} aria-hidden>
    <Path d="M3 0h18a3 3 0 0 1 3 3v7a3 3 0 0 1-3 3H8l-4 3v-3H3a3 3 0 0 1-3-3V3a3 3 0 0 1 3-3z" fill={fill} />
    <Path d="M3 0h9v13H8l-4 3v-3H3a3 3 0 0 1-3-3V3a3 3 0 0 1 3-3z" fill="white" fillOpacity={0.2} />
    {[6, 12, 18].map((x) => (
      <Path
        key={x}
        d={`M${x} 4.5v4M${x - 1.75} 5.5l3.5 2M${x - 1.75} 7.5l3.5 -2`}
        stroke="white"
        strokeWidth={0.9}
        strokeLinecap="round"
      />
    ))}
  </Svg>
);

/** A shield over what is safe. */
export const SecurityPicto = ({ fill = Look.color.text, style }: PictoProps) => (
  <Svg viewBox="0 0 20 24" style={getIconStyle([pictogramDefaultSize, style])} aria-hidden>
    <Path d="M10 0l10 3.5v8.5c0 5.5-4 9.8-10 12C4 21.8 0 17.5 0 12V3.5z" fill={fill} />
    <Path d="M10 0v24C4 21.8 0 17.5 0 12V3.5z" fill="white" fillOpacity={0.25} />
    <Circle cx={10} cy={11.5} r={5} fill="white" />
    <Path
      d="m7.7 11.6 1.6 1.7 3-3.4"
      fill="none"
      stroke={fill}
      strokeWidth={1.4}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
