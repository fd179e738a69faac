import { BaseText } from './BaseText';
import { labelStyles, type TextType, type TypedTextProps } from './textStyles';

/** The text of a control: one line, more only in a large font. */
export const Label = ({ type, color, style, ...textProps }: TypedTextProps<TextType>) => (
  <BaseText
    {...textProps}
    numberOfLines={1}
    style={[type && labelStyles[type], color ? { color } : undefined, style]}
  />
);
