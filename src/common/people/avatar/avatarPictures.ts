/*
 * Builds the pictures of the learner's levels as SVG texts, once, when the module loads. Small
 * functions and constants yield fragments in one 120 by 120 space, and the table of drawings puts
 * them together by level name. The exported table then wraps each drawing in an svg element and
 * lays a round, tinted ground beneath it. In SVG, what comes later covers what came before, so the
 * order in which fragments are joined decides what is seen.
 */
import { Look } from '@/design-system/tokens/look';

// The avatars that come with the app: a seed that grows with the learner's points.

const GROUNDS = ['#E8F5F9', '#E7F8F2', '#FCF5EF', '#F9E8ED', '#E7E6ED'];
const LEAF = '#0FB781';
const DARK_LEAF = '#0C9267';
const BARK = '#8A5A3B';
const FRUIT = '#E49D5C';
const BLOSSOM = Look.color.danger;

const circle = (x: number, y: number, radius: number, fill: string): string =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`;

const SOIL = '<path d="M24 96a36 12 0 0 1 72 0a60 60 0 0 1 -72 0Z" fill="#B58B6B"/>';

const drawSeed = (): string => `${SOIL}<ellipse cx="60" cy="82" rx="9" ry="12" fill="${BARK}"/>`;

/**
 * The stem grows by 16 for each pair of leaves, and the lowest pair always joins it at 78. For
 * three pairs, top is 34, the leaves join at 46, 62 and 78, and their reach widens from 14 to 18
 * to 22.
 */
const drawPlant = (pairs: number): string => {
  const top = 82 - 16 * pairs;
  const leaves = Array.from({ length: pairs }, (_item, index) => {
    const y = top + 4 + 16 * index;
    const reach = 14 + 4 * index;
    return (
      `<path d="M60 ${y + 8}q${-reach} 0 ${-reach} -14q${reach} 0 ${reach} 14Z" fill="${LEAF}"/>` +
      `<path d="M60 ${y + 8}q${reach} 0 ${reach} -14q${-reach} 0 ${-reach} 14Z" fill="${DARK_LEAF}"/>`
    );
  });
  return `${SOIL}<path d="M60 88V${top}" stroke="${DARK_LEAF}" stroke-width="4" stroke-linecap="round"/>${leaves.join('')}`;
};

/**
 * Ordered by growth, as drawTree takes circles from the front: one is the middle, three add both
 * sides, five add the top.
 */
const CROWN: readonly (readonly [x: number, y: number, radius: number])[] = [
  [60, 42, 22],
  [42, 52, 17],
  [78, 52, 17],
  [50, 32, 15],
  [71, 32, 15],
];

const drawTree = (size: number, ornament?: string): string => {
  const crown = CROWN.slice(0, size).map(([x, y, radius], index) =>
    circle(x, y, radius, index % 2 ? DARK_LEAF : LEAF),
  );
  // Ornaments go on all five places whatever the size, so they only fit a tree with its full
  // crown.
  const ornaments = ornament ? CROWN.map(([x, y]) => circle(x, y + 2, 4.5, ornament)) : [];
  return `${SOIL}<path d="M56 90V56h8v34Z" fill="${BARK}"/>${crown.join('')}${ornaments.join('')}`;
};

const STAR = '<path d="M60 6l5 10 11 1-8 8 2 11-10-5-10 5 2-11-8-8 11-1Z" fill="#FFB510"/>';

/**
 * The order counts, too: the fifth entry after another has the same ground, so Seed and Tree share
 * theirs, and an entry put in between shifts the grounds of those after it.
 */
const drawings: Readonly<Record<string, string>> = {
  Seed: drawSeed(),
  Sprout: drawPlant(1),
  Seedling: drawPlant(2),
  Sapling: drawPlant(3),
  'Young tree': drawTree(1),
  Tree: drawTree(3),
  'Great tree': drawTree(5),
  'Tree in blossom': drawTree(5, BLOSSOM),
  'Tree in fruit': drawTree(5, FRUIT),
  'Star tree': drawTree(5, FRUIT) + STAR,
};

/** By the exact name of the level. */
export const avatarPictures: Readonly<Record<string, string>> = Object.fromEntries(
  Object.entries(drawings).map(([name, drawing], index) => [
    name,
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 120">${circle(60, 60, 60, GROUNDS[index % GROUNDS.length] ?? '')}${drawing}</svg>`,
  ]),
);
