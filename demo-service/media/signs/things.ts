/*
 * Draws everyday objects as constant strings and exports them in one record. Only the recycling
 * sign is computed from a helper, by turning one arrow three times; the film repeats its holes
 * over a list of heights. Elsewhere depth comes from the order of painting: what sticks out of an
 * object, such as a handle, is painted before the body that hides its end.
 */
import { box, disc, join, line, oval, shape, turned } from '../shapes';

/**
 * The centre of turning is 100, 104, a little below the middle of the field. The three arrows form
 * a ring only because they share it.
 */
const arrow = (turn: number, colour: 'main' | 'dark' | 'accent'): string =>
  turned(
    turn,
    join(line(colour, 'M62 64c12-22 30-32 54-28', 17), shape(colour, 'M108 14l34 26-36 22z')),
    100,
    104,
  );

/**
 * Steps of 120 degrees close the circle. Where arrows touch, the later one lies on top.
 */
const recycle = join(arrow(0, 'main'), arrow(120, 'dark'), arrow(240, 'accent'));

const bottle = join(
  box('dark', 86, 18, 28, 16, 4),
  shape('main', 'M88 32h24v28c0 12 18 18 18 42v62c0 8-5 14-13 14H83c-8 0-13-6-13-14v-62c0-24 18-30 18-42z'),
  box('white', 70, 108, 60, 36, 0),
  shape('accent', 'M100 114l12 12-12 12-12-12z'),
  line('light', 'M84 92c2-8 6-12 10-16', 6),
);

/**
 * The lid is 76 wide like the body, so the oval meets both of its sides.
 */
const can = join(
  box('main', 62, 36, 76, 132, 10),
  oval('light', 100, 38, 76, 20),
  oval('dark', 100, 38, 24, 8),
  shape('accent', 'M62 84l76-20v44l-76 20z'),
  box('dark', 66, 162, 68, 12, 6),
  line('white', 'M76 56v18', 7),
);

/**
 * Each wisp of steam rises 30 units and m24 30 drops the pen to the start of the next: from 70, 26
 * to 94, 56.
 */
const cup = join(
  line('dark', 'M142 86h12a18 18 0 0 1 0 40h-14', 11),
  shape('main', 'M40 74h104v54c0 20-14 34-34 34H74c-20 0-34-14-34-34z'),
  box('dark', 26, 164, 132, 12, 6),
  line('accent', 'M70 56c-8-12 8-16 0-30m24 30c-8-12 8-16 0-30m24 30c-8-12 8-16 0-30', 7),
  line('white', 'M56 92v32', 8),
);

/**
 * Only the right piece, with its handle, is turned by 14 degrees; the left one stands still, which
 * opens the crack.
 */
const brokenCup = join(
  shape('main', 'M36 82h44l-10 26 16 16-12 42c-22 0-38-14-38-36z'),
  turned(
    14,
    join(
      line('dark', 'M144 92h12a16 16 0 0 1 0 36h-12', 11),
      shape('main', 'M96 80h50v50c0 22-14 36-36 36l10-40-16-14z'),
    ),
  ),
  shape('accent', 'M84 60l10-24 8 20zm26 4l18-16 0 20z'),
);

/**
 * The pen goes from 82, 154 to 122, 86 for the right groove and from 118, 154 to 100, 86 for the
 * middle one.
 */
const bin = join(
  box('dark', 36, 44, 128, 16, 7),
  box('dark', 80, 28, 40, 18, 7),
  shape('main', 'M46 64h108l-9 104c-1 6-5 10-11 10H66c-6 0-10-4-11-10z'),
  line('white', 'M78 86l4 68m40-68l-4 68m-18-68v68', 8),
);

/**
 * The box follows the sheet and covers its lower edge, so the paper seems to come out of the slot.
 */
const tissue = join(
  shape('white', 'M62 96c-12-30 6-44 20-62 10 14 18 8 32 4 4 20 34 28 24 58z'),
  line('light', 'M84 52c-2 16-8 24-6 42m36-40c-4 14 4 24 2 40', 6),
  box('main', 26, 94, 148, 76, 10),
  box('dark', 56, 94, 88, 12, 6),
  disc('accent', 100, 138, 15),
);

const newspaper = join(
  shape('dark', 'M148 60h26v94a16 16 0 0 1-32 0z'),
  box('white', 26, 34, 124, 136, 8),
  box('main', 42, 50, 92, 18, 4),
  box('accent', 42, 82, 42, 38, 4),
  line('light', 'M98 86h34M98 102h34M98 118h34M44 136h88M44 152h60', 7),
);

const envelope = join(
  box('main', 22, 48, 156, 108, 12),
  shape('light', 'M28 54h144l-72 58z'),
  line('dark', 'M28 54l72 58 72-58', 8),
  disc('accent', 100, 116, 15),
);

const microphone = join(
  box('main', 72, 20, 56, 96, 28),
  line('white', 'M86 48v28', 8),
  line('dark', 'M50 90c0 32 20 50 50 50s50-18 50-50m-50 50v34m-28 2h56', 10),
  box('accent', 72, 84, 56, 10, 0),
);

/**
 * Every height yields one hole on the left and one on the right. The holes start four units higher
 * than the number listed, so 62 gives 58, level with the top of the picture.
 */
const film = join(
  box('dark', 20, 46, 160, 112, 14),
  box('light', 48, 58, 104, 88, 6),
  [62, 86, 110, 134]
    .map((y) => join(box('white', 29, y - 4, 11, 13, 3), box('white', 160, y - 4, 11, 13, 3)))
    .join(''),
  shape('accent', 'M84 76l44 26-44 26z'),
);

/**
 * A wheel is a white disc of radius 23 on a dark one of 34, leaving a tyre 11 wide. The frame has
 * to follow, or the white would hide its ends.
 */
const bicycle = join(
  disc('dark', 48, 126, 34),
  disc('white', 48, 126, 23),
  disc('dark', 152, 126, 34),
  disc('white', 152, 126, 23),
  line('main', 'M48 126l30-52h52l-38 52zM78 74l14 52m60 0l-26-66h16', 9),
  line('accent', 'M64 66h28', 11),
);

const bus = join(
  box('main', 28, 34, 144, 122, 18),
  box('light', 40, 54, 120, 48, 6),
  line('main', 'M100 54v48', 8),
  box('accent', 44, 118, 22, 13, 6),
  box('accent', 134, 118, 22, 13, 6),
  box('dark', 42, 152, 26, 22, 7),
  box('dark', 132, 152, 26, 22, 7),
);

const plug = join(
  line('dark', 'M100 130c0 34-42 8-52 44', 10),
  line('dark', 'M80 48V24m40 24V24', 12),
  shape('main', 'M58 48h84v36c0 26-18 46-42 46s-42-20-42-46z'),
  shape('accent', 'M106 60l-24 32h16l-6 26 26-34h-16z'),
);

/**
 * The first shape is the whole outline. Top and right faces are painted over it, and what stays
 * uncovered is the left face.
 */
const cube = join(
  shape('main', 'M100 30l66 36v70l-66 36-66-36V66z'),
  shape('light', 'M100 30l66 36-66 36-66-36z'),
  shape('dark', 'M100 102l66-36v70l-66 36z'),
  line('white', 'M50 84v42', 7),
  disc('accent', 100, 66, 11),
);

/** Things of every day. */
export const thingSigns = {
  recycle,
  bottle,
  can,
  cup,
  'broken-cup': brokenCup,
  bin,
  tissue,
  newspaper,
  envelope,
  microphone,
  film,
  bicycle,
  bus,
  plug,
  cube,
};
