/**
 * Holds the geometry of the radar graph: angles around the centre, points at a distance, the
 * closed outline, and the place and text of the labels. Angles run clockwise from the top, and y
 * grows downwards as on a screen.
 */
export const TOOLTIP_WIDTH = 110;
export const TOOLTIP_HEIGHT = 45;

const MOST_LINES = 3;
const LINE_LENGTH = 16;

type Orientation = 'top' | 'bottom' | 'left' | 'right';

/** Clockwise from the top, in degrees. */
export const getThemeAngle = (index: number, count: number): number => (360 * index) / count;

export const getOrientation = (angle: number): Orientation => {
  if (angle % 360 === 0) return 'top';
  // Exact comparison works because getThemeAngle multiplies before it divides: 360 * 3 / 6 is
  // exactly 180.
  if (angle === 180) return 'bottom';
  return angle < 180 ? 'right' : 'left';
};

export interface Point {
  readonly x: number;
  readonly y: number;
}

export const getPointAt = (centre: Point, angle: number, distance: number): Point => {
  const radians = (angle * Math.PI) / 180;
  // Sine goes with x and cosine is subtracted from y, so 0 degrees points up and 90 points right.
  return { x: centre.x + distance * Math.sin(radians), y: centre.y - distance * Math.cos(radians) };
};

export const toPath = (points: readonly Point[]): string =>
  `M${points.map(({ x, y }) => `${x.toFixed(1)} ${y.toFixed(1)}`).join('L')}Z`;

/** Upper left corner of the box whose pointer touches `tip`. */
export const getLabelPlace = ({ x, y }: Point, orientation: Orientation): Point => {
  // For 'top', a tip at (200, 50) puts the corner at (145, 5): centred across, with the lower edge
  // on the tip.
  const middle = { x: x - TOOLTIP_WIDTH / 2, y: y - TOOLTIP_HEIGHT / 2 };
  switch (orientation) {
    case 'top':
      return { ...middle, y: y - TOOLTIP_HEIGHT };
    case 'bottom':
      return { ...middle, y };
    case 'right':
      return { ...middle, x };
    case 'left':
      return { ...middle, x: x - TOOLTIP_WIDTH };
  }
};

/** A name on the few short lines that its box has. What doesn't fit is left out. */
export const wrapName = (name: string): readonly string[] => {
  const lines: string[] = [];
  for (const word of name.trim().split(/[\s,]+/)) {
    const last = lines.at(-1);
    // The joining space isn't counted, so a joined line has at most 16 characters. A longer single
    // word is kept whole on its own line.
    if (last !== undefined && last.length + word.length < LINE_LENGTH)
      lines[lines.length - 1] = `${last} ${word}`;
    else if (lines.length < MOST_LINES) lines.push(word);
    else break;
  }
  return lines;
};
