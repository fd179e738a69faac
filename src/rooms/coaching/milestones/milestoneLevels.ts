import type { CoachingGroups } from '@/core/model/records/coaching';
import type { Id } from '@/core/model/records/common';

export type Levels = Readonly<Record<Id, number | undefined>>;

type Learner = NonNullable<CoachingGroups['userData']>[Id];

export const HIGHEST_LEVEL = 5;

/** What the learner has in a skill; undefined for one that nobody has rated yet. */
export const getLearnerLevel = (learner: Learner | undefined, skillId: Id): number | undefined => {
  const record = learner?.userSkills?.[skillId];
  const level = record ? (record.level ?? 0) : -1;
  return level < 0 ? undefined : level;
};

/**
 * What an evaluation gives: the coach's choice where there is one, and never less than the learner has by now. Another
 * evaluation may have come first.
 */
export const getGivenLevel = (
  learner: Learner | undefined,
  skillId: Id,
  chosen: Levels,
): number | undefined => {
  const levels = [getLearnerLevel(learner, skillId), chosen[skillId]].filter((level) => level !== undefined);
  return levels.length ? Math.max(...levels) : undefined;
};
