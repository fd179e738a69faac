/*
 * Holds the fixed tables from which filters and lesson labels are drawn: values to filter by, text
 * keys, icons and colours. Small helpers build the entries whose text keys follow a pattern; the
 * others are written out. Lesson types appear in two tables that must agree: one goes from a
 * filter option to the types it covers, the other from a single type to its icon and label.
 * Nothing here changes after loading.
 */
import { type Map, OrderedMap } from 'immutable';
import { CONTENT_FILTERS } from '@/core/model/category/contentFilters';
import { palette } from '@/design-system/earlier/palette';
import { colors } from '@/design-system/earlier/tokens';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { ClockIcon } from '@/design-system/icons/general/ClockIcon';
import { EyeIcon } from '@/design-system/icons/general/EyeIcon';
import { HeartIcon } from '@/design-system/icons/general/HeartIcon';
import { HourglassMediumIcon } from '@/design-system/icons/general/HourglassMediumIcon';
import { MapPinIcon } from '@/design-system/icons/general/MapPinIcon';
import { PlayCircleIcon } from '@/design-system/icons/general/PlayCircleIcon';
import { RocketLaunchIcon } from '@/design-system/icons/general/RocketLaunchIcon';
import { StarIcon } from '@/design-system/icons/general/StarIcon';
import { VideoCameraIcon } from '@/design-system/icons/general/VideoCameraIcon';
import { TvlCapsuleIcon } from '@/design-system/icons/product/TvlCapsuleIcon';
import { TvlStoryLearningIcon } from '@/design-system/icons/product/TvlStoryLearningIcon';
import type { IconComponent } from '@/design-system/icons/types';
import type { KnownKey } from '@/i18n/textKeys';
import { FILTER_KEYS, MAIN_FILTERS } from './filterKeys';

/**
 * Passed on, so that users of the tables can take the keys from the same module.
 */
export { FILTER_KEYS, MAIN_FILTERS };

const FILTER_TEXTS = 'global-user:catalog.filterModal';

/**
 * The constant assertion keeps the text keys as literal types instead of plain strings. With
 * 'sort', the label key ends in 'filterModal.sort.title' and the default label in
 * 'filterModal.sort.subtitle'.
 */
const filterEntry = (
  value: string,
  texts: 'categories' | 'contentTypes' | 'learningTypes' | 'sort' | 'subCategories',
) =>
  ({
    value,
    labelKey: `${FILTER_TEXTS}.${texts}.title`,
    defaultLabelKey: `${FILTER_TEXTS}.${texts}.subtitle`,
  }) as const;

/**
 * An ordered map keeps the entries in the order written here. The text group need not match the
 * key: SOCIAL takes its texts from 'sort', and LESSON_TYPES from 'learningTypes'.
 */
export const MAIN_FILTERS_DATA = OrderedMap([
  ['CATEGORY', filterEntry(MAIN_FILTERS.CATEGORY, 'categories')],
  ['SUBCATEGORY', filterEntry(MAIN_FILTERS.SUBCATEGORY, 'subCategories')],
  ['LESSON_TYPES', filterEntry(MAIN_FILTERS.LESSON_TYPES, 'learningTypes')],
  ['SOCIAL', filterEntry(MAIN_FILTERS.SOCIAL, 'sort')],
  ['CONTENT_TYPES', filterEntry(MAIN_FILTERS.CONTENT_TYPES, 'contentTypes')],
]);

export const LESSON_TYPES_FILTERS = {
  DIGITAL: 'digital',
  MICROLEARNING: 'microlearning',
  ONSITE: 'onsite',
  VIRTUAL_CLASSROOM: 'virtual-classroom',
  LIVE: 'live',
} as const;

/**
 * One option of the filter, which may cover several lesson types under a single label.
 */
export interface LessonTypeFilter {
  readonly Icon: IconComponent;
  /** The lesson types that the option stands for. */
  readonly value: readonly string[];
  readonly labelKey: KnownKey;
}

/**
 * The map's keys name options, not lesson types. Choosing 'microlearning' has to match
 * 'digital-tavolen' and 'digital-microlearning', so compare a lesson's type with value and not
 * with the key.
 */
export const LESSON_TYPES_DESKTOP_FILTER_DATA: Map<string, LessonTypeFilter> = OrderedMap<
  string,
  LessonTypeFilter
>([
  [
    'digital',
    {
      Icon: TvlStoryLearningIcon,
      value: ['digital', 'digital-mobile'],
      labelKey: 'global-user:lessonTypes.filter.digital',
    },
  ],
  [
    'microlearning',
    {
      Icon: RocketLaunchIcon,
      value: ['digital-tavolen', 'digital-microlearning'],
      labelKey: 'global-user:lessonTypes.filter.microlearning',
    },
  ],
  ['onsite', { Icon: MapPinIcon, value: ['onsite'], labelKey: 'global-user:lessonTypes.filter.onsite' }],
  [
    'virtual-classroom',
    {
      Icon: VideoCameraIcon,
      value: ['virtual-classroom'],
      labelKey: 'global-user:lessonTypes.filter.virtualClassroom',
    },
  ],
]);

