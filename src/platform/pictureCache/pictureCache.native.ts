import { Image } from 'expo-image';

/** Forgets the pictures that the phone kept after showing them. */
export const clearPictureCache = async (): Promise<void> => {
  await Image.clearDiskCache();
};
