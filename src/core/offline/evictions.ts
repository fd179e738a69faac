import { catchError, EMPTY, from, type Observable, tap } from 'rxjs';
import type { Id } from '@/core/model/records/common';
import {
  CLEAN_ALL_OFFLINE_DATA,
  CLEAN_SCORM_OFFLINE_DATA,
  CLEAN_UNZIPPED,
  PUT_OFFLINE_FILE_TO_DOWNLOAD_LIST,
  REMOVE_OFFLINE_FILES,
  UPDATE_ALLOWED_MAX_FILE_SIZE,
  UPDATE_FILE_PRIORITY,
} from '@/core/store/actions/generalActionTypes';
import type { Thunk } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { CACHE_DIR, removeFile } from '@/platform/files/files';
import { joinPath } from '@/platform/files/joinPath';
import { clearPictureCache } from '@/platform/pictureCache/pictureCache';
import {
  getMaxAllowedCacheSize,
  getNonPriorityFiles,
  getPriorityFiles,
  getUsedCacheSize,
  sortFilesBySize,
} from './cacheSize';
import { getLocalPathFromState, OFFLINE_DIR, removeFilesFromDisk } from './localCopies';

/** Takes files off the disk; they wait for room, or for their turn, in their queue. */
const requeue =
  (urls: readonly string[]): Thunk =>
  (dispatch) => {
    if (!urls.length) return;
    dispatch(removeFilesFromDisk(urls)).subscribe({
      next: () => dispatch({ type: PUT_OFFLINE_FILE_TO_DOWNLOAD_LIST, payload: urls }),
      error: captureException,
    });
  };

/** Applies the space that the user allows, in bytes. What is too much goes, the largest first. */
export const updateAllowedMaxFileSize =
  (size: number): Thunk =>
  (dispatch, getState) => {
    let used = getUsedCacheSize(getState());
    dispatch({ type: UPDATE_ALLOWED_MAX_FILE_SIZE, size });
    const evicted: string[] = [];
    for (const [url, file] of sortFilesBySize(getNonPriorityFiles(getState().offlineFiles.files), 'desc')) {
      if (used <= size) break;
      evicted.push(url);
      used -= file.size;
    }
    dispatch(requeue(evicted));
  };

/** The media of a finished lesson count like all others from now on: those that fit stay, the rest go. */
export const removePriorityFromFilesWithId =
  (ownerId: Id): Thunk =>
  (dispatch, getState) => {
    const state = getState();
    const files = getPriorityFiles(state.offlineFiles.files).filter(({ ids }) => ids.includes(ownerId));
    let used = getUsedCacheSize(state);
    const kept: string[] = [];
    for (const [url, { size }] of sortFilesBySize(files, 'asc')) {
      if (used + size > getMaxAllowedCacheSize(state)) break;
      used += size;
      kept.push(url);
    }
    // Where nothing fits, as in an organisation that grants no room, a lesson that was learned stays whole.
    if (!kept.length) return;
    // All of them first: one that went as a priority file would be fetched again at once.
    dispatch({ type: UPDATE_FILE_PRIORITY, payload: [...files.keys()], newPriority: false });
    dispatch(requeue([...files.keys()].filter((url) => !kept.includes(url))));
  };

const getUnzippedPath = (dir: string): string => joinPath(CACHE_DIR, dir);

/** Deletes a packaged course, packed and unpacked. */
export const removeScormDataFromDiskAndState =
  (zipUrl: string): Thunk =>
  (dispatch, getState) => {
    const url = getLocalPathFromState(getState(), zipUrl);
    if (!url) return;
    const folder = getState().files.unzippedDirs.get(url);
    dispatch({ type: CLEAN_UNZIPPED, url });
    const paths = folder ? [url, getUnzippedPath(folder.dir)] : [url];
    Promise.all(paths.map(removeFile)).catch(captureException);
  };

/** Deletes all packaged courses, to be fetched again when one is opened. A failure is reported to the caller too. */
export const deleteAllSCORMFiles = (): Thunk<Observable<unknown>> => (dispatch, getState) => {
  const state = getState();
  const { unzippedDirs } = state.files;
  const paths = [...unzippedDirs].flatMap(([zipPath, { dir }]) => [getUnzippedPath(dir), zipPath]);
  const urls = [...state.offlineFiles.files.keys()].filter((url) =>
    unzippedDirs.has(getLocalPathFromState(state, url) ?? ''),
  );
  const forget = () => {
    dispatch({ type: CLEAN_SCORM_OFFLINE_DATA });
    dispatch({ type: REMOVE_OFFLINE_FILES, payload: urls });
  };
  return from(Promise.all(paths.map(removeFile))).pipe(tap({ next: forget, error: captureException }));
};

/** Leaves nothing of a user on the phone. */
export const destroyAllOfflineFiles = (): Thunk<Observable<unknown>> => (dispatch) => {
  clearPictureCache().catch(captureException);
  return from(removeFile(OFFLINE_DIR)).pipe(
    tap(() => dispatch({ type: CLEAN_ALL_OFFLINE_DATA })),
    catchError((error: unknown) => {
      captureException(error);
      return EMPTY;
    }),
  );
};
