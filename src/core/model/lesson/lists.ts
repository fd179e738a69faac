/*
 * Narrows, orders and cuts collections of decorated lessons for filtered lists and home blocks.
 * Memoized helpers take the lessons, and where needed the learner's records or activities, as
 * arguments, while the selectors around them read these from the state. A filtered list passes
 * through applyFilters: first a pre-filter by state or availability, then category and type, and
 * last filterLessonsWithAggregator, which applies the "social" filter and its order. Home blocks
 * take the shorter way through getLessonsByBlockCarouselType, which shares several rankings with
 * it but skips the sort by title.
 */
import { Map } from 'immutable';
import { createSelector } from 'reselect';
import { getFilters, getNow } from '@/core/context/appContextSelectors';
import type { AppState } from '@/core/store/state/AppState';
import type { FilterValues } from '@/core/store/state/appContext';
import { getBayesianRating } from '@/helpers/getBayesianRating';
import { memo } from '@/helpers/memo';
import { numberComparator } from '@/i18n/comparators';
import { type CategoriesById, getCategory, selectAllCategories } from '../category/categories';
import { CONTENT_FILTERS } from '../category/contentFilters';
import { type Collection, filterItems, listOf, sumBy } from '../collections';
import { LESSON_CAROUSEL_BLOCLIST, TEAM_USER_DISTRIBUTED_CONTENT_TABS } from '../learner/constants';
import {
  getUnmanagedGroupDistributedLessonIds,
  selectOwnDistributedContentIds,
} from '../learner/distributedContent';
import {
  getFavoritePlaylistTrack,
  getLatestAccessibleLessonIds,
  getLessonActivity,
  getLessonsActivities,
  getPrivateLessons,
} from '../learner/loading';
import { isFinished, isFullyAchieved, wasCompleted } from '../progress/achievement';
import type { Id, Ms } from '../records/common';
import type { LessonActivity } from '../records/lessons';
import type { Track } from '../records/tracks';
import { filterAvailableLessons, getLastTurn, getLiveUsableLessons, isEphemeralLesson } from './access';
import { getLessonMeanScore, getLessonNbrOfRatings, getLessonRating, getLessonViews } from './getters';
import { filterFromOneOfCategories, filterFromTrack, getLessonsFromCategory } from './groupings';
import { getFirstIncompleteContentOrQuestion } from './progression';
import {
  lessonUnpublishDateComparator,
  sortLessonByTitleAndSemanticSearch,
  sortLessonsActiveByLastDate,
} from './sorts';
import {
  activeLessonSelector,
  filterLessonByTextSearch,
  getAllAvailableLessons,
  getAllAvailableLessonsCreatedByOthers,
  getAllLessons,
  getLessonsByLessonIds,
  type LessonsById,
  type RecordsById,
} from './sources';
import type { DecoratedLesson } from './types';

/**
 * Either a plain list or an Immutable map of lessons. Helpers that need an order go through listOf
 * first and give back a LessonList, so a map passed in doesn't come out as a map there.
 */
type Lessons = Collection<DecoratedLesson>;
type LessonList = readonly DecoratedLesson[];
type Activities = Map<Id, LessonActivity>;

/**
 * One shared empty list instead of a new [] for each call, so that "no lessons" stays the same
 * object for memo and for whoever compares results.
 */
const NO_LESSONS: LessonList = [];

/**
 * Map is Immutable's here, not the built-in one. A map is passed through unchanged, so it must
 * already be keyed by lesson id; a list is indexed by _id, and of two lessons with the same id the
 * later one stays.
 */
const indexLessons = memo(
  (lessons: Lessons): LessonsById =>
    Map.isMap(lessons)
      ? (lessons as LessonsById)
      : Map(listOf(lessons).map((lesson) => [lesson._id, lesson])),
);

/**
 * A missing or empty date is not in the future, and neither is an unreadable one: its time is NaN,
 * and NaN > now is false.
 */
const isFuture = (date: string | undefined): boolean =>
  Boolean(date) && new Date(date ?? 0).getTime() > Date.now();

// By state of the learner's record

const filterMemo = (test: (lesson: DecoratedLesson, records?: RecordsById) => boolean) =>
  memo(
    (lessons: Lessons | null | undefined, records?: RecordsById): Lessons =>
      filterItems(lessons ?? NO_LESSONS, (lesson: DecoratedLesson) => test(lesson, records)),
  ) as <Items extends Lessons | null | undefined>(
    lessons: Items,
    records?: RecordsById,
  ) => NonNullable<Items>;

