/*
 * Builds the thunks that fetch the member's tips for editing and post a lesson suggestion. Both
 * requests are marked isActing; the suggestion is passed twice, as the request body and as the
 * last argument of requestAction, after the action type.
 */
import type { Tip } from '@/core/model/records/tips';
import { FETCH_EDIT_TIPS, SEND_CREATE_LESSON_SUGGESTION } from '@/core/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { get, post } from '@/core/store/request/urlBuilder';
import type { LessonSuggestion } from '@/core/store/state/lessons';

export const fetchEditTips = (): RequestThunk<readonly Tip[]> =>
  requestAction(
    get(({ memberSegment }) => [memberSegment, 'tips'], { isActing: true }),
    FETCH_EDIT_TIPS,
  );

export const sendLessonSuggestion = (
  suggestion: LessonSuggestion,
): RequestThunk<{ readonly clientId: string }> =>
  requestAction(
    post(({ segment }) => [segment, 'lesson-suggestion'], { body: suggestion, isActing: true }),
    SEND_CREATE_LESSON_SUGGESTION,
    suggestion,
  );
