/** The family has six colours: what a ground makes of them stands in `grounds.ts`. */
export type Colour = 'dark' | 'main' | 'light' | 'accent' | 'white' | 'skin';

/** A drawing on a field of 200 by 200. */
export type Drawing = string;

/**
 * Writes the name in braces, such as `{main}`, and no real colour: `paint` fills it in later.
 */
const fill = (colour: Colour): string => `fill="{${colour}}"`;

export const box = (
  colour: Colour,
  x: number,
  y: number,
  width: number,
  height: number,
  round = 6,
): Drawing => `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${round}" ${fill(colour)}/>`;

export const disc = (colour: Colour, x: number, y: number, radius: number): Drawing =>
  `<circle cx="${x}" cy="${y}" r="${radius}" ${fill(colour)}/>`;

/**
 * Takes the full width and height, while SVG wants radii: 150 by 14 becomes 75 and 7.
 */
export const oval = (colour: Colour, x: number, y: number, width: number, height: number): Drawing =>
  `<ellipse cx="${x}" cy="${y}" rx="${width / 2}" ry="${height / 2}" ${fill(colour)}/>`;

export const shape = (colour: Colour, path: string): Drawing => `<path d="${path}" ${fill(colour)}/>`;

/**
 * The colour goes to the stroke and the fill is off, or an open path would be filled as an area.
 */
export const line = (colour: Colour, path: string, width = 8): Drawing =>
  `<path d="${path}" fill="none" stroke="{${colour}}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * Turns around the middle of the 200 by 200 field unless told otherwise.
 */
export const turned = (degrees: number, drawing: Drawing, x = 100, y = 100): Drawing =>
  `<g transform="rotate(${degrees} ${x} ${y})">${drawing}</g>`;

/**
 * SVG scales first and moves afterwards, so `x` and `y` are in the units of the surrounding
 * drawing.
 */
export const scaled = (factor: number, x: number, y: number, drawing: Drawing): Drawing =>
  `<g transform="translate(${x} ${y}) scale(${factor})">${drawing}</g>`;

/**
 * The order counts: later parts cover earlier ones.
 */
export const join = (...parts: readonly Drawing[]): Drawing => parts.join('');