/**
 * Goes by the lessonActive that the lesson itself carries and ignores any records passed in. A
 * lesson without one was not begun and is left out.
 */
export const filterOngoingLessons = filterMemo(({ lessonActive }) =>
  Boolean(lessonActive && !isFinished(lessonActive)),
);
/**
 * The lesson's own lessonActive comes first and the records are asked when it has none. Without
 * records, such a lesson can still count through lessonAchieved.
 */
export const filterAchievedLessons = filterMemo(({ _id, lessonActive, lessonAchieved }, records) =>
  wasCompleted({ lessonActive: lessonActive ?? records?.get(_id), lessonAchieved }),
);
export { filterAchievedLessons as getAchievedLessonsInLessons };
/**
 * Looks at the records alone, even if the lesson carries a lessonActive. The caller therefore has
 * to pass the records, as getAllUnachievedLessons does.
 */
export const filterUnachievedLessons = filterMemo(({ _id }, records) => !isFinished(records?.get(_id)));
/**
 * A lesson without maxRetry stays in; exactly 1 is what rules it out.
 */
export const filterRetryableLessons = filterMemo(({ maxRetry }) => maxRetry !== 1);
/** Leaves the achieved ones out. */
export const filterAchieved = filterMemo(({ lessonAchieved }) => !lessonAchieved);
/**
 * The exact complement of filterAchieved: both read the lessonAchieved flag and not the record, so
 * together they split a list without overlap. filterAchievedLessons asks more than this flag.
 */
export const getCompletedLessons = filterMemo(({ lessonAchieved }) => Boolean(lessonAchieved));
/**
 * All five conditions must hold. Missing modes count as "always", so a lesson with no settings
 * passes, while one with maxRetry 1 or a minimum time to finish is dropped.
 */
export const filterAllowedForObjective = filterMemo(
  ({ playMode, maxRetry, timeManagement, visibilityMode = 'always', activationMode = 'always' }) =>
    playMode !== 'battle' &&
    maxRetry !== 1 &&
    !timeManagement?.hasMinimumTimeToFinish &&
    visibilityMode === 'always' &&
    activationMode === 'always',
);
/**
 * Keeps the lessons that don't carry the flag, a missing one included; those that are available in
 * tracks alone are removed.
 */
export const filterLessonsOnlyAvailableInTracks = filterMemo(
  ({ onlyAvailableInTracks }) => !onlyAvailableInTracks,
);
/**
 * A lesson without a rankingMode is kept, since just the explicit "none" excludes it.
 */
export const getLessonsWithRankingEnabled = filterMemo(({ rankingMode }) => rankingMode !== 'none');

export const getAllOngoingLessons = (state: AppState): LessonsById =>
  filterOngoingLessons(getAllLessons(state));
export const getAllAchievedLessons = (state: AppState): LessonsById =>
  filterAchievedLessons(getAllLessons(state), activeLessonSelector(state));
export const getAllUnachievedLessons = (state: AppState): LessonsById =>
  filterUnachievedLessons(getAllLessons(state), activeLessonSelector(state));

/** The latest activity first. */
export const getSortedOngoingLessons = memo((lessons: Lessons | undefined): LessonList => {
  // What passes this filter carries a lessonActive, which the next step relies on to sort.
  const ongoing = listOf(filterOngoingLessons(lessons));
  // The sorter works on records, not on lessons, so the records are taken out, sorted, and their
  // order is carried back to the lessons.
  const records = sortLessonsActiveByLastDate(ongoing.flatMap(({ lessonActive }) => lessonActive ?? []));
  // Gives each lesson id its place: records sorted as b, a become b → 0, a → 1.
  const places = Map(records.map(({ _lessonId }, place) => [_lessonId, place] as const));
  // The copy matters because sort works in place and the filtered list may still be held by a
  // memo. The lookup relies on a record's _lessonId being the _id of its lesson; a lesson without
  // a place would count as 0.
  return [...ongoing].sort((one, other) => (places.get(one._id) ?? 0) - (places.get(other._id) ?? 0));
});

// Featured

