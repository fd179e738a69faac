/*
 * Sorts lessons into tracks, sub-tracks, progress states and categories. Track membership comes
 * from the ids on a lesson or from its campaigns, while its places in _trackOrganization decide
 * the sub-track. For a track's screen, lessons are grouped by sub-track, then ordered, and the
 * groups can then be narrowed by progress. Groups are built in local maps and handed out as
 * read-only types; since results may be shared through memo, callers must copy a list before they
 * sort it.
 */
import type { Map as ImmutableMap } from 'immutable';
import { createSelector } from 'reselect';
import type { AppState } from '@/core/store/state/AppState';
import type { StoredCategory } from '@/core/store/state/lessons';
import { memo } from '@/helpers/memo';
import { type Collection, filterItems, listOf } from '../collections';
import { wasCompleted } from '../progress/achievement';
import type { Id } from '../records/common';
import type { LessonActive } from '../records/progress';
import type { Track } from '../records/tracks';
import { getLessonProgression } from './progression';
import { sortLessonsByRank, subTracksSortAlgoByOrder } from './sorts';
import { getAllAvailableLessons } from './sources';
import type { DecoratedLesson } from './types';
import { LESSON_FILTER_TRACK } from './vocabularies';

type Lessons = Collection<DecoratedLesson> | null | undefined;
type LessonList = readonly DecoratedLesson[];
type SubTrack = NonNullable<Track['subTracks']>[number];
type MaybeTrack = Track | null | undefined;

/**
 * Shared so that each empty result is the same reference.
 */
const NO_LESSONS: LessonList = [];

/** How records name the tracks through which they are reached: directly, or by a campaign. */
interface FiledUnderTracks {
  readonly _accessingTrackIds?: readonly Id[];
  readonly campaignConfig?: DecoratedLesson['campaignConfig'];
}

/**
 * The set matters because a lesson may reach one track both directly and by a campaign; it would
 * otherwise be filed there twice. Campaign ids are treated as track ids, and missing ones are
 * dropped.
 */
export const getTrackIdsOf = ({ _accessingTrackIds, campaignConfig }: FiledUnderTracks): ReadonlySet<Id> =>
  new Set(
    [
      ...(campaignConfig?.accessingCampaigns ?? []).map(({ _campaignId }) => _campaignId),
      ...(_accessingTrackIds ?? []),
    ].filter((id): id is Id => Boolean(id)),
  );

/**
 * Changes the given map and its arrays in place, so it is meant for maps that the caller has just
 * built.
 */
const addTo = <Key, Item>(groups: Map<Key, Item[]>, key: Key, item: Item): void => {
  const group = groups.get(key);
  if (group) group.push(item);
  else groups.set(key, [item]);
};

export const getLessonsPerTrackMap = memo((lessons: Lessons): ReadonlyMap<Id, LessonList> => {
  const perTrack = new Map<Id, DecoratedLesson[]>();
  // A lesson stands under each track it belongs to, once per track; lessons with no track appear
  // nowhere in the map.
  for (const lesson of listOf(lessons)) for (const id of getTrackIdsOf(lesson)) addTo(perTrack, id, lesson);
  return perTrack;
});

/** By rank; without any, the latest change first. */
export const sortByRank = (one: DecoratedLesson, other: DecoratedLesson): number => {
  const rank = one.rank || 0;
  const otherRank = other.rank || 0;
  // A missing rank counts as 0 and so comes before rank 1. Only when both are 0 do the dates
  // decide, compared as text with the later first; a lesson without a date comes after those that
  // have one.
  return rank || otherRank
    ? rank - otherRank
    : (other.lastUpdate ?? '').localeCompare(one.lastUpdate ?? '', 'en');
};

export const filterFromTrack = memo((lessons: Lessons, trackId: Id | undefined): LessonList => {
  const ofTrack = trackId ? getLessonsPerTrackMap(lessons).get(trackId) : undefined;
  // The copy is needed because sort() works in place and the list belongs to the map that
  // getLessonsPerTrackMap may hand to others.
  return ofTrack ? [...ofTrack].sort(sortByRank) : NO_LESSONS;
});

export const selectLessonsFromTrack = ({
  lessons,
  trackId,
}: {
  readonly lessons: Lessons;
  readonly trackId: Id | undefined;
}): LessonList => filterFromTrack(lessons, trackId);

export const filterFromTracks = memo((lessons: Lessons, trackIds: readonly Id[]): LessonList => {
  if (!trackIds.length) return NO_LESSONS;
  const wanted = new Set(trackIds);
  // Looks at direct track ids only, not at campaigns as filterFromTrack does. The order of the
  // lessons is kept, and one that is in several of the tracks appears once.
  return listOf(lessons).filter(({ _accessingTrackIds }) => _accessingTrackIds?.some((id) => wanted.has(id)));
});

