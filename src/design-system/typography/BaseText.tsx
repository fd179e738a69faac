import { Text, type TextProps } from 'react-native';
import { ACCESSIBILITY_MAX_FONT_MULTIPLIER, useIsLargeFontSizeEnabled } from './fontTokens';

const LARGE_FONT_LINES = 4;

/** Every newer text: it grows with the user's font size, and then may take more lines than it was given. */
export const BaseText = ({ numberOfLines, allowFontScaling = true, ...textProps }: TextProps) => {
  const isLargeFont = useIsLargeFontSizeEnabled();
  return (
    <Text
      {...textProps}
      allowFontScaling={allowFontScaling}
      maxFontSizeMultiplier={ACCESSIBILITY_MAX_FONT_MULTIPLIER}
      numberOfLines={isLargeFont && numberOfLines ? Math.max(numberOfLines, LARGE_FONT_LINES) : numberOfLines}
    />
  );
};