export const sortByFeaturedDate = (one: DecoratedLesson, other: DecoratedLesson): number =>
  new Date(other.featuredDate ?? 0).getTime() - new Date(one.featuredDate ?? 0).getTime();
/**
 * Compares the dates as text, newest first, which matches time as long as they share a sortable
 * format such as ISO. A missing date is the empty string and goes last. The fixed locale keeps the
 * order independent of the device's language.
 */
export const sortByLastUpdate = (one: DecoratedLesson, other: DecoratedLesson): number =>
  (other.lastUpdate ?? '').localeCompare(one.lastUpdate ?? '', 'en');
/**
 * A comparator in three cases: two dated lessons go by featuredDate, a dated one goes before an
 * undated one, and two undated ones go by last update. A featuredDate in the past still counts as
 * dated here, unlike in isFeatured.
 */
export const featuredLessonSortAlgo = (one: DecoratedLesson, other: DecoratedLesson): number => {
  if (one.featuredDate && other.featuredDate) return sortByFeaturedDate(one, other);
  // Number(!date) is 0 for a dated lesson and 1 for an undated one, so a dated "one" gives 0 - 1 =
  // -1 and goes first.
  return one.featuredDate || other.featuredDate
    ? Number(!one.featuredDate) - Number(!other.featuredDate)
    : sortByLastUpdate(one, other);
};

/**
 * The featuredDate is the end of being featured, not its start: the lesson counts while that date
 * lies ahead and the learner has not fully achieved it.
 */
const isFeatured = ({ featuredDate, lessonActive }: DecoratedLesson): boolean =>
  isFuture(featuredDate) && !isFullyAchieved(lessonActive);

/**
 * The latest featuredDate comes first. The cut follows the sort, so maximum keeps the top ones;
 * without a maximum, slice keeps them all. Sorting in place is harmless, as filter has just made a
 * new array.
 */
export const getFeaturedLessons = memo(
  (lessons: Lessons | undefined, maximum?: number): LessonList =>
    listOf(lessons).filter(isFeatured).sort(sortByFeaturedDate).slice(0, maximum),
);

export const hasFeaturedLessons = (lessons: Lessons | undefined): boolean => listOf(lessons).some(isFeatured);
export const selectHasFeaturedLessons = (state: AppState): boolean =>
  hasFeaturedLessons(getAllAvailableLessons(state));

/**
 * Both the goal when the block is filled up and the cut in sortedFeaturedLessons.
 */
const MOST_FEATURED = 5;
/**
 * Below this number of lessons, achieved ones may fill the block too.
 */
const FEW_LESSONS = 3;

/** Candidates of the featured block: filled up so that it never looks empty. */
export const featuredLessons = memo((lessons: LessonsById, achieved?: LessonsById): LessonsById => {
  const open = lessons.filter(({ lessonAchieved }) => !lessonAchieved);
  // Tests just the date, as achieved lessons have already been removed through lessonAchieved.
  const featured = open.filter(({ featuredDate }) => isFuture(featuredDate));
  // With 2 featured lessons, up to 3 open ones are added; with 5 or more, Math.max makes it none.
  // Merging goes by id, so an open lesson that is already featured doesn't appear twice.
  const filled = featured.merge(open.take(Math.max(0, MOST_FEATURED - featured.size)));
  // Counts the lessons passed in, not the filled ones. With 2 lessons, both open, up to 5 - 2 = 3
  // achieved ones are added; with 3 lessons, none are, whatever their state.
  return lessons.size < FEW_LESSONS && achieved
    ? filled.merge(achieved.take(Math.max(0, MOST_FEATURED - filled.size)))
    : filled;
});

/**
 * Sorts a copy, so the caller's list keeps its order. The order decides which five survive the
 * cut: dated ones push out undated ones.
 */
export const sortedFeaturedLessons = memo(
  (lessons: Lessons | undefined): LessonList =>
    [...listOf(lessons)].sort(featuredLessonSortAlgo).slice(0, MOST_FEATURED),
);

// Ratings and views

const roundToOneDecimal = (value: number): number => Math.round(value * 10) / 10;

/**
 * Divides by the number of lessons, so an empty list has no usable average. getTopRatedLessons
 * copes with that, as it then has no lesson to rate.
 */
const average = (lessons: LessonList, read: (lesson: DecoratedLesson) => number): number =>
  sumBy(lessons, read) / lessons.length;

