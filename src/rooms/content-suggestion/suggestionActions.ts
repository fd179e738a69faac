import type { Lesson } from '@/core/model/records/lessons';
import type { DraftQuestion } from '@/core/model/records/questions';
import {
  CREATE_LESSON_SUGGESTION,
  KEEP_LESSON_SUGGESTION_DRAFT,
} from '@/core/store/actions/generalActionTypes';
import type { LessonSuggestion, LessonSuggestionDraft } from '@/core/store/state/lessons';
import type { AppAction, Thunk } from '@/core/store/types';
import { createClientId } from '@/platform/identifiers/identifiers';

type SuggestionLesson = Pick<Lesson, '_id' | '_creatorId' | '_ownerId'>;

/** Waits on the device until the service has it. */
export const createLessonSuggestion =
  (question: DraftQuestion, lesson: SuggestionLesson): Thunk<LessonSuggestion> =>
  (dispatch) => {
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
