/*
 * Reduces the actions of one question session to its questions, answers, position and start time.
 * A start fills the state from the action, answers and moves then change one field at a time, and
 * a reset empties it. On rehydration the stored session is laid over the initial values.
 */
import { Map } from 'immutable';
import {
  ANSWER_CONSOLIDATION_QUIZZ,
  CHANGE_OWNER_MEMBER_ID,
  LOGOUT,
  RESET_REVISION_SESSION,
  SET_CONSOLIDATION_QUESTION_INDEX,
  START_CONSOLIDATION_SESSION,
  UPDATE_CONSOLIDATION_SESSION_DURATION,
} from '@/core/store/actions/generalActionTypes';
import type { RevisionState } from '@/core/store/state/activity';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';

/** A session's length is stored in sixtieths of a millisecond; devices have sessions saved that way. */
export const STORED_SECOND = 60_000;

/**
 * The default comes to 90 × 60,000 = 5,400,000 stored units, which is 90,000 ms or 90 seconds.
 */
const initialState: RevisionState = {
  startTime: null,
  duration: 90 * STORED_SECOND,
  currentQuestionIndex: 0,
  questionIds: [],
  questions: Map(),
  answers: Map(),
};

/** The memorize session in progress. It outlives the user's session. */
export const revision = (state = initialState, action: AppAction): RevisionState => {
  switch (action.type) {
    case START_CONSOLIDATION_SESSION:
      return {
        ...initialState,
        duration: state.duration,
        startTime: action.startTime,
        questionIds: action.questionIds,
        questions: action.questions,
      };
    case UPDATE_CONSOLIDATION_SESSION_DURATION:
      return { ...state, duration: action.duration };
    case ANSWER_CONSOLIDATION_QUIZZ:
      return { ...state, answers: state.answers.set(action.answer._questionId, action.answer) };
    case SET_CONSOLIDATION_QUESTION_INDEX:
      return { ...state, currentQuestionIndex: action.index };
    case RESET_REVISION_SESSION:
      // A reset drops the chosen duration, unlike a start. A second reset in a row finds startTime
      // null and keeps the lastStartTime noted by the first.
      return { ...initialState, lastStartTime: state.startTime ?? state.lastStartTime };
    // What an organisation teaches doesn't stay behind.
    case LOGOUT:
    case CHANGE_OWNER_MEMBER_ID:
      return { ...state, questions: initialState.questions };
    case REHYDRATE:
      return restoreSlice('revision', initialState, action) ?? state;
    default:
      return state;
  }
};
