import type { Id } from '../records/common';

// Where a lesson stands in each track that puts its lessons in order.

interface Place {
  readonly _trackId?: Id;
  readonly rank?: number | null;
}

interface OrganisedLesson {
  readonly _trackOrganization?: readonly Place[] | null;
  /** Outside any track. */
  readonly rank?: number;
}

type MaybeTrack = { readonly _id?: Id } | null | undefined;

export const getTrackOrgForTrack = <OnePlace extends Place>(
  places: readonly OnePlace[] | null | undefined,
  track: MaybeTrack,
): OnePlace | null | undefined => (track ? places?.find(({ _trackId }) => _trackId === track._id) : null);

export const getRankFromTrackOrg = (lesson: OrganisedLesson, track: MaybeTrack): number | null | undefined =>
  track ? getTrackOrgForTrack(lesson._trackOrganization, track)?.rank : null;

/** A place that says "no rank" holds; only a place that says nothing leaves it to the lesson's own rank. */
export const getLessonRank = (lesson: OrganisedLesson, track: MaybeTrack): number | null | undefined => {
  const rank = getRankFromTrackOrg(lesson, track);
  return rank === undefined ? lesson.rank : rank;
};
