import type { Images } from '../../src/core/model/records/common';
import { COURSE_PAGE } from '../../src/rooms/player/content/packages/coursePage';
import { drawIcon, type Scene, type Sign } from '../media/drawings';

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

/** The same as a square. */
export const squarePicture = (sign: Sign, colour = 'blue'): Images => images(`squares/${sign}.${colour}`, 1);

/** A drawing with places to find in it. */
export const scene = (name: Scene): Images => images(`scenes/${name}`, 1);

export const portrait = (name: string): Images => images(`portraits/${encodeURIComponent(name)}`, 1);

/** The sign itself as SVG text. */
export const drawnIcon = (sign: Sign, colour: string): string => drawIcon(sign, colour);
