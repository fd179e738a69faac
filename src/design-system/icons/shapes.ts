/** A circle as a path. */
export const disc = (x: number, y: number, radius: number): string =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0Z`;

/** A rectangle with round corners. */
export const box = (x: number, y: number, width: number, height: number, corner = 12): string => {
  const turn = (dx: number, dy: number): string => `a${corner} ${corner} 0 0 1 ${dx} ${dy}`;
  return (
    `M${x + corner} ${y}h${width - 2 * corner}${turn(corner, corner)}v${height - 2 * corner}${turn(-corner, corner)}` +
    `h${2 * corner - width}${turn(-corner, -corner)}v${2 * corner - height}${turn(corner, -corner)}Z`
  );
};

/** A speech bubble that leaves room for a sign. */
export const BUBBLE =
  'M48 40H208a16 16 0 0 1 16 16V168a16 16 0 0 1 -16 16H120L80 216V184H48a16 16 0 0 1 -16 -16V56a16 16 0 0 1 16 -16Z';

export const QUESTION_MARK = 'M108 92a20 20 0 1 1 28 19c-6 3 -8 7 -8 15';
