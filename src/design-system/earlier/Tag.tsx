/*
 * Draws a small rounded label with an optional icon before its text. The size picks one row of
 * measures, and the variant decides which colour goes to the background and which to the content.
 * It handles no presses, and containerStyle comes last, so it can override the computed padding
 * and background.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { getColorScale } from '@/design-system/design/colorRules';
import type { IconComponent, IconProps } from '@/design-system/icons/types';
import { fontTokens } from '@/design-system/typography/fontTokens';
import type { EarlierSize } from './buttonLooks';
import { fontStyle } from './fontStyle';

interface TagProps {
  readonly children?: string;
  readonly size?: EarlierSize;
  readonly variant?: 'primary' | 'secondary';
  readonly color: string;
  /**
   * Content colour of the primary variant; the secondary one draws its content in color and
   * ignores this.
   */
  readonly secondaryColor?: string;
  readonly backgroundColor?: string;
  readonly Icon?: IconComponent;
  readonly iconWeight?: IconProps['weight'];
  readonly containerStyle?: StyleProp<ViewStyle>;
}

/**
 * iconOnly padding makes a tag without text as wide as it is high: big gives 6 + 18 + 6 = 30,
 * medium 4 + 16 + 4 = 24, small 2 + 14 + 2 = 18. A change to one number in a row needs the others
 * checked.
 */
const SIZES = {
  big: { minHeight: 30, iconSize: 18, withLabel: 8, iconOnly: 6, text: fontStyle.label.$1 },
  medium: { minHeight: 24, iconSize: 16, withLabel: 8, iconOnly: 4, text: fontStyle.label.$2 },
  small: { minHeight: 18, iconSize: 14, withLabel: 4, iconOnly: 2, text: fontStyle.label.$3 },
} as const;

/** The tint stands a fifth of the way from white to the colour. */
const TINT = 10;

/**
 * The default background reads variant and color, so both must stay before it in the parameter
 * list.
 */
export const Tag = ({
  children,
  size = 'big',
  variant = 'primary',
  color,
  secondaryColor = 'white',
  backgroundColor = variant === 'primary' ? color : getColorScale(color, TINT),
  Icon,
  iconWeight = 'fill',
  containerStyle,
}: TagProps) => {
  const { minHeight, iconSize, withLabel, iconOnly, text } = SIZES[size];
  // The icon and the text share this one colour.
  const ink = variant === 'primary' ? secondaryColor : color;
  return (
    <View
      style={[
        styles.tag,
        { minHeight, backgroundColor, paddingHorizontal: children ? withLabel : iconOnly },
        containerStyle,
      ]}
    >
      {Icon && <Icon size={iconSize} color={ink} weight={iconWeight} />}
      {children ? (
        <Text numberOfLines={1} style={[text, styles.label, { color: ink }]}>
          {children}
        </Text>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  tag: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', borderRadius: 6, gap: 4 },
  label: { flexShrink: 1, fontFamily: fontTokens.family.inter },
});
