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

/** On iPhones the picker cuts squares alone: another format would lose what its author chose to show. */
const canCut = ({ width, height, keepsRatio }: PictureOptions): boolean =>
  Platform.OS === 'android' || (!keepsRatio && width === height);

const toPickerOptions = (options: PictureOptions): ImagePickerOptions => ({
  mediaTypes: ['images'],
  allowsEditing: canCut(options),
  ...(!options.keepsRatio && { aspect: [options.width, options.height] }),
  quality: 0.8,
});

/** A camera's full size would take minutes on a bad line, and nobody would see the difference. */
const scaleDown = async ({ uri, width, mimeType }: ImagePickerAsset, scale: number): Promise<ChosenImage> => {
  const context = ImageManipulator.manipulate(uri);
  const picture = await context.resize({ width: Math.round(width * scale) }).renderAsync();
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

const toChosenImage = async (
  { assets }: ImagePickerResult,
  options: PictureOptions,
): Promise<ChosenImage | null> => {
  const [asset] = assets ?? [];
  if (!asset) return null;
  const { uri, width, height, mimeType = 'image/jpeg', fileSize = 0 } = asset;
  const scale = Math.min(options.width / width, options.height / height);
  if (scale < 1) return scaleDown(asset, scale);
  return { path: uri, width, height, mime: mimeType, size: fileSize };
};

export const pickFromLibrary: PickPicture = async (options) =>
  toChosenImage(await launchImageLibraryAsync(toPickerOptions(options)), options);

export const pickFromCamera: PickPicture | undefined = async (options) => {
  const { granted } = await requestCameraPermissionsAsync();
  return granted ? toChosenImage(await launchCameraAsync(toPickerOptions(options)), options) : null;
};
