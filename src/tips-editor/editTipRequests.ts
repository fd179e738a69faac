/*
 * Two requests of the tips editor: one gets the member's tips, the other posts a lesson
 * suggestion. The answer to the first goes to memberTips, which replaces its tips with it and
 * leaves the drafts alone.
 */
import type { Tip } from '@/model/records/tips';
import { FETCH_EDIT_TIPS, SEND_CREATE_LESSON_SUGGESTION } from '@/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/store/request/requestAction';
import { get, post } from '@/store/request/urlBuilder';
import type { LessonSuggestion } from '@/store/state/lessons';

export const fetchEditTips = (): RequestThunk<readonly Tip[]> =>
  requestAction(
    get(({ memberSegment }) => [memberSegment, 'tips']),
    FETCH_EDIT_TIPS,
  );

/**
 * The answer is typed as a clientId alone, so the suggestion goes to requestAction as well as into
 * the body.
 */
export const sendLessonSuggestion = (
  suggestion: LessonSuggestion,
): RequestThunk<{ readonly clientId: string }> =>
  requestAction(
    post(({ segment }) => [segment, 'lesson-suggestion'], { body: suggestion }),
    SEND_CREATE_LESSON_SUGGESTION,
    suggestion,
  );
