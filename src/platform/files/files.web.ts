/*
 * Answers the file calls in a browser, where nothing is stored. Questions are answered as for an
 * empty disk, and making or removing something resolves without effect. Moves and downloads reject
 * instead, since resolving would promise a file at the new place.
 */
import type { FileInfo, FolderSize } from './types';

/** A browser keeps no files for the app: the offline copies are left out there. */
export const CACHE_DIR = '/';
export const DOCUMENT_DIR = '/';

export const makeDirectory = async (_path: string): Promise<void> => {};

export const getFileInfo = async (_path: string): Promise<FileInfo> => ({ exists: false, size: 0 });

export const listNames = (_path: string): readonly string[] => [];

/**
 * Resolves, as removing a missing file does on phones.
 */
export const removeFile = async (_path: string): Promise<void> => {};

export const getFreeSpace = (): number => 0;

export const moveFile = (from: string, _to: string): Promise<void> =>
  Promise.reject(new Error(`No files in a browser: ${from}`));

/**
 * Rejects in the same way, naming the folder that was to be moved.
 */
export const moveFolder = moveFile;

export const measureFolder = async (_path: string): Promise<FolderSize> => ({ count: 0, size: 0 });

export const leaveOutOfBackups = async (_path: string): Promise<void> => {};

export const downloadFile = (
  url: string,
  _path: string,
  _onProgress?: (share: number) => void,
): Promise<void> => Promise.reject(new Error(`No files in a browser: ${url}`));
