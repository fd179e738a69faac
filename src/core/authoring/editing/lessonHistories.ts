/*
 * Builds the requests and actions for a lesson's edit history and sends waiting entries to the
 * service. createLessonHistory puts an entry in the local store, and synchronizeLessonHistories
 * later picks waiting ones from there through the autosave selectors. The memberLesson reducer
 * handles the resolved requests and clears the flags that made an entry wait, which lets the next
 * one be picked.
 */
import { defer, EMPTY, expand, finalize, type Observable } from 'rxjs';
import type { Id } from '@/core/model/records/common';
import { ADD_LESSON_HISTORY_VERSION, UPDATE_CONNECTED_USERS } from '@/core/store/actions/generalActionTypes';
import {
  CREATE_LESSON_HISTORY_ENTRY,
  FETCH_LESSON_AUTOSAVE_HISTORY,
  SEND_ARCHIVE_LESSON_HISTORY,
  SEND_UPDATE_LESSON_HISTORY_VERSION,
} from '@/core/store/actions/memberActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import type { AppAction, Thunk } from '@/core/store/types';
import type { HttpResponse } from '@/platform/network/types';
import {
  addHistoryEntryUrl,
  archiveLessonHistoryUrl,
  type HistoryFilter,
  lessonHistoriesUrl,
  updateHistoryEntryUrl,
} from '../requests/lessonHistoryUrls';
import { selectUnsynchronizedHistories, selectUpdatedUnsynchronizeHistories } from './autosave';
import type { LessonHistoryEntry } from './editorState';
import { withoutFields } from './paths';

export const createLessonHistory = (entry: LessonHistoryEntry): AppAction => ({
  type: CREATE_LESSON_HISTORY_ENTRY,
  data: entry,
});

export const sendCreateLessonHistory = (entry: LessonHistoryEntry): RequestThunk<unknown> =>
  requestAction(addHistoryEntryUrl(entry), ADD_LESSON_HISTORY_VERSION, entry);

export const sendUpdateLessonHistory = (entry: LessonHistoryEntry): RequestThunk<unknown> => {
  // toUpdate is local bookkeeping and is left out of what is sent. The _id, archived and deleted
  // values must remain, because the reducer compares them with the stored entry before clearing
  // the flag.
  const sent = { ...entry, changes: entry.changes && withoutFields(entry.changes, ['toUpdate']) };
  return requestAction(updateHistoryEntryUrl(sent), SEND_UPDATE_LESSON_HISTORY_VERSION, sent);
};

export const archiveLessonHistory = (entryId: Id): RequestThunk<unknown> =>
  requestAction(archiveLessonHistoryUrl(entryId), SEND_ARCHIVE_LESSON_HISTORY, { _id: entryId });

/**
 * Only lessonId goes along as the request's own data; the reducer needs it to file the fetched
 * entries under the right lesson.
 */
export const fetchLessonAutoSaveHistory = (
  filter: HistoryFilter,
): RequestThunk<readonly LessonHistoryEntry[]> =>
  requestAction(lessonHistoriesUrl(filter), FETCH_LESSON_AUTOSAVE_HISTORY, { lessonId: filter.lessonId });

export const updateConnectedUserNumber = (data: {
  readonly connectedUsers: unknown;
  readonly lessonId: Id;
}): AppAction => ({ type: UPDATE_CONNECTED_USERS, data });

/**
 * Shared by all calls, so that two overlapping runs for one lesson can't send the same entry
 * twice. Different lessons can be sent at the same time.
 */
const lessonsBeingSent = new Set<Id>();

/**
 * Sends the entries that wait, one after the other. Where one fails, the rest wait for the next call: an edit made
 * without a line is sent with the first one after it.
 */
export const synchronizeLessonHistories =
  (lessonId: Id = ''): Thunk =>
  (dispatch, getState) => {
    if (lessonsBeingSent.has(lessonId)) return;
    let previous: LessonHistoryEntry | undefined;
    // Reads the state afresh on each call, so entries added during the run are sent too. New
    // entries go before changed ones. If the very same object is still waiting after its response,
    // the run ends instead of sending it without end.
    const sendNext = (): Observable<HttpResponse> => {
      const [created] = selectUnsynchronizedHistories(getState(), lessonId);
      const [changed] = selectUpdatedUnsynchronizeHistories(getState(), lessonId);
      const next = created ?? changed;
      if (!next || next === previous) return EMPTY;
      previous = next;
      return dispatch(created ? sendCreateLessonHistory(next) : sendUpdateLessonHistory(next));
    };
    // Must come before the subscription: a run with nothing to send ends at once, and its finalize
    // would otherwise delete the id before it was added, blocking this lesson from then on.
    lessonsBeingSent.add(lessonId);
    defer(sendNext)
      .pipe(
        expand(sendNext),
        finalize(() => lessonsBeingSent.delete(lessonId)),
      )
      .subscribe({ error: () => undefined });
  };
