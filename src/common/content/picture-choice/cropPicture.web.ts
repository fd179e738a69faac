/*
 * Draws a picture onto a canvas and returns it as a JPEG data address. The size of the canvas is
 * settled first; the picture is then scaled to cover it and centred, so whatever hangs over the
 * edges is cut off.
 */
import type { ChosenImage, PictureOptions } from './pictureTypes';

interface Source {
  readonly drawing: CanvasImageSource;
  readonly width: number;
  readonly height: number;
}

const MIME = 'image/jpeg';

const getSize = (source: Source, { width, height, keepsRatio }: PictureOptions) => {
  if (!keepsRatio) return { width, height };
  // The 1 keeps small pictures from being enlarged. For 1500 x 2000 within 800 x 800 the scale is
  // 0.4, which gives 600 x 800.
  const scale = Math.min(1, width / source.width, height / source.height);
  return { width: Math.round(source.width * scale), height: Math.round(source.height * scale) };
};

/** Cuts the middle out of a picture, in the form and size asked for. */
export const cropPicture = (source: Source, options: PictureOptions): ChosenImage => {
  const { width, height } = getSize(source, options);
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const context = canvas.getContext('2d');
  // A side of zero would make the scale below infinite.
  if (!context || !source.width || !source.height) throw new Error('The picture cannot be drawn');
  // This kind of file has nothing transparent: it would turn black.
  context.fillStyle = 'white';
  context.fillRect(0, 0, width, height);
  // The larger ratio leaves no gap: 2000 x 1000 on 800 x 800 is scaled by 0.8 to 1600 x 800 and
  // drawn from x = -400.
  const scale = Math.max(width / source.width, height / source.height);
  const shown = { width: source.width * scale, height: source.height * scale };
  context.drawImage(
    source.drawing,
    (width - shown.width) / 2,
    (height - shown.height) / 2,
    shown.width,
    shown.height,
  );
  return { path: canvas.toDataURL(MIME, 0.85), width, height, mime: MIME, size: 0 };
};
