import { Map } from 'immutable';
import {
  CLEAN_ALL_OFFLINE_DATA,
  CLEAN_SCORM_OFFLINE_DATA,
  CLEAN_UNZIPPED,
  FILE_UNZIPPED,
  UPDATE_ALLOWED_MAX_FILE_SIZE,
} from '@/core/store/actions/generalActionTypes';
import type { FilesState } from '@/core/store/state/offline';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';

const initialState: FilesState = { unzippedDirs: Map() };

/** The user's choice of space for downloads, and the courses that lie unpacked. */
export const files = (state = initialState, action: AppAction): FilesState => {
  switch (action.type) {
    case UPDATE_ALLOWED_MAX_FILE_SIZE:
      return { ...state, offlineCacheSize: action.size };
    case CLEAN_ALL_OFFLINE_DATA:
      return initialState;
    case CLEAN_SCORM_OFFLINE_DATA:
      return { ...state, unzippedDirs: Map() };
    case FILE_UNZIPPED:
      return { ...state, unzippedDirs: state.unzippedDirs.set(action.zipPath, { dir: action.dir }) };
    case CLEAN_UNZIPPED:
      return { ...state, unzippedDirs: state.unzippedDirs.delete(action.url) };
    case REHYDRATE:
      return restoreSlice('files', initialState, action) ?? state;
    default:
      return state;
  }
};
