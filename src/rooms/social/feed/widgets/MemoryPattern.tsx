/*
 * Draws a faint net of circles and lines behind other content. Two tables hold the geometry in a
 * 100 by 80 space, and `draw` turns them into SVG text in the given color on each render. The
 * picture is hidden from screen readers.
 */
import { StyleSheet, View } from 'react-native';
import { SvgFromXml } from '@/design-system/media/SvgFromXml';

/** Where thoughts sit, and how large they are. */
const THOUGHTS = [
  [9, 10, 5],
  [27, 22, 3],
  [20, 40, 6],
  [44, 9, 4],
  [63, 18, 6],
  [82, 8, 3],
  [91, 27, 5],
  [76, 39, 3],
  [52, 44, 4],
  [8, 62, 4],
  [36, 62, 6],
  [66, 61, 5],
  [89, 58, 6],
] as const;
/**
 * Pairs of indexes into `THOUGHTS`, so reordering or removing an entry there moves lines here: [0,
 * 1] joins (9, 10) to (27, 22).
 */
const LINKS = [
  [0, 1],
  [1, 2],
  [1, 3],
  [3, 4],
  [4, 5],
  [5, 6],
  [6, 7],
  [7, 4],
  [7, 8],
  [8, 2],
  [2, 9],
  [8, 10],
  [9, 10],
  [10, 11],
  [11, 7],
  [11, 12],
  [12, 6],
] as const;

const draw = (color: string): string => {
  const lines = LINKS.map(([from, to]) => {
    const [[x1, y1], [x2, y2]] = [THOUGHTS[from], THOUGHTS[to]];
    return `<path d="M${x1} ${y1}L${x2} ${y2}" stroke="${color}" stroke-width="0.8"/>`;
  });
  // Written into the SVG after the lines, so the circles cover the line ends.
  const circles = THOUGHTS.map(([x, y, size]) => `<circle cx="${x}" cy="${y}" r="${size}"/>`);
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 80">${lines.join('')}${circles.join('')}</svg>`;
};

/** Thoughts that hold together, behind an invitation to practise. */
export const MemoryPattern = ({ color }: { readonly color: string }) => (
  <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.ground}>
    <SvgFromXml xml={draw(color)} fill={color} style={styles.drawing} />
  </View>
);

/**
 * The ratio repeats the `viewBox`; at full width, whatever is taller than the ground is cut off.
 */
const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, opacity: 0.14, overflow: 'hidden' },
  drawing: { width: '100%', aspectRatio: 100 / 80 },
});
