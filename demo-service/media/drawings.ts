/*
 * Makes SVG images from an address, without any image files. `getDrawing` takes the address apart
 * and chooses between a portrait, a scene, a banner and a sign on a background. Signs and scenes
 * are written with names of colours, which `paint` replaces by those of the ground before `svg`
 * wraps the result.
 */
import { getGround, paint } from './grounds';
import { drawPortrait } from './portraits';
import { scenes } from './scenes';
import { type Drawing, oval, scaled } from './shapes';
import { healthSigns } from './signs/health';
import { learningSigns } from './signs/learning';
import { peopleSigns } from './signs/people';
import { safetySigns } from './signs/safety';
import { thingSigns } from './signs/things';
import { workSigns } from './signs/work';

/**
 * All signs share one set of names: if two families used the same name, the later one here would
 * win.
 */
const signs = {
  ...safetySigns,
  ...healthSigns,
  ...workSigns,
  ...learningSigns,
  ...peopleSigns,
  ...thingSigns,
};

export type Sign = keyof typeof signs;
export type Scene = keyof typeof scenes;

export const signNames = Object.keys(signs) as readonly Sign[];

/**
 * Looks at own keys only, so that an address with a name such as `constructor` is not taken for a
 * sign.
 */
const isSign = (name: string): name is Sign => Object.hasOwn(signs, name);

const svg = (width: number, height: number, content: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${content}</svg>`;

/** A sign standing on soft hills, with room around it for the crop of a card. */
const drawPicture = (sign: Sign, colour: string, width: number, height: number): string => {
  const ground = getGround(colour);
  const size = height * 0.76;
  const x = (width - size) / 2;
  const y = height * 0.1;
  // The height at which the sign stands, 0.9 of its field. At 800 by 500 the size is 380, `x` is
  // 210, `y` is 50 and the foot is at 392; the hills are drawn around that height.
  const foot = y + size * 0.9;
  const hills = `<rect width="${width}" height="${height}" fill="${ground.back}"/>
<path d="M0 ${foot - height * 0.1}C${width * 0.2} ${foot - height * 0.3} ${width * 0.4} ${foot} ${width * 0.62} ${foot - height * 0.08}S${width * 0.9} ${foot - height * 0.26} ${width} ${foot - height * 0.14}V${height}H0z" fill="${ground.hill}"/>`;
  // The oval comes first and so lies beneath the sign. Its centre at 180 of 200 falls on `foot`:
  // 50 + 180 * 1.9 = 392.
  const drawing = scaled(size / 200, x, y, oval('light', 100, 180, 150, 14) + signs[sign]);
  // The hills already hold real colours, so only the drawing goes through `paint`.
  return svg(width, height, hills + paint(drawing, ground));
};

/** A calm morning, as wide as the head of the home page. Nothing stands in its middle: the learner does. */
const drawBanner = (colour: string): string => {
  const ground = getGround(colour);
  const cloud = (x: number, y: number, size: number): string =>
    `<path transform="translate(${x} ${y}) scale(${size})" d="M12 36a16 16 0 0 1 4-31 24 24 0 0 1 44-1 17 17 0 0 1 8 32z" fill="#fff"/>`;
  return svg(
    800,
    252,
    `<rect width="800" height="252" fill="${ground.back}"/>
<circle cx="640" cy="70" r="34" fill="${ground.accent}" opacity=".7"/>
${cloud(96, 44, 1.3)}${cloud(596, 74, 1)}${cloud(264, 84, 0.7)}
<path d="M0 176C130 96 236 118 380 172S650 92 800 140V252H0z" fill="${ground.hill}"/>
<path d="M0 222C180 150 330 226 470 204S690 166 800 196V252H0z" fill="${ground.light}" opacity=".6"/>`,
  );
};

/** The sign alone, for small places. */
export const drawIcon = (sign: Sign, colour: string): string =>
  svg(200, 200, paint(signs[sign], getGround(colour)));

/**
 * Parts that were painted before, like the red sign on the wall, hold no names of colours any more
 * and keep what they have.
 */
const drawScene = (drawing: Drawing): string => svg(300, 300, paint(drawing, getGround('blue')));

/**
 * Folders of signs that are not listed here, which is `pictures`, get 800 by 500.
 */
const SIZES: Readonly<Record<string, readonly [number, number]>> = {
  squares: [400, 400],
  covers: [1000, 500],
};

/** The drawing at an address below /media/, made when it is asked for. */
export const getDrawing = (address: string): string | undefined => {
  const [, folder, file = ''] =
    /^(pictures|covers|squares|scenes|portraits|banners)\/([^/]+)\.svg$/.exec(address) ?? [];
  // A portrait exists for any name, and a banner takes its file name as the colour; scenes and
  // signs have to be known.
  if (folder === 'portraits') return drawPortrait(file);
  if (folder === 'scenes') return Object.hasOwn(scenes, file) ? drawScene(scenes[file as Scene]) : undefined;
  if (folder === 'banners') return drawBanner(file);
  // `pictures/heart.red.svg` asks for the sign `heart` in red, and without the second part the
  // colour is blue.
  const [name = '', colour = 'blue'] = file.split('.');
  if (!folder || !isSign(name)) return undefined;
  const [width, height] = SIZES[folder] ?? [800, 500];
  return drawPicture(name, colour, width, height);
};
