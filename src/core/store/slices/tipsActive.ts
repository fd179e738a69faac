import { Map } from 'immutable';
import type { ActiveTip } from '@/core/model/records/tips';
import {
  CHANGE_OWNER_MEMBER_ID,
  CREATE_OR_UPDATE_TIPS_ACTIVE,
  FETCH_TIPS_ACTIVE,
  LOGOUT,
  SEND_CREATE_TIPS_ACTIVE,
} from '@/core/store/actions/generalActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { TipsActiveState } from '@/core/store/state/tips';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';

const initialState: TipsActiveState = { tipsActive: Map(), tipsActivePersisted: Map(), tipsLoading: false };

export const tipsActive = (state = initialState, action: AppAction): TipsActiveState => {
  switch (action.type) {
    case FETCH_TIPS_ACTIVE:
      return { ...state, tipsLoading: true };
    case resolve(FETCH_TIPS_ACTIVE): {
      const fetched: readonly ActiveTip[] = action.payload ?? [];
      const received = Map(fetched.map((record) => [record._tipsId ?? '', record] as const));
      return { ...state, tipsActivePersisted: state.tipsActivePersisted.merge(received), tipsLoading: false };
    }
    case reject(FETCH_TIPS_ACTIVE):
      return { ...state, tipsLoading: false };
    case CREATE_OR_UPDATE_TIPS_ACTIVE:
      return { ...state, tipsActive: state.tipsActive.set(action.tipsId, action.tipsActive) };
    case resolve(SEND_CREATE_TIPS_ACTIVE): {
      const { _tipsId } = action.payload;
      // A record that was replaced while this one was under way goes with the next pass.
      const isStillTheSame = state.tipsActive.get(_tipsId) === action.originalData;
      return {
        ...state,
        tipsActive: isStillTheSame ? state.tipsActive.delete(_tipsId) : state.tipsActive,
        tipsActivePersisted: state.tipsActivePersisted.set(_tipsId, action.payload),
      };
    }
    case LOGOUT:
    case CHANGE_OWNER_MEMBER_ID:
      return initialState;
    case REHYDRATE:
      return restoreSlice('tipsActive', initialState, action) ?? state;
    default:
      return state;
  }
};
