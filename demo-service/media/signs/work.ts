/*
 * Draws signs for the workplace, from vehicles and buildings to papers and instruments, as strings
 * made once at load time. Repeated parts such as gear teeth and windows are mapped from short
 * lists and joined into one string, while the rest is written out piece by piece. Round
 * instruments depend on shared centres and radii, so a dial and the parts on it have to be changed
 * together.
 */
import { box, disc, join, line, shape, turned } from '../shapes';

const warehouse = join(
  shape('dark', 'M20 82l80-46 80 46v14H20z'),
  box('light', 30, 88, 140, 84, 3),
  box('main', 58, 108, 84, 64, 4),
  line('light', 'M62 122h76m-76 14h76', 5),
  box('accent', 66, 146, 30, 26, 3),
  box('accent', 102, 150, 22, 22, 3),
);

/**
 * The wheels come last, over the lower edge of the body, each with a white hub on the same centre.
 */
const truck = join(
  box('main', 18, 58, 104, 84, 8),
  shape('dark', 'M122 82h32c4 0 7 2 9 5l17 28c1 2 2 4 2 6v21h-60z'),
  shape('light', 'M134 94h18l13 22h-31z'),
  box('accent', 18, 104, 104, 12, 0),
  disc('dark', 58, 146, 19),
  disc('white', 58, 146, 8),
  disc('dark', 148, 146, 19),
  disc('white', 148, 146, 8),
);

const forklift = join(
  line('dark', 'M128 28v130h44', 9),
  box('accent', 138, 108, 38, 42, 4),
  line('dark', 'M52 92V46h40l16 48', 9),
  shape('main', 'M28 92h62l24 22v38H28z'),
  disc('dark', 52, 154, 18),
  disc('white', 52, 154, 7),
  disc('dark', 102, 156, 15),
  disc('white', 102, 156, 6),
  box('light', 40, 102, 26, 16, 4),
);

/**
 * Top and right faces cover the full outline and leave the left one in the main colour. The tape
 * follows the slope of the top, 34 down for 68 across, and then drops 28 over the right face.
 */
const parcel = join(
  shape('main', 'M100 28l68 34v78l-68 34-68-34V62z'),
  shape('light', 'M100 28l68 34-68 34-68-34z'),
  shape('dark', 'M100 96l68-34v78l-68 34z'),
  shape('accent', 'M62 47l68 34v28l-14-7V88L48 54z'),
);

/**
 * Four bars make eight teeth, because each passes through the centre and sticks out on both sides;
 * angles from 180 on would only repeat them. A bar reaches 80 from the centre and the disc 58, so
 * the teeth stand out by 22.
 */
const gear = join(
  [0, 45, 90, 135].map((turn) => turned(turn, box('main', 84, 20, 32, 160, 8))).join(''),
  disc('main', 100, 100, 58),
  disc('light', 100, 100, 38),
  disc('dark', 100, 100, 20),
  disc('accent', 100, 100, 9),
);

/**
 * Each height in the lists is one row of two windows. The dark tower is painted second and covers
 * the right edge of the lower house from x 88 to 96.
 */
const buildings = join(
  box('main', 30, 72, 66, 102, 5),
  box('dark', 88, 30, 80, 144, 5),
  [46, 72, 98, 124]
    .map((y) => join(box('accent', 102, y, 16, 14, 2), box('light', 136, y, 16, 14, 2)))
    .join(''),
  [88, 112].map((y) => join(box('white', 42, y, 14, 13, 2), box('white', 66, y, 14, 13, 2))).join(''),
  box('white', 50, 142, 22, 32, 3),
);

const clipboard = join(
  box('dark', 42, 32, 116, 146, 12),
  box('white', 54, 48, 92, 118, 5),
  box('accent', 72, 22, 56, 28, 8),
  line('main', 'M72 80h56M72 104h56M72 128h34', 8),
);

/**
 * Two rows have a tick, the third an empty square. Its middle, 128 + 10, matches the text line at
 * y 138.
 */
const checklist = join(
  box('dark', 38, 26, 124, 150, 12),
  box('white', 48, 36, 104, 130, 6),
  line('main', 'M62 64l8 8 13-15M62 100l8 8 13-15', 8),
  line('light', 'M98 66h40M98 102h40M98 138h40', 8),
  box('accent', 61, 128, 20, 20, 5),
);

