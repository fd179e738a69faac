import { defer, type Observable, repeat, timer } from 'rxjs';
import type { Results } from '@/core/learner-api/answers';
import { getLessonFromId } from '@/core/model/lesson/sources';
import { isFinished } from '@/core/model/progress/achievement';
import { getCurrentLessonActive } from '@/core/model/progress/recordSelectors';
import { isLessonSucceeded } from '@/core/model/progress/scoring';
import type { Id } from '@/core/model/records/common';
import type { LessonActive } from '@/core/model/records/progress';
import { selectLiveSession } from '@/core/model/session/sessions';
import {
  FETCH_ACTIVE_LESSON,
  FETCH_ACTIVE_LESSONS,
  FETCH_EXTERNAL_TRACKING_UPDATE,
  FETCH_EXTERNAL_TRACKING_UPDATE_FOR_ONE_CONTENT,
  FETCH_SESSIONS_ACTIVE_LESSONS,
  SEND_ARCHIVE_LESSON,
  SEND_UPDATE_ACTIVE_LESSON,
} from '@/core/store/actions/generalActionTypes';
import { MaxRefresh } from '@/core/store/request/refreshThrottles';
import { plainRequestAction, type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { fsaRequest } from '@/core/store/request/requestHelper';
import type { UrlBuilder } from '@/core/store/request/types';
import { get, post, put } from '@/core/store/request/urlBuilder';
import type { AppState } from '@/core/store/state/AppState';
import type { Thunk } from '@/core/store/types';
import type { HttpResponse } from '@/platform/network/types';
import { getKnownServerId } from './knownRecord';

const POLL_PAUSE = 3000;

type Records = Results<LessonActive>;

/** The first time there is no date yet: the key goes without one. */
const getLessonsActiveUrl = (since: string | null): UrlBuilder<Records> =>
  get(({ segment }) => [segment, 'active-lessons'], { query: { since: since ?? '' } });

const getSessionsLessonActiveUrl = (since: string | null): UrlBuilder<Records> =>
  get(({ segment }) => [segment, 'active-lessons', 'sessions'], { query: { since: since ?? '' } });

/** The time of the last change and the old client id stay on the device. */
const withoutLocalFields = (record: LessonActive): object => {
  const { updateTimeStamp: _local, cid: _old, ...sent } = record as LessonActive & { readonly cid?: string };
  return sent;
};

/** Creates a record at its first journey, and updates it from then on. */
export const updateLessonActiveUrl = (record: LessonActive): UrlBuilder<LessonActive> => {
  const body = withoutLocalFields(record);
  return record._id
    ? put(() => ['user', 'active-lessons', record._id ?? '', ''], { body })
    : post(() => ['user', 'active-lessons'], { body });
};

const archiveLessonActiveUrl = (record: LessonActive): UrlBuilder =>
  post(() => ['user', 'active-lessons', 'archive', ...(record._id ? [record._id] : [])], {
    body: withoutLocalFields(record),
  });

const getLessonActiveByIdOrClientIdURL = (id: string): UrlBuilder<LessonActive> =>
  get(() => ['user', 'active-lessons', id], { isActing: true });

const getExternalTrackingUpdate = (): UrlBuilder<Records> =>
  get(({ segment }) => [segment, 'external-tracking']);

const getExternalTrackingUpdateForOneContent = (
  lessonId: Id,
  resourceId: string,
  clientId: string,
): UrlBuilder<Records & { readonly error?: unknown }> =>
  get(({ segment }) => [segment, 'external-tracking-one-content', lessonId, clientId, resourceId]);

export const fetchLessonsActive = (): RequestThunk<Records> => (dispatch, getState) =>
  fsaRequest(dispatch, getState, getLessonsActiveUrl(getState().lessonsActive.since), FETCH_ACTIVE_LESSONS);

export const fetchSessionsLessonsActive = (): RequestThunk<Records> => (dispatch, getState) =>
  fsaRequest(
    dispatch,
    getState,
    getSessionsLessonActiveUrl(getState().lessonsActive.sinceSessions),
    FETCH_SESSIONS_ACTIVE_LESSONS,
  );

/** Answers of another device may have joined the attempt at a live session after its end: with them it may be passed. */
const judgeAgain = (state: AppState, record: LessonActive): LessonActive => {
  const { _lessonId, _lessonSessionId, stats } = record;
  if (!selectLiveSession(state, _lessonSessionId) || !isFinished(record) || stats?.success) return record;
  const success = isLessonSucceeded(record, getLessonFromId(state, _lessonId, _lessonSessionId));
  return success ? { ...record, stats: { ...stats, success } } : record;
};

/**
 * Sends a pending record. One that was changed while its first journey was under way has no `_id` of its own yet: it
 * takes the one that the answer brought, or the service would hold it twice.
 */
export const updateActiveLessonAndSendRequest =
  (record: LessonActive): RequestThunk<LessonActive> =>
  (dispatch, getState) => {
    const _id = record._id ?? getKnownServerId(getState(), record);
    const sent = judgeAgain(getState(), _id ? { ...record, _id } : record);
    return fsaRequest(dispatch, getState, updateLessonActiveUrl(sent), SEND_UPDATE_ACTIVE_LESSON, sent);
  };

export const archiveActiveLesson = (record: LessonActive): RequestThunk<unknown> =>
  requestAction(archiveLessonActiveUrl(record), SEND_ARCHIVE_LESSON, record);

export const fetchLessonActiveByIdOrClientId = (id: string): RequestThunk<LessonActive> =>
  requestAction(getLessonActiveByIdOrClientIdURL(id), FETCH_ACTIVE_LESSON);

export const fetchExternalTrackingUpdate = (): RequestThunk<Records> =>
  requestAction(getExternalTrackingUpdate(), FETCH_EXTERNAL_TRACKING_UPDATE);

export const fetchExternalTrackingUpdateForOneContent = (
  lessonId: Id,
  resourceId: string,
  clientId: string,
) =>
  requestAction(
    getExternalTrackingUpdateForOneContent(lessonId, resourceId, clientId),
    FETCH_EXTERNAL_TRACKING_UPDATE_FOR_ONE_CONTENT,
  );

export const fetchEdflexAccessToken = (): RequestThunk<{ readonly token?: string }> =>
  plainRequestAction(get(() => ['user', 'edflex', 'token'], { isActing: true }));

interface EdflexActivity {
  readonly data?: readonly { readonly attributes?: { readonly status?: string } }[];
}

export const fetchEdflexResourceActivity = (query: {
  readonly resourceId: string;
  readonly contentPageId: Id;
  readonly lessonActiveId: string;
}): RequestThunk<EdflexActivity> =>
  plainRequestAction(get(() => ['user', 'edflex', 'resource-activity'], { query, isActing: true }));

/** Runs a request again and again, with a pause after each answer. The first failure ends it. */
const poll = <Answer>(run: () => Observable<Answer>): Observable<Answer> =>
  defer(run).pipe(repeat({ delay: () => timer(POLL_PAUSE) }));

/** Sends the record as it is at each turn: an old copy would overwrite newer progress. */
export const pollOnLessonActive =
  (record: LessonActive): Thunk<Observable<HttpResponse<LessonActive>>> =>
  (dispatch) =>
    poll(() =>
      dispatch(updateActiveLessonAndSendRequest(dispatch(getCurrentLessonActive(record)) ?? record)),
    );

export const pollOnExternalTrackingUpdateForOneContent =
  (lessonId: Id, resourceId: string, clientId: string): Thunk<Observable<HttpResponse<Records>>> =>
  (dispatch) =>
    poll(() => dispatch(fetchExternalTrackingUpdateForOneContent(lessonId, resourceId, clientId)));

const throttleRecords = MaxRefresh(30);

export const refreshActiveLessons = (): Thunk<Observable<HttpResponse<Records>>> => (dispatch) =>
  throttleRecords(() => dispatch(fetchLessonsActive()));
