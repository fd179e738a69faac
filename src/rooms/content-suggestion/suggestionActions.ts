/*
 * Creates lesson suggestions and keeps the unfinished one. A finished suggestion goes to the
 * reducers as a plain action with an id made on the device, while the draft is stored among the
 * form drafts under one fixed key. Reading falls back to the draft in the suggestion slice when
 * that key holds nothing.
 */
import { keepFormDraft } from '@/common/forms/useFormDraft';
import type { Lesson } from '@/core/model/records/lessons';
import type { DraftQuestion } from '@/core/model/records/questions';
import { CREATE_LESSON_SUGGESTION } from '@/core/store/actions/generalActionTypes';
import type { AppState } from '@/core/store/state/AppState';
import type { LessonSuggestion, LessonSuggestionDraft } from '@/core/store/state/lessons';
import type { Thunk } from '@/core/store/types';
import { createClientId } from '@/platform/identifiers/identifiers';

type SuggestionLesson = Pick<Lesson, '_id' | '_creatorId' | '_ownerId'>;

/** Waits on the device until the service has it. */
export const createLessonSuggestion =
  (question: DraftQuestion, lesson: SuggestionLesson): Thunk<LessonSuggestion> =>
  (dispatch) => {
    // The member named as owner is the creator of the lesson. Only where _creatorId is missing or
    // empty does _ownerId take its place.
    const lessonSuggestion: LessonSuggestion = {
      clientId: createClientId(),
      question,
      _lessonId: lesson._id,
      _ownerMemberId: lesson._creatorId || lesson._ownerId,
    };
    dispatch({ type: CREATE_LESSON_SUGGESTION, lessonSuggestion });
    // Handed back so that the caller can learn the clientId, which is made in here.
    return lessonSuggestion;
  };

/**
 * Reading and writing share this key. A draft kept under another one would no longer be found.
 */
const DRAFT = 'lesson-suggestion';

/** It names a lesson: each organisation has its own. Earlier versions kept it in the slice. */
export const getSuggestionDraft = ({
  userActivity,
  lessonsSuggestion,
}: AppState): LessonSuggestionDraft | null =>
  (userActivity.formDrafts.get(DRAFT) as LessonSuggestionDraft | undefined) ?? lessonsSuggestion.draft;

export const keepSuggestionDraft = (draft: LessonSuggestionDraft): Thunk =>
  keepFormDraft(DRAFT, { ...draft });
