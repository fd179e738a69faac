/*
 * Builds the list of skill levels, 0 to 5, from translated defaults and the organisation's
 * settings, and finds a level by its number. The language is an input of the selector though its
 * result function ignores it: without it, the cached names would stay in the old language after a
 * switch.
 */
import { createSelector } from 'reselect';
import { getSelectedConfig } from '@/core/context/design/designSelectors';
import type { AppState } from '@/core/store/state/AppState';
import { getLanguage, translate } from '@/i18n/translator';

export interface SkillLevel {
  readonly value: number;
  readonly name: string;
  /**
   * A configured level replaces the default as a whole, so if it has no description, the default
   * text is not filled in.
   */
  readonly description?: string;
}

/**
 * Fixes which levels exist and their order. A configured level with another value, such as 6, is
 * ignored.
 */
const VALUES = [0, 1, 2, 3, 4, 5] as const;

/**
 * Translates at each call instead of once at load, so the texts follow the current language. The
 * second dollar sign belongs to the key: value 3 reads 'global-user:levels.$3.title'.
 */
export const getAllDefaultLevels = (): readonly SkillLevel[] =>
  VALUES.map((value) => ({
    value,
    name: translate(`global-user:levels.$${value}.title`),
    description: translate(`global-user:levels.$${value}.description`),
  }));

/** The six levels, under the names that the organisation gives them. */
export const getSkillLevels: (state: AppState) => readonly SkillLevel[] = createSelector(
  [(state: AppState) => getSelectedConfig(state)?.skillsConfig?.levels, getLanguage],
  (configured) =>
    getAllDefaultLevels().map((level) => configured?.find(({ value }) => value === level.value) ?? level),
);

/** A skill that was never assessed stands on the lowest level. */
export const getShownLevel = (level: number | undefined): number =>
  level === undefined || !Number.isFinite(level) || level < 0 ? 0 : level;

/**
 * Expects a number that has been through getShownLevel; a negative one would find nothing.
 */
export const getSkillLevelByValue = (state: AppState, value: number): SkillLevel | undefined =>
  getSkillLevels(state).find((level) => level.value === value);
