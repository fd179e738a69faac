/*
 * Maps operations on lessons to a method, a path and, where needed, a query or a body. Nothing is
 * sent here: each function returns a UrlBuilder, which yields its request once it gets the API
 * address and the context. Identifiers go into the path as they are, since encoding happens
 * further down: 'a/b' ends up as a%2Fb. The functions differ in whether they restrict the query to
 * online lessons, so look at that before copying one.
 */
import { memberUrl } from '@/core/back-office/requests/memberUrl';
import type { Id } from '@/core/model/records/common';
import type { UrlBuilder } from '@/core/store/request/types';
import type { AuthoredLesson, AuthoredQuestion } from '../records';

// Endpoints of the back office's lessons.

type StoredLesson = AuthoredLesson & { readonly _id: Id };

/**
 * One answer of getLessons. fetchLessons follows `next` until it is absent.
 */
interface LessonPage {
  readonly results: readonly StoredLesson[];
  /** Number of the next page; absent on the last one. */
  readonly next?: number;
}

/**
 * Shared by several queries; spread it into a new object when a query needs more fields.
 */
const ONLINE = { status: 'online' };

export const getLessonUrl = (lessonId: Id): UrlBuilder<StoredLesson> =>
  memberUrl('GET', ['lessons', lessonId]);

/** A lesson without an identifier is new. */
export const updateLessonUrl = (lesson: AuthoredLesson): UrlBuilder<StoredLesson> =>
  memberUrl(lesson._id ? 'PUT' : 'POST', ['lessons', lesson._id || ''], { body: lesson });

/**
 * Size and page are path segments, not query fields: getLessons(20, 2) asks for
 * lessons/20/2?status=online. A null or empty `since` becomes undefined and so stays out of the
 * address.
 */
export const getLessons = (pageSize: number, page: number, since?: string | null): UrlBuilder<LessonPage> =>
  memberUrl('GET', ['lessons', pageSize, page], { query: { ...ONLINE, since: since || undefined } });

/**
 * Fixes the last path segment first and takes the search text later, so both catalogues share one
 * query shape.
 */
const searchIn =
  (catalog: string) =>
  (search: string): UrlBuilder =>
    memberUrl('GET', ['lessons', catalog], { query: { ...ONLINE, search } });

export const getCatalog = searchIn('catalog');
export const getHierarchieCatalog = searchIn('catalog-hierarchie');

export const getModificationsHistory = (lessonId: Id): UrlBuilder =>
  memberUrl('GET', ['lessons', lessonId, 'history'], { query: ONLINE });
export const loadVersion = (lessonId: Id, version: number): UrlBuilder =>
  memberUrl('GET', ['lessons', lessonId, 'history', 'versions', version], { query: ONLINE });

export const getUserLessonsUrl = (userId: Id): UrlBuilder => memberUrl('GET', ['users', userId, 'lessons']);
export const getDeletedLessonsUrl = (): UrlBuilder => memberUrl('GET', ['users', 'lessons', 'deleted']);

export const bookmarkedCapsulesUrl = (): UrlBuilder => memberUrl('GET', ['lessons', 'bookmarks']);
export const bookmarkCapsuleForDepartmentUrl = (lessonId: Id): UrlBuilder =>
  memberUrl('POST', ['lessons', lessonId, 'bookmark']);
export const unbookmarkCapsuleForDepartmentUrl = (lessonId: Id): UrlBuilder =>
  memberUrl('DELETE', ['lessons', lessonId, 'bookmark']);

/**
 * Despite the "get" in its name this is a POST, and it changes the lesson's state at "accept".
 */
export const getValidateLessonUrl = (lessonId: Id): UrlBuilder =>
  memberUrl('POST', ['lessons', lessonId, 'accept']);
export const forkLesson = (lessonId: Id): UrlBuilder => memberUrl('POST', ['lessons', lessonId, 'clone']);

export const shareLessonToTracksUrl = (lessonId: Id, body: object): UrlBuilder =>
  memberUrl('POST', ['lessons', lessonId, 'tracks'], { body });
/**
 * A DELETE with a body: the path names the lesson alone, and the body says which tracks to remove
 * it from.
 */
