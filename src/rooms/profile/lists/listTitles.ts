/*
 * Picks the translation key for a list's title by the kind of list and by who is reading.
 */
import type { KnownKey } from '@/i18n/textKeys';

/** Of each list, what its owner reads and what others read. */
const TITLES = {
  lessons: ['lesson.ownCreatedLessons', 'lesson.createdLessons'],
  tips: ['tips.ownCreatedTips', 'tips.createdTips'],
  badges: ['progress.badgesSectionsTitle', 'menu-bar.badge.wonBadgeTitle'],
  certificates: ['progress.badgesCertifSectionsTitle', 'menu-bar.badge.wonCertificatesTitle'],
  categories: ['progress.myProgressionSectionTitle', 'categoryProgression.title'],
  skills: ['skills.userProfile.title', 'skills.userProfile.title'],
} as const;

/**
 * `getListTitleKey('badges', false)` takes index 1 and gives
 * `global-user:menu-bar.badge.wonBadgeTitle`. `as const` keeps the literal texts, which lets the
 * compiler check the result against `KnownKey`.
 */
export const getListTitleKey = (list: keyof typeof TITLES, isOwn: boolean): KnownKey =>
  `global-user:${TITLES[list][isOwn ? 0 : 1]}`;
