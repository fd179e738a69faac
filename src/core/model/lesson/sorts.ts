/*
 * Orders lessons, tracks, sub-tracks and learners' records for display. Small factories take a
 * direction and return a function that compares two lessons; `sortTypeComparator` chooses among
 * them by the name of a sort type. The sort functions then apply a comparator to a copy, because
 * `Array.sort` changes the array it is called on. Search results are sorted by title first and
 * split afterwards by the way they were found.
 */
import { getNbrOfListStringInSet } from '@/helpers/collectionHelpers';
import { memo } from '@/helpers/memo';
import {
  alphabeticStringComparator,
  dateComparator,
  type SortDirection,
  sortByText,
} from '@/i18n/comparators';
import { getI18nValueForCurrentLang } from '@/i18n/i18nText';
import { type Collection, listOf, sumBy } from '../collections';
import type { LessonActive } from '../records/progress';
import type { Track } from '../records/tracks';
import { getLessonRank } from './trackOrganization';
import type { DecoratedLesson } from './types';

type Lessons = Collection<DecoratedLesson> | null | undefined;
type LessonComparator = (one: DecoratedLesson, other: DecoratedLesson) => number;

/**
 * Reads the title in the current language, so the order can change with the language.
 */
const getTitle = (lesson: object) => getI18nValueForCurrentLang({ source: lesson, keyName: 'title' });

/**
 * Without a direction this uses 'DESC', whereas the comparators for unpublishing dates and
 * languages start from 'ASC'.
 */
export const lessonAlphaComparator =
  (sortDirection: SortDirection = 'DESC') =>
  (one: object, other: object): number =>
    alphabeticStringComparator({ string1: getTitle(one), string2: getTitle(other), sortDirection });

/**
 * The values are compared as text, not parsed as dates.
 */
export const lessonLastUpdatedComparator =
  (sortDirection: SortDirection = 'DESC'): LessonComparator =>
  (one, other) =>
    alphabeticStringComparator({ string1: one.lastUpdate, string2: other.lastUpdate, sortDirection });

/**
 * A lesson with no planned unpublishing hands undefined to `dateComparator`, which decides its
 * place.
 */
export const lessonUnpublishDateComparator =
  (sortDirection: SortDirection = 'ASC'): LessonComparator =>
  (one, other) =>
    dateComparator({
      date1: one.scheduledActions?.unpublish?.at,
      date2: other.scheduledActions?.unpublish?.at,
      sortDirection,
    });

/**
 * Divides by the number of languages, not of translations, so a language without a translation
 * pulls the average down. Completions of 100 and 50 with three languages give 150 / 3 = 50. A
 * missing completion counts as 0.
 */
export const getLessonAverageTranslationCompletion = ({
  translations,
  langs,
}: Pick<DecoratedLesson, 'translations' | 'langs'>): number =>
  translations?.length && langs?.length
    ? Math.round(sumBy(translations, ({ completion = 0 }) => completion) / langs.length)
    : 0;

/** Lessons without languages come last, whatever the direction. */
export const lessonLangsComparator =
  (sortDirection: SortDirection = 'ASC'): LessonComparator =>
  (one, other) => {
    const count = one.langs?.length ?? 0;
    const otherCount = other.langs?.length ?? 0;
    // Returns before the direction is applied, which keeps lessons without languages at the end.
    // If only `one` has none, 1 - 0 = 1 puts it behind; if both have none, they tie.
    if (!count || !otherCount) return Number(!count) - Number(!otherCount);
    // An equal average is decided by the number of languages: at 50 each, two languages against
    // three gives -1, so the lesson with two comes first in 'ASC'.
    const difference =
      getLessonAverageTranslationCompletion(one) - getLessonAverageTranslationCompletion(other) ||
      count - otherCount;
    return sortDirection === 'ASC' ? difference : -difference;
  };

/** Inside a track; lessons without a rank come first. */
export const lessonRankComparator =
  (sortDirection?: SortDirection) =>
  (one: DecoratedLesson, other: DecoratedLesson, track: Track | null | undefined): number => {
    // A missing rank counts as 0 and so stands before ranks from 1 upwards.
    const rank = getLessonRank(one, track) || 0;
    const otherRank = getLessonRank(other, track) || 0;
    // Ranks run upwards in both directions; `sortDirection` only affects lessons of equal rank,
    // which are ordered by title.
    return rank - otherRank || lessonAlphaComparator(sortDirection)(one, other);
  };

export const sortTypeComparator = (
  sortType: string | undefined,
  sortDirection?: SortDirection,
): LessonComparator | undefined => {
  // No sort type means by title, but an unknown one gives undefined, which `sortLessons` takes as
  // leaving the order alone.
  switch (sortType) {
    case undefined:
    case 'title':
      return lessonAlphaComparator(sortDirection);
    case 'lastUpdate':
      return lessonLastUpdatedComparator(sortDirection);
    case 'unpublishDate':
      return lessonUnpublishDateComparator(sortDirection);
    case 'langs':
      return lessonLangsComparator(sortDirection);
    default:
      return undefined;
  }
};

/**
 * The copy protects the caller's collection, as `Array.sort` works in place.
 */