export const removeLessonFromTracksUrl = (lessonId: Id, trackIds: readonly Id[]): UrlBuilder =>
  memberUrl('DELETE', ['lessons', lessonId, 'tracks'], { body: { _accessingTrackIds: trackIds } });
export const updateTrackOrgsForLessonUrl = (lessonId: Id, body: object): UrlBuilder =>
  memberUrl('PUT', ['lessons', lessonId, 'track-org'], { body });

export const addQuestionToLesson = (
  lessonId: Id,
  chapter: unknown,
  quizzType: string,
  question: AuthoredQuestion,
): UrlBuilder =>
  memberUrl('PUT', ['lessons', lessonId, 'add-question'], { body: { chapter, quizzType, question } });

export const getWebContentMetadata = (webContentUrl: string): UrlBuilder =>
  memberUrl('POST', ['lessons', 'web-content-metadata'], { body: { webContentUrl } });

/**
 * Written as a builder of its own so that the form is made when the request is built; each build
 * gets a fresh FormData.
 */
export const importLessonFromFileUrl =
  (file: Blob): UrlBuilder =>
  (apiUrl, context) => {
    const body = new FormData();
    body.append('file', file);
    // memberUrl supplies everything but the body, which the form replaces. The spread has to come
    // first, or its body would win over the form.
    return { ...memberUrl('POST', ['lessons', 'import'])(apiUrl, context), body };
  };

export const syncAllUsersOnLessonWithWbtApiUrl = ({ lessonId }: { readonly lessonId: Id }): UrlBuilder =>
  memberUrl('POST', ['lessons', lessonId, 'force-wbt-synchronisation']);

export interface UserSearch {
  readonly lessonId: Id;
  readonly search?: string;
}

/**
 * Takes the path after the lesson as separate segments, because a slash inside a segment would be
 * encoded. usersOf('users', 'admins') for lesson 'l' gives lessons/l/users/admins. An empty search
 * is left out of the query.
 */
const usersOf =
  (...path: readonly string[]) =>
  ({ lessonId, search }: UserSearch): UrlBuilder =>
    memberUrl('GET', ['lessons', lessonId, ...path], { query: { search: search || undefined } });

export const fetchUsersAccessingLessonUrl = usersOf('users-list');
export const getLessonMemberUsers = usersOf('users', 'admins');

/**
 * The path starts with the singular "lesson", and the search text travels as `textSearch`.
 */
export const findBySimilarity = ({ searchValue }: { readonly searchValue: string }): UrlBuilder =>
  memberUrl('GET', ['lesson', 'search'], { query: { textSearch: searchValue, exact: true } });

// Many lessons at once

export const massUpdateLessonsCreatorGroupUrl = (
  lessonIds: readonly Id[],
  creatorGroupId: Id,
  operation: string,
): UrlBuilder =>
  memberUrl('PUT', ['lessons', 'mass-update', 'creator-group'], {
    body: { lessonIds, operation, creatorGroupId },
  });
/**
 * The operation is passed on as a plain string, so the compiler accepts any value.
 */
export const massUpdateLessonsCategoriesUrl = (
  lessonIds: readonly Id[],
  categoryIds: readonly Id[],
  operation: string,
): UrlBuilder =>
  memberUrl('PUT', ['lessons', 'mass-update', 'categories'], { body: { lessonIds, categoryIds, operation } });
export const massUpdateLessonsTracksUrl = (
  lessonIds: readonly Id[],
  trackIds: readonly Id[],
  operation: string,
): UrlBuilder =>
  memberUrl('PUT', ['lessons', 'mass-update', 'tracks'], { body: { lessonIds, trackIds, operation } });

/** The service spells this one field "lessonsIds". */
export const massDeleteLessonsUrl = (lessonsIds: readonly Id[]): UrlBuilder =>
  memberUrl('DELETE', ['lessons', 'mass-delete'], { body: { lessonsIds } });
/**
 * The body says `lessonIds` here, unlike that of massDeleteLessonsUrl.
 */
export const massRestoreDeletedLessonsUrl = (lessonIds: readonly Id[]): UrlBuilder =>
  memberUrl('PUT', ['lessons', 'mass-update', 'restore-lessons'], { body: { lessonIds } });
