/*
 * Draws the signs about people and contact. Most are fixed shapes, but the figures come from one
 * helper, bust, which takes a place, a size and two colours, so that a group, a single person, a
 * headset wearer and a clerk look alike. Figures are painted between the things behind them and
 * those in front.
 */
import { box, type Colour, disc, join, line, oval, shape, turned } from '../shapes';

/**
 * The point x, y is the centre of the head, not of the whole figure; neck and shirt hang below it
 * and the hair arches above.
 */
const bust = (x: number, y: number, size: number, shirt: Colour, hair: Colour): string => {
  // Scales an offset and rounds it to a whole number. Each is rounded alone, so doubles may differ
  // by one: at size 1.05, 28 gives 29 but 56 gives 59. SVG then widens the hair's arc just enough
  // to span the gap.
  const at = (value: number): number => Math.round(value * size);
  return join(
    shape(shirt, `M${x - at(44)} ${y + at(86)}c0-30 18-44 44-44s44 14 44 44z`),
    box('skin', x - at(9), y + at(22), at(18), at(28), at(8)),
    disc('skin', x, y, at(26)),
    shape(
      hair,
      `M${x - at(28)} ${y}a${at(28)} ${at(28)} 0 0 1 ${at(56)} 0c-${at(10)}-${at(12)}-${at(44)}-${at(14)}-${at(56)} 0z`,
    ),
  );
};

/**
 * The middle figure is larger and comes last, so it stands in front of its neighbours.
 */
const team = join(
  bust(50, 72, 0.85, 'accent', 'dark'),
  bust(150, 72, 0.85, 'light', 'dark'),
  bust(100, 84, 1.05, 'main', 'dark'),
);

const person = bust(100, 74, 1.25, 'main', 'dark');

/**
 * The band goes behind the head and the ear cups over it, so the bust has to stay between them.
 */
const headset = join(
  line('dark', 'M44 112V92a56 56 0 0 1 112 0v20', 11),
  bust(100, 92, 1, 'main', 'dark'),
  box('accent', 36, 88, 24, 42, 11),
  box('accent', 140, 88, 24, 42, 11),
  line('dark', 'M152 128c-2 14-14 18-32 16', 7),
);

const handshake = join(
  shape('main', 'M10 66l34-14 22 64-34 14z'),
  shape('dark', 'M190 66l-34-14-22 64 34 14z'),
  shape('skin', 'M46 62l40 4 28-4 36 2-14 50-36 34c-8 8-18 6-24 0L52 114z'),
  line('white', 'M84 92l24-16 36 34', 8),
  line('accent', 'M100 28v16m-34-8l8 14m60-14l-8 14', 8),
);

const hand = join(
  turned(
    12,
    join(
      shape(
        'skin',
        'M66 104V54a10 10 0 0 1 20 0v-14a10 10 0 0 1 20 0v8a10 10 0 0 1 20 0v16a9 9 0 0 1 18 0v52c0 30-16 48-42 48-22 0-32-10-42-28l-22-34c-6-12 10-20 18-10z',
      ),
      box('main', 74, 152, 60, 26, 8),
    ),
  ),
  line('accent', 'M34 72c-6-14-4-28 6-38m128 92c10 8 14 22 10 34', 8),
);

/**
 * The front bubble ends at y 106, and the two dots at y 122 sit below it on the rear bubble.
 */
const chats = join(
  shape(
    'dark',
    'M84 66h84c8 0 14 6 14 14v56c0 8-6 14-14 14h-8v24l-28-24H84c-8 0-14-6-14-14V80c0-8 6-14 14-14z',
  ),
  shape(
    'main',
    'M32 26h94c8 0 14 6 14 14v52c0 8-6 14-14 14H74l-28 26v-26H32c-8 0-14-6-14-14V40c0-8 6-14 14-14z',
  ),
  line('white', 'M40 54h76M40 76h48', 9),
  disc('accent', 156, 122, 7),
  disc('accent', 134, 122, 7),
);

const phone = join(
  turned(
    -14,
    join(box('dark', 58, 22, 84, 156, 16), box('light', 67, 40, 66, 114, 4), disc('white', 100, 166, 6)),
  ),
  turned(-14, join(shape('main', 'M82 76l14-6 8 18-8 7c4 10 10 16 18 20l8-8 16 10-8 14c-26 4-52-26-48-55z'))),
  line('accent', 'M152 52c10 8 16 20 16 32m-2-52c14 12 22 30 22 50', 8),
);

const fingerprint = join(
  box('main', 40, 24, 120, 152, 36),
  line('white', 'M68 124c-6-40 4-66 32-66s38 24 34 68', 8),
  line('white', 'M86 138c-8-40-2-58 14-58s20 20 14 62', 8),
  line('accent', 'M100 104v42', 8),
);

const padlock = join(
  line('dark', 'M66 92V66a34 34 0 0 1 68 0v26', 14),
  box('main', 42, 86, 116, 86, 16),
  box('light', 42, 86, 18, 86, 9),
  disc('accent', 100, 120, 13),
  box('accent', 94, 122, 12, 30, 5),
);

/**
 * Laid out level and turned as one piece. The hole is a white disc, not a cut-out, so it stays
 * white on any background.
 */
const key = turned(
  -40,
  join(
    disc('accent', 58, 100, 38),
    disc('white', 58, 100, 16),
    box('main', 92, 90, 92, 20, 6),
    box('main', 140, 104, 13, 26, 4),
    box('main', 164, 104, 13, 20, 4),
  ),
);

/**
 * Exported under the name counter. The desk top painted after the bust covers the shirt from y 116
 * to 136.
 */
const service = join(
  box('dark', 22, 116, 156, 20, 6),
  box('main', 32, 134, 136, 42, 4),
  bust(100, 62, 0.9, 'accent', 'dark'),
  box('dark', 22, 116, 156, 20, 6),
  oval('white', 148, 112, 26, 12),
  disc('white', 148, 102, 5),
  box('light', 48, 146, 44, 8, 4),
);

/** People, and what they say to each other. */
export const peopleSigns = {
  team,
  person,
  headset,
  handshake,
  hand,
  chats,
  phone,
  fingerprint,
  padlock,
  key,
  counter: service,
};
