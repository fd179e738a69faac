import { Map, OrderedMap } from 'immutable';
import type { Chapter } from '@/core/model/records/lessons';
import * as collect from '@/core/offline/mediaCollectors';
import {
  CLEAN_ALL_OFFLINE_DATA,
  DOWNLOAD_LESSON_MEDIAS,
  FETCH_ALL_DESIGNS,
  FETCH_ALL_PRIVATE_LESSONS,
  FETCH_AVATARS,
  FETCH_FILE,
  FETCH_FILES,
  FETCH_LESSON_CHAPTERS,
  FETCH_TRACKS,
  FETCH_USER_PROFILE,
  PUT_OFFLINE_FILE_TO_DOWNLOAD_LIST,
  REHYDRATE_ERROR_OFFLINE_FILES,
  REHYDRATE_OFFLINE_FILES,
  REMOVE_OFFLINE_FILE_DEFINITLY,
  REMOVE_OFFLINE_FILES,
  SAVE_CHAPTERS,
  UPDATE_FILE_PRIORITY,
} from '@/core/store/actions/generalActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { OfflineFilesState, QueuedFile, StoredFile } from '@/core/store/state/offline';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE } from './restoreSlice';

const initialState: OfflineFilesState = {
  files: Map(),
  filesInError: Map(),
  filesToDownload: OrderedMap(),
  priorityFilesToDownload: OrderedMap(),
  cacheSizeUsed: 0,
};

/** Priority files do not count against the space that the user allows. */
const countedSize = (file: StoredFile | undefined): number => (file && !file.priority ? file.size : 0);

const withoutQueued = (state: OfflineFilesState, urls: readonly string[]): OfflineFilesState => ({
  ...state,
  filesToDownload: state.filesToDownload.deleteAll(urls),
  priorityFilesToDownload: state.priorityFilesToDownload.deleteAll(urls),
});

const withoutStored = (state: OfflineFilesState, urls: readonly string[]): OfflineFilesState => {
  const freed = urls.reduce((total, url) => total + countedSize(state.files.get(url)), 0);
  return {
    ...state,
    files: state.files.deleteAll(urls),
    cacheSizeUsed: Math.max(0, state.cacheSizeUsed - freed),
  };
};

interface DownloadResult extends Pick<StoredFile, 'localFileName' | 'fileExtension' | 'ids'> {
  readonly fileUrl: string;
  readonly size?: number;
}

const storeFile = (state: OfflineFilesState, result: DownloadResult): OfflineFilesState => {
  const { fileUrl, size = 0, localFileName, fileExtension, ids } = result;
  const priority = state.priorityFilesToDownload.has(fileUrl);
  const file: StoredFile = { size, localFileName, fileExtension, ids, priority, date: Date.now() };
  const cacheSizeUsed = state.cacheSizeUsed - countedSize(state.files.get(fileUrl)) + countedSize(file);
  return withoutQueued(
    { ...state, files: state.files.set(fileUrl, file), cacheSizeUsed: Math.max(0, cacheSizeUsed) },
    [fileUrl],
  );
};

const enqueueFile = (state: OfflineFilesState, candidate: QueuedFile): OfflineFilesState => {
  const { fileUrl, ids, priority = false } = candidate;
  const stored = state.files.get(fileUrl);
  if (state.filesInError.has(fileUrl)) return state;
  if (stored) {
    const newOwners = ids.filter((id) => !stored.ids.includes(id));
    if (!newOwners.length && stored.priority === priority) return state;
    const file = { ...stored, priority, ids: [...stored.ids, ...newOwners] };
    const cacheSizeUsed = state.cacheSizeUsed - countedSize(stored) + countedSize(file);
    return { ...state, files: state.files.set(fileUrl, file), cacheSizeUsed: Math.max(0, cacheSizeUsed) };
  }
  if (state.priorityFilesToDownload.has(fileUrl)) return state;
  if (!priority) return { ...state, filesToDownload: state.filesToDownload.set(fileUrl, candidate) };
  return {
    ...state,
    filesToDownload: state.filesToDownload.delete(fileUrl),
    priorityFilesToDownload: state.priorityFilesToDownload.set(fileUrl, candidate),
  };
};

const enqueue = (state: OfflineFilesState, candidates: readonly QueuedFile[]): OfflineFilesState =>
  candidates.reduce(enqueueFile, state);

/** Puts stored files back into their queue: they are to be fetched anew. */
const fetchAgain = (state: OfflineFilesState, urls: readonly string[]): OfflineFilesState => {
  const { filesToDownload, priorityFilesToDownload } = state;
  const again = urls.flatMap((fileUrl) => {
    const file = state.files.get(fileUrl);
    return file
      ? [{ priority: file.priority, queued: { fileUrl, fileExtension: file.fileExtension, ids: file.ids } }]
      : [];
  });
  const queuedWith = (isPriority: boolean): OrderedMap<string, QueuedFile> =>
    OrderedMap(
      again
        .filter(({ priority }) => priority === isPriority)
        .map(({ queued }) => [queued.fileUrl, queued] as const),
    );
  return {
    ...withoutStored(state, urls),
    filesToDownload: filesToDownload.merge(queuedWith(false)),
    priorityFilesToDownload: priorityFilesToDownload.merge(queuedWith(true)),
  };
};

