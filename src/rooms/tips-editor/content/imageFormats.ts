/** In the order in which an author sees them. The ratio is width over height. */
export const IMAGE_FORMATS = [
  { format: 'ultraWide', label: 'ultraWide', ratio: 2, tag: '2:1' },
  { format: 'wide', label: 'wide', ratio: 1.5, tag: '3:2' },
  { format: 'landscape', label: 'landscape', ratio: 1.25, tag: '5:4' },
  { format: 'square', label: 'square', ratio: 1, tag: '1:1' },
  { format: 'portrait', label: 'portrait', ratio: 0.8, tag: '4:5' },
  { format: 'no-ratio', label: 'noRatio', ratio: undefined, tag: undefined },
] as const;

export type ImageFormat = (typeof IMAGE_FORMATS)[number];

/** That of a picture, or the one to begin with. A picture that has none of the forms was not cut: the last stands for it. */
export const getImageFormat = (ratio: number | undefined): ImageFormat =>
  IMAGE_FORMATS.find((format) => !ratio || !format.ratio || format.ratio === ratio) ?? IMAGE_FORMATS[0];
