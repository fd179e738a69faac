/*
 * Selects tracks from the state for lists, the introduction and recommendations. Most of it rests
 * on lessons: they are grouped per track, and their progress decides whether a track has content,
 * is ongoing or is achieved. Lists are first narrowed by category, then sorted, then filtered by
 * the social filter. Recommendations are reduced to one active entry per track, and the home
 * preview and the full list both start from that result.
 */
import { Map, OrderedMap } from 'immutable';
import { createSelector } from 'reselect';
import { getFilters, getNow } from '@/core/context/appContextSelectors';
import type { AppState } from '@/core/store/state/AppState';
import type { FilterValues } from '@/core/store/state/appContext';
import type { StoredCategory } from '@/core/store/state/lessons';
import { memo } from '@/helpers/memo';
import { type CategoriesById, getCategory, selectAllCategories } from '../category/categories';
import { CONTENT_FILTERS } from '../category/contentFilters';
import { type Collection, countItems, filterItems, listOf } from '../collections';
import { findLastTurn } from '../lastTurn';
import { getLessonsPerTrackMap, getTrackIdsOf, selecAllIntroductionLessons } from '../lesson/groupings';
import { getAchievedLessonsInLessons } from '../lesson/lists';
import { sortByNameAndSemanticSearch } from '../lesson/sorts';
import { getAllAvailableLessons, getAllLessons, type LessonsById } from '../lesson/sources';
import type { DecoratedLesson } from '../lesson/types';
import { isFinished } from '../progress/achievement';
import { selectAllActiveLessons } from '../progress/ownRecords';
import type { Id, Ms } from '../records/common';
import type { LessonActive } from '../records/progress';
import type { Track } from '../records/tracks';
import { getAllActiveTips } from '../tip/activity';
import { getEnabledTracks, getTracksFromCategory, type TracksById } from './rules';

type Tracks = Collection<Track>;
type Lessons = Collection<DecoratedLesson>;

/**
 * One shared empty map, so that selectors which compare their inputs by reference do not see a new
 * one on each call.
 */
const NO_TRACKS: TracksById = Map();

// The slice

export const getTracks = (state: AppState): TracksById => state.tracks.tracks ?? NO_TRACKS;
export const getTrackById = (state: AppState, trackId: Id | undefined): Track | undefined =>
  trackId ? getTracks(state).get(trackId) : undefined;
export const isLoadingTracks = (state: AppState): boolean => state.tracks.status === 'loading';
export const hasFetchTracks = (state: AppState): boolean => state.tracks.hasFetchTracks === true;
/** Nobody knows whether there are any. */
export const areTracksLost = ({ tracks: { status, tracks } }: AppState): boolean =>
  status === 'loading-error' && tracks.isEmpty();

export const isIntroductionTrack = (track: Track | undefined): boolean =>
  track?.trackType === 'introduction' || track?.trackType === 'introduction-compulsory';
export const getTrackCategoryIds = (track: Track | undefined): readonly Id[] => track?.categories ?? [];
export const getTrackCategories = memo(
  (track: Track | undefined, categories: CategoriesById | undefined): readonly StoredCategory[] =>
    getTrackCategoryIds(track).flatMap((id) => categories?.get(id) ?? []),
);
/**
 * Takes the first track id, in the lesson's own order, that is among the given tracks. Ids of
 * tracks that are not there are passed over, and without any match the title is null.
 */
export const getLessonTrackTitle = (
  tracks: TracksById | undefined,
  lesson: DecoratedLesson | undefined,
): string | null | undefined => {
  const trackId = lesson?._accessingTrackIds?.find((id) => tracks?.has(id));
  return trackId ? tracks?.get(trackId)?.title : null;
};

const countInTrack = memo((lessons: LessonsById, trackId: Id): number =>
  lessons.count(({ _accessingTrackIds }) => Boolean(_accessingTrackIds?.includes(trackId))),
);
/**
 * Counts among all lessons, not only the available ones that the lists below work with.
 */
export const getNbrOfLessonsInTrack = (state: AppState, trackId: Id | undefined): number =>
  trackId ? countInTrack(getAllLessons(state), trackId) : 0;

// Lists

