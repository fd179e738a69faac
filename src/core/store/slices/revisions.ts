/*
 * Holds revision sessions by cid until their sending succeeds, next to the questions fetched for
 * them. Creating, updating and finishing write the revision the same way, and the answer to the
 * sending removes it; a failed sending has no case here, so the revision stays.
 */
import { Map } from 'immutable';
import {
  CREATE_REVISION_SESSION,
  FETCH_REVISION_QUESTIONS,
  FINISH_REVISION_SESSION,
  SEND_REVISION_SESSION,
  UPDATE_REVISION_SESSION,
} from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { RevisionsState } from '@/core/store/state/activity';
import type { AppAction } from '@/core/store/types';
import { keepSame } from '@/helpers/keepSame';
import { REHYDRATE, restoreSlice } from './restoreSlice';
import { keyById } from './sliceHelpers';

const initialState: RevisionsState = {
  revisions: Map(),
  status: null,
  questions: Map(),
  questionsStatus: null,
};

export const revisions = (state = initialState, action: AppAction): RevisionsState => {
  switch (action.type) {
    case CREATE_REVISION_SESSION:
    case UPDATE_REVISION_SESSION:
    case FINISH_REVISION_SESSION:
      // The record is replaced and not merged, so each of the three actions has to carry the full
      // revision.
      return { ...state, revisions: state.revisions.set(action.revision.cid, action.revision) };
    case resolve(SEND_REVISION_SESSION):
      return { ...state, revisions: state.revisions.delete(action.originalData.cid) };
    case FETCH_REVISION_QUESTIONS:
      return { ...state, questionsStatus: 'loading' };
    case resolve(FETCH_REVISION_QUESTIONS):
      // keyById makes a missing payload an empty map.
      return {
        ...state,
        questions: keepSame(state.questions, keyById(action.payload)),
        questionsStatus: 'loading-success',
      };
    case REHYDRATE:
      return restoreSlice('revisions', initialState, action) ?? state;
    default:
      return state;
  }
};
