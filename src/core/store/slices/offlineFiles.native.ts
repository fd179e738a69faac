/*
 * Sorts the rows of the phone's file table into maps keyed by url: files that are here, files that
 * were refused, and two queues of waiting ones. `show` only adds, so its callers either begin with
 * the empty state or first take the affected urls out with `without`; otherwise a file could stand
 * in two maps at once. The used space is recomputed from the files after such changes.
 */
import { Map, OrderedMap } from 'immutable';
import {
  CLEAN_ALL_OFFLINE_DATA,
  FETCH_FILES,
  REHYDRATE_OFFLINE_FILES,
  REMOVE_OFFLINE_FILES,
} from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { MirroredFile, OfflineFilesState, StoredFile } from '@/core/store/state/offline';
import type { AppAction } from '@/core/store/types';

const initialState: OfflineFilesState = {
  files: Map(),
  filesInError: Map(),
  filesToDownload: OrderedMap(),
  priorityFilesToDownload: OrderedMap(),
  cacheSizeUsed: 0,
};

/**
 * Urls that a map does not hold are ignored, so no one needs to know where a file stood. The used
 * space is not updated here; `measure` has to follow.
 */
const without = (state: OfflineFilesState, urls: readonly string[]): OfflineFilesState => ({
  ...state,
  files: state.files.deleteAll(urls),
  filesInError: state.filesInError.deleteAll(urls),
  filesToDownload: state.filesToDownload.deleteAll(urls),
  priorityFilesToDownload: state.priorityFilesToDownload.deleteAll(urls),
});

/** Priority files do not count against the space that the user allows. */
const measure = (state: OfflineFilesState): OfflineFilesState => ({
  ...state,
  cacheSizeUsed: state.files.reduce((total, { size, priority }) => total + (priority ? 0 : size), 0),
});

const show = (state: OfflineFilesState, rows: readonly MirroredFile[]): OfflineFilesState => {
  // Gives pairs of url and value for the rows that are meant, ready for a map constructor.
  const pick = <Value>(isMeant: (row: MirroredFile) => boolean, toValue: (row: MirroredFile) => Value) =>
    rows.filter(isMeant).map((row) => [row.url, toValue(row)] as const);
  // The url is already the key, and the state is expressed by the map the file is in, so both are
  // left out along with the failure.
  const toStored = ({ url, state: _state, failure, ...file }: MirroredFile): StoredFile => file;
  const toQueued = ({ url: fileUrl, fileExtension, ids, priority, size, failure }: MirroredFile) => ({
    fileUrl,
    fileExtension,
    ids,
    priority,
    size,
    failure,
  });
  // A priority row that is no longer waiting belongs to neither queue.
  const waits = (isUrgent: boolean) => (row: MirroredFile) =>
    row.state === 'waiting' && row.priority === isUrgent;
  const isKept = ({ state: now }: MirroredFile): boolean => now === 'here' || now === 'unpacked';
  // Ordered maps keep the rows' order, so the queues follow the table, and newly added urls go
  // behind those already waiting.
  return measure({
    ...state,
    files: state.files.merge(Map(pick(isKept, toStored))),
    filesInError: state.filesInError.merge(
      Map(
        pick(
          (row) => row.state === 'refused',
          () => true as const,
        ),
      ),
    ),
    filesToDownload: state.filesToDownload.merge(OrderedMap(pick(waits(false), toQueued))),
    priorityFilesToDownload: state.priorityFilesToDownload.merge(OrderedMap(pick(waits(true), toQueued))),
  });
};

/** Which media lie on the phone, and which are still to be fetched, as the phone's table says. */
export const offlineFiles = (state = initialState, { type, payload }: AppAction): OfflineFilesState => {
  switch (type) {
    case REHYDRATE_OFFLINE_FILES:
      // Starting from the empty state drops whatever memory held before.
      return show(initialState, payload);
    case resolve(FETCH_FILES):
      // A file that was waiting and is now here leaves its queue first and is then added to
      // `files`. Without the first step it would remain queued as well.
      return show(
        without(
          state,
          (payload as readonly MirroredFile[]).map(({ url }) => url),
        ),
        payload,
      );
    case REMOVE_OFFLINE_FILES:
      return measure(without(state, payload));
    case CLEAN_ALL_OFFLINE_DATA:
      return initialState;
    default:
      return state;
  }
};
