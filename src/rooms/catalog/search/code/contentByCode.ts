import { catchError, concatMap, defer, map, type Observable, of, throwError } from 'rxjs';
import { getIntegrationType } from '@/core/context/appParamsSelectors';
import { getLessonOrFetch } from '@/core/learner-api/lessons/access';
import { fetchLesson } from '@/core/learner-api/lessons/requests';
import { fetchLessonSessionsForLesson } from '@/core/learner-api/sessions/requests';
import { fetchTrack } from '@/core/learner-api/tracks/requests';
import { listOf } from '@/core/model/collections';
import { searchLessonByCode } from '@/core/model/learner/loading';
import { isSameCode } from '@/core/model/lesson/access';
import {
  activeLessonSelector,
  getAllLessons,
  getLessonFromIdIncludingHidden,
} from '@/core/model/lesson/sources';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { LESSON_TYPES } from '@/core/model/lesson/vocabularies';
import type { Id } from '@/core/model/records/common';
import type { Lesson } from '@/core/model/records/lessons';
import type { Tip } from '@/core/model/records/tips';
import type { LessonSession, Track } from '@/core/model/records/tracks';
import { searchSessionByCode } from '@/core/model/session/codes';
import { getAllSessions, selectSession } from '@/core/model/session/sessions';
import { getProductSheets } from '@/core/model/tip/learnerTips';
import { getProductSheetReferenceValues } from '@/core/model/tip/productSheets';
import { selectTrack } from '@/core/model/track/rules';
import { FETCH_STORE_CONTENT, STORE_CONTENT } from '@/core/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { isLost } from '@/core/store/request/retryLost';
import { get } from '@/core/store/request/urlBuilder';
import type { AppState } from '@/core/store/state/AppState';
import type { Thunk } from '@/core/store/types';
import type { RequestFailure } from '@/platform/network/types';

export type FoundContent =
  | { readonly type: 'lesson'; readonly lesson: DecoratedLesson }
  | { readonly type: 'session'; readonly session: LessonSession; readonly lesson: DecoratedLesson }
  | { readonly type: 'track'; readonly track: Track }
  | { readonly type: 'productSheet'; readonly productSheet: Tip };

const findStoredSession = (state: AppState, code: string): LessonSession | undefined =>
  searchSessionByCode(getAllSessions(state), getAllLessons(state), code);

/** Lessons come first, then sessions, then products. */
const findStoredContent = (state: AppState, code: string): FoundContent | null => {
  const lessons = getAllLessons(state);
  const lesson = searchLessonByCode(lessons, code, activeLessonSelector(state), getIntegrationType(state));
  if (lesson) return { type: 'lesson', lesson };
  const session = findStoredSession(state, code);
  const lessonOfSession = session && lessons.get(session._lessonId);
  if (lessonOfSession) return { type: 'session', session, lesson: lessonOfSession };
  const productSheet = listOf(getProductSheets(state)).find((sheet) =>
    getProductSheetReferenceValues(sheet).some((value) => isSameCode(value, code)),
  );
  return productSheet ? { type: 'productSheet', productSheet } : null;
};

interface SentContent {
  readonly type?: string;
  readonly data?: object;
}

const OWN_TYPES: ReadonlySet<string | undefined> = new Set(Object.values(LESSON_TYPES));

/** Which part of the store keeps it. */
const getStoreOf = ({ type, data }: SentContent): string | undefined => {
  if (type !== 'lesson') return type;
  const lesson = data as Lesson;
  if (lesson._accessingCatalogTrackIds?.length) return 'lessonCatalog';
  return OWN_TYPES.has(lesson.type) ? 'lessonPrivate' : 'lessonExternal';
};

/** Stores what the service finds. Tracks don't carry their codes: one that is found is handed on. */
const fetchContentByCode =
  (code: string): Thunk<Observable<Track | undefined>> =>
  (dispatch) =>
    dispatch(
      requestAction<SentContent | null>(
        get(({ segment }) => [segment, 'content', 'bycode', code]),
        FETCH_STORE_CONTENT,
      ),
    ).pipe(
      map(({ body }) => {
        if (body?.type && body.data)
          dispatch({ type: STORE_CONTENT, payload: body.data, subType: getStoreOf(body) });
        return body?.type === 'track' ? (body.data as Track) : undefined;
      }),
    );

const APP_ADDRESS = /^[a-z][a-z\d+.-]*:\/\/[^/]*(\/logged\/.*)$/i;
const LESSON_ADDRESS = /\/start\?(?:.*&)?lessonId=([\da-f]{24})\b/i;
const SESSION_ADDRESS = /\/capsule\/(\w+)\/session\/(\w+)/;
const TRACK_ADDRESS = /\/tracks\/([\da-f]{24})\b/i;