/** The lessons that a newcomer must do first. */
export const selecAllIntroductionLessons: (state: AppState) => LessonList = createSelector(
  [getAllAvailableLessons, (state: AppState) => state.tracks.tracks],
  (lessons, tracks) =>
    filterFromTracks(
      lessons,
      listOf(tracks)
        .filter(({ trackType }) => trackType === 'introduction-compulsory')
        .map(({ _id }) => _id),
    ),
);

export const isCurrentLessonToValidate = (track: MaybeTrack, lessonId: Id): boolean => {
  const { type, _capsuleIds } = track?.validationParams ?? {};
  // Only these two types name single lessons, so under another type the answer is false even if
  // ids are present.
  return (
    (type === 'selected-lessons' || type === 'selected-lessons-with-threshold') &&
    Boolean(_capsuleIds?.includes(lessonId))
  );
};

// Sub-tracks

const getPlacesInTrack = (lesson: DecoratedLesson | null | undefined, track: MaybeTrack) =>
  (lesson?._trackOrganization ?? []).filter(({ _trackId }) => _trackId === track?._id);

export const getSubTrack = memo(
  (lesson: DecoratedLesson | null | undefined, track: MaybeTrack): SubTrack | null | undefined => {
    // Only the first place in the track counts, even if the lesson has several.
    const subTrackId = getPlacesInTrack(lesson, track)[0]?._subTrackId;
    // Null when the lesson has no sub-track here, undefined when the track no longer has one with
    // that id. Callers should treat both as none.
    return subTrackId ? track?.subTracks?.find(({ _id }) => _id === subTrackId) : null;
  },
);

/**
 * Lessons of one sub-track yield the same object from the track, so the set merges them. Sorting
 * comes first because a set keeps the order in which items are added.
 */
export const subTracks = memo(
  (lessons: Lessons, track: MaybeTrack): ReadonlySet<SubTrack> =>
    new Set(
      listOf(lessons)
        .flatMap((lesson) => getSubTrack(lesson, track) ?? [])
        .sort((one, other) => (one.name ?? '').localeCompare(other.name ?? '')),
    ),
);

/** Plain lists by sub-track id; lessons outside stand under "withoutsubtrack". */
export const groupBySubTrack = memo(
  (lessons: Lessons, track: MaybeTrack): ReadonlyMap<string, LessonList> => {
    const outside = 'withoutsubtrack';
    // The group for lessons outside is created first, so it exists even when it stays empty.
    const groups = new Map<string, DecoratedLesson[]>([[outside, []]]);
    for (const lesson of listOf(lessons)) {
      // Keyed by sub-track and rank together, so an exact repeat of a place counts once. Sub-track
      // A at rank 1 twice files the lesson once; A at rank 1 and B at rank 1 file it in both
      // groups.
      const places = new Map(
        getPlacesInTrack(lesson, track).map((place) => [`${place._subTrackId} ${place.rank}`, place]),
      );
      if (!places.size) addTo(groups, outside, lesson);
      // A place without a sub-track also leads outside, so a lesson can stand both there and in a
      // sub-track.
      for (const { _subTrackId } of places.values()) addTo(groups, _subTrackId || outside, lesson);
    }
    return groups;
  },
);

/**
 * A group without subTrackId holds the lessons outside every sub-track; its rank and names are
 * absent as well.
 */
export interface SubTrackGroup {
  readonly lessons: LessonList;
  readonly subTrackId?: Id;
  readonly rank?: number;
  readonly name?: string;
  readonly subTrackLabel?: string;
}

/**
 * Not the key that groupBySubTrack uses for the same purpose, so a lookup must match the function
 * that built the map.
 */
const NO_SUB_TRACK = '$noSubtrack';

export const groupBySubTrackV2 = memo(
  (lessons: Lessons, track: MaybeTrack): ReadonlyMap<string, SubTrackGroup> => {
    const lists = new Map<string, DecoratedLesson[]>();
    for (const lesson of listOf(lessons)) {
      // Places without a sub-track are dropped first. A lesson goes outside only if no place is
      // left, and that group exists only when some lesson needs it.
      const subTrackIds = getPlacesInTrack(lesson, track).flatMap(({ _subTrackId }) => _subTrackId || []);
      for (const id of subTrackIds.length ? subTrackIds : [NO_SUB_TRACK]) addTo(lists, id, lesson);
    }
    return new Map(
      [...lists].map(([id, ofGroup]) => {
        if (id === NO_SUB_TRACK) return [id, { lessons: ofGroup }];
        // An id that the track does not know still keeps its group and its lessons; only rank and
        // name are undefined.
        const { name, rank } = track?.subTracks?.find(({ _id }) => _id === id) ?? {};
        return [id, { lessons: ofGroup, subTrackId: id, rank, name, subTrackLabel: name }];
      }),
    );
  },
);

