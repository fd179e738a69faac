/*
 * Narrows the lesson lists of the editor by status, track, category, author, group, department,
 * text and the member's rights. The lesson filters take a collection and return an array, so the
 * result of one can be passed to the next. Tracks, categories and groups are compared through sets
 * of ids built by idsOf, while filterLessonsWithFilters runs a table of tests chosen by filter
 * name. In most filters a missing or empty choice keeps everything, but filterLessons treats an
 * empty list of tracks as a choice that nothing meets.
 */
import type { AuthoredLesson } from '@/core/authoring/records';
import { type Collection, listOf } from '@/core/model/collections';
import { matchSearchValue } from '@/core/model/lesson/sources';
import type { Id } from '@/core/model/records/common';
import { memo } from '@/helpers/memo';
import type { AccessingAccount, CreatorGroup } from '../backOfficeState';
import { isCreatorGroupIdInCreatorGroupOrChildren, NO_CREATOR_GROUP } from '../groups/creatorGroupMembership';
import { canEditAndCreateSessionFromLesson } from '../rights/animationChecks';
import type { AnimationRights, EditionRights } from '../rights/authorisationRecords';
import {
  hasLessonEditionRights,
  hasLessonReviewRights,
  hasLessonTranslationRights,
} from '../rights/contentRights';
import { FilterType } from '../tips/filterTypes';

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
 * An item without an id leaves undefined in the set. The set is then not empty, so the filter
 * still applies.
 */
const idsOf = (items: Choosable): ReadonlySet<Id | undefined> => new Set(listOf(items).map(({ _id }) => _id));

export const includesSome = (ids: readonly Id[] | undefined, wanted: ReadonlySet<Id | undefined>): boolean =>
  Boolean(ids?.some((id) => wanted.has(id)));

// What a lesson is

export const isMemberInCreators = (
  { _creatorId, authors }: AuthoredLesson,
  memberId: Id | undefined,
): boolean => Boolean(memberId && (_creatorId === memberId || authors?.includes(memberId)));
export const lessonHasCategory = ({ categories }: AuthoredLesson, categoryId: Id | undefined): boolean =>
  Boolean(categoryId && categories?.includes(categoryId));
export const lessonIsInTrack = ({ _accessingTrackIds }: AuthoredLesson, { _id }: OpenTrack): boolean =>
  Boolean(_id && _accessingTrackIds?.includes(_id));
export const isOnline = ({ status }: AuthoredLesson): boolean => status === 'online';

/** Chosen in a filter, it means the lessons that have none. */
const NONE = 'none';
/**
 * Not a stored status: hasStatus derives it from an online lesson and its requireOwnerValidation
 * flag.
 */
const WAITS_FOR_OWNER = 'requireOwnerValidation';

/**
 * For 'none' a missing list and an empty one count alike.
 */
const isAmong = (ids: readonly Id[] | undefined, wanted: Id): boolean =>
  wanted === NONE ? !ids?.length : Boolean(ids?.includes(wanted));

/**
 * An online lesson that waits for its owner is found under 'requireOwnerValidation' and no longer
 * under 'online', so no lesson shows under both. A lesson with another status keeps that status
 * even if the flag is set.
 */
const hasStatus = (lesson: AuthoredLesson, wanted: string): boolean => {
  const isWaiting = isOnline(lesson) && Boolean(lesson.requireOwnerValidation);
  if (wanted === WAITS_FOR_OWNER) return isWaiting;
  return lesson.status === wanted && !isWaiting;
};

/**
 * The keys are the filter names that filterLessonsWithFilters looks for; a name without a test
 * here is ignored. Each test receives one chosen entry at a time.
 */
const TESTS: Readonly<Record<string, (lesson: AuthoredLesson, wanted: string) => boolean>> = {
  [FilterType.TRACKS]: ({ _accessingTrackIds }, trackId) => isAmong(_accessingTrackIds, trackId),
  [FilterType.CATEGORIES]: ({ categories }, categoryId) => isAmong(categories, categoryId),
  [FilterType.AUTHORS]: isMemberInCreators,
  [FilterType.STATUS]: hasStatus,
  [FilterType.TYPES]: ({ type }, wanted) => type === wanted,
};

type Filters = Readonly<Record<string, readonly string[] | undefined>>;

/** Each filter asks for one of its entries; all filters must agree. */
export const filterLessonsWithFilters = memo(
  (lessons: Lessons, filters: Filters | null | undefined, text?: string): readonly AuthoredLesson[] => {
    // Empty filters are dropped at this point, because asking for some entry of an empty list
    // would be false for every lesson.
    const chosen = Object.entries(TESTS).flatMap(([name, test]) => {
      const wanted = filters?.[name];
      return wanted?.length ? [{ wanted, test }] : [];
    });
    // Tracks 't1' and 'none' together with one type keep the lessons of that type that are in t1
    // or in no track. With text alone the list of tests is empty and every() is true, so the text
    // decides. With filters alone matchSearchValue is still called, so this relies on it to accept
    // a missing text.
    return chosen.length || text
      ? listOf(lessons).filter(
          (lesson) =>
            matchSearchValue(lesson, text) &&
            chosen.every(({ wanted, test }) => wanted.some((entry) => test(lesson, entry))),
        )
      : listOf(lessons);
  },
  { length: 3 },
);

/** Without a list everything stays, with an empty one nothing. */
export const filterLessons = memo(
  (lessons: Lessons, trackIds?: readonly Id[]): readonly AuthoredLesson[] =>
    trackIds
      ? listOf(lessons).filter(({ _accessingTrackIds }) =>
          trackIds.some((id) => isAmong(_accessingTrackIds, id)),
        )
      : listOf(lessons),
  { length: 2 },
);

