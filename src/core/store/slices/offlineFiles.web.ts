import { Map, OrderedMap } from 'immutable';
import type { OfflineFilesState } from '@/core/store/state/offline';

const initialState: OfflineFilesState = {
  files: Map(),
  filesInError: Map(),
  filesToDownload: OrderedMap(),
  priorityFilesToDownload: OrderedMap(),
  cacheSizeUsed: 0,
};

/** A browser keeps no files for the app, so there is nothing to note. */
export const offlineFiles = (state = initialState): OfflineFilesState => state;
