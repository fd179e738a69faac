/*
 * Describes the parts of a user's profile: identity, skills, progress by category, ranking and
 * figures. Progress starts as a light record that holds only a category's id, and a wider type
 * adds the category itself.
 */
import type { Id, Iso } from '@/core/model/records/common';
import type { Skill } from '@/core/model/records/organisation';
import type { Person } from '@/core/model/records/people';
import type { StoredCategory } from '@/core/store/state/lessons';

/** What a profile says about its owner. */
export interface ProfileData extends Partial<Person> {
  readonly lastConnexionDate?: Iso;
  readonly dataForMember?: {
    readonly entity?: string;
    readonly group?: string;
    readonly dept?: string;
  };
}

export interface ProfileSkill {
  readonly id: Id;
  readonly level: number;
}

export interface SkillWithLevel extends Skill {
  /**
   * Absent is not the same as level 0, so test for undefined rather than for a falsy value.
   */
  readonly level?: number;
}

export interface CategoryProgress {
  readonly _categoryId: Id;
  readonly nbrOfBadges?: number;
}

export interface CategoryProgression extends CategoryProgress {
  /**
   * Required, so a progress entry whose category cannot be found does not fit this type.
   */
  readonly category: StoredCategory;
}

export interface ProfileRanking {
  readonly rank?: number;
  readonly nbrOfUsers?: number;
}

/**
 * A value may be text, so narrow it before calculating.
 */
export type ProfileStats = Readonly<Record<string, number | string>>;
