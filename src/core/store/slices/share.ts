/*
 * Holds shared lessons and tips by clientId from the moment of sharing until their sending
 * succeeds. Lessons and tips have a map each but take the same path, and a failed sending has no
 * case here, so its entry stays.
 */
import { Map } from 'immutable';
import {
  SEND_SHARE_LESSON,
  SEND_SHARE_TIPS,
  SHARE_LESSON,
  SHARE_TIPS,
} from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { ShareState } from '@/core/store/state/activity';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';

const initialState: ShareState = { lessonsSharedTemp: Map(), tipsSharedTemp: Map() };

export const share = (state = initialState, action: AppAction): ShareState => {
  const { lessonsSharedTemp, tipsSharedTemp } = state;
  switch (action.type) {
    case SHARE_LESSON:
      return {
        ...state,
        lessonsSharedTemp: lessonsSharedTemp.set(action.lessonShared.clientId, action.lessonShared),
      };
    case resolve(SEND_SHARE_LESSON):
      // The clientId comes from the request, so the answer needs no id of its own. Deleting one
      // that is already gone gives back the same map.
      return { ...state, lessonsSharedTemp: lessonsSharedTemp.delete(action.originalData.clientId) };
    case SHARE_TIPS:
      return { ...state, tipsSharedTemp: tipsSharedTemp.set(action.tipsShared.clientId, action.tipsShared) };
    case resolve(SEND_SHARE_TIPS):
      return { ...state, tipsSharedTemp: tipsSharedTemp.delete(action.originalData.clientId) };
    case REHYDRATE:
      return restoreSlice('share', initialState, action) ?? state;
    default:
      return state;
  }
};
