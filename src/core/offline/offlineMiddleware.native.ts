import type { Dispatch, Middleware, MiddlewareAPI } from 'redux';
import type { Id } from '@/core/model/records/common';
import { getSession, getWorkOwner } from '@/core/session/session';
import {
  CLEAN_ALL_OFFLINE_DATA,
  CLEAN_SCORM_OFFLINE_DATA,
  DOWNLOAD_LESSON_MEDIAS,
  FETCH_FILE,
  REMOVE_OFFLINE_FILE_DEFINITLY,
  UPDATE_ALLOWED_MAX_FILE_SIZE,
  UPDATE_FILE_PRIORITY,
} from '@/core/store/actions/generalActionTypes';
import type { AppState } from '@/core/store/state/AppState';
import type { QueuedFile } from '@/core/store/state/offline';
import type { AppAction } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { getFileInfo, removeFile } from '@/platform/files/files';
import { getMaxAllowedCacheSize } from './cacheSize';
import { findClaims } from './claims';
import { getDiskLeft, removeCopies } from './disk.native';
import { removeGoing } from './fileCare.native';
import { fileChanges } from './fileChanges';
import * as table from './fileTable.native';
import { getPlace, OFFLINE_DIR } from './localCopies';
import { mirrorFiles } from './mirror.native';
import { withOfflineDatabase } from './offlineDatabase.native';
import { openedLessons } from './openedLessons.native';
import * as owners from './owners.native';
import { isCourseWhole } from './packages.native';
import { readLearner } from './room.native';
import { stopTransfers } from './transfer.native';

// What the service sends, and what the learner does, says which files are wanted. Each action writes it into the table; the
// downloads then do their part.

const change = async (work: Parameters<typeof withOfflineDatabase<void>>[0]): Promise<void> => {
  await withOfflineDatabase((database) => database.transaction(work));
  fileChanges.next('many');
};

const setUrgency = async (holder: string, owner: Id, isUrgent: boolean): Promise<void> => {
  const changed = await withOfflineDatabase((database) =>
    owners.setUrgency(database, { holder, owner, isUrgent }),
  );
  if (changed.length) fileChanges.next(changed);
};

/** What a learner has opened comes before all else, and need not fit into the space that they allow. */
const open = (holder: string, lessonId: Id): Promise<void> => {
  openedLessons.add(lessonId);
  return setUrgency(holder, lessonId, true);
};

/** Of a finished lesson stays what fits. Where no room is granted at all, a lesson that was learned stays whole. */
const close = async (holder: string, lessonId: Id, state: AppState): Promise<void> => {
  openedLessons.delete(lessonId);
  const fits = await withOfflineDatabase(async (database) => {
    const { used } = await table.measureUsage(database, readLearner(state, holder));
    const smallest = await owners.findSmallest(database, holder, lessonId);
    return smallest !== undefined && used + smallest <= getMaxAllowedCacheSize(state);
  });
  if (fits) await setUrgency(holder, lessonId, false);
};

/** A packaged course that somebody has opened. One of which files are missing comes anew. */
const bringPackage = async (
  dispatch: Dispatch,
  holder: string,
  { fileUrl, ids }: QueuedFile,
): Promise<void> => {
  const row = await withOfflineDatabase((database) => table.readFile(database, fileUrl));
  if (row?.state === 'unpacked' && !(await isCourseWhole(row.name ?? '', row.parts ?? 0))) {
    await withOfflineDatabase((database) => table.giveUpFiles(database, [fileUrl]));
    await removeCopies([row.name]);
  }
  await change((database) =>
    owners.claimPackage(database, {
      holder,
      address: fileUrl,
      lessonId: ids[0] ?? '',
      room: getDiskLeft(),
    }),
  );
  // Whoever waits for this looks into the store next.
  await mirrorFiles(dispatch, holder, [fileUrl]);
};

/** A copy that can't be shown: one that isn't whole comes again, any other is of no use. */
const doubt = async (address: string): Promise<void> => {
  const row = await withOfflineDatabase((database) => table.readFile(database, address));
  if (row?.state !== 'here') return;
  const { size } = await getFileInfo(getPlace(row.name ?? ''));
  // Earlier versions of the app didn't look at what they fetched.
  const isAsSent = size === row.size && row.mark !== null;
  await withOfflineDatabase(async (database) => {
    await table.giveUpFiles(database, [address]);
    if (isAsSent) await table.refuse(database, address);
  });
  await removeCopies([row.name]);
  fileChanges.next([address]);
};

const removeAll = async (): Promise<void> => {
  await stopTransfers();
  try {
    await change(owners.disownAll);
  } finally {
    // Also where a full phone takes no word of it: a start finds out what is missing.
    await removeFile(OFFLINE_DIR);
  }
  await removeGoing();
};

const removeCourses = async (): Promise<void> => {
  await change(owners.disownPackages);
  await removeGoing();
  fileChanges.next('many');
};

const work = (
  action: AppAction,
  { dispatch, getState }: MiddlewareAPI<Dispatch, AppState>,
): Promise<void> | undefined => {
  const { type, payload } = action;
  if (type === CLEAN_ALL_OFFLINE_DATA) return removeAll();
  if (type === CLEAN_SCORM_OFFLINE_DATA) return removeCourses();
  if (type === REMOVE_OFFLINE_FILE_DEFINITLY) return doubt(payload);
  if (type === UPDATE_ALLOWED_MAX_FILE_SIZE) return void fileChanges.next('many');

  const holder = getWorkOwner(getSession());
  if (!holder) return undefined;
  if (type === DOWNLOAD_LESSON_MEDIAS) return open(holder, payload._id);
  if (type === UPDATE_FILE_PRIORITY) return close(holder, payload, getState());
  if (type === FETCH_FILE) return bringPackage(dispatch, holder, payload);
  const found = findClaims(action, getState());
  return (
    found &&
    change(async (database) => {
      await owners.replaceOwners(database, { holder, ...found, isWhole: true, isUrgent: () => true });
      await owners.sweep(database);
    })
  );
};

/** Whoever dispatches one of its actions may wait until its part is done, and hears when it has failed. */
export const offlineDbMiddleware: Middleware<object, AppState> = (store) => (next) => (action) => {
  const result = next(action);
  const working = work(action as AppAction, store);
  if (!working) return result;
  const done = working.then(() => result);
  done.catch(captureException);
  return done;
};
