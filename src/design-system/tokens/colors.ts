/*
 * Holds the raw colour scales from which the roles are chosen. Every scale maps the same twelve
 * steps to a colour string, whether it is written out, made from opacities or derived from an
 * organisation's colour. All three ways go through `toScale`, which matches values to steps by
 * position alone.
 */
import { type ColorInput, getColorScale } from '@/design-system/design/colorRules';
import { memo } from '@/helpers/memo';

/**
 * The order counts: the written scales, the opacities and the client positions are all read by
 * index. A step added here needs a value at the same place in each of them.
 */
const STEPS = [0, 50, 100, 200, 300, 400, 500, 600, 700, 800, 900, 950] as const;

export type ColorStep = (typeof STEPS)[number];
export type ColorScale = Readonly<Record<ColorStep, string>>;

/**
 * The keys become strings in the object, yet `scale[700]` still finds its entry, as a number used
 * as a key is turned into a string too.
 */
const toScale = (pick: (index: number, step: ColorStep) => string): ColorScale =>
  Object.fromEntries(STEPS.map((step, index) => [step, pick(index, step)])) as unknown as ColorScale;

/**
 * Takes twelve hex values without "#", parted by single spaces. The ninth of `blue`, 007D9B,
 * becomes step 700. A higher step isn't always darker: `brand` 900 is lighter than its 800.
 */
const scaleOf = (values: string): ColorScale => {
  const colors = values.split(' ');
  return toScale((index) => `#${colors[index]}`);
};

/**
 * By index as well: step 50 gets 0.1, step 950 is opaque.
 */
const INK_OPACITIES = [0.05, 0.1, 0.2, 0.3, 0.4, 0.5, 0.6, 0.7, 0.8, 0.9, 0.95, 1];

/** Where each step stands between white (0), the colour itself (50) and black (100). */
const CLIENT_POSITIONS = [1, 2, 5, 8, 10, 15, 20, 30, 40, 50, 60, 70];

export const Colors = {
  blue: scaleOf('FAFDFE F3FAFC E3F5FC D2EEF9 C0E5F3 ACD9EA 90C9DE 63B4CF 007D9B 006F8D 007997 1A3D49'),
  brand: scaleOf('FCFDFF F7F8FF EEF1FF E3E8FF D6DCFF C6CDFF B0B9FF 949CFF 3B3B8D 2D2A7A 5B5DC3 282373'),
  concept_ai: scaleOf('FFFCFE FEF7FD FDEAFA FCDBED F7CFF0 F0BFE8 E7A9DD DB8DD0 A02795 901086 A72F9C 5D0E56'),
  green: scaleOf('FBFEFD F4FBF7 E6F6EE D8F0E4 C7E8D7 B2DCC7 95CCB2 6BB795 0B835D 007550 007F5A 223A2F'),
  neutral: scaleOf('FCFCFD F9F9FB F4F4F6 E9E8ED E1DFE7 D3D1DC BAB7C8 9490A7 716E87 5F5B76 49455F 100B2D'),
  red: scaleOf('FFFCFC FFF7F8 FEEAEC FFDCE0 FFCFD3 F8BFC5 EFACB3 E5939D C21A4C B1003F C92452 641729'),
  yellow: scaleOf('FEFDFC FFF8EF FFEFDE FFE3C8 FFD7B0 FFC998 F2B785 E39E60 AD6A26 9F5D14 A15F17 503319'),
  /** The ink colour, `neutral` 950, ever less transparent. */
  opacity: toScale((index) => `rgba(16, 11, 45, ${INK_OPACITIES[index]})`),
  miscellaneous: { 0: '#F8F8F8', 50: '#F9F7F4', 100: '#EBE8E5' },
  /** The scale of an organisation's own colour, which is step 800. */
  client: memo(
    (color: ColorInput): ColorScale =>
      toScale((index) => getColorScale(color, CLIENT_POSITIONS[index] ?? 50)),
  ),
} as const;
