/*
 * Draws the signs for dangers and protection as constant strings, exported in one record whose
 * keys sometimes differ from the constants, as with fire for flame. Shading is done by painting
 * lighter or darker pieces over a full silhouette. Pieces that belong together share an edge, a
 * radius or a centre, and these numbers have to change together.
 */
import { box, disc, join, line, oval, shape, turned } from '../shapes';

/**
 * Three flames from large to small; in another order the outer one would hide those inside it.
 */
const flame = join(
  shape(
    'main',
    'M104 22c10 30 50 46 50 94a54 54 0 0 1-108 0c0-24 12-40 24-54 4 14 10 20 18 22-4-22 2-46 16-62z',
  ),
  shape('accent', 'M102 92c6 18 26 24 26 46a28 28 0 0 1-56 0c0-12 6-20 12-28 2 8 6 10 10 10 0-10 2-20 8-28z'),
  shape('white', 'M101 132c4 8 12 10 12 20a13 13 0 0 1-26 0c0-6 3-10 6-13 2 3 3 4 5 4 0-4 1-8 3-11z'),
);

/**
 * Both inner halves start at 100, 36 and end at y 163, meeting along x 100, while the dark shape
 * behind them shows as a rim.
 */
const shield = join(
  shape('dark', 'M100 20l64 22v50c0 42-26 72-64 88-38-16-64-46-64-88V42z'),
  shape('main', 'M100 36l49 17v40c0 32-19 56-49 70z'),
  shape('light', 'M100 36L51 53v40c0 32 19 56 49 70z'),
  line('white', 'M74 100l19 19 36-38', 13),
);

/**
 * The dome is a half circle: radius 62 spans the 124 units from 38 to 162. The stripe uses the
 * same radius, so that its top follows the dome.
 */
const helmet = join(
  shape('accent', 'M38 128a62 62 0 0 1 124 0z'),
  shape('main', 'M84 66a62 62 0 0 1 32 0v62H84z'),
  box('dark', 22, 124, 156, 18, 9),
  line('white', 'M52 112a48 48 0 0 1 20-32', 7),
);

const extinguisher = join(
  line('dark', 'M104 52c34-6 52 8 50 46', 9),
  shape('dark', 'M146 96h18l5 22h-28z'),
  box('dark', 86, 34, 28, 26, 5),
  line('dark', 'M82 34l40-10', 9),
  box('main', 62, 56, 72, 120, 22),
  box('white', 62, 96, 72, 40, 0),
  shape('accent', 'M98 102c3 9 12 12 12 20a12 12 0 0 1-24 0c0-8 9-11 12-20z'),
  box('light', 72, 68, 9, 22, 4),
);

const warning = join(
  shape('dark', 'M100 24c7 0 12 4 15 9l62 110c7 13-1 27-15 27H38c-14 0-22-14-15-27L85 33c3-5 8-9 15-9z'),
  shape('accent', 'M100 42l61 112H39z'),
  box('dark', 93, 78, 14, 42, 7),
  disc('dark', 100, 136, 8),
);

/**
 * A white disc of radius 55 on one of 74 leaves a ring 19 wide. The bar's ends lie about 56.6 from
 * the centre, just inside the ring, and it comes last to cross out what is below.
 */
const prohibited = join(
  disc('main', 100, 100, 74),
  disc('white', 100, 100, 55),
  box('light', 58, 96, 66, 14, 3),
  box('accent', 124, 96, 16, 14, 3),
  line('dark', 'M132 84c0-12-14-10-14-22', 6),
  line('main', 'M60 60l80 80', 17),
);

/**
 * The arrow's head is drawn from 148, 89 to 163, 104 and back to 148, 119, so its point meets the
 * end of the shaft at 162, 104.
 */
const exit = join(
  box('dark', 46, 22, 108, 150, 8),
  box('light', 58, 34, 84, 138, 3),
  shape('main', 'M58 34l52 18v136l-52-16z'),
  disc('accent', 100, 116, 6),
  line('accent', 'M124 104h38m-14-15l15 15-15 15', 9),
);

