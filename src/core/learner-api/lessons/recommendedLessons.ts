import { getIntegrationType } from '@/core/context/appParamsSelectors';
import { RESTRICTED_ACCESS_INTEGRATION_TYPES } from '@/core/model/integrationTypes';
import { getAllAvailableLessons, type LessonsById } from '@/core/model/lesson/sources';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Id } from '@/core/model/records/common';
import type { AppState } from '@/core/store/state/AppState';
import type { RelatedContent } from '@/core/store/state/lessons';
import { memo } from '@/helpers/memo';

const NONE: readonly DecoratedLesson[] = [];

/** Related lessons that are still to do. */
const listRelated = memo(
  (related: RelatedContent | undefined, available: LessonsById): readonly DecoratedLesson[] =>
    related?.lessons
      ?.flatMap(({ _id }) => (_id && available.get(_id)) || [])
      .filter(({ lessonAchieved }) => !lessonAchieved) ?? NONE,
);

/** What could come next. Who came for this lesson alone is shown no other. */
export const getRecommendedLessons = (state: AppState, lessonId: Id): readonly DecoratedLesson[] =>
  RESTRICTED_ACCESS_INTEGRATION_TYPES.has(getIntegrationType(state) ?? '')
    ? NONE
    : listRelated(state.lessonRecommandations.relatedContent.get(lessonId), getAllAvailableLessons(state));