/** In the order of the track's screen: lessons outside every sub-track come last. */
export const getSortedLessonsArrayGroupBySubtracks = memo(
  (lessons: Lessons, track: MaybeTrack): readonly SubTrackGroup[] =>
    [...groupBySubTrackV2(lessons, track).values()]
      .map((group) => ({ ...group, lessons: sortLessonsByRank(group.lessons, track) }))
      .sort(
        (one, other) =>
          Number(!one.subTrackId) - Number(!other.subTrackId) || subTracksSortAlgoByOrder(one, other),
      ),
);

const matchesProgress = (
  lesson: DecoratedLesson,
  records: ImmutableMap<Id, LessonActive> | undefined,
  filter: string | undefined,
): boolean => {
  if (!filter) return true;
  if (filter === LESSON_FILTER_TRACK.COMPLETED) return wasCompleted(lesson);
  // An achieved lesson is never in progress. For the others, a progression other than 0 is enough.
  const isBegun = !lesson.lessonAchieved && getLessonProgression(lesson, records?.get(lesson._id)) !== 0;
  // One that was completed and begun once more is both.
  return filter === LESSON_FILTER_TRACK.IN_PROGRESS ? isBegun : !isBegun && !wasCompleted(lesson);
};

/**
 * Groups left without lessons disappear, so the screen shows no empty headings. Without a filter,
 * groups that have lessons stay as they were.
 */
export const getFilteredLessonsByProgress = memo(
  (
    groups: readonly SubTrackGroup[],
    records: ImmutableMap<Id, LessonActive> | undefined,
    filter: string | undefined,
  ): readonly SubTrackGroup[] =>
    groups
      .map((group) => ({
        ...group,
        lessons: group.lessons.filter((lesson) => matchesProgress(lesson, records, filter)),
      }))
      .filter((group) => group.lessons.length),
);

// Categories

export const filterFromCategory = memo(
  <Items extends Collection<DecoratedLesson>>(lessons: Items, categoryId: Id | undefined): Items =>
    categoryId
      ? filterItems(
          lessons,
          ({ categories, onlyAvailableInTracks }: DecoratedLesson) =>
            !onlyAvailableInTracks && Boolean(categories?.includes(categoryId)),
        )
      : lessons,
) as <Items extends Collection<DecoratedLesson>>(lessons: Items, categoryId: Id | undefined) => Items;

/**
 * No categories means no filtering: the same collection comes back. Lessons reserved for tracks
 * stay unless the flag excludes them, whereas filterFromCategory always drops them once a category
 * is given.
 */
export const filterFromOneOfCategories = memo(
  <Items extends Collection<DecoratedLesson>>(
    lessons: Items,
    categoryIds: readonly Id[] | undefined,
    areTrackOnlyExcluded?: boolean,
  ): Items =>
    categoryIds?.length
      ? filterItems(
          lessons,
          ({ categories, onlyAvailableInTracks }: DecoratedLesson) =>
            !(areTrackOnlyExcluded && onlyAvailableInTracks) &&
            Boolean(categories?.some((id) => categoryIds.includes(id))),
        )
      : lessons,
) as <Items extends Collection<DecoratedLesson>>(
  lessons: Items,
  categoryIds: readonly Id[] | undefined,
  areTrackOnlyExcluded?: boolean,
) => Items;

export const getLessonsFromCategory = memo(
  <Items extends Collection<DecoratedLesson>>(
    lessons: Items,
    category: StoredCategory | null | undefined,
    areChildrenIncluded?: boolean,
  ): Items => {
    if (!category) return lessons;
    // The category's own id joins those of its children, so lessons filed directly under the
    // parent are kept. The flag is true so that both branches leave out lessons reserved for
    // tracks.
    return areChildrenIncluded && category._childIds?.length
      ? filterFromOneOfCategories(lessons, [...category._childIds, category._id], true)
      : filterFromCategory(lessons, category._id);
  },
) as <Items extends Collection<DecoratedLesson>>(
  lessons: Items,
  category: StoredCategory | null | undefined,
  areChildrenIncluded?: boolean,
) => Items;

/**
 * Keeps the order of the lesson's ids and skips those that the map does not hold.
 */
export const getLessonCategories = memo(
  (
    lesson: DecoratedLesson | undefined,
    categories: ImmutableMap<Id, StoredCategory> | undefined,
  ): readonly StoredCategory[] => (lesson?.categories ?? []).flatMap((id) => categories?.get(id) ?? []),
);
