import { filterAchieved, filterAllowedForObjective, hasActivities } from '@/model/lesson/lists';
import { sortLessonsByRank } from '@/model/lesson/sorts';
import { getAllAvailableLessons } from '@/model/lesson/sources';
import type { DecoratedLesson } from '@/model/lesson/types';
import type { AppState } from '@/store/state/AppState';

/** The lesson that a sprint begins with. */
export const getFirstChallengeLesson = (state: AppState): DecoratedLesson | undefined =>
  sortLessonsByRank(filterAchieved(filterAllowedForObjective(getAllAvailableLessons(state)))).find(
    hasActivities,
  );
