import { Look } from '@/design-system/tokens/look';

export interface SignaturePadProps {
  readonly height: number;
  /** Written into the pad, for those who can't draw. */
  readonly name: string;
  /** The whole drawing as the text of a PNG image, after every change; nothing when it is empty again. */
  readonly onChange: (signature: string | undefined) => void;
  /** A finger draws: nothing around the pad may move. */
  readonly onDrawing: (isDrawing: boolean) => void;
  readonly label: string;
}

export type Point = readonly [x: number, y: number];

export const INK = Look.color.text;
export const PEN = 2.5;

/** Through the middles between the points: a hand draws no corners. A touch alone leaves a dot. */
export const toPath = ([first, ...rest]: readonly Point[]): string => {
  if (!first) return '';
  const [x, y] = first;
  if (!rest.length) return `M${x} ${y}l0.1 0`;
  const curves = rest.map(([nextX, nextY], index) => {
    const [fromX, fromY] = rest[index - 1] ?? first;
    return `Q${fromX} ${fromY} ${(fromX + nextX) / 2} ${(fromY + nextY) / 2}`;
  });
  const [lastX, lastY] = rest.at(-1) ?? first;
  return `M${x} ${y}${curves.join('')}L${lastX} ${lastY}`;
};

type Strokes = readonly (readonly Point[])[];

/** A sheet that has become smaller still shows all that was drawn on it. One that is out of sight has no size. */
export const fitStrokes = (strokes: Strokes, width: number, height: number): Strokes => {
  if (!width || !height) return strokes;
  const points = strokes.flat();
  const right = Math.max(1, ...points.map(([x]) => x));
  const bottom = Math.max(1, ...points.map(([, y]) => y));
  const scale = Math.min((width - PEN) / right, (height - PEN) / bottom);
  return scale < 1 ? strokes.map((stroke) => stroke.map(([x, y]) => [x * scale, y * scale])) : strokes;
};

export const NAME_FONT = 'cursive';

/** Long names are written smaller, so that the narrowest pad holds them. */
export const getNameSize = (name: string): number => Math.min(44, Math.max(12, 480 / name.length));
