import { BaseText } from './BaseText';
import { fontTokens } from './fontTokens';
import { bodyStyles, type TextType, type TypedTextProps } from './textStyles';

/** Inside another text it takes all but the typeface from there. */
const plain = { fontFamily: fontTokens.family.inter };

/** Running text, with room between its lines. */
export const Body = ({ type, color, style, ...textProps }: TypedTextProps<TextType>) => (
  <BaseText {...textProps} style={[type ? bodyStyles[type] : plain, color ? { color } : undefined, style]} />
);