const files = join(
  shape('dark', 'M26 54c0-6 5-11 11-11h40l14 16h72c6 0 11 5 11 11v90H26z'),
  box('white', 44, 72, 112, 60, 5),
  line('light', 'M58 88h74m-74 14h50', 6),
  shape('main', 'M14 100h172l-12 62c-1 6-6 10-12 10H38c-6 0-11-4-12-10z'),
  box('accent', 84, 128, 32, 11, 5),
);

/**
 * The last line repeats the outline of the white sheet, so a change to one must be made in the
 * other. It comes last to keep the border over the folded corner.
 */
const paper = join(
  shape('white', 'M46 26h76l34 34v114H46z'),
  shape('light', 'M122 26l34 34h-34z'),
  line('dark', 'M66 84h70M66 106h70M66 128h44', 8),
  box('accent', 66, 46, 36, 16, 4),
  line('main', 'M46 26h76l34 34v114H46z', 7),
);

const calendar = join(
  box('dark', 28, 40, 144, 132, 14),
  box('white', 38, 78, 124, 84, 6),
  line('dark', 'M66 28v26m68-26v26', 12),
  line('main', 'M72 120l18 18 40-40', 13),
  line('accent', 'M84 58h32', 7),
);

/**
 * The wedge has the radius of the white dial, 54, and covers the quarter from twelve to three. The
 * hands follow it, or it would hide them.
 */
const clock = join(
  box('dark', 88, 18, 24, 20, 4),
  line('dark', 'M146 48l12-12', 11),
  disc('dark', 100, 106, 68),
  disc('white', 100, 106, 54),
  shape('accent', 'M100 106V52a54 54 0 0 1 54 54z'),
  line('main', 'M100 106V72m0 34l22 14', 9),
  disc('dark', 100, 106, 8),
);

/**
 * Three sectors meet at 100, 136, where the needle turns too. Their corners lie on one circle: 31
 * across and 54 up from the centre is about 62, the radius of the arcs.
 */
const gauge = join(
  shape('dark', 'M22 138a78 78 0 0 1 156 0c0 8-5 14-13 14H35c-8 0-13-6-13-14z'),
  shape('light', 'M38 136a62 62 0 0 1 31-54l31 54z'),
  shape('main', 'M69 82a62 62 0 0 1 62 0l-31 54z'),
  shape('accent', 'M131 82a62 62 0 0 1 31 54h-62z'),
  line('white', 'M100 136l34-42', 9),
  disc('white', 100, 136, 12),
);

/**
 * The radii fall by 18 from 70 to 16 and the colours alternate, so each smaller disc leaves a ring
 * of the one before.
 */
const target = join(
  disc('main', 94, 106, 70),
  disc('white', 94, 106, 52),
  disc('main', 94, 106, 34),
  disc('white', 94, 106, 16),
  line('dark', 'M94 106l66-66', 8),
  shape('accent', 'M146 32l4 18 18 4 16-16-18-4-4-18z'),
);

/**
 * The right side is the left one moved by 120: the hangers start at 40 and 160, the pans at 14 and
 * 134.
 */
const scales = join(
  line('dark', 'M100 34v126M60 168h80M40 58h120', 10),
  line('main', 'M40 58l-20 48h40zM160 58l-20 48h40z', 6),
  shape('main', 'M14 106h52a26 26 0 0 1-52 0z'),
  shape('accent', 'M134 106h52a26 26 0 0 1-52 0z'),
  disc('dark', 100, 36, 11),
);

/**
 * Both tools are drawn upright around x 100 and turned 42 degrees in opposite directions, so they
 * cross; the second lies on top.
 */
const tools = join(
  turned(
    42,
    join(box('main', 90, 72, 20, 106, 10), box('dark', 62, 30, 76, 44, 8), box('light', 62, 30, 14, 44, 6)),
  ),
  turned(
    -42,
    join(
      box('accent', 90, 88, 20, 90, 10),
      line('dark', 'M100 88V40', 11),
      shape('dark', 'M90 22h20l-3 22H93z'),
    ),
  ),
);

/** What stands around where people work. */
export const workSigns = {
  warehouse,
  truck,
  forklift,
  parcel,
  gear,
  buildings,
  clipboard,
  checklist,
  files,
  paper,
  calendar,
  clock,
  gauge,
  target,
  scales,
  tools,
};