export const getTracksWithContent: (state: AppState) => TracksById = createSelector(
  [getEnabledTracks, getAllAvailableLessons],
  (tracks, lessons) => {
    // A track counts as having content when this map has an entry for it. Introduction tracks are
    // left out even with lessons, as they have their own selectors below.
    const perTrack = getLessonsPerTrackMap(lessons);
    return tracks.filter((track) => !isIntroductionTrack(track) && perTrack.has(track._id));
  },
);

export const getHomeWidgetTracks: (state: AppState) => TracksById = createSelector(
  [getTracksWithContent],
  (tracks) =>
    tracks.filter(({ contentAccessOptions }) => contentAccessOptions?.showInForMeTrackWidget === true),
);

/**
 * Makes a filter that judges a track by its lessons. A track without lessons is tested with an
 * empty list, so each test has to give the right answer for that as well. The cast gives callers
 * back the type of collection they passed in, which relies on filterItems keeping its kind.
 */
const filterByLessons = (test: (lessons: readonly DecoratedLesson[]) => boolean) =>
  memo((tracks: Tracks, lessons: Lessons | undefined): Tracks => {
    const perTrack = getLessonsPerTrackMap(lessons);
    return filterItems(tracks, ({ _id }: Track) => test(perTrack.get(_id) ?? []));
  }) as <Items extends Tracks>(tracks: Items, lessons: Lessons | undefined) => Items;

/**
 * One begun and unfinished lesson is enough. A track with one finished lesson and one never opened
 * is not ongoing, and not achieved either.
 */
export const getAllOngoingTracks = filterByLessons((lessons) =>
  lessons.some(({ lessonActive }) => lessonActive && !isFinished(lessonActive)),
);
/**
 * The length is checked because every() is true for an empty list: a track without lessons would
 * otherwise count as achieved.
 */
export const getAllAchievedTracks = filterByLessons(
  (lessons) => lessons.length > 0 && lessons.every(({ lessonAchieved }) => lessonAchieved),
);

export const filterTracks = (
  tracks: Tracks,
  categories: CategoriesById,
  filters: FilterValues | undefined,
): Tracks => {
  // The sub-category is the narrower choice and wins when both are set. An empty value falls
  // through to the category, and without either the tracks come back unchanged.
  const categoryId = (filters?.get('subCategoryId') || filters?.get('categoryId')) as Id | undefined;
  return categoryId ? getTracksFromCategory(tracks, getCategory(categoryId, categories), true) : tracks;
};

/** They only ever select lessons. */
const LESSON_ONLY_FILTERS: ReadonlySet<string | undefined> = new Set([
  CONTENT_FILTERS.EPHEMERAL_CAPSULES,
  CONTENT_FILTERS.FOR_ME,
  CONTENT_FILTERS.COMMUNITIES,
  CONTENT_FILTERS.MOST_RECENT,
  CONTENT_FILTERS.FAVORITE,
  CONTENT_FILTERS.FEATURED,
]);

export const sortTracksBySocialFilter = ({
  tracks,
  allLessons,
  socialFilter,
}: {
  readonly tracks: Tracks;
  readonly allLessons: Lessons | undefined;
  readonly socialFilter?: string;
}): readonly Track[] => {
  // An empty result is meant here: for these filters a mixed list shows lessons and no tracks.
  if (LESSON_ONLY_FILTERS.has(socialFilter)) return [];
  // Sorting comes first and gives a list, which the two filters then narrow.
  const sorted = sortByNameAndSemanticSearch(tracks);
  if (socialFilter === CONTENT_FILTERS.ACTIVE) return getAllOngoingTracks(sorted, allLessons);
  // Without a social filter, or with one not named here, all sorted tracks are returned.
  return socialFilter === CONTENT_FILTERS.ACHIEVED ? getAllAchievedTracks(sorted, allLessons) : sorted;
};

/**
 * Takes plain values instead of the state, so that a change elsewhere in the state does not count
 * as a new input.
 */
const selectFiltered = memo(
  (tracks: Tracks, categories: CategoriesById, filters: FilterValues, lessons: LessonsById) =>
    sortTracksBySocialFilter({
      tracks: filterTracks(tracks, categories, filters),
      allLessons: lessons,
      socialFilter: filters.get('social') as string | undefined,
    }),
);

