/*
 * Keeps group scores by groupId and lesson rankings by lessonId. The two group requests share one
 * status, so the last action of either decides what it says, while rankings have a status for each
 * lesson. An answer for one group joins the stored scores; an answer to FETCH_SCORES replaces
 * them.
 */
import { Map } from 'immutable';
import { FETCH_GROUP_SCORE, FETCH_SCORES } from '@/core/store/actions/generalActionTypes';
import { FETCH_LESSON_RANKING } from '@/core/store/actions/memberActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { ScoreState } from '@/core/store/state/activity';
import type { AppAction } from '@/core/store/types';
import { createMapByIdFromArray } from '@/helpers/collectionHelpers';
import { REHYDRATE, restoreSlice } from './restoreSlice';

const initialState: ScoreState = {
  scores: Map(),
  scoreByCapsule: Map(),
  loadingStatusByCapsule: Map(),
  status: null,
};

export const score = (state = initialState, action: AppAction): ScoreState => {
  switch (action.type) {
    case FETCH_GROUP_SCORE:
    case FETCH_SCORES:
      return { ...state, status: 'loading' };
    case resolve(FETCH_GROUP_SCORE):
      return {
        ...state,
        scores: state.scores.set(action.payload.groupId, action.payload),
        status: 'loading-success',
      };
    case resolve(FETCH_SCORES):
      // The map is built from the payload alone, so a group that the answer leaves out is gone.
      return {
        ...state,
        scores: createMapByIdFromArray(action.payload, 'groupId'),
        status: 'loading-success',
      };
    case reject(FETCH_GROUP_SCORE):
    case reject(FETCH_SCORES):
      return { ...state, status: 'loading-error' };
    case FETCH_LESSON_RANKING: {
      const { lessonId } = action.payload;
      return { ...state, loadingStatusByCapsule: state.loadingStatusByCapsule.set(lessonId, 'loading') };
    }
    case resolve(FETCH_LESSON_RANKING): {
      // The payload is the ranking itself by now, so the lesson has to be read from the request's
      // data.
      const { lessonId } = action.originalData;
      return {
        ...state,
        scoreByCapsule: state.scoreByCapsule.set(lessonId, action.payload),
        loadingStatusByCapsule: state.loadingStatusByCapsule.set(lessonId, 'loaded'),
      };
    }
    case REHYDRATE:
      return restoreSlice('score', initialState, action) ?? state;
    default:
      return state;
  }
};
