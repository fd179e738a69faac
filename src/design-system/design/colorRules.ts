import { memo } from '@/helpers/memo';
import { fromLab, getLuminance, type Lab, mix, parseColor, type Rgba, toHex, toLab } from './colorMath';

/** A colour as it comes from an organisation's design: perhaps missing, perhaps not a colour. */
export type ColorInput = string | null | undefined;

const WHITE: Rgba = { red: 255, green: 255, blue: 255, alpha: 1 };
const BLACK: Rgba = { red: 0, green: 0, blue: 0, alpha: 1 };
const BUILT_IN_COLOR: Rgba = { red: 0, green: 177, blue: 208, alpha: 1 };

const LIGHTNESS_STEP = 18;

/** A design without a usable colour must not keep a screen from being drawn. */
const readColor = (color: ColorInput): Rgba => parseColor(color) ?? BUILT_IN_COLOR;

const shiftLightness = (color: ColorInput, steps: number): string => {
  const [lightness, greenRed, blueYellow] = toLab(readColor(color));
  return toHex(fromLab([lightness + steps * LIGHTNESS_STEP, greenRed, blueYellow]));
};

/** The colour's channels with the opacity given; 0 counts as not given. */
export const alpha = memo(
  (color: ColorInput, amount?: number): string => {
    const { red, green, blue } = readColor(color);
    return `rgba(${red}, ${green}, ${blue}, ${amount || 0.1})`;
  },
  { length: 2 },
);

export const brighten = memo(
  (color: ColorInput, amount?: number): string => shiftLightness(color, amount ?? 1),
  { length: 2 },
);

export const darken = memo(
  (color: ColorInput, amount?: number): string => shiftLightness(color, -(amount ?? 1)),
  { length: 2 },
);

/** Makes a function that brightens by a fixed amount. Keep it: each one has a cache of its own. */
export const brightenFac = (amount: number): ((color: ColorInput) => string) =>
  memo((color: ColorInput) => shiftLightness(color, amount));

export const lightbrighten = brightenFac(0.5);
export const brightenStrong = brightenFac(2);

/** The colour at a position from 0 (white) over 50 (the colour itself) to 100 (black). */
export const getColorScale = memo((color: ColorInput, position: number): string => {
  const middle = readColor(color);
  const share = Math.min(100, Math.max(0, position)) / 50;
  return toHex(share <= 1 ? mix(WHITE, middle, share) : mix(middle, BLACK, share - 1));
});

const pointBetween = (from: Lab, to: Lab, share: number): Lab => [
  from[0] + (to[0] - from[0]) * share,
  from[1] + (to[1] - from[1]) * share,
  from[2] + (to[2] - from[2]) * share,
];

/** Each round draws the lines between neighbours and keeps the point at the share, until one point is left. */
const pointOnCurve = (points: readonly Lab[], share: number): Lab => {
  let left = points;
  while (left.length > 1) {
    left = left.slice(1).map((point, index) => pointBetween(left[index] ?? point, point, share));
  }
  return left[0] ?? toLab(BUILT_IN_COLOR);
};

/** Colours taken evenly, ends included, from a smooth curve through the colours given. */
export const getSetOfColor = memo((colors: readonly ColorInput[], count: number): readonly string[] => {
  const points = colors.map((color) => toLab(readColor(color)));
  return Array.from({ length: Math.max(0, Math.floor(count)) }, (_, index) =>
    toHex(fromLab(pointOnCurve(points, count > 1 ? index / (count - 1) : 0))),
  );
});

/** Mixes the colour towards black or white until it has the relative luminance asked for. */
export const highContrastColorCalc = memo((color: ColorInput, target: number): string => {
  const start = readColor(color);
  const end = getLuminance(start) > target ? BLACK : WHITE;
  let low = 0;
  let high = 1;
  // Twelve halvings are finer than one step of a channel.
  for (let round = 0; round < 12; round += 1) {
    const share = (low + high) / 2;
    const isPast = getLuminance(mix(start, end, share)) > target === (end === WHITE);
    if (isPast) high = share;
    else low = share;
  }
  return toHex(mix(start, end, (low + high) / 2));
});

export const halfLuminance = memo((color: ColorInput): string => highContrastColorCalc(color, 0.5));
export const luminance = memo((color: ColorInput): string => highContrastColorCalc(color, 0.8));

/** From 1 (no difference) to 21 (black on white); 0 when a colour is missing. */
export const getContrastRatio = memo((one: ColorInput, other: ColorInput): number => {
  if (!one || !other) return 0;
  const [first, second] = [getLuminance(readColor(one)), getLuminance(readColor(other))];
  return (Math.max(first, second) + 0.05) / (Math.min(first, second) + 0.05);
});

export const isContrastRatioAcceptable = memo(
  (one: ColorInput, other: ColorInput, minimum: number): boolean =>
    Boolean(one || other) && getContrastRatio(one, other) >= minimum,
);
