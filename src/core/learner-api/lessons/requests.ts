/*
 * Builds the requests about lessons: lists, single lessons, chapters, rankings, ratings and
 * playlists. Most pair an address with an action type, under which the answer reaches the store.
 * The private lessons take a longer path: a cursor and the tracks already known decide what is
 * asked, and the answer passes through storeLessonShells, which splits off the chapters and
 * records how far the list is known. That bookkeeping depends on reading the enabled tracks both
 * before the request and after its answer.
 */
import type { Observable } from 'rxjs';
import type { ChangedResults, Results } from '@/core/learner-api/answers';
import { getSince } from '@/core/learner-api/lists/listCursors';
import type { Id } from '@/core/model/records/common';
import type { Chapter, Lesson, LessonActivity } from '@/core/model/records/lessons';
import type { Person, ScoreEntry } from '@/core/model/records/people';
import type { LessonActive } from '@/core/model/records/progress';
import { enabledTracks } from '@/core/model/track/rules';
import {
  ADD_LESSON_TO_PLAYLIST_TRACK,
  FETCH_ACTIVE_LESSONS_HISTORY,
  FETCH_ALL_EXTERNAL_PRIVATE_LESSONS,
  FETCH_ALL_PRIVATE_LESSONS,
  FETCH_IMAGES_DESCRIPTIONS,
  FETCH_LATEST_ACCESSIBLE_LESSONS,
  FETCH_LESSON_CATALOG,
  FETCH_LESSON_CHAPTERS,
  FETCH_LESSON_EXTERNAL_CONTENT,
  FETCH_LESSON_RECOMMANDATIONS,
  FETCH_LESSONS_ACCESS,
  FETCH_LESSONS_ACTIVITY,
  FETCH_LESSONS_BY_TRACK,
  FETCH_SINGLE_LESSON_ACTIVITY,
  RATE_LESSON,
  SEARCH_LESSONS,
} from '@/core/store/actions/generalActionTypes';
import {
  FETCH_LESSON,
  FETCH_LESSON_RANKING,
  FETCH_LESSON_USERS,
  REMOVE_LESSON_FROM_PLAYLIST_TRACK,
} from '@/core/store/actions/memberActionTypes';
import { MaxRefresh } from '@/core/store/request/refreshThrottles';
import { plainRequestAction, type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { fsaRequest } from '@/core/store/request/requestHelper';
import type { UrlBuilder } from '@/core/store/request/types';
import { get, post, put } from '@/core/store/request/urlBuilder';
import type { AppState } from '@/core/store/state/AppState';
import type { LessonRating } from '@/core/store/state/activity';
import type { ImageDescription, RelatedContent } from '@/core/store/state/lessons';
import type { Thunk } from '@/core/store/types';
import type { HttpResponse } from '@/platform/network/types';
import { storeLessonShells } from './lessonShells';

/** Starts inside a learning platform also show the lessons that only open there. */
const WITH_LMS_LESSONS: ReadonlySet<string | undefined> = new Set([
  'sco-track',
  'sco-lesson-standalone',
  'sco-lesson',
]);

/**
 * An empty list gives undefined and not an empty string; 'a' and 'b' give 'a,b'.
 */
const joinIds = (ids: readonly Id[]): string | undefined => (ids.length ? ids.join(',') : undefined);

/**
 * Reads the store at the moment of the call, so two calls around a request can differ;
 * findWholeTracks relies on that.
 */
export const getEnabledTrackIds = (state: AppState): readonly Id[] => [
  ...enabledTracks(state.tracks.tracks).keys(),
];

/**
 * Of the tracks that are named to it, the service sends only what has changed: a track whose lessons have never come must not
 * be among them.
 */
const getWholeTrackIds = (state: AppState): readonly Id[] => {
  // A track recorded as whole may have been disabled since, so only those that are still enabled
  // are named.
  const whole = new Set(state.lessonsPrivate.wholeTrackIds);
  return getEnabledTrackIds(state).filter((id) => whole.has(id));
};

/** Tracks that were there before the question, or that the answer names, have all their lessons by now. */
const findWholeTracks = (
  state: AppState,
  before: readonly Id[],
  lessons: readonly Lesson[],
): readonly Id[] => {
  // Say track a was enabled before the question, the answer names b, and c was enabled while it
  // was under way. Then a and b are whole, but c is not, and the next question leaves it unnamed
  // so that all its lessons come.
  const whole = new Set([
    ...before,
    ...lessons.flatMap(({ _accessingTrackIds }) => _accessingTrackIds ?? []),
  ]);
  // Tracks that were disabled during the wait drop out here, even if they were there before or a
  // lesson names them.
  return getEnabledTrackIds(state).filter((id) => whole.has(id));
};

/**
 * The context is taken here, and not only passed on, because the visibility mode depends on the
 * integration type, which is known when the address is built.
 */
const fetchPrivateLessonsRequest =
  (since: string | null, trackIds: readonly Id[]): UrlBuilder<Results<Lesson>> =>
  (apiUrl, context) =>
    get<Results<Lesson>>(({ segment }) => [segment, 'lessons', 'private'], {
      version: 2,
      isLong: true,
      turn: 'first',
      query: {
        status: 'online',
        additionnalVisibilityMode: WITH_LMS_LESSONS.has(context.integrationType) ? 'lms' : undefined,
        alreadyAccessedTracksIds: joinIds(trackIds),
        since,
      },
    })(apiUrl, context);

/**
 * Only the integration type 'lms' widens the visibility here, while the private lessons test for
 * the set above; the two conditions are not interchangeable. No date is sent, only the tracks.
 */
const getExternalPrivateLessonsUrl =
  (trackIds: readonly Id[]): UrlBuilder<ChangedResults<Lesson, Id>> =>
  (apiUrl, context) =>
    get<ChangedResults<Lesson, Id>>(({ segment }) => [segment, 'lesson-external'], {
      query: {
        status: 'online',
        additionnalVisibilityMode: context.integrationType === 'lms' ? 'lms' : undefined,
        alreadyAccessedTracksIds: joinIds(trackIds),
      },
    })(apiUrl, context);

/**
 * The two arguments belong together: a track in trackIds gets only its changes since the date, so
 * it may be named only if its lessons are already in the store. Null with no tracks asks for the
 * whole list.
 */
export const fetchAllPrivateLessons =
  (since: string | null, trackIds: readonly Id[]): RequestThunk<Results<Lesson>> =>
  (dispatch, getState) => {
    // Read before the request goes out. Taken later, it would include tracks that arrived during
    // the wait, and their lessons would be believed present without ever having been sent.
    const before = getEnabledTrackIds(getState());
    return fsaRequest(
      dispatch,
      getState,
      fetchPrivateLessonsRequest(since, trackIds),
      FETCH_ALL_PRIVATE_LESSONS,
    ).pipe(
      storeLessonShells(dispatch, {
        askedSince: since,
        // Runs when the answer is there, so getState gives the tracks of that moment, to be
        // compared with those from before.
        findWholeTracks: (lessons) => findWholeTracks(getState(), before, lessons),
      }),
    );
  };

/**
 * The usual way to refresh the private lessons; fetchLessonsAccessAndHandleOffline also uses it to
 * bring back lessons that were withdrawn.
 */
export const fetchAllPrivateLessonsSinceLastUpdate =
  (): RequestThunk<Results<Lesson>> => (dispatch, getState) => {
    // Without a date the list is asked for from the start, so no track may be named as known, even
    // if some are recorded as whole.
    const since = getSince(getState(), 'lessonsPrivate');
    return dispatch(fetchAllPrivateLessons(since, since ? getWholeTrackIds(getState()) : []));
  };

/**
 * Passes no askedSince, so the shells and chapters are stored but the cursor and the whole tracks
 * stay as they are: one track says nothing about the full list.
 */
export const fetchLessonsByTrack =
  (trackId: Id): RequestThunk<Results<Lesson>> =>
  (dispatch, getState) =>
    fsaRequest<Results<Lesson>>(
      dispatch,
      getState,
      get(({ segment }) => [segment, 'lessons', 'track', trackId]),
      FETCH_LESSONS_BY_TRACK,
    ).pipe(storeLessonShells(dispatch));

/**
 * Brings ids only. Comparing them with the lessons in the store is left to
 * fetchLessonsAccessAndHandleOffline.
 */
export const fetchLessonsAccess = (): RequestThunk<readonly Id[]> =>
  requestAction(
    get(({ segment }) => [segment, 'lessons', 'private', 'access'], { version: 2 }),
    FETCH_LESSONS_ACCESS,
  );

/**
 * The date goes into the query and also along with the action, so that the answer can be told
 * apart: after null it is the whole catalogue, after a date only the changes.
 */
export const fetchCatalog = (since: string | null): RequestThunk<Results<Lesson>> =>
  requestAction(
    get(({ segment }) => [segment, 'lessons', 'catalog', '200', '1'], { query: { since }, isLong: true }),
    FETCH_LESSON_CATALOG,
    { since },
  );

export const fetchCatalogSinceLastUpdate = (): RequestThunk<Results<Lesson>> => (dispatch, getState) =>
  dispatch(fetchCatalog(getSince(getState(), 'lessonsCatalog')));

export const fetchExternalPrivateLessons = (trackIds: readonly Id[]) =>
  requestAction(getExternalPrivateLessonsUrl(trackIds), FETCH_ALL_EXTERNAL_PRIVATE_LESSONS);

/**
 * Made once for the module. A throttle created inside the thunk would be new at each call and
 * could not remember the one before.
 */
const throttleExternalLessons = MaxRefresh(30);

export const refreshExternalPrivateLessons =
  (trackIds: readonly Id[]): Thunk<Observable<HttpResponse<ChangedResults<Lesson, Id>>>> =>
  (dispatch) =>
    throttleExternalLessons(() => dispatch(fetchExternalPrivateLessons(trackIds)), trackIds);

export const fetchLatestAccessibleLessons = (): RequestThunk<readonly Id[]> =>
  requestAction(
    get(({ segment }) => [segment, 'lessons', 'most-recent']),
    FETCH_LATEST_ACCESSIBLE_LESSONS,
  );

/** The lesson in the user's language, or in the one given. */
export const fetchLessonWithLang = (lessonId: Id, locale?: string): RequestThunk<Lesson> =>
  requestAction(
    get(({ segment }) => [segment, 'lessons', lessonId], { query: { locale } }),
    FETCH_LESSON,
  );

/**
 * Gives no locale, so the user's language applies; the answer arrives under the same action type
 * either way.
 */
export const fetchLesson = (lessonId: Id): RequestThunk<Lesson> => fetchLessonWithLang(lessonId);

/**
 * The answer has to carry the lesson's id itself, as the request adds no data to its action.
 */
interface LessonChapters {
  readonly _id: Id;
  readonly chapters?: readonly Chapter[];
}

export const fetchLessonChapters = (lessonId: Id): RequestThunk<LessonChapters> =>
  requestAction(
    get(({ segment }) => [segment, 'lessons', lessonId, 'chapters']),
    FETCH_LESSON_CHAPTERS,
  );

export const fetchLessonImagesDescriptions = (lessonId: Id): RequestThunk<readonly ImageDescription[]> =>
  requestAction(
    get(() => ['user', 'lessons', lessonId, 'images-descriptions']),
    FETCH_IMAGES_DESCRIPTIONS,
  );

/**
 * The answer holds only the related content, so the lesson's id travels with the action;
 * getRecommendedLessons later looks the content up by that id.
 */
export const fetchLessonRecommandations = (
  lessonId: Id,
): RequestThunk<{ readonly relatedContent?: RelatedContent }> =>
  requestAction(
    get(({ segment }) => [segment, 'lessons', lessonId, 'recommandations']),
    FETCH_LESSON_RECOMMANDATIONS,
    { lessonId },
  );

/**
 * The search text is sent in lower case; without one an empty text goes out, so toLowerCase has a
 * string to work on.
 */
export const fetchLessonUsers = (
  lessonId: Id,
  search = '',
  maxResults?: number,
): RequestThunk<Results<Person>> =>
  requestAction(
    get(({ segment }) => [segment, 'lessons', lessonId, 'users'], {
      query: { search: search.toLowerCase(), maxResults },
    }),
    FETCH_LESSON_USERS,
  );

const getLessonRanking = (lessonId: Id, userGroupId?: Id): UrlBuilder<readonly ScoreEntry[]> =>
  get(({ segment }) => [segment, 'lessons', lessonId, 'scores'], { query: { userGroupId } });

export const fetchRankingOnCapsule = (lessonId: Id): RequestThunk<readonly ScoreEntry[]> =>
  requestAction(getLessonRanking(lessonId), FETCH_LESSON_RANKING, { lessonId });

/**
 * Takes no action type, unlike the request above, and can narrow the ranking to one user group.
 * The caller works with the answer itself.
 */
export const simpleFetchRankingOnCapsule = ({ lessonId, userGroupId }: { lessonId: Id; userGroupId?: Id }) =>
  plainRequestAction(getLessonRanking(lessonId, userGroupId));

export const fetchLessonsActiveHistory = (lessonId: Id, userId: Id): RequestThunk<readonly LessonActive[]> =>
  requestAction(
    get(({ segment }) => [segment, 'lessons', lessonId, 'lessons-active'], { query: { userId } }),
    FETCH_ACTIVE_LESSONS_HISTORY,
    { _id: lessonId },
  );

/**
 * Each field is optional, so a caller has to check for the url before opening it.
 */
export interface ExternalContentLaunch {
  readonly status?: number;
  readonly url?: string;
  readonly type?: string;
  readonly resourceId?: string;
  readonly auth?: unknown;
}

export const fetchExternalContent = ({
  lessonId,
  lessonActiveCid,
}: {
  lessonId: Id;
  lessonActiveCid: string;
}) =>
  requestAction<ExternalContentLaunch>(
    get(({ segment }) => [segment, 'external-content', lessonId, lessonActiveCid]),
    FETCH_LESSON_EXTERNAL_CONTENT,
  );

/**
 * The query goes along with the action too, so that results can be matched to the question they
 * answer.
 */
export const semanticSearchLessons = (query: { readonly textSearch: string; readonly exact?: boolean }) =>
  requestAction<Results<Lesson>>(
    get(({ segment }) => [segment, 'lessons', 'search'], { query }),
    SEARCH_LESSONS,
    query,
  );

/**
 * Both ids have the same type: as named fields they cannot be swapped unnoticed, as two positional
 * arguments could.
 */
interface PlaylistChange {
  readonly lessonId: Id;
  readonly trackId: Id;
}

export const addLessonToPlaylistTrack = ({ lessonId, trackId }: PlaylistChange): RequestThunk<Lesson> =>
  requestAction(
    put(({ segment }) => [segment, 'lessons', lessonId, 'add-to-playlist', trackId]),
    ADD_LESSON_TO_PLAYLIST_TRACK,
  );

export const removeLessonFromPlaylistTrack = ({ lessonId, trackId }: PlaylistChange): RequestThunk<Lesson> =>
  requestAction(
    put(({ segment }) => [segment, 'lessons', lessonId, 'remove-from-playlist', trackId]),
    REMOVE_LESSON_FROM_PLAYLIST_TRACK,
  );

/**
 * The rating is sent as the body and also goes with the action. The reducer compares it with the
 * waiting one, so the answer to three stars does not clear five given in the meantime.
 */
export const rateLesson = (rating: LessonRating): RequestThunk<unknown> =>
  requestAction(
    post(() => ['member', 'lessons', rating._lessonId, 'rateLesson', ''], { body: rating }),
    RATE_LESSON,
    rating,
  );

export const fetchLessonsActivity = (): RequestThunk<readonly LessonActivity[]> =>
  requestAction(
    get(({ segment }) => [segment, 'lesson-activity']),
    FETCH_LESSONS_ACTIVITY,
  );

/**
 * After a rating this must wait for the service's answer, or the figures could lack it;
 * rateLessonAndFetchLessonActivity keeps that order.
 */
export const fetchSingleLessonActivity = (lessonId: Id): RequestThunk<LessonActivity> =>
  requestAction(
    get(({ segment }) => [segment, 'lesson-activity', lessonId]),
    FETCH_SINGLE_LESSON_ACTIVITY,
  );
