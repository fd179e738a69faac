/*
 * Draws the signs about learning, each a constant string made at load time and collected in one
 * exported record. Flat pieces are layered from back to front, and leaning things are laid out
 * upright first and turned as a whole afterwards. Many outlines mix absolute and relative path
 * steps, so moving a starting point shifts the relative steps after it, while absolute ones stay.
 */
import { box, disc, join, line, oval, shape, turned } from '../shapes';

/**
 * The pages mirror each other about x 100, starting at 32 and 168. In the text lines, m50-36 lifts
 * the pen from 70, 118 to 120, 82, the first line of the right page.
 */
const book = join(
  shape('dark', 'M20 50h66c8 0 14 5 14 12 0-7 6-12 14-12h66v112h-66c-8 0-14 4-14 10 0-6-6-10-14-10H20z'),
  shape('white', 'M32 60h50c8 0 13 5 13 12v82c-4-3-8-4-13-4H32z'),
  shape('white', 'M168 60h-50c-8 0-13 5-13 12v82c4-3 8-4 13-4h50z'),
  line('light', 'M46 82h34M46 100h34M46 118h24m50-36h34m-34 18h34', 6),
  shape('accent', 'M134 50h20v52l-10-9-10 9z'),
);

/**
 * The leaning book turns about 132, 172, close to its foot, so it tips without leaving the shelf.
 * The shelf is painted last and covers the feet.
 */
const books = join(
  box('main', 34, 44, 30, 128, 5),
  box('dark', 68, 30, 36, 142, 5),
  turned(-12, box('accent', 118, 40, 30, 130, 5), 132, 172),
  box('white', 40, 62, 18, 10, 2),
  box('light', 75, 52, 22, 34, 3),
  box('dark', 20, 168, 160, 11, 5),
);

const question = join(
  shape(
    'main',
    'M36 30h128c9 0 16 7 16 16v84c0 9-7 16-16 16h-54l-34 30v-30H36c-9 0-16-7-16-16V46c0-9 7-16 16-16z',
  ),
  line('white', 'M78 70c2-14 12-20 24-20s24 8 24 20c0 18-24 18-24 34', 13),
  disc('accent', 102, 124, 9),
);

const bulb = join(
  shape('accent', 'M100 24c34 0 56 24 56 54 0 24-14 36-22 50H66c-8-14-22-26-22-50 0-30 22-54 56-54z'),
  line('white', 'M66 78c0-18 10-30 26-34', 9),
  line('dark', 'M84 92l16 12 16-12m-16 12v24', 7),
  box('main', 70, 132, 60, 14, 6),
  box('dark', 74, 150, 52, 13, 6),
  box('dark', 84, 166, 32, 10, 5),
);

/**
 * The second shape repeats the first five steps of the outline and then closes from 100, 145
 * straight up to the tip, so it shades the right half only.
 */
const star = join(
  shape('accent', 'M100 22l24 50 55 7-40 38 10 55-49-27-49 27 10-55-40-38 55-7z'),
  shape('main', 'M100 22l24 50 55 7-40 38 10 55-49-27z'),
  line('white', 'M70 88l18-2 10-20', 7),
);

const medal = join(
  shape('main', 'M50 22h38l24 62-24 16z'),
  shape('dark', 'M150 22h-38L88 84l24 16z'),
  disc('accent', 100, 128, 48),
  disc('white', 100, 128, 34),
  shape('main', 'M100 104l7 15 16 2-12 11 3 16-14-8-14 8 3-16-12-11 16-2z'),
);

const trophy = join(
  line('dark', 'M58 50H32c0 34 12 46 34 48m76-48h26c0 34-12 46-34 48', 10),
  shape('accent', 'M54 30h92v38c0 32-18 54-46 54s-46-22-46-54z'),
  line('white', 'M70 46v20c0 14 5 24 12 30', 8),
  box('main', 90, 118, 20, 30, 3),
  box('dark', 62, 146, 76, 26, 7),
);

/**
 * After z the pen is back at 68, 92, so m64 0 begins the right fin at 132, 92.
 */
