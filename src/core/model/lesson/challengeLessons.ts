import { filterAchieved, filterAllowedForObjective, hasActivities } from './lists';
import { sortLessonsByRank } from './sorts';
import type { LessonsById } from './sources';
import type { DecoratedLesson } from './types';

/** The lesson that a timed challenge begins with. */
export const getFirstChallengeLesson = (lessons: LessonsById): DecoratedLesson | undefined =>
  sortLessonsByRank(filterAchieved(filterAllowedForObjective(lessons))).find(hasActivities);