const earMuffs = join(
  line('dark', 'M44 118V94a56 56 0 0 1 112 0v24', 13),
  box('main', 28, 98, 36, 62, 17),
  box('main', 136, 98, 36, 62, 17),
  box('accent', 58, 106, 14, 46, 7),
  box('accent', 128, 106, 14, 46, 7),
);

const ear = join(
  shape(
    'skin',
    'M102 26c34 0 54 24 54 54 0 36-28 42-34 64-5 20-16 32-34 32-20 0-32-14-32-32V80c0-32 18-54 46-54z',
  ),
  line('dark', 'M78 92c0-24 10-38 26-38s26 12 26 28c0 22-22 24-26 42', 9),
  line('accent', 'M166 58c8 14 8 34 0 48m14-62c14 22 14 54 0 76', 7),
);

const gloves = join(
  shape(
    'main',
    'M58 92V50a11 11 0 0 1 22 0V38a11 11 0 0 1 22 0v8a11 11 0 0 1 22 0v14a10 10 0 0 1 20 0v48c0 22-10 30-16 40H74c-8-22-34-34-38-52-2-12 12-16 22-4z',
  ),
  line('dark', 'M80 50v34m22-38v38m22-24v24', 5),
  box('dark', 66, 146, 70, 30, 8),
  box('accent', 66, 154, 70, 9, 0),
);

/**
 * The sides run 38 units outwards over 124 down. At y 94 the left edge is therefore near 67.8,
 * which is why the upper band ends at 68; a steeper cone needs new bands.
 */
const cone = join(
  shape('accent', 'M88 28h24l38 124H50z'),
  shape('white', 'M77 66h46l9 28H68z'),
  shape('white', 'M62 114h76l7 22H55z'),
  box('dark', 30, 150, 140, 20, 8),
);

const bell = join(
  shape('main', 'M100 34c34 0 48 24 48 54v28l16 26H36l16-26V88c0-30 14-54 48-54z'),
  box('dark', 30, 138, 140, 13, 6),
  shape('dark', 'M82 156h36a18 18 0 0 1-36 0z'),
  disc('dark', 100, 30, 9),
  line('accent', 'M28 60c4-14 10-24 20-32m124 32c-4-14-10-24-20-32', 8),
  line('white', 'M68 104V90c0-18 6-30 18-36', 7),
);

/**
 * Rails and rungs are turned separately but by the same angle, so they stay joined. The rungs
 * reach from x 70 to 130 and overlap each rail by six units; even indexes take the main colour,
 * odd ones the accent.
 */
const ladder = join(
  turned(8, join(box('dark', 64, 20, 12, 160, 5), box('dark', 124, 20, 12, 160, 5))),
  turned(
    8,
    [42, 72, 102, 132].map((y, index) => box(index % 2 ? 'accent' : 'main', 70, y, 60, 12, 4)).join(''),
  ),
);

const glasses = join(
  line('dark', 'M30 84l-8-18m148 18l8-18', 8),
  shape('main', 'M24 78h152v26c0 22-14 36-36 36-20 0-28-12-34-24h-12c-6 12-14 24-34 24-22 0-36-14-36-36z'),
  shape('light', 'M36 90h52v10c0 16-10 28-26 28s-26-10-26-26z'),
  shape('light', 'M112 90h52v12c0 16-10 26-26 26s-26-12-26-28z'),
  line('white', 'M48 100l12-6m64 6l12-6', 6),
);

const megaphone = join(
  shape('main', 'M42 82h42l60-40v112L84 114H42a14 14 0 0 1-14-14v-4a14 14 0 0 1 14-14z'),
  shape('light', 'M84 82l60-40v112L84 114z'),
  shape('dark', 'M52 114h26l12 46H66z'),
  line('accent', 'M160 76c10 12 10 32 0 44', 9),
  oval('dark', 144, 98, 10, 112),
);

/** What warns and what protects. */
export const safetySigns = {
  fire: flame,
  shield,
  helmet,
  extinguisher,
  warning,
  prohibited,
  exit,
  'ear-muffs': earMuffs,
  ear,
  gloves,
  cone,
  bell,
  ladder,
  glasses,
  megaphone,
};
