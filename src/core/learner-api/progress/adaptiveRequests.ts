import type { Id } from '@/core/model/records/common';
import type { LessonActive } from '@/core/model/records/progress';
import { plainRequestAction, type RequestThunk } from '@/core/store/request/requestAction';
import { get, post } from '@/core/store/request/urlBuilder';

interface AdaptiveScore {
  readonly score: 0 | 100;
  /** The question. */
  readonly lms_resource_id: Id;
  readonly lms_objective_id: Id;
  readonly lms_learning_path_id: Id;
}

export interface AdaptiveStep {
  readonly learning_path_status?: 'Succeeded' | 'Failed' | 'InProgress';
  /** The question to ask next. */
  readonly lms_resource_id?: Id;
}

/** Tells how a question was answered, and hears what comes next. */
export const sendLessonALResource = (
  { _id, clientId }: LessonActive,
  body: AdaptiveScore,
): RequestThunk<AdaptiveStep> =>
  plainRequestAction(
    post(() => ['user', 'active-lessons', 'adaptive', 'send-al-resource', _id ?? clientId], { body }),
  );

/** Where the learner stands on the path through a lesson. */
export const fetchAdaptiveStep = (lessonId: Id): RequestThunk<AdaptiveStep> =>
  plainRequestAction(get(() => ['user', 'active-lessons', 'adaptive', 'al-resource', lessonId]));

/** The service forgets the path, or how far a course that lies elsewhere is done: the next attempt begins anew. */
export const resetAdaptivePath = (lessonId: Id): RequestThunk<unknown> =>
  plainRequestAction(
    post(() => ['user', 'active-lessons', 'adaptive', 'reset-al-resource', lessonId], { body: {} }),
  );