/**
 * Spread once at loading, in the order of the map, so each reader gets the same array.
 */
export const LESSON_TYPES_DESKTOP_FILTERS_LIST: readonly LessonTypeFilter[] = [
  ...LESSON_TYPES_DESKTOP_FILTER_DATA.values(),
];

interface LessonTypeData {
  readonly Icon: IconComponent;
  readonly label: KnownKey;
}

/**
 * Here the key is the lesson's own type. Types under one option share its label but may differ in
 * icon, as 'digital-tavolen' does. A type without an entry gives undefined, although the declared
 * type does not say so.
 */
export const LESSON_TYPES_DATA: Readonly<Record<string, LessonTypeData>> = {
  digital: { Icon: TvlStoryLearningIcon, label: 'global-user:lessonTypes.filter.digital' },
  'digital-mobile': { Icon: TvlStoryLearningIcon, label: 'global-user:lessonTypes.filter.digital' },
  'digital-tavolen': { Icon: TvlCapsuleIcon, label: 'global-user:lessonTypes.filter.microlearning' },
  'digital-microlearning': {
    Icon: RocketLaunchIcon,
    label: 'global-user:lessonTypes.filter.microlearning',
  },
  onsite: { Icon: MapPinIcon, label: 'global-user:lessonTypes.filter.onsite' },
  'virtual-classroom': {
    Icon: VideoCameraIcon,
    label: 'global-user:lessonTypes.filter.virtualClassroom',
  },
};

/**
 * The type parameter keeps the exact name, so 'topRated' yields the literal key
 * 'global-user:catalog.filterBar.topRated' and a mistyped name can be caught where a known key is
 * required.
 */
const socialFilter = <Name extends string>(value: string, name: Name, Icon: IconComponent) =>
  ({
    value,
    labelKey: `global-user:catalog.filterBar.${name}`,
    Icon,
  }) as const;

export const LESSON_SOCIAL_FILTERS_LIST = [
  socialFilter(CONTENT_FILTERS.EPHEMERAL_CAPSULES, 'ephemeralCapsules', HourglassMediumIcon),
  socialFilter(CONTENT_FILTERS.MOST_RECENT, 'mostRecent', ClockIcon),
  socialFilter(CONTENT_FILTERS.MOST_VIEWED, 'mostViewed', EyeIcon),
  socialFilter(CONTENT_FILTERS.TOP_RATED, 'topRated', StarIcon),
  socialFilter(CONTENT_FILTERS.ACHIEVED, 'achieved', CheckCircleIcon),
  socialFilter(CONTENT_FILTERS.ACTIVE, 'active', PlayCircleIcon),
  socialFilter(CONTENT_FILTERS.FAVORITE, 'favorite', HeartIcon),
] as const;

/**
 * These values are also the keys of the table of looks below; note that IN_PROGRESS is 'progress'.
 */
export const LESSON_PROGRESSION_STATUS = {
  NOT_STARTED: 'not-started',
  IN_PROGRESS: 'progress',
  SUCCESS: 'success',
  FAILED: 'failed',
} as const;

/**
 * Derived from the object above, so a new status makes the table of looks fail to compile until it
 * has an entry.
 */
export type LessonProgressionStatus =
  (typeof LESSON_PROGRESSION_STATUS)[keyof typeof LESSON_PROGRESSION_STATUS];

export interface ProgressionLook {
  /** None says nothing. */
  readonly labelKey?: KnownKey;
  readonly color: string;
  readonly bgColor: string;
  readonly type: 'neutral' | 'warning' | 'success' | 'danger';
}

/**
 * A status that has not started has no label and an empty background, so readers must cope with
 * both.
 */
export const LESSON_PROGRESSION_STATUS_DATA: Readonly<Record<LessonProgressionStatus, ProgressionLook>> = {
  'not-started': { color: palette.tavolenBlue500, bgColor: '', type: 'neutral' },
  progress: {
    labelKey: 'global-user:lesson.progressStatus.inProgress',
    color: colors.warning.dark,
    bgColor: colors.warning.light,
    type: 'warning',
  },
  success: {
    labelKey: 'global-user:lesson.progressStatus.success',
    color: colors.success.dark,
    bgColor: colors.success.light,
    type: 'success',
  },
  failed: {
    labelKey: 'global-user:lesson.progressStatus.failure',
    color: colors.error.dark,
    bgColor: colors.error.light,
    type: 'danger',
  },
};
