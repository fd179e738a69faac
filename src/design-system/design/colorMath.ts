import { processColor } from 'react-native';

/** Red, green and blue from 0 to 255, alpha from 0 to 1. */
export interface Rgba {
  readonly red: number;
  readonly green: number;
  readonly blue: number;
  readonly alpha: number;
}

/** Lightness, green to red, blue to yellow: equal steps look equally far apart. */
export type Lab = readonly [number, number, number];

const BARE_HEX = /^(?:[\da-f]{3,4}|[\da-f]{6}|[\da-f]{8})$/i;

/** Reads CSS names, rgb(), rgba() and hex with or without "#". Gives nothing for what is no colour. */
export const parseColor = (text: unknown): Rgba | undefined => {
  if (typeof text !== 'string') return undefined;
  const color = text.trim();
  const processed = processColor(BARE_HEX.test(color) ? `#${color}` : color);
  if (typeof processed !== 'number') return undefined;
  // Alpha stands in the highest byte, which makes the number negative on some platforms.
  const argb = processed >>> 0;
  return {
    red: (argb >> 16) & 255,
    green: (argb >> 8) & 255,
    blue: argb & 255,
    alpha: (argb >>> 24) / 255,
  };
};

const toChannel = (value: number): number => Math.min(255, Math.max(0, Math.round(value)));

const toHexPair = (value: number): string => toChannel(value).toString(16).padStart(2, '0');

export const toHex = ({ red, green, blue }: Omit<Rgba, 'alpha'>): string =>
  `#${toHexPair(red)}${toHexPair(green)}${toHexPair(blue)}`;

export const mix = (from: Rgba, to: Rgba, share: number): Rgba => ({
  red: from.red + (to.red - from.red) * share,
  green: from.green + (to.green - from.green) * share,
  blue: from.blue + (to.blue - from.blue) * share,
  alpha: from.alpha,
});

const toLinear = (channel: number): number => {
  const share = channel / 255;
  return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
};

const fromLinear = (light: number): number =>
  255 * (light <= 0.0031308 ? light * 12.92 : 1.055 * light ** (1 / 2.4) - 0.055);

/** Relative luminance as the accessibility guidelines define it: 0 for black, 1 for white. */
export const getLuminance = ({ red, green, blue }: Rgba): number =>
  0.2126 * toLinear(red) + 0.7152 * toLinear(green) + 0.0722 * toLinear(blue);

// The white point of daylight, against which the three axes are measured.
const WHITE_X = 0.95047;
const WHITE_Z = 1.08883;
const DARK_LIMIT = 6 / 29;

const compress = (value: number): number =>
  value > DARK_LIMIT ** 3 ? Math.cbrt(value) : value / (3 * DARK_LIMIT ** 2) + 4 / 29;

const expand = (value: number): number =>
  value > DARK_LIMIT ? value ** 3 : 3 * DARK_LIMIT ** 2 * (value - 4 / 29);

export const toLab = ({ red, green, blue }: Rgba): Lab => {
  const [r, g, b] = [toLinear(red), toLinear(green), toLinear(blue)];
  const x = compress((0.4124564 * r + 0.3575761 * g + 0.1804375 * b) / WHITE_X);
  const y = compress(0.2126729 * r + 0.7151522 * g + 0.072175 * b);
  const z = compress((0.0193339 * r + 0.119192 * g + 0.9503041 * b) / WHITE_Z);
  return [116 * y - 16, 500 * (x - y), 200 * (y - z)];
};

export const fromLab = ([lightness, greenRed, blueYellow]: Lab): Rgba => {
  const middle = (lightness + 16) / 116;
  const x = WHITE_X * expand(middle + greenRed / 500);
  const y = expand(middle);
  const z = WHITE_Z * expand(middle - blueYellow / 200);
  return {
    red: fromLinear(3.2404542 * x - 1.5371385 * y - 0.4985314 * z),
    green: fromLinear(-0.969266 * x + 1.8760108 * y + 0.041556 * z),
    blue: fromLinear(0.0556434 * x - 0.2040259 * y + 1.0572252 * z),
    alpha: 1,
  };
};