const rocket = join(
  shape('accent', 'M84 142h32l-16 40z'),
  shape('dark', 'M68 92l-28 36 8 24 26-18zm64 0l28 36-8 24-26-18z'),
  shape('main', 'M100 18c28 26 36 56 36 82 0 16-4 30-8 42H72c-4-12-8-26-8-42 0-26 8-56 36-82z'),
  shape('light', 'M100 18c14 13 23 27 29 42H71c6-15 15-29 29-42z'),
  disc('white', 100, 92, 18),
  disc('dark', 100, 92, 10),
);

/**
 * The white card and its coloured face turn by the same 8 degrees about the same point, which
 * keeps the white border six units wide on each side. Change both turns together.
 */
const cards = join(
  turned(-14, box('dark', 36, 44, 80, 112, 10), 76, 100),
  turned(8, join(box('white', 78, 40, 84, 118, 10), line('main', 'M78 50v98', 0)), 120, 100),
  turned(8, join(box('main', 84, 46, 72, 106, 7), shape('accent', 'M120 70l24 28-24 30-24-30z')), 120, 100),
);

const puzzle = join(
  shape(
    'main',
    'M30 58h42c-8-30 36-30 28 0h42v42c30-8 30 36 0 28v44h-42c8-30-36-30-28 0H30v-44c30 8 30-36 0-28z',
  ),
  line('white', 'M46 74h16', 8),
  disc('accent', 86, 108, 11),
);

/**
 * The pips are spread into join as separate arguments. To the compiler each pair is a number array
 * of open length, hence the defaults; all five pairs are full, so the zeros are not used.
 */
const dice = turned(
  -10,
  join(
    box('main', 38, 38, 124, 124, 24),
    box('light', 48, 48, 104, 104, 16),
    ...[
      [72, 72],
      [128, 72],
      [100, 100],
      [72, 128],
      [128, 128],
    ].map(([x = 0, y = 0]) => disc('dark', x, y, 11)),
  ),
);

/**
 * The three bars stand on one ground line: 86 + 30, 70 + 46 and 56 + 60 all give 116.
 */
const slides = join(
  box('dark', 24, 32, 152, 12, 6),
  box('white', 34, 42, 132, 88, 4),
  box('main', 52, 86, 18, 30, 3),
  box('accent', 82, 70, 18, 46, 3),
  box('dark', 112, 56, 18, 60, 3),
  line('dark', 'M100 130v16m0 0l-30 30m30-30l30 30', 9),
);

const map = join(
  shape('light', 'M24 52l50-18v126l-50 18z'),
  shape('main', 'M74 34l52 18v126l-52-18z'),
  shape('light', 'M126 52l50-18v126l-50 18z'),
  line('white', 'M40 140c30-40 60-10 80-50', 7),
  shape('accent', 'M136 46c18 0 30 13 30 29 0 20-30 47-30 47s-30-27-30-47c0-16 12-29 30-29z'),
  disc('white', 136, 75, 11),
);

const globe = join(
  disc('main', 100, 100, 74),
  shape(
    'light',
    'M60 52c22-10 40 4 34 20-5 14-26 12-28 28-2 14-14 12-24 6-8-24 0-44 18-54zm62 46c18-6 36 2 40 16-8 22-22 36-38 42-14-10-20-50-2-58z',
  ),
  line('white', 'M48 74a60 60 0 0 1 20-26', 7),
  shape('accent', 'M140 30l6 13 14 2-10 10 3 14-13-7-13 7 3-14-10-10 14-2z'),
);

const cap = join(
  shape('dark', 'M100 38l84 38-84 38-84-38z'),
  shape('main', 'M52 98l48 22 48-22v34c-18 22-78 22-96 0z'),
  line('accent', 'M172 80v48', 7),
  oval('accent', 172, 138, 15, 24),
);

/** What learning looks like. */
export const learningSigns = {
  book,
  books,
  question,
  bulb,
  star,
  medal,
  trophy,
  rocket,
  cards,
  puzzle,
  dice,
  slides,
  map,
  globe,
  cap,
};