/**
 * Unrounded averages over exactly the lessons passed in. They are the base for the ranking in
 * getTopRatedLessons, so another selection of lessons gives other averages.
 */
export const getAllLessonRatingInformations = memo((lessons: Lessons | undefined, activities: Activities) => {
  const list = listOf(lessons);
  return {
    averageNumberOfRatings: average(list, (lesson) =>
      getLessonNbrOfRatings(lesson, getLessonActivity(activities, lesson._id)),
    ),
    averageRatings: average(list, (lesson) =>
      getLessonRating(lesson, getLessonActivity(activities, lesson._id)),
    ),
  };
});

/**
 * Reads each value once before sorting instead of at each comparison, which matters as valueOf may
 * compute a whole rating. Lessons of equal value keep the order they came in. Without a maximum,
 * all are returned.
 */
const sortByNumber = (
  lessons: Lessons | undefined,
  valueOf: (lesson: DecoratedLesson) => number,
  maximum: number | undefined,
): LessonList =>
  listOf(lessons)
    .map((lesson) => ({ lesson, value: valueOf(lesson) }))
    .sort((one, other) => numberComparator({ number1: one.value, number2: other.value }))
    .slice(0, maximum)
    .map(({ lesson }) => lesson);

export const getTopRatedLessons = memo(
  (lessons: Lessons | undefined, activities: Activities, maximum?: number): LessonList => {
    // The averages come from the whole list, before any cut by maximum. The rank of a lesson
    // therefore depends on which others are in the list with it.
    const { averageNumberOfRatings, averageRatings } = getAllLessonRatingInformations(lessons, activities);
    return sortByNumber(
      lessons,
      (lesson) => {
        const activity = getLessonActivity(activities, lesson._id);
        // Ratings are rounded to one decimal before they are weighed: 4.26 becomes
        // Math.round(42.6) / 10 = 4.3. The average number of ratings stays unrounded.
        return getBayesianRating({
          averageNumberOfRatings,
          averageRatings: roundToOneDecimal(averageRatings),
          itemRating: roundToOneDecimal(getLessonRating(lesson, activity)),
          itemNbrOfRatings: getLessonNbrOfRatings(lesson, activity),
        });
      },
      maximum,
    );
  },
);

export const getMostViewedLessons = memo(
  (lessons: Lessons | undefined, activities: Activities, maximum?: number): LessonList =>
    sortByNumber(
      lessons,
      (lesson) => getLessonViews(lesson, getLessonActivity(activities, lesson._id)),
      maximum,
    ),
);

/**
 * The best score first by default; -1 turns it round. With 2 for one and 4 for other, the result
 * is (4 - 2) * 1 = 2, so other goes first. A lesson without a mean score counts as 0.
 */
export const sortByScore = (one: DecoratedLesson, other: DecoratedLesson, direction: 1 | -1 = 1): number =>
  ((getLessonMeanScore(other) ?? 0) - (getLessonMeanScore(one) ?? 0)) * direction;
export const sortByBestScore = (lessons: Lessons | undefined): LessonList =>
  [...listOf(lessons)].sort((one, other) => sortByScore(one, other));

// Lessons that will go away

export const sortEphemeralLessons = memo(
  (lessons: Lessons | undefined, isAchievedIncluded?: boolean): LessonList => {
    // Each group is copied and sorted on its own by unpublish date, ascending.
    const sort = (list: Lessons | undefined) => [...listOf(list)].sort(lessonUnpublishDateComparator('ASC'));
    const open = sort(filterAchieved(lessons));
    // Achieved lessons are appended after the open ones, whatever their date: an open lesson that
    // ends in 9 days still goes before an achieved one that ends in 2.
    return isAchievedIncluded ? [...open, ...sort(getCompletedLessons(lessons))] : open;
  },
);

/**
 * Achieved lessons drop out in sortEphemeralLessons, as its second argument is left off. The arrow
 * around isEphemeralLesson is needed because filter also passes the key, which would land in that
 * function's optional second parameter.
 */
export const getUnAchievedEphemeralLessons: (state: AppState) => LessonList = createSelector(
  [getAllAvailableLessonsCreatedByOthers],
  (lessons) => sortEphemeralLessons(lessons.filter((lesson) => isEphemeralLesson(lesson))),
);

