import type { KnownKey } from '@/i18n/textKeys';

/** What a category's card previews, in the order of its tabs. */
export const CATEGORY_TABS = { LESSONS: 'lessons', TRACKS: 'tracks', TIPS: 'tips' } as const;

export type CategoryTab = (typeof CATEGORY_TABS)[keyof typeof CATEGORY_TABS];

type Counts = Readonly<Record<CategoryTab, number>>;

/** The kinds that the category has, the organisation's favourite one first. */
export const getCategoryTabsArray = (defaultTab: CategoryTab | undefined, counts: Counts) => {
  const tabs = Object.values(CATEGORY_TABS).filter((tab) => counts[tab] > 0);
  return [...tabs.filter((tab) => tab === defaultTab), ...tabs.filter((tab) => tab !== defaultTab)];
};

export const TAB_LABEL_KEYS: Readonly<Record<CategoryTab, KnownKey>> = {
  lessons: 'global-user:lessons_plural',
  tracks: 'global-user:tracks_plural',
  tips: 'global-user:tips.title',
};