/**
 * Here 'none' has no special meaning, unlike in filterLessons: the id is looked up as it stands.
 */
export const filterLessonsFromTrackId = (
  lessons: Lessons,
  trackId: Id | undefined,
): readonly AuthoredLesson[] =>
  trackId
    ? listOf(lessons).filter(({ _accessingTrackIds }) => _accessingTrackIds?.includes(trackId))
    : listOf(lessons);

export const filterLessonsWithText = memo((lessons: Lessons, text: string): readonly AuthoredLesson[] =>
  text ? listOf(lessons).filter((lesson) => matchSearchValue(lesson, text)) : listOf(lessons),
);

/**
 * With no rows or no text the input is returned as it came, including null. The cast gives callers
 * a signature in which the type of the rows is kept.
 */
export const filterLessonsStats = memo(
  <Row extends object>(rows: readonly Row[] | null | undefined, text: string | undefined) =>
    rows?.length && text ? rows.filter((row) => matchSearchValue(row, text)) : rows,
) as <Row extends object>(
  rows: readonly Row[] | null | undefined,
  text: string | undefined,
) => readonly Row[] | null | undefined;

/**
 * Once a category is chosen, lessons without any category drop out. One shared category is enough
 * to stay.
 */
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
    // This must come before the search below: with an empty set no lesson would match, whereas no
    // chosen group means that all stay.
    if (!wanted.size) return listOf(lessons);
    // Goes from groups to tracks first, then from tracks to lessons. If g1 is chosen and t1 is
    // open to g1, a lesson in t1 stays even if it names no group itself. Without tracks only the
    // lesson's own groups count.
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

/** What the members created, then what they helped to write: a lesson of two of them stands in both parts. */
export const filterLessonsFromMembers = (
  lessons: Lessons,
  members: readonly Member[] | null | undefined,
): readonly AuthoredLesson[] => {
  if (!members?.length) return listOf(lessons);
  // Members without a user id add nothing, as flatMap flattens the empty list away. If none of
  // them has one, the set is empty and the result is too, unlike the case of no members above.
  const userIds = new Set(members.flatMap(({ auth }) => auth?.userId ?? []));
  return [
    ...listOf(lessons).filter(({ _creatorId }) => _creatorId && userIds.has(_creatorId)),
    ...listOf(lessons).filter(({ authors }) => includesSome(authors, userIds)),
  ];
};

type Group = Pick<CreatorGroup, '_id' | 'children'>;

/**
 * Handles three cases in turn: no department wanted, the entry for lessons without a department,
 * and a real department with everything below it.
 */
export const filterFromCreatorGroup = (
  lessons: Lessons,
  wanted: Group | null | undefined,
  actingGroup: Group | null | undefined,
  userId: Id | undefined,
): readonly AuthoredLesson[] => {
  if (!wanted) return listOf(lessons);
  // While acting for a department, this entry means the lessons of that department itself, without
  // its children. Otherwise it means lessons that have no department.
  if (wanted._id === NO_CREATOR_GROUP)
    return listOf(lessons).filter(({ _creatorGroupId }) =>
      actingGroup ? _creatorGroupId === actingGroup._id : !_creatorGroupId,
    );
  // A lesson without a department is not tested against the tree. It stays under any wanted
  // department if it is bookmarked or the user is one of its authors.
  return listOf(lessons).filter(({ _creatorGroupId, bookmarked, authors }) =>
    _creatorGroupId
      ? isCreatorGroupIdInCreatorGroupOrChildren(_creatorGroupId, wanted)
      : Boolean(bookmarked || (userId && authors?.includes(userId))),
  );
};

/**
 * A missing collection gives the shared empty list, so the reference stays the same between calls.
 */
export const filterDeletedLessons = memo((lessons: Lessons): readonly AuthoredLesson[] =>
  lessons ? listOf(lessons).filter(({ status }) => status !== 'deleted') : NO_LESSONS,
);

// What the member may do with each lesson

export const getLessonsWithEditionOrTranslationRights = memo(
  (
    lessons: Lessons,
    editionRights: EditionRights | undefined,
    memberId: Id | undefined,
    accessingAccount: AccessingAccount | null | undefined,
  ): readonly AuthoredLesson[] =>
    listOf(lessons).filter((lesson) => {
      // One of the three rights is enough, and the checks stop at the first that holds. They share
      // one question object, so each gets the same member and account.
      const question = { editionRights, lesson, memberId, accessingAccount };
      return [hasLessonEditionRights, hasLessonTranslationRights, hasLessonReviewRights].some((check) =>
        check(question),
      );
    }),
);

/**
 * A lesson needs both the right to edit it and the right to run a session from it, and memberId
 * serves as the logged user in the second check. With isForAll neither is asked.
 */
export const filterLessonsAvailiableToCreateSession = memo(
  (
    lessons: Lessons,
    editionRights: EditionRights | undefined,
    animationRights: AnimationRights | undefined,
    memberId: Id | undefined,
    accessingAccount: AccessingAccount | null | undefined,
    isForAll?: boolean,
  ): readonly AuthoredLesson[] =>
    isForAll
      ? listOf(lessons)
      : listOf(lessons).filter(
          (lesson) =>
            hasLessonEditionRights({ editionRights, lesson, memberId, accessingAccount }) &&
            canEditAndCreateSessionFromLesson({ lesson, loggedUserId: memberId, animationRights }),
        ),
  { length: 6 },
);