/** A lesson that is only taught in sessions has nothing to play by oneself. */
export const hasActivities = ({ chapters, nbNotions = 0, nbQuestions = 0 }: DecoratedLesson): boolean =>
  Boolean(chapters?.length) || nbNotions + nbQuestions > 0;

/**
 * getNextAvailableLesson asks this after the plain filters, from the end of the list backwards,
 * and stops at the first yes. So the last suitable lesson of the list is the next one.
 */
const hasStepLeft = (lesson: DecoratedLesson): boolean => {
  // Most lessons get their chapters when they are opened.
  if (!lesson.chapters?.length) return hasActivities(lesson);
  // Looks for the first step that the learner's record leaves incomplete.
  const { chapterIndex, contentIndex } = getFirstIncompleteContentOrQuestion({
    lesson,
    lessonActive: lesson.lessonActive,
  });
  // An index of -1 means that nothing was found, so both must be real positions for the lesson to
  // be worth opening.
  return chapterIndex !== -1 && contentIndex !== -1;
};

/** The lesson that the timed challenge opens next. */
export const getNextAvailableLesson = memo(
  (lessons: Lessons | undefined, currentLesson: DecoratedLesson | undefined): DecoratedLesson | undefined =>
    listOf(filterAllowedForObjective(filterAchieved(lessons))).findLast(
      (lesson) => lesson._id !== currentLesson?._id && hasStepLeft(lesson),
    ),
);

// The user's own filters

const {
  EPHEMERAL_CAPSULES,
  ACTIVE,
  ACHIEVED,
  FEATURED,
  TOP_RATED,
  MOST_RECENT,
  MOST_VIEWED,
  FAVORITE,
  FOR_ME,
  COMMUNITIES,
} = CONTENT_FILTERS;

/**
 * Turns the "social" filter into a selection and an order. Cases that rank replace the order by
 * title with their own, and the id lists are expected ready-made from the caller.
 */
export const filterLessonsWithAggregator = (
  lessons: Lessons,
  activities: Activities,
  favoriteTrack: Track | undefined,
  filter: string | undefined,
  forMeIds: readonly Id[],
  communitiesIds: readonly Id[],
  mostRecentIds: readonly Id[],
): Lessons => {
  const sorted = sortLessonByTitleAndSemanticSearch(lessons);
  // Looks ids up in the unsorted lessons, since order is of no use to a lookup. Because it starts
  // from lessons already filtered by category and type, those filters hold for these lists too.
  const pick = (ids: readonly Id[]): LessonList => getLessonsByLessonIds(ids, indexLessons(lessons));
  switch (filter) {
    // Unlike getUnAchievedEphemeralLessons, this also shows the achieved ones, placed behind the
    // open ones.
    case EPHEMERAL_CAPSULES:
      return sortEphemeralLessons(
        sorted.filter((lesson) => isEphemeralLesson(lesson, true)),
        true,
      );
    case ACTIVE:
      return filterOngoingLessons(sorted);
    // No records are passed, so what counts is the lessonActive and lessonAchieved that the lesson
    // carries.
    case ACHIEVED:
      return filterAchievedLessons(sorted);
    case FEATURED:
      return getFeaturedLessons(sorted);
    case TOP_RATED:
      return getTopRatedLessons(sorted, activities);
    case MOST_VIEWED:
      return getMostViewedLessons(sorted, activities);
    case FAVORITE:
      return filterFromTrack(sorted, favoriteTrack?._id);
    case MOST_RECENT:
      return pick(mostRecentIds);
    case FOR_ME:
      return pick(forMeIds);
    case COMMUNITIES:
      return pick(communitiesIds);
    // A missing or unknown filter selects nothing special: all lessons stay, in the order by
    // title.
    default:
      return sorted;
  }
};

/**
 * A block that is absent here has no matching filter, and getLessonFilterFromCarouselItem answers
 * null for it. A new block needs an entry here as well as a case in getLessonsByBlockCarouselType.
 */
const BLOCK_FILTERS: Readonly<Record<string, string>> = {
  [LESSON_CAROUSEL_BLOCLIST.FEATURED]: FEATURED,
  [LESSON_CAROUSEL_BLOCLIST.BEST_RATINGS]: TOP_RATED,
  [LESSON_CAROUSEL_BLOCLIST.MOST_RECENT]: MOST_RECENT,
  [LESSON_CAROUSEL_BLOCLIST.MOST_VIEWED]: MOST_VIEWED,
  [LESSON_CAROUSEL_BLOCLIST.ONGOING]: ACTIVE,
  [LESSON_CAROUSEL_BLOCLIST.FAVORITE]: FAVORITE,
  [LESSON_CAROUSEL_BLOCLIST.COMMUNITIES]: COMMUNITIES,
  [LESSON_CAROUSEL_BLOCLIST.FOR_ME]: FOR_ME,
};

