/*
 * Makes the actions for suggesting a question for a lesson and for keeping a draft of such a
 * suggestion. The suggestion is dispatched and also returned, so the caller has its clientId at
 * once.
 */
import type { Lesson } from '@/model/records/lessons';
import type { DraftQuestion } from '@/model/records/questions';
import { createClientId } from '@/platform/identifiers/identifiers';
import { CREATE_LESSON_SUGGESTION, KEEP_LESSON_SUGGESTION_DRAFT } from '@/store/actions/generalActionTypes';
import type { LessonSuggestion, LessonSuggestionDraft } from '@/store/state/lessons';
import type { AppAction, Thunk } from '@/store/types';

type SuggestionLesson = Pick<Lesson, '_id' | '_creatorId' | '_ownerId'>;

/** Waits on the device until the service has it. */
export const createLessonSuggestion =
  (question: DraftQuestion, lesson: SuggestionLesson): Thunk<LessonSuggestion> =>
  (dispatch) => {
    // The creator of the lesson is put down as the owner member; where that id is missing or
    // empty, the lesson's owner takes its place.
    const lessonSuggestion: LessonSuggestion = {
      clientId: createClientId(),
      question,
      _lessonId: lesson._id,
      _ownerMemberId: lesson._creatorId || lesson._ownerId,
    };
    dispatch({ type: CREATE_LESSON_SUGGESTION, lessonSuggestion });
    return lessonSuggestion;
  };

export const keepSuggestionDraft = (draft: LessonSuggestionDraft): AppAction => ({
  type: KEEP_LESSON_SUGGESTION_DRAFT,
  draft,
});
