import { filterAchieved, filterAllowedForObjective, hasActivities } from '@/core/model/lesson/lists';
import { sortLessonsByRank } from '@/core/model/lesson/sorts';
import { getAllAvailableLessons } from '@/core/model/lesson/sources';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { AppState } from '@/core/store/state/AppState';

/** The lesson that a sprint begins with. */
export const getFirstChallengeLesson = (state: AppState): DecoratedLesson | undefined =>
  sortLessonsByRank(filterAchieved(filterAllowedForObjective(getAllAvailableLessons(state)))).find(
    hasActivities,
  );
