/*
 * Draws an envelope in layers whose order matters: the back, the white letter, the tick on it,
 * then the front, which covers the lower part of the letter, and last a faint white flap. The
 * back, the tick and the front share one colour, so a single prop tints the picture. Screen
 * readers skip it.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { getIconStyle } from '@/design-system/icons/createIcon';
import Svg, { Path } from '@/design-system/icons/vector';
import { Look } from '@/design-system/tokens/look';
import { pictogramDefaultSize } from './pictogramDefaultSize';

interface EmailSentIconProps {
  /**
   * The letter stays white whatever is given, so a pale colour makes the tick hard to see.
   */
  readonly fill?: string;
  readonly style?: StyleProp<ViewStyle>;
}

/** An open envelope with a letter whose content is confirmed. */
export const EmailSentIcon = ({ fill = Look.color.text, style }: EmailSentIconProps) => (
  <Svg viewBox="0 0 24 24" style={getIconStyle([pictogramDefaultSize, style])} aria-hidden>
    <Path d="M2 10 11 2.6a1.6 1.6 0 0 1 2 0L22 10v10a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2z" fill={fill} />
    <Path d="M5 6.5A1.5 1.5 0 0 1 6.5 5h11A1.5 1.5 0 0 1 19 6.5V17H5z" fill="white" />
    <Path
      d="m9 10.6 2.2 2.2 4-4.3"
      fill="none"
      stroke={fill}
      strokeWidth={1.6}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Path d="M2 10.5l8.9 6.3a2 2 0 0 0 2.2 0L22 10.5V20a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2z" fill={fill} />
    <Path
      d="M2.6 21.4 10.6 15.5a2.4 2.4 0 0 1 2.8 0l8 5.9A2 2 0 0 1 20 22H4a2 2 0 0 1-1.4-.6z"
      fill="white"
      fillOpacity={0.3}
    />
  </Svg>
);
