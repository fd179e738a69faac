/*
 * Narrows a list of lessons by category, track, learner group, member, creator group or deletion
 * status. Most filters turn the chosen items into a set of ids and keep the lessons that share at
 * least one id with it. Each takes a list and returns a list, so they can be applied one after the
 * other.
 */
import { type Collection, listOf } from '@/core/model/collections';
import type { Id } from '@/core/model/records/common';
import { type CreatorGroup, isCreatorGroupIdInCreatorGroupOrChildren } from '@/core/model/user/creatorGroups';
import { memo } from '@/helpers/memo';
import type { AuthoredLesson } from '../records';

// The filters of the editor's lesson lists. An empty filter keeps everything.

export type Lessons = Collection<AuthoredLesson> | null | undefined;
export type Choosable = Collection<{ readonly _id?: Id }> | null | undefined;

export interface OpenTrack {
  readonly _id?: Id;
  /** The groups of learners that it is open to. */
  readonly _userGroupIds?: readonly Id[];
}

export interface Member {
  readonly auth?: { readonly userId?: Id };
}

const NO_LESSONS: readonly AuthoredLesson[] = [];

/**
 * An item without an id puts undefined into the set. The set is then not empty, so the filter
 * still applies instead of keeping everything.
 */
const idsOf = (items: Choosable): ReadonlySet<Id | undefined> => new Set(listOf(items).map(({ _id }) => _id));

export const includesSome = (ids: readonly Id[] | undefined, wanted: ReadonlySet<Id | undefined>): boolean =>
  Boolean(ids?.some((id) => wanted.has(id)));

export const filterLessonsFromCategories = memo(
  (lessons: Lessons, categories: Choosable): readonly AuthoredLesson[] => {
    const wanted = idsOf(categories);
    return wanted.size
      ? listOf(lessons).filter((lesson) => includesSome(lesson.categories, wanted))
      : listOf(lessons);
  },
);

export const filterLessonsFromTracks = memo(
  (lessons: Lessons, tracks: Choosable): readonly AuthoredLesson[] => {
    const wanted = idsOf(tracks);
    return wanted.size
      ? listOf(lessons).filter(({ _accessingTrackIds }) => includesSome(_accessingTrackIds, wanted))
      : listOf(lessons);
  },
);

/** A chosen track decides alone. Else a lesson belongs to a group by itself or through a track open to the group. */
export const filterLessonsFromGroups = memo(
  (
    lessons: Lessons,
    groups: Choosable,
    tracks?: Collection<OpenTrack> | null,
    track?: OpenTrack | null,
  ): readonly AuthoredLesson[] => {
    if (track) return filterLessonsFromTracks(lessons, [track]);
    const wanted = idsOf(groups);
    if (!wanted.size) return listOf(lessons);
    // Tracks open to a wanted group count as well. If group g is wanted and track t lists g, a
    // lesson with only t among its tracks is kept.
    const openTracks = idsOf(
      listOf(tracks).filter(({ _userGroupIds }) => includesSome(_userGroupIds, wanted)),
    );
    return listOf(lessons).filter(
      ({ _accessingUserGroupIds, _accessingTrackIds }) =>
        includesSome(_accessingUserGroupIds, wanted) || includesSome(_accessingTrackIds, openTracks),
    );
  },
  { length: 4 },
);

/** What the members created comes first, then what they only helped to write. */
export const filterLessonsFromMembers = (
  lessons: Lessons,
  members: readonly Member[] | null | undefined,
): readonly AuthoredLesson[] => {
  if (!members?.length) return listOf(lessons);
  // Falling back to an empty array lets flatMap drop members without a user id.
  const userIds = new Set(members.flatMap(({ auth }) => auth?.userId ?? []));
  const isCreated = ({ _creatorId }: AuthoredLesson): boolean => userIds.has(_creatorId ?? '');
  // The second pass leaves out created lessons, so one that a member both created and co-wrote
  // appears once, in the first part. List order holds within each part.
  return [
    ...listOf(lessons).filter(isCreated),
    ...listOf(lessons).filter((lesson) => !isCreated(lesson) && includesSome(lesson.authors, userIds)),
  ];
};

/** Stands for the lessons of no department. */
const NO_CREATOR_GROUP = 'none';

/**
 * Without a wanted group all lessons stay. The id 'none' is a special choice and is tested before
 * the group tree is searched.
 */
export const filterFromCreatorGroup = (
  lessons: Lessons,
  wanted: CreatorGroup | null | undefined,
  actingGroup: CreatorGroup | null | undefined,
  userId: Id | undefined,
): readonly AuthoredLesson[] => {
  if (!wanted) return listOf(lessons);
  // With an acting group, this choice keeps the lessons of exactly that group, without its
  // children. Only without one does it mean lessons that have no creator group.
  if (wanted._id === NO_CREATOR_GROUP)
    return listOf(lessons).filter(({ _creatorGroupId }) =>
      actingGroup ? _creatorGroupId === actingGroup._id : !_creatorGroupId,
    );
  // A lesson with a creator group is judged by the group tree alone. One without is kept if it is
  // bookmarked or the user is among its authors, whichever group is wanted.
  return listOf(lessons).filter(({ _creatorGroupId, bookmarked, authors }) =>
    _creatorGroupId
      ? isCreatorGroupIdInCreatorGroupOrChildren(_creatorGroupId, wanted)
      : Boolean(bookmarked || (userId && authors?.includes(userId))),
  );
};

/**
 * Lessons without a status are kept, since only the exact value 'deleted' removes one. A missing
 * list gives the shared empty array.
 */
export const filterDeletedLessons = memo((lessons: Lessons): readonly AuthoredLesson[] =>
  lessons ? listOf(lessons).filter(({ status }) => status !== 'deleted') : NO_LESSONS,
);
