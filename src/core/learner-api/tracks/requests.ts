/*
 * Builds the requests for tracks, playlist tracks, categories and avatars. The fetch functions
 * take an optional cursor, which goes into the query and along with the action. The variants that
 * end in SinceLastUpdate or SinceLastTime read that cursor from the store when they are
 * dispatched, while the refresh functions put a throttle before the fetch. Avatars come from one
 * of three addresses but end in the same action type.
 */
import type { Observable } from 'rxjs';
import type { ChangedResults, Results } from '@/core/learner-api/answers';
import { getSince } from '@/core/learner-api/lists/listCursors';
import type { Id, Iso } from '@/core/model/records/common';
import type { Avatar } from '@/core/model/records/organisation';
import type { Category, Track } from '@/core/model/records/tracks';
import {
  FETCH_AVATARS,
  FETCH_CATEGORIES,
  FETCH_PLAYLIST_TRACKS,
  FETCH_TRACK,
  FETCH_TRACKS,
  SEARCH_TRACKS,
} from '@/core/store/actions/generalActionTypes';
import { MaxRefresh } from '@/core/store/request/refreshThrottles';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import type { UrlBuilder } from '@/core/store/request/types';
import { get } from '@/core/store/request/urlBuilder';
import type { Thunk } from '@/core/store/types';
import type { HttpResponse } from '@/platform/network/types';

/**
 * Undefined when the caller gives no cursor, null when there is none to give.
 */
type Cursor = Iso | null | undefined;

/**
 * The path carries the page size before the page number: userTracksUrl(200, 1) ends in tracks,
 * 200, 1. Swapping the two numbers would still compile.
 */
const userTracksUrl = (pageSize: number, page: number, since?: Cursor): UrlBuilder<Results<Track>> =>
  get(({ segment }) => [segment, 'tracks', String(pageSize), String(page)], { query: { since } });

/**
 * Asks for the first page of 200 and does not go on to a second one by itself.
 */
export const fetchUserTracks = (since?: Cursor): RequestThunk<Results<Track>> =>
  requestAction(userTracksUrl(200, 1, since), FETCH_TRACKS, { since });

/**
 * The cursor is looked up under the name 'tracks'; playlist tracks have a cursor of their own, so
 * neither list moves the start of the other.
 */
export const fetchUserTracksSinceLastUpdate = (): RequestThunk<Results<Track>> => (dispatch, getState) =>
  dispatch(fetchUserTracks(getSince(getState(), 'tracks')));

const throttleTracks = MaxRefresh(30);

/**
 * Goes without a cursor, so the request is not limited to what changed since the last one.
 */
export const refreshUserTracks = (): Thunk<Observable<HttpResponse<Results<Track>>>> => (dispatch) =>
  throttleTracks(() => dispatch(fetchUserTracks()));

export const fetchTrack = (trackId: Id): RequestThunk<Track> =>
  requestAction(
    get(({ segment }) => [segment, 'tracks', trackId]),
    FETCH_TRACK,
  );

export const fetchUserPlaylistTracks = (since?: Cursor): RequestThunk<Results<Track>> =>
  requestAction(
    get(({ segment }) => [segment, 'tracks', 'playlist'], { query: { since } }),
    FETCH_PLAYLIST_TRACKS,
    { since },
  );

export const fetchUserPlaylistTracksSinceLastTime =
  (): RequestThunk<Results<Track>> => (dispatch, getState) =>
    dispatch(fetchUserPlaylistTracks(getSince(getState(), 'tracksPlaylist')));

/**
 * The path says 'track' in the singular, unlike the other addresses for tracks here.
 */
export const semanticSearchUserTracks = (query: { readonly textSearch: string; readonly exact?: boolean }) =>
  requestAction<Results<Track>>(
    get(({ segment }) => [segment, 'track', 'search'], { query }),
    SEARCH_TRACKS,
    query,
  );

type Categories = ChangedResults<Category, Pick<Category, '_id' | 'lastUpdate'>>;

export const fetchUserCategories = (since?: Cursor): RequestThunk<Categories> =>
  requestAction(
    get(({ segment }) => [segment, 'categories'], { query: { since } }),
    FETCH_CATEGORIES,
    { since },
  );

const throttleCategories = MaxRefresh(30);

/**
 * since is handed over when the thunk is made, and counts only if the throttle lets the fetch run.
 */
export const refreshUserCategories =
  (since?: Cursor): Thunk<Observable<HttpResponse<Categories>>> =>
  (dispatch) =>
    throttleCategories(() => dispatch(fetchUserCategories(since)));

/** The levels of the product itself, for anybody. */
export const fetchAvatars = (since?: Cursor): RequestThunk<Results<Avatar>> =>
  requestAction(
    get(() => ['public', 'avatars', '200', '1'], { query: { since }, isPublic: true }),
    FETCH_AVATARS,
    { since },
  );

/**
 * Uses the same action type as the public avatars, so the action's type does not tell which
 * address answered.
 */
export const fetchCustomAvatars = (ownerMemberId: Id, since?: Cursor): RequestThunk<Results<Avatar>> =>
  requestAction(
    get(({ segment }) => [segment, 'avatars', 'members', ownerMemberId], { query: { since } }),
    FETCH_AVATARS,
    { since },
  );

/** The organisation's own levels, once it is known which organisation that is. */
export const fetchProAvatars =
  (since?: Cursor): RequestThunk<Results<Avatar>> =>
  (dispatch, getState) => {
    // Read at dispatch, not when the thunk is made: the owner may become known in between. As long
    // as it is empty, the general 'pro' avatars are asked for instead.
    const { _ownerMemberId } = getState().appContextNatif;
    return dispatch(
      _ownerMemberId
        ? fetchCustomAvatars(_ownerMemberId, since)
        : requestAction<Results<Avatar>>(
            get(() => ['public', 'avatars', 'pro', '200', '1'], { query: { since } }),
            FETCH_AVATARS,
            { since },
          ),
    );
  };

/**
 * One throttle for both refreshes below, whose answers arrive under the same action type.
 */
const throttleAvatars = MaxRefresh(30);

export const refreshProAvatars = (): Thunk<Observable<HttpResponse<Results<Avatar>>>> => (dispatch) =>
  throttleAvatars(() => dispatch(fetchProAvatars()));

export const refreshAvatars = (): Thunk<Observable<HttpResponse<Results<Avatar>>>> => (dispatch) =>
  throttleAvatars(() => dispatch(fetchAvatars()));
