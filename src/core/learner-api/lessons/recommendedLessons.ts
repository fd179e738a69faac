import { getIntegrationType } from '@/core/context/appParamsSelectors';
import { RESTRICTED_ACCESS_INTEGRATION_TYPES } from '@/core/model/integrationTypes';
import { filterAchieved } from '@/core/model/lesson/lists';
import { getLessonLock } from '@/core/model/lesson/lock';
import { sortLessonsBySharedSimilaritiesWithOtherLesson } from '@/core/model/lesson/sorts';
import { getAllAvailableLessons, type LessonsById } from '@/core/model/lesson/sources';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Id } from '@/core/model/records/common';
import type { AppState } from '@/core/store/state/AppState';
import { memo } from '@/helpers/memo';

const NONE: readonly DecoratedLesson[] = [];

/** Related lessons that are still to do, each once. */
const listRelated = memo(
  (related: DecoratedLesson['relatedContent'], available: LessonsById): readonly DecoratedLesson[] => {
    const ids = new Set(related?.lessons?.map(({ _id }) => _id));
    const lessons = [...ids].flatMap((id) => (id && available.get(id)) || []);
    return lessons.filter(({ lessonAchieved }) => !lessonAchieved);
  },
);

const isForOneLesson = (state: AppState): boolean =>
  RESTRICTED_ACCESS_INTEGRATION_TYPES.has(getIntegrationType(state));

/** What could come next: as the service says, else as the lesson itself does. Who came for it alone is shown no other. */
export const getRecommendedLessons = (state: AppState, lessonId: Id): readonly DecoratedLesson[] => {
  if (isForOneLesson(state)) return NONE;
  const available = getAllAvailableLessons(state);
  const sent = state.lessonRecommandations.relatedContent.get(lessonId);
  return listRelated(sent?.lessons?.length ? sent : available.get(lessonId)?.relatedContent, available);
};

const MOST_SIMILAR = 6;

// Equally similar ones come in random order: they are chosen once for each state of the lists.
const chooseSimilar = memo(
  (available: LessonsById, lesson: DecoratedLesson, state: AppState): readonly DecoratedLesson[] =>
    sortLessonsBySharedSimilaritiesWithOtherLesson(filterAchieved(available), lesson)
      .filter((other) => other._id !== lesson._id && !getLessonLock(state, other))
      .slice(0, MOST_SIMILAR),
  { length: 2 },
);

/** What shares most tracks and categories with a lesson, and can be done now. */
export const getSimilarLessons = (state: AppState, lesson: DecoratedLesson): readonly DecoratedLesson[] =>
  isForOneLesson(state) ? NONE : chooseSimilar(getAllAvailableLessons(state), lesson, state);
