import { lastValueFrom, takeUntil } from 'rxjs';
import type { Ms } from '@/core/model/records/common';
import { getEditTipList } from '@/core/model/tip/editTips';
import { getTipAssets } from '@/core/model/tip/timeline';
import { getSession, isSameSession, sessionChanges } from '@/core/session/session';
import {
  GET_SIGNED_REQUEST_URL,
  TIP_START_UPLOAD,
  TIP_UPLOAD_PROGRESS,
  TIP_UPLOAD_REJECTED,
  TIP_UPLOAD_RESOLVED,
} from '@/core/store/actions/generalActionTypes';
import { isOlderThan } from '@/core/store/lists/keeper';
import { countLineReturns } from '@/core/store/lists/signals';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { get } from '@/core/store/request/urlBuilder';
import type { Thunk } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import type { RequestFailure } from '@/platform/network/types';
import { hasOwnFile, removeOwnFile, uploadOwnFile } from '@/platform/ownFiles/ownFiles';
import { getOwnFileName, getOwnFileType } from '@/platform/ownFiles/types';
import { forgetFile, getFilesToUpload, queueFile } from './editTipActions';
import { getTipsWithOwnFiles } from './saveTip';

interface SignedUpload {
  readonly signedRequest: string;
  /** Where everybody can read the file later. */
  readonly url?: string;
}

export const getLargeFileSignedRequest = (fileName: string, mimeType: string): RequestThunk<SignedUpload> =>
  requestAction(
    get(() => ['member', 'videos', 'signed-upload-request'], { query: { fileName, mimeType } }),
    GET_SIGNED_REQUEST_URL,
  );

const PROGRESS_INTERVAL = 250;

const PASS = 3000;
const LONGEST_REST = 60 * 60_000;

interface Failure {
  readonly count: number;
  readonly failedAt: Ms;
  readonly lineReturns: number;
}

/** Films are large: after the second try each waits twice as long as the time before, or until the line returns. */
const failures = new Map<string, Failure>();

const noteFailure = (sourceFilePath: string): void => {
  const { count = 0 } = failures.get(sourceFilePath) ?? {};
  const failure = { count: count + 1, failedAt: Date.now(), lineReturns: countLineReturns() };
  failures.set(sourceFilePath, failure);
};

const isResting = (sourceFilePath: string): boolean => {
  const failure = failures.get(sourceFilePath);
  if (!failure || countLineReturns() > failure.lineReturns) return false;
  const rest = Math.min(PASS * (2 ** (failure.count - 1) - 1), LONGEST_REST);
  return !isOlderThan(failure.failedAt, rest);
};

const uploadFile =
  (sourceFilePath: string): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    let lastReport = 0;
    const onProgress = (progress: number): void => {
      if (Date.now() - lastReport < PROGRESS_INTERVAL) return;
      lastReport = Date.now();
      dispatch({ type: TIP_UPLOAD_PROGRESS, data: { sourceFilePath, progress } });
    };
    try {
      const mimeType = getOwnFileType(sourceFilePath);
      const request = dispatch(getLargeFileSignedRequest(getOwnFileName(sourceFilePath), mimeType));
      // A session that ends leaves it without an answer, and without a failure.
      const answer = await lastValueFrom(request.pipe(takeUntil(sessionChanges)), {
        defaultValue: undefined,
      });
      if (!answer) return;
      const { signedRequest, url: supposedFinalUrl = '' } = answer.body;
      dispatch({ type: TIP_START_UPLOAD, data: { sourceFilePath, supposedFinalUrl } });
      await uploadOwnFile(sourceFilePath, { signedRequest, onProgress });
    } catch (error) {
      const { isNetworkError, status } = error as RequestFailure;
      // Without a line no other file gets further either.
      if (isNetworkError && status === undefined) throw error;
      noteFailure(sourceFilePath);
      dispatch({ type: TIP_UPLOAD_REJECTED, data: { sourceFilePath, error } });
      return;
    }
    failures.delete(sourceFilePath);
    dispatch({ type: TIP_UPLOAD_RESOLVED, data: { sourceFilePath } });
    // A picture is shown from its address now. Films stay: they may be cut again.
    const upload = getState().memberTips.uploads.get(sourceFilePath);
    if (upload?.status === 'uploaded' && upload.type !== 'video-asset') await removeOwnFile(sourceFilePath);
  };

/** Films that were published are played from their address, and those of deleted tips by nobody. */
const removeUnusedFilms = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const used = new Set(
    [...getEditTipList(getState()).values()].flatMap((tip) =>
      getTipAssets(tip).map(({ localUrl }) => localUrl),
    ),
  );
  for (const { status, type, sourceFilePath } of getState().memberTips.uploads.values())
    if (status === 'uploaded' && type === 'video-asset' && !used.has(sourceFilePath))
      await dispatch(forgetFile(sourceFilePath));
};

let isRunning = false;

/** One file after the other. What fails is tried again when the synchronisation comes by. */
export const uploadTipFiles = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  if (isRunning) return;
  isRunning = true;
  const session = getSession();
  try {
    for (const tip of getTipsWithOwnFiles(getState()))
      for (const file of getFilesToUpload(tip)) {
        // Another device of the author may have it.
        if (isResting(file.sourceFilePath) || !(await hasOwnFile(file.sourceFilePath))) continue;
        // The tips of somebody who has left: they go with their author's next session.
        if (!isSameSession(session, getSession())) return;
        dispatch(queueFile(file));
        await dispatch(uploadFile(file.sourceFilePath));
      }
    await dispatch(removeUnusedFilms());
  } catch (error) {
    if (!(error as RequestFailure).isNetworkError) captureException(error);
  } finally {
    isRunning = false;
  }
};
