/*
 * Finds where a lesson stands within tracks and their sub-tracks, and splits lists of lessons by
 * sub-track. A lesson carries its places as a list, with a track and possibly a sub-track in each.
 */
import type { Lessons } from '@/core/back-office/lessons/lessonFilters';
import { type Collection, listOf } from '@/core/model/collections';
import { getTrackOrgForTrack } from '@/core/model/lesson/trackOrganization';
import type { Id } from '@/core/model/records/common';
import { memo } from '@/helpers/memo';
import type { AuthoredLesson, TrackOrganization } from '../records';

type MaybeLesson = AuthoredLesson | null | undefined;
type MaybeTrack = { readonly _id?: Id } | null | undefined;

const NO_LESSONS: readonly AuthoredLesson[] = [];

/**
 * The result is -1 for a missing track or list as well as for no match, so check it before using
 * it as an index.
 */
export const getTrackOrgIndexFromTrack = (
  places: readonly TrackOrganization[] | null | undefined,
  track: MaybeTrack,
): number => (track && places ? places.findIndex(({ _trackId }) => _trackId === track._id) : -1);

export const getSelectedSubTrackId = (lesson: MaybeLesson, track: MaybeTrack): Id | null =>
  getTrackOrgForTrack(lesson?._trackOrganization, track)?._subTrackId ?? null;

export const getLessonTrackOrgaData = (
  lesson: MaybeLesson,
  trackId: Id | null | undefined,
): TrackOrganization | null | undefined =>
  trackId && lesson?._trackOrganization?.length
    ? getTrackOrgForTrack(lesson._trackOrganization, { _id: trackId })
    : null;

/**
 * The place must have a _trackId key. An undefined sub-track id matches places in a track that
 * name no sub-track.
 */
const isInSubTrack = ({ _trackOrganization }: AuthoredLesson, subTrackId: Id | undefined): boolean =>
  Boolean(_trackOrganization?.some((place) => '_trackId' in place && place._subTrackId === subTrackId));

/**
 * The check for an id comes first, since undefined would otherwise match lessons that stand in a
 * track but in no sub-track.
 */
export const getLessonsInSubTrack = memo(
  (lessons: Lessons, subTrackId: Id | null | undefined): readonly AuthoredLesson[] =>
    subTrackId ? listOf(lessons).filter((lesson) => isInSubTrack(lesson, subTrackId)) : NO_LESSONS,
);

/**
 * A lesson is kept only if none of the sub-tracks holds it, so an empty list of sub-tracks keeps
 * all lessons.
 */
export const getLessonsNotInSubtracks = memo(
  (
    lessons: Lessons,
    subTracks: Collection<{ readonly _id?: Id }> | null | undefined,
  ): readonly AuthoredLesson[] =>
    listOf(lessons).filter((lesson) => !listOf(subTracks).some(({ _id }) => isInSubTrack(lesson, _id))),
);
