/*
 * Builds the ready text styles that the typography components look up by name. `textStyle` joins
 * family, size, weight, line height and the standard text colour; the helpers below it call it for
 * every size and weight of a kind. All of it runs when the module loads.
 */
import type { TextProps, TextStyle } from 'react-native';
import { colorTokens } from '@/design-system/tokens/colorTokens';
import { fontTokens, getLineHeight } from './fontTokens';

type FontSize = keyof typeof fontTokens.size;
type FontWeight = keyof typeof fontTokens.weight;
type LineHeightKind = keyof ReturnType<typeof getLineHeight>;

/**
 * `kind` decides the line height only: size 300 is 16, which gives a line of 24 as "body" and 19.2
 * as "label".
 */
export const textStyle = (kind: LineHeightKind, size: FontSize, weight: FontWeight): TextStyle => ({
  fontFamily: fontTokens.family.inter,
  fontSize: fontTokens.size[size],
  fontWeight: fontTokens.weight[weight],
  lineHeight: getLineHeight(fontTokens.size[size])[kind],
  color: colorTokens.text.neutral.primary,
});

/** The three sizes in one weight: "bold-1" is the largest. */
const inThreeSizes = <Name extends string>(kind: LineHeightKind, name: Name, weight: FontWeight) =>
  ({
    [`${name}-1`]: textStyle(kind, 300, weight),
    [`${name}-2`]: textStyle(kind, 200, weight),
    [`${name}-3`]: textStyle(kind, 100, weight),
  }) as Readonly<Record<`${Name}-${1 | 2 | 3}`, TextStyle>>;

const inThreeWeights = (kind: LineHeightKind) => ({
  ...inThreeSizes(kind, 'regular', 'regular'),
  ...inThreeSizes(kind, 'medium', 'medium'),
  ...inThreeSizes(kind, 'bold', 'bold'),
});

export const bodyStyles = inThreeWeights('body');
export const labelStyles = inThreeWeights('label');
/**
 * Bold only, so "regular-1" is no type for a subtitle.
 */
export const subtitleStyles = inThreeSizes('subtitle', 'bold', 'bold');

/**
 * Serves labels too, since both sets come from `inThreeWeights` and have the same nine names.
 */
export type TextType = keyof typeof bodyStyles;

export interface TypedTextProps<Type extends string> extends TextProps {
  /**
   * Left out, no ready style applies, not even its colour.
   */
  readonly type?: Type;
  readonly color?: string;
}
