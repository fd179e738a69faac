/*
 * Joins a learner's badge counts to the categories they belong to, and turns a count into a level
 * name and a percentage towards the next level. Both conversions look up the same ascending table,
 * so a level's start is also the end of the level before it.
 */
import type { Id } from '@/core/model/records/common';
import type { StoredCategory } from '@/core/store/state/lessons';
import { memo } from '@/helpers/memo';
import type { KnownKey } from '@/i18n/textKeys';
import type { CategoryProgress, CategoryProgression } from '../records/profiles';

interface Categories {
  get(id: Id): StoredCategory | undefined;
}

/** Progress in categories that the learner can't see is left out. */
export const getCategoryProgressionList = memo(
  (
    entries: readonly CategoryProgress[] | undefined,
    categories: Categories | undefined,
  ): readonly CategoryProgression[] =>
    (entries ?? []).flatMap((entry) => {
      const category = categories?.get(entry._categoryId);
      return category ? [{ ...entry, category }] : [];
    }),
);

/** Each level begins at its number of badges. */
const LEVELS = [
  ['beginner', 0],
  ['apprentice', 5],
  ['pro', 10],
  ['expert', 20],
  ['master', 35],
  ['guru', 60],
  ['alien', 100],
] as const;

/**
 * The last start that is not above the count wins, so the table must stay ascending: 12 badges
 * give index 2, 'pro'.
 */
const findLevel = (badges: number): number => LEVELS.findLastIndex(([, start]) => start <= badges);

/**
 * Without badges the key ends in 'none', although the first level starts at 0.
 */
export const getCategoryBadgeLevelLabelKey = ({ nbrOfBadges = 0 }: CategoryProgress): KnownKey =>
  `global-user:menu-bar.badge.levels.${(nbrOfBadges > 0 && LEVELS[findLevel(nbrOfBadges)]?.[0]) || 'none'}`;

/** Per cent of the way to the next level. */
export const getCategoryBadgeProgress = ({ nbrOfBadges = 0 }: CategoryProgress): number => {
  if (nbrOfBadges <= 0) return 0;
  const level = findLevel(nbrOfBadges);
  const start = LEVELS[level]?.[1] ?? 0;
  const end = LEVELS[level + 1]?.[1];
  // With 12 badges the level runs from 10 to 20, so the result is 20. The last level has no end
  // and counts as full.
  return end === undefined ? 100 : ((nbrOfBadges - start) / (end - start)) * 100;
};
