/*
 * Produces the text components by binding entries of the fontStyle table to one shared StyledText.
 * Two factories do the binding, one for plain text and one for headings, which also sets the role
 * and level for screen readers. StyledText adds the font family, the ink colour and the limit on
 * font scaling. A caller's style is applied last and can override all of the visual defaults.
 */
import { Text, type TextProps, type TextStyle } from 'react-native';
import { ACCESSIBILITY_MAX_FONT_MULTIPLIER, fontTokens } from '@/design-system/typography/fontTokens';
import { fontStyle, getFontWeightStyle } from './fontStyle';
import { colors } from './tokens';

export interface EarlierTextProps extends TextProps {
  readonly color?: string;
}

export interface EarlierHeadingProps extends EarlierTextProps {
  readonly size?: 'big' | 'normal';
}

const INK = colors.neutral.$100;
const fontFamily = fontTokens.family.inter;

/**
 * Props from the caller are spread after allowFontScaling, so a text can switch scaling off. The
 * family and colour follow textStyle in the list, so neither can be changed from the table, only
 * through color or style.
 */
const StyledText = ({
  color = INK,
  textStyle,
  style,
  maxFontSizeMultiplier = ACCESSIBILITY_MAX_FONT_MULTIPLIER,
  ...textProps
}: EarlierTextProps & { readonly textStyle: TextStyle }) => (
  <Text
    allowFontScaling
    maxFontSizeMultiplier={maxFontSizeMultiplier}
    {...textProps}
    style={[textStyle, { fontFamily, color }, style]}
  />
);

/**
 * Call it at module level only. Each call returns a new component type, and React would remount
 * the text if that happened during render.
 */
const createText = (textStyle: TextStyle) => (textProps: EarlierTextProps) => (
  <StyledText {...textProps} textStyle={textStyle} />
);

/**
 * The level gives both the aria-level and the table key: level 2 with 'big' reads heading.$2.big,
 * which is 32 on a line of 48. usualSize is only a default, and the size prop overrides it for a
 * single heading.
 */
const createHeading =
  (level: 1 | 2 | 3 | 4 | 5 | 6, usualSize: 'big' | 'normal') =>
  ({ size = usualSize, ...textProps }: EarlierHeadingProps) => (
    <StyledText
      role="heading"
      aria-level={level}
      {...textProps}
      textStyle={fontStyle.heading[`$${level}`][size]}
    />
  );

/**
 * These start from the smaller of the two sizes: level 1 is 32 here and 42 in the set below.
 */
export const AppHeading1 = createHeading(1, 'normal');
export const AppHeading2 = createHeading(2, 'normal');
export const AppHeading3 = createHeading(3, 'normal');
export const AppHeading4 = createHeading(4, 'normal');
export const AppHeading5 = createHeading(5, 'normal');
export const AppHeading6 = createHeading(6, 'normal');

export const BOHeading1 = createHeading(1, 'big');
export const BOHeading2 = createHeading(2, 'big');
export const BOHeading3 = createHeading(3, 'big');
export const BOHeading4 = createHeading(4, 'big');
export const BOHeading5 = createHeading(5, 'big');
export const BOHeading6 = createHeading(6, 'big');

export const Subtitle1 = createText(fontStyle.subtitle.$1);
export const Subtitle2 = createText(fontStyle.subtitle.$2);
export const Subtitle3 = createText(fontStyle.subtitle.$3);
export const Body1 = createText(fontStyle.body.$1);
export const Body2 = createText(fontStyle.body.$2);
export const Body3 = createText(fontStyle.body.$3);
export const Link1 = createText(fontStyle.link.$1);
export const Link2 = createText(fontStyle.link.$2);
export const Link3 = createText(fontStyle.link.$3);
/**
 * TextButton draws its labels with these three, from big to small.
 */
export const Button1 = createText(fontStyle.button.$1);
export const Button2 = createText(fontStyle.button.$2);
export const Button3 = createText(fontStyle.button.$3);
export const Label1 = createText(fontStyle.label.$1);
export const Label2 = createText(fontStyle.label.$2);
export const Label3 = createText(fontStyle.label.$3);

interface BaseTextProps extends EarlierTextProps {
  /**
   * The line height follows at 1.4 times this: 14 gives about 19.6, 20 gives 28.
   */
  readonly fontSize?: number;
  readonly fontWeight?: TextStyle['fontWeight'];
  /**
   * Handed to getFontWeightStyle, which does not read it, so the text keeps the family set in
   * StyledText.
   */
  readonly fontFamily?: string;
}

/** A text of any size. */
export const BaseText = ({ fontSize = 14, fontWeight = '400', fontFamily, ...textProps }: BaseTextProps) => (
  <StyledText
    {...textProps}
    textStyle={{
      fontSize,
      lineHeight: 1.4 * fontSize,
      ...getFontWeightStyle({ weight: fontWeight, font: fontFamily }),
    }}
  />
);