export interface SessionPlace {
  readonly lessonId: Id;
  readonly sessionId: Id;
}

const getSessionOfLink = (code: string): SessionPlace | undefined => {
  const [, lessonId, sessionId] = SESSION_ADDRESS.exec(code) ?? [];
  return lessonId && sessionId ? { lessonId, sessionId } : undefined;
};

/**
 * The screen that another scanned link leads to. Whoever made the code, the app only ever opens one of its own screens,
 * and the service decides what may be seen there.
 */
export const getScreenOfCode = (code: string): string | undefined =>
  getContentOfLink(code) ? undefined : APP_ADDRESS.exec(code.trim())?.[1];

/** Looks on the device, then asks the service, whose answer lies on the device afterwards. */
const lookUp =
  <Found>(code: string, find: (sent?: Track) => Observable<Found | null>): Thunk<Observable<Found | null>> =>
  (dispatch) =>
    defer(() => find()).pipe(
      concatMap((stored) =>
        stored ? of(stored) : dispatch(fetchContentByCode(code)).pipe(concatMap((sent) => find(sent))),
      ),
    );

type Find = Thunk<Observable<FoundContent | null>>;

/** What the store holds, or holds once the service has answered. */
const findOrFetch =
  (find: (state: AppState) => FoundContent | null, fetch: () => RequestThunk<unknown>): Find =>
  (dispatch, getState) => {
    const stored = find(getState());
    return stored ? of(stored) : dispatch(fetch()).pipe(map(() => find(getState())));
  };

const findLesson = (lessonId: Id): Find =>
  findOrFetch(
    (state) => {
      const lesson = getLessonFromIdIncludingHidden(state, lessonId);
      return lesson ? { type: 'lesson', lesson } : null;
    },
    () => fetchLesson(lessonId),
  );

const findTrack = (trackId: Id): Find =>
  findOrFetch(
    (state) => {
      const track = selectTrack(state, trackId);
      return track ? { type: 'track', track } : null;
    },
    () => fetchTrack(trackId),
  );

const findSession =
  ({ lessonId, sessionId }: SessionPlace): Find =>
  (dispatch) =>
    dispatch(getLessonOrFetch(lessonId)).pipe(
      concatMap((lesson) =>
        dispatch(
          findOrFetch(
            (state) => {
              const session = selectSession(state, sessionId);
              return lesson && session ? { type: 'session', session, lesson } : null;
            },
            () => fetchLessonSessionsForLesson(lessonId),
          ),
        ),
      ),
    );

/** Who scans the link to a lesson has its code: it is unlocked, as if the code itself had been typed. */
const getContentOfLink = (code: string): Find | undefined => {
  const lessonId = LESSON_ADDRESS.exec(code)?.[1];
  if (lessonId) return findLesson(lessonId);
  const place = getSessionOfLink(code);
  if (place) return findSession(place);
  const trackId = TRACK_ADDRESS.exec(code)?.[1];
  return trackId ? findTrack(trackId) : undefined;
};

/**
 * What a code opens: what the device knows, else what the service does. Null for nothing. Fails without a line and with
 * a service in trouble: nobody knows then whether the code is good.
 */
export const getContentFromCode =
  (typedCode: string): Thunk<Observable<FoundContent | null>> =>
  (dispatch, getState) => {
    const code = typedCode.trim().toUpperCase();
    const find = () => findStoredContent(getState(), code);
    const findWithLesson = (track?: Track): Observable<FoundContent | null> => {
      if (track) return of({ type: 'track', track });
      const stored = find();
      const session = !stored && findStoredSession(getState(), code);
      // People are invited to sessions whose lesson they have never had.
      return session ? dispatch(getLessonOrFetch(session._lessonId)).pipe(map(find)) : of(stored);
    };
    return dispatch(getContentOfLink(typedCode) ?? lookUp(code, findWithLesson)).pipe(
      catchError((failure: RequestFailure) => (isLost(failure) ? throwError(() => failure) : of(null))),
    );
  };

/**
 * The session of an access code, of one of its lesson's codes, or of the link that its QR code holds. Null for none.
 * Fails when the service can't tell, or doesn't let the user have the lesson.
 */
export const getSessionFromCode =
  (typedCode: string): Thunk<Observable<SessionPlace | null>> =>
  (dispatch, getState) => {
    const place = getSessionOfLink(typedCode);
    if (place) return of(place);
    const code = typedCode.trim().toUpperCase();
    const findWithLesson = (): Observable<SessionPlace | null> => {
      const session = findStoredSession(getState(), code);
      if (!session) return of(null);
      const place = { lessonId: session._lessonId, sessionId: session._id };
      return dispatch(getLessonOrFetch(session._lessonId)).pipe(map(() => place));
    };
    return dispatch(lookUp(code, findWithLesson));
  };
