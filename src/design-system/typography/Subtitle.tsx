/*
 * Draws a bold subtitle in one of three sizes; `color` goes over the type's own colour, and
 * `style` over both.
 */
import { BaseText } from './BaseText';
import { subtitleStyles, type TypedTextProps } from './textStyles';

export const Subtitle = ({
  type,
  color,
  style,
  ...textProps
}: TypedTextProps<keyof typeof subtitleStyles>) => (
  <BaseText {...textProps} style={[type && subtitleStyles[type], color ? { color } : undefined, style]} />
);