/** The filter that shows all of what a home block shows in part. */
export const getLessonFilterFromCarouselItem = (block: string | undefined): string | null =>
  (block && BLOCK_FILTERS[block]) || null;

/**
 * Expects a map keyed by id, since several blocks look lessons up directly. No maximum is passed
 * to the rankings, so the caller has to cut the block to its size.
 */
export const getLessonsByBlockCarouselType = (
  forMeIds: readonly Id[],
  communitiesIds: readonly Id[],
  lessons: LessonsById,
  activities: Activities,
  favoriteTrack: Track | undefined,
  mostRecentIds: readonly Id[],
  block: string | undefined,
): Lessons => {
  switch (block) {
    case LESSON_CAROUSEL_BLOCLIST.MOST_RECENT:
      return getLessonsByLessonIds(mostRecentIds, lessons);
    case LESSON_CAROUSEL_BLOCLIST.FEATURED:
      return getFeaturedLessons(lessons);
    case LESSON_CAROUSEL_BLOCLIST.BEST_RATINGS:
      return getTopRatedLessons(lessons, activities);
    case LESSON_CAROUSEL_BLOCLIST.MOST_VIEWED:
      return getMostViewedLessons(lessons, activities);
    // Here the latest activity leads, whereas the ACTIVE filter keeps the ongoing lessons of the
    // list sorted by title.
    case LESSON_CAROUSEL_BLOCLIST.ONGOING:
      return getSortedOngoingLessons(lessons);
    case LESSON_CAROUSEL_BLOCLIST.FAVORITE:
      return filterFromTrack(lessons, favoriteTrack?._id);
    case LESSON_CAROUSEL_BLOCLIST.FOR_ME:
      return getLessonsByLessonIds(forMeIds, lessons);
    case LESSON_CAROUSEL_BLOCLIST.COMMUNITIES:
      return getLessonsByLessonIds(communitiesIds, lessons);
    default:
      return lessons;
  }
};

/**
 * No types, or an empty list of them, means no restriction. Once types are chosen, a lesson
 * without a type is dropped.
 */
export const filterLessonsByTypes = memo(
  (lessons: Lessons, types: readonly string[] | undefined): Lessons =>
    types?.length
      ? filterItems(lessons, ({ type }: DecoratedLesson) => Boolean(type && types.includes(type)))
      : lessons,
);

/** By category and type. */
export const filterLessons = (
  lessons: Lessons,
  categories: CategoriesById,
  filters: FilterValues | undefined,
): Lessons => {
  // Without filters the same collection comes back, not a copy.
  if (!filters?.size) return lessons;
  // The narrower choice wins: with both ids set, just the subcategory is used. An empty
  // subCategoryId falls through to the category because of ||.
  const categoryId = (filters.get('subCategoryId') || filters.get('categoryId')) as Id | undefined;
  const inCategory = categoryId
    ? getLessonsFromCategory(lessons, getCategory(categoryId, categories), true)
    : lessons;
  // Works on what the category left, so a lesson must match both.
  return filterLessonsByTypes(inCategory, filters.get('types') as readonly string[] | undefined);
};

/** "Ongoing" and "achieved" also show what is no longer listed. */
const preFilterBySocial = (
  lessons: Lessons,
  social: string | undefined,
  records: RecordsById,
  integrationType: string | undefined,
  now: Ms,
): Lessons => {
  // The records aren't needed here, as ongoing is read from the lesson itself.
  if (social === ACTIVE) return filterOngoingLessons(lessons);
  return social === ACHIEVED
    ? filterAchievedLessons(lessons, records)
    : filterAvailableLessons(lessons, records, integrationType, now);
};

/**
 * Shared path of the filtered selectors below. They differ in the lessons they start from and in
 * the pre-filter, which gets the "social" value to decide whether availability matters.
 */
