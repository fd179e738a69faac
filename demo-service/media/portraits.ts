/*
 * Draws a face from nothing but a name. The name is reduced to a number, and that number picks the
 * background, the skin with its hair colour, and the haircut from fixed lists, so changing the
 * length or order of a list gives existing people other faces.
 */
import { getGround, groundNames } from './grounds';

/** Skin and hair that go together. */
const LOOKS = [
  ['#f4cfb0', '#b5803f'],
  ['#8f5d3e', '#1d1d25'],
  ['#e6b48c', '#3a2a21'],
  ['#f7dbc6', '#8a4b2a'],
  ['#c98d60', '#1d1d25'],
  ['#f4cfb0', '#6b4226'],
  ['#e6b48c', '#83878f'],
  ['#6f452c', '#241a17'],
] as const;

const COLOURED = groundNames.filter((name) => name !== 'grey');

/**
 * The remainder keeps the position inside the list, which must not be empty.
 */
const pick = <Item>(list: readonly Item[], seed: number): Item => list[Math.abs(seed) % list.length] as Item;

/** The other people of the demo wear it short. */
const LONG_HAIRED =
  /^(Ada|Cleo|Dina|Dora|Elif|Ella|Emma|Eva|Fay|Iris|Lara|Lena|Mara|Mia|Nora|Tess|Tia|Zoe)\b/;

const HAIRCUTS: readonly ((hair: string) => string)[] = [
  (hair) => `<path d="M61 96c-6-40 16-60 41-60s43 16 37 58c-6-24-18-32-38-32s-32 10-40 34z" fill="${hair}"/>`,
  (hair) =>
    `<path d="M62 84c-2-30 16-46 40-46 22 0 38 14 36 44-12-4-20-12-26-22-12 14-30 22-50 24z" fill="${hair}"/>`,
  (hair) =>
    `<path d="M60 92c-4-36 14-54 40-54s44 18 40 54c-8-14-16-24-22-28-16 10-40 10-46 6-6 6-10 14-12 22z" fill="${hair}"/>`,
];

/** Somebody's face: the same name always has the same one. */
export const drawPortrait = (name: string): string => {
  // For `Al`: 7 * 31 + 65 = 282, then 282 * 31 + 108 = 8850. That gives look 2 (8850 % 8), ground
  // 0 (804 % 6) and haircut 1 (2950 % 3). The remainder by 100003 keeps the sum small for long
  // names.
  const seed = [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 100_003, 7);
  const ground = getGround(pick(COLOURED, Math.floor(seed / 11)));
  const [skin, hair] = pick(LOOKS, seed);
  // The name has to begin with a whole listed word: `Emma` matches, `Emmanuel` does not.
  const hasLongHair = LONG_HAIRED.test(name);
  // Later shapes cover earlier ones, so long hair is drawn before the body and the face, and the
  // haircut after them.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" width="200" height="200">
<rect width="200" height="200" fill="${ground.hill}"/>
${hasLongHair ? `<path d="M52 98a48 50 0 0 1 96 0v52a14 14 0 0 1-14 14H66a14 14 0 0 1-14-14z" fill="${hair}"/>` : ''}
<path d="M26 200c0-40 32-54 74-54s74 14 74 54z" fill="${ground.dark}"/>
<path d="M84 118h32v32a16 16 0 0 1-32 0z" fill="${skin}"/>
<path d="M84 130c8 8 24 8 32 0v8c-8 10-24 10-32 0z" opacity="0.14"/>
<ellipse cx="100" cy="92" rx="36" ry="41" fill="${skin}"/>
${pick(HAIRCUTS, Math.floor(seed / 3))(hair)}
<circle cx="86" cy="96" r="3.6" fill="#2a2a2a"/><circle cx="114" cy="96" r="3.6" fill="#2a2a2a"/>
<path d="M87 113q13 11 26 0" fill="none" stroke="#2a2a2a" stroke-width="3" stroke-linecap="round"/>
</svg>`;
};
