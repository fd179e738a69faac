/*
 * Asks the browser for an image file, decodes it and passes it to the canvas crop, which gives it
 * the size asked for.
 */
import { cropPicture } from './cropPicture';
import type { PickPicture } from './pictureTypes';

const askForFile = (): Promise<File | undefined> =>
  new Promise((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    input.onchange = () => resolve(input.files?.[0]);
    // Without this the promise would stay pending after the user dismissed the file dialog.
    input.oncancel = () => resolve(undefined);
    input.click();
  });

export const pickFromLibrary: PickPicture = async (options) => {
  const file = await askForFile();
  if (!file) return null;
  // Rejects for a file that the browser can't decode, which the chooser answers with its toast.
  const drawing = await createImageBitmap(file);
  return cropPicture({ drawing, width: drawing.width, height: drawing.height }, options);
};

/** Browsers have no camera screen of their own: the app draws one. */
export const pickFromCamera: PickPicture | undefined = undefined;