const applyFilters = (
  state: AppState,
  filterKey: string,
  lessons: Lessons,
  preFilter: typeof preFilterBySocial,
): Lessons => {
  const filters = getFilters(state, filterKey);
  const social = filters.get('social') as string | undefined;
  const { integrationType } = state.appContext;
  // All that is read from the state is passed on as separate arguments, so that the memo behind
  // selectFiltered doesn't depend on the state object as a whole. That constant is declared
  // further down, which works because applyFilters runs after the module has loaded.
  return selectFiltered(
    preFilter(
      lessons,
      social,
      activeLessonSelector(state),
      integrationType,
      getLastTurn(lessons, getNow(state)),
    ),
    selectAllCategories(state),
    filters,
    getLessonsActivities(state),
    getFavoritePlaylistTrack(state),
    selectOwnDistributedContentIds(state),
    getUnmanagedGroupDistributedLessonIds(state),
    getLatestAccessibleLessonIds(state),
  );
};

/**
 * Category and type come first, so rankings and averages in the aggregator are worked out over the
 * narrowed list and not over all lessons.
 */
const selectFiltered = memo(
  (
    lessons: Lessons,
    categories: CategoriesById,
    filters: FilterValues,
    activities: Activities,
    favoriteTrack: Track | undefined,
    forMeIds: readonly Id[],
    communitiesIds: readonly Id[],
    mostRecentIds: readonly Id[],
  ): Lessons =>
    filterLessonsWithAggregator(
      filterLessons(lessons, categories, filters),
      activities,
      favoriteTrack,
      filters.get('social') as string | undefined,
      forMeIds,
      communitiesIds,
      mostRecentIds,
    ),
);

export const getAllFilteredLessons = (
  state: AppState,
  filterKey: string,
  lessons: Lessons = getAllLessons(state),
): Lessons => applyFilters(state, filterKey, lessons, preFilterBySocial);
export const filterLessonsWithFilters = (state: AppState, filterKey: string, lessons: Lessons): Lessons =>
  applyFilters(state, filterKey, lessons, preFilterBySocial);
export const getPrivateFilteredLessons = (state: AppState, filterKey: string): Lessons =>
  applyFilters(state, filterKey, getPrivateLessons(state), preFilterBySocial);
/**
 * Swaps the pre-filter for the one of live lessons and ignores "social" at that step. The
 * aggregator still applies "social" afterwards; rest holds the records, the integration type and
 * the time.
 */
export const getCreationLiveLessons = (state: AppState, filterKey: string): Lessons =>
  applyFilters(state, filterKey, getAllLessons(state), (lessons, _social, ...rest) =>
    getLiveUsableLessons(lessons, ...rest),
  );

// Favourites, search, team

export const getFavoriteLessons = (state: AppState): LessonList =>
  filterFromTrack(getAllAvailableLessons(state), getFavoritePlaylistTrack(state)?._id);
/**
 * Reads the track ids noted on the lesson instead of searching the track. Without a favourites
 * track or a lesson the answer is false.
 */
export const isLessonInFavoritesTrack = (state: AppState, lesson: DecoratedLesson | undefined): boolean => {
  const trackId = getFavoritePlaylistTrack(state)?._id;
  return Boolean(trackId && lesson?._accessingTrackIds?.includes(trackId));
};

/**
 * Narrows by category before it searches the text. A missing collection is handed back as it is.
 */
export const filterLessonByCategoriesAndTextSearch = memo(
  (lessons: Lessons, searchText: string | undefined, categoryIds?: readonly Id[]): Lessons =>
    lessons && filterLessonByTextSearch(filterFromOneOfCategories(lessons, categoryIds), searchText),
);

interface UserReport {
  readonly individuallyDistributedContent?: unknown;
  readonly groupDistributedContent?: unknown;
}

/**
 * The two kinds of "empty" differ: no report gives an object, an unknown tab gives the shared
 * empty list. A known tab hands over its part of the report untouched, which may be undefined.
 */
export const getUserReportDistributedLessonsFromActiveTab = (
  tab: string | undefined,
  report: UserReport | undefined,
): unknown => {
  if (!report) return {};
  if (tab === TEAM_USER_DISTRIBUTED_CONTENT_TABS.TO_LEARNER) return report.individuallyDistributedContent;
  return tab === TEAM_USER_DISTRIBUTED_CONTENT_TABS.TO_GROUP ? report.groupDistributedContent : NO_LESSONS;
};