type StoredRow = StoredFile & { readonly url: string };

/** Brings back the index of the device. What lies there already must not be downloaded again. */
const restoreIndex = (state: OfflineFilesState, rows: readonly StoredRow[]): OfflineFilesState => {
  const kept = rows.filter(
    ({ url, localFileName }) => localFileName && !localFileName.includes('/') && !state.filesInError.has(url),
  );
  const files = Map(kept.map(({ url, ...file }) => [url, file as StoredFile] as const));
  const cacheSizeUsed = kept.reduce((total, file) => total + countedSize(file), 0);
  return withoutQueued({ ...state, files, cacheSizeUsed }, [...files.keys()]);
};

const valuesOf = <Item>(records: Readonly<Record<string, Item>> | undefined): readonly Item[] =>
  Object.values(records ?? {});

const enqueueRestored = (state: OfflineFilesState, { payload }: AppAction): OfflineFilesState =>
  enqueue(state, [
    ...collect.getFilesToDownloadInUserProfile(payload?.userProfile),
    ...collect.getFilesToDownloadInConfigs(valuesOf(payload?.memberDesign?.allDesigns)),
    ...collect.getFilesToDownloadInLessons(valuesOf(payload?.lessonsPrivate?.lessonsPrivate)),
    ...collect.getFilesToDownloadInTracks(valuesOf(payload?.tracks?.tracks)),
    ...collect.getFilesToDownloadInAvatars(valuesOf(payload?.avatars?.avatars)),
  ]);

const enqueueChapters = (
  state: OfflineFilesState,
  chapters: Readonly<Record<string, Readonly<Record<string, Chapter>>>>,
): OfflineFilesState =>
  enqueue(
    state,
    Object.entries(chapters ?? {}).flatMap(([lessonId, ofLesson]) =>
      collect.getFilesToDownloadInLessonChapters(lessonId, Object.values(ofLesson)),
    ),
  );

/** Which media lie on the phone, and which are still to be fetched. */
export const offlineFiles = (state = initialState, action: AppAction): OfflineFilesState => {
  const { payload } = action;
  switch (action.type) {
    case reject(FETCH_FILE):
      return {
        ...withoutQueued(state, [payload.url]),
        filesInError: state.filesInError.set(payload.url, true),
      };
    case resolve(FETCH_FILE):
      return storeFile(state, payload);
    case resolve(FETCH_FILES):
      return (payload as readonly DownloadResult[]).reduce(storeFile, state);
    case REMOVE_OFFLINE_FILES:
      return withoutStored(state, payload);
    case PUT_OFFLINE_FILE_TO_DOWNLOAD_LIST:
      return fetchAgain(state, payload);
    case REMOVE_OFFLINE_FILE_DEFINITLY: {
      const removed = withoutQueued(withoutStored(state, [payload]), [payload]);
      return { ...removed, filesInError: state.filesInError.set(payload, true) };
    }
    case UPDATE_FILE_PRIORITY: {
      const urls = new Set<string>(payload);
      const files = state.files.map((file, url) =>
        urls.has(url) ? { ...file, priority: action.newPriority } : file,
      );
      const cacheSizeUsed = files.reduce((total, file) => total + countedSize(file), 0);
      return { ...state, files, cacheSizeUsed };
    }
    case resolve(FETCH_ALL_PRIVATE_LESSONS):
      return enqueue(state, collect.getFilesToDownloadInLessons(payload?.results));
    case resolve(FETCH_ALL_DESIGNS):
      return enqueue(state, collect.getFilesToDownloadInConfigs(payload?.allConfigs));
    case resolve(FETCH_TRACKS):
      return enqueue(state, collect.getFilesToDownloadInTracks(payload?.results));
    case resolve(FETCH_USER_PROFILE):
      return enqueue(state, collect.getFilesToDownloadInUserProfile(payload));
    case resolve(FETCH_AVATARS):
      return enqueue(state, collect.getFilesToDownloadInAvatars(payload?.results ?? payload));
    case resolve(FETCH_LESSON_CHAPTERS):
      return enqueue(state, collect.getFilesToDownloadInLessonChapters(payload._id, payload.chapters));
    case SAVE_CHAPTERS:
      return enqueueChapters(state, action.chapters);
    case DOWNLOAD_LESSON_MEDIAS:
      return enqueue(state, collect.getFilesToDownloadInSingleLesson(payload, { priority: true }));
    case REHYDRATE_OFFLINE_FILES:
      return restoreIndex(state, payload);
    case REHYDRATE_ERROR_OFFLINE_FILES:
      return {
        ...state,
        filesInError: Map(
          (payload as readonly { readonly url: string }[]).map(({ url }) => [url, true] as const),
        ),
      };
    case REHYDRATE:
      return enqueueRestored(state, action);
    case CLEAN_ALL_OFFLINE_DATA:
      return initialState;
    default:
      return state;
  }
};
