/*
 * Checks that an evaluation gives the higher of the learner's and the coach's level, or nothing
 * where both are missing.
 */
import { getGivenLevel } from './milestoneLevels';

/**
 * A level below zero counts as unrated.
 */
const learner = { _id: 'omar', userSkills: { planning: { level: 3 }, listening: { level: -1 } } };

it.each([
  ['what the learner has', 'planning', {}, 3],
  ['what the coach chose', 'planning', { planning: 5 }, 5],
  ['what the learner has reached since the coach chose', 'planning', { planning: 2 }, 3],
  ['the first level of all', 'listening', { listening: 1 }, 1],
  ['nothing for a skill that nobody rated', 'listening', {}, undefined],
])('an evaluation gives %s', (_case, skillId, chosen, level) => {
  expect(getGivenLevel(learner, skillId, chosen)).toBe(level);
});
