/*
 * Describes a camera dialog that yields an image or is closed.
 */
import type { ChosenImage, PictureOptions } from './pictureTypes';

export interface CameraModalProps {
  readonly pictureOptions: PictureOptions;
  readonly onChoose: (image: ChosenImage) => void;
  readonly onClose: () => void;
}
