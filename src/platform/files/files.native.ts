import { Directory, File, Paths } from 'expo-file-system';
import { Platform, type TurboModule, TurboModuleRegistry } from 'react-native';
import type { FileInfo, FolderSize } from './types';

/** Both end with a separator. */
export const CACHE_DIR = `${Paths.cache.uri.replace(/\/+$/, '')}/`;
export const DOCUMENT_DIR = `${Paths.document.uri.replace(/\/+$/, '')}/`;

export const makeDirectory = async (path: string): Promise<void> => {
  const directory = new Directory(path);
  if (!directory.exists) directory.create({ intermediates: true, idempotent: true });
};

/** Of a file or a folder. Folders have no size. */
export const getFileInfo = async (path: string): Promise<FileInfo> => {
  const { exists, isDirectory } = Paths.info(path);
  return { exists, size: exists && !isDirectory ? (new File(path).size ?? 0) : 0 };
};

/** The names of the files and folders in a folder, none where there is no such folder. */
export const listNames = (path: string): readonly string[] => {
  const directory = new Directory(path);
  return directory.exists ? directory.list().map(({ name }) => name) : [];
};

/** Removes a file or a folder with all it holds. One that is missing already is what the caller wanted. */
export const removeFile = async (path: string): Promise<void> => {
  const { exists, isDirectory } = Paths.info(path);
  if (!exists) return;
  if (isDirectory) new Directory(path).delete();
  else new File(path).delete();
};

/** Over one that is there. */
export const moveFolder = async (from: string, to: string): Promise<void> => {
  await removeFile(to);
  await new Directory(from).move(new Directory(to));
};

export const measureFolder = async (path: string): Promise<FolderSize> => {
  const sizes: number[] = [];
  const measure = (folder: Directory): void => {
    for (const entry of folder.list()) {
      if (entry instanceof Directory) measure(entry);
      else sizes.push(entry.size ?? 0);
    }
  };
  measure(new Directory(path));
  return { count: sizes.length, size: sizes.reduce((total, size) => total + size, 0) };
};

interface BackupModule extends TurboModule {
  excludeFromBackupKey(address: string): Promise<unknown>;
}

/** What can be fetched again has no place in anybody's back-up. On Android the app has none. */
export const leaveOutOfBackups = async (path: string): Promise<void> => {
  if (Platform.OS !== 'ios') return;
  // Of a library for files that others need: the one thing that the app wants of it.
  await TurboModuleRegistry.get<BackupModule>('ReactNativeBlobUtil')?.excludeFromBackupKey(path);
};

export const moveFile = async (from: string, to: string): Promise<void> => {
  await new File(from).move(new File(to));
};

/** In bytes. */
export const getFreeSpace = (): number => Paths.availableDiskSpace;

/** Downloads a file to its place, over one that is there. `onProgress` is told the share that has come. */
export const downloadFile = async (
  url: string,
  path: string,
  onProgress?: (share: number) => void,
): Promise<void> => {
  await removeFile(path);
  // Editors name files with blanks and accents, which a phone takes for no address at all.
  const task = File.createDownloadTask(new URL(url).href, new File(path), {
    // Else an iPhone wakes the app in the pocket when the file has come.
    sessionType: 'foreground',
    onProgress: ({ bytesWritten, totalBytes }) => {
      if (totalBytes > 0) onProgress?.(bytesWritten / totalBytes);
    },
  });
  try {
    await task.downloadAsync();
  } catch (error) {
    // What came before the line broke would take up room for good.
    await removeFile(path);
    throw error;
  }
};

export const readTextFile = async (path: string): Promise<string> => new File(path).text();

/** Over one that is there. */
export const writeTextFile = async (path: string, text: string): Promise<void> => {
  new File(path).write(text);
};
