import {
  DOWNLOAD_LESSON_MEDIAS,
  FETCH_ALL_PRIVATE_LESSONS,
  FETCH_FILE,
  REHYDRATE_OFFLINE_FILES,
  REMOVE_OFFLINE_FILE_DEFINITLY,
  REMOVE_OFFLINE_FILES,
} from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { AppAction } from '@/core/store/types';
import { offlineFiles as reduce } from './offlineFiles.native';

const run = (...actions: readonly AppAction[]) => actions.reduce(reduce, undefined as never);
const lesson = { _id: 'l', images: [{ type: 'site', url: 'a.jpg' }] };
const fetched: AppAction = { type: resolve(FETCH_ALL_PRIVATE_LESSONS), payload: { results: [lesson] } };
const wanted: AppAction = { type: DOWNLOAD_LESSON_MEDIAS, payload: lesson };
const stored = (size: number): AppAction => ({
  type: resolve(FETCH_FILE),
  payload: { fileUrl: 'a.jpg', size, localFileName: 'x.jpg', ids: ['l'] },
});

it('queues a picture once, and first when it is wanted now', () => {
  expect(run(fetched, fetched).filesToDownload.size).toBe(1);
  const urgent = run(fetched, wanted, fetched);
  expect([urgent.filesToDownload.size, urgent.priorityFilesToDownload.size]).toEqual([0, 1]);
});

it('counts the space of ordinary files, once for each address', () => {
  expect(run(fetched, stored(100), stored(40)).cacheSizeUsed).toBe(40);
  expect(run(wanted, stored(100)).cacheSizeUsed).toBe(0);
  // Opened once, and an ordinary file with the next refresh.
  expect(run(wanted, stored(100), fetched).cacheSizeUsed).toBe(100);
  expect(run(fetched, stored(100), { type: REMOVE_OFFLINE_FILES, payload: ['a.jpg'] }).cacheSizeUsed).toBe(0);
});

it('does not download again what the restored index holds', () => {
  const rows = [{ url: 'a.jpg', localFileName: 'x.jpg', size: 5, ids: ['l'], priority: false, date: 1 }];
  const restored = run(fetched, { type: REHYDRATE_OFFLINE_FILES, payload: rows });
  expect([restored.filesToDownload.size, restored.files.size, restored.cacheSizeUsed]).toEqual([0, 1, 5]);
});

it('never asks again for what failed for good', () => {
  const refused = { type: REMOVE_OFFLINE_FILE_DEFINITLY, payload: 'a.jpg' };
  expect(run(fetched, refused, wanted).priorityFilesToDownload.size).toBe(0);
});
