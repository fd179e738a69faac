/*
 * Turns the URL builders into thunks that send the request and, for most of them, name the action
 * type under which the store hears of it. Listing all lessons takes several requests, which
 * fetchLessons chains by the page number in each answer. The refresh functions wrap a fetch in a
 * throttle; the throttles are created once at module level, because one made per call would
 * remember nothing.
 */
import { concat, defer, EMPTY, type Observable, of, switchMap } from 'rxjs';
import type { Id } from '@/core/model/records/common';
import {
  FETCH_BOOKMARKED_CAPSULES,
  FETCH_CATALOG,
  FETCH_LESSONS,
} from '@/core/store/actions/generalActionTypes';
import {
  FETCH_DELETED_LESSONS,
  FETCH_HIERARCHIE_CATALOG,
  FETCH_LESSON,
  FETCH_LESSON_MODIFICATIONS_HISTORY,
  FETCH_MEMBER_LESSONS_BY_USER,
  FETCH_SIMILAR_LESSONS,
  GET_WEB_CONTENT_METADATA,
  IMPORT_LESSON_FROM_FILE,
  LOAD_LESSON_VERSION,
  SPLIT_DOCUMENT_INTO_PAGES,
} from '@/core/store/actions/memberActionTypes';
import { FSARefreshCreator, RefreshCreator } from '@/core/store/request/refreshThrottles';
import { plainRequestAction, type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import type { Thunk } from '@/core/store/types';
import { getMemberLesson } from '../editing/editorState';
import type { AuthoredLesson } from '../records';
import { type SourceDocument, splitDocumentIntoPagesUrl } from './contentGenerationUrls';
import * as urls from './memberLessonUrls';

/**
 * Sent as a path segment with each page request; the test expects this number in the address.
 */
const PAGE_SIZE = 20_000;

type Lessons = readonly AuthoredLesson[];

/**
 * The organisation's lessons, page after page. The store gets each page; the stream tells of those that another one
 * follows.
 */
export const fetchLessons =
  (since?: string | null): Thunk<Observable<Lessons>> =>
  (dispatch) => {
    // Calls itself with the `next` of each answer. For pages 1 to 3 the stream emits the results
    // of 1 and 2, then completes at 3; a single page emits nothing, so wait for completion rather
    // than for a value. The inner defer holds back the next dispatch until the current results are
    // out. A failing page ends the stream with its error, and no later page is asked for.
    const fetchPage = (page: number): Observable<Lessons> =>
      dispatch(requestAction(urls.getLessons(PAGE_SIZE, page, since), FETCH_LESSONS)).pipe(
        switchMap(({ body: { results, next } }) =>
          next
            ? concat(
                of(results),
                defer(() => fetchPage(next)),
              )
            : EMPTY,
        ),
      );
    // Nothing is dispatched before somebody subscribes, and each subscription starts again at page
    // 1.
    return defer(() => fetchPage(1));
  };

const refreshLessons = RefreshCreator({ timeInSeconds: 60 });

/**
 * The arguments serve only as the key: the same key within 60 seconds does not fetch again,
 * another one does. `since` is read inside `func`, so it is that of the moment the fetch starts,
 * but it is no part of the key.
 */
export const refreshMemberLessons =
  (...cacheKey: readonly unknown[]): Thunk<Observable<unknown>> =>
  (dispatch, getState) =>
    refreshLessons({ func: () => dispatch(fetchLessons(getMemberLesson(getState()).since)), cacheKey });

/**
 * Leaves its return type to inference, while the neighbouring functions widen the answer to
 * unknown.
 */
export const fetchLesson = (lessonId: Id) => requestAction(urls.getLessonUrl(lessonId), FETCH_LESSON);

export const fetchUserLessons = (userId: Id): RequestThunk<unknown> =>
  requestAction(urls.getUserLessonsUrl(userId), FETCH_MEMBER_LESSONS_BY_USER, { _id: userId });

/**
 * Unlike the result of RefreshCreator, what this one returns has to be dispatched, as
 * refreshUserLessons does.
 */
const refreshLessonsOfUser = FSARefreshCreator({ timeInSeconds: 180 });

export const refreshUserLessons =
  (userId: Id): Thunk<Observable<unknown>> =>
  (dispatch) =>
    dispatch(
      refreshLessonsOfUser({
        // The key and the action type below repeat what fetchUserLessons gives to requestAction;
        // keep them in step.
        func: () => dispatch(fetchUserLessons(userId)),
        cacheKey: { _id: userId },
        actionType: FETCH_MEMBER_LESSONS_BY_USER,
      }),
    );

export const fetchBookmarkedCapsules = (): RequestThunk<unknown> =>
  requestAction(urls.bookmarkedCapsulesUrl(), FETCH_BOOKMARKED_CAPSULES);

const refreshBookmarks = RefreshCreator({ timeInSeconds: 180 });

/**
 * Gives no key, since the request has no arguments that could tell one call from another.
 */
export const refreshBookmarkedCapsules = (): Thunk<Observable<unknown>> => (dispatch) =>
  refreshBookmarks({ func: () => dispatch(fetchBookmarkedCapsules()) });

export const fetchCatalog = (search: string): RequestThunk<unknown> =>
  requestAction(urls.getCatalog(search), FETCH_CATALOG);
export const fetchHierarchieCatalog = (search: string): RequestThunk<unknown> =>
  requestAction(urls.getHierarchieCatalog(search), FETCH_HIERARCHIE_CATALOG);
export const fetchDeletedLessons = (): RequestThunk<unknown> =>
  requestAction(urls.getDeletedLessonsUrl(), FETCH_DELETED_LESSONS);

/**
 * The identifier is required because the history addresses are built from it.
 */
type StoredLesson = AuthoredLesson & { readonly _id: Id };

/**
 * Only the identifier goes into the address; the whole lesson is handed to requestAction beside
 * the action type. loadVersion does the same.
 */
export const fetchModifications = (lesson: StoredLesson): RequestThunk<unknown> =>
  requestAction(urls.getModificationsHistory(lesson._id), FETCH_LESSON_MODIFICATIONS_HISTORY, lesson);
export const loadVersion = (lesson: StoredLesson, version: number): RequestThunk<unknown> =>
  requestAction(urls.loadVersion(lesson._id, version), LOAD_LESSON_VERSION, lesson);

export const fetchLessonBySimilarity = (search: { readonly searchValue: string }): RequestThunk<unknown> =>
  requestAction(urls.findBySimilarity(search), FETCH_SIMILAR_LESSONS);
export const getWebContentMetadata = (webContentUrl: string): RequestThunk<unknown> =>
  requestAction(urls.getWebContentMetadata(webContentUrl), GET_WEB_CONTENT_METADATA);

export const importLessonFromFile = (file: Blob): RequestThunk<unknown> =>
  requestAction(urls.importLessonFromFileUrl(file), IMPORT_LESSON_FROM_FILE);
export const splitDocumentIntoPages = (document: SourceDocument): RequestThunk<unknown> =>
  requestAction(splitDocumentIntoPagesUrl(document), SPLIT_DOCUMENT_INTO_PAGES);

/**
 * Uses plainRequestAction, which gets no action type, so the caller has to take the answer from
 * the thunk's result.
 */
export const fetchUsersAccessingLesson = (search: urls.UserSearch): RequestThunk<unknown> =>
  plainRequestAction(urls.fetchUsersAccessingLessonUrl(search));
export const fetchLessonMemberUsers = (search: urls.UserSearch): RequestThunk<unknown> =>
  plainRequestAction(urls.getLessonMemberUsers(search));
