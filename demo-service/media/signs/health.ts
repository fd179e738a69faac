/*
 * Draws the health signs as strings of vector shapes, all built while the module loads and then
 * exported under their sign names. The signs share one coordinate field with its middle near 100,
 * 100, and y grows downwards. Parts handed to join are painted in the order given, so backgrounds
 * come first and details last.
 */
import { box, disc, join, line, oval, shape, turned } from '../shapes';

/**
 * Two bars, each a third of the size thick, cross at the centre x, y. With 100, 114 and 46 the
 * upright starts at about 92.3, 91 and is 15.3 wide and 46 high; the crossbar swaps the two
 * measures.
 */
const cross = (colour: 'white' | 'main' | 'accent', x: number, y: number, size: number): string =>
  join(
    box(colour, x - size / 6, y - size / 2, size / 3, size, 4),
    box(colour, x - size / 2, y - size / 6, size, size / 3, 4),
  );

/**
 * The handle comes first: its feet end at y 62, two units below the top of the case, which hides
 * them.
 */
const firstAid = join(
  line('dark', 'M74 62V50a12 12 0 0 1 12-12h28a12 12 0 0 1 12 12v12', 11),
  box('main', 26, 60, 148, 108, 16),
  box('dark', 26, 60, 24, 108, 12),
  box('dark', 150, 60, 24, 108, 12),
  disc('white', 100, 114, 37),
  cross('main', 100, 114, 46),
);

const heart = join(
  shape(
    'main',
    'M100 168C52 134 28 108 28 76c0-24 18-42 40-42 14 0 25 7 32 18 7-11 18-18 32-18 22 0 40 18 40 42 0 32-24 58-72 92z',
  ),
  line('white', 'M48 80c0-14 8-24 20-26', 9),
);

const heartbeat = join(heart, line('white', 'M36 104h32l12-24 20 48 14-32 8 8h42', 9));

const plaster = turned(
  -38,
  join(
    box('skin', 16, 70, 168, 60, 30),
    box('accent', 68, 70, 64, 60, 0),
    disc('dark', 86, 88, 4),
    disc('dark', 114, 88, 4),
    disc('dark', 100, 100, 4),
    disc('dark', 86, 112, 4),
    disc('dark', 114, 112, 4),
  ),
);

const soap = join(
  box('light', 66, 82, 68, 92, 16),
  box('main', 66, 112, 68, 40, 0),
  box('dark', 86, 58, 28, 26, 4),
  line('dark', 'M100 58V38h34v12', 11),
  shape('white', 'M100 118c4 8 10 12 10 19a10 10 0 0 1-20 0c0-7 6-11 10-19z'),
  disc('accent', 160, 96, 9),
  disc('accent', 148, 122, 5),
  disc('accent', 166, 124, 4),
);

const sprout = join(
  line('dark', 'M100 140c0-30 2-44 0-62', 8),
  shape('main', 'M100 96c-8-34-34-42-60-38 4 28 26 44 60 38z'),
  shape('accent', 'M101 80c4-32 28-46 58-44 2 28-20 50-58 44z'),
  shape('dark', 'M58 134h84l-9 42H67z'),
  box('dark', 50, 126, 100, 17, 6),
);

const leaf = join(
  shape('main', 'M40 158C20 92 66 34 166 32c4 90-40 150-112 124z'),
  shape('light', 'M54 156c72 26 116-34 112-124z'),
  line('dark', 'M32 170c28-42 60-74 100-104m-62 58l-4-30m30 4l34 2', 7),
);

const tree = join(
  box('dark', 91, 110, 18, 66, 5),
  disc('main', 66, 96, 34),
  disc('main', 134, 96, 34),
  disc('main', 100, 62, 40),
  disc('light', 88, 58, 16),
  disc('accent', 74, 98, 7),
  disc('accent', 122, 82, 7),
  disc('accent', 138, 106, 7),
);

/**
 * Six copies of one petal turn in steps of 60 degrees about 100, 78. The middle disc has the same
 * centre, so the two must move together.
 */
const flower = join(
  line('dark', 'M100 110v66m0-20c-12-14-24-16-34-14m34 4c10-14 20-16 30-14', 8),
  [0, 60, 120, 180, 240, 300].map((turn) => turned(turn, oval('main', 100, 44, 32, 50), 100, 78)).join(''),
  disc('accent', 100, 78, 18),
);

const moon = join(
  shape('accent', 'M124 32a72 72 0 1 0 46 98 60 60 0 0 1-46-98z'),
  shape('main', 'M150 44l5 13 13 5-13 5-5 13-5-13-13-5 13-5z'),
  disc('main', 168, 104, 5),
  disc('dark', 76, 92, 8),
  disc('dark', 92, 132, 6),
);

/**
 * Eight rays end at y 48 before turning and the disc begins at 58, which leaves a gap of ten
 * units.
 */
const sun = join(
  [0, 45, 90, 135, 180, 225, 270, 315].map((turn) => turned(turn, box('main', 94, 18, 12, 30, 6))).join(''),
  disc('accent', 100, 100, 42),
  line('white', 'M74 98a28 28 0 0 1 18-24', 7),
);

/**
 * Takes path data for the mouth, not a finished shape, so that the stroke stays equal in all
 * faces. A positive control height such as 22 bends it down into a smile, a negative one such as
 * -18 up into a frown.
 */
const face = (mouth: string): string =>
  join(
    disc('accent', 100, 100, 72),
    disc('dark', 76, 84, 9),
    disc('dark', 124, 84, 9),
    line('dark', mouth, 10),
    line('white', 'M46 86a56 56 0 0 1 24-32', 7),
  );

const lungs = join(
  line('dark', 'M100 28v58m0 0c-8 4-14 10-18 20m18-20c8 4 14 10 18 20', 11),
  shape('main', 'M84 62c-30 0-52 46-52 92 0 22 52 16 56-8z'),
  shape('main', 'M116 62c30 0 52 46 52 92 0 22-52 16-56-8z'),
  line('white', 'M50 132c2-18 8-34 16-44', 7),
);

/** What keeps people and their surroundings well. */
export const healthSigns = {
  'first-aid': firstAid,
  heart,
  heartbeat,
  plaster,
  soap,
  sprout,
  leaf,
  tree,
  flower,
  moon,
  sun,
  lungs,
  smile: face('M68 118c16 22 48 22 64 0'),
  'straight-face': face('M72 126h56'),
  frown: face('M70 134c14-18 46-18 60 0'),
};
