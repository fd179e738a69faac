import { Look } from '@/design-system/tokens/look';
export interface SignaturePadProps {
  readonly height: number;
  /** The whole drawing as the text of a PNG image, after every stroke. */
  readonly onChange: (signature: string) => void;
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
