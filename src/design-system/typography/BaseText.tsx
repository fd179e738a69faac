import { Text, type TextProps } from 'react-native';
import {
  ACCESSIBILITY_MAX_FONT_MULTIPLIER,
  BAR_MAX_FONT_MULTIPLIER,
  useIsLargeFontSizeEnabled,
} from './fontTokens';

const LARGE_FONT_LINES = 4;

/** Every newer text: it grows with the user's font size, and then may take more lines than it was given. */
export const BaseText = ({
  numberOfLines,
  allowFontScaling = true,
  maxFontSizeMultiplier = ACCESSIBILITY_MAX_FONT_MULTIPLIER,
  ...textProps
}: TextProps) => {
  const isInBar = Number(maxFontSizeMultiplier) <= BAR_MAX_FONT_MULTIPLIER;
  // A bar has no more room for lines than for letters.
  const isLargeFont = useIsLargeFontSizeEnabled() && !isInBar;
  return (
    <Text
      {...textProps}
      allowFontScaling={allowFontScaling}
      maxFontSizeMultiplier={maxFontSizeMultiplier}
      numberOfLines={isLargeFont && numberOfLines ? Math.max(numberOfLines, LARGE_FONT_LINES) : numberOfLines}
    />
  );
};
