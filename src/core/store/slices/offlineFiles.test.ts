/*
 * Sends a restored table, a fetch result and a removal through the native reducer, then checks
 * which map each file ended in and how much space is counted.
 */
import {
  FETCH_FILES,
  REHYDRATE_OFFLINE_FILES,
  REMOVE_OFFLINE_FILES,
} from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { MirroredFile } from '@/core/store/state/offline';
import type { AppAction } from '@/core/store/types';
import { offlineFiles as reduce } from './offlineFiles.native';

/**
 * `more` is spread last, so a test names only what differs from a plain row of size 10 without
 * priority.
 */
const row = (url: string, state: MirroredFile['state'], more: Partial<MirroredFile> = {}): MirroredFile => ({
  url,
  state,
  localFileName: `${url}.jpg`,
  ids: ['lesson'],
  priority: false,
  size: 10,
  date: 1,
  ...more,
});

it('shows each file where it stands now, and counts what takes up the allowed space', () => {
  // At first `coming` and `next` wait in separate queues. The fetch brings one in and has the
  // other refused, and then `gone` is removed.
  const actions: readonly AppAction[] = [
    {
      type: REHYDRATE_OFFLINE_FILES,
      payload: [
        row('here', 'here'),
        row('urgent', 'here', { priority: true }),
        row('gone', 'here'),
        row('coming', 'waiting'),
        row('next', 'waiting', { priority: true }),
      ],
    },
    { type: resolve(FETCH_FILES), payload: [row('coming', 'here', { size: 5 }), row('next', 'refused')] },
    { type: REMOVE_OFFLINE_FILES, payload: ['gone'] },
  ];
  // Starting from undefined makes the reducer use its own initial state; the cast only satisfies
  // the types.
  const state = actions.reduce(reduce, undefined as never);
  expect([...state.files.keys()].sort()).toEqual(['coming', 'here', 'urgent']);
  expect([...state.filesInError.keys()]).toEqual(['next']);
  // The 15 is 10 for `here` and 5 for `coming`. `urgent` has priority and counts nothing, and
  // `gone` was removed.
  expect([state.filesToDownload.size, state.priorityFilesToDownload.size, state.cacheSizeUsed]).toEqual([
    0, 0, 15,
  ]);
});
