/*
 * Holds lesson suggestions on the device until the service confirms them. A suggestion waits in
 * lessonsSuggestionTemp under its clientId, and a restored slice brings the waiting ones back
 * after a restart.
 */
import { Map } from 'immutable';
import {
  CREATE_LESSON_SUGGESTION,
  SEND_CREATE_LESSON_SUGGESTION,
} from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { LessonsSuggestionState } from '@/core/store/state/lessons';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';

const initialState: LessonsSuggestionState = {
  draft: null,
  lessonsSuggestion: Map(),
  lessonsSuggestionTemp: Map(),
  status: null,
};

export const lessonsSuggestion = (state = initialState, action: AppAction): LessonsSuggestionState => {
  const waiting = state.lessonsSuggestionTemp;
  switch (action.type) {
    case CREATE_LESSON_SUGGESTION: {
      const { lessonSuggestion } = action;
      return { ...state, lessonsSuggestionTemp: waiting.set(lessonSuggestion.clientId, lessonSuggestion) };
    }
    // The answer must carry the clientId, as the entry is found by it. A failed send has no case
    // here, so the suggestion goes on waiting.
    case resolve(SEND_CREATE_LESSON_SUGGESTION):
      return { ...state, lessonsSuggestionTemp: waiting.delete(action.payload.clientId) };
    case REHYDRATE:
      return restoreSlice('lessonsSuggestion', initialState, action) ?? state;
    default:
      return state;
  }
};
