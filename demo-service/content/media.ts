import type { Images } from '../../src/core/model/records/common';
import { COURSE_PAGE } from '../../src/core/offline/coursePageName';
import { drawIcon, type Scene, type Sign } from '../media/drawings';
import { type Authored, type Text, t } from './authored';

/** Files are named without their host: the answer fills in the one that the request came to. */
export const MEDIA = 'media:/';
/** Packaged courses run scripts of others: they come from a host of their own, where nothing of the app lies. */
const PACKAGES = 'packages:/';

export const writeAddresses = (text: string, origin: string): string =>
  text
    .replaceAll(MEDIA, `${origin}/media/`)
    .replaceAll(PACKAGES, `${origin.replace('//localhost', '//127.0.0.1')}/media/packages/`);

/** Where a package is played: the page around it, and the file that it starts with. */
export const packageAddress = (name: string, part: string): string =>
  `${PACKAGES}${name}/${COURSE_PAGE}?part=${encodeURIComponent(part)}`;

/** The same package as one file, which phones unpack. */
export const packageFile = (name: string): string => `${PACKAGES}${name}.zip`;

const TYPES = ['original', 'site', 'site-low-res', 'mobile', 'small', 'tiny'] as const;

const images = (file: string, ratio: number): Images =>
  TYPES.map((type) => ({ type, url: `${MEDIA}${file}.svg`, ratio }));

/** A drawn sign on a coloured ground. */
export const picture = (sign: Sign, colour = 'blue'): Images => images(`pictures/${sign}.${colour}`, 1.6);

/** The same, as wide as the head of a chapter's first page. */
export const coverPicture = (sign: Sign, colour = 'blue'): Images => images(`covers/${sign}.${colour}`, 2);

/** The head of the home page. */
export const banner = (colour: string): Images => images(`banners/${colour}`, 200 / 63);

/** A drawn sign on a square. */
export const squarePicture = (sign: Sign, colour = 'blue'): Images => images(`squares/${sign}.${colour}`, 1);

/** A drawing with places to find in it. */
export const scene = (name: Scene): Images => images(`scenes/${name}`, 1);

const sceneDescriptions: Readonly<Record<Scene, Text>> = {
  storeroom: t(
    'A storeroom with a shelf on the left, a ladder that leans beside it, a door with parcels before it on the right, and a cable along the floor',
    'Une réserve : une étagère à gauche, une échelle appuyée à côté, une porte avec des cartons devant à droite, et un câble le long du sol',
  ),
  signs: t('Four safety signs on a wall', 'Quatre panneaux de sécurité sur un mur'),
};

/** What a scene shows, for those who can't see it. */
export const describeScene = (icons: Authored<Images> = []): Text | undefined => {
  const name = (Object.keys(sceneDescriptions) as Scene[]).find(
    (known) => scene(known)[0]?.url === icons[0]?.url,
  );
  return name && sceneDescriptions[name];
};

export const portrait = (name: string): Images => images(`portraits/${encodeURIComponent(name)}`, 1);

/** The sign itself as SVG text. */
export const drawnIcon = (sign: Sign, colour: string): string => drawIcon(sign, colour);
