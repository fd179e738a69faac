import {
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

const toChosenImage = ({ assets }: ImagePickerResult): ChosenImage | null => {
  const [asset] = assets ?? [];
  if (!asset) return null;
  const { uri, width, height, mimeType = 'image/jpeg', fileSize = 0 } = asset;
  return { path: uri, width, height, mime: mimeType, size: fileSize };
};

export const pickFromLibrary: PickPicture = async (options) =>
  toChosenImage(await launchImageLibraryAsync(toPickerOptions(options)));

export const pickFromCamera: PickPicture | undefined = async (options) => {
  const { granted } = await requestCameraPermissionsAsync();
  return granted ? toChosenImage(await launchCameraAsync(toPickerOptions(options))) : null;
};
