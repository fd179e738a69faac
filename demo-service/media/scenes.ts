import { getGround, paint } from './grounds';
import { box, type Drawing, disc, join, line, scaled, shape } from './shapes';
import { safetySigns } from './signs/safety';
import { workSigns } from './signs/work';

const shelf = (x: number, y: number): Drawing =>
  join(
    line('dark', `M${x} ${y}v150M${x + 96} ${y}v150`, 6),
    ...[46, 98, 146].map((height) => box('dark', x - 2, y + height, 100, 6, 2)),
    box('accent', x + 10, y + 18, 26, 28, 3),
    box('main', x + 40, y + 12, 22, 34, 3),
    box('light', x + 66, y + 22, 22, 24, 3),
    box('main', x + 12, y + 66, 34, 32, 3),
    box('accent', x + 54, y + 72, 30, 26, 3),
    box('light', x + 14, y + 116, 70, 30, 3),
  );

/** A storeroom with its mistakes: an exit behind parcels, a cable across the floor. A ladder and a tidy shelf stand beside them. */
const storeroom = join(
  box('white', 0, 0, 300, 300, 0),
  shape('light', 'M0 0h300v206H0z'),
  shape('white', 'M8 8h284v190H8z'),
  box('light', 0, 206, 300, 94, 0),
  shelf(20, 60),
  box('dark', 206, 54, 76, 156, 4),
  box('main', 213, 62, 62, 148, 2),
  disc('accent', 222, 140, 4),
  '<rect x="216" y="26" width="56" height="22" rx="3" fill="#2e8b57"/>',
  line('white', 'M226 38h32m-8-6l8 6-8 6', 4),
  scaled(0.36, 196, 150, workSigns.parcel),
  scaled(0.3, 240, 162, workSigns.parcel),
  scaled(0.26, 214, 124, workSigns.parcel),
  scaled(0.8, 92, 62, safetySigns.ladder),
  line('accent', 'M0 236c30-12 46 18 80 8s42-22 76-4 34 26 64 12', 5),
);

const plate = (x: number, y: number, ground: string, content: Drawing): Drawing =>
  `<rect x="${x}" y="${y}" width="120" height="120" rx="14" fill="${ground}"/>${content}`;

/** Four signs on a wall, two above and two below. */
const signsOnWall = join(
  box('light', 0, 0, 300, 300, 0),
  plate(
    20,
    20,
    '#2e8b57',
    join(
      box('white', 92, 38, 34, 84, 3),
      disc('white', 56, 50, 9),
      line('white', 'M56 66l-6 24 16 12-2 22m-14-34l-14 20m22-40l18 12', 9),
    ),
  ),
  plate(160, 20, '#2e8b57', join(box('white', 208, 42, 24, 76, 3), box('white', 182, 68, 76, 24, 3))),
  plate(20, 160, '#ffffff', scaled(0.54, 26, 166, paint(safetySigns.prohibited, getGround('red')))),
  plate(
    160,
    160,
    '#1d62ad',
    join(
      disc('skin', 220, 228, 24),
      shape('white', 'M188 220a32 32 0 0 1 64 0z'),
      box('white', 182, 217, 76, 8, 4),
    ),
  ),
);

/** Pictures with places to find: their canvas has 300 units where the places have 3000. */
export const scenes = { storeroom, signs: signsOnWall };
