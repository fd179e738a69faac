import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { Platform } from 'react-native';
import type { ChosenImage, PickPicture, PictureOptions } from './pictureTypes';

/** On iPhones the picker cuts squares alone. All other formats are cut out of the middle afterwards. */
const canCut = ({ width, height, keepsRatio }: PictureOptions): boolean =>
  Platform.OS === 'android' || (!keepsRatio && width === height);

const toPickerOptions = (options: PictureOptions): ImagePickerOptions => ({
  mediaTypes: ['images'],
  allowsEditing: canCut(options),
  ...(!options.keepsRatio && { aspect: [options.width, options.height] }),
  quality: 0.8,
});

/** What pickers leave over when they round. */
const SAME_RATIO = 0.02;

/** The middle of the picture in the form asked for; nothing where it has that form already. */
const getCut = ({ width, height }: ImagePickerAsset, options: PictureOptions) => {
  const ratio = options.width / options.height;
  if (options.keepsRatio || Math.abs(width / height - ratio) < SAME_RATIO) return undefined;
  const cut = {
    width: Math.round(Math.min(width, height * ratio)),
    height: Math.round(Math.min(height, width / ratio)),
  };
  return {
    ...cut,
    originX: Math.floor((width - cut.width) / 2),
    originY: Math.floor((height - cut.height) / 2),
  };
};

const toChosenImage = async (
  { assets }: ImagePickerResult,
  options: PictureOptions,
): Promise<ChosenImage | null> => {
  const [asset] = assets ?? [];
  if (!asset) return null;
  const { uri, width, height, mimeType = 'image/jpeg', fileSize = 0 } = asset;
  const cut = getCut(asset, options);
  const shown = cut ?? asset;
  // A camera's full size would take minutes on a bad line, and nobody would see the difference.
  const scale = Math.min(1, options.width / shown.width, options.height / shown.height);
  if (!cut && scale === 1) return { path: uri, width, height, mime: mimeType, size: fileSize };

  const context = ImageManipulator.manipulate(uri);
  if (cut) context.crop(cut);
  if (scale < 1) context.resize({ width: Math.round(shown.width * scale) });
  const picture = await context.renderAsync();
  const isTransparent = mimeType === 'image/png';
  const saved = await picture.saveAsync({
    format: isTransparent ? SaveFormat.PNG : SaveFormat.JPEG,
    compress: 0.85,
  });
  context.release();
  picture.release();
  const mime = isTransparent ? 'image/png' : 'image/jpeg';
  return { path: saved.uri, width: saved.width, height: saved.height, mime, size: 0 };
};

export const pickFromLibrary: PickPicture = async (options) =>
  toChosenImage(await launchImageLibraryAsync(toPickerOptions(options)), options);

export const pickFromCamera: PickPicture | undefined = async (options) => {
  const { granted } = await requestCameraPermissionsAsync();
  return granted ? toChosenImage(await launchCameraAsync(toPickerOptions(options)), options) : null;
};
