/*
 * Remembers the chosen size for offline storage and, by url, the directory of each unpacked
 * course. A full reading of the files replaces the directories, while a fetch or a removal touches
 * just the urls it names. These two hand back the same state object when no entry changes.
 */
import { Map } from 'immutable';
import {
  CLEAN_ALL_OFFLINE_DATA,
  CLEAN_SCORM_OFFLINE_DATA,
  FETCH_FILES,
  REHYDRATE_OFFLINE_FILES,
  REMOVE_OFFLINE_FILES,
  UPDATE_ALLOWED_MAX_FILE_SIZE,
} from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { FilesState, MirroredFile } from '@/core/store/state/offline';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';

const initialState: FilesState = { unzippedDirs: Map() };

/**
 * Compares by identity, which works because an immutable Map returns itself when a deletion or
 * merge has nothing to do.
 */
const withCourses = (state: FilesState, unzippedDirs: FilesState['unzippedDirs']): FilesState =>
  unzippedDirs === state.unzippedDirs ? state : { ...state, unzippedDirs };

/**
 * Rows in another state than 'unpacked' are left out, so they never give a directory.
 */
const listCourses = (rows: readonly MirroredFile[]) =>
  rows
    .filter(({ state }) => state === 'unpacked')
    .map(({ url, localFileName: dir }) => [url, { dir }] as const);

/** The user's choice of space for downloads, and the courses that lie unpacked. */
export const files = (state = initialState, action: AppAction): FilesState => {
  const { payload } = action;
  switch (action.type) {
    case UPDATE_ALLOWED_MAX_FILE_SIZE:
      return { ...state, offlineCacheSize: action.size };
    // The chosen size goes too, whereas cleaning the SCORM data alone keeps it.
    case CLEAN_ALL_OFFLINE_DATA:
      return initialState;
    case CLEAN_SCORM_OFFLINE_DATA:
      return { ...state, unzippedDirs: Map() };
    case REHYDRATE_OFFLINE_FILES:
      return { ...state, unzippedDirs: Map(listCourses(payload)) };
    case resolve(FETCH_FILES): {
      // Every url named is deleted first and only the unpacked ones are put back. A course whose
      // row now has another state thus loses its entry.
      const changed = (payload as readonly MirroredFile[]).map(({ url }) => url);
      return withCourses(state, state.unzippedDirs.deleteAll(changed).merge(Map(listCourses(payload))));
    }
    case REMOVE_OFFLINE_FILES:
      return withCourses(state, state.unzippedDirs.deleteAll(payload));
    case REHYDRATE: {
      // Where the courses lie is said by the phone's table, which may have been read before.
      const restored = restoreSlice('files', initialState, action);
      return restored ? { ...restored, unzippedDirs: state.unzippedDirs } : state;
    }
    default:
      return state;
  }
};
