import {
  catchError,
  defer,
  forkJoin,
  from,
  map,
  Observable,
  of,
  repeat,
  retry,
  switchMap,
  tap,
  throwError,
  timer,
} from 'rxjs';
import { getLessonFromId } from '@/core/model/lesson/sources';
import type { Id } from '@/core/model/records/common';
import { DOWNLOAD_LESSON_MEDIAS, FETCH_FILE, FETCH_FILES } from '@/core/store/actions/generalActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { AppState } from '@/core/store/state/AppState';
import type { QueuedFile } from '@/core/store/state/offline';
import type { Thunk } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import {
  CACHE_DIR,
  downloadFile,
  getFileInfo,
  getFreeSpace,
  listNames,
  makeDirectory,
  moveFile,
  removeFile,
} from '@/platform/files/files';
import { joinPath } from '@/platform/files/joinPath';
import { createClientId } from '@/platform/identifiers/identifiers';
import { afterInteractions } from '@/platform/scheduler/scheduler';
import { getNextFilesToDownload } from './cacheSize';
import type { DownloadResult } from './downloadTypes';
import { OFFLINE_DIR } from './localCopies';

const BATCH = 10;
const IDLE_PAUSE = 5000;
const RETRY_PAUSE = 250;
const LONGEST_PAUSE = 60_000;
/** What the phone itself, and the user's own work, still need. */
const SPACE_TO_LEAVE = 200_000_000;

/** How files of these kinds end on the phone. Others are never kept. */
const EXTENSIONS: Readonly<Record<string, string>> = {
  aac: 'aac',
  wav: 'wav',
  mp3: 'mp3',
  jpg: 'jpg',
  jpeg: 'jpeg',
  gif: 'gif',
  png: 'png',
  zip: 'zip',
  mp4: 'mp4',
  m4a: 'mp4',
};

/** A file that will never come: it is not asked for again. */
class HopelessFile extends Error {}

/** File stores answer 403 as well when they have no such file. Ten of these would hold up all that wait behind them. */
const isHopeless = (error: unknown): boolean =>
  error instanceof HopelessFile ||
  (error instanceof Error && /\bHTTP (400|403|404|410)\b|invalid url/i.test(error.message));

const download = async (
  { fileUrl, fileExtension = '', ids, priority }: QueuedFile,
  onProgress?: (share: number) => void,
): Promise<DownloadResult> => {
  const extension = EXTENSIONS[fileExtension.toLowerCase()];
  if (!extension) throw new HopelessFile('File with acceptable extension not found');
  await makeDirectory(OFFLINE_DIR);
  const name = createClientId();
  // Where the system may clear away what the app was ended in.
  const arriving = joinPath(CACHE_DIR, `${name}.part`);
  const localFileName = `${name}.${extension}`;
  await downloadFile(fileUrl, arriving, onProgress);
  // Only a whole file gets its name: one that the app was ended in is never shown.
  const path = joinPath(OFFLINE_DIR, localFileName);
  await moveFile(arriving, path);
  const { size } = await getFileInfo(path);
  return { localFileName, fileUrl, fileExtension: extension, size, priority, ids };
};

/** Downloads one file and tells nobody. */
export const fetchFileWithoutDispatch = (
  file: QueuedFile & { readonly getProgress?: (share: number) => void },
): Observable<DownloadResult> => defer(() => from(download(file, file.getProgress)));

/** Downloads one file that somebody waits for. */
export const fetchSingleFile =
  (file: Parameters<typeof fetchFileWithoutDispatch>[0]): Thunk<Observable<DownloadResult>> =>
  (dispatch) =>
    fetchFileWithoutDispatch(file).pipe(
      map((result) => ({ ...result, priority: true })),
      tap((payload) => dispatch({ type: resolve(FETCH_FILE), payload })),
    );

/** The media of an opened lesson come before all others. */
export const downloadLessonMedias =
  (lessonId: Id): Thunk =>
  (dispatch, getState) => {
    const payload = getLessonFromId(getState(), lessonId);
    if (payload) dispatch({ type: DOWNLOAD_LESSON_MEDIAS, payload });
  };

/** The addresses of files that did not come when they were last asked for, the latest last. */
type Missed = Set<string>;

/** Files that did not come get half of the places at most: a host that is gone holds up nobody. */
const chooseBatch = (state: AppState, missed: Missed): readonly QueuedFile[] => {
  const next = getNextFilesToDownload(state, BATCH + missed.size);
  const fresh = next.filter(({ fileUrl }) => !missed.has(fileUrl));
  const late = [...missed].flatMap((url) => next.find(({ fileUrl }) => fileUrl === url) ?? []);
  const half = BATCH / 2;
  return [...fresh.slice(0, half), ...late, ...fresh.slice(half)].slice(0, BATCH);
};

/** Fetches the next files side by side. Those that came are kept, whatever happened to the others. */
const fetchBatch =
  (missed: Missed): Thunk<Observable<unknown>> =>
  (dispatch, getState) => {
    const batch = getFreeSpace() > SPACE_TO_LEAVE ? chooseBatch(getState(), missed) : [];
    if (!batch.length) return timer(IDLE_PAUSE);
    let failure: unknown;
    for (const { fileUrl } of batch) missed.delete(fileUrl);
    const downloads = batch.map((file) =>
      fetchFileWithoutDispatch(file).pipe(
        map((result) => [result]),
        catchError((error: unknown) => {
          if (isHopeless(error)) {
            dispatch({ type: reject(FETCH_FILE), payload: { url: file.fileUrl } });
          } else {
            failure = error;
            missed.add(file.fileUrl);
          }
          return of([]);
        }),
      ),
    );
    return forkJoin(downloads).pipe(
      switchMap((results) => {
        const payload = results.flat();
        dispatch({ type: resolve(FETCH_FILES), payload });
        // Where something came there is a line, and no reason to wait.
        return failure && !payload.length ? throwError(() => failure) : of(undefined);
      }),
    );
  };

/**
 * Copies that the index doesn't name would take up room for good: the app was ended before it wrote them down, or the
 * index was damaged. A copy gets its place and its line in the index in one go, so this never meets one in between.
 */
const removeForgottenCopies = (): Thunk => (_dispatch, getState) => {
  const known = new Set(
    [...getState().offlineFiles.files.values()].map(({ localFileName }) => localFileName),
  );
  const forgotten = listNames(OFFLINE_DIR).filter((name) => !known.has(name));
  Promise.all(forgotten.map((name) => removeFile(joinPath(OFFLINE_DIR, name)))).catch(captureException);
};

const whenIdle = (): Observable<void> =>
  new Observable((subscriber) => afterInteractions(() => subscriber.next()));

/**
 * Brings all media to the phone, as long as somebody is subscribed. Without a line it tries again ever more rarely, and
 * as before once something has come.
 */
export const startDownloadProcess = (): Thunk<Observable<unknown>> => (dispatch) => {
  dispatch(removeForgottenCopies());
  const missed: Missed = new Set();
  return defer(() => dispatch(fetchBatch(missed))).pipe(
    repeat({ delay: whenIdle }),
    retry({
      delay: (_error, count) => timer(Math.min(RETRY_PAUSE * 2 ** (count - 1), LONGEST_PAUSE)),
      resetOnSuccess: true,
    }),
  );
};
