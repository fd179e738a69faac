/*
 * Names the kinds of content and pairs each with a label key and an icon for the filter options.
 */
import { TvlCapsuleIcon } from '@/design-system/icons/product/TvlCapsuleIcon';
import { TvlTipsIcon } from '@/design-system/icons/product/TvlTipsIcon';
import { TvlTodoListIcon } from '@/design-system/icons/product/TvlTodoListIcon';
import { TvlTrackIcon } from '@/design-system/icons/product/TvlTrackIcon';

/**
 * AllContents compares these strings with the stored contentTypes, so a changed value no longer
 * matches filters already set.
 */
export const ContentType = {
  LESSONS: 'lessons',
  TIPS: 'tips',
  TRACKS: 'tracks',
  PRODUCT_SHEET: 'productSheet',
} as const;

/**
 * The entries have the fields FilterModal expects of an option.
 */
export const CONTENT_TYPE_FILTER_LIST = [
  { value: ContentType.LESSONS, labelKey: 'global-user:catalog.filterBar.lessons', Icon: TvlCapsuleIcon },
  { value: ContentType.TIPS, labelKey: 'global-user:catalog.filterBar.tips', Icon: TvlTipsIcon },
  { value: ContentType.TRACKS, labelKey: 'global-user:catalog.filterBar.tracks', Icon: TvlTrackIcon },
  {
    value: ContentType.PRODUCT_SHEET,
    labelKey: 'global-user:catalog.filterBar.productSheet',
    Icon: TvlTodoListIcon,
  },
] as const;