/** The tracks of a catalogue, explore or search list. */
export const getAllFilteredTracks = (
  state: AppState,
  filterKey: string,
  tracks: Tracks = getTracksWithContent(state),
): readonly Track[] =>
  countItems(tracks)
    ? selectFiltered(
        tracks,
        selectAllCategories(state),
        getFilters(state, filterKey),
        getAllAvailableLessons(state),
      )
    : [];

// Introduction

export const getIntroductionCompulsoryTracks: (state: AppState) => TracksById = createSelector(
  [getTracks],
  (tracks) => tracks.filter(({ trackType }) => trackType === 'introduction-compulsory'),
);
/**
 * Also true when there are no introduction lessons, and then the introduction is not offered.
 */
export const isIntroductionTracksCompleted = (state: AppState): boolean =>
  selecAllIntroductionLessons(state).every(({ lessonActive }) => isFinished(lessonActive));

const hasActivity = (state: AppState): boolean => {
  // Work on the introduction itself is no activity. Otherwise it would disappear as soon as a
  // newcomer opened its first lesson.
  const introduction = new Set(selecAllIntroductionLessons(state).map(({ _id }) => _id));
  return (
    selectAllActiveLessons(state).some(({ _lessonId }) => !introduction.has(_lessonId)) ||
    !getAllActiveTips(state).isEmpty()
  );
};

/** A newcomer starts with the introduction. */
export const shouldShowIntroductionTrack = (state: AppState): boolean =>
  !isIntroductionTracksCompleted(state) && !hasActivity(state);

// Recommendations: without an end they are mandatory, with one they are hot topics.

type ActiveRecommendation = NonNullable<Track['_recommendedUserGroupIds']>[number] & {
  /**
   * The entry inside a track does not say whose it is. The id is added so that the track can be
   * found again once entries are passed around as lists.
   */
  readonly _trackId: Id;
};
/**
 * Holds at most one recommendation per track, and its order is the order of display.
 */
type Recommendations = OrderedMap<Id, ActiveRecommendation>;

/**
 * The start belongs to the period and the end does not: from 100 to 200, it is active at 100 and
 * no longer at 200. Without a start date it is never active, and the fallback to 0 only satisfies
 * the type. A missing end leaves it open, and the user has to be in at least one of its groups.
 */
const isActiveFor =
  (groups: Map<Id, unknown>, now: number) =>
  ({ _userGroupIds, startDate, endDate }: Omit<ActiveRecommendation, '_trackId'>): boolean =>
    Boolean(startDate) &&
    new Date(startDate ?? 0).getTime() <= now &&
    (!endDate || now < new Date(endDate).getTime()) &&
    Boolean(_userGroupIds?.some((id) => groups.has(id)));

/** When a recommendation last began or ended. */
const getLastTurn: (state: AppState) => Ms = createSelector([getTracks, getNow], (tracks, now) =>
  findLastTurn(
    listOf(tracks)
      .flatMap(({ _recommendedUserGroupIds = [] }) => _recommendedUserGroupIds)
      .flatMap(({ startDate, endDate }) => [startDate, endDate]),
    now,
  ),
);

/**
 * Works with the last turn instead of the current time, so a ticking clock alone does not build a
 * new result. Nothing changes between two turns: for a period from 100 to 200, a clock at 150
 * gives the turn 100, which is active, and a clock at 250 gives 200, which is not.
 */
export const getTrackRecommendations: (state: AppState) => Recommendations = createSelector(
  [getTracks, getAllAvailableLessons, (state: AppState) => state.userGroups.userGroups, getLastTurn],
  (tracks, lessons, groups, now) => {
    const perTrack = getLessonsPerTrackMap(lessons);
    return OrderedMap(
      listOf(tracks).flatMap((track) => {
        const ofTrack = perTrack.get(track._id) ?? [];
        // False for a track without lessons as well, since 0 is not more than 0. A track whose
        // lessons are all achieved is no longer recommended.
        const hasOpenLesson = ofTrack.length > getAchievedLessonsInLessons(ofTrack).length;
        // Copied first, because sort() would reorder the list in the state. Entries without an end
        // come first, so a track that is both mandatory and a hot topic counts as mandatory.
        const active = [...(track._recommendedUserGroupIds ?? [])]
          .sort((one, other) => Number(Boolean(one.endDate)) - Number(Boolean(other.endDate)))
          .find(isActiveFor(groups, now));
        return hasOpenLesson && active ? [[track._id, { ...active, _trackId: track._id }] as const] : [];
      }),
    );
  },
);

