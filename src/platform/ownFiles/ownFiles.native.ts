import { Directory, File, Paths } from 'expo-file-system';
import { createClientId } from '@/platform/identifiers/identifiers';
import {
  getOwnFileName,
  getOwnFileType,
  getUploadHeaders,
  isOwnFile,
  nameOwnFile,
  type Upload,
} from './types';

const getFolder = (): Directory => new Directory(Paths.document, 'own-files');
const getFile = (address: string): File => new File(getFolder(), getOwnFileName(address));

/** Takes a picture or a film over for good, before the system clears what the camera made, and gives it its address. */
export const keepOwnFile = async (
  path: string,
  mimeType: string,
  address = nameOwnFile(createClientId(), mimeType),
): Promise<string> => {
  getFolder().create({ intermediates: true, idempotent: true });
  const file = new File(path);
  // What was laid down for the moment would take its room twice, and stay after a sign-out.
  if (file.uri.startsWith(Paths.cache.uri)) await file.move(getFile(address));
  else await file.copy(getFile(address));
  return address;
};

/** Where the camera, the picker of pictures and others lay down what is needed for the moment. */
const MOMENTARY_FOLDERS = ['Camera', 'ImagePicker', 'ImageManipulator', 'certificates'] as const;

export const getMomentaryFolder = (name: (typeof MOMENTARY_FOLDERS)[number]): string =>
  new Directory(Paths.cache, name).uri;

/** Removes what the user made, but for the files that are still named by something. */
export const removeOtherOwnFiles = async (kept: readonly string[]): Promise<void> => {
  for (const name of MOMENTARY_FOLDERS) {
    const momentary = new Directory(Paths.cache, name);
    if (momentary.exists) momentary.delete();
  }
  const folder = getFolder();
  if (!folder.exists) return;
  const names = kept.map(getOwnFileName);
  for (const file of folder.list()) if (!names.includes(file.name)) file.delete();
};

export const hasOwnFile = async (address: string): Promise<boolean> => getFile(address).exists;

export const uploadOwnFile = async (
  address: string,
  { signedRequest, onProgress }: Upload,
): Promise<void> => {
  const { status } = await getFile(address).upload(signedRequest, {
    httpMethod: 'PUT',
    headers: getUploadHeaders(getOwnFileType(address)),
    onProgress: ({ bytesSent, totalBytes }) => {
      if (totalBytes > 0) onProgress?.((100 * bytesSent) / totalBytes);
    },
  });
  if (status >= 300) throw new Error(`The file store answered ${status}`);
};

export const removeOwnFile = async (address: string): Promise<void> => {
  const file = getFile(address);
  if (file.exists) file.delete();
};

/** Where a file of the user's own can be shown from; any other address is its own answer. */
export const getFileAddress = (address: string): string =>
  isOwnFile(address) ? getFile(address).uri : address;

export const useFileAddress = (address: string): string | undefined => getFileAddress(address);
