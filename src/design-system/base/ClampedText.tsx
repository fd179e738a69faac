/*
 * Draws a Text that is limited twice: by numberOfLines, and on the web also by line-clamp styles.
 * The caller's style comes last and can override both the font and the clamp.
 */
import { Platform, Text, type TextProps, type TextStyle } from 'react-native';
import { Tokens } from '@/design-system/tokens/tokens';

interface ClampedTextProps extends TextProps {
  readonly lineHeight?: number;
}

/**
 * Two lines of 20 give a maxHeight of 40; without either number there is no maxHeight.
 */
const getClampStyle = (numberOfLines?: number, lineHeight?: number): TextStyle =>
  ({
    display: '-webkit-inline-box',
    overflow: 'hidden',
    textOverflow: 'ellipsis',
    WebkitBoxOrient: 'vertical',
    WebkitLineClamp: numberOfLines,
    maxHeight: numberOfLines && lineHeight ? numberOfLines * lineHeight : undefined,
  }) as unknown as TextStyle;

/** A text cut to a number of lines, in every browser. */
export const ClampedText = ({ numberOfLines, lineHeight, style, ...textProps }: ClampedTextProps) => (
  <Text
    {...textProps}
    numberOfLines={numberOfLines}
    style={[
      Platform.OS === 'web' && getClampStyle(numberOfLines, lineHeight),
      { fontFamily: Tokens.font.family.inter, lineHeight },
      style,
    ]}
  />
);
