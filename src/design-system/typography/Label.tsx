import { BaseText } from './BaseText';
import { labelStyles, type TextType, type TypedTextProps } from './textStyles';

/** The text of a control: one line unless it says otherwise, more in a large font. */
export const Label = ({ type, color, style, numberOfLines = 1, ...textProps }: TypedTextProps<TextType>) => (
  <BaseText
    {...textProps}
    numberOfLines={numberOfLines}
    style={[type && labelStyles[type], color ? { color } : undefined, style]}
  />
);
