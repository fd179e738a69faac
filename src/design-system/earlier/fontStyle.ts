/*
 * Holds the table of text styles, grouped by role and numbered from the largest down. Each entry
 * is built by a small helper from font size, line height, weight and optional letter spacing. No
 * entry names a font family, so whoever draws the text has to add it.
 */
import type { TextStyle } from 'react-native';

type Weight = TextStyle['fontWeight'];

/** Every text shows in the app's own family, so the font's name is not applied. */
export const getFontWeightStyle = ({
  weight,
}: {
  readonly weight: Weight;
  readonly font?: string;
}): TextStyle => ({ fontWeight: weight });

/**
 * Keyed by strings, the form in which the styles below give their weights.
 */
const FACE_NAMES: Readonly<Record<string, string>> = {
  '900': 'Black',
  '800': 'ExtraBold',
  '700': 'Bold',
  '600': 'SemiBold',
  '500': 'Medium',
};

/**
 * '600' gives SemiBold. A string that is not in the table, such as '400', and a missing weight
 * both give Regular.
 */
export const getWeightNameFromNumber = (weight?: string | number): string =>
  (typeof weight === 'string' && FACE_NAMES[weight]) || 'Regular';

/**
 * Without letter spacing the key is left out altogether, so spreading this style over another does
 * not wipe the spacing set there. Zero still counts as a value.
 */
const text = (fontSize: number, lineHeight: number, weight: Weight, letterSpacing?: number): TextStyle => ({
  fontSize,
  lineHeight,
  ...(letterSpacing !== undefined && { letterSpacing }),
  ...getFontWeightStyle({ weight }),
});

const underlined = (style: TextStyle): TextStyle => ({ ...style, textDecorationLine: 'underline' });

/**
 * Headings are looked up by a key built from their level, so $1 to $6 must all exist with both
 * sizes. Their line height is 1.5 times the font size: 42 gives 63.
 */
export const fontStyle = {
  heading: {
    $1: { big: text(42, 63, '800', -0.2), normal: text(32, 48, '900', -0.15) },
    $2: { big: text(32, 48, '700', -0.15), normal: text(28, 42, '700', -0.1) },
    $3: { big: text(28, 42, '700', -0.1), normal: text(24, 36, '700', -0.05) },
    $4: { big: text(24, 36, '600', -0.05), normal: text(18, 27, '700') },
    $5: { big: text(18, 27, '600'), normal: text(16, 24, '600') },
    $6: { big: text(16, 24, '600'), normal: text(14, 21, '600') },
  },
  body: { $1: text(16, 22.5, '400', 0.1), $2: text(14, 19.5, '400', 0.1), $3: text(12, 16.5, '400', 0.1) },
  detail: text(10, 14, '400'),
  subtitle: {
    $1: text(16, 22.5, '700', 0.1),
    $2: text(14, 19.5, '700', 0.1),
    $3: text(12, 16.5, '700', 0.1),
  },
  button: { $1: text(16, 26, '700', 0.1), $2: text(14, 22, '700', 0.1), $3: text(12, 19, '700', 0.1) },
  link: {
    $1: underlined(text(14, 22, '500', 0.1)),
    $2: underlined(text(12, 19, '500', 0.1)),
    $3: underlined(text(10, 19, '500', 0.1)),
  },
  label: { $1: text(16, 22.5, '500', 0.1), $2: text(14, 19.5, '500', 0.1), $3: text(12, 16.5, '500', 0.1) },
} as const;