export const filterMandatoryTracks = memo(
  (recommendations: Recommendations): Recommendations => recommendations.filter(({ endDate }) => !endDate),
);
export const filterHotTopicTracks = memo(
  (recommendations: Recommendations): Recommendations =>
    recommendations.filter(({ endDate }) => Boolean(endDate)),
);

export const getStartedTracks = memo(
  (
    recommendations: Recommendations,
    lessons: LessonsById,
    records: Map<Id, LessonActive>,
  ): Recommendations => {
    const perTrack = getLessonsPerTrackMap(lessons);
    // Covers lessons that were begun but not achieved: their records name the tracks they belong
    // to.
    const tracksOfRecords = new Set(records.valueSeq().flatMap((record) => getTrackIdsOf(record as object)));
    return recommendations.filter(
      (_recommendation, trackId) =>
        getAchievedLessonsInLessons(perTrack.get(trackId) ?? []).length > 0 || tracksOfRecords.has(trackId),
    );
  },
);

/**
 * Gives a list of one, or an empty one when there is nothing to choose from. With three candidates
 * and a random 0.5, the index is 1 and the second is taken.
 */
const pickOne = (candidates: readonly ActiveRecommendation[]): readonly ActiveRecommendation[] =>
  candidates.length ? candidates.slice(Math.floor(Math.random() * candidates.length)).slice(0, 1) : [];

/** At most two for the home screen. Memoised, so that they do not change under the user's eyes. */
export const filterTrackRecommendationsForPreview: (state: AppState) => readonly ActiveRecommendation[] =
  createSelector(
    [getTrackRecommendations, getAllAvailableLessons, selectAllActiveLessons],
    (recommendations, lessons, records) => {
      // Two or fewer are all shown, in their own order and without a draw.
      if (recommendations.size <= 2) return listOf(recommendations);
      const started = getStartedTracks(recommendations, lessons, records);
      const mandatory = filterMandatoryTracks(recommendations);
      const hotTopics = filterHotTopicTracks(recommendations);
      // With both kinds there, the preview shows one of each, the mandatory one first. With one
      // kind only, both places are drawn from the whole.
      const areBothThere = !mandatory.isEmpty() && !hotTopics.isEmpty();
      const firstKind = listOf(areBothThere ? mandatory : recommendations);
      const begun = firstKind.filter(({ _trackId }) => started.has(_trackId));
      // A track that was already begun goes before the others, but only for the first place.
      const first = pickOne(begun.length ? begun : firstKind);
      const secondKind = listOf(areBothThere ? hotTopics : recommendations);
      // Compares by reference, which works because both lists hold the same objects. It keeps one
      // track from filling both places when they are drawn from one kind.
      return [...first, ...pickOne(secondKind.filter((candidate) => !first.includes(candidate)))];
    },
  );

/**
 * Keeps the order of the recommendations and drops those whose track is not in the map.
 */
const findTracks = memo(
  (recommendations: Collection<ActiveRecommendation>, tracks: TracksById): readonly Track[] =>
    listOf(recommendations).flatMap(({ _trackId }) => tracks.get(_trackId) ?? []),
);

export const getPreviewTracksRecommandationList = (state: AppState): readonly Track[] =>
  findTracks(filterTrackRecommendationsForPreview(state), getTracks(state));

export const sortRecommendTracksByMandatory: (state: AppState) => Recommendations = createSelector(
  [getTrackRecommendations, getAllAvailableLessons, selectAllActiveLessons],
  (recommendations, lessons, records) => {
    const started = getStartedTracks(recommendations, lessons, records);
    // The key ranks mandatory and begun as 0, mandatory and not begun as 1, hot topic and begun as
    // 2, the rest as 3. Entries of equal rank keep their order, as sortBy is stable.
    return recommendations.sortBy(
      ({ endDate, _trackId }) => (endDate ? 2 : 0) + (started.has(_trackId) ? 0 : 1),
    );
  },
);

export const getRecommandedTracksSortByMandatory = (state: AppState): readonly Track[] =>
  findTracks(sortRecommendTracksByMandatory(state), getTracks(state));
