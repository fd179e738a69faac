import { type Observable, of } from 'rxjs';
import type { Id } from '@/core/model/records/common';
import {
  CREATE_INTRODUCTION_TRACK,
  CREATE_LOCAL_TRACK,
  FETCH_ACTING_CREATOR_GROUP_PARENT_CATALOG_TRACKS,
  REMOVE_INTRODUCTION_TRACK,
} from '@/core/store/actions/generalActionTypes';
import {
  CREATE_CATALOG_TRACK,
  CREATE_MEMBER_TRACK,
  FETCH_MEMBER_TRACKS,
  FETCH_MEMBER_TRACKS_BY_USER,
  IMPORT_TRACK_CONTENT_FROM_FILE,
  REMOVE_CATALOG_TRACK,
  UPDATE_MEMBER_TRACK,
} from '@/core/store/actions/memberActionTypes';
import { FSARefreshCreator, RefreshCreator } from '@/core/store/request/refreshThrottles';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import type { UrlBuilder } from '@/core/store/request/types';
import type { Thunk } from '@/core/store/types';
import { createObjectId } from '@/platform/identifiers/identifiers';
import type { BackOfficeState, ManagedTrack } from '../backOfficeState';
import { memberUrl } from './memberUrl';

// The organisation's tracks, and the catalogue and introduction that are tracks of a kind of their own.

const OWNED = 'owned-tracks';

type Refresh = Thunk<Observable<unknown>>;
type TrackDraft = Partial<ManagedTrack>;

/** One answer holds them all: the service takes no notice of pages here. */
export const getMemberTracks = (_limit: number, _page: number, since?: string | null): UrlBuilder =>
  memberUrl('GET', [OWNED], { version: 2, query: { status: 'online', since: since || undefined } });
export const fetchMemberTracks = () => requestAction(getMemberTracks(200, 1), FETCH_MEMBER_TRACKS);
const trackRefresh = RefreshCreator({ timeInSeconds: 600 });
export const refreshMemberTracks = (): Refresh => (dispatch) =>
  trackRefresh({ func: () => dispatch(fetchMemberTracks()) });

export const getUserTracksUrl = (userId: Id): UrlBuilder => memberUrl('GET', ['users', userId, 'tracks']);
export const fetchUserTracks = (userId: Id) =>
  requestAction(getUserTracksUrl(userId), FETCH_MEMBER_TRACKS_BY_USER, { _id: userId });
const tracksOfUserRefresh = FSARefreshCreator({ timeInSeconds: 180 });
export const refreshUserTracks =
  (userId: Id): Refresh =>
  (dispatch) =>
    dispatch(
      tracksOfUserRefresh({
        func: () => dispatch(fetchUserTracks(userId)),
        cacheKey: { _id: userId },
        actionType: FETCH_MEMBER_TRACKS_BY_USER,
      }),
    );

export const createMemberTrack = (track: TrackDraft): UrlBuilder =>
  memberUrl('POST', [OWNED, ''], { body: track });
export const createTrack = (track: TrackDraft) =>
  requestAction(createMemberTrack(track), CREATE_MEMBER_TRACK);

export const updateMemberTrack = (track: TrackDraft): UrlBuilder =>
  memberUrl('PUT', [OWNED, track._id ?? ''], { body: track });
/** A track without an identifier is new, and the signed-in member's. */
export const updateTrack =
  (track: TrackDraft): RequestThunk<unknown> =>
  (dispatch, getState) => {
    if (track._id) return dispatch(requestAction(updateMemberTrack(track), UPDATE_MEMBER_TRACK));
    const { profile } = (getState() as BackOfficeState).memberUserProfile;
    return dispatch(createTrack({ ...track, _ownerId: profile?._id }));
  };

/** A track that so far exists in this window alone. */
export const createLocalTrack = (): Thunk<Observable<TrackDraft>> => (dispatch) => {
  const track = { _id: createObjectId() };
  dispatch({ type: CREATE_LOCAL_TRACK, track });
  return of(track);
};

interface Identified {
  readonly _id: Id;
}

const PARENT_CATALOGS = [OWNED, 'department-parent-catalog-tracks'] as const;
export const fetchActingCreatorGroupParentCatalogTracks = () =>
  requestAction(memberUrl('GET', PARENT_CATALOGS), FETCH_ACTING_CREATOR_GROUP_PARENT_CATALOG_TRACKS);
const parentCatalogRefresh = RefreshCreator({ timeInSeconds: 180 });
export const refreshActingCreatorGroupParentCatalogTracks = (): Refresh => (dispatch) =>
  parentCatalogRefresh({ func: () => dispatch(fetchActingCreatorGroupParentCatalogTracks()) });

const CATALOG = [OWNED, 'catalog'] as const;
const INTRODUCTION = [OWNED, 'introduction'] as const;

export const createCatalogTrack = (creatorGroup?: Identified | null) =>
  requestAction(
    memberUrl('POST', CATALOG, { body: creatorGroup ? { _creatorGroupId: creatorGroup._id } : undefined }),
    CREATE_CATALOG_TRACK,
  );
export const removeCatalogTrack = () => requestAction(memberUrl('DELETE', CATALOG), REMOVE_CATALOG_TRACK);
export const createIntroductionTrack = () =>
  requestAction(memberUrl('POST', INTRODUCTION), CREATE_INTRODUCTION_TRACK);
export const removeIntroductionTrack = () =>
  requestAction(memberUrl('DELETE', INTRODUCTION), REMOVE_INTRODUCTION_TRACK);

const inCatalog =
  (method: 'POST' | 'DELETE') =>
  (lesson: Identified, catalog = 'main-account'): UrlBuilder =>
    memberUrl(method, [...CATALOG, catalog], { body: { _lessonId: lesson._id } });
export const addLessonToCatalog = inCatalog('POST');
export const removeLessonFromCatalog = inCatalog('DELETE');

interface TrackImport {
  readonly zipFile: Blob;
  readonly trackId: Id;
  readonly editedTrack: TrackDraft;
  readonly preserveTrackOrganisation?: boolean;
}

export const importTrackContentFromFileUrl =
  ({ zipFile, trackId, editedTrack, preserveTrackOrganisation }: TrackImport): UrlBuilder =>
  (apiUrl, context) => {
    const body = new FormData();
    body.append('track', JSON.stringify(editedTrack));
    body.append('file', zipFile);
    const request = memberUrl('PUT', [OWNED, trackId, 'content.zip'], {
      query: { preserveTrackOrganisation },
    });
    return { ...request(apiUrl, context), body };
  };
export const importTrackContentFromFile = (trackImport: TrackImport) =>
  requestAction(importTrackContentFromFileUrl(trackImport), IMPORT_TRACK_CONTENT_FROM_FILE);
