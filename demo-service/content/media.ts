/** Files are named without their host: the answer fills in the one that the request came to. */
export const MEDIA = 'media:/';

export interface Picture {
  readonly type: string;
  readonly url: string;
  readonly ratio: number;
}

const TYPES = ['original', 'site', 'site-low-res', 'mobile', 'small', 'tiny'];

const images = (url: string, ratio: number): readonly Picture[] =>
  TYPES.map((type) => ({ type, url, ratio }));

/** A drawn sign on a coloured ground. */
export const picture = (sign: string, colour = 'blue'): readonly Picture[] =>
  images(`${MEDIA}pictures/${sign}.${colour}.svg`, 1.6);

/** The same as a square. */
export const squarePicture = (sign: string, colour = 'blue'): readonly Picture[] =>
  images(`${MEDIA}squares/${sign}.${colour}.svg`, 1);

export const portrait = (name: string): readonly Picture[] =>
  images(`${MEDIA}portraits/${encodeURIComponent(name)}.svg`, 1);
