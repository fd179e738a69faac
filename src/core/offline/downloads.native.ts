import { Observable } from 'rxjs';
import { getLessonFromId } from '@/core/model/lesson/sources';
import type { Id } from '@/core/model/records/common';
import { DOWNLOAD_LESSON_MEDIAS, FETCH_FILE } from '@/core/store/actions/generalActionTypes';
import type { QueuedFile } from '@/core/store/state/offline';
import type { Thunk } from '@/core/store/types';
import { Keeper } from './keeper.native';

/** The media of an opened lesson come before all others. */
export const downloadLessonMedias =
  (lessonId: Id): Thunk =>
  (dispatch, getState) => {
    const payload = getLessonFromId(getState(), lessonId);
    if (payload) dispatch({ type: DOWNLOAD_LESSON_MEDIAS, payload });
  };

/** Brings one file that somebody waits for. Ends once it is known whether it is here; the store tells when it comes. */
export const fetchSingleFile =
  (file: QueuedFile): Thunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch({ type: FETCH_FILE, payload: file });
  };

/** Brings all media to the phone, as long as somebody is subscribed. */
export const startDownloadProcess = (): Thunk<Observable<unknown>> => (dispatch, getState) =>
  new Observable(() => {
    const keeper = new Keeper({ dispatch, getState });
    keeper.start();
    return keeper.stop;
  });
