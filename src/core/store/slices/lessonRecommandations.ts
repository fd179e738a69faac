/*
 * Keeps related lessons and a loading status side by side, both under the lesson's id, so that
 * requests for several lessons don't disturb one another. The id comes from the payload when a
 * request starts and from originalData when its answer arrives.
 */
import { Map } from 'immutable';
import { FETCH_LESSON_RECOMMANDATIONS } from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { LessonRecommandationsState } from '@/core/store/state/lessons';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';

const initialState: LessonRecommandationsState = { relatedContent: Map(), status: Map() };

export const lessonRecommandations = (
  state = initialState,
  action: AppAction,
): LessonRecommandationsState => {
  switch (action.type) {
    case FETCH_LESSON_RECOMMANDATIONS:
      return { ...state, status: state.status.set(action.payload.lessonId, 'loading') };
    case resolve(FETCH_LESSON_RECOMMANDATIONS): {
      const { lessonId } = action.originalData;
      // A missing part anywhere on the way gives an empty list, and the lesson still counts as
      // loaded.
      const lessons = action.payload?.relatedContent?.lessons ?? [];
      return {
        relatedContent: state.relatedContent.set(lessonId, { lessons }),
        status: state.status.set(lessonId, 'loaded'),
      };
    }
    case REHYDRATE:
      return restoreSlice('lessonRecommandations', initialState, action) ?? state;
    default:
      return state;
  }
};
