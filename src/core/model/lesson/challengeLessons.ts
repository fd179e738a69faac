import { listOf } from '../collections';
import { filterAchieved, filterAllowedForObjective, hasActivities } from './lists';
import { lessonAlphaComparator } from './sorts';
import type { LessonsById } from './sources';
import type { DecoratedLesson } from './types';

const byTitle = lessonAlphaComparator('DESC');

/** The lesson that a timed challenge begins with: one without a rank, else that of the lowest rank. */
export const getFirstChallengeLesson = (lessons: LessonsById): DecoratedLesson | undefined =>
  listOf(filterAchieved(filterAllowedForObjective(lessons)))
    .filter(hasActivities)
    .sort((one, other) => (one.rank || 0) - (other.rank || 0) || byTitle(one, other))[0];