const sortLessons = (lessons: Lessons, compare: LessonComparator | undefined): readonly DecoratedLesson[] =>
  compare ? [...listOf(lessons)].sort(compare) : listOf(lessons);

export const sortLessonsByTitle = memo((lessons: Lessons) => sortByText(listOf(lessons), getTitle));
export const sortLessonsBySortType = memo(
  (lessons: Lessons, sortType?: string, sortDirection?: SortDirection) =>
    sortLessons(lessons, sortTypeComparator(sortType, sortDirection)),
);
/**
 * `Array.sort` passes only two lessons, so the track is supplied from the enclosing call.
 */
export const sortLessonsByRank = memo((lessons: Lessons, track?: Track | null) =>
  sortLessons(lessons, (one, other) => lessonRankComparator()(one, other, track)),
);

interface Found {
  readonly title?: string;
  readonly isSemanticSearch?: boolean;
}

/** By title; what was only found by its meaning comes after what was found by its words. */
const sortFound = <Item extends Found>(items: Collection<Item> | null | undefined): readonly Item[] => {
  const sorted = sortByText(listOf(items), ({ title }) => title);
  // `filter` keeps the order of its input, so both halves stay sorted by title without a second
  // sort.
  return [
    ...sorted.filter(({ isSemanticSearch }) => !isSemanticSearch),
    ...sorted.filter(({ isSemanticSearch }) => isSemanticSearch),
  ];
};

export const sortLessonByTitleAndSemanticSearch = memo((lessons: Lessons) => sortFound(lessons));

/** Most shared tracks first, then most shared categories; what is alike comes in any order. */
export const sortLessonsBySharedSimilaritiesWithOtherLesson = memo(
  (lessons: Lessons, otherLesson: DecoratedLesson | null | undefined): readonly DecoratedLesson[] => {
    // With nothing to compare against, the lessons keep their order.
    if (!otherLesson) return listOf(lessons);
    const tracks = new Set(otherLesson._accessingTrackIds);
    const categories = new Set(otherLesson.categories);
    // Each lesson gets its random number once, before sorting. Drawing inside the comparator would
    // give contradictory answers for the same pair. Two shared tracks and no shared category still
    // come before one shared track and five categories.
    return listOf(lessons)
      .map((lesson) => ({
        lesson,
        sharedTracks: getNbrOfListStringInSet({ list: lesson._accessingTrackIds, set: tracks }),
        sharedCategories: getNbrOfListStringInSet({ list: lesson.categories, set: categories }),
        draw: Math.random(),
      }))
      .sort(
        (one, other) =>
          other.sharedTracks - one.sharedTracks ||
          other.sharedCategories - one.sharedCategories ||
          one.draw - other.draw,
      )
      .map(({ lesson }) => lesson);
  },
);

export const sortLessonsByCriteria = memo((lessons: Lessons, fieldName: keyof DecoratedLesson) => {
  // Values are compared as lower-case text, so the number 10 comes before 9, and a missing value
  // becomes an empty string that sorts first.
  const read = (lesson: DecoratedLesson): string => String(lesson[fieldName] ?? '').toLowerCase();
  return sortLessons(
    lessons,
    (one, other) => Number(read(one) > read(other)) - Number(read(one) < read(other)),
  );
});

/** The latest activity first. */
export const sortLessonsActiveByLastDate = memo(
  (records: Collection<LessonActive> | undefined): readonly LessonActive[] =>
    [...listOf(records)].sort((one, other) => dateComparator({ date1: one.lastDate, date2: other.lastDate })),
);

// Tracks

interface Ranked {
  readonly rank?: number;
  readonly name?: string;
}

/** The highest rank first, then those without one, by name. */
export const subTracksSortAlgoByOrder = (one: Ranked | undefined, other: Ranked | undefined): number => {
  // A missing entry goes behind one that exists.
  if (!one) return 1;
  if (!other) return -1;
  // Testing the type rather than the value makes a rank of 0 count as a rank.
  const isRanked = typeof one.rank === 'number';
  const isOtherRanked = typeof other.rank === 'number';
  if (isRanked !== isOtherRanked) return isRanked ? -1 : 1;
  // Subtracts in reverse to put high ranks first: 5 against 2 gives 2 - 5 = -3. Two entries
  // without a rank give 0 and are decided by name.
  const byRank = (other.rank ?? 0) - (one.rank ?? 0);
  const name = one.name ?? '';
  const otherName = other.name ?? '';
  // Plain string comparison, so capital letters come before small ones, unlike in a sort by
  // language rules.
  return byRank || Number(name > otherName) - Number(name < otherName);
};

/**
 * Sorts a copy, so the track keeps its own order; missing sub-tracks give an empty list.
 */
export const sortSubtracksByOrder = memo(
  (subTracks: Track['subTracks']): NonNullable<Track['subTracks']> =>
    [...(subTracks ?? [])].sort(subTracksSortAlgoByOrder),
);

type Tracks = Collection<Track & { readonly isSemanticSearch?: boolean }> | null | undefined;

export const sortByName = memo((tracks: Tracks): readonly Track[] =>
  sortByText(listOf(tracks), ({ title }) => title),
);
export const sortByNameAndSemanticSearch = memo((tracks: Tracks): readonly Track[] => sortFound(tracks));
