import { BaseText } from './BaseText';
import { bodyStyles, type TextType, type TypedTextProps } from './textStyles';

/** Running text, with room between its lines. */
export const Body = ({ type, color, style, ...textProps }: TypedTextProps<TextType>) => (
  <BaseText {...textProps} style={[type && bodyStyles[type], color ? { color } : undefined, style]} />
);
